/*
 * Shows up to three missions in rows that are made once and then only refilled or switched off.
 * Display reads several lists from the record side by side, where one index means the same mission
 * in each, and hands the mission's entry to the button as the value to claim.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The special missions of the week.</summary>
[Popup("pop_specialmissionevent")]
public sealed class PopSpecialMissionEvent : EventPopup
{
    private const int MAX_REWARD = 3;
    private const float RowHeight = 128;

    private readonly EventRewardRow[] rewardBtns = new EventRewardRow[MAX_REWARD];

    public PopSpecialMissionEvent()
    {
        for (var i = 0; i < MAX_REWARD; i++)
            rewardBtns[i] = Room.Add(new EventRewardRow(RoomWidth, RowHeight) { Name = $"{i}" }.Corner(0, i * (RowHeight + 12)));
    }

    protected override string EventId => Consts.EVT_SPECIALMISSION;

    protected override P_Event? Record => Data.eventDatas.specialMission;

    protected override void Display(P_Event record)
    {
        var eventData = new PlayGirlMissionEventData(record);
        ShowImage(eventData.Imageurl);
        for (var i = 0; i < MAX_REWARD; i++)
        {
            // A mission without all of its data is no mission.
            rewardBtns[i].Active = i < Math.Min(Math.Min(eventData.list_Mission.Count, eventData.list_Goal.Count),
                Math.Min(eventData.list_Prog.Count, eventData.list_Rcvd.Count));
            // The indexers below would fail past the end of a list, so a row that is off has to be
            // left here.
            if (!rewardBtns[i].Active) continue;
            var goal = eventData.list_Goal[i];
            var progress = eventData.list_Prog[i];
            // Reward and act are not part of the check above, so either may be missing while the
            // row still shows.
            var reward = eventData.list_Reward.GetSafe(i) ?? "";
            rewardBtns[i].Show(LocalizingManager.GetStr("event_mission_" + eventData.list_Act.GetSafe(i), goal), progress, goal, reward);
            // Only "0" means that the reward is still there; any other entry counts as received
            // once the goal is reached.
            bool reached = progress >= goal, waits = eventData.list_Rcvd[i] == "0";
            rewardBtns[i].Button.SetData(EventId, reached && waits, eventData.list_Mission[i], reached && !waits, reward);
        }
    }
}
