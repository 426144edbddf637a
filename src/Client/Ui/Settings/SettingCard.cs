namespace Client.Ui;

/// <summary>One group of a settings tab: what it is about, in a picture and words, and below the choice itself.</summary>
public class SettingCard : Node
{
    public const float Width0 = 350, Height0 = 392;

    private const float PictureY = 112, ChoiceY = -74, MoreY = -138;

    /// <param name="place">Its place from the left.</param>
    /// <param name="count">How many stand side by side.</param>
    /// <param name="text">The key of its title; with "_memo" that of the explanation.</param>
    public SettingCard(int place, int count, string text, Node picture)
    {
        Size = new(Width0, Height0);
        X = (place - (count - 1) / 2f) * (Width0 + 14);
        Add(new Sprite("board") { Size = Size });
        Add(new Sprite("common/flower") { Size = new(150, 150), Alpha = 0.07f, Y = PictureY });
        Add(new Sprite("common/ground") { Size = new(100, 26), Y = PictureY - 50 });
        Add(picture).Y += PictureY;
        Add(new Label(LocalizingManager.GetStr(text))
        {
            Name = "tf_title", FontSize = 22, Weight = Weight.ExtraBold, Y = 24, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f),
        });
        Add(new Label(LocalizingManager.GetStr(text + "_memo"))
        {
            Name = "tf_sub", FontSize = 14, Weight = Weight.Medium, Color = Ink.Second, Size = new(Width0 - 32, 22), Fit = true, Y = -8,
        });
    }

    /// <summary>The choice.</summary>
    public T Choice<T>(T choice) where T : Node
    {
        choice.Y = ChoiceY;
        return Add(choice);
    }

    /// <summary>What can be chosen only while the setting is on.</summary>
    public DropDown More(string name, params string[] texts)
    {
        string[] choices = [.. texts.Select(text => LocalizingManager.GetStr(text))];
        return Add(new DropDown("input", "panel", new(264, 44), choices) { Name = name, Y = MoreY });
    }

    /// <summary>Shows whether a list can be used now, and what is chosen in it.</summary>
    public static void Draw(DropDown list, bool usable, int index)
    {
        if (!usable) list.Close();
        list.Touchable = usable;
        list.Alpha = usable ? 1 : 0.4f;
        list.Index = index;
    }
}
