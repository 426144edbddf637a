/*
 * Checks a game server that runs inside the test process: sign-in, sessions, numbered requests,
 * balances, asset files and start-up time. A test calls `Start`, connects a `WebPlayer` to the
 * server and signs it in before any request that needs a session. `Get` is used where a reply is
 * expected and `Refused` where an error popup is. Effects are then read from
 * `server.Context.Accounts`, so that a reply alone does not decide the result. Two tests skip HTTP
 * and hand bytes to a dispatcher, which lets them choose the caller's address or the handler.
 */
using System.Diagnostics;
using System.Net;
using System.Text.Json;
using Server;

namespace Tests;

public sealed class LocalServerTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each case has its own folder. It is used
    /// only by the tests that pass it on as `Data`.
    /// </summary>
    private readonly string data = Directory.CreateTempSubdirectory().FullName;

    /// <summary>
    /// Runs after the test method has returned, when its `using` locals have already closed the
    /// servers that keep files in here.
    /// </summary>
    public void Dispose() => Directory.Delete(data, true);

    /// <summary>
    /// `change` receives options that already hold the content folder and the fixed seed, and
    /// returns a copy made with `with`. Null leaves them as they are.
    /// </summary>
    internal static LocalServer Start(Func<ServerOptions, ServerOptions>? change = null) =>
        LocalServer.Start((change ?? (options => options))(new ServerOptions { Content = new Content().Root, Seed = 1 }));

    [Fact]
    public async Task TheFirstLobbyIsCompleteAndLaterOnesRepeatNoNotices()
    {
        using var server = Start();
        using var player = new WebPlayer(server, "민수");
        Assert.Equal(server.Address, (await player.Get(new ToS_HELLO { store = "playstore", version = "1.0" })).gameUrl);
        await player.SignIn();
        Assert.Matches("^[0-9a-zA-Z]{32}$", player.Session);

        var lobby = await player.Get(new ToS_LOBBY());
        // Reflection walks the public fields of the base packet, so a field added there fails this
        // test until the first lobby fills it. The popup list is exempt because a lobby may have
        // nothing to pop up.
        Assert.All(typeof(ToC_PACKETBASE).GetFields().Where(field => field.Name != nameof(lobby.C_PopupList)), field =>
            Assert.NotNull(field.GetValue(lobby)));
        // The parsed value is dropped: this step fails only if a key is missing or its text makes
        // the parser throw.
        foreach (var key in new[] { "CHIP", "COIN", "RUBY", "EXP", "REFILL", "KICKOUTTICKET" })
            StringUtil.GetMoneyData(lobby.C_PlayerData![key]);
        Assert.Equal(10_000, StringUtil.GetMoneyData(lobby.C_PlayerData!["COIN"])["GAME"]);
        Assert.Equal("민수", lobby.C_SettingData!["NICKNAME"]);
        Assert.NotEmpty(lobby.noticeData!);

        // The second lobby must leave out the notices and switch the attendance popup off, yet
        // still carry state such as the membership plan.
        var again = await player.Get(new ToS_LOBBY());
        Assert.Null(again.noticeData);
        Assert.NotNull(again.C_MembershipPlan);
        Assert.Equal("N", again.C_EventData!["EVT_ATTENDANCE"]["POPUP"]);
    }

    [Fact]
    public async Task ARepeatedRequestGetsItsReplyAndChargesNothing()
    {
        var coupon = new ToS_COUPON { couponCode = "welcome" };
        using var server = Start();
        using var player = await new WebPlayer(server, "a").SignIn();
        await player.Get(coupon);
        var first = player.Line;
        // Putting the counter back makes the next request carry the number of the last one. The
        // balance shows a single payment: 500,000,000 at the start plus 500,000,000 from the
        // coupon, where a second run would give 1,500,000,000.
        player.Seq--;
        await player.Get(coupon);
        Assert.Equal(first, player.Line);
        Assert.Equal(1_000_000_000, server.Context.Accounts.Balance(player.Id, Asset.Chip));

        // An error is not kept: the next request carries the same number and is answered for itself.
        Assert.Equal("이미 사용한 쿠폰입니다.", (await player.Refused(coupon)).text);
        // Spaces and capitals must not turn a used code into a new one. The next coupon then adds
        // 300,000,000 to the 1,000,000,000.
        await player.Refused(new ToS_COUPON { couponCode = " Welcome " });
        Assert.StartsWith("GAME:1300000000,", (await player.Get(new ToS_COUPON { couponCode = "moonlight" })).C_PlayerData!["CHIP"]);

        // One that was on its way for too long must not be carried out again.
        player.Seq = 2;
        await player.Refused(new ToS_COUPON { couponCode = "fourleaf" });
        Assert.Equal(150, server.Context.Accounts.Balance(player.Id, Asset.RubyFree));
    }

    [Fact]
    public async Task AThousandRequestsWithLostAnswersAreEachCarriedOutOnce()
    {
        using var server = Start(options => options with { DroppedAnswers = 0.3 });
        using var player = new WebPlayer(server, "a");
        // Repeats a call until an answer arrives. Only a lost connection is swallowed, so a
        // refusal or a failed assertion still ends the test. A retry has to carry the number of
        // the lost attempt, or the server would move the chips twice.
        async Task Insist(Func<Task> send)
        {
            for (; ; )
                try
                {
                    await send();
                    return;
                }
                catch (HttpRequestException) { }
        }
        await Insist(() => player.SignIn());
        for (var i = 0; i < 1000; i++)
            await Insist(() => player.Get(new ToS_SAFEBOX { move = "CHIP_TO_SAFE", amount = 3 }));
        // 1,000 moves of 3 chips take 3,000 from the 500,000,000 at the start. Each move done
        // twice or left out would shift both numbers by 3.
        Assert.Equal((499_997_000, 3000),
            (server.Context.Accounts.Balance(player.Id, Asset.Chip), server.Context.Accounts.Balance(player.Id, Asset.ChipSafe)));
    }

    [Fact]
    public async Task ANewSignInEndsTheOldSessionAndAWrongTokenOpensNothing()
    {
        using var server = Start();
        using var phone = await new WebPlayer(server, "a").SignIn();
        using var tablet = await new WebPlayer(server, "a").SignIn();
        Assert.Equal(phone.Id, tablet.Id);
        // `is var popup` matches anything, null included; it only gives the awaited result a name
        // inside the expression, so the `default` branch is not reached.
        Assert.Equal(("다른 기기에서 접속하여 이 기기의 접속을 종료합니다.", "확인=RESTART"), await phone.Refused(new ToS_LOBBY()) is var popup
            ? (popup.text, popup.button)
            : default);
        await tablet.Get(new ToS_LOBBY());
        // The tablet's session combined with the phone's token must fail too: the two are valid
        // only as a pair.
        tablet.Token = phone.Token;
        Assert.Equal("확인=RESTART", (await tablet.Refused(new ToS_LOBBY())).button);
    }

    /// <summary>
    /// Only kind T with the `dev:` prefix and a loopback caller, IPv4 or IPv6, gets in. The third
    /// and fourth rows each change one of these conditions, the address and then the prefix.
    /// </summary>
    [Theory]
    [InlineData("T", "dev:민수", "127.0.0.1", true)]
    [InlineData("T", "dev:민수", "::1", true)]
    [InlineData("T", "dev:민수", "192.168.0.7", false)]
    [InlineData("T", "민수", "127.0.0.1", false)]
    [InlineData("B", "google-token", "127.0.0.1", false)]
    [InlineData("N", "", "127.0.0.1", false)]
    [InlineData("X", "token", "127.0.0.1", false)]
    public async Task SignInTakesOnlyTokensThatItCanTrust(string kind, string token, string from, bool accepted)
    {
        using var server = Start();
        var request = System.Text.Json.JsonSerializer.SerializeToUtf8Bytes(new ToS_AUTH { idpCode = kind, authToken = token },
            WebCodec.Json);
        // Asking the dispatcher directly lets the test name any caller address, which a real
        // connection from this machine could not do. An answer is the name of its type, a bar and
        // the body.
        var answer = await server.Dispatcher.Answer("ToS_AUTH", "", request, House.Caller(from: from));
        Assert.Equal(accepted, answer.StartsWith("ToC_AUTH|", StringComparison.Ordinal));
    }

    /// <summary>
    /// Characters are removed first and the rest is counted: the second name loses its spaces,
    /// control character and emoji and passes with two letters. Three emoji leave nothing, one
    /// letter is too short and nine are too many.
    /// </summary>
    [Theory]
    [InlineData("달빛에이스", "달빛에이스")]
    [InlineData(" 별\u0007빛🌙 ", "별빛")]
    [InlineData("🌙🌙🌙", null)]
    [InlineData("가", null)]
    [InlineData("아홉글자나되는이름", null)]
    public async Task ANicknameIsCleanedBeforeItIsMeasured(string typed, string? kept)
    {
        using var server = Start();
        using var player = await new WebPlayer(server, "민수").SignIn();
        var reply = await player.Send(new ToS_CHANGE_SETTING { changeSettingData = new() { ["NICKNAME"] = typed } });
        // A refusal is another type, so `as` gives null and matches the rows that expect null.
        Assert.Equal(kept, (reply as ToC_CHANGE_SETTING)?.C_SettingData!["NICKNAME"]);
    }

    [Fact]
    public async Task ASecondPasswordIsAskedForAtSignInAndStoredAsAHash()
    {
        using var server = Start(options => options with { Data = data });
        using var player = await new WebPlayer(server, "a").SignIn();
        // The player's id is hashed along with the password, so equal passwords of two players
        // give different values.
        string Check(string password) => Crypt.SHA256(password + player.Id);
        // The current and the repeated password travel as hashes, while the new one is encrypted
        // with the session token.
        ToS_SECOND_PASSWORD Update(string current, string next, string repeated) => new()
        {
            action = "UPDATE",
            curPasswd = Check(current),
            encPasswd = Crypt.EncryptString(next, player.Token),
            chkPasswd = Check(repeated),
        };
        // Even a well-formed update is refused at first. Its popup goes through `Web.Pass`, and
        // the status shows that nothing was stored. Later updates fail only for their own faults:
        // a repetition that differs, or a password of three characters.
        Web.Pass(await player.Refused(Update("", "달빛1234", "달빛1234")));
        Assert.Equal("EMPTY", (await player.Get(new ToS_SECOND_PASSWORD { action = "STATUS" })).result);
        await player.Refused(Update("", "달빛1234", "달빛1235"));
        await player.Refused(Update("", "123", "123"));
        Assert.Equal("OK", (await player.Get(Update("", "달빛1234", "달빛1234"))).result);
        // With the old number the update gets its kept reply. Carried out anew it would fail,
        // since the empty current password is no longer right.
        player.Seq--;
        Assert.Equal("OK", (await player.Get(Update("", "달빛1234", "달빛1234"))).result);
        await player.Refused(Update("falsch", "abcd", "abcd"));

        // Without the second password, sign-in answers with a popup that carries the player's id,
        // which the client needs to compute the hash.
        var popup = await player.Refused(new ToS_AUTH { idpCode = "T", authToken = "dev:a" });
        Assert.Equal(("PASSWORD", "", player.Id), (popup.type, popup.text, popup.options!["USERID"]));
        await player.Refused(new ToS_AUTH
        {
            idpCode = "T", authToken = "dev:a", secondPasswd = Crypt.SHA256("1234" + player.Id) + Crypt.SHA1("1234" + player.Id),
        });
        await player.SignIn(Check("달빛1234") + Crypt.SHA1("달빛1234" + player.Id));
        // The hash that the client sends is enough to remove the password, as the next request
        // shows, so the stored value must not contain it.
        Assert.DoesNotContain(Check("달빛1234"),
            server.Context.Accounts.Commit(ledger => ledger.Read<Profile>(player.Id, "profile").SecondPassword));
        await player.Get(new ToS_SECOND_PASSWORD { action = "REMOVE", curPasswd = Check("달빛1234") });
        await player.SignIn();
    }

    [Fact]
    public async Task WhatNobodyAnswersYetGetsAPlainWord()
    {
        using var server = Start();
        using var player = await new WebPlayer(server, "a").SignIn();
        // A roulette request that names no price must come back as a popup of type TXT.
        Assert.Equal("TXT", (await player.Refused(new ToS_PLAY_ROULETTE())).type);
    }

    [Fact]
    public async Task AClosedServerAndAnOldClientAreToldAtHello()
    {
        using var server = Start(options => options with { OldestClient = new(1, 2) });
        using var closed = Start(options => options with { Closed = "점검 중입니다." });
        using var player = new WebPlayer(server, "a");
        // The oldest client allowed is 1.2, and that version itself is let in. Hello needs no
        // sign-in, so the same player can then simply be pointed at the closed server.
        Assert.Equal("LOWVERSION", (await player.Refused(new ToS_HELLO { version = "1.1" })).type);
        await player.Get(new ToS_HELLO { version = "1.2" });
        player.Address = closed.Address;
        Assert.Equal(("MAINTENANCE", "점검 중입니다."), await player.Refused(new ToS_HELLO { version = "1.2" }) is var popup
            ? (popup.type, popup.text)
            : default);
    }

    [Fact]
    public async Task AssetsCarryAVersionAndNothingElseCanBeRead()
    {
        using var server = Start();
        using var http = new HttpClient { BaseAddress = new(server.Context.AssetUrl) };
        foreach (var name in Enum.GetNames<TableFileName>())
            Assert.StartsWith("[", await http.GetStringAsync(name + ".txt"));
        Assert.Contains(server.Address, await http.GetStringAsync("data_client_url.txt"));
        // The client collapses a plain `..` before it sends the path, but leaves `%2F` as it is,
        // so both forms are tried.
        foreach (var path in new[] { "coupon.txt", "..%2Ftables%2Fcoupon.json", "art/../tables/coupon.json", "/pages/..%2Flang" })
            Assert.Equal(HttpStatusCode.NotFound, (await http.GetAsync(path)).StatusCode);
    }

    [Fact]
    public async Task FiftyPlayersAtOnceLeaveEveryBalanceExact()
    {
        using var server = Start(options => options with { Data = data });
        await Task.WhenAll(Enumerable.Range(0, 50).Select(async number =>
        {
            using var player = await new WebPlayer(server, "p" + number).SignIn();
            // Coins are stored in thousandths. Each three steps put 7 in twice and take 7 out
            // once, so ten of them leave 70 coins, or 70,000, in the safe.
            for (var i = 0; i < 30; i++)
                await player.Get(new ToS_SAFEBOX { move = i % 3 == 2 ? "COIN_TO_GAME" : "COIN_TO_SAFE", amount = 7 });
            // Turned into thousandths, this amount no longer fits a long; it must be refused
            // instead of wrapping round.
            await player.Refused(new ToS_SAFEBOX { move = "COIN_TO_SAFE", amount = long.MaxValue / 500 });
            Assert.Equal((9_930_000, 70_000),
                (server.Context.Accounts.Balance(player.Id, Asset.Coin), server.Context.Accounts.Balance(player.Id, Asset.CoinSafe)));
        }));
    }

    [Fact]
    public async Task ReachedLevelsArePaidOnceAtTheNextLobby()
    {
        using var server = Start();
        using var player = await new WebPlayer(server, "a").SignIn();
        // The first lobby comes before the balance is noted, so its gifts do not count as level
        // rewards.
        await player.Get(new ToS_LOBBY());
        var before = server.Context.Accounts.Balance(player.Id, Asset.Chip);
        // `Log` records plays without moving chips. Thirty plays give 300 experience, which is
        // where level 3 begins.
        server.Context.Accounts.Commit(ledger =>
        {
            for (var i = 0; i < 30; i++)
                ledger.Log(new Play(player.Id, "POKER7", "CPP10K", Asset.Chip, 1, 0));
        });
        var lobby = await player.Get(new ToS_LOBBY());
        Assert.Equal("LV:3,EXP:300,MIN:300,MAX:600", lobby.C_PlayerData!["EXP"]);
        Assert.Equal("레벨 3에 도달했습니다!\n5000만 칩을 받았습니다.", Assert.Single(lobby.C_PopupList!).text);
        Assert.Null((await player.Get(new ToS_LOBBY())).C_PopupList);
        Assert.Equal(before + 50_000_000, server.Context.Accounts.Balance(player.Id, Asset.Chip));
    }

    [Fact]
    public void StartsInAMoment()
    {
        // `Select` is lazy and `Take(3)` stops it, so servers are started only until three quick
        // starts are found, 20 at most.
        var starts = Enumerable.Range(0, 20).Select(_ =>
        {
            var watch = Stopwatch.StartNew();
            // On Linux the work is the processor time of this thread, read in nanoseconds:
            // 80,000,000 becomes 80 milliseconds. Elsewhere `Ran` gives null and the clock's time
            // is used, less zero.
            var ran = Ran();
            using (Start(options => options with { Data = data }))
                return (Work: (Ran() ?? watch.Elapsed) - (ran ?? default), Time: watch.Elapsed);
        });
        // The first ones still compile the server; on a busy machine the clock tells only of a start that sleeps.
        Assert.Equal(3, starts.Where(start => start.Work.TotalMilliseconds <= 100 && start.Time.TotalSeconds <= 5).Take(3).Count());

        // For how long this thread has had a processor. Only Linux tells it.
        static TimeSpan? Ran() => OperatingSystem.IsLinux()
            ? TimeSpan.FromMicroseconds(long.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[0]) / 1000)
            : null;
    }

    [Fact]
    public async Task WhatAnOldSessionAskedForIsNotDoneOnceAnotherDeviceHasSignedIn()
    {
        using var context = new ServerContext(new() { Content = new Content().Root });
        var handlers = new WebHandlers();
        // The handler works in two stages. While the first prepares, it opens another session for
        // the same player, as a second device would; the function it returns must then change
        // nothing.
        handlers.AddPrepared<ToS_COUPON, ToC_COUPON>((player, _, _) =>
        {
            context.Sessions.Open(player);
            return Task.FromResult<Func<WebCall, ToC_COUPON>>(call =>
            {
                call.Change(Asset.Chip, 1, "too late");
                return new();
            });
        });
        var (session, token) = context.Sessions.Open("7");
        var body = JsonSerializer.SerializeToUtf8Bytes(new ToS_COUPON { accessToken = token, seq = 1 }, WebCodec.Json);
        Assert.StartsWith("ToC_ERROR|",
            await new WebDispatcher(context, handlers).Answer(nameof(ToS_COUPON), session, body, House.Caller()));
        Assert.Equal(0, context.Accounts.Balance("7", Asset.Chip));
    }
}
