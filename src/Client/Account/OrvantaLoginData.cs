namespace Client.Account;

/// <summary>What the pages of the own account share, as long as the game runs.</summary>
public sealed class OrvantaLoginData : cSingletonNative<OrvantaLoginData>
{
    /// <summary>The proof of who the player is; new passwords are enciphered with it.</summary>
    public string ovVerificationToken { get; set; } = "";

    /// <summary>The player's ids, as last found.</summary>
    public IReadOnlyList<string> list_ids { get; set; } = [];
}
