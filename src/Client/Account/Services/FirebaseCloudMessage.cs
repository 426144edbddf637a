using System.Text;
using Client.Net;

namespace Client.Account;

/// <summary>Registers this device for push messages and tells the server its token. Such messages have no effect inside the game.</summary>
public sealed class FirebaseCloudMessage : cSingletonObject<FirebaseCloudMessage>
{
    public const string DEVICETOKEN = nameof(DEVICETOKEN);

    private bool isFirst = true;

    /// <summary>Empty until the service has given one.</summary>
    public string token { get; private set; } = "";

    public void Init()
    {
        if (isFirst) Run(Register());
        isFirst = false;
    }

    public Dictionary<string, string> InitParameter(Dictionary<string, string> param)
    {
        if (token.Length > 0) param[DEVICETOKEN] = token;
        return param;
    }

    // The service knows a device again by the token that it gave before.
    private IEnumerator<Wait> Register()
    {
        var service = ServiceSettings.GetInstance().Push;
        var place = KnownServer.GetInstance().ScopeOf(service) + DEVICETOKEN;
        var known = new Dictionary<string, string> { [nameof(token)] = App.Prefs.GetText(place) };
        var answer = WebTransport.GetInstance().PostForm(service + "register", known, Encoding.UTF8.GetString);
        yield return Wait.For(answer);
        if (answer.IsCompletedSuccessfully) App.Prefs.Set(place, token = answer.Result);
        else App.Log.Warn($"No push token came: {answer.Exception?.InnerException?.Message}");
    }
}
