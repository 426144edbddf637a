namespace Server;

/// <summary>The table from a request's class to the function that answers it.</summary>
public sealed class WebHandlers
{
    readonly Dictionary<string, (Type Request, Func<WebCall, object, object> Answer)> handlers = [];

    /// <summary>
    /// Names the function that answers a request of a signed-in player. It runs inside one commit and returns the reply record;
    /// <see cref="WebError"/> answers with an error instead, and nothing of the commit is written.
    /// </summary>
    public void Add<TRequest>(Func<WebCall, TRequest, object> answer) where TRequest : class =>
        handlers.Add(typeof(TRequest).Name, (typeof(TRequest), (call, request) => answer(call, (TRequest)request)));

    internal bool Find(string name, out (Type Request, Func<WebCall, object, object> Answer) handler) =>
        handlers.TryGetValue(name, out handler);
}
