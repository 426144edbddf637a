using System.Numerics;
using static Client.Slots.ZizuZoDu.Consts_ZizuZoDu;

namespace Client.Slots.ZizuZoDu;

/// <summary>The reels of free spins, on which the chosen symbol grows and splits. A stele beside them shows which it is.</summary>
public sealed class ReelMachine_ZizuZoDu_Free : ReelMachine_ZizuZoDu
{
    private const int DarknessOrder = SlotMachine.FrameOrder - 2, SplitMark = 2;
    private const double DarkenTime = 0.25;

    /// <summary>For the row in which the symbol lies, the rows that it fills in turn.</summary>
    private static readonly int[][] Growth = [[1, 2], [0, 2], [1, 0]];

    private readonly ZizuZoDuSlot machine;
    private readonly Sprite extandSymbolBG_Free;
    private readonly Figure chosen = new() { Y = -14, Scale = new(0.76f) };

    public ReelMachine_ZizuZoDu_Free(ZizuZoDuSlot machine)
        : base(machine, true)
    {
        this.machine = machine;
        var size = new Vector2(Layout.windowWidth, Layout.WindowHeight);
        extandSymbolBG_Free = Add(new Sprite(Pictures.White)
        {
            Name = "back", Size = size, Y = size.Y / -2, Order = DarknessOrder, Active = false,
            Tint = Color.Hex(Config.ExtandingBackGroundColor),
        });
        SandWind = Add(new SandWind(size) { Y = size.Y / -2, Order = SlotMachine.BoxOrder + 1 });
        ResultLine = Add(new SlotFreeSpinResultLine_ZizuZoDu(machine) { Y = 34, Order = SlotMachine.BoxOrder + 2 });
        Add(new Sprite(Art + "stele") { Name = "stele", Position = new(476, -282), Children = { chosen } });
    }

    /// <summary>The symbol that expands; −1 before the first free spins.</summary>
    public int ExtandSymbol { get; private set; } = -1;

    public SandWind SandWind { get; }

    /// <summary>The multiplier of the expanding wins.</summary>
    public SlotFreeSpinResultLine_ZizuZoDu ResultLine { get; }

    public IEnumerable<Reel_ZizuZoDu> Strips => this.Select(controller => (Reel_ZizuZoDu)controller.Reel);

    /// <summary>The chosen symbols in the window.</summary>
    public IEnumerable<Symbol_ZizuZoDu> Chosen => Strips.SelectMany(reel => reel.Chosen);

    private ConfigData_ZizuZoDu Config => machine.Config;

    /// <summary>Chooses the symbol that expands from now on.</summary>
    public void InitActiveExtandSymbol(int extandSymbol)
    {
        ExtandSymbol = extandSymbol;
        foreach (var reel in Strips) reel.InitActiveExtandSymbol();
        chosen.Active = Machine.Theme.Symbols.TryGetValue(extandSymbol, out var name);
        if (chosen.Active) chosen.Picture = Art + name;
    }

    /// <summary>Darkness over all but the chosen symbols.</summary>
    public void SetActiveExtandingBG(bool isActive)
    {
        extandSymbolBG_Free.CancelTweens();
        extandSymbolBG_Free.Active = isActive;
        extandSymbolBG_Free.Alpha = 0;
        if (isActive) extandSymbolBG_Free.FadeTo(1, DarkenTime);
    }

    /// <summary>Nothing is left of the ordinary wins' show.</summary>
    public void State_AllSymbolLight()
    {
        AllSymbolLight();
        SetDepthResult(false);
    }

    /// <summary>The chosen symbols shine, fill their reels, and some of those split.</summary>
    public IEnumerator<Wait> State_ExtandSymbolFreeSpin()
    {
        Machine.Sounds.PlaySFX("EffectSymbolExpending");
        SetActiveExtandingBG(true);
        foreach (var reel in Strips) reel.SetExtandSymbolLight();
        foreach (var symbol in Chosen) symbol.SetAnimation(Consts_Common.MOTION_WIN, false);
        chosen.Play(ClipOf(ExtandSymbol, Consts_Common.MOTION_WIN), false);
        yield return Wait.Seconds(Config.ExtandingBackGroundActiveWaitDelay);
        yield return Wait.For(Sequence_ExtandSymbolCreate());
        // All of them breathe and blink while they wait for what comes.
        foreach (var symbol in Chosen) symbol.SetAnimation(Consts_Common.MOTION_IDLE, true);
        yield return Wait.For(Sequence_SymbolWildSplitMultiple());
        yield return Wait.Seconds(Config.ExtandingSplitFromWinPayLineDelay);
    }

    /// <summary>All that has grown rests in the shade, so that one line can stand out of it.</summary>
    public void AllExtandingSymbolSpineDimmed()
    {
        foreach (var symbol in Chosen)
        {
            symbol.SetAnimation(Consts_Common.MOTION_STOP, false);
            symbol.Dimmed();
        }
    }

    /// <summary>What has grown belongs to its reel like any other symbol.</summary>
    public void Sequence_ExtandSymbolEnd()
    {
        foreach (var symbol in Chosen) symbol.SetExtandSymbolCanvasLayer(-1);
    }

    protected override Reel_Base CreateStrip(int index) => new Reel_ZizuZoDu(this, index);

    private IEnumerator<Wait> Sequence_ExtandSymbolCreate()
    {
        foreach (var cell in Result.Cells(ExtandSymbol))
        {
            foreach (var row in Growth[cell.row])
            {
                Strips.ElementAt(cell.col).CreateExtandSymbolIndex(row, cell.row);
                yield return Wait.Seconds(Config.ExtandSymbolCreateDelay);
            }
        }
    }

    private IEnumerator<Wait> Sequence_SymbolWildSplitMultiple()
    {
        var marks = Result.ListWinWildInfos.Where(mark => mark.multiple == SplitMark);
        foreach (var reel in ShuffleList(marks.Select(mark => mark.cell.col)))
        {
            yield return Wait.Seconds(
                float.Lerp(Config.ExtandingSplitReelDelayMin, Config.ExtandingSplitReelDelayMax, App.Random.NextSingle()));
            ResultLine.SetResultPerLine();
            foreach (var (turn, symbol) in ShuffleList(this[reel].Reel.Seen.Cast<Symbol_ZizuZoDu>()).Index())
            {
                symbol.StartHalfSplit(Config.ExtandSymbolBeamFxDelay);
                symbol.SetExtandSymbolCanvasLayer(turn + 1);
                yield return Wait.Seconds(Config.ExtandingSymbolWildCreateDelay);
            }
        }
    }

    private T[] ShuffleList<T>(IEnumerable<T> list)
    {
        T[] shuffled = [.. list];
        App.Random.Shuffle(shuffled);
        return shuffled;
    }
}
