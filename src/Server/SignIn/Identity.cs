namespace Server;

/// <summary>Who stands behind a player.</summary>
internal sealed class Identity
{
    /// <summary>It is remembered under this name.</summary>
    public const string Name = "identity";

    /// <summary>The id of his own account, if he has one.</summary>
    public string OwnId = "";

    /// <summary>The key of the <see cref="Server.Person"/> as whom he was checked; empty before his first check.</summary>
    public string Person = "";

    /// <summary>He had another player before this one, deleted or not.</summary>
    public bool Returning;

    public static Identity Of(ServerContext context, string player) =>
        context.Accounts.Commit(ledger => ledger.Read<Identity>(player, Name));
}
