/*
 * Shows one figure and lets the buttons change its character, clip, speed and fill, while OnFrame
 * prints what is playing.
 */
namespace Client.DevScenes.Engine;

/// <summary>Characters and their clips.</summary>
public sealed class TestFigures : DevScene
{
    private readonly Figure figure = new("partner/GCR00A") { PlaysWhenShown = "idle", Y = -20, Scale = new(0.78f) };
    private readonly Label state = new() { Position = new(300, 280), FontSize = 15 };
    private int girl;

    public TestFigures()
    {
        View.Add(figure);
        View.Add(state);
        Listen(figure.Happened, name => App.Log.Info($"The figure says {name}"));
    }

    /// <summary>
    /// The clip buttons are made once, from the motions of the first character, and stay when the
    /// character changes. Each clip returns to "idle". Freeze goes back to speed 1, even if the
    /// speed was 0.5 before.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_next", "Next character", () => figure.Picture = $"partner/GCR0{girl = (girl + 1) % 4}A"),
        .. figure.Motions.Names.Select(clip => new DevRow("btn_" + clip, clip, () => figure.Play(clip).Then("idle"))),
        new("btn_freeze", "Freeze", () => figure.Speed = figure.Speed == 0 ? 1 : 0),
        new("btn_slow", "Half speed", () => figure.Speed = 0.5f),
        new("btn_black", "Black", () => figure.Fill = figure.Fill == Fill.Black ? Fill.None : Fill.Black),
    ];

    protected override void OnFrame() => state.Text = $"{figure.Picture}: {figure.Playing} {figure.Time:0.00}";
}
