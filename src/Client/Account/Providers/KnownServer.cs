using System.Text;
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>
/// The server on which this device has signed in. Whoever listens at its address later gets no password unasked, nor anything else by which
/// an own account could be opened.
/// </summary>
public sealed class KnownServer(SecretStore store) : Node("server")
{
    /// <summary>The own one runs in this very program, and need not prove itself.</summary>
    private bool IsOwn => App.Service<ClientOptions>().OwnServer;

    private string Key => ServerAddress.OriginOf(App.Service<ClientOptions>().LobbyAddress) + "/server";

    /// <summary>Keeps the key that the server gives to whoever has signed in.</summary>
    public void Note(string serverKey)
    {
        if (!IsOwn) store.Set(Key, serverKey);
    }

    /// <summary>Runs what tells the server a secret, once it has proven to be the known one; else only if the player agrees.</summary>
    public void Confide(Action tell)
    {
        if (IsOwn || store.Find(Key) is not { } serverKey)
        {
            tell();
            return;
        }
        // The secret goes where the hello has led, so that one must know the answer.
        var address = WebServerData.GetInstance().helloData.gameUrl;
        Run(WebServerManager.GetInstance().Insist(address, at => Prove(at, serverKey), proof =>
        {
            if (proof is { IsCompletedSuccessfully: true, Result: true }) tell();
            else Warn(tell);
        }, dimmed: true));
    }

    /// <summary>Asks a service whether it is the one that gave this key.</summary>
    /// <param name="address">Ends with "/".</param>
    internal static Task<bool> Prove(string address, string serverKey)
    {
        string text = SecretStore.NewSecret(), right = ServerProof.Answer(serverKey, text, new Uri(address).Port);
        var question = new Dictionary<string, string> { ["account"] = ServerProof.AccountOf(serverKey), [nameof(text)] = text };
        return WebTransport.GetInstance().PostForm(address + "prove", question, answer => Encoding.UTF8.GetString(answer) == right);
    }

    // At the same address a new server may have begun, on which he has no account yet.
    private void Warn(Action tell)
    {
        var question = PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("orvanta_stranger"),
            LocalizingManager.GetStr("btn_yes"), LocalizingManager.GetStr("btn_no"));
        question.BackRefuses = true;
        question.OnSubmit += () =>
        {
            store.Set(Key, null);
            tell();
        };
    }
}
