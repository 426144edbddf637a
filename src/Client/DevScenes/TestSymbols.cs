/*
 * Lays out the symbols of one slot machine in a grid over its background and plays clips on them.
 * Build clears and refills both nodes from the three fields machine, big and secondSky; the
 * buttons change one of these and call it again. Clips and speed are set on the figures
 * themselves, so the next Build loses them.
 */
namespace Client.DevScenes;

/// <summary>All symbols of a slot machine, with their clips, on its background.</summary>
public sealed class TestSymbols : DevScene
{
    private const string Folder = "figures/slots/";

    /// <summary>
    /// The third part of the path is the machine: "figures/slots/PrairieWolf/background.svg" gives
    /// "PrairieWolf". Only folders with a background count.
    /// </summary>
    private readonly List<string> machines = [.. App.Current.Content.In(Folder).Where(file => file.EndsWith("/background.svg", StringComparison.Ordinal)).Select(file => file.Split('/')[2]).Distinct()];
    private readonly Node scenery = new("scenery");
    private readonly Node symbols = new("symbols");
    private readonly Label state = new() { Y = -300, FontSize = 15 };
    private bool big;
    private bool secondSky;
    private int machine;

    public TestSymbols()
    {
        View.Add(scenery);
        View.Add(symbols);
        View.Add(state);
        Build();
    }

    /// <summary>
    /// The clip buttons take their names from a single figure, the wild of PrairieWolf, whichever
    /// machine is on show.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_machine", "Next machine", () => Build(machine + 1)),
        new("btn_big", "Small, big", () => { big = !big; Build(); }),
        new("btn_sky", "Other sky", () => { secondSky = !secondSky; Build(); }),
        .. new Figure("slots/PrairieWolf/wild").Motions.Names.Select(clip => new DevRow("btn_" + clip, clip, () => Play(clip))),
        new("btn_slow", "Slow", () => { foreach (var figure in symbols.Children.OfType<Figure>()) figure.Speed = figure.Speed == 1 ? 0.2f : 1; }),
    ];

    private void Build(int next = -1)
    {
        // The default of -1 redraws the same machine. Other numbers wrap round: with three
        // machines, 3 leads back to 0.
        if (next >= 0) machine = next % machines.Count;
        scenery.Clear();
        symbols.Clear();
        var folder = machines[machine];
        scenery.Add(new Figure($"slots/{folder}/background{(secondSky ? "-dawn" : "")}") { PlaysWhenShown = "idle" });
        // Cuts the folder, its slash and ".svg" from the path, so ".../PrairieWolf/wild.svg"
        // becomes "wild". Backgrounds drop out, and the "big-" prefix must agree with the big
        // switch.
        var names = App.Content.In($"{Folder}{folder}/").Where(file => file.EndsWith(".svg", StringComparison.Ordinal))
            .Select(file => file[(Folder.Length + folder.Length + 1)..^4]).Where(name => !name.StartsWith("background", StringComparison.Ordinal) && name.StartsWith("big-", StringComparison.Ordinal) == big).ToList();
        int columns = big ? 4 : 5;
        float width = 900f / columns, height = big ? 200 : 180;
        for (int i = 0; i < names.Count; i++)
        {
            // Centres the columns on x 0: five of them stand 180 apart from -360 to 360, four
            // stand 225 apart from -337.5 to 337.5. The whole-number division i / columns gives
            // the row, counted downwards from y 210.
            var figure = symbols.Add(new Figure($"slots/{folder}/{names[i]}") { Name = names[i], Position = new((i % columns - (columns - 1) / 2f) * width, 210 - i / columns * height) });
            figure.Scale = new(big ? 0.36f : 1);
        }
        state.Text = folder;
    }

    private void Play(string clip)
    {
        foreach (var figure in symbols.Children.OfType<Figure>()) figure.Play(clip);
        state.Text = $"{machines[machine]}: {clip}";
    }
}
