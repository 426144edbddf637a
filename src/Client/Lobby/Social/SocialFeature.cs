using Client.Net;

namespace Client.Lobby.Social;

/// <summary>What the friends take from the session.</summary>
public sealed class SocialFeature : IFeature
{
    public void Join(App app)
    {
        app.Service<WebServerManager>().OnInitComplete.Listen(reply => FriendManager.GetInstance().UpdateData(reply.friendData));
        app.Service<WebServerData>().playerData.OnParts.Listen(parts =>
        {
            if (parts.TryGetValue("FRIEND", out var text)) FriendManager.GetInstance().SetAlert(StringUtil.ParseTypeValue(text));
        });
        // It hears invitations before anybody has asked for it.
        app.Service<FriendCommunicationManager>();
    }
}
