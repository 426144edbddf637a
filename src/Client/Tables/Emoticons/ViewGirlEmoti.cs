using System.Numerics;
using Client.Net;

namespace Client.Tables;

/// <summary>A partner's mood at a seat: she pops up, plays it once and sinks back.</summary>
public sealed class ViewGirlEmoti : Node
{
    // Just large enough to hide the portrait below her: the name begins close beside it.
    private const float SCALE_MY = 0.9f, SCALE_OTHER = SCALE_MY * 25 / 30, Sink = 50;

    // Her disc lies this far below the middle of her picture, which leaves room for hearts and tears above.
    private const float Disc = 14;

    // How far she and the signs round her reach to either side.
    private const float Reach = 66;
    private const double PopTime = 0.25;

    private readonly float scale_init;
    private Routine? playing;

    /// <param name="tableIdx">The screen seat; the player's own partner is larger.</param>
    /// <param name="zoom">Below 1 over a small portrait.</param>
    public ViewGirlEmoti(int tableIdx, float zoom = 1)
    {
        Name = "viewGirlEmoti";
        scale_init = tableIdx == 0 ? SCALE_MY : SCALE_OTHER;
        Y = Disc * scale_init * zoom;
        Scale = new(zoom);
    }

    /// <summary>The face below her. It is away while she acts, or it would peek out at every hop.</summary>
    public Node? Portrait { get; set; }

    /// <summary>Shows a mood in place of the one before.</summary>
    public void InitSpine(string id_girl, EmotiType type)
    {
        Remove();
        KeepInWindow();
        var index = ViewEmoti.TypeToIndex(type);
        var anim = Add(new Figure($"emoticon/mood-{index}"));
        anim.Layer("face")!.Add(new Figure($"emoticon/partner-{GirlCharManager.IdToIndex(id_girl):D2}")).Play($"mood-{index}");
        playing = Run(Play(anim));
    }

    public void Remove()
    {
        playing?.Stop();
        Clear();
    }

    private void KeepInWindow()
    {
        float seat = Parent!.WorldPosition.X, room = App.Stage.Width / 2 - Reach * scale_init * Scale.X;
        X = Math.Clamp(seat, -room, room) - seat;
    }

    private IEnumerator<Wait> Play(Figure anim)
    {
        var flat = new Vector2(1.5f * scale_init, 0);
        anim.Y = -Sink;
        anim.Scale = flat;
        anim.MoveYTo(0, PopTime).With(Ease.OutBack);
        anim.ScaleTo(scale_init, PopTime).With(Ease.OutBack);
        var acted = anim.Play("idle", loop: false).EndOfPass();
        yield return Wait.Seconds(PopTime);
        Portrait?.Alpha = 0;
        try
        {
            yield return Wait.For(acted);
        }
        finally
        {
            Portrait?.Alpha = 1;
        }
        anim.MoveYTo(-Sink, PopTime).With(Ease.InBack);
        yield return Wait.For(anim.ScaleTo(flat, PopTime).With(Ease.InBack));
        Clear();
    }
}
