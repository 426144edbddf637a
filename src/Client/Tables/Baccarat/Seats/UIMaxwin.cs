/*
 * Switches a seat's badge between nothing, MAX and MAX WIN. Player changes choose between the
 * first two by isMaxBet, while a separate signal sets the third.
 */
namespace Client.Tables.Baccarat;

/// <summary>The badge of a seat that has bet all that is allowed, and that has won with it.</summary>
public sealed class UIMaxwin : BaccaratView
{
    private readonly Tag spr_max = new("spr_max", "violet", "MAX", new(48, 18)) { Active = false };
    private readonly Tag spr_maxwin = new("spr_maxwin", "gold", "MAX WIN", new(78, 18)) { Active = false };

    public UIMaxwin(int index_seat)
    {
        Name = "maxwin";
        Children.Add([spr_max, spr_maxwin]);
        ListenAlways(Players.OnChange, seat =>
        {
            // A later change of the same player replaces MAXWIN too; without player data the state
            // stays as it was.
            if (seat == index_seat && Players.GetData(seat) is { } player) Show(player.isMaxBet() ? STATE.MAX : STATE.NONE);
        });
        Listen(BCR_CardGameFX.OnShowMaxwin, seat =>
        {
            if (seat == index_seat) Show(STATE.MAXWIN);
        });
    }

    public enum STATE { NONE, MAX, MAXWIN }

    public STATE State { get; private set; }

    private void Show(STATE state)
    {
        State = state;
        spr_max.Active = state == STATE.MAX;
        spr_maxwin.Active = state == STATE.MAXWIN;
    }
}
