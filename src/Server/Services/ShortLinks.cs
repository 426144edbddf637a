using System.Security.Cryptography;
using System.Web;

namespace Server;

/// <summary>Plays the service that shortens links. It takes only links to this server, so that it sends nobody elsewhere.</summary>
internal sealed class ShortLinks(ServerContext context) : IServerPart
{
    private const int Longest = 2000;

    private sealed class Link
    {
        public string Text = "";
    }

    public void AddHandlers(WebHandlers handlers) => handlers.AddRoute("link", call => (call.Method, call.Path) switch
    {
        ("POST", ["shorten"]) => Shorten(call["longDynamicLink"]),
        // The game asks where a link leads; a browser is led there.
        ("GET", [var id, "target"]) when Target(id) is { } target => new(target),
        ("GET", [var id]) when Target(id) is { } target => RouteAnswer.Redirect(target),
        _ => RouteAnswer.NotFound,
    });

    // Links are kept without the server's address, which may be another one tomorrow.
    private string? Target(string id) =>
        context.Accounts.Commit(ledger => ledger.Read<Link>("link/" + id, "link").Text) is { Length: > 0 } path
            ? context.Address + path
            : null;

    private RouteAnswer Shorten(string longLink)
    {
        if (longLink.Length > Longest || !Uri.TryCreate(longLink, UriKind.Absolute, out var uri)
            || !Uri.TryCreate(HttpUtility.ParseQueryString(uri.Query)["link"], UriKind.Absolute, out var deep)
            || !deep.AbsoluteUri.StartsWith(context.Address + "pages/", StringComparison.Ordinal))
            return RouteAnswer.Refusal("invalid_link");
        var path = deep.AbsoluteUri[context.Address.Length..];
        return new($"{context.Address}link/" + context.Accounts.Commit(ledger =>
        {
            var (key, name) = ("link/" + SecretStore.Hash(path), "short link");
            var id = ledger.Read<Link>(key, name);
            if (id.Text != "")
                return id.Text;
            id.Text = RandomNumberGenerator.GetHexString(20, lowercase: true);
            ledger.Write(key, name, id);
            ledger.Write("link/" + id.Text, "link", new Link { Text = path });
            return id.Text;
        }));
    }
}
