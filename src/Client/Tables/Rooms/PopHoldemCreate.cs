/*
 * Adds a row for the rule to the common table popup and narrows it to what the chosen channel
 * allows, which OnChannel checks at each opening and each change of channel.
 */
using Client.Net;
using Client.Tables.Holdem;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>Opens a table of Hold'em. High stakes are played by the plain rule only.</summary>
[Popup("pop_HoldemCreate")]
public sealed class PopHoldemCreate : PopTableCreate
{
    /// <summary>
    /// The order must match the choices in the constructor, as the index picks the letter: the
    /// second choice gives "C".
    /// </summary>
    private static readonly string[] strRule = ["N", "C", "B"];

    private readonly ChoiceRow rule;

    public PopHoldemCreate()
        : base("holdem_room_make_title", Channels(ChannelData.GetInstance()), ["2", "6", "9"], 1)
    {
        rule = Choices("lounge_select_rule",
        [
            LocalizingManager.GetStr("rule_baduki_1"), LocalizingManager.GetStr("holdem_choice"), LocalizingManager.GetStr("rule_baduki_2"),
        ]);
        Finish("lounge_room_desc1");
    }

    protected override string Options => strRule[rule.Index];

    protected override void OnShow()
    {
        base.OnShow();
        rule.Index = 0;
    }

    protected override void OnChannel()
    {
        // A channel that is not found counts as free too.
        var free = Channel is not { IsPlain: true };
        // The choice goes back to the first rule before the others are hidden, so no hidden one
        // stays chosen.
        if (!free) rule.Index = 0;
        foreach (var choice in rule.Choices.Toggles.Skip(1)) choice.Active = free;
    }

    protected override void Send(string room) => HoldemGameManager.SendHoldemRoomCreateAndFastIngame(room);

    private static List<TableRowChannel> Channels(ChannelData data) =>
        data.GetList((int)GameType.Holdem, true).ConvertAll(id => data.dic[id]);
}
