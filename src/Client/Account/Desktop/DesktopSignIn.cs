using System.Buffers.Text;
using System.Collections.Specialized;
using System.Security.Cryptography;
using System.Text;
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>
/// What the sign-ins through the system's browser share; only developers use them. The provider's page sends the browser back to this
/// machine with a code, for which the game gets tokens. Whatever fails ends the flow without a word to the player.
/// </summary>
public abstract class DesktopSignIn<T>(string realm) : cSingletonObject<T>
    where T : DesktopSignIn<T>, new()
{
    /// <summary>Seconds for which the browser is waited.</summary>
    public const double Patience = 180;

    protected static readonly (string, string) Accept =
        ("Accept", "Accept=text/html,application/xhtml+xml,application/xml;q=0.9,*/*;q=0.8");

    /// <summary>Ends with "/".</summary>
    protected string Provider => ServiceSettings.GetInstance().Provider(realm);

    protected string clientID => Uri.EscapeDataString(ServiceSettings.GetInstance().ClientId(realm));

    protected string clientSecret => Uri.EscapeDataString(ServiceSettings.GetInstance().ClientSecret(realm));

    public static string randomDataBase64url(int length) => base64urlencodeNoPadding(RandomNumberGenerator.GetBytes(length));

    public static string base64urlencodeNoPadding(byte[] bytes) => Base64Url.EncodeToString(bytes);

    public static byte[] sha256(string text) => SHA256.HashData(Encoding.ASCII.GetBytes(text));

    /// <summary>Opens the provider's page and waits for the browser to come back, once.</summary>
    /// <param name="page">What the browser is answered with.</param>
    /// <param name="request">Makes the page's query, and the state that must come back, for a listener.</param>
    /// <param name="onCode">Goes on with the code, escaped for a form.</param>
    protected IEnumerator<Wait> Authorise(
        string page, Func<LoopbackListener, (string Query, string State)> request, Func<string, IEnumerator<Wait>> onCode)
    {
        var back = new TaskCompletionSource<NameValueCollection>();
        string state;
        using (var listener = new LoopbackListener(call =>
        {
            var query = call.Request.QueryString;
            LoopbackListener.Answer(call.Response, page, "text/html");
            back.TrySetResult(query);
        }))
        {
            (var query, state) = request(listener);
            if (!App.Platform.Open($"{Provider}authorize?{query}")) yield break;
            var latest = App.Clock.RealTime + Patience;
            yield return Wait.Until(() => back.Task.IsCompleted || App.Clock.RealTime > latest);
        }
        if (back.Task is { IsCompleted: true, Result: var answer }
            && answer["error"] == null && answer["state"] == state && answer["code"] is { } code)
            yield return Wait.For(onCode(Uri.EscapeDataString(code)));
    }

    protected Task<Dictionary<string, string>> Exchange(string body)
    {
        var content = new ByteArrayContent(Encoding.ASCII.GetBytes(body));
        content.Headers.ContentType = new("application/x-www-form-urlencoded");
        return WebTransport.GetInstance().Send(HttpMethod.Post, Provider + "token", content, WebTransport.ReadTexts, Accept);
    }

    /// <summary>One text of an answer; none when the request has failed or the text is missing.</summary>
    protected static string? TextOf(Task<Dictionary<string, string>> answer, string key) =>
        answer.IsCompletedSuccessfully ? answer.Result.GetValueOrDefault(key) : null;
}
