namespace Client.Ui;

/// <summary>A short notice that slides up from below and stays for a given time.</summary>
[Popup("pop_slider")]
public sealed class PopSlider : PopupBase
{
    private const float Low = -400;

    private readonly Sprite plate = new("toast") { Name = "spr_bg", Size = new(300, 46), Border = 23 };
    private readonly Label tf_message = new() { Name = "label", FontSize = 17, Weight = Weight.Bold, Fit = true };
    private Routine? hiding;

    public PopSlider()
        : base(darkens: false)
    {
        useBackButton = false;
        Grows = false;
        Body.Add(plate);
        Body.Add(tf_message);
    }

    // Below what the title shows while it loads, and above the bottom row of the settings.
    private static float High => GameSceneManager.GetInstance().GameSceneControl == null ? -274 : -211;

    public static void Create(string message, double duration) => PopupManager.GetInstance().Open<PopSlider>().Oepn(message, duration);

    public void Oepn(string message, double duration)
    {
        tf_message.Text = message;
        tf_message.Size = default;
        var width = Math.Min(tf_message.PrintedSize.X, App.Stage.Width - 120);
        tf_message.Size = new(width, 30);
        plate.Size = new(width + 56, 46);
        Body.CancelTweens();
        Body.Y = Low;
        Body.MoveYTo(High, 0.3).With(Ease.OutCubic);
        AutoHide(duration);
    }

    private void AutoHide(double duration)
    {
        hiding?.Stop();
        hiding = After(duration, () => Active = false);
    }
}
