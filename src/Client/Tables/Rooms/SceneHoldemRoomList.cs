/*
 * Fits the shared room list to Hold'em. The base scene takes the rooms from list_roomData, breaks
 * ties of stake with RankOf and fills each row through InitData, which calls InitRule for the
 * single line of rules.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>The open tables of Hold'em; of one stake the largest come first.</summary>
[Page(Consts.SCENE_HOLDEM_ROOMLIST)]
public sealed class SceneHoldemRoomList()
    : SceneTableRoomList<HoldemRoomData>(GameType.Holdem, "ingame_roominfo_line0", () => new UIListHoldrmRoom())
{
    protected override IEnumerable<HoldemRoomData> list_roomData => LoungeGameManager.GetInstance().list_total_holdem_roomData;

    /// <summary>
    /// Negated because the list sorts upwards: 9 seats give -9, which comes before the -6 of 6
    /// seats.
    /// </summary>
    protected override int RankOf(HoldemRoomData room) => -room.maxCount;

    protected override void OpenCreate() => PopupManager.GetInstance().Open<PopHoldemCreate>();
}

/// <summary>A row of Hold'em names the rule in its colour.</summary>
public sealed class UIListHoldrmRoom : UIListRoom<HoldemRoomData>
{
    /// <summary>
    /// InitRule looks the room's letter up by index, which throws for a missing key, so each letter
    /// a room can carry needs an entry here.
    /// </summary>
    private static readonly Dictionary<char, (string Text, Color Color)> Rules = new()
    {
        ['N'] = ("rule_baduki_1", Color.White),
        ['C'] = ("holdem_choice", Choice),
        ['B'] = ("rule_baduki_2", Blind),
    };

    private readonly Label tf_rule;

    public UIListHoldrmRoom()
        : base(GameType.Holdem) => tf_rule = Line("tf_rule", RuleX, 16, 140);

    protected override void InitRule(HoldemRoomData room)
    {
        tf_rule.Text = LocalizingManager.GetStr(Rules[room.Rule].Text);
        tf_rule.Color = Rules[room.Rule].Color;
    }
}
