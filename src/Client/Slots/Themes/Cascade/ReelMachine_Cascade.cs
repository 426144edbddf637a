using System.Numerics;
using static Client.Slots.Cascade.Dragon;

namespace Client.Slots.Cascade;

/// <summary>
/// Six falling reels with the box of their wins, once for the base game and once for free spins. This part brings a round onto them.
/// </summary>
public sealed partial class ReelMachine_Cascade : ReelMachine_Base
{
    private const float network_wait_time = 15;

    /// <summary>The seconds for which the focus on a reel is drawn to announce its multiplier.</summary>
    private const float FocusTime = 2;

    // On the stage.
    private static readonly Vector2 BoxPlace = new(452, 280), TotalPlace = new(452, -127);
    private static readonly Vector2 DragonPlace = new(-470, 20), SmithPlace = new(-466, -20);

    private readonly Flash[] list_multi_reel_effect = [];
    private readonly SlotEffectManager effects;
    private readonly SlotWinMarkManager winMarks;
    private readonly FlyingMultiplier multiplier;
    private readonly Figure? smith;

    public ReelMachine_Cascade(CascadeSlot slot, bool isFreeSpin)
        : base(slot, isFreeSpin)
    {
        var stage = Add(new Node("stage") { Y = -Y });
        if (Profile.has_dragon)
        {
            var element = isFreeSpin ? "fire" : "ice";
            spine_dragon = stage.Add(new Dragon(slot.Art("dragon-" + element)) { Position = DragonPlace, Order = -2 });
            list_multi_reel_effect = [.. Enumerable.Range(0, Count).Select(reel =>
                stage.Add(new Flash(slot.Art("focus-" + element)) { Position = new(Place(reel).X, Layout.windowMiddle) }))];
        }
        if (Profile.has_smith)
        {
            smith = stage.Add(new Figure(slot.Art(isFreeSpin ? "smith-free" : "smith"))
            {
                Position = SmithPlace, Order = -2, PlaysWhenShown = Consts_Common.MOTION_IDLE,
            });
        }
        if (isFreeSpin && Profile.keeps_total)
            TotalMultiplier = stage.Add(new RizAvovirTotalMultiplier(slot) { Position = TotalPlace, Order = SlotMachine.FrameOrder + 1 });
        round_box = stage.Add(new RoundWinBox(slot, isFreeSpin) { Position = BoxPlace, Order = SlotMachine.FrameOrder });
        effects = stage.Add(new SlotEffectManager(slot));
        winMarks = stage.Add(new SlotWinMarkManager());
        multiplier = stage.Add(new FlyingMultiplier(slot));
        ListenAlways(Rules.OnParseData, InitMachine);
    }

    public RoundWinBox round_box { get; }

    /// <summary>On the machine that has one.</summary>
    public Dragon? spine_dragon { get; }

    /// <summary>On the reels of free spins, where multipliers stay through the run.</summary>
    public RizAvovirTotalMultiplier? TotalMultiplier { get; }

    public override S_SlotSpinData? LastSpin => (IsFreeSpin ? Rules.SlotRuleData.prevResult : Rules.SlotRuleData.prevWindow)?.spin;

    private CascadeSlot Slot => (CascadeSlot)Machine;
    private SlotClientData_Cascade Profile => Slot.Profile;
    private C_SlotSpinData_Cascade Round => Slot.Result.Round;
    private IEnumerable<ReelController_Cascade> Controllers => this.Cast<ReelController_Cascade>();
    private IEnumerable<Symbol_Cascade> AllSymbols => Controllers.SelectMany(controller => controller.Reel.Stack).Cast<Symbol_Cascade>();

    /// <summary>The symbol in a cell whose row counts from the bottom, or none.</summary>
    public Symbol_Cascade? GetSymbol(Cell cell) => Controllers.ElementAtOrDefault(cell.col)?.Reel.GetSymbol(cell.row) as Symbol_Cascade;

    /// <summary>The old symbols drop out reel by reel; then the empty reels wait for the answer.</summary>
    public override State GetFakeSpinState() => new SequencialState(
        new(0, SpinReadyState),
        new(1, base.GetFakeSpinState()),
        new(2, TimeOutCheck),
        new(3, ChangeSpinState));

    /// <summary>Each phase falls in and shows its wins; then scatters and multipliers go into the box.</summary>
    public override State GetSpinState()
    {
        var tree = new SequencialState();
        for (var phase = 0; phase < Round.drop_phase; phase++) tree.insert(phase, PhaseState(phase));
        tree.insert(Round.drop_phase, new SequencialState(
            new(0, () => round_box.CreateRoundInfoItem(Round.listScatterBonus), when: Slot.Result.HasScatterWin),
            new(1, MultiplierCheckState, when: Round.listWinPayLineAll.Count > 0 && (IsFreeSpin || Profile.collects_in_base)),
            new(2, MultiplierResultState)));
        return tree;
    }

    /// <summary>Fire or ice runs over a reel, and goes by itself.</summary>
    public override void ReelFxOnOff(int index, bool isOn)
    {
        if (!isOn || list_multi_reel_effect.ElementAtOrDefault(index) is not { } effect) return;
        effect.Speed = FocusTime / Profile.drop_reel_multi_delay;
        effect.Replay();
    }

    protected override ReelController_Base CreateReel(int index) =>
        new ReelController_Cascade(Slot, this, new FallingReel(this, index, Profile.result_depth_factor));

    protected override void ChangeSpinState() => Spin.SetCurrentState(SpinState.EXCEPTION_NOSKIPABLE);

    private void InitMachine()
    {
        foreach (var symbol in AllSymbols) symbol.InitMultiplier();
        var plays = IsFreeSpin == (Rules.NextSlotSubGameKey == GAME_TYPE_FREE_BASIC);
        spine_dragon?.SetBgSpineAni(plays ? BG_DRAGON_ANI_IDLE : BG_DRAGON_ANI_STOP, plays);
    }

    private void SpinReadyState()
    {
        foreach (var controller in Controllers) controller.Reel.FinishFalls();
        Slot.Manager.ScatterCount = 0;
        Slot.Manager.SpinSkip = false;
        Slot.Result.ReceiveData = false;
        round_box.Refresh();
        SetDepthResult(false);
    }

    private IEnumerator<Wait> TimeOutCheck()
    {
        var popups = Machine.Popups;
        var manager = Machine.Manager;
        for (float wait_time = 0; !Slot.Result.ReceiveData && !manager.SpinUnable;)
        {
            // It would lie over a question, which then nobody could answer.
            popups.NetworkLoading.Active = !popups.IsAsking;
            wait_time = Machine.Network.AsksToSendAgain ? 0 : wait_time + App.Clock.Delta;
            if (wait_time >= network_wait_time) manager.SpinTimeOut();
            else yield return Wait.Frame;
        }
        popups.NetworkLoading.Active = false;
    }

    private SequencialState PhaseState(int phase)
    {
        var focus = Profile.has_dragon && Round.CheckMultiReelEffectByPhase(phase);
        var delayTime = phase == 0 && !Slot.Manager.SpinSkip ? Profile.drop_reel_delay : 0;
        return new(
        [
            new(0, MultiReelAnimationState, when: focus),
            .. Controllers.Select(controller => new Row(0, controller.GetSpinState(phase, focus, delayTime))),
            new(1, WinEffectCheckState(phase)),
        ]);
    }

    private void MultiReelAnimationState()
    {
        Machine.Sounds.PlaySFX("EffectReelWildFocusDragon");
        spine_dragon?.SetBgSpineAni(BG_DRAGON_ANI_IDLE02, false);
    }
}
