namespace Server;

/// <summary>A way into the game that has been proven: by a provider's token, by id and password, or by a developer's word.</summary>
/// <param name="Key">Under what the accounts know it.</param>
/// <param name="Name">What a new player is called, if it can be a nickname.</param>
internal sealed record Login(string Key, string Name)
{
    /// <summary>Logins are remembered under this name.</summary>
    public const string Record = "player";

    /// <summary>What a login leads to. It outlives a deleted player, so that whoever comes back is not new again.</summary>
    public sealed class Target
    {
        public string Player = "";
    }

    /// <inheritdoc cref="Identity.OwnId"/>
    public string OwnId { get; init; } = "";

    /// <inheritdoc cref="Identity.Person"/>
    public string Person { get; init; } = "";

    /// <summary>Whether what has proven it is still true: a password can be replaced or deleted while it is compared.</summary>
    public Func<Ledger, bool> Holds { get; init; } = _ => true;

    /// <summary>What is counted when this login brings a new player: the same twice only when he follows the same one.</summary>
    /// <param name="before">The player whom it had before, or none.</param>
    public string Creation(string before) => $"{Key} after {before}";

    public static string KeyOf(string kind, string name) => "login/" + SecretStore.KeyOf(kind, name);

    /// <summary>Empty when nobody has come this way yet.</summary>
    public static string PlayerOf(Ledger ledger, string key) => ledger.Read<Target>(key, Record).Player;
}
