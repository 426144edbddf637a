/*
 * Shows the total that an event has counted and up to five goals as rows, each with a reward
 * button. QuickSelect stores the event's code, by which Record finds the data and Display the
 * texts, so it has to come first. Display fills the rows in the order of the goals and calls Build
 * only when their number changes.
 */
using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>An event that counts something and pays at each of a few goals.</summary>
[Popup("pop_goalRwdEvent")]
public sealed class PopGoalRwdEvent : EventPopup, IQuickSelect
{
    private const int MostGoals = 5;
    private const float Head = 52, Gap = 8;

    private readonly Label lblPlayCount;
    private readonly Node list;
    private List<EventRewardRow> rewardBtns = [];
    private string evtCode = "";

    public PopGoalRwdEvent()
    {
        var well = Room.Add(new Sprite("well") { Size = new(RoomWidth, 42) }.Corner(0, 0));
        well.Add(new Label(LocalizingManager.GetStr("event_count"))
        {
            FontSize = 16, Weight = Weight.SemiBold, Color = Ink.Second, Pivot = new(0, 0.5f), X = 20 - RoomWidth / 2,
        });
        lblPlayCount = well.Add(new Label
        {
            Name = "lblPlayCount", FontSize = 21, Weight = Weight.ExtraBold, Pivot = new(1, 0.5f), X = RoomWidth / 2 - 20,
        });
        list = Room.Add(new Node("btns_reward"));
    }

    protected override string EventId => evtCode;

    protected override P_Event? Record => Data.eventDatas.GetGoalRwdEvent(evtCode);

    /// <summary>Chooses which of the events is shown.</summary>
    public void QuickSelect(string choice)
    {
        evtCode = choice;
        // Off stage the choice is only stored; on stage the popup is filled again at once.
        if (OnStage) Init();
    }

    protected override void Display(P_Event record)
    {
        var eventData = new PlayGoalRwdEventData(record);
        ShowImage(eventData.ImageUrl);
        var goalText = "event_goal_" + evtCode;
        lblPlayCount.Text = eventData.Prog.ToString(CultureInfo.InvariantCulture);
        var count = Math.Min(eventData.dic_Goal.Count, MostGoals);
        if (rewardBtns.Count != count) Build(count);
        // Zip ends with the shorter side, so goals beyond the fifth are left out.
        foreach (var (row, (stage, goal)) in rewardBtns.Zip(eventData.dic_Goal))
        {
            var reward = eventData.dic_Reward[stage];
            row.Show(LocalizingManager.GetStr(goalText, goal), Math.Min(eventData.Prog, goal), goal, reward);
            // Rcvd is compared with the stage, not the goal: at 2, stages 0 and 1 are taken if
            // reached, and stage 2 waits once Prog gets to its goal.
            bool reached = eventData.Prog >= goal, taken = reached && stage < eventData.Rcvd;
            row.Button.SetData(evtCode, reached && !taken, taken ? "" : goal.ToString(CultureInfo.InvariantCulture), taken, reward);
        }
    }

    private void Build(int count)
    {
        list.Clear();
        // There is one gap fewer than rows: with 300 left below the head, three rows get floor(308
        // / 3 - 8) = 94 each, and 3 * 94 + 2 * 8 = 298 fits.
        var height = MathF.Floor((RoomHeight - Head + Gap) / Math.Max(1, count) - Gap);
        rewardBtns = [.. Enumerable.Range(0, count)
            .Select(i => list.Add(new EventRewardRow(RoomWidth, height) { Name = $"{i}" }.Corner(0, Head + i * (height + Gap))))];
    }
}
