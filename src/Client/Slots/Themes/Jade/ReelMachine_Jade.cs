namespace Client.Slots.Jade;

/// <summary>Six reels with their jackpots above them, and the lights that say where the sixth must land.</summary>
public sealed class ReelMachine_Jade : ReelMachine_Base
{
    private const int LightOrder = SlotMachine.LineOrder + 1;

    private readonly Figure[] ArrEffectJackpotGOs;
    private readonly Label[] ArrTextCountJackpot;
    private readonly Sprite LineDimmedImage;
    private Routine? ProcessStopWinRef;

    public ReelMachine_Jade(JadeSlot machine, bool isFreeSpin)
        : base(machine, isFreeSpin)
    {
        var x = Place(Consts_Jade.JackpotReel).X;
        LineDimmedImage = Add(new Sprite("slots/Jade/jackpot-reel") { Position = new(x, Layout.WindowHeight / -2), Order = -1 });
        JackpotJade = Add(new Jackpot_Jade(machine, isFreeSpin) { Y = -Y, Order = SlotMachine.FrameOrder + 1 });
        ArrEffectJackpotGOs = new Figure[Layout.visibleRow];
        ArrTextCountJackpot = new Label[Layout.visibleRow];
        for (var row = 0; row < Layout.visibleRow; row++)
        {
            var target = ArrEffectJackpotGOs[row] = Add(new Figure("slots/Jade/target")
            {
                Name = $"FxJackpotRoot ({row})", Position = new(x, -(row + 0.5f) * Layout.itemHeight), Order = LightOrder,
                PlaysWhenShown = "play", Active = false,
            });
            ArrTextCountJackpot[row] = target.Layer("count")!.Add(new WinAmount($"text_win_money ({row})", 26, new(30, 34)));
        }
        ReelFxJackpotGO = Add(new PayLineEffects(machine) { Name = "reelFxPayLine", Y = -Y, Order = LightOrder });
    }

    public Jackpot_Jade JackpotJade { get; }

    /// <summary>Where lights travel along lines.</summary>
    public PayLineEffects ReelFxJackpotGO { get; }

    private IEnumerable<Symbol_Jade> Everything => this.SelectMany(controller => controller.Reel.Symbols).Cast<Symbol_Jade>();

    /// <summary>Lights the cells of lines that still run.</summary>
    public void ShowExpect(Cell[] cells)
    {
        foreach (var cell in cells) (GetSymbolTrim(cell) as Symbol_Jade)?.CreateEffectExpect();
    }

    public void ResetSymbolJackpotEffect()
    {
        foreach (var symbol in Everything) symbol.ReturnEffectExpect();
    }

    public void ResetAllRefreshSymbol()
    {
        for (var reel = 0; reel < Count; reel++) this[reel].Reel.RefreshSpines();
    }

    /// <summary>Those cells beat until the sixth reel has landed.</summary>
    public void StartProcessStopWin(Cell[] cells)
    {
        ProcessStopWinRef?.Stop();
        ProcessStopWinRef = Run(ProcessStopWin(cells));
    }

    /// <summary>Marks a row of the sixth reel as one on which the jackpot symbol would win.</summary>
    public void OnOffEffectJackpotGO(bool isActive, int index) => ArrEffectJackpotGOs[index].Active = isActive;

    /// <summary>Tells how many lines wait on a row.</summary>
    public void SetTextCountJackpot(int row, int count) => ArrTextCountJackpot.ElementAtOrDefault(row)?.Text = $"{count}";

    /// <summary>Nothing waits for the sixth reel any more: the beat, the marks, the counts and their sound end.</summary>
    public void EndExpectJackpot()
    {
        ProcessStopWinRef?.Stop();
        foreach (var target in ArrEffectJackpotGOs) target.Active = false;
        foreach (var count in ArrTextCountJackpot) count.Text = "";
        Machine.Sounds.StopSFX("EffectReelJackpotMiniMinor");
        Machine.Sounds.StopSFX("EffectReelJackpotMajorGrand");
    }

    public void AllJackpotSymbolDimmed()
    {
        foreach (var symbol in Everything) symbol.JackpotDimmed();
        SetBGLineDimmed();
    }

    public override void AllSymbolDimmed()
    {
        base.AllSymbolDimmed();
        SetBGLineDimmed();
    }

    public override void AllSymbolLight()
    {
        base.AllSymbolLight();
        SetBGLineLight();
    }

    protected override void OnCreate() => Listen(Machine.Manager.OnCompleteState, SetBGLineLight);

    protected override ReelController_Base CreateReel(int index) =>
        new ReelController_Jade(this, CreateStrip(index), new((JadeSlot)Machine));

    protected override void ChangeSpinState()
    {
        base.ChangeSpinState();
        // Stopped by hand, the sixth reel can land before the fifth has begun to wait for it.
        EndExpectJackpot();
        ResetSymbolJackpotEffect();
    }

    private void SetBGLineLight() => LineDimmedImage.Tint = Color.White;

    private void SetBGLineDimmed() => LineDimmedImage.Tint = Color.Hex(Tuning.symbolDimmedColor);

    private IEnumerator<Wait> ProcessStopWin(Cell[] cells)
    {
        var beat = ((JadeSlot)Machine).Config.DelayLoopJcakpotSymbol;
        while (true)
        {
            ShowExpect(cells);
            yield return Wait.Seconds(beat);
            ResetSymbolJackpotEffect();
            ResetAllRefreshSymbol();
        }
    }
}
