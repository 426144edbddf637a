/*
 * Shows a girl's remaining time, or a fixed word where no countdown applies. Init hands over the
 * record and draws at once; while the node is shown, Tick draws again each second. Display looks
 * up the colour and text for the girl's current state, then lets the record check its own timeout.
 */
namespace Client;

/// <summary>How long a girl still stays with the player, told anew every second.</summary>
public sealed class ViewDatingLeftSec : Node
{
    private static readonly Color White = Color.White, Grey = Color.Hex("#9AA3D6"), Red = Color.Hex("#FE7088");

    /// <summary>
    /// A null text means that the time is counted down beside the clock icon. Each state that
    /// GetState can return needs an entry, since the lookup in Display throws on a missing key.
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
        // The node can be shown before Init has given it a girl; the ticking then goes on without
        // drawing.
        if (data == null) return;
        var (color, text) = Looks[data.GetState()];
        tf_leftSec.Color = color;
        tf_leftSec.Text = text ?? StringUtil.GetTimeShortString(TimeSpan.FromSeconds(Math.Max(0, data.GetLeftTime())));
        spineTime.Active = text == null;
        // Follows the width of the text just set, so it has to come after it: a text 60 wide puts
        // the clock at -30 - 18 = -48.
        spineTime.X = -tf_leftSec.PrintedSize.X / 2 - 18;
        data.CheckTimeout();
    }
}
