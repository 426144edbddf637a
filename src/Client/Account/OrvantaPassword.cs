namespace Client.Account;

/// <summary>The forms in which a password leaves the game; never as it was typed.</summary>
public static class OrvantaPassword
{
    /// <summary>A new password, which only the server can read.</summary>
    public static string PasswordAES128(string text, string token) => Crypt.EncryptString(text, token);

    /// <summary>Proves that a password is known.</summary>
    public static string PasswordSHA256(string text) => Crypt.SHA256(text);

    /// <summary>The form in which sign-ins take it.</summary>
    public static string PasswordSHA_Custom(string text) => Crypt.SHA256(text) + Crypt.SHA1(text);
}
