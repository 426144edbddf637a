/*
 * Drives the six reels, multiplies up the number of ways as they stop, and keeps one overlay of
 * wilds for each reel. The fake spin state first lets the overlays settle or drop their wilds,
 * then resets the ways, then turns the reels. SpinStartState reads the result and lays gooey
 * wilds, or hidden heat wilds that OnFrame flares up one by one. The heat wilds wait in a list
 * shared with the result manager, and ChangeSpinState empties it before the state moves on.
 */
using Client.Ui;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>The six reels with the number of their ways, and the wilds that lie over them in free spins.</summary>
public sealed class ReelMachine_DodiraDeVozevez : ReelMachine_Base
{
    private const float BumpScale = 1.4f, BumpTime = 0.05f;

    private readonly Reel_VedozuFreeSpinWild[] list_reel_wild;
    private readonly Label text_mega_way = new()
    {
        Name = "TextPayLine", FontSize = 28, Weight = Weight.Black, Outline = Ramp.Violet.Ink, OutlineWidth = 0.14f, EvenDigits = true,
        Position = new(-36, 1), Size = new(98, 40), Fit = true,
    };
    private bool show_heat_wild;
    /// <summary>
    /// Seconds until the next heat wild flares up; it counts down only while OnFrame gets past its
    /// first check.
    /// </summary>
    private float heat_wild_duration;

    public ReelMachine_DodiraDeVozevez(DodiraDeVozevezSlot machine, bool isFreeSpin)
        : base(machine, isFreeSpin)
    {
        // The overlays stand in reel order, so the column of a cell is also the index of its
        // overlay.
        list_reel_wild = [.. this.Select((_, index) => new Reel_VedozuFreeSpinWild(this, index))];
        Add(new Node("TopUIPayLine")
        {
            Position = DodiraDeVozevezScenery.WaysPlace - Position, Order = SlotMachine.BoxOrder + 1,
            Children = { new Sprite(machine.Art(machine.Own("ways"))), text_mega_way },
        });
        ListenAlways(Rules.OnParseData, () =>
        {
            // Back to 1 first, or the rows of the new data would multiply the old product.
            ClearPayLine();
            foreach (var controller in this) SetMegaWay(controller.Reel.VisibleRows);
        });
    }

    public DodiraDeVozevezSlot Fiesta => (DodiraDeVozevezSlot)Machine;

    /// <summary>The ways of the reels that have stopped.</summary>
    public int mega_way_count { get; private set; } = 1;

    /// <summary>
    /// This is the result manager's own list, so taking a cell out here shortens it there too.
    /// FreeSpinWildCount keeps the full number, from which speed and spin time are worked out.
    /// </summary>
    private List<Cell> list_heat_wild => Fiesta.Result.ListWildCell;

    /// <summary>The wilds over a reel.</summary>
    public Reel_VedozuFreeSpinWild Overlay(int index) => list_reel_wild[index];

    /// <summary>One more reel has stopped with so many symbols.</summary>
    public void SetMegaWay(int count)
    {
        // Reels of 2, 3 and 4 rows give 2, 6 and then 24. Six reels of 7 rows give 117,649, well
        // within an int.
        mega_way_count *= count;
        text_mega_way.Text = $"{mega_way_count}";
        // A reel can stop while the last bump still runs; its second half would pull the scale
        // back to 1 during the new one.
        text_mega_way.CancelTweens();
        text_mega_way.ScaleTo(BumpScale, BumpTime).With(Ease.InCubic).Then(() => text_mega_way.ScaleTo(1, BumpTime).With(Ease.InCubic));
    }

    /// <summary>The free spins are over: their last wilds become symbols of the reels.</summary>
    public void FreeSpinWildClear() => Array.ForEach(list_reel_wild, overlay => overlay.ClearSymbol());

    /// <summary>The wilds of a free spin that the player left stick again.</summary>
    public void KeepWildsOf(C_SlotSpinData spin)
    {
        foreach (var overlay in list_reel_wild)
        {
            // Adding marks the wilds as unseen and inactive; covering the reel right after shows
            // them and hides the symbols below.
            overlay.AddGooeyWildSymbol(spin);
            overlay.CoverReel();
        }
    }

    public override State GetFakeSpinState() => new SequencialState(
        new(0, () => Array.ForEach(list_reel_wild, overlay => overlay.SpinBeforeCheck())),
        new(1, ClearPayLine),
        new(2, base.GetFakeSpinState()));

    public override State GetSpinState() => new SequencialState(new(0, SpinStartState), new(0, base.GetSpinState()));

    protected override ReelController_Base CreateReel(int index) =>
        new ReelController_DodiraDeVozevez(this, new Reel_DodiraDeVozevez(this, index));

    protected override void OnFrame()
    {
        // In the NOSKIPABLE state the countdown rests as well, and goes on afterwards from where
        // it was.
        if (!show_heat_wild || list_heat_wild.Count == 0 || Spin.CurrentState == SpinState.NOSKIPABLE) return;
        if ((heat_wild_duration -= App.Clock.Delta) > 0) return;
        // The time is set anew, not added to, so a long frame still flares up a single wild.
        heat_wild_duration = Fiesta.Config.GetBetweenTime;
        HeatChiliWildShow();
    }

    /// <summary>
    /// Wilds that have not had their turn all flare up here at once, so a spin cut short loses
    /// none. Each pass of the loop removes one cell, which ends it.
    /// </summary>
    protected override void ChangeSpinState()
    {
        Fiesta.Scenery.ScatterEffectTitle(false);
        while (show_heat_wild && list_heat_wild.Count > 0) HeatChiliWildShow();
        show_heat_wild = false;
        base.ChangeSpinState();
    }

    private void ClearPayLine()
    {
        mega_way_count = 1;
        text_mega_way.Text = "";
    }

    private void SpinStartState()
    {
        if (Fiesta.IsGooeyChiliWild)
        {
            // Kept wilds must move before new ones are added: they take the rows from 0 up, and
            // adding then skips each row already held. The other way round, new wilds would slide
            // along as if they were old.
            foreach (var overlay in list_reel_wild) overlay.RePositionSymbol();
            if (Array.Exists(list_reel_wild, overlay => overlay.EnableMoveSymbol)) Machine.Sounds.PlaySFX("EffectSymbolWildGooey");
            foreach (var overlay in list_reel_wild) overlay.AddGooeyWildSymbol(Result.spinInfo);
        }
        else if (Fiesta.IsHeatChiliWild)
        {
            show_heat_wild = true;
            heat_wild_duration = Fiesta.Config.GetHeatChiliWildShowTime();
            Fiesta.Config.GetHeatChiliWildBetweenTime();
            // Each wild is laid inactive in its cell now, and is found again by its row when its
            // turn comes.
            foreach (var cell in list_heat_wild) list_reel_wild[cell.col].AddHeatWildSymbol(cell.row);
        }
    }

    private void HeatChiliWildShow()
    {
        list_reel_wild[list_heat_wild[0].col].ShowHeatWildSymbol(list_heat_wild[0].row);
        list_heat_wild.RemoveAt(0);
    }
}
