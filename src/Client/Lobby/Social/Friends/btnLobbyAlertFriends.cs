using Client.Net;

namespace Client.Lobby.Social;

/// <summary>The friends' button: a gift can be sent, an invitation has paid, or the server has news.</summary>
public sealed class btnLobbyAlertFriends() : BtnLobbyAlertBase("", () => FriendAlertManager.showTotalAlert,
    FriendManager.GetInstance().OnChange, LinkedInviteManager.GetInstance().OnChange, WebServerData.GetInstance().playerData.OnChangeData);
