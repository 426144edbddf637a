using Client.Net;

namespace Client.Lobby;

/// <summary>Which tab of the channels is chosen, and which game of the lounge was last. It outlives the lobby.</summary>
public sealed class ChannelTabs : cSingletonNative<ChannelTabs>
{
    private const string Pref = "index_type";

    private readonly Prefs prefs = App.Current.Prefs;

    /// <summary>Raised with the tab whenever the tabs are drawn.</summary>
    public Signal<int> OnChangeTab { get; } = new();

    /// <summary>The tab, also at the next start.</summary>
    public UIChannel.ChannelTabType index_type
    {
        get => (UIChannel.ChannelTabType)Math.Clamp(prefs.GetInt(Pref), 0, (int)UIChannel.ChannelTabType.LOUNGE);
        set => prefs.Set(Pref, (int)value);
    }

    public LOUNGE_ENTER_TYPE loungeSelect { get; set; }
}
