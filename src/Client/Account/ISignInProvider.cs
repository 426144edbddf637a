namespace Client;

/// <summary>Someone who can say who the player is.</summary>
public interface ISignInProvider
{
    /// <summary>The id of the provider's own record of the player, if the server wants it; else empty.</summary>
    string ProviderId { get; }

    /// <summary>The player has signed in before and has not signed out.</summary>
    bool HasSession { get; }

    /// <summary>Signs in again without asking; the token, or nothing when the player must be asked.</summary>
    string Renew();

    /// <summary>Asks the player; hands over his token, or nothing when he does not want to.</summary>
    void SignIn(Action<string> onEnd);

    void SignOut();
}
