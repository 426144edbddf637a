using System.Globalization;
using System.Text.Json;
using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>Keeps offers on the device until their time has come, so that the lobby can show them again.</summary>
public sealed class SavePopupManager : cSingletonNative<SavePopupManager>
{
    private static readonly string[] list_save = [Consts.POPUP_SAVED_TYPE_PRDHEAL, Consts.POPUP_SAVED_TYPE_PRDMADE];

    /// <summary>The names under which an offer can wait.</summary>
    public static readonly IReadOnlyList<string> Kinds =
        [Consts.POPUP_SAVED_ID_PRDHEAL, Consts.POPUP_SAVED_ID_PRDHEAL_GIRLCHAR, Consts.POPUP_SAVED_ID_PRDMADE,
            Consts.POPUP_SAVED_ID_PRDMADE_GIRLCHAR];

    private readonly App app = App.Current;

    /// <summary>Raised when an offer was kept or is gone.</summary>
    public Signal OnChangeSavePop { get; } = new();

    /// <summary>Records of this type are kept.</summary>
    public static bool Check(string? type) => list_save.Contains(type);

    /// <summary>Keeps an offer for as long as it says; a newer one takes the place of an older one of its kind.</summary>
    public void Create(P_Popup? data)
    {
        if (data?.options is not { } options || !options.TryGetValue("SAVE_SEC", out var seconds)
            || !options.TryGetValue("POPUP_ID", out var id) || !Kinds.Contains(id)) return;
        long.TryParse(seconds, CultureInfo.InvariantCulture, out var left);
        options["END_DATE"] = StringUtil.DateToString(app.Clock.Now.AddSeconds(left));
        options["USER_ID"] = PlayerSettingData.GetInstance().UserId();
        app.Prefs.Set(id, JsonSerializer.Serialize(data, WebCodec.Json));
        OnChangeSavePop.Raise();
    }

    /// <summary>Drops an offer.</summary>
    public void DeleteSavedPopup(string popId)
    {
        if (!app.Prefs.Has(popId)) return;
        app.Prefs.Delete(popId);
        OnChangeSavePop.Raise();
    }

    /// <summary>All offers that still hold.</summary>
    public List<P_Popup> GetSavedPopup() => [.. Kinds.Select(GetSavedPopup).OfType<P_Popup>()];

    /// <summary>The offer of a kind, if it still holds. One of another player stays for him.</summary>
    public P_Popup? GetSavedPopup(string popId)
    {
        if (!app.Prefs.Has(popId)) return null;
        P_Popup? data;
        try
        {
            data = JsonSerializer.Deserialize<P_Popup>(app.Prefs.GetText(popId), WebCodec.Json);
        }
        catch (JsonException)
        {
            // What cannot be read will never be an offer again.
            DeleteSavedPopup(popId);
            return null;
        }
        return BtnLobbyOffers.CheckOpen(data) ? data : null;
    }

    /// <summary>When an offer ends; long ago when that cannot be read.</summary>
    public static DateTime EndOf(P_Popup data) =>
        DateTime.TryParseExact(data.options?.GetValueOrDefault("END_DATE"), "yyyyMMddHHmmss", CultureInfo.InvariantCulture,
            DateTimeStyles.None, out var end) ? end : DateTime.MinValue;
}
