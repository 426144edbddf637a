namespace Shared;

/// <summary>The steps for which the server has a player prove who he is, and the words of the pages' messages.</summary>
public static class VerificationAction
{
    public const string Type = "ageverification", Success = "success";

    /// <summary>The options of a "VERIFYADULT" record: the addresses of the two pages.</summary>
    public const string PHONE = nameof(PHONE), CARD = nameof(CARD);

    public const string AUTH = nameof(AUTH);
    public const string LOSSLIMITSETTING = nameof(LOSSLIMITSETTING);
    public const string SECONDPASSWORD = nameof(SECONDPASSWORD);
    public const string RESET_SECOND_PASSWORD = P_PASSWORD_ACTION.RESET_SECOND_PASSWORD;
    public const string JOIN_ORVANTA_ACCOUNT = P_ORVANTA_ACCOUNT.JOIN_ORVANTA_ACCOUNT;
    public const string RESET_ORVANTA_ACCOUNT = P_ORVANTA_ACCOUNT.RESET_ORVANTA_ACCOUNT;
}
