using System.Numerics;

namespace Client;

/// <summary>Shows the events one after another: the events' button as a picture.</summary>
public sealed class EventBanner : Button
{
    private const double ShownTime = 6, SlideTime = 0.45;

    private static readonly Vector2 BannerSize = new(296, 90);

    private readonly Node faces = new("faces") { Size = BannerSize, Clip = true };
    private readonly Node dots = new("dots");
    private IReadOnlyList<P_EventBanner> banners = [];
    private int index;

    public EventBanner()
        : base("")
    {
        Name = "event-banner";
        Size = BannerSize;
        Add(new Sprite("shadow") { Size = BannerSize });
        Add(faces);
        Add(dots);
        Listen(ServerPopupManager.GetInstance().OnChangeBanner, ShowBanners);
    }

    protected override void OnShow()
    {
        ShowBanners();
        Run(Turn());
    }

    private void ShowBanners()
    {
        var now = ServerPopupManager.GetInstance().list_eventBanners;
        if (now == banners && faces.Children.Count > 0) return;
        (banners, index) = (now, 0);
        faces.Clear();
        dots.Clear();
        foreach (var banner in banners)
        {
            faces.Add(Draw(banner)).Active = false;
            dots.Add(new Sprite("common/disc") { Size = new(6, 6) });
        }
        // Nothing on offer: the picture that always holds.
        if (banners.Count == 0) faces.Add(Draw(new P_EventBanner { image = "banner/partner", popup = new P_Popup { title = LocalizingManager.GetStr("game_name"), text = LocalizingManager.GetStr("event_later") } }));
        dots.Active = banners.Count > 1;
        Show(0);
    }

    private void Show(int next)
    {
        if (banners.Count == 0) return;
        var (before, after) = (faces.Children[index], faces.Children[next]);
        index = next;
        for (int i = 0; i < dots.Children.Count; i++)
        {
            dots.Children[i].Alpha = i == next ? 1 : 0.4f;
            dots.Children[i].Position = new(-18 + 11 * (i - (banners.Count - 1) / 2f), -37);
        }
        before.CancelTweens(true);
        after.CancelTweens();
        after.Active = true;
        after.X = before == after ? 0 : BannerSize.X;
        if (before == after) return;
        after.MoveXTo(0, SlideTime).With(Ease.InOutQuad);
        before.MoveXTo(-BannerSize.X, SlideTime).With(Ease.InOutQuad).Then(() => before.Active = false);
    }

    private IEnumerator<Wait> Turn()
    {
        while (true)
        {
            yield return Wait.Seconds(ShownTime);
            if (banners.Count > 1) Show((index + 1) % banners.Count);
        }
    }

    private static Node Draw(P_EventBanner banner)
    {
        var face = new Node(banner.link ?? "") { Group = true, Size = BannerSize };
        face.Add(new ImageLoader { Room = BannerSize }).Load(banner.image);
        var words = face.Add(new Node("words"));
        words.Corner(-BannerSize.X / 2, -BannerSize.Y / 2);
        words.Add(new Label(banner.popup?.title ?? "") { Name = "tf_title", FontSize = 23, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Fit = true, Size = new(166, 34) }).Baseline(16, 44, Align.Left);
        words.Add(new Label(banner.popup?.text ?? "") { Name = "tf_text", FontSize = 13.5f, Weight = Weight.Bold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f), Fit = true, Size = new(166, 20) }).Baseline(16, 68, Align.Left);
        return face;
    }
}
