namespace Server;

/// <summary>Plays the service at which devices register for push messages, and notes which device is a player's. It sends none.</summary>
internal sealed class PushTokens : IServerPart
{
    private const string Name = "device";

    private sealed class Device
    {
        public string Token = "";
    }

    public void AddHandlers(WebHandlers handlers) =>
        handlers.AddRoute("push", call =>
            call is { Method: "POST", Path: ["register"] } ? new(Register(call["token"])) : RouteAnswer.NotFound);

    /// <summary>Notes a player's device, if the token can be one that was given here.</summary>
    public static void Note(WebCall call, string? token)
    {
        if (token != null && SecretStore.IsSecret(token))
            call.Write(Name, new Device { Token = token });
    }

    /// <summary>The token of a player's device; empty when none has come.</summary>
    public static string Of(Ledger ledger, string player) => ledger.Read<Device>(player, Name).Token;

    // A device that shows its token keeps it. The server keeps it only with a player: anybody may register.
    private static string Register(string token) => SecretStore.IsSecret(token) ? token : SecretStore.NewSecret();
}
