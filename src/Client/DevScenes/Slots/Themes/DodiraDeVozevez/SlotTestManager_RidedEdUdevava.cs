/*
 * Carries one button press over two requests. PlayRun draws a run into FreeSpinUnique and spins
 * with the type FreeUniqueSlot; the first request then forces the winning spin and arms the type
 * again. Once the machine reports FreeSpinSelect, the next request sends the drawn run. Windows
 * and multipliers are parallel arrays, indexed by spin, reel and row, and must keep equal shapes.
 */
using Client.Slots;
using Client.Slots.DodiraDeVozevez;
using static Shared.Consts_DodiraDeVozevez;

namespace Client.DevScenes.Slots;

/// <summary>Forces a whole run of the fiesta's free spins in two steps: the spin that wins them, then a list of their windows.</summary>
public sealed class SlotTestManager_RidedEdUdevava : SlotTestManager
{
    private const int GooeySpins = 7, HeatSpins = 15, ReelCount = 6, Fewest = 2, Most = 7;

    public SlotTestManager_RidedEdUdevava(SlotMachine machine)
        : base(machine)
    {
        // The record's example begins with the spin that wins the run.
        var example = Forced[CheatType.FreeUniqueSlot];
        // Element 0 is cut from both lists so that they stay aligned: eight windows would leave
        // seven. A missing list stays null.
        FreeSpinUnique = new() { window = example.window?[1..], wild = example.wild?[1..] };
    }

    /// <summary>The buttons of the two kinds draw a new run; without this they force the record's.</summary>
    public bool isFreeSpinRandomReel { get; set; } = true;

    /// <summary>The windows and multipliers that the next run is forced to.</summary>
    public CheatKeyData FreeSpinUnique { get; private set; }

    public void FreeSpinGooey() => DrawRun(GooeySpins, wildsStay: true);

    public void FreeSpinHeat() => DrawRun(HeatSpins, wildsStay: false);

    protected override IEnumerable<(string Caption, Action Clicked)> Buttons() =>
    [
        ("하이심볼 당첨", () => Play(CheatType.HighSymbol)),
        ("프리스핀 진입", () => Play(CheatType.FreeSpinStart)),
        ("프리스핀 GOOEY", () => PlayRun(FreeSpinGooey)),
        ("프리스핀 HEAT", () => PlayRun(FreeSpinHeat)),
    ];

    protected override CheatSpinData GetCheatSpinData(ToS_SLOTMACHINE_SPIN request)
    {
        if (curCheatType != CheatType.FreeUniqueSlot) return base.GetCheatSpinData(request);
        var data = base.GetCheatSpinData(request);
        // Here the type is not armed again, so the run is sent once.
        if (((DodiraDeVozevezSlot)Machine).FreeSpinSelect) return data with { cheatKey = FreeSpinUnique };
        // Set after the base call, so that the next request comes through this branch again and
        // can deliver the run.
        curCheatType = CheatType.FreeUniqueSlot;
        return data with { cheatKey = Forced[CheatType.FreeSpinStart] };
    }

    private void PlayRun(Action draw)
    {
        // Drawing comes first because the spin may read FreeSpinUnique as soon as it is pressed.
        draw();
        Play(CheatType.FreeUniqueSlot);
    }

    private void DrawRun(int spins, bool wildsStay)
    {
        // Leaves FreeSpinUnique as it is: the record's run, or the last one drawn.
        if (!isFreeSpinRandomReel) return;
        int[][][] windows = new int[spins][][], wilds = new int[spins][][];
        for (var spin = 0; spin < spins; spin++)
        {
            windows[spin] = new int[ReelCount][];
            wilds[spin] = new int[ReelCount][];
            for (var reel = 0; reel < ReelCount; reel++)
            {
                // A nonzero multiplier marks a wild, so filtering out zeros finds the wilds of the
                // same reel one spin earlier: [0, 2, 0, 3] gives [2, 3]. They add up over the run.
                // New wilds fall only on reels 1 to 4, not on the outer two.
                var kept = wildsStay && spin > 0 ? Array.FindAll(wilds[spin - 1][reel], multiplier => multiplier != 0) : [];
                (windows[spin][reel], wilds[spin][reel]) = DrawReel(kept, takesWilds: reel is > 0 and < ReelCount - 1);
            }
        }
        FreeSpinUnique = new() { window = windows, wild = wilds };
    }

    private (int[] Ids, int[] Multipliers) DrawReel(int[] kept, bool takesWilds)
    {
        // The reel is never shorter than its kept wilds: three of them give a height of 3 to 7. As
        // no reel exceeds Most, the range is never empty.
        var count = App.Random.Next(Math.Max(Fewest, kept.Length), Most + 1);
        int[] ids = new int[count], multipliers = new int[count];
        for (var row = 0; row < count; row++)
        {
            // Kept wilds fill the first rows. Below them ids run from 0, and the bound SYMBOL_WILD
            // + 1 lets the wild itself be drawn.
            ids[row] = row < kept.Length ? SYMBOL_WILD : App.Random.Next(takesWilds ? SYMBOL_WILD + 1 : SYMBOL_WILD);
            // Kept wilds retain their multiplier, new ones get 1 to 3, and other symbols get 0,
            // which DrawRun relies on.
            multipliers[row] = row < kept.Length ? kept[row] : ids[row] == SYMBOL_WILD ? App.Random.Next(1, 4) : 0;
        }
        return (ids, multipliers);
    }
}
