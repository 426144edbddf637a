/*
 * Adds frost, reel lights and the reveal of wild multipliers to the reels. ReelFxOnOff switches
 * light and frost for one reel by its index. In free spins Sequence_AddFreeSpinWild goes through
 * the reels in order and leaves each reel's own reveal to ReelController_Buffalo, so the next reel
 * starts only when the last is done.
 */
using System.Numerics;
using Client.Ui;
using static Client.Slots.Varedud.Symbol_Buffalo;

namespace Client.Slots.Varedud;

/// <summary>The reels of the winter court. In free spins they reveal their multipliers one after another.</summary>
public sealed class ReelMachine_Buffalo : ReelMachine_Base
{
    private const double FocusFade = 0.3;

    private readonly VaredudSlot court;
    /// <summary>
    /// One effect for each reel, at the reel's own index.
    /// </summary>
    private readonly FxExtraControl[] frost;

    public ReelMachine_Buffalo(VaredudSlot court, bool isFreeSpin)
        : base(court, isFreeSpin)
    {
        this.court = court;
        // Needs the reels to exist already, as AddFrost reads the window of each.
        frost = [.. Enumerable.Range(0, Count).Select(AddFrost)];
    }

    public Symbol_Buffalo? GetResultSymbol(Cell cell) => GetSymbolTrim(cell) as Symbol_Buffalo;

    /// <summary>The symbols in some cells.</summary>
    public IEnumerable<Symbol_Buffalo> At(IEnumerable<Cell> cells) => cells.Select(GetResultSymbol).OfType<Symbol_Buffalo>();

    /// <summary>What a free spin shows of its wilds before its wins.</summary>
    public IEnumerator<Wait> Sequence_AddFreeSpinWild()
    {
        // Wilds that multiply nothing get only the configured pause, which is 0 by default.
        if (court.Result.IsFreeSpinWildWin) yield return Wait.For(Sequence_FreeSpinWildMulti());
        else if (Result.CheckResultWildSymbol()) yield return Wait.Seconds(court.ConfigData.stopDelayTime_NoWildWinReel);
    }

    public void StopAllAniSymbol()
    {
        foreach (var symbol in Seen.Cast<Symbol_Buffalo>()) symbol.PlayAnimation(ANI_STATE.STOP, false);
    }

    public override void ResetReelMachine()
    {
        foreach (var symbol in Seen) symbol.ResetAnimation();
    }

    // The light of a reel that has landed dies away, and the frost that is in the air melts by itself.
    public override void ReelFxOnOff(int index, bool isOn)
    {
        var focus = FocusOf(index);
        // A fade left from an earlier landing would otherwise go on dimming a light that has just
        // been lit again.
        focus.CancelTweens();
        if (isOn)
        {
            focus.Active = true;
            focus.Alpha = 1;
        }
        else focus.FadeTo(0, FocusFade).Then(() => focus.Active = false);
        if (isOn) frost[index].SetActiveFXEmiision();
        else frost[index].SetDeActiveFXEmiision();
    }

    protected override ReelController_Base CreateReel(int index) => new ReelController_Buffalo(this, CreateStrip(index), new(Machine));

    private FxExtraControl AddFrost(int index)
    {
        var window = this[index].Reel.Parent!;
        var effect = Add(new FxExtraControl { Name = "frost", Order = SlotMachine.FrameOrder + 1 });
        effect.Position = window.Position - new Vector2(0, window.Height / 2);
        // Silent until ReelFxOnOff starts it. A flake reaches full size after a quarter of its
        // life, at 0.2 of 0.8 seconds, then shrinks to nothing.
        var flakes = effect.Add(new Emitter("common/sparkle")
        {
            Emitting = false,
            Area = window.Size,
            Rate = 46,
            Life = (0.5f, 0.9f),
            Speed = (30, 90),
            Direction = (75, 105),
            StartScale = (0.2f, 0.55f),
            ScaleOverLife = Curve.Lines((0, 0), (0.25f, 1), (1, 0)),
            Colors = [Color.White, Ramp.Sky.Tint],
            Additive = true,
        });
        effect.DelayDeActives.Add((flakes, 0));
        return effect;
    }

    private IEnumerator<Wait> Sequence_FreeSpinWildMulti()
    {
        foreach (var reel in this.Cast<ReelController_Buffalo>())
        {
            // The pattern passes over a missing list as well as an empty one.
            if (court.Result.GetWinWildInfoByReel(reel.Reel.reel_index) is not [_, ..] wilds) continue;
            yield return Wait.For(reel.State_FreeSpinWild(wilds));
            // The extra pause needs every wild of the reel to multiply: 2 and 3 earn it, 2 and 1
            // do not.
            if (wilds.TrueForAll(wild => wild.multiple > 1)) yield return Wait.Seconds(court.ConfigData.stopDelayTime_WildWinReel);
        }
    }
}
