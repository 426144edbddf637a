/*
 * Plays a queue of reward records, one at a time. AddList opens the popup and queues a record;
 * OnFrame takes the first one as soon as no routine is running, fills the picture and text through
 * Show and starts FadeInOut. That routine, or a tap through Skip, ends in Next, which either lets
 * OnFrame go on with the queue or hides the popup and hands over to ServerPopupManager. The field
 * onFadeInOut doubles as the sign that a record is on show.
 */
namespace Client.Ui;

/// <summary>Tells of rewards in the middle of the darkened screen, one after the other. A tap after a while goes on.</summary>
[Popup("pop_toastMiddle")]
public sealed class PopToastMiddle : PopupBase
{
    private const float fadeInTime = 1, fadeOutTime = 0.7f, bgWidthItv = 200;

    private static readonly Dictionary<string, string> Icons = new()
    {
        [Consts.ASSET_TYPE_CHIP] = "shop/chips-sack", [Consts.ASSET_TYPE_COIN] = "shop/coins-sack",
        [Consts.ASSET_TYPE_RUBY] = "shop/rubies-dish",
    };
    private const string Box = "popup/luckybox";

    private readonly List<P_Popup> lstPopup = [];
    private readonly Sprite spBG = new("toast") { Name = "spr_bg", Size = new(500, 64), Border = 32 };
    private readonly Sprite rays = new("common/rays")
    {
        Name = "rays", Size = new(360, 360), Tint = Ramp.Gold.Mid, Alpha = 0.28f, Additive = true, Y = 96,
    };
    private readonly Sprite icon = new() { Name = "icon", Y = 96 };
    private readonly Label tfMessage = new() { Name = "tfMessage", FontSize = 22, Weight = Weight.Bold, Fit = true };
    private Routine? onFadeInOut;
    private double clickTime;

    public PopToastMiddle()
    {
        Grows = false;
        Body.Add(rays);
        Body.Add(icon);
        Body.Add(spBG);
        Body.Add(tfMessage);
        DimmedArea!.Clicked = Skip;
    }

    /// <summary>Shows a record after the one on show.</summary>
    public static void AddList(P_Popup data)
    {
        var toast = PopupManager.GetInstance().Get<PopToastMiddle>();
        toast.Active = true;
        toast.Init([data]);
    }

    /// <summary>Shows records after those that wait.</summary>
    public void Init(List<P_Popup> lstPopup) => this.lstPopup.AddRange(lstPopup);

    /// <summary>The picture for a record: its one reward, a box for several, none for a plain message.</summary>
    public static string IconOf(P_Popup data)
    {
        // No options, or more than one, mean no picture. Otherwise "RWD" decides: a single entry
        // such as the chip type followed by ":500" is cut at the colon and gives the chips sack,
        // while an unknown type, two entries parted by a comma or a missing "RWD" give the box.
        if (data.options is not { Count: <= 1 } options) return "";
        return options.GetValueOrDefault("RWD")?.Split(',') is [var reward] ? Icons.GetValueOrDefault(reward.Split(':')[0], Box) : Box;
    }

    protected override void OnHide()
    {
        // Left set, it would keep OnFrame from taking the next record after a reopening. The queue
        // itself is kept.
        onFadeInOut = null;
        base.OnHide();
    }

    protected override void OnFrame()
    {
        if (onFadeInOut != null || lstPopup.Count == 0) return;
        var data = lstPopup[0];
        lstPopup.RemoveAt(0);
        clickTime = App.Clock.RealTime;
        Show(data);
        onFadeInOut = Run(FadeInOut());
    }

    private void Show(P_Popup data)
    {
        icon.Picture = IconOf(data);
        rays.Active = icon.Active = icon.Picture.Length > 0;
        tfMessage.Text = ServerText.Plain(data.text);
        // Without a size the label is measured at its natural width, which is then capped to the
        // stage.
        tfMessage.Size = default;
        var printed = tfMessage.PrintedSize;
        tfMessage.Size = new(Math.Min(printed.X, App.Stage.Width - bgWidthItv), printed.Y);
        spBG.Size = new(bgWidthItv + (int)tfMessage.Width, printed.Y + 32);
        icon.SetNaturalSize();
        icon.Y = rays.Y = spBG.Height / 2 + icon.Size.Y / 2 + 4;
        SoundManager.GetInstance().PlaySFX(icon.Active ? "Ui_Reward" : "Ui_Toast");
    }

    private IEnumerator<Wait> FadeInOut()
    {
        Body.CancelTweens();
        Body.Alpha = 0;
        Body.Scale = new(0.8f);
        // With Grows off the base class does not wait for pictures, and the icon has only just
        // been set.
        if (!Ready) yield return Wait.Until(() => Ready);
        Body.FadeTo(1, 0.2);
        Body.ScaleTo(1, 0.3).With(Ease.OutBack);
        rays.CancelTweens();
        rays.Rotation = 0;
        rays.TurnTo(-60, fadeInTime + fadeOutTime + 1);
        yield return Wait.Seconds(fadeInTime + fadeOutTime);
        // Delay and fade add up to the one second waited below, so the record is gone when Next
        // runs.
        Body.FadeTo(0, 0.3).Delay(0.7);
        yield return Wait.Seconds(1);
        Next();
    }

    private void Skip()
    {
        // A tap counts from about 1.23 seconds after the record was taken, with any wait for
        // pictures included.
        if (onFadeInOut == null || App.Clock.RealTime < clickTime + fadeInTime + fadeOutTime / 3) return;
        // Still running, the old routine would call Next in the middle of the following record.
        onFadeInOut.Stop();
        Next();
    }

    private void Next()
    {
        onFadeInOut = null;
        if (lstPopup.Count > 0) return;
        Active = false;
        ServerPopupManager.GetInstance().SystemPopNext();
    }
}
