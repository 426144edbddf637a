/*
 * Plays greedy, careless and hostile players against a running server and checks that money,
 * records and other players come to no harm. Many tests use a House, with its server, a signed-in
 * player and a clock that Skip moves; Get expects a request to be accepted and Refused expects an
 * error. Others put persons straight into the rooms of a TableWorld. Run lets play go on until a
 * condition holds or the time is up. A refused request is often repeated once its reason is gone,
 * which shows that the rule and not the request was to blame.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Client;
using Client.Account;
using Microsoft.Data.Sqlite;
using Server;

namespace Tests;

/// <summary>Well-formed requests by which a player could get more than his due, or harm others.</summary>
public sealed class CheatTests
{
    [Fact]
    public void WithoutASeedNoSourceOfChanceRepeatsAnother()
    {
        using var context = new ServerContext(new() { Content = new Content().Root });
        // Next leaves out its upper bound, so these are throws of a die from 1 to 6.
        int[] Draw(Random chance) => [.. Enumerable.Range(0, 6000).Select(_ => chance.Next(1, 7))];
        var first = Draw(context.Chance("roulette"));
        Assert.NotEqual(first, Draw(context.Chance("roulette")));
        Assert.Equal([1, 2, 3, 4, 5, 6], first.Distinct().Order());
        // Each face is expected 1000 times in 6000 throws, with a standard deviation of about 29.
        // The range of 200 to either side is so wide that chance alone practically never fails the
        // test.
        Assert.All(first.CountBy(number => number), face => Assert.InRange(face.Value, 800, 1200));
    }

    [Fact]
    public void TheSafeBoxIsShutWhileAHandRuns()
    {
        using var house = new House();
        house.Sit(house.Player, "CHANNEL", "CPP10K");
        // Chips below the starting 500,000,000 show that some of them have gone into the hand.
        Assert.True(house.Run(300, () => house[Asset.Chip] < 500_000_000));
        var hide = new ToS_SAFEBOX { move = "CHIP_TO_SAFE", amount = 400_000_000 };
        Assert.Contains("진행 중인 게임", house.Refused(hide).text);
        // Experience is booked when the hand ends, so this waits for the end without looking into
        // the room.
        Assert.True(house.Run(300, () => house[Asset.Experience] > 0));
        house.Get(hide);
    }

    /// <summary>
    /// A bet binds the coins as a hand of cards does. Cancelling has to release them at once,
    /// without waiting for the end of the round.
    /// </summary>
    [Fact]
    public void ABetThatIsTakenBackOpensTheSafeBoxAgain()
    {
        using var house = new House();
        var room = house.BetAtBaccarat(house.Sit(house.Player, "CHANNEL", "BCR10"), "BCR10");
        var hide = new ToS_SAFEBOX { move = "COIN_TO_SAFE", amount = 9_990 };
        Assert.Contains("진행 중인 게임", house.Refused(hide).text);
        var own = room.Guests.First(guest => !guest.Player.IsBot);
        // The action goes straight to the room, past the connection, so it has taken effect when
        // the next line asks for the safe box.
        room.Receive(own, new() { ActionType = BaccaratActionType.Betting, ActionData = BaccaratBets.Cancel });
        house.Get(hide);
    }

    [Fact]
    public void ABetBelowTheLeastGoesBackAndTheOthersCostTheirPriceOnce()
    {
        using var house = new House();
        var before = house[Asset.Coin];
        var room = house.BetAtBaccarat(house.Sit(house.Player, "CHANNEL", "BCR100"), "BCR100");
        var own = room.Guests.First(guest => !guest.Player.IsBot);
        room.Receive(own, new() { ActionType = BaccaratActionType.Betting, ActionData = BaccaratBets.Coin(0, BaccaratBettingType.PW) });
        // Both bets are paid as soon as they are placed, 200 units in all. UnitOf turns money of
        // the table into the amount kept in the accounts.
        Assert.Equal(before - 200 * AccountPurse.UnitOf(Asset.Coin), house[Asset.Coin]);
        // Whether a bet reaches the least is settled only when betting closes. Then 100 of the 200
        // units come back, and the other 100 must not be taken a second time.
        Assert.True(house.Run(60, () => room.Step == BaccaratGameStep.NO_MORE_BET));
        Assert.Equal(before - 100 * AccountPurse.UnitOf(Asset.Coin), house[Asset.Coin]);
    }

    [Fact]
    public void CoinsAtStakeCannotBeSpentElsewhere()
    {
        using var house = new House();
        house.Sit(house.Player, "CHANNEL", "CHD1");
        // Waits until he holds cards, because only from then on are his coins bound to a hand.
        Assert.True(house.Run(300, () => HoldsCards(house)));
        var left = house[Asset.Coin];
        Assert.Contains("진행 중인 게임", house.Refused(new ToS_PLAY_ROULETTE { price = "COIN:10" }).text);
        Assert.Contains("진행 중인 게임", house.Refused(house.EnterMachine()).text);
        // The refused roulette and machine must not have cost anything either.
        Assert.Equal(left, house[Asset.Coin]);
        // His time is up: he is out of the hand, which goes on without him.
        Assert.True(house.Run(60, () => !HoldsCards(house)));
        house.Get(house.EnterMachine());
    }

    /// <summary>
    /// Tried in both directions, since cards and baccarat take their stakes in different ways.
    /// </summary>
    [Theory]
    [InlineData("CHD1", "BCR10")]
    [InlineData("BCR10", "CHD1")]
    public void TheWayToAnotherTableThatWasAskedForBeforeLeadsNowhereOnceMoneyIsAtStake(string here, string there)
    {
        using var house = new House();
        var link = house.Sit(house.Player, "CHANNEL", here);
        // The address and key are handed out while nothing is at stake yet, so this request is
        // rightly accepted. The table has to ask again when the key is used.
        var way = house.Get(new ToS_ENTER_GAME { type = "CHANNEL", data = there }).connectGame!;
        // Either way money is at stake from here on: by a bet at baccarat, or by the first cards
        // dealt.
        if (here == "BCR10") house.BetAtBaccarat(link, here);
        else Assert.True(house.Run(300, () => HoldsCards(house)));
        var heard = new ConcurrentQueue<SocketMessage>();
        house.Connect(house.Player, SocketDialect.Game, IPEndPoint.Parse($"{way.host}:{way.port}"), way.key!, heard);
        // The refusal must be the very first message, so that he never gets to see the other
        // table.
        Assert.Contains("진행 중인 게임", Assert.IsType<GS2C_NOTI_ERROR>(heard.First()).Message);
    }

    /// <summary>
    /// An account that vanished in the middle of a hand would be written to again when the hand
    /// ends. Deletion therefore has to wait for the end, even for a player who is already out of
    /// the hand.
    /// </summary>
    [Theory]
    [InlineData("CHD1")]
    [InlineData("BCR10")]
    public void WhoDeletesHimselfLeavesNothingAtATable(string table)
    {
        using var house = new House();
        var link = house.Sit(house.Player, "CHANNEL", table);
        if (table == "BCR10") house.BetAtBaccarat(link, table);
        else
        {
            Assert.True(house.Run(300, () => HoldsCards(house)));
            // He has given up, and the hand is noted in his books when it ends.
            Assert.True(house.Run(60, () => !HoldsCards(house)));
        }
        // At cards he no longer holds any, but the hand goes on without him and is still to be
        // booked.
        Assert.Contains("진행 중인 게임", house.Refused(new ToS_DELETE_ACCOUNT()).text);
        Assert.True(house.Run(300, () => house[Asset.Experience] > 0));
        house.Get(new ToS_DELETE_ACCOUNT());
        // Gives the table time for anything it might still book, so that a late entry under the
        // deleted player's id would be found below.
        house.Run(60);
        Assert.Equal((0, 0), (house[Asset.Coin], house[Asset.Experience]));
        Assert.Empty(house.Accounts.Commit(ledger => ledger.Plays(new() { Player = house.Player.Id })));
    }

    /// <summary>The table hears a moment later that his line was closed.</summary>
    [Fact]
    public void WhoHasJustDeletedHimselfIsNotHelpedAsARuinedPlayer()
    {
        using var world = new TableWorld();
        world.HelpTheRuined();
        var channel = world.Channel("COB1");
        var person = world.Person("p", channel, new(1));
        // He must be seated before his account is forgotten, for only then does the table still
        // know him when it renews itself.
        person.Enter(new(channel, New: true));
        world.Accounts.Commit(ledger => ledger.Forget("p"));
        // With help for the ruined switched on, a balance of 0 at the table would bring him coins.
        // For a deleted player that would create the account anew.
        person.Room!.Renew();
        Assert.Equal(0, world.Accounts.Balance("p", Asset.Coin));
    }

    [Fact]
    public void WhoSignsInElsewhereIsNotPlayedForHere()
    {
        using var house = new House();
        var link = house.Sit(house.Player, "CHANNEL", "BCR10");
        // The same name gives the same id: this is a second sign-in of the player who already sits
        // at the first connection, not another person.
        Assert.Equal(house.Player.Id, house.Join("민수").Id);
        link.Send(new C2GS_BACCARAT_ROOM_ACTION { Action = RoomActionType.EnterRoom, EnterRoomId = house.Rooms.Baccarat.All[0].Setup.Id });
        // The old connection is closed instead of being obeyed. The wait is needed because the
        // message is handled on another thread.
        house.Await(() => !link.Connected);
        Assert.DoesNotContain(house.Rooms.Baccarat.All.SelectMany(room => room.Guests), guest => guest.Player.Id == house.Player.Id);
    }

    [Fact]
    public void WhoHasEverythingInAHandIsNotRuined()
    {
        using var house = new House();
        // Goes to the lobby once beforehand, so that whatever a first visit brings is already in
        // the chips that are staked next.
        house.Lobby();
        house.Accounts.Commit(ledger => ledger.Stake("hand", house.Player.Id, Asset.Chip, ledger[house.Player.Id, Asset.Chip]));
        house.Lobby();
        // The balance is 0 only because all of it is staked. Help given on the second visit would
        // show here as a sum above 0.
        Assert.Equal(0, house[Asset.Chip]);
    }

    [Fact]
    public void AFriendRoomIsNotFoundByTrying()
    {
        using var house = new House();
        house.Sit(house.Player, "CHANNEL", "CPPFR");
        var number = $"{house.Rooms.Rooms.Single(room => room.Setup.Kind == RoomKind.Friend).Setup.Number}";
        var stranger = house.Join("훼방꾼");
        // Sends 0, -1 and so on to -9, which are no numbers of rooms. Ten wrong tries use up what
        // a stranger has within a minute.
        for (var tried = 0; tried < 10; tried++)
            Assert.IsType<ToC_ERROR>(house.Send(new ToS_ENTER_GAME { type = "FRIEND", data = $"{-tried}" }, stranger));
        // Now even the right number is refused. If it were let in, the limit would not stop
        // anybody from counting on.
        Assert.IsType<ToC_ERROR>(house.Send(new ToS_ENTER_GAME { type = "FRIEND", data = number }, stranger));
        // After the minute the right number works, so the ten tries kept him out only for a time.
        house.Skip(House.Minute);
        // Nor does any other room open by its number, which is no secret.
        var common = house.Rooms.Rooms.First(room => room.Setup.Channel.ID == "CPP10K").Setup;
        // D5 fills the number up to five digits, so the refusal cannot come from its being too
        // short.
        Assert.IsType<ToC_ERROR>(house.Send(new ToS_ENTER_GAME { type = "FRIEND", data = $"{common.Number:D5}" }, stranger));
        house.Get(new ToS_ENTER_GAME { type = "FRIEND", data = number }, stranger);
    }

    [Fact]
    public void AGuestCountsOnceHeHasPlayed()
    {
        using var house = new House();
        var host = house.Join("지영");
        string Count() => house.Get(new ToS_LOBBY(), host).C_EventData![Consts.EVT_LINKEDINVITE]["COUNT"];
        // Writes null over his "invited" record, so that he can still be counted as somebody's
        // guest.
        house.Accounts.Commit(ledger => ledger.Write<object>(house.Player.Id, "invited", null));
        // The link brings its gift once, however often he follows it.
        for (var start = 0; start < 2; start++) house.Get(new ToS_INIT { initParams = new() { ["LINKED_KEY"] = host.Id } });
        Assert.Single(house.Get(new ToS_MESSAGE_DATA()).messages!.Values, mail => mail.text == "지영님의 초대 환영 선물");
        // The count stays 0 before each of the ten rounds and becomes 1 only after the tenth. To
        // follow the link or to visit the lobby is not enough.
        for (var round = 0; round < 10; round++)
        {
            house.Lobby();
            Assert.Equal("0", Count());
            house.Round(Asset.Chip, 1, 1);
        }
        house.Lobby();
        house.Lobby();
        Assert.Equal("1", Count());
    }

    /// <summary>
    /// Puts the clock forward and back again. A return by one or two days adds no new day, so the
    /// count stays at 2, while a return by 400 days counts as a third.
    /// </summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 2)]
    [InlineData(400, 3)]
    public void ADayThatComesAgainBringsNothing(int ahead, int days)
    {
        using var house = new House();
        var free = House.Order("NORMAL_FREE");
        string Visit()
        {
            var attendance = house.Lobby().C_EventData!["EVT_ATTENDANCE"];
            // The popup and the free gift have to agree: where the lobby offers no popup, asking
            // for the gift must fail.
            if (attendance["POPUP"] == "Y") house.Get(free);
            else house.Refused(free);
            // The campaign does not begin in another year.
            Assert.InRange(int.Parse(house.Lobby().C_EventData!["EVT_SPECIALREWARD"]["LEFTSEC"]), 1, 16 * House.Day);
            return attendance["DAYS"];
        }
        Assert.Equal("1", Visit());
        house.Skip(ahead * House.Day);
        Assert.Equal("2", Visit());
        house.Skip(-ahead * House.Day);
        Assert.Equal($"{days}", Visit());
    }

    [Fact]
    public void OnlySoManyNewPlayersComeWithinAMinute()
    {
        using var house = new House(options => options with { NewPlayersAMinute = 10 });
        ToS_AUTH Auth(int name) => new() { idpCode = "T", authToken = $"dev:손님{name}" };
        // The house's own player is the first of ten newcomers, so nine more fill the minute and
        // the tenth name is refused.
        for (var name = 1; name < 10; name++) house.Get(Auth(name));
        house.Refused(Auth(10));
        // Someone who is already known is no newcomer and gets in although the minute is full.
        house.Get(Auth(9));
        // The sign-in page of a provider draws on the same allowance, so the limit cannot be
        // passed by taking that way.
        Assert.Equal(HttpStatusCode.TooManyRequests, Web.Tokens(house.Server, "naver", "손님", SecretStore.NewSecret()).Status);
        house.Skip(House.Minute);
        house.Get(Auth(10));
    }

    [Fact]
    public void WhoDeletesHimselfIsNewAgainAndForgottenByAll()
    {
        using var house = new House(options => options with { NewPlayersAMinute = 10 });
        var deletions = 0;
        // Each turn makes the account, asks for friendship and deletes it again. The bound of 20
        // ends the loop if no sign-in is ever refused.
        for (; deletions < 20 && house.Send(new ToS_AUTH { idpCode = "T", authToken = "dev:훼방꾼" }) is ToC_AUTH; deletions++)
        {
            var pest = house.Join("훼방꾼");
            house.Get(new ToS_FRIEND_ACTION { action = "REQUEST", targetId = house.Player.Id }, pest);
            house.Get(new ToS_DELETE_ACCOUNT(), pest);
            var book = house.Accounts.Commit(ledger => ledger.Read<FriendBook>(house.Player.Id, FriendBook.Name));
            // The other player's friend book must lose the entry too, or each new account would
            // leave one behind there.
            Assert.DoesNotContain(pest.Id, book.Status);
        }
        // The house's player took one of the ten places, and a deleted account does not give its
        // place back, which leaves nine.
        Assert.Equal(9, deletions);
    }

    /// <summary>
    /// Newcomers are counted for each user of the machine. User 1001 fills his ten places and is
    /// refused the next, while 1002 still makes a new account.
    /// </summary>
    [Fact]
    public void OneUserOfTheMachineKeepsNobodyElseOut()
    {
        using var house = new House(options => options with { NewPlayersAMinute = 10 });
        WebPlayer pest = house.Stranger("1001"), guest = house.Stranger("1002");
        static ToS_AUTH Auth(int name) => new() { idpCode = "T", authToken = $"dev:손님{name}" };
        for (var name = 0; name < 10; name++) house.Get(Auth(name), pest);
        Assert.IsType<ToC_ERROR>(house.Send(Auth(10), pest));
        house.Get(Auth(10), guest);
    }

    [Fact]
    public async Task TheManyAccountsOfOneUserKeepNobodyElseWaiting()
    {
        using var house = new House();
        var guest = await house.Stranger("1002", "지영").SignIn();
        var crowd = await Task.WhenAll(Enumerable.Range(0, 50).Select(i => house.Stranger("1001", $"손님{i}").SignIn()));
        // Returns once the request stands in the line.
        Task Ask(WebPlayer player, string user)
        {
            // The request goes straight to the dispatcher, with the user as its caller. The line
            // can thus tell that fifty players belong to one user.
            var request = new ToS_FRIEND_ACTION { action = "REQUEST", targetId = house.Player.Id, accessToken = player.Token, seq = 2 };
            var body = JsonSerializer.SerializeToUtf8Bytes(request, WebCodec.Json);
            return house.Server.Dispatcher.Answer(nameof(ToS_FRIEND_ACTION), player.Session, body, House.Caller(user));
        }

        using CountdownEvent taken = new(2);
        using ManualResetEventSlim open = new(), end = new();
        // One of the two places stays taken to the end: two at once would race for the accounts, and keep no order there.
        foreach (var gate in new[] { open, end })
        {
            new Thread(() => house.Server.Context.Requests.Run(House.Caller("first"), () =>
            {
                taken.Signal();
                gate.Wait();
                return true;
            })).Start();
        }
        // Both places must be taken before the first request comes, or some would be served at
        // once and no line would form.
        taken.Wait();
        // All fifty requests of the one user stand in the line before the guest's single one.
        // Served in order of arrival he would come fifty-first.
        var waiting = crowd.Select(player => Ask(player, "1001")).ToList();
        waiting.Add(Ask(guest, "1002"));
        open.Set();
        await Task.WhenAll(waiting);
        // Only now may the second place be freed. Left shut, this gate would hold its thread in
        // the server for ever.
        end.Set();
        var served = house.Accounts.Commit(ledger => ledger.Read<FriendBook>(house.Player.Id, FriendBook.Name)).Status.Keys.ToList();
        // The order of entries in the friend book shows who was served when. At most ten of the
        // fifty may have come before the guest.
        Assert.InRange(served.IndexOf(guest.Id), 0, 10);
    }

    /// <summary>The accounts serve one at a time: what one player reads there keeps the others waiting.</summary>
    [Fact]
    public void WhoeverAsksOnAndOnWhereHisFriendsAreHasTheirAccountsOpenedOnce()
    {
        using var house = new House();
        var heard = new ConcurrentQueue<SocketMessage>();
        var init = house.Get(new ToS_INIT());
        var link = house.Connect(house.Player, SocketDialect.Communication, IPEndPoint.Parse(init.commSvrAddr!), init.commSvrKey!, heard);
        house.Accounts.Commit(ledger =>
        {
            // To read so long a record takes as much time as those of many friends.
            ledger.Write("1", "profile", new Profile { Costumes = [.. Enumerable.Range(0, 500_000).Select(i => $"{i}")] });
            // Makes that player a friend, so that his long record belongs to the answer to each
            // question.
            ledger.Write(house.Player.Id, FriendBook.Name, new FriendBook { Status = { ["1"] = "FRIEND" } });
        });
        for (var asked = 0; asked < 190; asked++) link.Send(new C2CS_GET_FRIEND_STATUS());
        // Reading 500,000 costumes anew for each of 190 questions would not be done in ten
        // seconds. The answers come in time only if the record is opened once and its result kept.
        Assert.True(SpinWait.SpinUntil(() => heard.OfType<CS2C_GET_FRIEND_STATUS>().Count() == 190, 10_000));
    }

    [Fact]
    public void StrangersLeaveNoRecords()
    {
        var data = Directory.CreateTempSubdirectory().FullName;
        using (var house = new House(options => options with { Data = data }))
        {
            long Records()
            {
                // Counts past the server, over a connection of its own. Without pooling the file
                // is released at once, so the folder can be deleted at the end.
                using var database = new SqliteConnection($"Data Source={Path.Combine(data, "accounts.db")};Pooling=False");
                database.Open();
                using var count = database.CreateCommand();
                count.CommandText = "SELECT COUNT(*) FROM record";
                return (long)count.ExecuteScalar()!;
            }
            string Link(string page) =>
                $"{house.Server.Address}link/?link={Uri.EscapeDataString(house.Server.Address + page)}";
            Web.Answer Shorten(string page) => Web.Post(house.Server.Address + "link/shorten", ("longDynamicLink", Link(page)));
            string invitation = $"pages/invite?code={house.Player.Id}", link = Shorten(invitation).Text;
            // Counted after the first invitation was shortened, because that one may leave a
            // record. Nothing that follows may add another.
            var before = Records();
            Web.Post(house.Server.Address + "push/register", ("token", ""));
            house.Refused(new ToS_AUTH { idpCode = "P", providerId = "nobody99", authToken = new('0', 104) });
            Assert.Equal(HttpStatusCode.BadRequest, Shorten("pages/terms?code=1").Status);
            Assert.Equal(HttpStatusCode.BadRequest, Shorten("pages/invite?code=1").Status);
            // An added parameter must not make a new link, or one player could fill the records
            // with variants of a single invitation.
            Assert.Equal(link, Shorten(invitation + "&more=1").Text);
            Assert.Equal(before, Records());
        }
        // The house has to be closed before this, since its server keeps the accounts in the
        // folder open.
        Directory.Delete(data, true);
    }

    [Fact]
    public void NobodyTurnsAnInvitationToHimself()
    {
        using var house = new House();
        string Shorten(string more)
        {
            var page = $"{house.Server.Address}pages/invite?code={house.Player.Id}{more}";
            var link = $"{house.Server.Address}link/?link={Uri.EscapeDataString(page)}";
            return Web.Post(house.Server.Address + "link/shorten", ("longDynamicLink", link)).Text;
        }
        var link = Shorten("");
        // Three ways to slip in another code: behind a fragment, under a second name, and with the
        // letter c written as %63. None may change where the link that was already given out
        // leads.
        foreach (var more in new[] { "#&code=7", "&QRV_INST_REFER=7", "&x=&%63ode=7" }) Shorten(more);
        Assert.Equal($"{house.Server.Address}pages/invite?code={house.Player.Id}", Web.Get(link).Location);
    }

    [Fact]
    public void NobodyFillsTheServerWithSignInsAndChecks()
    {
        using var house = new House(options => options with { NewPlayersAMinute = 10 });
        string secret = SecretStore.NewSecret(), refresh = "";
        // Signs in and refreshes twenty times each. Neither is refused here, but older tokens have
        // to make room for newer ones.
        for (var i = 0; i < 20; i++) refresh = Web.Tokens(house.Server, "naver", "손님", secret)["refresh_token"];
        for (var i = 0; i < 20; i++)
            Web.Post(house.Server.Address + "provider/naver/token", ("grant_type", "refresh_token"), ("refresh_token", refresh));
        // Ten sign-ins, each with its latest token.
        Assert.Equal(20, house.Accounts.Commit(ledger => ledger.Players("token").Count));
        // The first ten requests each lead to a check of age. The eleventh is refused for another
        // reason, so no further check is begun.
        for (var i = 0; i < 10; i++) Assert.Equal("VERIFYADULT", house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT()).type);
        Assert.NotEqual("VERIFYADULT", house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT()).type);
    }

    /// <summary>
    /// Wrong passwords are counted for each device, not for the account alone. Seven from elsewhere
    /// shut out that device even with the right password, while the owner's device still gets in.
    /// </summary>
    [Fact]
    public void WhoGuessesAPasswordDoesNotKeepItsOwnerOut()
    {
        using var house = new House();
        SignInTests.Join(house);
        ToS_AUTH From(string device, string password)
        {
            var auth = SignInTests.Own(password);
            auth.adid = device;
            return auth;
        }
        // The owner's device signs in first, so that it is known before the guessing begins.
        house.Get(From("home", SignInTests.Password));
        for (var i = 0; i < 7; i++) house.Refused(From("elsewhere", "wrong123"));
        house.Refused(From("elsewhere", SignInTests.Password));
        house.Get(From("home", SignInTests.Password));
        // Being known does not free a device from the limit: after seven mistakes of its own it is
        // shut out as well.
        for (var i = 0; i < 7; i++) house.Refused(From("home", "wrong123"));
        house.Refused(From("home", SignInTests.Password));
    }

    /// <summary>Ends a server and starts another one at its address.</summary>
    private static LocalServer Succeed(LocalServer server, string? data)
    {
        // The old server must have given up its port before the new one can listen there. With the
        // same data folder the accounts live on, but sessions do not.
        server.Dispose();
        return LocalServer.Start(new() { Content = new Content().Root, Data = data, Port = new Uri(server.Address).Port });
    }

    [Fact]
    public async Task WhatAPlayerTellsWhoeverTookAStoppedServersPlaceOpensNothing()
    {
        var data = Directory.CreateTempSubdirectory().FullName;
        var server = LocalServer.Start(new() { Content = new Content().Root, Data = data });
        using var game = new Played(server);
        game.Open().SignInWith("btn_google", "민수");
        var player = game.Arrive();
        game.CloseAll();
        // Takes over session and token just as the player's client sent them. The high Seq keeps
        // his requests ahead of those the player has already made.
        using var thief = new WebPlayer(server.Address, "")
        {
            Session = game.Store.authData.sessionId, Token = game.Store.authData.accessToken, Seq = 1000,
        };
        server = Succeed(server, data);
        // The accounts are the same as before, so only the ended session can keep this request
        // from deleting the player.
        await thief.Refused(new ToS_DELETE_ACCOUNT());

        // Whom he listened to reads once that he must come in again.
        game.Press("btn_inbox");
        game.Until(() => game.Sight.Shows("접속이 만료되었습니다. 다시 접속해 주세요."));
        game.Tap("btn_cancel");
        // The player loses nothing but his session: signing in again leads to the same account.
        Assert.Equal(player, game.Arrive());
        server.Dispose();
        Directory.Delete(data, true);
    }

    [Fact]
    public void WhoPlaysOnAStrangersServerBringsNoneOfItsTextsHome()
    {
        using var stranger = new House();
        using var game = new Played();
        var own = game.Server.Context.AssetUrl;
        // Sends the client to the stranger's server first, over a line on which the test can
        // change the answers.
        game.App.Provide(new ClientOptions { LobbyAddress = stranger.Server.Address, Transport = game.Line });
        // He says that they lie where the own server has its texts.
        game.Line.Change(answer => answer.Replace(stranger.Server.Context.AssetUrl, own), nameof(ToS_AUTH));
        // Marks the stranger's texts, so that they can be told from the own ones: wherever these
        // have {0}, his have {9}.
        game.Line.Change(texts => texts.Replace("{0}", "{9}"), LocalizingManager.csvFilename);
        game.SignIn();
        // After the restart the client uses its own server again. What it stored under that
        // address must not be the marked texts.
        game.Restart();
        game.Open().SignInWith("btn_google", "민수");
        game.Arrive();
        game.Do(() => Assert.Contains("{0}", LocalizingManager.GetStr("signin_title")));
    }

    [Fact]
    public void NobodyFillsTheMemoryWithLongTexts()
    {
        using var house = new House(options => options with { Developer = true });
        // Looks for the longest example that the machines offer, because the limit on a request
        // must still let this one through.
        var longest = SlotCatalogue.Machines.SelectMany(entry => new SlotMachines().Find(entry.Id)!.Theme.Examples.Values)
            .Select(example => SlotJson.Write(example.Layers())).MaxBy(layers => layers.Length)!;
        var spin = house.EnterMachine();
        spin.options!["cheatKey"] = longest;
        // Two bounds around the limit: the longest useful request is accepted, and one of 17,000
        // characters is refused for its size.
        house.Get(spin);
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge,
            Web.Send(new(HttpMethod.Post, house.Server.Address + "ToS_LOBBY") { Content = new StringContent(new('x', 17_000)) }).Status);

        using var played = LocalServerTests.Start(options => options with { TestSignIn = false });
        Assert.Equal(HttpStatusCode.NotFound, Web.Get(played.Address + "provider/google/authorize").Status);
    }

    /// <summary>
    /// Beyond the limit a caller's oldest connection is closed to make room. Whoever opens too many
    /// thus harms himself and not the guest, who came before all of them.
    /// </summary>
    [Theory]
    [InlineData(false, LocalServer.MostLines)]
    [InlineData(true, SocketServer.MostStrangers)]
    public void WhoOpensConnectionsWithoutEndLosesHisOwn(bool toTables, int most)
    {
        using var house = new House();
        // The tables have a door of their own, apart from that for web requests, and each has its
        // own limit.
        var door = toTables ? house.Server.Context.GameServer.Address : IPEndPoint.Parse(new Uri(house.Server.Address).Authority);
        using var guest = house.Dial("guest", door);
        var lines = Enumerable.Range(0, most + 10).Select(_ => house.Dial("pest", door)).ToList();
        // A closed connection counts as readable, so Poll shows the end of the first line. It
        // waits up to twenty seconds for that, and the other two are merely looked at.
        Assert.True(lines[0].Poll(20_000_000, SelectMode.SelectRead));
        Assert.False(lines[^1].Poll(0, SelectMode.SelectRead));
        Assert.False(guest.Poll(0, SelectMode.SelectRead));
        lines.ForEach(line => line.Dispose());
    }

    [Fact]
    public void BrokenRequestsCostNeitherRoomNorALineEach()
    {
        using var house = new House();
        for (var i = 0; i < 100; i++)
        {
            // The form ends without its closing boundary, so it cannot be read to its end.
            var body = new StringContent("--x\r\nContent-Disposition: form-data; name=\"token\"\r\n\r\nbroken off");
            body.Headers.ContentType = new("multipart/form-data") { Parameters = { new("boundary", "x") } };
            var answer = Web.Send(new(HttpMethod.Post, house.Server.Address + "push/register") { Content = body });
            Assert.Equal(HttpStatusCode.BadRequest, answer.Status);
        }
        // A hundred equal mistakes leave one line in the log, or anybody could fill it from
        // outside.
        Assert.Single(house.Log);

        using var stranger = new TcpClient();
        stranger.Connect(house.Server.Context.GameServer.Address);
        stranger.GetStream().Write([0xFF, 0xFF, 1, 0]);
        // The table server hangs up on these bytes by itself. Again the end of the connection is
        // seen as something to read.
        house.Await(() => stranger.Client.Poll(0, SelectMode.SelectRead));
    }

    [Fact]
    public void ManyMistakesOfClientsHideNoFaultOfTheServer()
    {
        var lines = new List<string>();
        var log = new ServerLog(TimeProvider.System, lines.Add);
        void Try(Action deed)
        {
            // The exception is really thrown and not just made, so that its text has the stack
            // trace a fault of the server would have.
            try { deed(); }
            catch (Exception error) { log.Write($"{"ToS_LOBBY"}: {error}"); }
        }
        for (var i = 0; i < 5; i++)
        {
            log.Write($"{"push"}: {"a form that breaks off"}");
            Try(() => throw new InvalidOperationException("one fault"));
            Try(() => throw new InvalidOperationException("another"));
        }
        // Fifteen writes make three lines: one for the broken form and one for each fault. That
        // both faults come from the same request must not merge them, or the second would go
        // unseen.
        Assert.Equal(3, lines.Count);
    }

    [Fact]
    public void NobodyIsBuriedUnderFriendRequests()
    {
        using var house = new House();
        var ask = new ToS_FRIEND_ACTION { action = "REQUEST", targetId = house.Player.Id };
        // Each request comes from another sender, so a limit on the sender would not help. The one
        // who receives them can have only so many open, and at the latest the hundred and first
        // fails.
        Assert.Contains(Enumerable.Range(0, 101), i => house.Send(ask, house.Join($"손님{i}")) is ToC_ERROR);
    }

    [Fact]
    public void WhoAsksWithoutAPauseIsKeptWaiting()
    {
        using var house = new House(options => options with { Paced = true });
        // The start of the session was the first of fifty.
        for (var i = 1; i < 50; i++) house.Get(new ToS_ROOM_DATA());
        // Runs as a task of its own, because the answer is held back until the clock moves, and
        // only this thread moves it.
        var next = Task.Run(() => house.Player.Send(new ToS_ROOM_DATA()));
        // Time stands still in the house, so no real waiting lets the request through. After one
        // second on its clock it is answered, not refused.
        Assert.False(SpinWait.SpinUntil(() => next.IsCompleted, 300));
        house.Skip(1);
        Assert.True(SpinWait.SpinUntil(() => next.IsCompleted, 20_000));
    }

    [Fact]
    public void NobodySpinsFasterThanTheButton()
    {
        using var house = new House(options => options with { Paced = true });
        var spin = house.EnterMachine();
        // Twenty spins may come at once, and the next is refused. A second later there is room for
        // two more, which shows both the reserve and how fast it fills again.
        for (var i = 0; i < 20; i++) house.Get(spin);
        house.Refused(spin);
        house.Skip(1);
        for (var i = 0; i < 2; i++) house.Get(spin);
        house.Refused(spin);
    }

    [Fact]
    public void ADeveloperSpinsAsFastAsHeLetsTimeRun()
    {
        using var house = new House(options => options with { Paced = true, Developer = true });
        var spin = house.EnterMachine();
        // The clock is not moved at all, yet a hundred spins pass, five times what others have at
        // once. As a task they can be given up after twenty seconds should one be kept waiting.
        var spins = Task.Run(() => { for (var i = 0; i < 100; i++) house.Get(spin); });
        Assert.True(SpinWait.SpinUntil(() => spins.IsCompletedSuccessfully, 20_000));
    }

    [Fact]
    public void ANicknameIsSeenAndOnesOwn()
    {
        using var house = new House();
        house.Join("지영");
        house.Join("닭과장");
        ToS_CHANGE_SETTING Name(string name) => new() { changeSettingData = new() { ["NICKNAME"] = name } };
        // Names that look alike count as the same: with an invisible or plain space, in single
        // letters, or in decomposed and halfwidth form. The last three belong to nobody who joined
        // here and are taken all the same.
        string[] taken =
        [
            "지영", "지\u200b영", "지 영", "ㅈㅣㅇㅕㅇ", "\u110C\u1175\u110B\u1167\u11BC", "닭ㄱㅗㅏ장", "ㄷㅏㄹㄱ과장",
            "운영자", "\uFFB7\uFFD3\uFFA4\uFFB7\uFFCA\uFFB7\uFFB8\uFFC2", "콜콜콜",
        ];
        foreach (var name in taken) Assert.Contains("이미 사용", house.Refused(Name(name)).text);
        // These characters cannot be seen, so the name would look empty.
        foreach (var name in new[] { "\u200b\u200b\u200b", "\u3164\u3164" }) house.Refused(Name(name));
        Assert.Contains("쓸 수 없는 글자", house.Refused(Name("漢字")).text);
        // Signing in with a name that cannot be used does not fail. The player gets a made-up one,
        // while a change of name is refused.
        Assert.StartsWith("플레이어", house.Get(new ToS_LOBBY(), house.Join("漢字")).C_SettingData!["NICKNAME"]);
        // Only the case differs between the last two. His own name must not count as taken when he
        // merely writes it another way.
        foreach (var name in new[] { "민수", "Minsu", "MINSU" }) house.Get(Name(name));
        house.Join("Luna");
        // Fullwidth letters are compared as plain ones and without regard to case, so this is
        // Luna's name.
        house.Refused(Name("ＬＵＮＡ"));
        Assert.Equal("지영", house.Get(new ToS_FRIEND_SEARCH { searchNick = "지영" }).searchList!.Values.Single().nickname);
    }

    [Fact]
    public void NobodyPlaysCardsAndBaccaratAtOnce()
    {
        using var house = new House();
        house.Sit(house.Player, "CHANNEL", "CPP10K");
        Assert.True(house.Run(300, () => house[Asset.Chip] < 500_000_000));
        // Asking for baccarat during a hand is no error here: he is led back to the table where
        // his chips are.
        Assert.Equal("CPP10K", house.Get(new ToS_ENTER_GAME { type = "Baccarat", data = "Normal" }).connectGame!.chnl);

        using var other = new House();
        var room = other.BetAtBaccarat(other.Sit(other.Player, "CHANNEL", "BCR10"), "BCR10");
        // Once betting is closed the bet is certainly at stake. Cards are refused until the round
        // is over and the table is ready for the next.
        Assert.True(other.Run(60, () => room.Step == BaccaratGameStep.NO_MORE_BET));
        var cards = new ToS_ENTER_GAME { type = "CHANNEL", data = "CPP10K" };
        Assert.Contains("진행 중인 게임", other.Refused(cards).text);
        Assert.True(other.Run(60, () => room.Step == BaccaratGameStep.READY));
        other.Get(cards);
    }

    [Fact]
    public void WhoFloodsATableIsClosedAndTheOthersStay()
    {
        using var house = new House();
        var heard = new ConcurrentQueue<SocketMessage>();
        var calm = house.Sit(house.Player, "CHANNEL", "CPPFR", heard);
        // The friend room's number is taken from what its host was told on entering, so that the
        // second player comes to the same table.
        var room = $"{heard.OfType<GS2C_ENTER_GAME>().First().GameRoomInfo!.RoomIdx}";
        var flood = house.Sit(house.Join("훼방꾼"), "FRIEND", room);
        for (var i = 0; i < 1500; i++) flood.Send(new C2GS_ACTION { Action = ActionType.CancelExitGame });
        house.Await(() => heard.OfType<GS2C_NOTI_PLAYER_EXIT>().Any());
        Assert.True(calm.Connected);
        // At least a hundred messages show that the flood did reach the table. The upper bound
        // shows that it was cut off soon after the number of frames allowed at once.
        Assert.InRange(heard.Count, 100, SocketServer.FramesAtOnce + 20);
    }

    /// <summary>
    /// Losses are counted for the player and not for the table. The round is booked outside the
    /// room, yet the room sends him away, and no other table for chips takes him.
    /// </summary>
    [Fact]
    public void TheLossLimitHoldsFromAnotherRoomAndBetweenHands()
    {
        using var house = new House();
        house[Asset.Chip] = 200_000_000_000;
        var heard = new ConcurrentQueue<SocketMessage>();
        house.Sit(house.Player, "CHANNEL", "CPP1M", heard);
        house.Round(Asset.Chip, 101_000_000_000, 0);
        // Waits until only bots are left at the tables. The message that tells him the reason may
        // arrive a little later.
        Assert.True(house.Run(600, () => house.Rooms.Rooms.All(room => room.Players.All(player => player.IsBot))));
        house.Await(() => heard.OfType<GS2C_NOTI_PLAYER_EXIT>().Any(exit => exit.Message?.Message?.Contains("손실 한도") == true));

        // A table for coins still takes him: the limit shuts only those where chips are played
        // for.
        house.Sit(house.Player, "CHANNEL", "CHD1");
        var refusal = house.Refused(new ToS_ENTER_GAME { type = "CHANNEL", data = "CPPVS" });
        Assert.Contains("손실 한도", refusal.text);
        Assert.EndsWith("pages/terms", house.Get(new ToS_COLLABOLINK { code = refusal.link }).linkUrl);
        // Six hours end the pause. One more lost chip must not shut the tables again, as it would
        // if the old loss still counted.
        house.Skip(6 * House.Hour);
        // What he lost before the pause is forgotten.
        house.Round(Asset.Chip, 1, 0);
        house.Get(new ToS_ENTER_GAME { type = "CHANNEL", data = "CPPVS" });
    }

    [Fact]
    public void NeitherMidnightNorALowerLimitOpensTheTablesAgain()
    {
        using var house = new House();
        var table = new ToS_ENTER_GAME { type = "CHANNEL", data = "CPPVS" };
        house[Asset.Chip] = 200_000_000_000;
        // The loss falls 15 hours 59 minutes after the start and the next request 2 minutes later,
        // so that midnight lies between them.
        house.Skip(15 * House.Hour + 59 * House.Minute);
        house.Round(Asset.Chip, 101_000_000_000, 0);
        house.Skip(2 * House.Minute);
        house.Refused(table);
        house.Skip(6 * House.Hour);
        // A loss of 2 billion is far less than the first one and does not shut the table: seven
        // hours later it is open.
        house.Round(Asset.Chip, 2_000_000_000, 0);
        house.Skip(7 * House.Hour);
        house.Get(table);
        // A change of the limit is refused until the player has passed a check. Web.Pass does this
        // with what the refusal brought.
        Web.Pass(house.Refused(new ToS_LOSSLIMIT_SETTING { action = "RESULT" }));
        house.Get(new ToS_LOSSLIMIT_SETTING { action = "CHANGE", limitType = "10", blockHour = "6" });
        // Nothing was lost since the table last opened. The lower limit looks at earlier losses
        // and begins a pause at once, which then lasts its full six hours.
        house.Refused(table);
        house.Skip(6 * House.Hour);
        house.Get(table);
    }

    [Fact]
    public void MoneyThatWasNeverAtRiskEarnsNothing()
    {
        using var world = new TableWorld();
        var channel = world.Channel("CHD10");
        var people = Enumerable.Range(0, 2).Select(i => world.Person($"p{i}", channel, new(1))).ToArray();
        people[0].Enter(new(channel, New: true, Seats: 2, Options: "N"));
        people[1].Enter(new(channel, people[0].Room!.Setup.Id));
        // They do not answer by themselves, so the test decides for the first, and the other lets
        // his time run out.
        foreach (var person in people) person.Awake = false;
        Assert.True(world.Run(() => people[0].Heard.Any(message => message is GS2C_READY_BETTING), seconds: 60));
        // Both get the message, but only the one whose turn it is finds choices in it.
        var first = people.Single(person => person.Last<GS2C_READY_BETTING>().Bettings.Length > 0);
        var turn = first.Last<GS2C_READY_BETTING>();
        first.Answer(new C2GS_BETTING { Betting = BettingType.Max, GameStep = turn.GameStep, BettingRound = turn.BettingRound });
        Assert.True(world.Run(() => people[0].Heard.Any(message => message is GS2C_NOTI_GAME_END), seconds: 60));
        var plays = world.Accounts.Commit(ledger => ledger.Plays(new()));
        // Both put in the base stake and the big blind.
        Assert.Equal([30 * AccountPurse.UnitOf(Asset.Coin)], plays.Select(play => play.Bet).Distinct());
        // The big bet was never answered, so most of it went back. It must neither count as a bet
        // nor earn rakeback, or two friends could earn by raising and folding.
        Assert.Equal(0, people.Sum(person => world.Accounts.Balance(person.Player, Asset.Rakeback)));
    }

    [Fact]
    public void OnlyWhatTheHouseHasMatchedEarnsRakeback()
    {
        using var world = new TableWorld();
        var channel = world.Channel("CHD10");
        var people = Enumerable.Range(0, 2).Select(i => world.Person($"p{i}", channel, new(i))).ToArray();
        people[0].Enter(new(channel, New: true, Seats: 6, Options: "N"));
        var room = people[0].Room!;
        people[1].Enter(new(channel, room.Setup.Id));
        long earned = 0, staked = 0;
        room.Dealer.Settled += hand =>
        {
            // The most that any one bot has put in and did not get back. Without a bot in the hand
            // this is 0 and nobody earns anything.
            var matched = hand.Seats.Where(seat => seat.Purse is BotPurse).Select(seat => seat.TotalMoney - seat.Uncalled).DefaultIfEmpty().Max();
            foreach (var seat in hand.Seats.Where(seat => seat.Purse is AccountPurse))
            {
                staked += seat.TotalMoney - seat.Uncalled;
                // A person who put in 500 against bots with at most 300 earns on 300 only. The
                // division comes last and for each seat, so that it rounds as the ledger's sum
                // does.
                earned += Math.Min(seat.TotalMoney - seat.Uncalled, matched) * AccountPurse.UnitOf(Asset.Coin) * Ledger.RakebackShare / 1000;
            }
        };
        world.Run(() => room.Records.Games == 20, seconds: House.Day);
        Assert.Equal(earned, people.Sum(person => world.Accounts.Balance(person.Player, Asset.Rakeback)));
        // Without this the test would also pass if bots had matched every stake, and would then
        // prove nothing.
        Assert.True(earned < staked * AccountPurse.UnitOf(Asset.Coin) * Ledger.RakebackShare / 1000);
    }

    [Fact]
    public void WhatIsBoughtDuringAHandCountsFromTheNext()
    {
        using var world = new TableWorld();
        var channel = world.Channel("CHD10");
        var people = Enumerable.Range(0, 2).Select(i => world.Person($"p{i}", channel, new(1))).ToArray();
        people[0].Enter(new(channel, New: true, Seats: 2, Options: "N"));
        people[1].Enter(new(channel, people[0].Room!.Setup.Id));
        foreach (var person in people) person.Calls = true;
        Assert.True(world.Run(() => people[0].Heard.Any(message => message is GS2C_READY_BETTING), seconds: 60));
        // What he has left once the hand has begun, in money of the table. It is the most that his
        // bets in this hand may report.
        var before = world.Accounts.Balance("p0", Asset.Coin) / AccountPurse.UnitOf(Asset.Coin);
        world.Accounts.Commit(ledger => ledger.Change("p0", Asset.Coin, 100 * before * AccountPurse.UnitOf(Asset.Coin), "shop"));
        GS2C_BETTING_RESULT[] Bets() => [.. people[1].Heard.OfType<GS2C_BETTING_RESULT>().Where(bet => bet.PlayerId == "p0")];
        Assert.True(world.Run(() => people[0].Heard.Any(message => message is GS2C_NOTI_GAME_END), seconds: 200));
        // The purchase is a hundred times as large, so a single report that included it would
        // break the range.
        Assert.All(Bets(), bet => Assert.InRange(bet.Money, 0, before));
        Assert.True(world.Run(() => people[0].Heard.OfType<GS2C_NOTI_GAME_START>().Count() == 2, seconds: 60));
        // The same purchase must count in the second hand, or it would be lost to him at the
        // table.
        Assert.True(world.Run(() => Bets().Last().Money > before, seconds: 60));
    }

    [Fact]
    public void WatchersAreFewAndHeardOnceASecond()
    {
        using var world = new TableWorld();
        var channel = world.Channel("CHD10");
        var host = world.Person("host", channel, new(1));
        // Of the two seats one is the host's, so nearly everybody in the crowd can only watch.
        host.Enter(new(channel, New: true, Seats: 2, Options: "N"));
        var room = host.Room!;
        var crowd = Enumerable.Range(0, 100).Select(i => world.Person($"p{i}", channel, new(1))).ToArray();
        foreach (var person in crowd) person.Enter(new(channel, room.Setup.Id));
        Assert.Equal(Room.MostWatchers, room.Watchers.Count());
        // All hundred changes come without the clock moving, so the host may hear of only one.
        for (var i = 0; i < 100; i++) crowd[5].Ask(ActionType.ChangeVoice, info: i % 2);
        Assert.Single(host.Heard.OfType<GS2C_NOTI_CHANGE_INFO>(), change => change.VoiceInfo.Length > 0);
    }

    [Fact]
    public void WhoOnlyWatchesKeepsNobodyFromAFreeSeat()
    {
        using var world = new TableWorld();
        var channel = world.Channel("CHD10");
        var host = world.Person("host", channel, new(1));
        host.Enter(new(channel, New: true, Seats: 6, Options: "N"));
        var room = host.Room!;
        // Everybody takes a seat and leaves it again at once. That fills the places for watchers
        // and leaves five of the six seats free.
        foreach (var person in Enumerable.Range(0, Room.MostWatchers).Select(i => world.Person($"p{i}", channel, new(1))))
        {
            person.Enter(new(channel, room.Setup.Id));
            person.Ask(ActionType.PlayerSitOut);
        }
        // He waits until he has won enough elsewhere.
        var first = room.Watchers.First().Id;
        // Without coins he cannot sit down, so he is put on the waiting list and keeps his place
        // as a watcher.
        world.Accounts.Commit(ledger => ledger.Change(first, Asset.Coin, -ledger[first, Asset.Coin], "test"));
        room.Receive(room.Watchers.First(), new C2GS_ACTION { Action = ActionType.PlayerSitIn });
        string[] watchers = [.. room.Watchers.Select(player => player.Id)];
        Assert.Equal(Room.MostWatchers, watchers.Length);

        // This person has no seat he could pay for and no place left to watch from. The lists
        // below show that he changed nothing.
        new TablePerson(world, "poor", new(1)).Enter(new(channel, room.Setup.Id));
        var guest = world.Person("guest", channel, new(1));
        guest.Enter(new(channel, room.Setup.Id));
        Assert.Contains(room.Seated, player => player.Id == "guest");
        Assert.Equal(watchers, room.Watchers.Select(player => player.Id));
        Assert.Equal(first, room.Waiting.Single().Id);
        // With the places for watchers full he cannot turn into one. Leaving the seat sends him
        // out of the room.
        guest.Ask(ActionType.PlayerSitOut);
        Assert.NotNull(guest.Sent);
    }

    [Theory]
    // So many who play need everybody; whoever only watches then does so alone.
    [InlineData(9, true, 5)]
    [InlineData(40, false, 0)]
    public void WhoeverGathersTheServersPeopleLeavesNoPlayerAloneAndAWatcherHisCompany(int pests, bool watching, int left)
    {
        using var world = new TableWorld();
        // The standing rooms and baccarat need bots as well, so the supply is shared as on a real
        // server before the pests come.
        world.Rooms.OpenStandingRooms();
        world.Rooms.Baccarat.Open();
        var channel = world.Channel("CHD10");
        TablePerson Open(string id, bool watches)
        {
            var person = world.Person(id, channel, new Random(1));
            person.Calls = true;
            person.Enter(new(channel, New: true, Seats: 9));
            if (watches) person.Ask(ActionType.PlayerSitOut);
            return person;
        }
        int Company(TablePerson person) => BotCrowd.Bots(person.Room!);

        var watcher = Open("watcher", watches: true);
        // Before anybody else comes the watcher has a full company of eight, which is what he can
        // lose below.
        Assert.True(world.Run(() => Company(watcher) == 8, seconds: 120));
        for (var pest = 0; pest < pests; pest++) Open($"pest{pest}", watching);
        // Gives the bots ten minutes to spread over the pests' rooms, so that the player arrives
        // when they are scarcest.
        world.Run(seconds: 600);
        var player = Open("player", watches: false);
        // The newcomer must get at least seven bots. They may be taken from rooms where people
        // only watch, but against nine watching pests the first watcher keeps five.
        Assert.True(world.Run(() => Company(player) >= 7, seconds: 120));
        Assert.InRange(Company(watcher), left, 8);
    }

    [Fact]
    public void WhoWasSentAwayStaysAway()
    {
        using var world = new TableWorld();
        var channel = world.Channel("CHD10");
        var host = world.Person("host", channel, new(1));
        var guest = world.Person("guest", channel, new(1));
        host.Enter(new(channel, New: true, Seats: 6, Options: "N"));
        var room = host.Room!;
        guest.Enter(new(channel, room.Setup.Id));
        // Only the host asks for this. The guest has to be told before he tries the same room
        // again, and that second try leaves him without a room.
        host.Ask(ActionType.KickOut, "guest");
        Assert.NotNull(guest.Sent);
        guest.Enter(new(channel, room.Setup.Id));
        Assert.Null(guest.Room);
    }

    /// <summary>
    /// To sit at a table is not enough: the dealer must still count him in the hand. After folding
    /// he keeps his seat but this turns false.
    /// </summary>
    private static bool HoldsCards(House house) => house.Rooms.Rooms.Any(room =>
        room.Players.Any(player => player.Id == house.Player.Id && room.Dealer.Holds(player)));

    [Fact]
    public void TheJackpotOutlivesAServerThatNeverEnded()
    {
        var data = Directory.CreateTempSubdirectory().FullName;
        long pot;
        using (var world = new TableWorld(data: data))
        {
            var room = world.Rooms.Open(new(world.Channel("CPP100M")), standing: true);
            // Three finished hands feed the jackpot. The room is a standing one, so it plays
            // without any person in it.
            world.Run(() => room.Records.Games == 3);
            pot = world.Jackpot;
        }
        using (var world = new TableWorld(data: data))
            Assert.Equal((53_000_000, pot), (pot, world.Jackpot));
        Directory.Delete(data, true);
    }
}
