using System.Globalization;
using Client.Lobby.Progression;
using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>Brings an offer back while it holds; the lobby shows one for each kind of offer that waits.</summary>
public sealed class BtnLobbyOffers : EventButtonBase
{
    private static readonly Dictionary<string, (string Name, string Picture)> Looks = new()
    {
        [Consts.POPUP_SAVED_ID_PRDHEAL] = ("btn_Heal", "shop/tumbler"),
        [Consts.POPUP_SAVED_ID_PRDMADE] = ("btn_Made", "shop/goblet"),
        [Consts.POPUP_SAVED_ID_PRDHEAL_GIRLCHAR] = ("btn_HealGirl", "shop/daily-gift"),
        [Consts.POPUP_SAVED_ID_PRDMADE_GIRLCHAR] = ("btn_MadeGirl", "shop/crown"),
    };

    private readonly string _type;
    private readonly Label lbTime;
    private P_Popup? popupData;
    private Routine? counting;

    /// <param name="type">The kind of offer, such as "PRDHEAL".</param>
    private BtnLobbyOffers(string type)
    {
        _type = type;
        Active = false;
        this.AtSide(Looks[type].Name, "lobby/tile", StringUtil.GetTimeComma(TimeSpan.Zero));
        lbTime = Children.OfType<Label>().Last();
        Add(new Sprite(Looks[type].Picture) { Name = "Sprite", Size = new(58, 52), Y = 3 });
    }

    /// <summary>One for each kind.</summary>
    public static IEnumerable<BtnLobbyOffers> OfAllKinds() => Looks.Keys.Select(type => new BtnLobbyOffers(type));

    /// <summary>Whether a saved offer is the player's own and still holds; one whose time is over is dropped.</summary>
    public static bool CheckOpen(P_Popup? data)
    {
        if (data?.options is not { } options || !SavePopupManager.Check(data.type)) return false;
        if (!double.TryParse(options.GetValueOrDefault("SAVE_SEC"), CultureInfo.InvariantCulture, out var lasts)) return false;
        if (!options.ContainsKey("END_DATE")) return false;
        if (options.GetValueOrDefault("USER_ID") != PlayerSettingData.GetInstance().UserId()) return false;
        // One that would hold longer than it can was saved by a wrong clock.
        var left = (SavePopupManager.EndOf(data) - App.Current.Clock.Now).TotalSeconds;
        if (left > 0 && left <= lasts) return true;
        SavePopupManager.GetInstance().DeleteSavedPopup(options.GetValueOrDefault("POPUP_ID", ""));
        return false;
    }

    public override void Init()
    {
        popupData = SavePopupManager.GetInstance().GetSavedPopup(_type);
        Active = popupData != null;
        StartCountDown();
    }

    protected override void OnShow()
    {
        base.OnShow();
        StartCountDown();
    }

    protected override void OnClickBtn()
    {
        if (popupData != null) PopOfferProduct.Create(popupData);
    }

    private void StartCountDown()
    {
        counting?.Stop();
        if (popupData == null) return;
        var end = SavePopupManager.EndOf(popupData);
        counting = this.CountDown(() => end - App.Clock.Now, left => lbTime.Text = StringUtil.GetTimeComma(left),
            () => SavePopupManager.GetInstance().DeleteSavedPopup(_type));
    }
}
