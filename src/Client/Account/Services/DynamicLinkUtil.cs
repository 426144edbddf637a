using System.Net;
using Client.Net;

namespace Client.Account;

/// <summary>Links that bring new people into the game, and what the link by which this player came tells the server.</summary>
public sealed class DynamicLinkUtil : cSingletonNative<DynamicLinkUtil>
{
    private const string Code = "code";

    private readonly ServiceSettings settings = ServiceSettings.GetInstance();
    private bool isInit, isTold;

    /// <summary>Raised with all parameters of a link by which the game was opened.</summary>
    public Signal<Dictionary<string, string>> OnReceivedDynamicLink { get; } = new();

    /// <summary>Raised with each short link that was asked for and has come.</summary>
    public Signal<string> OnShortLink { get; } = new();

    /// <summary>The inviting player's code, from the last received link.</summary>
    public string LINKED_KEY { get; private set; } = "";

    /// <summary>Who has referred to the game, from the last received link.</summary>
    public string QRV_INST_REFER { get; private set; } = "";

    private static string DOMAIN => ServerAddress.Resolve(LocalizingManager.GetStr("web_url"));

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        WebServerManager.GetInstance().OnWebServerClose.Listen(OnWebServerClose);
        LinkService.GetInstance().Receive(ReceiveDynamicLink);
    }

    /// <summary>Asks for the link that names a player as the one who invites.</summary>
    public void GetPromotionLink(string promotionCode) => Create(new() { [Code] = promotionCode });

    public void GetInstallRefer(string referrer) => Create(new() { [nameof(QRV_INST_REFER)] = referrer });

    public void GetSampleLink(string promotionCode, string referrer) =>
        Create(new() { [Code] = promotionCode, [nameof(QRV_INST_REFER)] = referrer });

    public Dictionary<string, string> InitParameter(Dictionary<string, string> param)
    {
        isTold = true;
        if (LINKED_KEY.Length > 0) param[nameof(LINKED_KEY)] = LINKED_KEY;
        if (QRV_INST_REFER.Length > 0) param[nameof(QRV_INST_REFER)] = QRV_INST_REFER;
        return param;
    }

    public void ReceiveDynamicLink(string str)
    {
        var parameters = ToDictionary(str);
        LINKED_KEY = parameters.GetValueOrDefault(Code, LINKED_KEY);
        QRV_INST_REFER = parameters.GetValueOrDefault(nameof(QRV_INST_REFER), QRV_INST_REFER);
        isTold = false;
        OnReceivedDynamicLink.Raise(parameters);
    }

    public static string ToUrl(string url, Dictionary<string, string> dic) =>
        $"{url}?{string.Join('&', dic.Select(entry => $"{entry.Key}={WebUtility.UrlEncode(entry.Value)}"))}";

    /// <summary>The parameters of an address; one without "=" is left out.</summary>
    public static Dictionary<string, string> ToDictionary(string url)
    {
        var dic = new Dictionary<string, string>();
        foreach (var item in url.Split('?', 2) is [_, var query] ? query.Split('&') : [])
            if (item.Split('=') is [var name, var value, ..]) dic[name] = WebUtility.UrlDecode(value);
        return dic;
    }

    /// <summary>The long link that leads to an address.</summary>
    public string CreateLink(string url) =>
        ToUrl(settings.LinkDomain, new() { ["link"] = url, ["apn"] = settings.PackageName, ["ibi"] = settings.PackageName });

    /// <summary>Adds where machines without the game are led.</summary>
    public static string AddOFL(string url) => $"{url}&ofl={DOMAIN}";

    /// <summary>Adds the game's names in the other store.</summary>
    public string AddIBI(string url) => $"{url}&isi={settings.StoreId}&ibi={settings.PackageName}&ipfl={settings.PackageName}&efr=1";

    public void CreateShortLink(string url) => LinkService.GetInstance().Shorten(url, OnShortLink.Raise);

    // The title closes the session on the way to a new account too: the link must outlast that, or its invitation is lost.
    private void OnWebServerClose()
    {
        if (isTold)
        {
            LINKED_KEY = "";
            QRV_INST_REFER = "";
        }
    }

    private void Create(Dictionary<string, string> parameters) => CreateShortLink(AddIBI(AddOFL(CreateLink(ToUrl(DOMAIN, parameters)))));
}
