/*
 * Shows a panel with a clock, a title, the time played and some advice, which fades in and out by
 * itself. The constructor builds the fixed parts; each opening asks GameTimeMsgManager for the
 * hour and starts Fade, which ends by switching the popup off. It neither darkens the screen nor
 * takes presses.
 */
namespace Client.Ui;

/// <summary>Reminds the player of the time played: comes softly, stays a few seconds and goes.</summary>
[Popup("pop_gameTimeMsg")]
public class PopGameTimeMsg : PopupBase
{
    private readonly Label tf_msg1 = new() { Name = "tf_msg1", FontSize = 18, Weight = Weight.Bold, Y = 2 };

    public PopGameTimeMsg()
        : base(darkens: false)
    {
        Grows = false;
        Body.Y = 170;
        Body.Deaf = true;
        Body.Add(new Sprite("panel") { Size = new(560, 132) });
        Body.Add(new Sprite("icon/clock") { Position = new(-232, 0), Size = new(52, 52) });
        Body.Add(new Label(Title) { Name = "tf_title", FontSize = 14, Color = Ink.Second, Position = new(26, 34) });
        Body.Add(tf_msg1);
        tf_msg1.X = 26;
        Body.Add(new Label(Advice) { Name = "tf_msg2", FontSize = 13, Color = Ink.Hint, LineSpacing = 0.95f, Position = new(26, -36) });
    }

    /// <summary>
    /// The constructor reads this and Advice, so an override runs before the constructor body of
    /// its own class and must not need what that sets.
    /// </summary>
    protected virtual string Title => LocalizingManager.GetStr("pop_gametime_title");

    protected virtual string Advice => LocalizingManager.GetStr("pop_gametime_msg2").Replace(". ", ".\n");

    protected virtual string Played(int hour) => LocalizingManager.GetStr("pop_gametime_msg1", hour);

    protected override void OnShow()
    {
        base.OnShow();
        tf_msg1.Text = Played(GameTimeMsgManager.GetInstance().GetHour());
        Run(Fade());
    }

    /// <summary>The reminder cannot be sent away.</summary>
    protected override void OnBack() { }

    private IEnumerator<Wait> Fade()
    {
        Body.CancelTweens();
        Body.Alpha = 0;
        Body.FadeTo(1, 1).With(Ease.OutExpo);
        // The second of fading in counts towards these five, so four remain in full view.
        yield return Wait.Seconds(5);
        Body.FadeTo(0, 1).With(Ease.OutExpo);
        yield return Wait.Seconds(1);
        Active = false;
    }
}
