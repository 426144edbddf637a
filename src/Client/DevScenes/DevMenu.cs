using System.Numerics;
using Client.Start;
using Client.Ui;

namespace Client.DevScenes;

/// <summary>The list of all developer scenes; a press opens one, the back key or the corner button comes back.</summary>
public sealed class DevMenu : Node
{
    protected override void OnCreate()
    {
        Add(new Night());
        Add(new Label("Developer scenes") { FontSize = 25, Weight = Weight.ExtraBold, Y = 290 });
        Add(new GameButton("jade", "Play the game", new(170, 40), () => Game.Open(App)) { Name = "btn_game", Position = new(-448, 290) });
        var list = Add(new ScrollArea { Size = new(1080, 550), Y = -20 });
        const int columns = 5;
        var cell = new Vector2(1080f / columns, 50);
        int row = 0;
        foreach (var feature in DevSceneList.ByFeature)
        {
            list.Body.Add(new Label(feature.Key) { FontSize = 19, Weight = Weight.ExtraBold, Position = new(540, (-row - 0.6f) * cell.Y) });
            row++;
            foreach (var names in feature.Chunk(columns))
            {
                foreach (var (column, name) in names.Index())
                    list.Body.Add(new Button("button:navy", name)
                    {
                        Name = name, Size = new(cell.X - 12, 40), Position = new Vector2(column + 0.5f, -row - 0.5f) * cell,
                        Clicked = () => Open(name), Label = { FontSize = 14, Width = cell.X - 30, Fit = true },
                    });
                row++;
            }
        }
    }

    /// <summary>Shows one scene with a way back to the list.</summary>
    public static void Open(string name) => App.Current.Scenes.Load(() => DevSceneList.Build(name));
}
