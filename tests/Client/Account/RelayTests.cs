/*
 * Puts a TCP relay between a game and its server, so that the game connects to a port other than
 * the server's own, and checks that the sign-in explains the problem and lets the player return to
 * the buttons.
 */
using System.Net;
using System.Net.Sockets;

namespace Tests;

public class RelayTests
{
    [Theory]
    [InlineData("btn_google")]
    [InlineData("btn_naver")]
    public void BehindARelayOnAnotherPortThePlayerIsToldWhyHeCannotSignIn(string button)
    {
        using var host = new Played();
        // Port 0 lets the system choose a free one, which LocalEndpoint then names.
        using var relay = new TcpListener(IPAddress.Loopback, 0);
        relay.Start();
        _ = Pass(relay, new Uri(host.Server.Address).Port);
        using var game = new Played(host.Server, $"http://{relay.LocalEndpoint}/").Open();
        game.SignInWith(button, "민수");
        game.Until(() => game.Sight.Shows("다른 포트의 서버"));
        game.Tap("pop_common/btn_submit");
        game.Tap("pop_localSignIn/btn_close");
        game.Until(() => game.Sight.Find(button).Any());

        static async Task Pass(TcpListener relay, int port)
        {
            while (true)
            {
                var near = (await relay.AcceptTcpClientAsync()).GetStream();
                var far = new TcpClient("127.0.0.1", port).GetStream();
                // When either direction ends, both streams are closed, so the other copy ends as
                // well. The loop does not wait for it and accepts the next connection.
                _ = Task.WhenAny(near.CopyToAsync(far), far.CopyToAsync(near)).ContinueWith(_ =>
                {
                    near.Dispose();
                    far.Dispose();
                });
            }
        }
    }
}
