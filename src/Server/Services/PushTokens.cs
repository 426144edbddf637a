namespace Server;

/// <summary>Plays the service at which devices register for push messages, and notes which device is a player's. It sends none.</summary>
internal sealed class PushTokens(ServerContext context) : IServerPart
{
    private const string Name = "device";

    private sealed class Device
    {
        public string Token = "";
    }

    public void AddHandlers(WebHandlers handlers) =>
        handlers.AddRoute("push", call =>
            call is { Method: "POST", Path: ["register"] } ? new(Register(call["token"])) : RouteAnswer.NotFound);

    /// <summary>Notes a player's device, if the token is one that was given here.</summary>
    public static void Note(WebCall call, string? token)
    {
        if (!string.IsNullOrEmpty(token) && IsKnown(call.Ledger, token))
            call.Write(Name, new Device { Token = token });
    }

    /// <summary>The token of a player's device; empty when none has come.</summary>
    public static string Of(Ledger ledger, string player) => ledger.Read<Device>(player, Name).Token;

    private static bool IsKnown(Ledger ledger, string token) => Of(ledger, "device/" + token) != "";

    // A device that shows its token keeps it.
    private string Register(string token) => context.Accounts.Commit(ledger =>
    {
        if (IsKnown(ledger, token))
            return token;
        var device = new Device { Token = SecretStore.NewSecret() };
        ledger.Write("device/" + device.Token, Name, device);
        return device.Token;
    });
}
