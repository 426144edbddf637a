namespace Server;

/// <summary>
/// Older games let a bare name sign in. Each such account gets a random secret, which is written into the data folder where the game on
/// this machine looks for it; only that opens the account from then on.
/// </summary>
internal static class NamedAccounts
{
    private const string Waiting = "waits for secret", Claim = "secret";

    /// <summary>The step of the accounts' migration.</summary>
    public static void Mark(Ledger ledger)
    {
        foreach (var login in ledger.Players(Login.Record).Except(OwnAccounts.Logins(ledger)))
            ledger.Write(login, Waiting, true);
    }

    /// <summary>The file is written before the accounts: a start that is cut short here is made good by the next.</summary>
    public static void HandOutSecrets(ServerContext context) => context.Accounts.Commit(ledger =>
    {
        var store = new SecretStore(context.Options.Data);
        foreach (var login in ledger.Players(Waiting))
        {
            ledger.Write(login, Claim, new Secret { Hash = SecretStore.Hash(store.SecretOf(login[Login.Prefix.Length..])) });
            ledger.Write<Secret>(login, Waiting, null);
        }
    });

    /// <summary>The older login that this name and this secret open together, or none.</summary>
    public static string? Find(ServerContext context, string kind, string name, string secret)
    {
        var login = Login.KeyOf(kind, name);
        return context.Accounts.Commit(ledger => ledger.Read<Secret>(login, Claim).Hash) == SecretStore.Hash(secret) ? login : null;
    }

    private sealed class Secret
    {
        public string Hash = "";
    }
}
