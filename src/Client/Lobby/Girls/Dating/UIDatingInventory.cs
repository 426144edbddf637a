/*
 * Shows the girl's regular costumes and what the date behind each one asks for and gives. GetList
 * builds the entries, FirstIndex picks the one to start with, and Display turns the state of an
 * entry into its texts, lock, reward and buttons. The position in the list also serves as the
 * number of the date when its state is asked for, so the two orders have to agree. Taking a reward
 * and telling a story again both end in Story, which opens the result page.
 */
using Client.Net;
using Client.Ui;
using STATE = Client.Lobby.Girls.DatingInfoData.STATE;

namespace Client.Lobby.Girls;

/// <summary>The costumes that dates with the girl bring, each with its goal, its reward and its story.</summary>
public sealed class UIDatingInventory : UICostumeInventory
{
    private readonly ViewDatingMissionInfo viewDatingMissionInfo = new() { Y = 70 };
    private readonly Sprite rewardObj = new("well") { Name = "reward", Size = new(620, 52), Y = 16 };
    private readonly Label tf_reward = new() { Name = "tf_reward", FontSize = 15, Weight = Weight.SemiBold, Color = Ink.Second, X = -248 };
    private readonly Sprite spr_costume = new() { Name = "spr_costume", Size = new(40, 40), X = -110 };
    private readonly Label tf_costume = new()
    {
        Name = "tf_costume", FontSize = 18, Weight = Weight.Bold, Align = Align.Left, Pivot = new(0, 0.5f), X = -82,
    };
    private readonly Label tf_chip = new()
    {
        Name = "tf_chip", FontSize = 20, Weight = Weight.ExtraBold, Gradient = Ink.Money, Align = Align.Left,
        Pivot = new(0, 0.5f), X = 182,
    };
    private readonly Sprite lockObj = new("icon/lock") { Name = "Lock", Size = new(54, 54), Y = 48 };
    private readonly GameButton btn_get, btn_replay;

    public UIDatingInventory()
    {
        Name = "UIDatingInventory";
        btn_get = Button("btn_get", "gold", "receive", OnClickGet);
        // A reward of 0 makes the result page skip the chips and go on to the story.
        btn_replay = Button("btn_replay", "navy", "dating_go_story", () => Story(0));
        panel.Add(viewDatingMissionInfo);
        panel.Add(rewardObj);
        rewardObj.Children.Add([tf_reward, spr_costume, tf_costume, new Sprite("icon/chip") { Size = new(30, 30), X = 160 }, tf_chip]);
        panel.Add(lockObj);
        tf_msg.Text = LocalizingManager.GetStr("costume_choice_guide_info");
        tf_reward.Text = LocalizingManager.GetStr("dating_mission_reward_txt");
    }

    /// <summary>
    /// Rows marked SPECIAL are left to the season costumes. A costume with a date gets that date's
    /// row; one without is built from its id alone.
    /// </summary>
    protected override List<DatingInfoData> GetList() =>
        [.. CostumeItemManager.GetInstance().GetRowDatas(Girl).Where(row => row.SPECIAL != "Y")
            .Select(row => DatingManager.GetRowDataFrom(row.ID) is { } step ? new(Girl, step) : new DatingInfoData(Girl, row.ID))];

    // What waits for the player comes first, then what she wears.
    protected override int FirstIndex(List<DatingInfoData> costumes)
    {
        // The default is -1 because 0 is itself a valid place and could not be told from finding
        // nothing.
        var open = Enumerable.Range(0, costumes.Count)
            .FirstOrDefault(index => DatingManager.GetDatingState(Girl, index) is STATE.PROGRESS or STATE.COMPLETE, -1);
        return open >= 0 ? open : IndexOfWorn(costumes);
    }

    protected override string ProductOf(DatingInfoData costume) => GirlCharManager.GetInstance().GetRowData(costume.id_girl).PID ?? "";

    protected override void Display(DatingInfoData costume)
    {
        // A girl without any dates has no date state, so it is replaced: NODATA_DATING when the
        // player has her, NULL when not.
        var dates = DatingManager.GetRowDatas(costume.id_girl).Count > 0;
        var state = dates ? DatingManager.GetDatingState(costume.id_girl, control.Index)
            : WebServerData.GetInstance().girlCharData.IsGirlChar(costume.id_girl) ? STATE.NODATA_DATING : STATE.NULL;
        tf_msg.Active = dates;
        rewardObj.Active = state is STATE.PROGRESS or STATE.COMPLETE;
        lockObj.Active = state == STATE.DISABLED;
        // The button is shown during PROGRESS too, but can be pressed only once the date is
        // COMPLETE.
        Enable(btn_get, state == STATE.COMPLETE);
        // A locked costume names the one before it as the condition. The first has none before it,
        // so the guard on the index gives an empty text there and keeps the lookup from going
        // below 0.
        tf_info.Text = state switch
        {
            STATE.NULL => LocalizingManager.GetStr(dates ? "costume_purchase_guide_info" : "collaboration_costume_purchase_guide_info"),
            STATE.NODATA_DATING => LocalizingManager.GetStr("collaboration_costume_purchase_info"),
            STATE.DISABLED when control.Index > 0 => LockedBy(GetList()[control.Index - 1]),
            _ => "",
        };
        // Moves the text down to make room for the lock, which stands at 48.
        tf_info.Y = lockObj.Active ? -16 : 32;
        // The shop button needs a product that is on offer. The last case takes in NODATA_DATING:
        // no story to tell, but she can be viewed and dressed.
        ShowButtons(state switch
        {
            STATE.NULL => Products.ContainsKey(ProductOf(costume)) ? [btn_shop] : [],
            STATE.PROGRESS or STATE.COMPLETE => [btn_get],
            STATE.RECEIVED => [btn_replay, btn_fillView, btn_select],
            STATE.DISABLED => [],
            _ => [btn_fillView, btn_select],
        });
        spr_costume.Picture = Portraits.OfCostume(costume.id_costume);
        tf_costume.Text = SlotCostume.NameOf(costume.id_costume);
        tf_chip.Text = StringUtil.ParseMoney(costume.config.CHIP);
        viewDatingMissionInfo.Init(costume, state);
    }

    private static string LockedBy(DatingInfoData before) =>
        LocalizingManager.GetStr("can_proceed_after_acquisition", SlotCostume.NameOf(before.id_costume));

    private void OnClickGet()
    {
        var step = control.Selected!.config;
        // The story opens from the callback, so the chips are celebrated only after the reward
        // request has been answered.
        DatingManager.SendDatingReward(step.ID, () => Story(step.CHIP));
    }

    private void Story(long reward)
    {
        var costume = control.Selected!.id_costume;
        // Go returns the page it has opened, and Init fills that page, so this order is fixed.
        Remember();
        ((SceneDatingResult)GameSceneManager.GetInstance().Go(Consts.SCENE_DATING_RESULT)!).Init(costume, reward);
    }
}
