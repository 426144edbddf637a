namespace Server;

/// <summary>
/// The table from a request's class to the function that answers it: search for "Add&lt;ToS_NAME" to find the place.
/// A function throws <see cref="WebError"/> to answer with an error instead.
/// </summary>
public sealed class WebHandlers
{
    internal record struct Handler(
        Type Request,
        Func<string, object, Caller, Task<Func<WebCall, ToC_PACKETBASE>>>? Answer,
        Func<Caller, object, Task<WebReply>>? AnswerStranger);

    private readonly Dictionary<string, Handler> handlers = [];
    private readonly Dictionary<string, Func<RouteCall, RouteAnswer>> routes = [];

    /// <summary>Names the function that answers a request of a signed-in player. It runs inside one commit, so keep it short.</summary>
    public void Add<TRequest, TReply>(Func<WebCall, TRequest, TReply> answer)
        where TRequest : ToS_PACKETBASE, IRequest<TReply> where TReply : ToC_PACKETBASE =>
        AddPrepared<TRequest, TReply>((_, request, _) => Task.FromResult<Func<WebCall, TReply>>(call => answer(call, request)));

    /// <summary>
    /// The same for an answer that takes long to prepare: the function gets the player's id before the commit and returns what runs inside
    /// it. Only the second step may refuse, because a repeated request gets its first reply.
    /// </summary>
    public void AddPrepared<TRequest, TReply>(Func<string, TRequest, Caller, Task<Func<WebCall, TReply>>> prepare)
        where TRequest : ToS_PACKETBASE, IRequest<TReply> where TReply : ToC_PACKETBASE =>
        handlers.Add(typeof(TRequest).Name,
            new(typeof(TRequest), async (player, request, caller) => await prepare(player, (TRequest)request, caller), null));

    /// <summary>Names the function that answers a request made without a session. It commits by itself.</summary>
    public void AddForStrangers<TRequest, TReply>(Func<Caller, TRequest, Task<TReply>> answer)
        where TRequest : IRequest<TReply> where TReply : WebReply =>
        handlers.Add(typeof(TRequest).Name,
            new(typeof(TRequest), null, async (caller, request) => await answer(caller, (TRequest)request)));

    /// <summary>
    /// Names the function that answers form posts to addresses which begin with this word. It gets the rest of the path and the field
    /// "data"; null means that there is nothing at this address.
    /// </summary>
    public void AddForm(string first, Func<string[], string, string?> answer) => AddRoute(first, call =>
    {
        try
        {
            return call.Method == "POST" && answer(call.Path, call["data"]) is { } text ? new(text) : RouteAnswer.NotFound;
        }
        catch (FormatException error)
        {
            throw new InvalidDataException(error.Message, error);
        }
    });

    /// <summary>Names the function that answers all plain requests to addresses which begin with this word.</summary>
    public void AddRoute(string first, Func<RouteCall, RouteAnswer> answer) => routes.Add(first, answer);

    internal Func<RouteCall, RouteAnswer>? FindRoute(string first) => routes.GetValueOrDefault(first);

    internal Handler Find(string name) => handlers.GetValueOrDefault(name);
}
