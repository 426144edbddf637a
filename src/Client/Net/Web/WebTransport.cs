using System.Net;
using System.Net.Http.Headers;
using System.Text.Json;

namespace Client.Net;

/// <summary>
/// Sends web requests on other threads. A task fails with <see cref="HttpRequestException"/> when no good answer came in time.
/// </summary>
public sealed class WebTransport : cSingletonNative<WebTransport>, IDisposable
{
    /// <summary>Nothing that the game asks for is anywhere near this size.</summary>
    private const int LongestAnswer = 16 << 20;

    private readonly App app = App.Current;
    private readonly HttpClient http;

    public WebTransport()
    {
        var options = app.Service<ClientOptions>();
        var network = new SocketsHttpHandler
        {
            // A redirect would carry the session to a place that nobody chose.
            AllowAutoRedirect = false,
            UseProxy = !IsLocal(options.LobbyAddress),
            SslOptions = { RemoteCertificateValidationCallback = KnownServer.GetInstance().Accepts },
        };
        if (options.Transport is DelegatingHandler { InnerHandler: null } line) line.InnerHandler = network;
        http = new HttpClient(options.Transport ?? network) { Timeout = Timeout.InfiniteTimeSpan };
    }

    /// <summary>Ends when all exchanges so far are over, for whoever steps the game by hand.</summary>
    public Task Latest { get; private set; } = Task.CompletedTask;

    public Task<byte[]> Get(string address) => Get(address, static answer => answer);

    /// <inheritdoc cref="Post"/>
    public Task<T> Get<T>(string address, Func<byte[], T> read) => Start(HttpMethod.Get, address, null, read, default);

    /// <summary>Gets what may take long, as long as more of it comes.</summary>
    public Task<byte[]> GetFile(string address) => Start(HttpMethod.Get, address, null, static answer => answer, default, isFile: true);

    /// <inheritdoc cref="Post"/>
    public Task<T> PostForm<T>(string address, Dictionary<string, string> fields, Func<byte[], T> read) =>
        Start(HttpMethod.Post, address, new FormUrlEncodedContent(fields), read, default);

    /// <param name="read">Turns the answer into what the sender wants, still on the other thread.</param>
    public Task<T> Post<T>(
        string address, byte[] body, Func<byte[], T> read, string? contentType = null, CancellationToken cancel = default)
    {
        var content = new ByteArrayContent(body);
        if (contentType != null) content.Headers.ContentType = new MediaTypeHeaderValue(contentType);
        return Start(HttpMethod.Post, address, content, read, cancel);
    }

    /// <summary>Any other request.</summary>
    public Task<T> Send<T>(
        HttpMethod method, string address, HttpContent? content, Func<byte[], T> read, params (string, string)[] headers) =>
        Start(method, address, content, read, default, headers);

    /// <summary>Reads an answer that is a JSON object of texts.</summary>
    public static Dictionary<string, string> ReadTexts(byte[] answer) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(answer) ?? [];

    /// <summary>Holds the whole game up until an exchange is over, for a few seconds at most.</summary>
    public static Task<T> Await<T>(Task<T> exchange)
    {
        Task.WaitAny([exchange], TimeSpan.FromSeconds(5));
        return exchange;
    }

    /// <summary>No answer came, and none that refuses either: it may be asked again.</summary>
    public static bool IsUnanswered(Task exchange) => !exchange.IsCompleted
        // A server that has failed, or to which too many new players come at once, has refused nothing.
        || exchange.Exception?.InnerException is HttpRequestException
        {
            StatusCode: null or HttpStatusCode.TooManyRequests or >= HttpStatusCode.InternalServerError,
        };

    /// <summary>Whether an address may be used: an enciphered one, or one on this machine.</summary>
    public static bool IsAllowed(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));

    public void Dispose() => http.Dispose();

    private Task<T> Start<T>(
        HttpMethod method, string address, HttpContent? content, Func<byte[], T> read, CancellationToken cancel,
        (string, string)[]? headers = null, bool isFile = false)
    {
        var patience = new Patience(app.Clock, isFile, cancel);
        var exchange = Task.Run(() => read(Exchange(method, address, content, headers ?? [], patience)), CancellationToken.None);
        app.Overlay.Run(patience.Watch(exchange));
        Latest = Latest.IsCompleted ? exchange : Task.WhenAll(Latest, exchange);
        return exchange;
    }

    private byte[] Exchange(HttpMethod method, string address, HttpContent? content, (string, string)[] headers, Patience patience)
    {
        if (!IsAllowed(address)) throw new HttpRequestException("The address is neither https nor on this machine");
        using var request = new HttpRequestMessage(method, address) { Content = content };
        foreach (var (name, value) in headers) request.Headers.TryAddWithoutValidation(name, value);
        try
        {
            using var response = http.Send(request, HttpCompletionOption.ResponseHeadersRead, patience.Over);
            if (response.StatusCode != HttpStatusCode.OK)
                throw new HttpRequestException($"The server answered {(int)response.StatusCode}", null, response.StatusCode);
            return ReadAll(response.Content.ReadAsStream(patience.Over), patience);
        }
        catch (OperationCanceledException error)
        {
            throw new HttpRequestException("No answer came in time", error);
        }
        catch (IOException error)
        {
            throw new HttpRequestException("The answer broke off", error);
        }
    }

    private static byte[] ReadAll(Stream answer, Patience patience)
    {
        using var whole = new MemoryStream();
        var part = new byte[16 * 1024];
        // Only this way of reading can be ended from outside.
        while (answer.ReadAsync(part, patience.Over).AsTask().GetAwaiter().GetResult() is > 0 and var count)
        {
            if (whole.Length + count > LongestAnswer) throw new HttpRequestException("The answer does not end");
            whole.Write(part, 0, count);
            patience.HearMore();
        }
        return whole.ToArray();
    }

    internal static bool IsLocal(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.IsLoopback;
}
