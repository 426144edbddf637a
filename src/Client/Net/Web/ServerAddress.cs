namespace Client.Net;

/// <summary>Addresses on the server with which the game plays.</summary>
public static class ServerAddress
{
    /// <summary>Stands in texts and tables for that server, whose port nobody knows beforehand.</summary>
    private const string Placeholder = "http://localhost/";

    private static string Lobby => App.Current.Service<ClientOptions>().LobbyAddress;

    /// <summary>An address from a text or table as it can be reached.</summary>
    public static string Resolve(string address) =>
        address.StartsWith(Placeholder, StringComparison.Ordinal) ? Lobby + address[Placeholder.Length..] : address;

    extension(GameUtils)
    {
        /// <summary>This program's page in its store.</summary>
        public static string GetMarketUrl() => Resolve(LocalizingManager.GetStr("store_url_aos"));
    }

    /// <summary>Whether an address lies on the server.</summary>
    public static bool IsOwn(string address) =>
        OriginOf(address) is { } origin && (origin == OriginOf(Lobby) || origin == OriginOf(WebServerData.GetInstance().helloData.gameUrl));

    /// <summary>Scheme, host and port; none for what is no address of the web.</summary>
    public static string? OriginOf(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" ? $"{uri.Scheme}://{uri.Authority}" : null;
}
