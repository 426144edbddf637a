using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>Whom the player may have sent away from the table, and whom he has chosen. The server decides.</summary>
public sealed class KickManager : cSingletonNative<KickManager>
{
    private readonly Dictionary<string, string> dic_nickname = [];
    // By player, not by seat: whoever sits there next is not meant.
    private readonly List<string> list_reserve_kick = [], list_reserve_exit = [];

    public enum STATE
    {
        NONE,
        KICK,
        CANCEL_KICK,
    }

    /// <summary>The player may send someone away now.</summary>
    public bool kickable { get; set; }

    /// <summary>Whom he has chosen; empty for nobody.</summary>
    public string id_target { get; private set; } = "";

    private static LoungeGameManager Lounge => LoungeGameManager.GetInstance();

    private static PlayerInfoManager Seats => PlayerInfoManager.GetInstance();

    /// <summary>The host sends away for tickets; a duel has no host, also in the lounge.</summary>
    public static bool ByHost => Lounge.ingameLounge && !IsVS;

    public static bool IsVS => ChannelData.GetInstance().IsVS(ChannelData.GetInstance().str_channel);

    /// <summary>A new table begins.</summary>
    public void Init()
    {
        list_reserve_kick.Clear();
        list_reserve_exit.Clear();
        dic_nickname.Clear();
        kickable = false;
        id_target = "";
    }

    /// <summary>Among friends nobody is sent away.</summary>
    public static bool IsEnable() => !GameServerData.GetInstance().IsFriend();

    /// <summary>What can be done about the player at a seat.</summary>
    public STATE GetState(int index) =>
        ByHost ? AlreadyReserve(index) ? STATE.CANCEL_KICK : STATE.KICK
        : !IsEnable() || !kickable ? STATE.NONE
        : id_target.Length == 0 ? STATE.KICK
        : id_target == Seats.GetPlayerId(index) ? STATE.CANCEL_KICK
        : STATE.NONE;

    public static void Kick(int index) => Kick(Seats.GetPlayerId(index));

    public static void CancelKick(int index) =>
        GameServerManager.GetInstance().SendActionKick(ActionType.CancelKickOut, Seats.GetPlayerId(index));

    public void AddReserveKick(int index) => list_reserve_kick.Add(Seats.GetPlayerId(index));

    public void RemoveReserveKick(int index) => list_reserve_kick.Remove(Seats.GetPlayerId(index));

    public int GetReserveCount() => list_reserve_kick.Count;

    public bool AlreadyReserve(int index) => list_reserve_kick.Contains(Seats.GetPlayerId(index));

    /// <summary>A player leaves by himself, or has thought better of it.</summary>
    public void ReserveExit(string id, bool leaves)
    {
        list_reserve_exit.Remove(id);
        if (leaves) list_reserve_exit.Add(id);
    }

    /// <summary>The hand is over: those chosen during it are sent away, but for who leaves anyway.</summary>
    public void EndGameKickOutTicket()
    {
        foreach (var id in list_reserve_kick.Except(list_reserve_exit)) Kick(id);
        list_reserve_kick.Clear();
        list_reserve_exit.Clear();
    }

    /// <summary>Who gave up need not stay until the hand is over. No ticket is spent on somebody who leaves anyway.</summary>
    public void KickOutTicketByDie(int index)
    {
        var id = Seats.GetPlayerId(index);
        if (!list_reserve_exit.Contains(id) && list_reserve_kick.Remove(id)) Kick(id);
    }

    /// <summary>The server has answered.</summary>
    public void OnAction(GS2C_NOTI_ACTION message)
    {
        if (!IsEnable() || !message.Result) return;
        var target = message.TargetId ?? "";
        if (message.Action == ActionType.CancelKickOut && target == id_target) id_target = "";
        if (message.Action != ActionType.KickOut) return;
        WebServerData.GetInstance().playerData.kickOutTicket = message.ActionInfo;
        id_target = target;
        PopToast.AddList(LocalizingManager.GetStr(IsVS
            ? "kick_vs_toast_msg"
            : Lounge.ingameLounge ? "kick_lounge_msg" : "kick_toast_msg", Markup.Escape(dic_nickname.GetValueOrDefault(target, ""))));
    }

    public void OnAddPlayer(PlayerInfo player)
    {
        if (player is { PlayerId.Length: > 0, Nickname.Length: > 0 }) dic_nickname[player.PlayerId] = player.Nickname;
    }

    public void OnRemovePlayer(PlayerInfo player)
    {
        list_reserve_kick.Remove(player.PlayerId ?? "");
        // The right has been used.
        if (IsEnable() && id_target.Length > 0 && player.PlayerId == id_target)
        {
            id_target = "";
            kickable = false;
        }
    }

    public void OnPlayerInfoUpdate(int index, PlayerInfo player)
    {
        if (index != 0 || !IsEnable() || player.PlayerId != WebServerData.GetInstance().authData.userId || player.Kickable == kickable)
            return;
        kickable = player.Kickable;
        if (kickable && !IsVS && !Lounge.ingameLounge) TellOfTickets();
    }

    // At the next table the right is the same, until a ticket has been used or has come.
    private static void TellOfTickets()
    {
        const string Told = "KICK_TICKETS_TOLD";
        var prefs = App.Current.Prefs;
        var tickets = WebServerData.GetInstance().playerData.kickOutTicket;
        if (prefs.GetInt(Told) == tickets) return;
        prefs.Set(Told, tickets);
        PopToast.AddList(LocalizingManager.GetStr("kick_banticket_toast_msg"));
    }

    private static void Kick(string id) => GameServerManager.GetInstance().SendActionKick(ActionType.KickOut, id);
}
