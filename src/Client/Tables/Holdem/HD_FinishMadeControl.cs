/*
 * Hangs a name plate at each seat and shows or hides it by the seat's index in players.Seats.
 */
namespace Client.Tables.Holdem;

/// <summary>The names of the hands that were shown, each at its seat.</summary>
public sealed class HD_FinishMadeControl(HD_PlayerControl players)
{
    private readonly HandPlate[] arrRoot =
        [.. players.Seats.Select(seat => seat.deeds.Add(new HandPlate("HD_FinishMade", seat.Index == 0 ? 16.5f : 14)))];

    public void SetMade(bool win, int index, string madeName)
    {
        arrRoot[index].Show(madeName, win);
        // The seat's own display gets no hand, since the plate now names it.
        players.Seats[index].DisplayMade(HandNames.None, []);
    }

    public void Hide(int index) => arrRoot[index].Active = false;

    public void AllHide()
    {
        foreach (var plate in arrRoot) plate.Active = false;
    }
}
