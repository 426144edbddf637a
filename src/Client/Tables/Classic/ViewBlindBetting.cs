/*
 * Works out the mark afresh from the current step and the seat's state whenever the step changes
 * or a seat is updated or removed. The message GS2C_CHECK_PLAYER_CARDS bypasses that and simply
 * puts the mark out.
 */
using Client.Net;

namespace Client.Tables.Classic;

/// <summary>Marks a seat whose player bets on cards unseen.</summary>
public sealed class ViewBlindBetting : SeatMark
{
    private readonly int index;

    /// <param name="index">The screen seat.</param>
    public ViewBlindBetting(int index)
        : base("blind", "ingame_mark_blind", "violet")
    {
        this.index = index;
        var seats = PlayerInfoManager.GetInstance();
        ListenAlways(GameServerData.GetInstance().OnChangeGameStep, Display);
        ListenAlways(seats.OnUpdate, _ => Display());
        ListenAlways(seats.OnRemove, _ => Display());
        ListenAlways(GameServerIO.GetInstance().On<GS2C_CHECK_PLAYER_CARDS>(), _ => Active = false);
    }

    /// <summary>
    /// An empty seat gives null, which is not equal to true, so it gets no mark.
    /// </summary>
    private void Display() =>
        Active = ViewBlindWarning.IsBlindStep() && PlayerInfoManager.GetInstance().GetInfo(index)?.State.HasFlag(PlayerState.Play) == true;
}
