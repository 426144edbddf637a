using System.Text;
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>
/// The server on which this device has signed in. Whoever listens at its address later is told nothing by which an account could be opened.
/// </summary>
public sealed class KnownServer(SecretStore store)
{
    private static WebServerManager Session => WebServerManager.GetInstance();

    private static ClientOptions Options => App.Current.Service<ClientOptions>();

    private static string Key => ServerAddress.OriginOf(Options.LobbyAddress) + "/server";

    /// <summary>Keeps the key that the server gives to whoever has signed in. Only the player gives its place to another one.</summary>
    public void Note(string serverKey)
    {
        if (!Options.OwnServer && store.Find(Key) == null) store.Set(Key, serverKey);
    }

    /// <summary>Lets what opens an own account go to the known server; to another one only if the player agrees.</summary>
    /// <param name="then">Hears whether it may go.</param>
    public IEnumerator<Wait>? Check(Action<bool> then) => Check(store.Find(Key), then, Warn(then));

    /// <summary>Lets a provider's token go to the server that gave it. Before another one the player chooses anew how he signs in.</summary>
    /// <param name="then">Hears whether it may go.</param>
    public static IEnumerator<Wait>? CheckToken(string serverKey, Action<bool> then) => Check(serverKey, then, Leave());

    /// <summary>Asks a service whether it is the one that gave this key.</summary>
    /// <param name="address">Ends with "/".</param>
    internal static Task<bool> Prove(string address, string serverKey)
    {
        string text = SecretStore.NewSecret(), right = ServerProof.Answer(serverKey, text, new Uri(address).Port);
        var question = new Dictionary<string, string> { ["account"] = ServerProof.AccountOf(serverKey), [nameof(text)] = text };
        return WebTransport.GetInstance().PostForm(address + "prove", question, answer => Encoding.UTF8.GetString(answer) == right);
    }

    // The own one runs in this very program, and need not prove itself.
    private static IEnumerator<Wait>? Check(string? serverKey, Action<bool> then, IEnumerator<Wait> otherwise) =>
        Options.OwnServer || string.IsNullOrEmpty(serverKey) ? null : Ask(serverKey, then, otherwise);

    private static IEnumerator<Wait> Ask(string serverKey, Action<bool> then, IEnumerator<Wait> otherwise)
    {
        // The secret goes where the hello has led, so that one must know the answer.
        var address = WebServerData.GetInstance().helloData.gameUrl;
        var known = false;
        if (IsOnNamedHost(address))
        {
            yield return Wait.For(Session.Insist(address, at => Prove(at, serverKey),
                proof => known = proof is { IsCompletedSuccessfully: true, Result: true }, dimmed: true));
        }
        if (known) then(true);
        else yield return Wait.For(otherwise);
    }

    // At another address of this machine somebody else may listen, and have the server answer for him.
    private static bool IsOnNamedHost(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Host == new Uri(Options.LobbyAddress).Host;

    // At the same address a new server may have begun, on which he has no account yet.
    private IEnumerator<Wait> Warn(Action<bool> then)
    {
        var agrees = false;
        yield return Wait.For(Session.UntilRead(read =>
        {
            var question = PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("orvanta_stranger"),
                LocalizingManager.GetStr("btn_yes"), LocalizingManager.GetStr("btn_no"));
            question.BackRefuses = true;
            question.OnSubmit += () => agrees = true;
            question.OnSubmit += read;
            question.OnCancel += read;
        }));
        if (agrees) store.Set(Key, null);
        then(agrees);
    }

    private static IEnumerator<Wait> Leave()
    {
        PlatformLoginManager.GetInstance().Logout();
        Session.Restart();
        yield break;
    }
}
