/*
 * Sums frames and their work over stretches of at least half a second, then shows the averages in
 * a label that starts hidden, and begins anew.
 */
namespace Engine;

/// <summary>Shows what frames cost, in the lower left corner: F3 switches it on and off.</summary>
public sealed class FrameMeter : Node
{
    private readonly Window window;
    private readonly Label text = new() { FontSize = 12, Align = Align.Left, Pivot = new(0, 0), Position = new(6, 4), Active = false };
    private double since, worked;
    private long frames, bytes;

    public FrameMeter(Window window)
    {
        this.window = window;
        Add(new Anchor(-1, -1) { Children = { text } });
    }

    protected override void OnFrame()
    {
        if (App.Keyboard.WentDown(Key.F3)) text.Active = !text.Active;
        frames++;
        worked += window.Worked;
        var now = App.Clock.RealTime;
        if (now - since < 0.5) return;
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        // The sums restart below even while the label is hidden, so the first text after F3 covers
        // just the current stretch.
        if (text.Active)
        {
            text.Text = $"{frames / (now - since):0} frames a second, "
                + $"{worked / frames * 1000:0.00} ms and {(allocated - bytes) / frames} bytes each; "
                + $"{App.Stage.Drawn.Count} nodes, {window.Painter.Quads} quads in {window.Painter.Batches.Count} calls; "
                + $"{App.Pictures.Waiting} pictures on their way";
        }
        since = now;
        worked = 0;
        frames = 0;
        // Read a second time, so that the string built above does not count towards the next
        // stretch's bytes.
        bytes = GC.GetAllocatedBytesForCurrentThread();
    }
}
