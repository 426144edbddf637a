/*
 * Composes an event's picture, a waiting sign and two lines of words into one face, which
 * EventBanner slides through. Sizes, fonts and offsets of the words are given for Measure and
 * multiplied by the scale, so a scale of 2 yields a face of 592 by 180 with the same layout.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Lobby;

/// <summary>The picture of an event with its words on it.</summary>
public sealed class BannerFace : Node
{
    /// <summary>The size for which the words are measured.</summary>
    public static readonly Vector2 Measure = new(296, 90);

    public BannerFace(P_EventBanner banner, float scale = 1)
    {
        Name = banner.link ?? "";
        Group = true;
        Size = Measure * scale;
        var picture = Add(new ImageLoader());
        var loading = Add(new WaitingFlower { Size = new(Size.Y / 2), X = Size.X / 4 });
        // Set before Load, so that a picture which is ready at once still gets its size and
        // removes the waiting sign.
        picture.OnComplete = () =>
        {
            picture.Size = Size;
            loading.Active = false;
        };
        picture.Load(banner.image);
        var words = Add(new Node("words"));
        // Moves the origin of the words to the face's top left corner, from which the baselines
        // below are counted.
        words.Corner(-Size.X / 2, -Size.Y / 2);
        words.Add(new Label(banner.popup?.title ?? "")
        {
            Name = "tf_title", FontSize = 23 * scale, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink,
            Shadow = Ramp.Gold.Ink, Fit = true, Size = new Vector2(158, 34) * scale,
        }).Baseline(16 * scale, 44 * scale, Align.Left);
        words.Add(new Label(banner.popup?.text ?? "")
        {
            Name = "tf_text", FontSize = 13.5f * scale, Weight = Weight.Bold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f), Fit = true,
            Size = new Vector2(166, 20) * scale,
        }).Baseline(16 * scale, 68 * scale, Align.Left);
    }
}
