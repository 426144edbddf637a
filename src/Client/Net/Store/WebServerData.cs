/*
 * Holds one record for each part of the session's state and feeds them all from the replies. Init
 * hands every part of a reply to its record in a fixed order, and the records raise their own
 * signals while that runs. When the web server connection closes, OnClientClose empties the
 * records but keeps helloData, whose address a restart needs.
 */
namespace Client.Net;

/// <summary>Everything the server has told in this session. Screens read it and redraw on its signals.</summary>
public sealed class WebServerData : cSingletonNative<WebServerData>
{
    public WebServerData() => WebServerManager.GetInstance().OnWebServerClose.Listen(OnClientClose);

    public S_HelloData helloData { get; } = new();
    public S_InitData initData { get; } = new();
    public AuthData authData { get; } = new();
    public PlayerData playerData { get; } = new();
    public S_ChannelData channelData { get; } = new();
    public SettingData settingData { get; } = new();
    public AvatarData avatarData { get; } = new();
    public GirlCharData girlCharData { get; } = new();
    public DatingData datingData { get; } = new();
    public CostumeData costumeData { get; } = new();
    public MembershipPlanData membershipPlanData { get; } = new();
    public ShopData shopDatas { get; } = new();
    public EventData eventDatas { get; } = new();
    public PopupListData popupListData { get; } = new();
    public MissionData missionData { get; } = new();
    public AchievementData achievementData { get; } = new();

    /// <summary>Takes the state that a reply carries, the wallet first: whoever hears of a change sees all that came before it.</summary>
    public void Init(ToC_PACKETBASE reply)
    {
        var isLobby = reply is ToC_LOBBY;
        // Signals are raised inside each call, so a listener to the wallet still finds the
        // previous catalogue and missions.
        playerData.Init(reply.C_PlayerData);
        channelData.Init(reply.C_ChannelData);
        settingData.Init(reply.C_SettingData);
        avatarData.Init(reply.C_AvatarData);
        girlCharData.Init(reply.C_GirlCharData);
        datingData.Init(reply.C_DatingData);
        costumeData.Init(reply.C_CostumeData, isLobby);
        membershipPlanData.Init(reply.C_MembershipPlan);
        shopDatas.Init(reply.C_ShopData);
        eventDatas.Init(reply.C_EventData);
        // Comes after the shop and the events, so what OnPopupListChange sets off reads their new
        // state; missions and achievements are still the old ones then.
        popupListData.Init(reply.C_PopupList, isLobby);
        missionData.Init(reply.C_MissionData);
        achievementData.Init(reply.C_AchievementData);
    }

    private void OnClientClose()
    {
        // S_InitData and S_ChannelData are not IClearable, so they are cleared by name outside the
        // list. A new record has to be added here as well as in Init.
        initData.Clear();
        IClearable[] session =
        [
            authData, playerData, settingData, avatarData, girlCharData, datingData, costumeData,
            membershipPlanData, shopDatas, eventDatas, popupListData, missionData, achievementData,
        ];
        // PlayerData raises signals while it clears: its listeners find the sign-in already gone,
        // but settings and shop still filled.
        foreach (var part in session) part.Clear();
        channelData.Clear();
    }
}
