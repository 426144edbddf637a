/*
 * Lists the events as banners in two columns inside a scroll area. Init throws the banners away
 * and makes them anew; it runs when the page is shown, when the stage changes its size and when
 * the banner data changes. The size matters because the scale of the banners is worked out from
 * the width of the stage.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>All events that run, each as a banner that leads to it.</summary>
[Page(Consts.SCENE_EVENT, Pictures = ["event/"])]
public sealed class SceneEvent : LobbyPage
{
    private const int Columns = 2;
    private const float Gap = 18, Room = Stage.Height - BarHeight, BelowLanterns = 56;

    private readonly ScrollArea scroll = new() { Name = "scrollview" };
    private readonly Label tf_nothing = new(LocalizingManager.GetStr("event_nothing"))
    {
        FontSize = 20, Color = Ink.Second, Active = false,
    };

    public SceneEvent()
        : base(LocalizingManager.GetStr("scene_tile_event"), Scenery("festival"))
    {
        Content.Add(scroll);
        Content.Add(new ScrollThumb(scroll, -6));
        Content.Add(tf_nothing);
        Listen(App.Stage.Resized, Init);
        Listen(ServerPopupManager.GetInstance().OnChangeBanner, Init);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Init();
    }

    private void Init()
    {
        var banners = ServerPopupManager.GetInstance().GetEventBannerData();
        // At the full width of 960 each column gets (960 - 18) / 2 = 471, and the scale is that
        // over the width of an unscaled banner.
        float width = Math.Min(App.Stage.Width - 64, 960), scale = (width - Gap) / Columns / BannerFace.Measure.X;
        scroll.Size = new(width + 24, Room);
        scroll.Body.Clear();
        for (var i = 0; i < banners.Count; i++)
        {
            var item = scroll.Body.Add(new ListItemEventBanner(banners[i], scale) { Name = $"{i}" });
            item.Corner(12 + i % Columns * (item.Size.X + Gap), BelowLanterns + i / Columns * (item.Size.Y + Gap));
        }
        // Y falls further below zero down the list, so the lower edge of the last banner is half
        // its height minus Y: at 100 high and Y -206 that is 256, and the gap makes 274.
        scroll.Length = scroll.Body.Children.LastOrDefault() is { } last ? last.Height / 2 - last.Y + Gap : 0;
        scroll.Reset();
        tf_nothing.Active = banners.Count == 0;
    }
}
