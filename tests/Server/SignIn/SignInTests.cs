/*
 * Tests sign-in, account joining and reset, second passwords, deletion and the secrets kept on
 * disk, mostly against a house with a server and a clock that can be moved. A protected request is
 * first refused with the address of a verification page; filling that page gives a proof and a
 * recovery code, and the request is repeated with the proof. The helpers at the top wrap these
 * steps, and the code they return is what makes a later visitor the same person. Tests that need
 * files of their own use the temporary folder instead.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text;
using Microsoft.Data.Sqlite;
using Server;

namespace Tests;

/// <summary>Ways into another player's account, tried from outside.</summary>
public sealed class SignInTests : IDisposable
{
    internal const string Id = "moonace77", Password = "moon1234";

    /// <summary>
    /// The test framework makes a new instance for each test, so no two tests share this folder.
    /// </summary>
    private readonly string data = Directory.CreateTempSubdirectory("signin").FullName;

    public void Dispose() => Directory.Delete(data, true);

    /// <summary>
    /// The token is two hashes of password and ID joined together, SHA256 first. For the defaults
    /// the hashed text is "moon1234moonace77".
    /// </summary>
    internal static ToS_AUTH Own(string password, string id = Id) =>
        new() { idpCode = "P", providerId = id, authToken = Crypt.SHA256(password + id) + Crypt.SHA1(password + id) };

    /// <summary>
    /// The secret belongs to the name: the same pair leads to the same player, while a known name
    /// with another secret gets no token.
    /// </summary>
    private static ToS_AUTH Naver(LocalServer server, string name, string secret) =>
        new() { idpCode = "N", authToken = Web.Tokens(server, "naver", name, secret)["access_token"] };

    /// <summary>
    /// Fills what joining and resetting have in common. The password is encrypted under the proof
    /// itself, so the two must be sent together, and the check hash is made from password and ID.
    /// </summary>
    internal static T Change<T>(string token, string id, string password) where T : OrvantaAccountRequest, new() => new()
    {
        verificationToken = token,
        accountId = id,
        encPasswd = Crypt.EncryptString(password, token),
        chkPasswd = Crypt.SHA256(password + id),
    };

    /// <summary>
    /// Without a code a new person joins; with the code of an earlier call the same person opens
    /// one more account. Returns the code for later proofs.
    /// </summary>
    internal static string Join(House house, string id = Id, string code = "")
    {
        (var token, code) = Web.Pass(house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT()), code);
        Assert.Equal("OK", house.Get(Change<ToS_JOIN_ORVANTA_ACCOUNT>(token, id, Password)).result);
        return code;
    }

    /// <summary>The house's player goes on as whoever this signs in.</summary>
    private static void Become(House house, ToS_AUTH request, string? invitedBy = null)
    {
        // ID, session, token and sequence number must change together, since later requests of the
        // house's player are sent with them.
        var auth = house.Get(request);
        house.Player.Id = auth.userId!;
        house.Player.Session = auth.sessionId!;
        house.Player.Token = auth.accessToken!;
        house.Player.Seq = 1;
        house.Get(new ToS_INIT { initParams = invitedBy == null ? [] : new() { ["LINKED_KEY"] = invitedBy } });
    }

    /// <summary>
    /// The status request is refused until its page is passed, so the proof comes before the
    /// password is set. Returns the player's recovery code.
    /// </summary>
    private static string SetSecondPassword(House house)
    {
        var code = Web.Pass(house.Refused(new ToS_SECOND_PASSWORD { action = "STATUS" })).Code;
        UpdateSecondPassword(house);
        return code;
    }

    /// <summary>
    /// The check hash contains the player's ID, so a sign-in or removal must send the hash of
    /// "0042" plus that same ID.
    /// </summary>
    private static void UpdateSecondPassword(House house) => house.Get(new ToS_SECOND_PASSWORD
    {
        action = "UPDATE",
        encPasswd = Crypt.EncryptString("0042", house.Player.Token),
        chkPasswd = Crypt.SHA256("0042" + house.Player.Id),
    });

    /// <summary>
    /// Signs in as the house's own player. The argument is sent as it stands: a hash, or the word
    /// that asks for a reset.
    /// </summary>
    private static ToS_AUTH Second(string secondPasswd) => new() { idpCode = "T", authToken = "dev:민수", secondPasswd = secondPasswd };

    [Fact]
    public void ANameOpensNothingAndATokenOnlyItsOwnKindForAnHour()
    {
        using var house = new House();
        var secret = SecretStore.NewSecret();
        var tokens = Web.Tokens(house.Server, "naver", "지영", secret);
        var auth = new ToS_AUTH { idpCode = "N", authToken = tokens["access_token"] };
        var player = house.Get(auth).userId!;
        Assert.Equal(player, house.Get(Naver(house.Server, "지영", secret)).userId);
        // A name that is taken cannot be claimed with another secret, nor, below, without one.
        Assert.Equal(HttpStatusCode.Conflict, Web.Tokens(house.Server, "naver", "지영", SecretStore.NewSecret()).Status);
        Assert.Equal(HttpStatusCode.BadRequest, Web.Tokens(house.Server, "naver", "지영", "").Status);
        var google = Web.Tokens(house.Server, "google", "하늘", secret)["id_token"];
        (string, string)[] wrong = [("N", "지영"), ("B", "지영"), ("N", tokens["refresh_token"]), ("B", auth.authToken), ("B", google)];
        foreach (var (kind, token) in wrong)
            house.Refused(new ToS_AUTH { idpCode = kind, authToken = token });

        house.Skip(House.Hour);
        house.Refused(auth);
        var provider = house.Server.Address + "provider/naver/";
        // Called twice: before the revocation it gives a new access token for the same player,
        // afterwards it must fail.
        Web.Answer Refresh() => Web.Post(provider + "token", ("grant_type", "refresh_token"), ("refresh_token", tokens["refresh_token"]));
        auth.authToken = Refresh()["access_token"];
        Assert.Equal(player, house.Get(auth).userId);
        // Revoking the refresh token also ends the access token that was got with it, although its
        // hour is not over.
        Web.Post(provider + "revoke", ("token", tokens["refresh_token"]));
        house.Refused(auth);
        Assert.Equal(HttpStatusCode.BadRequest, Refresh().Status);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AGameThatIsPlayedTakesATestSignInOnlyInDeveloperMode(bool developer)
    {
        using var server = LocalServer.Start(ServerOptions.ForPlay(new Content().Root, data) with { Developer = developer });
        using var player = new WebPlayer(server, "");
        // The two sides must agree: a sign-in with developer mode on, anything else with it off.
        Assert.Equal(developer, await player.Send(new ToS_AUTH { idpCode = "T", authToken = "dev:민수" }) is ToC_AUTH);
    }

    [Fact]
    public void AProofServesOnePersonOneActionAndOnce()
    {
        using var house = new House();
        var demand = house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT());
        var (joining, code) = Web.Pass(demand);
        // The page was passed just above, and filling it a second time gives nothing.
        Assert.Equal("fail", Web.Fill(demand)["result"]);
        var join = Change<ToS_JOIN_ORVANTA_ACCOUNT>(joining, Id, Password);
        // The second is the same request again, as after a lost answer.
        Assert.Equal(("OK", "OK"), (house.Get(join).result, house.Get(join).result));
        // The proof is used up for another ID, and the next line shows that it does not serve
        // another action either.
        house.Refused(Change<ToS_JOIN_ORVANTA_ACCOUNT>(joining, "another1", Password));
        house.Refused(Change<ToS_RESET_ORVANTA_ACCOUNT>(joining, Id, "star5678"));

        // The same name, birthday and number are another person without the code.
        var stranger = Web.Pass(house.Refused(new ToS_RESET_ORVANTA_ACCOUNT()), Join(house, "stranger1")).Message;
        // A reset request with a proof but no ID answers with the account of the person who proved
        // himself.
        Assert.Equal("stranger1", house.Get(new ToS_RESET_ORVANTA_ACCOUNT { verificationToken = stranger }).result);
        // The stranger's proof is genuine, but the account is not his.
        Assert.Equal("INVALID_ACCOUNT_ID", house.Get(Change<ToS_RESET_ORVANTA_ACCOUNT>(stranger, Id, "star5678")).result);
        // The expected texts ask for the recovery code when it is left empty, and say that it does
        // not match when it is wrong.
        foreach (var (guess, answer) in new[] { ("", "복구 코드를 입력해 주세요"), ("12345678", "복구 코드가 맞지 않습니다") })
            Assert.Contains(answer, Web.Fill(house.Refused(new ToS_RESET_ORVANTA_ACCOUNT()), guess).Text);

        // The code may be typed in small letters and without its dashes.
        var reset = Web.Pass(house.Refused(new ToS_RESET_ORVANTA_ACCOUNT()), code.ToLowerInvariant().Replace("-", "")).Message;
        Assert.Equal("OK", house.Get(Change<ToS_RESET_ORVANTA_ACCOUNT>(reset, Id, "star5678")).result);
        house.Refused(Change<ToS_RESET_ORVANTA_ACCOUNT>(reset, Id, "star9999"));

        // With the first account these four make five for one person, and the sixth is refused.
        // The stranger's account does not count towards them.
        for (var more = 2; more <= 5; more++) Join(house, "moonace" + more, code);
        Assert.Equal("fail", Web.Fill(house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT()), code)["result"]);
        // Who turns 19 today is an adult.
        var birthday = house.Server.Context.Time.GetLocalNow().AddYears(-19);
        string Check(DateTimeOffset birth) => Web.Fill(house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT()), birth: $"{birth:yyyyMMdd}").Text;
        Assert.Contains("fail", Check(birthday.AddDays(1)));
        Assert.Contains("<pre>", Check(birthday));
        demand = house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT());
        // A page that was not filled within the hour is no longer accepted.
        house.Skip(House.Hour);
        Assert.Equal("fail", Web.Fill(demand)["result"]);
    }

    [Theory]
    [InlineData("password")]
    [InlineData("second password")]
    [InlineData("removal")]
    public void WrongTriesMustBeWaitedForLongerAndLonger(string what)
    {
        using var house = new House();
        _ = what == "password" ? Join(house) : SetSecondPassword(house);
        // Builds the right or wrong attempt for the case at hand. The hash is worked out anew on
        // each call and ignored for the account password, which has its own form.
        object Try(bool right) => (what, Crypt.SHA256((right ? "0042" : "0000") + house.Player.Id)) switch
        {
            ("password", _) => Own(right ? Password : "wrong123"),
            ("removal", var hash) => new ToS_SECOND_PASSWORD { action = "REMOVE", curPasswd = hash },
            (_, var hash) => Second(hash),
        };
        // Five mistakes are refused without any word of having tried too often.
        for (var i = 0; i < 5; i++) Assert.DoesNotContain("여러 번", house.Refused(Try(false)).text);
        // The sixth attempt is right and still refused, with a wait of 30 seconds.
        Assert.Contains("30초", house.Refused(Try(true)).text);
        house.Skip(30);
        // The wait is over, so this one is tried, and as the sixth mistake it brings a longer
        // wait.
        house.Refused(Try(false));
        house.Skip(30);
        // 30 seconds no longer suffice. After 60 the right attempt below goes through, so the
        // second wait lies between the two.
        house.Refused(Try(true));
        house.Skip(30);
        // What was wrong is forgotten: the next time nobody waits, also after another mistake.
        Assert.IsNotType<ToC_ERROR>(house.Send(Try(true)));
        // Sent without a check of its answer; what matters is that one mistake after a success
        // brings no wait.
        house.Send(Try(false));
        Assert.IsNotType<ToC_ERROR>(house.Send(Try(true)));
    }

    [Fact]
    public void AForgottenSecondPasswordGoesOnlyWithThePlayersOwnCode()
    {
        using var house = new House();
        var code = SetSecondPassword(house);
        // Asking for the reset is not enough by itself: until a proof is given it is refused like
        // a wrong password.
        Assert.Equal("PASSWORD", house.Refused(Second("RESET_SECOND_PASSWORD")).type);
        Assert.Equal("PASSWORD", house.Refused(Second("wrong")).type);
        var demand = house.Refused(Second("wrong"));
        // Joining here creates another person, whose code is real but not this player's.
        Assert.Contains("복구 코드가 맞지 않습니다", Web.Fill(demand, Join(house)).Text);
        house.Refused(Second("RESET_SECOND_PASSWORD"));
        // The same page is still open after the failed attempt and takes the right code.
        Web.Pass(demand, code);
        Become(house, Second("RESET_SECOND_PASSWORD"));
        Assert.Equal("EMPTY", house.Get(new ToS_SECOND_PASSWORD { action = "STATUS" }).result);
    }

    [Fact]
    public void ANewSecondPasswordIsTakenAtOnceWhateverWasTriedBefore()
    {
        using var house = new House();
        var code = SetSecondPassword(house);
        for (var i = 0; i < 5; i++) house.Refused(Second("wrong"));
        // The page is offered even to someone who has made five mistakes and would have to wait.
        Web.Pass(house.Refused(Second("wrong")), code);
        Become(house, Second("RESET_SECOND_PASSWORD"));
        UpdateSecondPassword(house);
        // Goes through without moving the clock, so the earlier mistakes do not count against the
        // new password.
        house.Get(Second(Crypt.SHA256("0042" + house.Player.Id)));
    }

    [Fact]
    public void ADeletedPlayersNicknameIsFree()
    {
        using var house = new House();
        var other = house.Join("지영");
        house.Get(new ToS_DELETE_ACCOUNT());
        // The deleted player had this nickname; the change would be refused if it were still
        // taken.
        house.Get(new ToS_CHANGE_SETTING { changeSettingData = new() { ["NICKNAME"] = "민수" } }, other);
    }

    [Fact]
    public void APlayerGetsOneRecoveryCodeHoweverManyPagesHeHasOpen()
    {
        using var house = new House();
        P_Popup Ask() => house.Refused(new ToS_SECOND_PASSWORD { action = "STATUS" });
        // A second action that needs proof, so that two different pages are open for one player.
        var other = house.Refused(new ToS_LOSSLIMIT_SETTING { action = "RESULT" });
        var page = Web.Fill(other).Text;
        Assert.Contains("<pre>", page);
        // Who begins the same step again goes on where he was, and fills nothing with it.
        var code = Web.CodeOn(Web.Fill(Ask()).Text);
        // Twenty more requests lead to one and the same address.
        Assert.Single(Enumerable.Range(0, 20).Select(_ => Ask().options!["PHONE"]).Distinct());
        Assert.Equal(code, Web.Pass(Ask()).Code);
        // Both pages showed a code before either was confirmed. Confirming the first settles which
        // one is the player's, and the other page's code is then worthless.
        Assert.Equal("fail", Web.Post(other.options!["PHONE"], ("code", Web.CodeOn(page)))["result"]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AResetAndADeletionEndTheSessionAndItsSockets(bool delete)
    {
        using var house = new House();
        var code = Join(house);
        Become(house, Own(Password));
        var init = house.Get(new ToS_INIT());
        var heard = new ConcurrentQueue<SocketMessage>();
        // Two kinds of connection are opened, one for friends and one at a table, as both must be
        // cut.
        var friends = house.Connect(
            house.Player, SocketDialect.Communication, IPEndPoint.Parse(init.commSvrAddr!), init.commSvrKey!, heard);
        var table = house.Sit(house.Player, "CHANNEL", "CPP10K");
        if (delete) house.Get(new ToS_DELETE_ACCOUNT());
        else house.Get(Change<ToS_RESET_ORVANTA_ACCOUNT>(
            Web.Pass(house.Refused(new ToS_RESET_ORVANTA_ACCOUNT()), code).Message, Id, "star5678"));
        await Task.WhenAll(friends.Ended, table.Ended).WaitAsync(TimeSpan.FromSeconds(20));
        // The old session is told to restart, with the button's text as the sign of it.
        Assert.Equal("확인=RESTART", house.Refused(new ToS_LOTTERYTICKET { type = "LOBBY" }).button);
        // Refused in both cases: the account is gone, or its password is another.
        house.Refused(Own(Password));
        var token = Web.Pass(house.Refused(new ToS_RESET_ORVANTA_ACCOUNT()), code).Message;
        // The recovery code outlives the deletion and still proves the person, but leads to the ID
        // only if the account was reset.
        Assert.Equal(delete ? "" : Id, house.Get(new ToS_RESET_ORVANTA_ACCOUNT { verificationToken = token }).result);
    }

    /// <summary>A password takes long to compare: who signs in without a pause is always in the middle of it.</summary>
    [Fact]
    public async Task AResetAlsoEndsASignInThatIsUnderWay()
    {
        using var house = new House();
        // Got before the stealing starts, so that the reset itself can fall into the middle of a
        // sign-in.
        var token = Web.Pass(house.Refused(new ToS_RESET_ORVANTA_ACCOUNT()), Join(house)).Message;
        using var thief = new WebPlayer(house.Server, "");
        var last = await thief.Get(Own(Password));
        var stealing = Task.Run(async () =>
        {
            while (await thief.Send(Own(Password)) is ToC_AUTH auth) last = auth;
        });
        house.Get(Change<ToS_RESET_ORVANTA_ACCOUNT>(token, Id, "star5678"));
        await stealing;
        // Read only after the loop has ended. A sign-in that compared the old password before the
        // reset and finished after it would leave its session alive here.
        Assert.Null(house.Server.Context.Sessions.Find(last.sessionId!));
    }

    [Fact]
    public void TwoGamesOnOneFolderKeepEachOthersSecrets()
    {
        // Both are created before anything is written, so neither has read what the other adds.
        SecretStore first = new(data), second = new(data);
        first.SecretOf("early");
        var secret = second.SecretOf("late");
        first.Set("session", "any");
        // The first store writes after the second has added its secret. A third, reading the
        // folder afresh, must still find it.
        Assert.Equal(secret, new SecretStore(data).Find("late"));
    }

    [Fact]
    public void WhoDeletesHimselfAndComesAgainWasInvitedOnce()
    {
        using var house = new House();
        var host = house.Join("지영");
        var secret = SecretStore.NewSecret();
        var code = "";
        for (var round = 0; round < 2; round++)
        {
            // The account went with the last deletion and is made again. The code from the first
            // round keeps it the same person.
            code = Join(house, code: code);
            // Two ways in over two rounds make four arrivals by invitation, but only two different
            // identities, hence the count of 2 at the end.
            foreach (var way in new[] { Naver(house.Server, "철수", secret), Own(Password) })
            {
                Become(house, way, host.Id);
                for (var played = 0; played < 10; played++) house.Round(Asset.Chip, 1, 1);
                house.Lobby();
                house.Get(new ToS_DELETE_ACCOUNT());
                // After the deletion the old session can no longer claim an invitation.
                house.Refused(new ToS_INIT { initParams = new() { ["LINKED_KEY"] = host.Id } });
            }
        }
        Assert.Equal("2", house.Get(new ToS_LOBBY(), host).C_EventData![Consts.EVT_LINKEDINVITE]["COUNT"]);
    }

    /// <summary>
    /// A null leaves the header as it is or out, while the text "null" is an origin that browsers
    /// really send. The last two cases differ only in the port, which must match the host's.
    /// </summary>
    [Theory]
    [InlineData("evil.example", null, HttpStatusCode.Forbidden)]
    [InlineData(null, "http://evil.example", HttpStatusCode.Forbidden)]
    [InlineData(null, "null", HttpStatusCode.Forbidden)]
    [InlineData("localhost:1", "http://localhost:2", HttpStatusCode.Forbidden)]
    [InlineData("localhost:1", "http://localhost:1", HttpStatusCode.OK)]
    public void PagesOfOtherSitesAreNotAnswered(string? host, string? origin, HttpStatusCode status)
    {
        using var server = LocalServerTests.Start();
        // Plain text is a type that a page may post to another site without the browser asking
        // first, so the server itself has to refuse.
        var body = new StringContent("""{"idpCode":"T","authToken":"dev:a"}""", Encoding.UTF8, "text/plain");
        var request = new HttpRequestMessage(HttpMethod.Post, server.Address + "ToS_AUTH") { Content = body, Headers = { Host = host } };
        if (origin != null) request.Headers.Add("Origin", origin);
        Assert.Equal(status, Web.Send(request).Status);
    }

    [Fact]
    public void WhatIsNoFormIsToldSoAndLoggedWithoutItsTicket()
    {
        using var house = new House();
        var page = house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT()).options!["CARD"];
        Assert.Equal(HttpStatusCode.BadRequest, Web.Send(new(HttpMethod.Post, page) { Content = new StringContent("{}") }).Status);
        // The log has this one line, and the page's address is not in it.
        Assert.Equal("verification: The body is no form.", Assert.Single(house.Log));
    }

    [Fact]
    public void NobodyElseCanReadWhatAServerAndAGameKeep()
    {
        // Windows has no Unix file modes to read.
        if (OperatingSystem.IsWindows()) return;
        using var server = LocalServerTests.Start(options => options with { Data = data });
        new SecretStore(data).SecretOf("any");
        // Covers what the running server wrote and what the secret store added: the owner may read
        // and write, and nobody else has any right.
        foreach (var kept in Directory.GetFiles(data))
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(kept));
    }
}
