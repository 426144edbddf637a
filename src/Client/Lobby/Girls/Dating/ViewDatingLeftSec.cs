/*
 * Shows the state of one girl as a fixed word, or as a countdown beside a ringing clock. Init
 * hands over the girl and draws at once; while the node is shown, Tick draws again each second, so
 * a change of state appears without a new Init. OnFrame moves the clock independently of that.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>How long a girl still stays with the player, told anew every second.</summary>
public sealed class ViewDatingLeftSec : Node
{
    private const float Swing = 16;

    private static readonly Color White = Color.White, Grey = Color.Hex("#646B90"), Red = Color.Hex("#FE354C");

    /// <summary>
    /// A null text means that the time left is printed and the clock appears. Display indexes this
    /// table directly, so a state without an entry would throw.
    /// </summary>
    private static readonly Dictionary<GirlCharInfoData.STATE, (Color Color, string? Text)> Looks = new()
    {
        [GirlCharInfoData.STATE.DEFAULT] = (White, "무제한"),
        [GirlCharInfoData.STATE.NULL] = (Grey, "미보유"),
        [GirlCharInfoData.STATE.HOLD] = (White, null),
        [GirlCharInfoData.STATE.HOLD_TIMELIMIT] = (Red, null),
        [GirlCharInfoData.STATE.TIMEOUT] = (Grey, "기간만료"),
    };

    private readonly Label tf_leftSec = new() { Name = "tf_leftSec", FontSize = 16, Weight = Weight.Bold };
    private readonly Sprite spineTime = new("icon/clock") { Name = "Timer", Size = new(22, 22) };
    private GirlCharInfoData? data;

    public ViewDatingLeftSec()
    {
        Name = "viewDatingLeftSec";
        Add(tf_leftSec);
        Add(spineTime);
    }

    public void Init(GirlCharInfoData girl)
    {
        data = girl;
        Display();
    }

    protected override void OnShow() => Run(Tick());

    // The clock rings once a second, and keeps out of sight under a popup.
    protected override void OnFrame()
    {
        var since = (float)(App.Clock.Time % 1);
        // Four swings a second, damped to nothing by the half second: at 0.0625 the sine is 1 and
        // the damping 0.875, giving 14.
        spineTime.Rotation = Swing * MathF.Sin(since * 4 * MathF.Tau) * Math.Max(0, 1 - 2 * since);
        spineTime.Alpha = PopupManager.GetInstance().GetShowPopupCount() == 0 ? 1 : 0;
    }

    private IEnumerator<Wait> Tick()
    {
        while (true)
        {
            Display();
            yield return Wait.Seconds(1);
        }
    }

    private void Display()
    {
        // OnShow can start the ticking before Init has brought a girl.
        if (data == null) return;
        var (color, text) = Looks[data.GetState()];
        tf_leftSec.Color = color;
        tf_leftSec.Text = text ?? StringUtil.GetTimeShortString(TimeSpan.FromSeconds(Math.Max(0, data.GetLeftTime())));
        spineTime.Active = text == null;
        // Measured after the text is set, because the width depends on it.
        spineTime.X = -tf_leftSec.PrintedSize.X / 2 - 20;
        data.CheckTimeout();
    }
}
