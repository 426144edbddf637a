using System.Security.Cryptography;
using System.Web;

namespace Server;

/// <summary>
/// Plays the service that shortens links. It takes only invitations of this server's players, so that it sends nobody elsewhere.
/// </summary>
internal sealed class ShortLinks(ServerContext context) : IServerPart
{
    private const int Longest = 2000;
    private const string Invitation = "pages/invite?", Code = "code", Referrer = "QRV_INST_REFER";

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
            || !deep.AbsoluteUri.StartsWith(context.Address + Invitation, StringComparison.Ordinal))
            return RouteAnswer.Refusal("invalid_link");
        var values = HttpUtility.ParseQueryString(deep.Query);
        var player = values[Code] ?? "";
        // Whatever else stands in the address, the game that opens it might take for the code.
        string[] known = context.Options.Developer ? [Code, Referrer] : [Code];
        var target = Invitation + string.Join('&',
            from name in known where values[name] is not null select $"{name}={Uri.EscapeDataString(values[name]!)}");
        return context.Accounts.Commit(ledger =>
        {
            if (!context.Options.Developer && ledger.Read<Profile>(player, "profile").Nickname == "")
                return RouteAnswer.Refusal("invalid_link");
            // Each player has one link: anybody may ask for it, as often as he likes. A developer makes links for nobody too.
            var owner = context.Options.Developer ? target : player;
            var id = ledger.Read<Link>(owner, "short link");
            if (id.Text == "")
                id.Text = RandomNumberGenerator.GetHexString(20, lowercase: true);
            ledger.Write(owner, "short link", id);
            ledger.Write("link/" + id.Text, "link", new Link { Text = target });
            return new($"{context.Address}link/{id.Text}");
        });
    }
}
