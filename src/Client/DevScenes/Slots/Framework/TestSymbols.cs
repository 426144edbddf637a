/*
 * Sorts the slot machines' SVG figures into groups by folder and shows one group at a time in a
 * grid, with one of the folder's backgrounds behind it. Build does the showing and records the
 * group in use, which the sky button and the caption read later. The clip buttons come from the
 * clip files and not from the figures, so Play has to ask each figure whether it has the clip.
 */
namespace Client.DevScenes.Slots;

/// <summary>
/// All moving pictures of the slot machines with their clips: a machine's symbols before its background, the shows, the tiles.
/// </summary>
public sealed class TestSymbols : DevScene
{
    private const string Folder = "figures/slots/";

    /// <summary>
    /// Cuts the folder and the ending off each path: figures/slots/PrairieWolf/big-wolf.svg becomes
    /// PrairieWolf/big-wolf and falls into the group "PrairieWolf big".
    /// </summary>
    private readonly List<IGrouping<string, string>> groups =
    [
        .. App.Current.Content.In(Folder).Where(file => file.EndsWith(".svg", StringComparison.Ordinal))
            .Select(file => file[Folder.Length..^4]).GroupBy(GroupOf),
    ];
    private readonly Node scenery = new("scenery");
    private readonly Node shown = new("shown");
    private readonly Label state = new() { Y = -305, FontSize = 15 };
    /// <summary>
    /// The sky only counts up and is kept from group to group; Build brings it into range.
    /// </summary>
    private int group, sky;

    public TestSymbols()
    {
        View.Add(scenery);
        View.Add(shown);
        View.Add(state);
        Build("PrairieWolf");
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. groups.Select(each => new DevRow("btn_" + each.Key, each.Key, () => Build(each.Key))),
        new("btn_sky", "Other sky", () => { sky++; Build(groups[group].Key); }),
        new("btn_slow", "Slow", () => { foreach (var figure in Figures) figure.Speed = figure.Speed == 1 ? 0.2f : 1; }),
        .. from file in new[] { "slots/symbol", "slots/show" }
           from clip in Clips.Read(App.Current.Content.ReadText($"figures/{file}.json"), file).Names
           select new DevRow("btn_" + clip, clip, () => Play(clip)),
    ];

    /// <summary>
    /// The background is left out, so it keeps its own motion and speed when a button changes the
    /// others.
    /// </summary>
    private IEnumerable<Figure> Figures => shown.Children.OfType<Figure>();

    // Big symbols are a group of their own, beside the folder's others.
    private static string GroupOf(string name) =>
        name.Split('/') is [var folder, var file] && file.StartsWith("big-", StringComparison.Ordinal)
            ? folder + " big"
            : name.Split('/')[0];

    private static bool IsSky(string name) => name.Contains("background", StringComparison.Ordinal);

    private void Build(string name)
    {
        group = groups.FindIndex(each => each.Key == name);
        scenery.Clear();
        shown.Clear();
        // "PrairieWolf big" is cut to "PrairieWolf", so big symbols stand before their folder's
        // backgrounds. The folder therefore needs a plain group too. The sorting gives each sky
        // number a fixed picture.
        var skies = groups.Find(each => each.Key == name.Split(' ')[0])!.Where(IsSky).Order(StringComparer.Ordinal).ToList();
        if (skies.Count > 0) scenery.Add(Idling(skies[sky % skies.Count]));
        var names = groups[group].Where(file => !IsSky(file)).ToList();
        // The rows are rounded up: 14 figures take 5 columns and 3 rows, in cells of 184 x 200. A
        // group of backgrounds alone gives no rows, and the loop does not run.
        int columns = names.Count > 12 ? 5 : 4, rows = (names.Count + columns - 1) / columns;
        float width = 920f / columns, height = 600f / rows;
        for (var i = 0; i < names.Count; i++)
        {
            var figure = shown.Add(Idling(names[i]));
            // Centres the grid and fills it from the top left: the first of 14 figures is at
            // (-368, 200).
            figure.Position = new((i % columns - (columns - 1) / 2f) * width, ((rows - 1) / 2f - i / columns) * height);
            // Fits the figure into its cell with a tenth to spare over the edge, and does not
            // enlarge it.
            figure.Scale = new(Math.Min(1, Math.Min(width * 1.1f / figure.Size.X, height * 1.1f / figure.Size.Y)));
        }
        state.Text = name;
    }

    // Shows and transitions have no rest.
    private static Figure Idling(string name)
    {
        var figure = new Figure("slots/" + name) { Name = name };
        if (figure.Has("idle")) figure.PlaysWhenShown = "idle";
        return figure;
    }

    private void Play(string clip)
    {
        // Figures without the clip go on with what they were doing.
        foreach (var figure in Figures.Where(figure => figure.Has(clip))) figure.Play(clip);
        state.Text = $"{groups[group].Key}: {clip}";
    }
}
