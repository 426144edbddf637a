using System.Net;
using System.Text.Json;

namespace Server;

/// <summary>What a route answers.</summary>
public sealed record RouteAnswer(string Body = "", string Type = "text/plain", HttpStatusCode Status = HttpStatusCode.OK)
{
    public static readonly RouteAnswer NotFound = new(Status: HttpStatusCode.NotFound);

    /// <summary>Where a browser is to go on.</summary>
    public string? Location { get; private init; }

    /// <param name="body">The page's own part.</param>
    public static RouteAnswer Page(string body) => new(Html.Page(body), "text/html");

    public static RouteAnswer Json(object record) => new(JsonSerializer.Serialize(record), "application/json");

    /// <param name="error">One word that says why, as OAuth has them.</param>
    public static RouteAnswer Refusal(string error, HttpStatusCode status = HttpStatusCode.BadRequest) =>
        Json(new { error }) with { Status = status };

    public static RouteAnswer Redirect(string address) => new(Status: HttpStatusCode.Found) { Location = address };
}
