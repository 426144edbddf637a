using System.Globalization;
using Client.Lobby.Shop;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>The goal of a date and how far it is, or that it is done.</summary>
public sealed class ViewDatingMissionInfo : Node
{
    // Goals that are amounts of money.
    private static readonly HashSet<string> Money = [Consts.DATING_MISSION_CHIP, Consts.DATING_MISSION_COIN];

    private readonly Node info = new("info"), complete = new("complete") { Y = -32 };
    private readonly Label tf_mission = new()
    {
        Name = "tf_mission", FontSize = 18, Weight = Weight.Bold, Align = Align.Left, Pivot = new(0, 0.5f), X = -310,
    };
    private readonly ProgressBar bar = new("well", "bar:pink", new(300, 22)) { Name = "bar", X = 160 };
    private readonly Radiance fx = new("fx", Ramp.Gold.Mid, 170) { X = -74 };
    private (string Step, DatingInfoData.STATE State) prev = ("", DatingInfoData.STATE.NULL), now;

    public ViewDatingMissionInfo()
    {
        Name = "viewDatingMissionInfo";
        Add(info).Children.Add([tf_mission, bar]);
        Add(complete).Children.Add([fx, new Sprite("icon/check") { Size = new(38, 38), X = -74 }]);
        complete.Add(new Label(LocalizingManager.GetStr("dating_complete"))
        {
            Name = "tf_mission", FontSize = 22, Weight = Weight.ExtraBold, Color = Ramp.Jade.Tint, X = 14,
        });
    }

    public void Init(DatingInfoData step, DatingInfoData.STATE state)
    {
        info.Active = state == DatingInfoData.STATE.PROGRESS;
        complete.Active = state is DatingInfoData.STATE.COMPLETE or DatingInfoData.STATE.RECEIVED;
        // A reward that waits stands below it.
        complete.Y = state == DatingInfoData.STATE.COMPLETE ? 0 : -32;
        // It has just been done while the player looked.
        fx.Active = prev.Step == step.config.ID && prev.State != state;
        now = (step.config.ID, state);
        if (info.Active) DisplayProgress(step);
    }

    // Only what was drawn counts as seen: the reply to a reward leads away in the same frame, and the effect waits for the return.
    protected override void OnLateFrame() => prev = now;

    private void DisplayProgress(DatingInfoData step)
    {
        var row = step.config;
        var kind = row.MISSION_TYPE ?? "";
        var goal = Money.Contains(kind) ? StringUtil.ParseMoney(row.GOAL) : row.GOAL.ToString(CultureInfo.InvariantCulture);
        tf_mission.Text = LocalizingManager.GetStr(row.MISSION_EXPANATION ?? "", LocalizingManager.GetStr(kind), goal);
        bar.Label.Text = $"({StringUtil.ParseMoney(step.info.prog)}/{StringUtil.ParseMoney(row.GOAL)})";
        bar.Value = Math.Min(1, step.GetValue());
    }
}
