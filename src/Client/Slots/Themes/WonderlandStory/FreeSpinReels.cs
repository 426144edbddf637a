using System.Numerics;
using Client.Ui;

namespace Client.Slots.WonderlandStory;

/// <summary>
/// The reels of free spins, with the multiplier beside them and roses on their frame that open with each wheel of more spins.
/// </summary>
public sealed class FreeSpinReels : ReelMachine_WonderlandStory
{
    private const int Roses = 5;

    private static readonly Vector2 SignPlace = new(470, 110);

    private readonly Label multiple = new WinAmount("Multiple", 64, new(104, 70));
    private readonly List<Node> decos = [];
    private readonly Dictionary<bool, int[][]> cached = [];
    private bool isMegaFreeSpinSaved;

    public FreeSpinReels(WonderlandStorySlot machine)
        : base(machine, true)
    {
        var frame = Add(new Node("Frame") { Y = -Y, Order = SlotMachine.FrameOrder + 1 });
        frame.Add(new Figure(WonderlandStorySlot.Art("multiplier-sign"))
        {
            Position = SignPlace, PlaysWhenShown = "idle", Children = { multiple },
        });
        frame.Add(new ViewOption_WonderlandStory(machine) { Position = SignPlace - new Vector2(0, 132) });
        for (var grade = 0; grade < Roses; grade++)
        {
            var pair = frame.Add(new Node($"Fx_WL_Lower_Deco_0{grade + 1}") { Y = Layout.windowMiddle + (grade - 2) * 66 });
            foreach (var side in new[] { -1, 1 })
                pair.Add(new Figure(WonderlandStorySlot.Art("rose"))
                {
                    X = side * (Layout.windowWidth / 2 + 16), PlaysWhenShown = "bloom",
                });
            decos.Add(pair);
        }
        IndexGrade = 0;
    }

    /// <summary>The wheels of more spins in this run.</summary>
    public int IndexGrade
    {
        get;
        set
        {
            field = value;
            foreach (var (grade, pair) in decos.Index()) pair.Active = grade <= value;
        }
    }

    public Vector2 MultiplePlace => multiple.WorldPosition;

    public override S_SlotSpinData? LastSpin => Rules.SlotRuleData.prevResult?.spin;

    public void SetMultiple(string text)
    {
        multiple.Text = text;
        multiple.Bump(1.5f);
    }

    /// <summary>Keeps the window with which this kind of free spins ends.</summary>
    public void CacheResultData() =>
        cached[isMegaFreeSpinSaved = Slot.Rules.IsMegaFreeSpin] = [.. Strips.Select(reel => reel.GetListSymbolIDs())];

    /// <summary>Free spins of the other kind than the last begin on their own window.</summary>
    public void ChangeGeneratedSymbols()
    {
        var mega = Slot.Rules.IsMegaFreeSpin;
        if (mega == isMegaFreeSpinSaved) return;
        foreach (var reel in Strips) reel.CreateCachedSymols(cached.GetValueOrDefault(mega)?[reel.reel_index]);
    }
}
