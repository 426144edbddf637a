using System.Numerics;

namespace Client.Ui;

/// <summary>A speech bubble that grows out of its point, stays for three seconds and goes.</summary>
public class ViewBubble : Node
{
    private const double GrowTime = 0.2, ShownTime = 3;
    /// <summary>How long the tail is, and how far from the end of the bubble.</summary>
    private const float Tail = 16, TailInset = 26;
    private const float LeastHeight = 32;

    private readonly Node go = new("go") { Active = false };
    private readonly Sprite spr = new("bubble") { Name = "spr" };
    private readonly Label tf = new()
    {
        Name = "tf", FontSize = 17, Weight = Weight.Bold, Color = Color.Hex("#1B2266"), Markup = false, Wrap = true,
    };
    private Routine? timeout;

    public ViewBubble()
    {
        Name = "viewBubble";
        Add(go);
        go.Add(spr);
        go.Add(tf);
    }

    /// <summary>Opens to the right, with the tail at its left end; else to the left.</summary>
    public bool isRight { get; set; }

    /// <summary>Where its point is when it opens to the right.</summary>
    public float rightPositionX { get; set; } = 80;

    /// <summary>Where its point is when it opens to the left.</summary>
    public float leftPositionX { get; set; }

    /// <summary>Hangs below its point instead, with the tail up.</summary>
    public bool isCenter { get; set; }

    /// <summary>Opens to its side below its point, not above.</summary>
    public bool OpensDown { get; init; }

    /// <summary>Room between the text and the sides.</summary>
    public float spaceWidth { get; set; } = 23;

    /// <summary>Room above and below the text.</summary>
    public float SpaceHeight { get; init; } = 12;

    public float FontSize { init => tf.FontSize = value; }

    /// <summary>Longer lines are broken.</summary>
    public float MaxWidth { get; set; } = 240;

    /// <summary>What it says, or said last.</summary>
    public string text { get; private set; } = "";

    public bool IsShown => go.Active;

    /// <summary>Says a line, in place of the one before; an empty one closes the bubble.</summary>
    public void Init(string line)
    {
        text = line.Replace("\\n", "\n");
        if (text.Length == 0)
        {
            Remove();
            return;
        }
        tf.Size = default;
        tf.Text = text;
        if (tf.PrintedSize.X > MaxWidth) BreakEvenly();
        var size = tf.PrintedSize + new Vector2(2 * spaceWidth, 2 * SpaceHeight);
        // Steps in width, so that few bubbles are drawn.
        spr.Size = new(MathF.Ceiling(size.X / 20) * 20, Math.Max(MathF.Ceiling(size.Y), LeastHeight));
        spr.Picture = isCenter ? "bubble:up" : "bubble";
        spr.FlipX = !isCenter && !isRight;
        spr.FlipY = !isCenter && OpensDown;
        go.X = isCenter ? 0 : isRight ? rightPositionX : leftPositionX;
        var aside = isCenter ? 0 : (spr.Size.X / 2 - TailInset) * (isRight ? 1 : -1);
        spr.Position = tf.Position = new(aside, (spr.Size.Y / 2 + Tail) * (isCenter || OpensDown ? -1 : 1));
        go.Active = true;
        go.CancelTweens();
        go.Scale = default;
        timeout?.Stop();
        timeout = Run(Speak());
    }

    public void Remove()
    {
        timeout?.Stop();
        go.CancelTweens();
        go.Active = false;
    }

    protected override void OnHide() => Remove();

    // As narrow as the same number of lines allows, so that no word is left alone in the last.
    private void BreakEvenly()
    {
        const float step = 10;
        tf.Width = MaxWidth;
        var height = tf.PrintedSize.Y;
        do tf.Width -= step;
        while (tf.PrintedSize.Y <= height && tf.Width > MaxWidth / 2);
        tf.Width += step;
    }

    // No words without their bubble.
    private IEnumerator<Wait> Speak()
    {
        if (!spr.Ready) yield return Wait.Until(() => spr.Ready);
        go.ScaleTo(1, GrowTime).With(Ease.OutBack);
        yield return Wait.RealSeconds(ShownTime);
        Remove();
    }
}
