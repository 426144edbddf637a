using System.Net.Http.Json;
using Server;
using Shared;

namespace Work.Playing;

/// <summary>A player without a game: speaks to the web server request by request, and can repeat itself.</summary>
/// <param name="line">How he reaches the server, if not as anybody does.</param>
public sealed class WebPlayer(string address, string name, HttpMessageHandler? line = null) : IDisposable
{
    public WebPlayer(LocalServer server, string name) : this(server.Address, name) { }

    /// <summary>The way to a server, whatever its key, and to no place where it would lead.</summary>
    public static HttpMessageHandler Way() => new SocketsHttpHandler
    {
        UseProxy = false,
        AllowAutoRedirect = false,
        SslOptions = { RemoteCertificateValidationCallback = static (_, _, _, _) => true },
    };

    private readonly HttpClient http = new(line ?? Way());

    public string Address = address;
    public string Id = "", Session = "", Token = "";
    public int Seq = 1;
    /// <summary>The last answer as it came.</summary>
    public string Line = "";

    public async Task<WebReply> Send(object request)
    {
        var place = Address + request.GetType().Name;
        if (request is ToS_PACKETBASE packet)
        {
            packet.accessToken = Token;
            packet.seq = Seq;
            place = $"{place}/{Session}";
        }
        using var body = JsonContent.Create(request, request.GetType(), options: WebCodec.Json);
        using var answer = await http.PostAsync(place, body);
        Line = await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
        var reply = WebCodec.ReadReply(Line);
        if (reply is ToC_PACKETBASE)
            Seq++;
        return reply;
    }

    /// <summary>The reply, which must be of the class that belongs to the request.</summary>
    public async Task<TReply> Get<TReply>(IRequest<TReply> request) where TReply : WebReply => await Expect<TReply>(request);

    /// <summary>What the player reads when the server refuses.</summary>
    public async Task<P_Popup> Refused(object request) => (await Expect<ToC_ERROR>(request)).errorPopup!;

    public async Task<WebPlayer> SignIn(string? secondPassword = null)
    {
        var auth = await Get(new ToS_AUTH { idpCode = "T", authToken = "dev:" + name, secondPasswd = secondPassword });
        Id = auth.userId!;
        Session = auth.sessionId!;
        Token = auth.accessToken!;
        Seq = 1;
        await Get(new ToS_INIT());
        return this;
    }

    public void Dispose() => http.Dispose();

    private async Task<TReply> Expect<TReply>(object request) where TReply : WebReply => await Send(request) as TReply
        ?? throw new PlayFailure($"{request.GetType().Name} was not answered with {typeof(TReply).Name} but with {Line}");
}
