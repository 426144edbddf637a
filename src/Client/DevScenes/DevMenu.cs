/*
 * Builds a scrolling table of the scenes in DevSceneList, one block per feature with its heading
 * on the left. A press notes the scene and the scroll offset in Visit, then loads the scene.
 * Return makes a new DevMenu, so what must outlast the list is kept in Visit, which the app hands
 * out; OnCreate uses it to scroll back and to mark the last scene in gold.
 */
using System.Numerics;
using Client.Start;
using Client.Ui;

namespace Client.DevScenes;

/// <summary>The list of all developer scenes; a press opens one, the back key or the corner button comes back.</summary>
public sealed class DevMenu : Node
{
    private const int Columns = 5;
    private const float Headings = 140, Gap = 14;

    private static readonly Vector2 Cell = new(190, 38);

    /// <summary>
    /// The width is 140 for the headings, 5 times 190 for the columns and 14 for the gap: 1104.
    /// </summary>
    private readonly ScrollArea list = new() { Name = "list", Size = new(Headings + Columns * Cell.X + Gap, 570), Y = -28 };

    private Visit Last => App.Service<Visit>();

    /// <summary>Shows one scene with a way back to the list.</summary>
    public static void Open(string name) => App.Current.Scenes.Load(() => DevSceneList.Build(name));

    /// <summary>Shows the list where it was left.</summary>
    public static void Return() => App.Current.Scenes.Load(() => new DevMenu());

    protected override void OnCreate()
    {
        Add(new Night());
        Add(new Label("Developer scenes") { FontSize = 25, Weight = Weight.ExtraBold, Y = 290 });
        Add(new Label("Esc or F1 leads back here") { FontSize = 15, Color = Ink.Second, Position = new(440, 290) });
        Add(new GameButton("jade", "Play the game", new(170, 40), () => Game.Open(App)) { Name = "btn_game", Position = new(-467, 290) });
        Children.Add([list, new ScrollThumb(list, 2)]);
        // Runs downwards from 0, so its negative is the length used. A feature with seven scenes
        // takes two rows and a gap, 2 * 38 + 14 = 90.
        float y = 0;
        foreach (var feature in DevSceneList.ByFeature)
        {
            list.Body.Add(new Label(feature.Key)
            {
                FontSize = 15, Weight = Weight.ExtraBold, Color = Ramp.Gold.Tint, Pivot = new(0, 0.5f), Y = y - Cell.Y / 2,
            });
            foreach (var names in feature.Chunk(Columns))
            {
                // Half a cell is added because places are centres: the first column stands at 140
                // + 95 = 235, the fifth at 995.
                foreach (var (column, name) in names.Index()) AddScene(name, new(Headings + (column + 0.5f) * Cell.X, y - Cell.Y / 2));
                y -= Cell.Y;
            }
            y -= Gap;
        }
        list.Length = -y;
        list.Reset(Last.Offset);
    }

    private void AddScene(string name, Vector2 place) => list.Body.Add(new Button("plate-dark", name)
    {
        Name = name, Size = Cell - new Vector2(6), Position = place,
        Label = { FontSize = 14, Width = Cell.X - 22, Fit = true, Y = 0, Color = name == Last.Scene ? Ramp.Gold.Mid : Color.White },
        Clicked = () =>
        {
            // Noted before Open, which replaces this list and its offset with it.
            Last.Scene = name;
            Last.Offset = list.Offset;
            Open(name);
        },
    });

    private sealed class Visit
    {
        public string Scene { get; set; } = "";

        public float Offset { get; set; }
    }
}
