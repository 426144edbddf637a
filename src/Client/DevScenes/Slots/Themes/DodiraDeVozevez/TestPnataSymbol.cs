/*
 * Lays out one symbol for each id in the theme and resizes them together, to compare them at two
 * to seven on a reel. The constructor builds the grid and applies the smallest count; the buttons
 * call SetImageSize again or hide everything. The machine serves only as the symbols' source and
 * stays off the stage.
 */
using Client.Slots.DodiraDeVozevez;
using static Shared.Consts_DodiraDeVozevez;

namespace Client.DevScenes.Slots;

/// <summary>Every symbol of the fiesta at each of its heights.</summary>
public sealed class TestPnataSymbol : DevScene
{
    private const int Columns = 7;

    private readonly DodiraDeVozevezSlot machine = new(SlotCatalogue.Find(HEAT_GAMEID)!);
    private readonly Symbol_DodiraDeVozevez[] symbols;
    private readonly Label height = new() { Name = "height", FontSize = 16, Y = 280 };

    public TestPnataSymbol()
    {
        View.Add(height);
        // Ids fill rows of seven: id 9 is column 2 of row 1, so it stands at (-128, 0). The
        // integer division must come before the multiplication.
        symbols =
        [
            .. machine.Theme.Symbols.Keys.Order().Select(id => View.Add(new Symbol_DodiraDeVozevez(machine, id)
            {
                Position = new((id % Columns - 3) * 128, 230 - id / Columns * 230),
            })),
        ];
        SetImageSize(2);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Enumerable.Range(2, 6).Select(count => new DevRow($"btn_{count}", $"{count} on a reel", () => SetImageSize(count))),
        new("btn_hide", "Hide", HideSymbolImage),
    ];

    /// <summary>
    /// The View does not hold the machine, so it is destroyed here.
    /// </summary>
    protected override void OnDestroy() => machine.Destroy();

    private void SetImageSize(int count)
    {
        foreach (var symbol in symbols)
        {
            // Brings the symbols back after Hide.
            symbol.Active = true;
            // The second value cycles through 1 to 3 with the count: 2 gives 3, 3 gives 1, 4 gives
            // 2.
            symbol.SetSymbolInfo(count, count % 3 + 1);
        }
        // The first symbol speaks for all, since each was given the same count.
        height.Text = $"{symbols[0].Pitch} high";
    }

    private void HideSymbolImage() => Array.ForEach(symbols, symbol => symbol.Active = false);
}
