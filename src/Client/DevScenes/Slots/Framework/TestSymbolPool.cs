/*
 * Takes one symbol of each kind from a machine's pool and lays them out on a board, where the
 * buttons set their motions. The list of taken symbols links the parts: Take fills it, the buttons
 * act on it and Release empties it back into the pool. The machine itself is not put on the View;
 * it serves for its theme and its pool.
 */
using Client.Slots;

namespace Client.DevScenes.Slots;

/// <summary>All symbols of a machine out of its pool, with their motions.</summary>
public sealed class TestSymbolPool : DevScene
{
    private const int Columns = 6;
    private const float Largest = 130;

    private readonly SlotMachine machine = new(SlotCatalogue.Find("prairie_wolf")!);
    private readonly Node board = new("board");
    private readonly List<Symbol> taken = [];
    private readonly Label count = new() { Name = "count", FontSize = 15, Y = -300 };

    public TestSymbolPool()
    {
        View.Add(board);
        View.Add(count);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_take", "Take all", Take),
        new("btn_release", "Give all back", Release),
        .. new[] { "idle", "land", "land-special", "win", "win1", "waiting", "stop" }.Select(clip =>
            new DevRow("btn_" + clip, clip, () => taken.ForEach(symbol => symbol.SetAnimation(clip, clip == "win")))),
        new("btn_rush", "Rush past", () => taken.ForEach(symbol => symbol.Rushing = !symbol.Rushing)),
        new("btn_dim", "Dim", () => taken.ForEach(symbol => symbol.Dimmed())),
        new("btn_light", "Light", () => taken.ForEach(symbol => symbol.Light())),
    ];

    protected override void OnStart() => Take();

    protected override void OnFrame() => count.Text = $"{machine.Symbols.InUse} in use";

    /// <summary>
    /// The machine is no child of this scene, so it has to be destroyed by hand.
    /// </summary>
    protected override void OnDestroy() => machine.Destroy();

    private void Take()
    {
        // Gives back the last set first, so a second press does not take twice as many, and the
        // places count from zero again.
        Release();
        foreach (var id in machine.Theme.Symbols.Keys)
        {
            // An id for which the pool has nothing is passed over. It leaves no gap, since the
            // place comes from the number taken.
            if (machine.Symbols.GetSymbolOff(id) is not { } symbol) continue;
            // Six columns about the middle, 148 apart: the first symbol is at (-370, 230), the
            // eighth at (-222, 82).
            symbol.Position = new((taken.Count % Columns - 2.5f) * 148, 230 - taken.Count / Columns * 148);
            // The tallest figure decides: one 260 high gives a scale of 0.5, and small symbols are
            // not enlarged. Max throws for a symbol without a figure.
            symbol.Scale = new(Math.Min(1, Largest / symbol.All<Figure>().Max(figure => figure.Size.Y)));
            board.Add(symbol).Active = true;
            taken.Add(symbol);
        }
    }

    private void Release()
    {
        foreach (var symbol in taken) machine.Symbols.ReleaseSymbol(symbol);
        taken.Clear();
    }
}
