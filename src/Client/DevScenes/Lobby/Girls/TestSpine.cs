/*
 * Drives a single figure through costumes, skins and animations and tells the outcome in a label.
 * Show loads a costume found by the name of its figure, then sets its skin and its animation;
 * other rows change only one of these on the figure already loaded.
 */
using Client.Lobby.Girls;
using Client.Net;

namespace Client.DevScenes.Lobby.Girls;

/// <summary>The holder of a girl's figure: costumes by the name of their figure, skins and animations.</summary>
public sealed class TestSpine : DevScene
{
    private readonly SpineCharacter spineCharacter = new() { Scale = new(0.8f) };
    private readonly Label tf = new() { Name = "tf", FontSize = 18, Position = new(330, 0) };

    public TestSpine()
    {
        View.Children.Add([spineCharacter, tf]);
        // Replaces the text about the skin, as both use the same label.
        Listen(spineCharacter.OnComplete, clip => tf.Text = $"Played: {clip}");
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test1", "Girl 1", () => Show("GCR01A", "idle")),
        new("btn_test2", "Girl 2", () => Show("GCR02A", "idle")),
        new("btn_test3", "Girl 3", () => Show("GCR03A", "idle03")),
        new("btn_test4", "Skin 01", () => Skin("01")),
        new("btn_test5", "Skin 02", () => Skin("02")),
        new("btn_test6", "Idle", () => spineCharacter.SetAnimation("idle", true)),
        new("btn_test7", "Action", () => spineCharacter.SetAnimation("action", true)),
    ];

    /// <summary>
    /// The name must be in the costume table, since the row found there is used without a check.
    /// Skin and animation follow Init because they belong to the figure it loads.
    /// </summary>
    private void Show(string spine, string animation)
    {
        spineCharacter.Init("", GirlCharManager.GetInstance().GetTable_SpineName(spine)!.ID);
        Skin(SpineCharacter.OwnSkin);
        spineCharacter.SetAnimation(animation, true);
    }

    /// <summary>
    /// SetSkin's answer decides the text, so asking for a skin the figure lacks shows up as "No
    /// skin 02", for example.
    /// </summary>
    private void Skin(string name) => tf.Text = spineCharacter.SetSkin(name) ? $"Skin {name}" : $"No skin {name}";
}
