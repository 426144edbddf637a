/*
 * Keeps the multiplier as a number and shows it with two sprites: one flies, the other rests at
 * the end of the flight and holds the last value that arrived. The free reels call
 * SetResultPerLine for each reel that splits, and the win popup reads multiCount. A new split or a
 * reset first ends any flight still under way, so the flying sprite can be used again.
 */
using System.Numerics;

namespace Client.Slots.ZizuZoDu;

/// <summary>The multiplier of an expanding win. With each split it doubles over the reels, then flies up to rest on the gate.</summary>
public sealed class SlotFreeSpinResultLine_ZizuZoDu : SlotPart
{
    /// <summary>
    /// endScale serves both the end of the flight and the resting sprite, so the change from one to
    /// the other does not show.
    /// </summary>
    private const float startScale_big = 2, endScale_big = 1.6f, endScale = 0.45f;
    private const int MostMultiple = 32;

    private static readonly Vector2 startPos_big = new(0, -200);

    private readonly ZizuZoDuSlot machine;
    private readonly Sprite imgResultImage_end = new() { Name = "text_resultline_image_end", Scale = new(endScale), Active = false };
    private readonly Sprite imgResultImage = new() { Name = "text_resultline_image", Active = false };

    public SlotFreeSpinResultLine_ZizuZoDu(ZizuZoDuSlot machine)
        : base(machine)
    {
        this.machine = machine;
        Name = "imgResultLine";
        Children.Add([imgResultImage_end, imgResultImage]);
    }

    /// <summary>1 while nothing is shown.</summary>
    public int multiCount { get; private set; } = 1;

    public static string PictureOf(int multiple) => $"{Consts_ZizuZoDu.Art}Voro_WinMultiple{multiple}x";

    /// <summary>One more reel splits.</summary>
    public void SetResultPerLine()
    {
        // Must come before the new flight, which reuses the same sprite: the earlier value lands
        // first.
        CancelTween();
        // Five splits lead through 2, 4, 8 and 16 to 32. A sixth would give 64, for which no
        // picture is prepared, so the count goes back to 1 and the display is hidden.
        if ((multiCount *= 2) > MostMultiple) ResetImageResultLine();
        else Run(Fly(machine.Config));
    }

    /// <summary>Hides it and begins again at 1.</summary>
    public void ResetImageResultLine()
    {
        // Ending a flight switches the resting sprite on, so this has to happen before that sprite
        // is hidden below.
        CancelTween();
        multiCount = 1;
        imgResultImage_end.Active = false;
    }

    protected override void OnCreate()
    {
        for (var multiple = 2; multiple <= MostMultiple; multiple *= 2) App.Pictures.Prepare(PictureOf(multiple));
    }

    // A flight that is cut short arrives at once.
    private void CancelTween()
    {
        // The routine is stopped first, so that it cannot go on to its next stage. The flying
        // sprite is active only during a flight, which makes it the sign that a value has yet to
        // land.
        StopRoutines();
        imgResultImage.CancelTweens();
        if (imgResultImage.Active) SetImageObject();
    }

    private void SetImageObject()
    {
        imgResultImage_end.Picture = imgResultImage.Picture;
        imgResultImage_end.Active = true;
        imgResultImage.Active = false;
    }

    /// <summary>
    /// Shrinks the new picture in the middle, then moves it up while it shrinks further. The value
    /// of the split before stays visible at the resting place until this one arrives.
    /// </summary>
    private IEnumerator<Wait> Fly(ConfigData_ZizuZoDu config)
    {
        var image = imgResultImage;
        Machine.Sounds.PlaySFX("EffectSymbolSplittingMultiplier1");
        image.Picture = PictureOf(multiCount);
        image.Position = startPos_big;
        image.Scale = new(startScale_big);
        image.Active = true;
        yield return Wait.For(image.ScaleTo(endScale_big, config.ExtandingResultLineCenterSizeTime)
            .With(Clips.Easing(config.ExtandingResultLineCenterSizeTweenType)));
        Machine.Sounds.PlaySFX("EffectSymbolSplittingMultiplier2");
        var ease = Clips.Easing(config.ExtandingResultLineTweenType);
        // Not waited for by itself: the scaling below has the same duration and easing, and its
        // end stands for both.
        image.MoveTo(Vector2.Zero, config.ExtandingResultLineDirTime).With(ease);
        yield return Wait.For(image.ScaleTo(endScale, config.ExtandingResultLineDirTime).With(ease));
        SetImageObject();
    }
}
