/*
 * Builds the pay table's jackpot page: a row for each grade, with a sample winning line, the
 * grade's plate, its ratio in the base game and a sentence that names its ratio in free spins.
 */
using static Shared.Consts_Jade;

namespace Client.Slots.Jade;

/// <summary>Jade's pay table shows each jackpot with a line that wins it.</summary>
public sealed class PayTablePages_Jade(JadeSlot jade) : PayTablePages(jade)
{
    /// <summary>
    /// Symbols 82 wide at steps of 68 overlap by 14; the sixth lies at -376 + 5 * 68 = -36.
    /// </summary>
    private const float RowHeight = 80, SymbolStep = 68, FirstSymbol = -376;

    protected override IEnumerable<Node> JackpotPages()
    {
        var rows = Cells([.. Enumerable.Reverse(Grades)], 1, new(840, RowHeight + 4), Jackpot);
        yield return Page("slot_page_jackpots", rows, "slot_rule_Jade_jackpot_note");
    }

    private Node Jackpot(ESTATE_JACKPOT grade)
    {
        var row = new Node($"{grade}") { Children = { new Sprite("row") { Size = new(840, RowHeight) } } };
        // GRAND shows five high symbols and MAJOR five low ones; MINOR and MINI are the same two
        // lines with a wild on the third reel. The sixth cell holds the jackpot symbol in each
        // case.
        var symbol = grade is ESTATE_JACKPOT.GRAND or ESTATE_JACKPOT.MINOR ? SYMBOL_MIDDLE_HIGH_END : SYMBOL_LOW_END;
        var middle = grade < ESTATE_JACKPOT.MAJOR ? SYMBOL_WILD : symbol;
        foreach (var (reel, id) in new[] { symbol, symbol, middle, symbol, symbol, SYMBOL_JACKPOT }.Index())
            row.Add(Art(jade.Theme.Symbols[id], new(82, 78))).X = FirstSymbol + reel * SymbolStep;
        var ratios = jade.Rules.JacpotRatioJade;
        var paid = SlotStringUtil.GetComma(ratios.Ratio(grade, free: false));
        var free = SlotStringUtil.GetComma(ratios.Ratio(grade, free: true));
        row.Add(new Sprite(Jackpot_Jade.Plate(grade)) { X = 106 })
            .Add(new WinAmount("paid", 22, new(84, 30)) { Text = $"×{paid}", X = 36 });
        row.Add(new Label(LocalizingManager.GetStr($"slot_rule_Jade_{grade}", free))
        {
            FontSize = 17, Weight = Weight.Bold, X = 308, Size = new(206, 60), Fit = true,
        });
        return row;
    }
}
