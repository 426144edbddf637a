using System.Text.Json;

namespace Client.Account;

/// <summary>
/// Where the outside services are, and under which names the game is known there. "services.json" in the data folder may say otherwise;
/// by default the game's own server plays them all, and wants no secrets.
/// </summary>
public sealed class ServiceSettings : cSingletonNative<ServiceSettings>
{
    private readonly Dictionary<string, string> values = Read(App.Current);

    public string LinkDomain => Address("links", "link/");

    public string Push => Address("push", "push/");

    public string PackageName => Text("package", "com.velmor.casino");

    public string StoreId => Text("store.id");

    /// <summary>Ends with "/"; below it lie "authorize", "token", "revoke" and "profile".</summary>
    public string Provider(string realm) => Address(realm, $"provider/{realm}/");

    public string ClientId(string realm) => Text(realm + ".id", PackageName);

    public string ClientSecret(string realm) => Text(realm + ".secret");

    private string Text(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    private string Address(string key, string own) => Text(key, App.Current.Service<ClientOptions>().LobbyAddress + own);

    private static Dictionary<string, string> Read(App app)
    {
        var path = app.Data == null ? null : Path.Combine(app.Data, "services.json");
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? [] : [];
        }
        catch (JsonException error)
        {
            app.Log.Error($"{path} must be a JSON object of texts", error);
            return [];
        }
    }
}
