namespace Shared;

/// <summary>A request to the lobby server, and the class of the reply that answers it.</summary>
public interface IRequest<TReply> where TReply : WebReply;

/// <summary>Any answer of the lobby server.</summary>
public abstract class WebReply
{
    /// <summary>Reads what it carries as text, on the thread that brought it, so that the game need not.</summary>
    public virtual void ReadAhead() { }
}

/// <summary>Base of every request made within a session; the client stamps both fields as it sends.</summary>
public abstract class ToS_PACKETBASE
{
    public int seq;
    public string? accessToken;
}

/// <summary>Base of every reply within a session. A state field left out means that nothing changed there.</summary>
public abstract class ToC_PACKETBASE : WebReply
{
    public Dictionary<string, string>? C_PlayerData;
    public Dictionary<string, string>? C_ChannelData;
    public Dictionary<string, string>? C_SettingData;
    public Dictionary<string, P_Avatar>? C_AvatarData;
    public Dictionary<string, P_GirlChar>? C_GirlCharData;
    public Dictionary<string, P_Costume>? C_CostumeData;
    public Dictionary<string, P_Dating>? C_DatingData;
    public P_Membership? C_MembershipPlan;
    /// <summary>Products by shop tab and product id.</summary>
    public Dictionary<string, Dictionary<string, P_Product>>? C_ShopData;
    public Dictionary<string, P_Mission>? C_MissionData;
    public Dictionary<string, P_Achievement>? C_AchievementData;
    public Dictionary<string, P_Event>? C_EventData;
    public List<P_Popup>? C_PopupList;
}

/// <summary>The server refuses: the popup says why and what the player can do.</summary>
public sealed class ToC_ERROR : WebReply
{
    public P_Popup? errorPopup;
}
