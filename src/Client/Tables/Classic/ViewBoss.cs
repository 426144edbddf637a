using Client.Net;

namespace Client.Tables.Classic;

/// <summary>Marks the seat of who has the say in this hand.</summary>
public sealed class ViewBoss : SeatMark
{
    private readonly int tableIdx;

    /// <param name="tableIdx">The screen seat.</param>
    public ViewBoss(int tableIdx)
        : base("boss", "ingame_mark_boss", "steel")
    {
        this.tableIdx = tableIdx;
        var seats = PlayerInfoManager.GetInstance();
        ListenAlways(GameServerData.GetInstance().OnChangeBoss, () => App.AtEndOfFrame(Display));
        ListenAlways(seats.OnAdd, _ => Display());
        ListenAlways(seats.OnRemove, _ => Display());
    }

    private void Display() => Active = PlayerInfoManager.GetInstance().GetInfo(tableIdx)?.PlayerId == GameServerData.GetInstance().id_boss;
}
