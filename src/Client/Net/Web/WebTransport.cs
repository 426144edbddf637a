using System.Net;
using System.Net.Http.Headers;
using System.Text.Json;

namespace Client.Net;

/// <summary>Sends web requests on other threads. A task fails with <see cref="HttpRequestException"/> when no good answer came.</summary>
public sealed class WebTransport : cSingletonNative<WebTransport>, IDisposable
{
    private readonly HttpClient http;

    public WebTransport()
    {
        var options = App.Current.Service<ClientOptions>();
        http = new HttpClient(options.Transport ?? new SocketsHttpHandler
        {
            // A redirect would carry the session to a place that nobody chose.
            AllowAutoRedirect = false,
            UseProxy = !IsLocal(options.LobbyAddress),
        })
        { Timeout = Timeout.InfiniteTimeSpan };
    }

    /// <summary>Ends when all exchanges so far are over, for whoever steps the game by hand.</summary>
    public Task Latest { get; private set; } = Task.CompletedTask;

    public Task<byte[]> Get(string address) => Get(address, static answer => answer);

    /// <inheritdoc cref="Post"/>
    public Task<T> Get<T>(string address, Func<byte[], T> read) => Start(HttpMethod.Get, address, null, read, default);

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

    /// <summary>Whether an address may be used: an enciphered one, or one on this machine.</summary>
    public static bool IsAllowed(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));

    public void Dispose() => http.Dispose();

    private Task<T> Start<T>(
        HttpMethod method, string address, HttpContent? content, Func<byte[], T> read, CancellationToken cancel,
            params (string, string)[] headers)
    {
        var exchange = Task.Run(() => read(Exchange(method, address, content, headers, cancel)), CancellationToken.None);
        Latest = Latest.IsCompleted ? exchange : Task.WhenAll(Latest, exchange);
        return exchange;
    }

    private byte[] Exchange(HttpMethod method, string address, HttpContent? content, (string, string)[] headers, CancellationToken cancel)
    {
        if (!IsAllowed(address)) throw new HttpRequestException("The address is neither https nor on this machine");
        using var request = new HttpRequestMessage(method, address) { Content = content };
        foreach (var (name, value) in headers) request.Headers.TryAddWithoutValidation(name, value);
        using var response = http.Send(request, cancel);
        if (response.StatusCode != HttpStatusCode.OK)
            throw new HttpRequestException($"The server answered {(int)response.StatusCode}", null, response.StatusCode);
        using var body = new MemoryStream();
        response.Content.CopyTo(body, null, cancel);
        return body.ToArray();
    }

    private static bool IsLocal(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.IsLoopback;
}
