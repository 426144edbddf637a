using Client.Net;

namespace Client.Lobby.Girls;

/// <summary>The steps of the girls' dates, and the girl whom the player looks at.</summary>
public sealed class DatingManager : cSingletonNative<DatingManager>
{
    /// <summary>The kind of a girl's first step, which asks for nothing.</summary>
    private const string First = "A";

    /// <summary>The girl chosen on the list; the dating pages show her.</summary>
    public GirlCharInfoData? select { get; set; }

    /// <summary>How many replies to a change of costume are still awaited.</summary>
    public int changeCostume { get; set => field = Math.Max(0, value); }

    private static WebServerData Store => WebServerData.GetInstance();

    private static List<TableRowDating> Rows => TableManager.GetInstance().TABLE_DATING;

    public static List<TableRowDating> GetRowDatas(string id_girl) => Rows.FindAll(row => row.GIRLCHAR == id_girl);

    /// <summary>The step that gives a costume.</summary>
    public static TableRowDating? GetRowDataFrom(string id_costume) => Rows.Find(row => row.COSTUME == id_costume);

    /// <summary>How far a step is; a new record for one that has not begun.</summary>
    public static P_Dating GetDatingData(string id_dating) => Store.datingData.dic.GetValueOrDefault(id_dating) ?? new P_Dating();

    /// <summary>The state of a girl's step by its place in her series; nothing for a girl whom the player does not have.</summary>
    public static DatingInfoData.STATE GetDatingState(string id_girl, int index)
    {
        var steps = GetRowDatas(id_girl);
        if (!Store.girlCharData.IsGirlChar(id_girl) || (uint)index >= steps.Count) return DatingInfoData.STATE.NULL;
        var state = GetTempState(steps[index]);
        var open = index > 0 && GetTempState(steps[index - 1]) is DatingInfoData.STATE.RECEIVED or DatingInfoData.STATE.DEFUALT;
        return state == DatingInfoData.STATE.PROGRESS && !open ? DatingInfoData.STATE.DISABLED : state;
    }

    /// <summary>A reward of hers waits.</summary>
    public static bool IsComplete(string id_girl) =>
        Enumerable.Range(0, GetRowDatas(id_girl).Count).Any(index => GetDatingState(id_girl, index) == DatingInfoData.STATE.COMPLETE);

    /// <summary>The player has a season costume of hers that he has not looked at.</summary>
    public static bool IsAlertSeasonCostume(string id_girl) =>
        PlayerPrefsManager.IsAlertSeasonCostume(CostumeItemManager.GetInstance().GetRowDatas(id_girl).Select(row => row.ID));

    /// <summary>The costumes that her dates have brought, with the one in which she came.</summary>
    public static List<string> GetReceivedCostumes(string id_girl) =>
    [
        .. GetRowDatas(id_girl)
            .Where((_, index) => GetDatingState(id_girl, index) is DatingInfoData.STATE.RECEIVED or DatingInfoData.STATE.DEFUALT)
            .Select(step => step.COSTUME ?? ""),
    ];

    /// <summary>Pays for a step in place of reaching its goal.</summary>
    public static void SendCompleteDating(string id_dating, string price)
    {
        if (WebServerManager.GetInstance().IsConnected())
            WebServerIO.GetInstance().Request(new ToS_COMPLETE_DATING { datingId = id_dating, price = price }, true);
    }

    /// <summary>Takes a step's reward.</summary>
    public static void SendDatingReward(string id_dating, Action callBack)
    {
        var session = WebServerManager.GetInstance();
        if (session.IsConnected())
            session.Lead(WebServerIO.GetInstance().Request(new ToS_DATING_REWARD { datingId = id_dating }, true), _ => callBack());
    }

    /// <summary>Makes a girl the player's partner, in a costume.</summary>
    public static void Choose(string id_girl, string id_costume)
    {
        ViewCostumeChangeEffect.SetReady(id_girl);
        var dating = GetInstance();
        dating.changeCostume = 0;
        if (SendChangeCostume(id_girl, id_costume)) dating.changeCostume++;
        if (WebServerManager.GetInstance().SendChangeSettingGirlchar(id_girl)) dating.changeCostume++;
        PlayerPrefsManager.UpdateAlertSeasonCostume(id_costume);
    }

    /// <summary>Puts a costume on a girl; false when nothing had to be sent.</summary>
    public static bool SendChangeCostume(string id_girl, string id_costume)
    {
        if (!WebServerManager.GetInstance().IsConnected() || !Store.girlCharData.dic.TryGetValue(id_girl, out var girl)
            || girl.costume == id_costume)
            return false;
        WebServerIO.GetInstance().Request(new ToS_CHANGE_COSTUME { girlCharId = id_girl, costumeId = id_costume }, true);
        return true;
    }

    /// <summary>The player's partner wears this costume.</summary>
    public static bool IsWorn(string id_girl, string id_costume) =>
        Store.settingData.girlchar == id_girl && GirlCharManager.GetInstance().GetCostume(id_girl) == id_costume;

    private static DatingInfoData.STATE GetTempState(TableRowDating step)
    {
        var progress = GetDatingData(step.ID);
        if (Store.costumeData.IsCostumeData(step.COSTUME ?? "")) return DatingInfoData.STATE.RECEIVED;
        if (step.TYPE == First) return DatingInfoData.STATE.DEFUALT;
        if (progress.rcvd == 1) return DatingInfoData.STATE.RECEIVED;
        return progress.prog >= step.GOAL ? DatingInfoData.STATE.COMPLETE : DatingInfoData.STATE.PROGRESS;
    }
}
