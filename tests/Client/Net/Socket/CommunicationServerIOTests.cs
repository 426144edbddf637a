/*
 * Logs in to a local communication server, sends three heartbeats in one go and checks that the
 * client hands out their answers one frame at a time.
 */
using Client.Net;
using Server;

namespace Tests;

public class CommunicationServerIOTests
{
    [Fact]
    public void ABurstOfNewsIsSpreadOverFrames()
    {
        using var game = new SocketFixture();
        using var server = new CommunicationServer(game.Server);
        var init = new ToC_INIT();
        game.Server.Accounts.Commit(ledger => server.OnInit(new WebCall(SocketFixture.Player, ledger), init));
        var auth = WebServerData.GetInstance().authData;
        var line = CommunicationServerIO.GetInstance();
        var answers = 0;
        line.On<CS2C_HEARTBEAT>().Listen(_ => answers++);
        line.OnConnect.Listen(() => line.SendPacket(new C2CS_LOGIN { Status = "LB", Credential = init.commSvrKey }));
        line.On<CS2C_LOGIN>().Listen(_ =>
        {
            for (var i = 0; i < 3; i++) line.SendPacket(new C2CS_HEARTBEAT());
        });
        line.Connect(server.Address.Address.ToString(), server.Address.Port,
            new PlayerSeal(SocketDialect.Communication, auth.sessionId, auth.accessToken, init.commSvrKey!));
        // Four are the login and the three heartbeats that its answer sets off.
        game.Until(() => line.Link is { Sent: 4 });
        // This wait runs no frames, so the answers pile up unheard. Waiting with game.Until would
        // step the game and hand some out early.
        Assert.True(SpinWait.SpinUntil(() => line.Link!.Handled == 4, 20_000));
        for (var frame = 1; frame <= 3; frame++)
        {
            // Each frame of zero length may raise the count by exactly one.
            game.App.Step(0);
            Assert.Equal(frame, answers);
        }
    }
}
