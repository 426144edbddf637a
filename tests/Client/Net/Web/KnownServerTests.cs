/*
 * Plays the game client against a local server that ends and is followed by another one at the
 * same port, and checks when the player is asked before the client goes on. Succeed makes the
 * change: a successor started on the same data directory counts as the known server, and one
 * without it as a new one. Most tests sign in, note what Arrive returns for the player, change
 * servers, restart the game and compare the player who arrives then. Eavesdropper takes the port
 * with a certificate of its own and counts the bytes it is sent.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Client;
using Client.Account;
using Client.Net;
using Server;

namespace Tests;

/// <summary>A shared server ends, and somebody else takes its port.</summary>
public sealed class KnownServerTests : IDisposable
{
    private static readonly string[] question =
        ["이 주소의 서버가 지난번과 다릅니다.", "다른 서버의 비밀번호를 입력하시면 유출될 수 있습니다.", "이 서버에서 계속하시겠습니까?"];

    /// <summary>
    /// This directory is what makes a server the known one: Succeed hands it to a successor that is
    /// to be recognised, and gives null to one that is not.
    /// </summary>
    private readonly string data = Directory.CreateTempSubdirectory().FullName;
    private LocalServer server;

    /// <summary>
    /// Port 0 leaves the choice of a free port to the system. Succeed reads the chosen port back
    /// from the address.
    /// </summary>
    public KnownServerTests() => server = Start(data, 0);

    public void Dispose()
    {
        // The server ends first, because it works on the directory that is deleted next.
        server.Dispose();
        Directory.Delete(data, true);
    }

    private static LocalServer Start(string? data, int port) =>
        LocalServer.Start(new() { Content = new Content().Root, Data = data, Port = port, IsShared = true, Developer = true });

    /// <summary>Ends the server and starts another one at its address: the known one, or one that is new.</summary>
    private void Succeed(bool known)
    {
        // The old server has to give up its port before the new one can listen there. Its Address
        // is still read after that.
        server.Dispose();
        server = Start(known ? data : null, new Uri(server.Address).Port);
    }

    /// <summary>Shakes hands with everybody, and counts what they say then.</summary>
    private sealed class Eavesdropper : IDisposable
    {
        private readonly TcpListener listener;
        private readonly X509Certificate2 certificate;

        public Eavesdropper(int port)
        {
            // The key may go at the end of the constructor, as the self-signed certificate carries
            // a private key of its own.
            using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
            certificate = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256)
                .CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.MaxValue);
            listener = new(IPAddress.Loopback, port);
            listener.Start();
            // Listen runs beside the test and is not awaited. It ends when Dispose closes the
            // listener, because the failing accept lies outside its try block.
            _ = Task.Run(Listen);
        }

        /// <summary>
        /// These are fields because Interlocked needs a reference to them: Listen writes them on
        /// another thread while the test reads them.
        /// </summary>
        public int Visits, Heard;

        public void Dispose()
        {
            listener.Dispose();
            certificate.Dispose();
        }

        private async Task Listen()
        {
            while (true)
            {
                using var line = new SslStream((await listener.AcceptTcpClientAsync()).GetStream());
                try
                {
                    await line.AuthenticateAsServerAsync(certificate);
                    // A visit counts only after the handshake, so a client that turns the
                    // certificate down during it adds nothing.
                    Interlocked.Increment(ref Visits);
                    // One read of up to 1000 bytes is enough to tell silence from speech. A client
                    // that closes the line without a word adds 0, and one that breaks it ends in
                    // the catch below.
                    Interlocked.Add(ref Heard, await line.ReadAsync(new byte[1000]));
                }
                catch (Exception error) when (error is IOException or AuthenticationException) { }
            }
        }
    }

    [Fact]
    public void WhoListensAtAnEndedServersPortIsToldNothing()
    {
        using var game = new Played(server);
        game.Open().SignInWith("btn_google", "민수");
        var player = game.Arrive();
        game.Restart();
        server.Dispose();
        using (var other = new Eavesdropper(new Uri(server.Address).Port))
        {
            game.Open();
            // All three lines of the question have to be on the screen before it is answered.
            game.Until(() => question.All(game.Sight.Shows));
            game.Tap("pop_common/btn_cancel");
            Assert.True(game.App.QuitAsked);
            // The visit matters as much as the silence: without it, 0 bytes heard could just mean
            // that the client did not come.
            Assert.Equal((true, 0), (other.Visits > 0, other.Heard));
        }
        // Refusing the other server must not have cost the player his account: the known one is
        // back, and he arrives without another sign-in.
        Succeed(known: true);
        game.Restart();
        Assert.Equal(player, game.Open().Arrive());
    }

    [Theory]
    [InlineData("btn_google")]
    [InlineData("btn_naver")]
    public void APlayerBeginsAnewOnAnotherServerAndFindsHisAccountOnTheOldOne(string button)
    {
        using var game = new Played(server);
        game.Open().SignInWith(button, "민수");
        var player = game.Arrive();
        // The new server comes first, then the old one. The question appears both times, for once
        // the player has gone on at the new server, the old one differs from the last one too.
        foreach (var known in new[] { false, true })
        {
            Succeed(known);
            game.Restart();
            game.Open();
            game.Until(() => question.All(game.Sight.Shows));
            game.Tap("pop_common/btn_submit");
            // Only the new server needs a sign-in. On the old one the player arrives without it,
            // and is the same as before.
            if (!known) game.SignInWith(button, "민수");
            Assert.Equal(known, game.Arrive() == player);
        }
    }

    [Fact]
    public void TheKnownServerThatIsBackBeforeTheAnswerIsNotAskedAbout()
    {
        using var game = new Played(server);
        game.Open().SignInWith("btn_google", "민수");
        var player = game.Arrive();
        Succeed(known: false);
        game.Restart();
        game.Open();
        game.Until(() => question.All(game.Sight.Shows));
        // The servers change while the question is still on the screen, so the tap below answers a
        // question that no longer holds. The player then has to arrive in his old account without
        // signing in.
        Succeed(known: true);
        game.Tap("pop_common/btn_submit");
        Assert.Equal(player, game.Arrive());
    }

    [Fact]
    public void NoPasswordIsAskedForOnAnotherServerUnlessThePlayerWantsTo()
    {
        // An account takes two requests. The first, an empty one, is refused with a popup from
        // which Web.Pass takes a token, and the second sends this token with the id and the
        // password.
        var (token, _) = Web.Pass(Refusal(new ToS_JOIN_ORVANTA_ACCOUNT()));
        Ask(SignInTests.Change<ToS_JOIN_ORVANTA_ACCOUNT>(token, SignInTests.Id, SignInTests.Password));
        using var game = new Played(server);
        game.Open().Tap("btn_orvanta");
        game.Fill("input_id", SignInTests.Id, SignInTests.Password);
        var player = game.Arrive();
        foreach (var known in new[] { false, true })
        {
            Succeed(known);
            game.Restart();
            game.Open().Tap("pop_common/btn_submit");
            // The known server is the last of the loop, and its sign-in goes on below, where only
            // the password is filled in.
            if (known) continue;
            game.Until(() => game.Sight.Find("btn_orvanta").Any());
            // After the player has agreed to go on at another server, the button to sign in is
            // there but no popup is open, so nothing asks for the password until he taps it.
            Assert.Empty(game.Popups);
        }
        game.Fill("input_password", SignInTests.Password);
        Assert.Equal(player, game.Arrive());

        WebReply Ask(object request)
        {
            // The request goes through a player of its own, so the session of the game under test
            // has no part in it.
            using var stranger = new WebPlayer(server, "");
            return stranger.Send(request).GetAwaiter().GetResult();
        }
        P_Popup Refusal(object request) => ((ToC_ERROR)Ask(request)).errorPopup!;
    }

    [Fact]
    public void ARunningGameWaitsForTheServerWithWhichItBegan()
    {
        using var game = new Played(server);
        game.Open().SignInWith("btn_google", "민수");
        var player = game.Arrive();
        game.CloseAll();
        Succeed(known: false);
        game.Press("btn_inbox");
        // While the other server holds the port, each retry ends in the same network error. Twice
        // shows that the first retry did not make the game accept that server.
        for (var again = 0; again < 2; again++)
        {
            game.Until(() => game.Sight.Shows("네트워크 오류"));
            game.Tap("pop_common/btn_submit");
        }
        Succeed(known: true);
        game.Tap("pop_common/btn_submit");
        // The retry now reaches the known server, which was started anew, so the player is told
        // that his session has run out and then arrives as the same one.
        game.Until(() => game.Sight.Shows("접속이 만료되었습니다. 다시 접속해 주세요."));
        game.Tap("btn_cancel");
        Assert.Equal(player, game.Arrive());
    }

    [Fact]
    public void WhatAnotherServerHasHandedOutAtTheAddressIsNotUsed()
    {
        using var game = new Played(server);
        // Both servers have the same address, so this picture has the same URL on either of them,
        // and the URL alone cannot tell whose picture is stored.
        var picture = server.Address + "common/event_healing00_slot_a.png";
        void Play(bool asked)
        {
            game.Open();
            if (asked) game.Tap("pop_common/btn_submit");
            game.SignInWith("btn_google", "민수");
            game.Arrive();
            game.Do(() => PhotoDownManager.GetInstance().AddListWaitingUrl(picture));
            game.Until(() => PhotoDownManager.GetInstance().CheckDataBaseUrlImage(picture));
        }

        // The text is changed on its way to the client, so that what the first server handed out
        // can be told from what the second one sends.
        game.Line.Change(texts => texts.Replace("signin_start,시작하기", "signin_start,속임"), LocalizingManager.csvFilename);
        Play(asked: false);
        game.Do(() => Assert.Equal("속임", LocalizingManager.GetStr("signin_start")));
        Succeed(known: false);
        game.Restart();
        Play(asked: true);
        // The unchanged text shows that the table kept from the first server was not used again at
        // the same address.
        game.Do(() => Assert.Equal("시작하기", LocalizingManager.GetStr("signin_start")));
        Assert.Contains(Path.GetFileName(picture), game.Line.Sent);
    }

    [Fact]
    public async Task AServerElsewhereCannotSendTheGameToOneOfThisMachine()
    {
        using var app = new App();
        app.Provide(new ClientOptions { LobbyAddress = "https://casino.example/" });
        // Nor does it learn what another service is told.
        Assert.Equal("https://naver.example/", KnownServer.GetInstance().ScopeOf("https://naver.example/oauth/"));
        var refusal = await Assert.ThrowsAsync<HttpRequestException>(() => WebTransport.GetInstance().Get(server.Address));
        // The inner exception tells a refused certificate from a server that could not be reached.
        // The local server is running, so only the check of who it is can fail.
        Assert.IsType<AuthenticationException>(refusal.InnerException);
    }
}
