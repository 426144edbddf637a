using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Carries plain requests of the web to their routes.</summary>
internal static class Routes
{
    /// <summary>
    /// Whether a request is meant for this machine and was not sent by a page of another site. Any page in the player's browser can
    /// reach this machine's ports, also under a name of its own.
    /// </summary>
    public static bool IsWelcome(HttpRequest request) =>
        request.Host.Host is "127.0.0.1" or "localhost" or "[::1]"
        && (request.Headers.Origin.Count == 0 || request.Headers.Origin == $"{request.Scheme}://{request.Host}");

    public static async Task Serve(HttpContext http, string[] path, Func<RouteCall, RouteAnswer> route, Caller caller)
    {
        var answer = route(await Read(http.Request, path, caller));
        http.Response.StatusCode = (int)answer.Status;
        http.Response.ContentType = answer.Type + "; charset=utf-8";
        http.Response.Headers.Location = answer.Location;
        http.Response.Headers.CacheControl = "no-store";
        await http.Response.WriteAsync(answer.Body, http.RequestAborted);
    }

    private static async Task<RouteCall> Read(HttpRequest request, string[] path, Caller caller)
    {
        var posted = HttpMethods.IsPost(request.Method);
        if (posted && !request.HasFormContentType)
            throw new BadHttpRequestException("The body is no form.");
        var fields = posted ? (await request.ReadFormAsync()).ToList() : request.Query.ToList();
        using var reader = new StreamReader(request.Body);
        var body = HttpMethods.IsPut(request.Method) ? await reader.ReadToEndAsync() : "";
        var bearer = request.Headers.Authorization.ToString().Split(' ') is ["Bearer", var token] ? token : "";
        return new(request.Method, path, fields.ToDictionary(field => field.Key, field => field.Value.ToString()), body, bearer, caller);
    }
}
