using System.Net;
using System.Text.Json;
using System.Text.RegularExpressions;
using Server;

namespace Tests;

/// <summary>Speaks to the server's plain routes as a browser would, but follows no redirect by itself.</summary>
internal static class Web
{
    private static readonly HttpClient Http = new(WebPlayer.Way());

    public sealed record Answer(HttpStatusCode Status, string Text, string? Location)
    {
        /// <summary>A text of its JSON.</summary>
        public string this[string name] => JsonSerializer.Deserialize<Dictionary<string, string>>(Text)![name];
    }

    public static Answer Send(HttpRequestMessage request)
    {
        using var answer = Http.Send(request);
        using var reader = new StreamReader(answer.Content.ReadAsStream());
        return new(answer.StatusCode, reader.ReadToEnd(), answer.Headers.Location?.AbsoluteUri);
    }

    public static Answer Get(string address) => Send(new(HttpMethod.Get, address));

    public static Answer Post(string address, params (string Name, string Value)[] fields) =>
        Send(new(HttpMethod.Post, address) { Content = new FormUrlEncodedContent(fields.ToDictionary()) });

    /// <summary>Fills in the page of a "VERIFYADULT" record once.</summary>
    public static Answer Fill(P_Popup demand, string code = "", string birth = "19900315")
    {
        Assert.Equal("VERIFYADULT", demand.type);
        return Post(demand.options!["PHONE"], ("name", "김민수"), ("birth", birth), ("number", "01012345678"), ("code", code));
    }

    /// <summary>Passes the check; tells the message, and the recovery code that was given or shown.</summary>
    public static (string Message, string Code) Pass(P_Popup demand, string code = "")
    {
        var answer = Fill(demand, code);
        if (CodeOn(answer.Text) is { Length: > 0 } shown)
        {
            code = shown;
            answer = Post(demand.options!["PHONE"], ("code", code));
        }
        Assert.Equal("success", answer["result"]);
        return (answer["message"], code);
    }

    /// <summary>The recovery code that a page shows; empty without one.</summary>
    public static string CodeOn(string page) => Regex.Match(page, "<pre>(.*)</pre>").Groups[1].Value;

    /// <summary>The tokens of an account of a device.</summary>
    public static Answer Tokens(LocalServer server, string realm, string name, string secret) =>
        Post($"{server.Address}provider/{realm}/token", ("grant_type", "device_secret"), ("name", name), ("secret", secret));
}
