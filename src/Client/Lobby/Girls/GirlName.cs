/*
 * Sets a name and an age side by side and shifts both so that the pair, not the name alone, sits
 * on the node's centre.
 */
namespace Client.Lobby.Girls;

/// <summary>A girl's name with her age behind it, centred together.</summary>
public sealed class GirlName : Node
{
    private const float Gap = 8;

    private readonly Label tf_title = new() { Name = "tf_title", FontSize = 22, Weight = Weight.ExtraBold };
    private readonly Label tf_age = new() { Name = "tf_age", FontSize = 15, Weight = Weight.SemiBold };

    public GirlName()
    {
        Name = "title";
        Add(tf_title);
        Add(tf_age);
    }

    public void Init(TableRowGirl girl, Color color)
    {
        tf_title.Text = girl.NAME ?? "";
        tf_age.Text = LocalizingManager.GetStr("dating_age", girl.AGE);
        tf_title.Color = tf_age.Color = color;
        // With widths 100 and 40 the name moves to -24 and the age to 54: together they span -74
        // to 74.
        tf_title.X = -(tf_age.PrintedSize.X + Gap) / 2;
        tf_age.X = (tf_title.PrintedSize.X + Gap) / 2;
    }
}
