using Client.Account;
using Client.Net;

namespace Client.DevScenes;

/// <summary>Signs a developer in without the game's first screens.</summary>
public static class DevSignIn
{
    /// <param name="player">Any name; without one nothing happens.</param>
    public static void Run(string player)
    {
        var session = WebServerManager.GetInstance();
        if (player.Length == 0 || session.IsConnected()) return;
        session.Hello().OnComplete += _ =>
        {
            session.IdpCode = PlatformLoginManager.TYPE_TEST;
            session.IdpUserId = GameServerData.GetTestIDP(player);
            session.Provider_id = "";
            session.InitProcess();
        };
    }
}
