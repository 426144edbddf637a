/*
 * Keeps two musicians below their places beside the reels, lets them jump up and play for a big
 * win, and sinks them again afterwards. Show and Hide are meant as a pair around the counting of
 * the win. Both flares hang on one shared node, so they go on and off together.
 */
namespace Client.Slots.DodiraDeVozevez;

/// <summary>Two musicians who jump up beside the reels for a big win of a free spin.</summary>
public sealed class SlotFreeSpinSpine : Node
{
    private const float Up = -206, Down = -520, Side = 462;
    private const double MoveTime = 0.2;

    /// <summary>Over the shade of the popup that counts the win.</summary>
    private const int OverPopups = 20_000;

    private readonly Node[] spines;
    private readonly Figure[] players;
    private readonly Node big_win_fx = new("Fx_BigWin_Chili_Flare") { Active = false };
    private readonly string clip;

    public SlotFreeSpinSpine(DodiraDeVozevezSlot machine)
    {
        Name = nameof(SlotFreeSpinSpine);
        Order = OverPopups;
        // Read once, so the kind of free spins must be settled before this node is built.
        clip = machine.IsHeat ? "idle_guitar" : "idle_maracas";
        Add(big_win_fx);
        players = [Player(), Player()];
        spines = [Stand("left", -1, players[0]), Stand("right", 1, players[1])];

        Figure Player()
        {
            var figure = new Figure(machine.Art(machine.Own("musician")));
            figure.Y = figure.Size.Y / 2;
            return figure;
        }

        // Side -1 stands at x -462 unmirrored, side 1 at x 462 mirrored, so the two face opposite
        // ways. The flare is no child of the musician and stays at y -36 while he moves.
        Node Stand(string name, int side, Figure player)
        {
            var flare = big_win_fx.Add(new Figure(machine.Art(machine.Own("flare"))) { PlaysWhenShown = "idle" });
            flare.Position = new(side * Side, Up + 170);
            return Add(new Node(name) { Position = new(side * Side, Down), Scale = new(-side, 1), Active = false, Children = { player } });
        }
    }

    /// <summary>
    /// Running tweens are cancelled first, since a descent still under way would end by hiding the
    /// musician again.
    /// </summary>
    public void ShowFreeSpinBigwinSpine()
    {
        foreach (var (spine, player) in spines.Zip(players))
        {
            spine.Active = true;
            spine.CancelTweens();
            spine.MoveYTo(Up, MoveTime).With(Ease.OutExpo).Then(() =>
            {
                player.Play(clip, loop: true);
                big_win_fx.Active = true;
            });
        }
    }

    public void HideFreeSpinBigwinSpine()
    {
        big_win_fx.Active = false;
        foreach (var spine in spines) spine.MoveYTo(Down, MoveTime).With(Ease.InExpo).Then(() => spine.Active = false);
    }
}
