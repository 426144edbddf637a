/*
 * Fits the shared room list to Baduki. SceneTableRoomList reads list_roomData whenever it rebuilds
 * its list and uses RankOf between rooms of equal stake. For each row shown it calls InitData,
 * which hands the room on to InitRule for the two lines of rules.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>The open tables of Baduki; of one stake those with full betting come first.</summary>
[Page(Consts.SCENE_BADUKI_ROOMLIST)]
public sealed class SceneBadukiRoomList()
    : SceneTableRoomList<BadukiRoomData>(GameType.Baduki, "lounge_baduki_rule", () => new UIListBadukiRoom())
{
    protected override IEnumerable<BadukiRoomData> list_roomData => LoungeGameManager.GetInstance().list_total_baduki_roomData;

    /// <summary>
    /// Compared after the stake and before the player count, so an emptier half-betting room still
    /// stands below a fuller full-betting one.
    /// </summary>
    protected override int RankOf(BadukiRoomData room) => room.IsFull ? 0 : 1;

    protected override void OpenCreate() => PopupManager.GetInstance().Open<PopBadukiCreate>();
}

/// <summary>A row of Baduki names the highest bet and the rule.</summary>
public sealed class UIListBadukiRoom : UIListRoom<BadukiRoomData>
{
    private readonly Label tf_betting, tf_blind;

    public UIListBadukiRoom()
        : base(GameType.Baduki)
    {
        tf_betting = Line("tf_betting", RuleX, 15, 140);
        tf_blind = Line("tf_blind", RuleX, 15, 140);
        // Y grows upwards: the betting stands 10 above the row's middle, the blind rule 10 below.
        tf_betting.Y = 10;
        tf_blind.Y = -10;
    }

    protected override void InitRule(BadukiRoomData room)
    {
        tf_betting.Text = LocalizingManager.GetStr(room.IsFull ? "full_betting" : "half_betting");
        tf_blind.Text = LocalizingManager.GetStr(room.IsBlind ? "lounge_baduki_blind" : "rule_baduki_1");
        tf_blind.Color = room.IsBlind ? Blind : Color.White;
    }
}
