/*
 * Adds a row for the betting and one for the rule to the common table popup, and turns the two
 * choices into its option letters.
 */
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>Opens a table of Baduki.</summary>
[Popup("pop_BadukiCreate")]
public sealed class PopBadukiCreate : PopTableCreate
{
    private readonly ChoiceRow betting, rule;

    public PopBadukiCreate()
        : base("baduki_room_create_title", LoungeChannels.Of(GameType.Baduki), ["2", "3", "4", "5"], 2)
    {
        betting = Choices("loung_select_betting", [LocalizingManager.GetStr("text_half"), LocalizingManager.GetStr("text_full")]);
        rule = Choices("lounge_select_rule", [LocalizingManager.GetStr("rule_baduki_1"), LocalizingManager.GetStr("lounge_baduki_blind")]);
        Finish("lounge_room_desc3");
    }

    /// <summary>
    /// The betting letter comes first: full with the first rule, as OnShow sets them, gives "FN",
    /// half with the second "HY".
    /// </summary>
    protected override string Options => (betting.Index == 0 ? "H" : "F") + (rule.Index == 0 ? "N" : "Y");

    protected override void OnShow()
    {
        base.OnShow();
        betting.Index = 1;
        rule.Index = 0;
    }
}
