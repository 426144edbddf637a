using Client.Tables;
using Client.Tables.Baccarat;
using Client.Tables.Classic;
using Client.Tables.Holdem;

namespace Client.DevScenes.Tables;

/// <summary>A developer's button at every card table: it brings the overlay with which the table plays itself.</summary>
public sealed class ButtonAI : Node
{
    private readonly Button button;

    public ButtonAI()
    {
        button = new("button:navy", "AI") { Name = "btn_ai", Size = new(56, 32), Position = new(-40, -96), Clicked = Create };
        button.Label.FontSize = 15;
        Add(new Anchor(1, 1)).Add(button);
    }

    /// <summary>Makes the overlay of the table's game, unless there is one.</summary>
    private static void Create()
    {
        if (App.Current.Scenes.Active is not { } scene || scene.Children.Any(child => child is AIPlay)) return;
        AIPlay? player = scene switch
        {
            SceneInGamePoker table => new AI7Poker(table),
            SceneInGameBaduki table => new AIBaduki(table),
            SceneInGameHoldem table => new AIHoldem(table) { Y = -110 },
            SceneInGameBaccarat => new AIBaccarat { Position = new(-400, 220) },
            _ => null,
        };
        if (player != null) scene.Add(player);
    }

    protected override void OnFrame() => button.Active = App.Scenes.Active is TableScene or SceneInGameBaccarat;
}
