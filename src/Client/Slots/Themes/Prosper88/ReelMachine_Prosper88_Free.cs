/*
 * Runs the reels of free spins and the badges on their cells. SubGameStateManager_Prosper88 puts
 * Sequence_FakeFortuneSpinReel first in a free spin; once the reels have landed,
 * State_ResetUpdateAllSymbolMultiple clears the doubling flags and settles the badges. A doubled
 * opening shows the badges with their old numbers, sets off firecrackers and title, swells the
 * badges and only then writes the new numbers. The path taken depends on the flags of
 * SlotManager_Prosper88 and on IsStopDirMaxFortune, which stays set from the cap until Begin.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots.Prosper88;

/// <summary>The reels of free spins: each spin opens with a fortune on every badge, and now and then firecrackers double them.</summary>
public sealed class ReelMachine_Prosper88_Free : ReelMachine_Prosper88
{
    /// <summary>
    /// The place for side 1. Firecracker multiplies x by its side, so side -1 stands at (-374,
    /// -150).
    /// </summary>
    private static readonly Vector2 FirecrackerPlace = new(374, -150);

    private readonly Figure[] Animators;
    private readonly Figure DoubleFortunePoints = new(Consts_Prosper88.Art + "double-fortune")
    {
        Name = "DoubleFortunePoints", Order = SlotMachine.BoxOrder + 40, Active = false,
    };
    /// <summary>
    /// Its order, 30, lies between the badges at 20 and the title at 40.
    /// </summary>
    private readonly Twinkles CanvasFX = new(new(400, 380))
    {
        Rate = 50, BurstWhenShown = 60, Order = SlotMachine.BoxOrder + 30, Active = false,
    };
    /// <summary>
    /// The delayed badge update of a spin that is not doubled, kept so that the landing can stop it
    /// while it is still pending.
    /// </summary>
    private Routine? updating;

    public ReelMachine_Prosper88_Free(Prosper88Slot machine)
        : base(machine, true)
    {
        Animators = [Firecracker(-1), Firecracker(1)];
        Add(DoubleFortunePoints).Y = Add(CanvasFX).Y = Layout.WindowHeight / -2;
    }

    /// <summary>The cap was reached before this spin: nothing is left to gather, so no badge shows.</summary>
    public bool IsStopDirMaxFortune { get; set; }

    private SlotManager_Prosper88 Manager => Slot.Manager;
    private ConfigData_Prosper88_Fortune Fortune => Slot.Config.Fortune;

    /// <summary>Gives the hidden badges the numbers that the player left.</summary>
    public void InitSymbolMultiples() => ResetBadges(Slot.Rules.GetRuleWildMultiTrim);

    /// <summary>New free spins begin at 1.</summary>
    public void Begin()
    {
        ResetBadges(_ => 1);
        Meter.ReSetTextAccrueMultiple();
        // A free spin only ORs into this flag, so without the reset a cap reached in one run would
        // still hide the badges in the next.
        IsStopDirMaxFortune = false;
        SetDepthResult(true);
    }

    /// <summary>The opening of a free spin, while the reels turn on.</summary>
    public State Sequence_FakeFortuneSpinReel()
    {
        // Both are read once, while the sequence is built. At the cap a doubled spin has doubles
        // true and shows false: the reels get 0 extra seconds and the two show states are left
        // out, but the badge update still takes step 1.
        bool doubles = Manager.DoublesFortune, shows = doubles && !Manager.IsMaxFortune();
        return new SequencialState(
        [
            new(0, State_PreDoubleFortunePoints),
            .. this.Cast<ReelController_Prosper88>()
                .Select(reel => new Row(0, reel.Sequence_FakeFortuneSpinReel(shows ? Fortune.Length : 0))),
            new(0, State_DoubleFortunePoints, when: shows),
            new(0, State_DoubleFortuneMulti, when: shows),
            new(doubles ? 1 : 0, State_UpdateAllSymbolMultiple, skip: true, atEnd: () => Spin.SetCurrentState(SpinState.SKIPABLE)),
        ]);
    }

    /// <summary>The reels have landed: the badges take their final look, also where their show was cut short.</summary>
    public void State_ResetUpdateAllSymbolMultiple()
    {
        // Cleared only now because State_UpdateAllSymbolMultiple reads DoublesFortune during the
        // opening. It also has to come before ScatterWinEffectState, which sets the flag again for
        // the next spin.
        Manager.IsDoubleFortunePoints = false;
        Manager.FortuneX2 = "";
        // A late update would show the badges at full strength again and restart their motion
        // after the landing.
        updating?.Stop();
        if (!Manager.IsMaxFortune()) ShowFortunes(Slot.Config.SymbolMultipleAlpha);
    }

    protected override void ChangeSpinState()
    {
        base.ChangeSpinState();
        State_PreDoubleFortunePoints();
    }

    private void State_PreDoubleFortunePoints()
    {
        CanvasFX.Active = false;
        foreach (var badge in dicSymbolMultiples.Values) badge.OnOffEnableAnimatorDirGO(false);
    }

    private IEnumerator<Wait> State_DoubleFortunePoints()
    {
        // The texts are not touched here, so the badges still carry the numbers from before this
        // spin.
        foreach (var badge in dicSymbolMultiples.Values) badge.Show(Slot.Config.SymbolMultipleAlpha);
        // Holds until the last row of the opening ends and sets SKIPABLE again.
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
        Machine.Sounds.PlaySFX("EffectPopupDoubleFortunePoint");
        foreach (var firecracker in Animators) firecracker.Play("fuse");
        After(Fortune.Delay_FireCrackerBomb, () =>
        {
            Machine.Sounds.PlaySFX("EffectFortunePointMultiDoubleUp");
            foreach (var firecracker in Animators) firecracker.Play("bomb").Then("burnt");
            Machine.Shake(1.2, 3);
        });
        // Counted from the lighting of the fuse, not from the bomb, as After does not hold up this
        // state. The delay must stay below Duration_DoubleFortunePoints, or the title would open
        // after it has been hidden below.
        After(Fortune.Delay_DoubleFortunePoints, () =>
        {
            DoubleFortunePoints.Active = true;
            DoubleFortunePoints.Play("open").Then("hold");
        });
        yield return Wait.Seconds(Fortune.Duration_DoubleFortunePoints);
        DoubleFortunePoints.Active = false;
        After(Fortune.Delay_FireCrackerIn, () => CanvasFX.Active = true);
    }

    private IEnumerator<Wait> State_DoubleFortuneMulti()
    {
        // Runs beside State_DoubleFortunePoints, so the same duration makes the badges brighten
        // just as the title goes.
        yield return Wait.Seconds(Fortune.Duration_DoubleFortunePoints);
        foreach (var badge in dicSymbolMultiples.Values) badge.Show(1);
        if (Fortune.Delay_FortuneMulti > 0) yield return Wait.Seconds(Fortune.Delay_FortuneMulti);
        foreach (var badge in dicSymbolMultiples.Values) DirManager.PlayDirFreeScaleUp(badge);
        yield return Wait.Seconds(Fortune.Delay_DoubleFortunePoints + Fortune.Duration_PlayFreeScaleUp);
    }

    private IEnumerator<Wait> State_UpdateAllSymbolMultiple()
    {
        if (IsStopDirMaxFortune) AllOffSymbolMultiple();
        else if (Manager.DoublesFortune) UpdateAllSymbolMultipleDoupleFortune();
        else updating = After(Slot.Config.FreeSpin_DelaySymbolMultiple, UpdateAllSymbolMultiple);
        yield break;
    }

    private void UpdateAllSymbolMultiple()
    {
        var config = Slot.Config;
        // Must precede the tweens: Show calls RevertDir, which cancels whatever moves DirGO.
        ShowFortunes(1);
        foreach (var badge in dicSymbolMultiples.Values)
        {
            badge.DirGO.FadeTo(config.SymbolMultipleAlpha, config.Time_AlphaSymbolMultiple).Delay(config.Time_PlayFreeScaleSymbolMultiple);
            DirManager.PlayDirFreeScale(badge);
        }
    }

    private void UpdateAllSymbolMultipleDoupleFortune()
    {
        // Here the swollen badges swap their old numbers for the new ones. Show also sets their
        // size back to 1 before the scale-down begins.
        ShowFortunes(1);
        foreach (var badge in dicSymbolMultiples.Values)
        {
            badge.OnOffEnableAnimatorDirGO(true);
            badge.DirGO.FadeTo(Fortune.SymbolMultipleAlpha, Fortune.Duration_AlphaSymbolMultiple)
                .Delay(Fortune.Delay_PlayAlphaSymbolMultiple);
            DirManager.PlayDirFreeScaleDown(badge);
        }
        foreach (var firecracker in Animators) firecracker.Play("appear").Then("idle");
    }

    private void ShowFortunes(float alpha)
    {
        foreach (var (cell, badge) in dicSymbolMultiples)
        {
            badge.SetText(Slot.Result.GetResultWildMultiTrim(cell));
            badge.Show(alpha);
        }
    }

    /// <summary>
    /// Sets the numbers while the badges are hidden; a doubled opening can show them before the
    /// result's own numbers are written.
    /// </summary>
    private void ResetBadges(Func<Cell, int> number)
    {
        AllOffSymbolMultiple();
        foreach (var (cell, badge) in dicSymbolMultiples) badge.SetText(number(cell));
    }

    private Figure Firecracker(int side) => Add(new Figure(Consts_Prosper88.Art + "firecrackers")
    {
        Position = FirecrackerPlace * new Vector2(side, 1), Scale = new(0.82f), Order = SlotMachine.FrameOrder + 1, PlaysWhenShown = "idle",
    });
}
