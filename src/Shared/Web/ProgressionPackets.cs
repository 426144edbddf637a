/*
 * Carries profiles, mission and achievement rewards, the loss limit, costumes and dating between
 * client and server, with the records that describe a player's progress. Each ToS_ request is tied
 * to its reply by IRequest and inherits the sequence number and token of ToS_PACKETBASE. The
 * replies can also bring the state dictionaries of ToC_PACKETBASE, whose values are records such
 * as P_Mission and P_Avatar, so a change to one of those affects every reply built on that base.
 */
namespace Shared;

public sealed class ToS_PLAYER_INFO : ToS_PACKETBASE, IRequest<ToC_PLAYER_INFO>
{
    /// <summary>One of <see cref="P_GAME_INFOTYPE"/>, or "FRIEND" for the profile of <see cref="friendId"/>.</summary>
    public string? type;
    public string? friendId;
}

public sealed class ToC_PLAYER_INFO : ToC_PACKETBASE
{
    public P_PlayerInfo? playerInfo;
}

public sealed class ToS_MISSION_REWARD : ToS_PACKETBASE, IRequest<ToC_MISSION_REWARD>
{
    public string? missionId;
}

/// <summary>
/// Adds no field of its own: what the reward changed can only arrive in the inherited state fields,
/// such as C_PlayerData or C_MissionData, where null means unchanged.
/// </summary>
public sealed class ToC_MISSION_REWARD : ToC_PACKETBASE;

public sealed class ToS_ACHIEVEMENT_REWARD : ToS_PACKETBASE, IRequest<ToC_ACHIEVEMENT_REWARD>
{
    public string? achievementId;
}

public sealed class ToC_ACHIEVEMENT_REWARD : ToC_PACKETBASE;

public sealed class ToS_LOSSLIMIT_SETTING : ToS_PACKETBASE, IRequest<ToC_LOSSLIMIT_SETTING>
{
    /// <summary>"RESULT" reads the setting, "CHANGE" saves it.</summary>
    public string? action;
    public string? limitType, blockHour;
}

public sealed class ToC_LOSSLIMIT_SETTING : ToC_PACKETBASE
{
    public string? action;
    public Dictionary<string, string>? resultData;
}

public sealed class ToS_CHANGE_COSTUME : ToS_PACKETBASE, IRequest<ToC_CHANGE_COSTUME>
{
    public string? girlCharId, costumeId;
}

public sealed class ToC_CHANGE_COSTUME : ToC_PACKETBASE
{
    public string? girlCharId, costumeId;
}

public sealed class ToS_COMPLETE_DATING : ToS_PACKETBASE, IRequest<ToC_COMPLETE_DATING>
{
    public string? datingId, price;
}

public sealed class ToC_COMPLETE_DATING : ToC_PACKETBASE
{
    public string? datingId, price;
}

public sealed class ToS_DATING_REWARD : ToS_PACKETBASE, IRequest<ToC_DATING_REWARD>
{
    public string? datingId;
}

public sealed class ToC_DATING_REWARD : ToC_PACKETBASE
{
    public string? datingId;
}

public sealed class P_PlayerInfo
{
    public string? type;
    public long todayChip;
    public Dictionary<string, int>? playCount;
    public Dictionary<string, string>? todayLossLimitData, monthlyPayLimitData;
    /// <summary>"USING" or "EMPTY".</summary>
    public string? secondPasswdStatus;
    public Dictionary<string, long>? gameRecords;
    public Dictionary<string, P_GameResult>? gameResults, handResults;
    public Dictionary<string, long>? slotMachine;
    /// <summary>
    /// These numbers are 0 when nobody sets them, whereas the dictionaries around them stay null,
    /// so a 0 here does not tell a missing value from a real zero.
    /// </summary>
    public long friendChip, friendCoin;
    public Dictionary<string, P_GameResult>? friendTotalResult, friendTodayResult;
    public Dictionary<string, long>? friendSlotMachine;
}

public sealed class P_GameResult
{
    public int win, lose;
}

/// <summary>
/// Has no id field; the key under which it stands in C_MissionData identifies it.
/// </summary>
public sealed class P_Mission
{
    public long prog, goal;
    /// <summary>
    /// Stored apart from prog and goal and not computed from them: whoever fills the record has to
    /// set it too.
    /// </summary>
    public bool completed;
}

public sealed class P_Achievement
{
    public long prog, goal;
    public bool completed;
}

public sealed class P_Dating
{
    public long prog, rcvd;
}

public sealed class P_Avatar
{
    /// <summary>Seconds of ownership left.</summary>
    public long leftSec;
}

public sealed class P_GirlChar
{
    public long leftSec;
    public string? costume;
}

/// <summary>Being listed is all there is to know: the player owns the costume.</summary>
public sealed class P_Costume;

/// <summary>One event's values by key.</summary>
public sealed class P_Event : Dictionary<string, string>;

/// <summary>The games a profile tells about.</summary>
public static class P_GAME_INFOTYPE
{
    /// <summary>
    /// With nameof the identifier is the value that goes into ToS_PLAYER_INFO.type, so renaming one
    /// changes what is sent.
    /// </summary>
    public const string COMMON = nameof(COMMON);
    public const string POKER7 = nameof(POKER7);
    public const string BADUKI = nameof(BADUKI);
    public const string HOLDEM = nameof(HOLDEM);
    public const string BACCARAT = nameof(BACCARAT);
    public const string SLOTMACHINE = nameof(SLOTMACHINE);
}
