namespace Client;

/// <summary>The cloth of one card game's table.</summary>
public sealed class UISettingBackground : Node
{
    private const float OptionWidth = 318, OptionHeight = 96;

    /// <summary>The cloths by their place, each with its picture.</summary>
    private static readonly (string Code, string Picture)[] Codes = [("B", "felt:blue"), ("G", "felt:green"), ("R", "felt:red")];

    private static readonly (string Title, string Icon, Func<string> Read, Action<string> Write)[] Games =
    [
        ("game_name_7poker", "icon/cards", () => Settings.Bg7Poker, code => Settings.Bg7Poker = code),
        ("game_name_baduki", "icon/game-baduki", () => Settings.BgBaduki, code => Settings.BgBaduki = code),
        ("game_name_holdem", "icon/game-holdem", () => Settings.BgHoldem, code => Settings.BgHoldem = code),
    ];

    private readonly int type;
    private readonly Node[] marks = new Node[Codes.Length];

    /// <param name="type">The game: 0 seven-card poker, 1 Baduki, 2 Hold'em.</param>
    public UISettingBackground(int type)
    {
        this.type = type;
        Size = new(SettingCard.Width0, SettingCard.Height0);
        Add(new Sprite("row") { Size = Size });
        var head = Add(new AutoAlign { anchor = AutoAlign.MODE.CENTER, div = 8, Y = 166 });
        head.Add(new Sprite(Games[type].Icon) { Size = new(34, 34) });
        head.Add(new Label(LocalizingManager.GetStr(Games[type].Title)) { Name = "tf_title", FontSize = 21, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f) });
        for (int i = 0; i < Codes.Length; i++)
        {
            int index = i;
            var option = Add(new SoundButton(Codes[i].Picture) { Name = Codes[i].Code, Size = new(OptionWidth, OptionHeight), Y = 84 - i * (OptionHeight + 12), Clicked = () => Choose(index) });
            marks[i] = option.Add(new Node("on") { Active = false, Children = { new Sprite("felt:on") { Size = option.Size }, new Sprite("icon/check") { Size = new(38, 38), X = OptionWidth / 2 - 34 } } });
        }
    }

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    /// <summary>The three games side by side.</summary>
    public static Node All()
    {
        var all = new Node("background");
        for (int i = 0; i < Games.Length; i++) all.Add(new UISettingBackground(i) { Name = $"background{i}", X = (i - 1) * (SettingCard.Width0 + 14) });
        return all;
    }

    protected override void OnShow() => Draw();

    private void Choose(int index)
    {
        Games[type].Write(Codes[index].Code);
        Draw();
    }

    private void Draw()
    {
        int chosen = Array.FindIndex(Codes, option => option.Code == Games[type].Read());
        if (chosen < 0) return;
        for (int i = 0; i < marks.Length; i++) marks[i].Active = i == chosen;
    }
}
