using System.Numerics;

namespace Client;

/// <summary>The frame of a popup: title plate, gold rim, and the ruby button on its corner that closes it.</summary>
public sealed class PopupFrame : Sprite
{
    /// <summary>The height of the title plate.</summary>
    public const float TitleHeight = 54;

    /// <param name="title">Without one there is no title plate.</param>
    /// <param name="close">What the corner button does; without it there is none.</param>
    public PopupFrame(Vector2 size, string? title = null, Action? close = null)
        : base(title == null ? "popup:plain" : "popup")
    {
        Size = size;
        Touchable = true;
        Title = Add(new Label(title ?? "") { Name = "tf_title", FontSize = 24, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f), Y = size.Y / 2 - TitleHeight / 2, Fit = true, Size = new(size.X - 100, 40) });
        CloseButton = Add(new SoundButton("close") { Name = "btn_close", Position = size / 2 - new Vector2(9, 9), TouchMargin = 4, Clicked = close, Active = close != null });
    }

    public Label Title { get; }

    public SoundButton CloseButton { get; }

    /// <summary>The middle of the room below the title plate.</summary>
    public float MiddleY => Title.Text.Length > 0 ? -TitleHeight / 2 : 0;
}
