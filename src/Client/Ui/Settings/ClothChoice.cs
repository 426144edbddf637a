using System.Numerics;

namespace Client.Ui;

/// <summary>The cloths for one card game's table, of which one is chosen.</summary>
public sealed class ClothChoice : Node
{
    /// <summary>The cloths by their place.</summary>
    private static readonly string[] Codes = ["B", "G", "R"];

    private static readonly (Func<string> Read, Action<string> Write)[] Games =
    [
        (() => Settings.Bg7Poker, code => Settings.Bg7Poker = code),
        (() => Settings.BgBaduki, code => Settings.BgBaduki = code),
        (() => Settings.BgHoldem, code => Settings.BgHoldem = code),
    ];

    private readonly int type;
    private readonly Node[] marks = new Node[Codes.Length];

    /// <param name="type">The game: 0 seven-card poker, 1 Baduki, 2 Hold'em.</param>
    /// <param name="step">From one cloth to the next; the middle one is at the origin.</param>
    public ClothChoice(int type, Vector2 size, Vector2 step)
    {
        this.type = type;
        var check = Math.Min(38, size.Y * 0.6f);
        for (var i = 0; i < Codes.Length; i++)
        {
            var index = i;
            var option = Add(new SoundButton("felt:" + FeltOf((GameType)type, Codes[i]))
            {
                Name = Codes[i], Size = size, Position = (i - 1) * step, Clicked = () => Choose(index),
            });
            marks[i] = option.Add(new Node("on")
            {
                Active = false,
                Children =
                {
                    new Sprite("felt:on") { Size = size },
                    new Sprite("icon/check") { Size = new(check), X = size.X / 2 - check / 2 - 15 },
                },
            });
        }
    }

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    /// <summary>The colour of a cloth at a game's table; none for an unknown one.</summary>
    public static string? FeltOf(GameType game, string code) => code switch
    {
        "R" => "red",
        "G" => game == GameType.Holdem ? "teal" : "green",
        "B" => "blue",
        _ => null,
    };

    protected override void OnShow() => Draw();

    private void Choose(int index)
    {
        Games[type].Write(Codes[index]);
        Draw();
    }

    private void Draw()
    {
        var chosen = Array.IndexOf(Codes, Games[type].Read());
        if (chosen < 0) return;
        for (var i = 0; i < marks.Length; i++) marks[i].Active = i == chosen;
    }
}
