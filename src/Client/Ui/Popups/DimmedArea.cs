using System.Numerics;

namespace Client.Ui;

/// <summary>Darkens what lies below a popup and keeps presses from it.</summary>
public sealed class DimmedArea : Sprite
{
    private const float Darkness = 0.74f;
    private const double FadeOutTime = 0.15;

    public DimmedArea()
        : base(Pictures.White)
    {
        Name = "dimmedArea";
        // It covers the upright plane too, where its popup is shrunk.
        Size = new Vector2(2 * Stage.MaxWidth);
        Tint = Color.Hex("#04041A");
        Alpha = Darkness;
        Touchable = true;
    }

    /// <summary>Fades in, from the darkness that is still there.</summary>
    public void TweenColor(float from = 0)
    {
        CancelTweens();
        Alpha = from;
        FadeTo(Darkness, 0.2);
    }

    /// <summary>Fades out from some darkness and is gone.</summary>
    internal void FadeAway(float from)
    {
        CancelTweens();
        Active = true;
        Alpha = from;
        FadeTo(0, FadeOutTime).Then(() => Active = false);
    }

    protected override void OnHide()
    {
        CancelTweens();
        Alpha = Darkness;
    }
}
