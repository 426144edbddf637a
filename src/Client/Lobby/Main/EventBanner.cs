/*
 * Turns through the event banners, sliding to the next one every six seconds. ShowBanners builds
 * one face and one dot per banner, Show picks the pair that takes part in a change, and Slide
 * moves that pair. The index is shared by Current, Show and Turn and refers to both banners and
 * faces, so the two must be rebuilt together. With no banners a fixed face is shown, and Turn
 * leaves it alone.
 */
using Client.Ui;

namespace Client.Lobby;

/// <summary>Shows the events one after another.</summary>
public sealed class EventBanner : Button
{
    private const double ShownTime = 6, SlideTime = 0.45;

    private readonly Node faces = new("faces") { Size = BannerFace.Measure, Clip = true };
    private readonly Node dots = new("dots");
    private IReadOnlyList<P_EventBanner> banners = [];
    private int index;
    /// <summary>
    /// The leaving and the arriving face. The tween's callbacks read these fields, not copies,
    /// which lets one tween serve all changes.
    /// </summary>
    private Node? before, after;
    private Tween? slide;

    public EventBanner()
        : base("")
    {
        Name = "event-banner";
        Size = BannerFace.Measure;
        Add(new Sprite("shadow") { Size = BannerFace.Measure });
        Add(faces);
        Add(dots);
        Listen(ServerPopupManager.GetInstance().OnChangeBanner, ShowBanners);
    }

    /// <summary>The event that is shown right now; none while nothing is on offer.</summary>
    public P_EventBanner? Current => banners.ElementAtOrDefault(index);

    protected override void OnShow()
    {
        ShowBanners();
        Run(Turn());
    }

    private void ShowBanners()
    {
        var now = ServerPopupManager.GetInstance().GetEventBannerData();
        // Compares the list by reference: the same instance leaves the faces and the current
        // position untouched. The count lets the first call through, when there are no faces yet.
        if (now == banners && faces.Children.Count > 0) return;
        banners = now;
        index = 0;
        faces.Clear();
        dots.Clear();
        foreach (var banner in banners)
        {
            faces.Add(new BannerFace(banner)).Active = false;
            dots.Add(new Sprite("common/disc") { Size = new(6, 6) });
        }
        // Nothing on offer: the picture that always holds.
        if (banners.Count == 0)
            faces.Add(new BannerFace(new P_EventBanner
            {
                image = "banner/partner",
                popup = new P_Popup { title = LocalizingManager.GetStr("game_name"), text = LocalizingManager.GetStr("event_later") },
            }));
        dots.Active = banners.Count > 1;
        // The index is already 0, so the first face is placed without a slide.
        Show(0);
    }

    private void Show(int next)
    {
        if (banners.Count == 0) return;
        // Must end the running slide before the fields below change, since its callbacks would
        // otherwise move and hide the new pair.
        slide?.Cancel(finish: true);
        before = faces.Children[index];
        after = faces.Children[next];
        index = next;
        for (var i = 0; i < dots.Children.Count; i++)
        {
            dots.Children[i].Alpha = i == next ? 1 : 0.4f;
            // The dots run from the left edge: with a width of 296 the first is at 19 - 148 =
            // -129, the second at -118.
            dots.Children[i].Position = new(19 - BannerFace.Measure.X / 2 + 11 * i, -37);
        }
        after.Active = true;
        after.X = before == after ? 0 : BannerFace.Measure.X;
        if (before == after) return;
        // The tween is created at the first slide and only restarted later; when it ends, the face
        // that left is switched off.
        slide = slide?.Again(SlideTime) ?? faces.Animate(SlideTime, Slide).With(Ease.InOutQuad).Then(() => before.Active = false);
    }

    private void Slide(float share)
    {
        // The two faces stay exactly one width apart: at a share of 0.25 the old one is at -74 and
        // the new one at 222.
        before!.X = -share * BannerFace.Measure.X;
        after!.X = (1 - share) * BannerFace.Measure.X;
    }

    private IEnumerator<Wait> Turn()
    {
        while (true)
        {
            yield return Wait.Seconds(ShownTime);
            // Wraps round after the last: with three banners, index 2 leads to (2 + 1) % 3 = 0.
            if (banners.Count > 1) Show((index + 1) % banners.Count);
        }
    }
}
