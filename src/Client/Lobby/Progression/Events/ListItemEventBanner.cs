/*
 * Draws a banner at a given scale with a badge at its upper right corner, and on a press looks up
 * the way that fits the banner's type. The badge is worked out again when the node is shown and
 * when the event data changes. Follow is static and needs only the banner's record, so it can be
 * used without this button.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>One event on the events' page; a press leads to it.</summary>
public sealed class ListItemEventBanner : SoundButton
{
    private static readonly Dictionary<ButtonType, Action<ServerPopupManager, P_EventBanner>> Ways = new()
    {
        [ButtonType.GAMEUI] = (server, banner) => server.ActionGameUI(banner.link),
        [ButtonType.WEBVIEW] = (server, banner) => server.ActionWebview("", banner.link),
        [ButtonType.LINK] = (server, banner) => server.ActionLink(banner.link),
        [ButtonType.EVENT] = (server, banner) => server.ActionEvent(banner.link),
        [ButtonType.POPUP] = (server, banner) =>
        {
            if (banner.popup != null) server.OpenServerPopup(banner.popup);
        },
    };

    private readonly P_EventBanner bannerData;
    private readonly Badge alert = new() { Order = 1 };

    public ListItemEventBanner(P_EventBanner banner, float scale)
        : base("")
    {
        bannerData = banner;
        Size = BannerFace.Measure * scale;
        Add(new Sprite("shadow") { Size = Size });
        Add(new BannerFace(banner, scale));
        Add(alert);
        alert.Position = Size / 2 - new Vector2(10, 8);
        Listen(WebServerData.GetInstance().eventDatas.OnChange, CheckAlert);
    }

    protected override void OnShow() => CheckAlert();

    /// <summary>Leads to what a banner shows.</summary>
    public static void Follow(P_EventBanner banner)
    {
        // A type that does not parse, or has no entry in Ways, does nothing.
        if (Enum.TryParse(banner.type, out ButtonType type) && Ways.TryGetValue(type, out var go))
            go(ServerPopupManager.GetInstance(), banner);
    }

    protected override void OnClick()
    {
        base.OnClick();
        Follow(bannerData);
    }

    /// <summary>
    /// Only a link that holds "EVT_" is asked about; with no link the comparison is null == true,
    /// which is false, so the badge stays off.
    /// </summary>
    private void CheckAlert() =>
        alert.Active = bannerData.link?.Contains("EVT_") == true && WebServerData.GetInstance().eventDatas.GetAlert(bannerData.link);
}
