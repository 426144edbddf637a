/*
 * Keeps the player's choices in the app's prefs; each property reads and writes there directly, so
 * no second copy has to be kept in step. The setters for voice, emoticons, backgrounds and key
 * order go through Set, which stores the value and then raises the matching signal. Consents go
 * through UserFlag and SetUserFlag, whose keys carry the id that UserId returns at that moment.
 * Neither they nor the login flags raise a signal.
 */
namespace Client;

/// <summary>The player's choices on this device; consents are kept for each user.</summary>
public sealed class PlayerSettingData : cSingletonNative<PlayerSettingData>
{
    private const string DefaultKeyOrder = "1,7,3,2,5,4,9";

    private readonly Prefs prefs = App.Current.Prefs;

    public Signal OnChangeVoiceType { get; } = new();
    public Signal OnChangeEmoticon { get; } = new();
    public Signal OnChangeEmoticonType { get; } = new();
    public Signal OnChangeKeyOrder { get; } = new();
    /// <summary>
    /// Shared by all three table backgrounds and raised without saying which one changed, so a
    /// listener must read the one it shows.
    /// </summary>
    public Signal OnChangeBackground { get; } = new();

    /// <summary>Tells the signed-in user from all others, those of other servers too.</summary>
    public Func<string> UserId { get; set; } = () => "";

    /// <summary>The voice at the tables.</summary>
    public VoiceType voice
    {
        get => (VoiceType)prefs.GetInt("VOICE_TYPE");
        set => Set("VOICE_TYPE", (int)value, OnChangeVoiceType);
    }

    public bool isEnableEmoti
    {
        get => prefs.GetInt("EMTC", 1) == 1;
        set => Set("EMTC", value ? 1 : 0, OnChangeEmoticon);
    }

    public int EmotiType
    {
        get => prefs.GetInt("EMTC_TYPE");
        set => Set("EMTC_TYPE", value, OnChangeEmoticonType);
    }

    public string Bg7Poker
    {
        get => prefs.GetText("BG7", "B");
        set => Set("BG7", value, OnChangeBackground);
    }

    public string BgBaduki
    {
        get => prefs.GetText("BGBDK", "R");
        set => Set("BGBDK", value, OnChangeBackground);
    }

    public string BgHoldem
    {
        get => prefs.GetText("BGHD", "G");
        set => Set("BGHD", value, OnChangeBackground);
    }

    /// <summary>The order of the betting buttons: betting types as numbers joined by ",".</summary>
    public string KeyOrder
    {
        // A read that finds no stored order writes the default through the setter, so merely
        // reading can raise OnChangeKeyOrder. Storing an empty text therefore brings the default
        // back at the next read.
        get
        {
            if (prefs.GetText("KEY_ORDER").Length == 0) ResetKeyOrder();
            return prefs.GetText("KEY_ORDER");
        }
        set => Set("KEY_ORDER", value, OnChangeKeyOrder);
    }

    public bool IsAllowPush { get => UserFlag("LOCAL_PUSH"); set => SetUserFlag("LOCAL_PUSH", value); }

    public bool IsAllowNightPush { get => UserFlag("LOCAL_NIGHT_PUSH"); set => SetUserFlag("LOCAL_NIGHT_PUSH", value); }

    public bool isTermsOfUse { get => UserFlag("TERMS_OF_USE"); set => SetUserFlag("TERMS_OF_USE", value); }

    public bool isAppleLogin { get => prefs.GetInt("APPLE_LOGIN") != 0; set => prefs.Set("APPLE_LOGIN", value ? 1 : 0); }

    public bool isOrvantaLogin { get => prefs.GetInt("ORVANTA_LOGIN") != 0; set => prefs.Set("ORVANTA_LOGIN", value ? 1 : 0); }

    /// <summary>
    /// With the id "u7", LOCAL_PUSH is kept under "u7_LOCAL_PUSH"; once UserId returns another id,
    /// the same property reads that user's answer.
    /// </summary>
    public string GetUserKey(string name) => $"{UserId()}_{name}";

    public void ResetKeyOrder() => KeyOrder = DefaultKeyOrder;

    /// <summary>Adds the push consents to a request's parameters.</summary>
    public Dictionary<string, string> InitParameter(Dictionary<string, string> map)
    {
        // Writes into the caller's own map, replacing entries of these names.
        map["ALLOW_PUSH"] = IsAllowPush ? "Y" : "N";
        map["NIGHT_PUSH"] = IsAllowNightPush ? "Y" : "N";
        return map;
    }

    private bool UserFlag(string name) => prefs.GetInt(GetUserKey(name)) != 0;

    private void SetUserFlag(string name, bool value) => prefs.Set(GetUserKey(name), value ? 1 : 0);

    /// <summary>
    /// Stores before raising, so listeners read the new value; an unchanged value raises too.
    /// </summary>
    private void Set(string key, string value, Signal changed)
    {
        prefs.Set(key, value);
        changed.Raise();
    }

    private void Set(string key, int value, Signal changed)
    {
        prefs.Set(key, value);
        changed.Raise();
    }
}
