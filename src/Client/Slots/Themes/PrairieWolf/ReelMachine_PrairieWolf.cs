using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>Reels on which coins can lie. Those of free spins are three, with the large symbol in their middle.</summary>
public class ReelMachine_PrairieWolf : ReelMachine_Base
{
    private readonly Sprite? SFX_WInCenter;

    public ReelMachine_PrairieWolf(PrairieWolfSlot machine, bool isFreeSpin)
        : base(machine, isFreeSpin)
    {
        if (!isFreeSpin) return;
        var size = new Vector2(Center.Layout.symbolWidth, Center.Layout.symbolHeight);
        SFX_WInCenter = Add(new Sprite("slots/common/win-frame")
        {
            Name = nameof(SFX_WInCenter), Border = 30, Size = size + new Vector2(20), Y = size.Y / -2,
            Order = SlotMachine.BoxOrder, Active = false,
        });
    }

    /// <summary>The reel with the large symbol.</summary>
    public Reel_Base Center => this[1].Reel;

    /// <summary>The large symbol.</summary>
    public Symbol CenterSymbol => Center.GetSymbolTrim(0)!;

    /// <summary>The coins that can be seen, reel by reel.</summary>
    public IEnumerable<Symbol_PrairieWolf_Cash> Cash => Seen.OfType<Symbol_PrairieWolf_Cash>();

    // Free spins that have yet to begin show the spin that won them.
    public override S_SlotSpinData? LastSpin => base.LastSpin
        ?? (IsFreeSpin && Rules.NextSlotSubGameKey == GAME_TYPE_FREE_BASIC ? OnThreeReels(Rules.SlotRuleData.prevResult?.spin) : null);

    // Also while the base class builds the reels, before any field is set.
    protected PrairieWolfSlot Wolf => (PrairieWolfSlot)Machine;

    /// <summary>The light around the large symbol when it wins.</summary>
    public void OnOffSfxWinCenter(bool isActive) => SFX_WInCenter?.Active = isActive;

    /// <summary>All coins celebrate that they bring the respin, and say for how long.</summary>
    public float PlayWinCashSymbol()
    {
        DimForAllWins();
        float time = 0;
        foreach (var cash in Cash) time = Math.Max(time, cash.Celebrate(Symbol.TypeDepth.OVER_FRAME));
        return time;
    }

    /// <summary>Shows the coins that a respin has brought, at rest.</summary>
    public void SymbolSync(CashRespinData respin)
    {
        for (var column = 0; column < Count; column++)
            for (var row = 0; row < respin.ReelDisplay![column].Length; row++)
            {
                if (!Wolf.Config.IsCashSymbol(respin.ReelDisplay[column][row])) continue;
                var reel = this[column].Reel;
                var coin = reel.GetSymbolTrim(row) as Symbol_PrairieWolf_Cash
                    ?? (Symbol_PrairieWolf_Cash)reel.ChangeSymbolTrim(row, Wolf.Config.goldId)!;
                coin.SetCashText(respin.Label![column][row]);
                coin.OnOffEffectCashSymbol(false);
            }
        SetDepthResult(false);
        AllSymbolLight();
    }

    protected override ReelController_Base CreateReel(int index) =>
        new ReelController_PrairieWolf(Wolf, this, new(Wolf, this, index), new(Wolf));

    // The middle one of five reels becomes that of the large symbol, which has one row.
    private static S_SlotSpinData? OnThreeReels(S_SlotSpinData? spin) => spin == null ? null : spin with
    {
        window = spin.window is [var first, _, [_, .. var middle, _], _, var last] ? [first, middle, last] : null,
        windowLabel = spin.windowLabel is [var left, _, var centre, _, var right] ? [left, centre, right] : null,
    };
}
