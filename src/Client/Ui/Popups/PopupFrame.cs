using System.Numerics;

namespace Client.Ui;

/// <summary>The frame of a popup: title plate, gold rim, and the ruby button on its corner that closes it.</summary>
public sealed class PopupFrame : Sprite
{
    /// <summary>The height of the title plate.</summary>
    public const float TitleHeight = 54;

    /// <param name="title">Without one there is no title plate.</param>
    /// <param name="close">What the corner button does; without it there is none.</param>
    public PopupFrame(Vector2 size, string? title = null, Action? close = null)
    {
        Name = "frame";
        Touchable = true;
        Title = Add(new Label
        {
            Name = "tf_title", FontSize = 24, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f), Fit = true,
        });
        CloseButton = Add(new SoundButton("close") { Name = "btn_close", TouchMargin = 4, Clicked = close, Active = close != null });
        Caption = title ?? "";
        Size = size;
    }

    public Label Title { get; }

    public SoundButton CloseButton { get; }

    /// <summary>The title; an empty one takes the title plate away.</summary>
    public string Caption
    {
        get => Title.Text;
        set
        {
            Title.Text = value;
            Picture = value.Length == 0 ? "popup:plain" : "popup";
        }
    }

    public override Vector2 Size
    {
        get => base.Size;
        set
        {
            base.Size = value;
            Title.Size = new(value.X - 100, 40);
            Title.Y = (value.Y - TitleHeight) / 2;
            CloseButton.Position = value / 2 - new Vector2(9, 9);
        }
    }

    /// <summary>The middle of the room below the title plate.</summary>
    public float MiddleY => Caption.Length > 0 ? -TitleHeight / 2 : 0;
}
