/*
 * Plays baccarat through the client's own buttons against a running server and compares what is
 * shown with what the server holds. A BaccaratVisit leads from the lobby to the list of rooms, to
 * a table and to a seat, and its Await runs frames until a step begins anew. Tests fix the cards
 * with Stack where the outcome matters, and read the server's room and guest directly. Several
 * break the usual path on purpose, by a restart, a minimised app, a closed line or messages that
 * come at the wrong time.
 */
using Client;
using Client.Net;
using Client.Tables;
using Client.Tables.Baccarat;
using Server;
using Area = Shared.BaccaratBettingType;
using Step = Shared.BaccaratGameStep;

namespace Tests;

public sealed class PlayedBaccaratTests
{
    /// <summary>Random bets up to the cut card and into the next shoe: coins, amounts and roads are the server's.</summary>
    [Theory]
    [InlineData(LOUNGE_ENTER_TYPE.BACCARAT)]
    [InlineData(LOUNGE_ENTER_TYPE.BACCARAT_SUPER_SIX)]
    public void AWholeShoeShowsWhatTheServerPays(LOUNGE_ENTER_TYPE lounge)
    {
        using var visit = new BaccaratVisit(lounge).Enter().SitIn();
        var game = visit.Game;
        // The fixed seed gives the same choice of coins and areas in each run.
        var chance = new Random(5);
        long flown = 0;
        var banners = new List<ViewRoundFX.State>();
        // Adds up what the flying coins bring to his own seat, less the stake. It is set to zero
        // before each round and must equal the change that the server booked.
        game.Do(() =>
            BCR_CardGameFX.OnResultBetAreaCoin.Listen(bet => flown += bet.Seat == visit.Data.mySeatIndex ? bet.Returned - bet.Stake : 0));
        var banner = visit.Table.viewRoundFX;
        // Notes the banner in each drawn frame, but only when it differs from the last one noted,
        // which leaves the order of the banners.
        game.Draw = () => banners.AddRange(banners.LastOrDefault() == banner.state ? [] : [banner.state]);
        // Player 2 + 3 = 5 draws a king and stays at 5, banker 4 + 2 = 6 stands and wins. So the
        // first bet on the banker meets a win with six, which matters in the second lounge.
        visit.Stack("S2 H4 D3 C2 SK");
        visit.Press("area_bw");

        // The room is found in the middle of a shoe; the classic one is followed through all of the next.
        for (var shoes = lounge == LOUNGE_ENTER_TYPE.BACCARAT ? 2 : 1; shoes > 0;)
        {
            var hands = visit.Room.Results.Count;
            for (var presses = chance.Next(1, 4); presses > 0; presses--)
                visit.Press(chance.Next(3) == 0 ? "coin_50" : "coin_10", "area_" + AreaShape.All[chance.Next(5)].Key);
            // Stakes have already left the coins, so both are added to get the purse before the
            // round: 990 with 10 on the table makes 1000.
            var before = visit.Me.Coin + visit.Me.TotalBetting;
            flown = 0;
            visit.Await(Step.GAMERESULT);
            game.Step(0.1);
            Assert.Equal($"Round {hands + 1}", visit.Text("tf_round"));
            // The coins need these 2.2 seconds to reach the seats before their sum is read.
            for (var frame = 0; frame < 22; frame++) game.Step(0.1);
            var change = visit.Guest.Changed;
            // The server's account counts in thousandths of the unit that the table shows.
            Assert.Equal((change, before + change),
                (flown, game.Server.Context.Accounts.Balance(game.Store.authData.userId, Asset.Coin) / 1000));
            // A round without gain or loss gets a plus too. The minus comes from ParseMoney.
            Assert.Equal((change < 0 ? "" : "+") + StringUtil.ParseMoney(change), visit.Text($"seat{visit.Data.mySeatIndex}/viewResult"));

            visit.Await(Step.BETTING);
            Assert.Equal(visit.Room.Results, visit.Data.list_scoreboard.Select(cell => cell.Result));
            Assert.Equal(visit.Room.Results.Count, game.Sight.Find("beadPlate/cell").Count);
            Assert.DoesNotContain(visit.Seen<BCR_ViewCoinObject>(), stack => stack.Amount > 0);
            // Within a shoe the results grow with each round. If they did not, a new shoe has
            // begun and the checks of the change follow.
            if (visit.Room.Results.Count > hands) continue;
            Assert.Equal(2, visit.Room.Results.Count);
            // The banner now showing is left out, and the four before it tell how the old shoe
            // ended and the new one opened.
            Assert.Equal("LAST NONE OPEN OPENING", string.Join(' ', banners.SkipLast(1).TakeLast(4)));
            shoes--;
        }
    }

    [Fact]
    public void WhereTooManyWatchTheTableOpensWithASeat()
    {
        using var visit = new BaccaratVisit();
        // Fills every room with watchers to the limit, so that whichever room is entered has no
        // place left for one more.
        foreach (var room in visit.Game.Server.Context.Parts.OfType<CardRooms>().Single().Baccarat.All)
            for (var i = 0; i < Server.Room.MostWatchers; i++)
                room.Enter(new(new($"watcher{i}", new BotPurse(0)) { Nickname = "", Records = new() }, room.Setup.Channel)
                {
                    // Without a line they stay only for a while.
                    Lost = long.MaxValue / 2,
                });
        visit.Enter();
        Assert.InRange(visit.Data.mySeatIndex, 1, BaccaratRoom.Seats);
        visit.Await(Step.BETTING);
        visit.Press("area_tie");
        Assert.Equal(10, visit.Me.TotalBetting);
        visit.Press("btn_menu", "btn_sitout");
        // Standing up would make him a watcher, for whom there is no place, so he is put out of
        // the room.
        visit.Game.Until(() => visit.Shows("게임에서 나왔습니다."));
    }

    [Fact]
    public void TheBarOffersWhatTheBetsAllow()
    {
        using var visit = new BaccaratVisit().Enter(channel: 2).SitIn();
        string Offered() =>
            string.Join(' ', new[] { "Cancel", "Agin", "Doubleup", "Finish", "Pass" }.Where(name => visit.Offers("btn_bet" + name)));
        Assert.Equal(("Pass", 500), (Offered(), visit.Data.list_bet[visit.Data.CoinIndex].Value));

        visit.Press("coin_100", "area_pw");
        // 100 lies below the least bet of 500, so Finish is not offered yet.
        Assert.Equal(("Min : 500", "Cancel Doubleup Pass"), (visit.Text("info_pw/alert"), Offered()));
        visit.Press("area_bw");
        // The press on the banker was refused while a bet lies on the player, and the sum stays at
        // 100.
        Assert.Equal(100, visit.Me.TotalBetting);
        visit.Press("btn_betCancel", "coin_1000", "area_bw", "area_tie", "btn_betDoubleup");
        // 1000 on each of two areas doubles to 2000 each, the limit, so a further doubling is no
        // longer offered.
        Assert.Equal((4000, "Cancel Finish", true), (visit.Me.TotalBetting, Offered(), visit.Shows("spr_max")));
        visit.Press("area_tie");
        visit.Game.Until(() => visit.Shows("베팅 한도를 초과하였습니다. (최대 2000)"));

        // Both sides have 9 with two cards, so the hand is a tie and no third card is drawn.
        visit.Stack("S9 H9 DK CQ");
        visit.Press("btn_betFinish");
        Assert.Equal(("", "곧 시작합니다"), (Offered(), visit.Text("tf_call")));
        visit.Await(Step.GAMERESULT);
        Assert.True(visit.Shows("fx_tie") && visit.Shows("fx_max") && visit.Shows("spr_maxwin") && visit.Shows("area_tie/fx_result"));
        // The tie pays eight times 2000, and the banker's stake is returned without gain.
        Assert.Equal(16_000, visit.Me.ChangedCoin);

        visit.Await(Step.BETTING);
        Assert.Equal(("Agin Pass", 2), (Offered(), visit.Game.Sight.Find("prevBet/go").Count));
        visit.Press("btn_betAgin");
        Assert.Equal((2000, 2000), (visit.Me.Betting[Area.BW], visit.Me.Betting[Area.TIE]));

        // The banker's stake came back: that is neither won nor lost.
        var profile = visit.Game.Ask(new ToS_PLAYER_INFO { type = P_GAME_INFOTYPE.BACCARAT }).Reply!.playerInfo!;
        Assert.Equal("TIE 1:0", string.Join(", ", profile.handResults!.Select(area => $"{area.Key} {area.Value.win}:{area.Value.lose}")));

        visit.Press("btn_betCancel", "coin_500", "area_pw", "btn_betFinish");
        visit.Await(Step.BETTING);
        // The button names what doubling would come to: the 500 of the last round twice.
        Assert.Equal("1000", visit.Text("btn_betDoubleup/doubleup"));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.35)]
    public void TwoQuickPressesPutDownTwoCoinsButDoubleOnce(double pause)
    {
        using var visit = new BaccaratVisit().Enter().SitIn();
        // Both presses on the area count, 10 each. The doubling counts once, so 20 becomes 40 and
        // not 80.
        PressTwice("area_tie");
        Assert.Equal(20, visit.Me.TotalBetting);
        PressTwice("btn_betDoubleup");
        Assert.Equal(40, visit.Me.TotalBetting);
        PressTwice("btn_menu");
        Assert.Equal(["pop_baccaratMenu"], visit.Game.Popups);

        void PressTwice(string name)
        {
            visit.Game.Press(name);
            // The second press goes to the same point and not to the button by name, so it falls
            // on whatever lies there by then.
            var there = visit.Game.App.Pointer.Position;
            visit.Game.For(pause);
            visit.Game.Do(() => visit.Game.App.Pointer.Swipe(there, there, 1));
            visit.Game.For(0.6);
        }
    }

    /// <summary>The table is loaded anew after a pause, and knows nothing but the state that it then asks for.</summary>
    [Fact]
    public void EnteringAtAnyStepShowsThatStep()
    {
        using var visit = new BaccaratVisit().Enter().SitIn();
        // Player 2 + 2 = 4 draws a 5 and has 9, banker 0 + 3 = 3 draws a 4 and has 7. The player
        // wins with a pair, and both third cards make each step of opening occur.
        visit.Stack("S2 HK D2 C3 S5 H4");
        visit.Press("coin_50", "area_pw", "btn_betFinish");
        (Step Step, string Seen)[] steps =
        [
            (Step.BETTING, " | "), (Step.NO_MORE_BET, " | "), (Step.DRAW_CARDS_1ST, "? | ?"), (Step.DRAW_CARDS_2ND, "? ? | ? ?"),
            (Step.OPEN_CARDS_1ST, "S2 ? 2 | HK ? 0"), (Step.OPEN_PLAYER_2ND, "S2 D2 4 | HK ? 0"),
            (Step.OPEN_BANKER_2ND, "S2 D2 4 | HK C3 3"),
            (Step.OPEN_PLAYER_3RD, "S2 D2 S5 9 | HK C3 3"), (Step.OPEN_BANKER_3RD, "S2 D2 S5 9 | HK C3 H4 7"),
            (Step.COMPARING, "S2 D2 S5 9 | HK C3 H4 7"), (Step.GAMERESULT, "S2 D2 S5 9 | HK C3 H4 7"),
        ];
        foreach (var (step, seen) in steps)
        {
            // The steps are listed in the order in which they come, so one single round serves
            // them all.
            visit.Game.Until(() => visit.Data.step == step);
            var old = visit.Table;
            visit.Game.App.Minimise(true);
            visit.Game.App.Minimise(false);
            // Destroyed shows that the old table is gone, and the lock is released once the new
            // one takes events again.
            visit.Game.Until(() => old.Destroyed && !visit.Game.App.Service<BCR_GameManager>().isLockGameEvent);
            visit.Game.For(step is Step.OPEN_PLAYER_3RD or Step.OPEN_BANKER_3RD ? 1.4 : 0.95);

            var cards = visit.Table.Cards;
            Assert.Equal((step, seen), (visit.Data.step, $"{Read(cards.handPlayer)} | {Read(cards.handBanker)}"));
            // The pair is known when the player's second card is open, the winner at the result.
            // The comparison relies on the steps being numbered in their order.
            Assert.Equal((step >= Step.OPEN_PLAYER_2ND, step == Step.GAMERESULT), (visit.Shows("fx_pp"), visit.Shows("fx_pw")));
            Assert.Equal(50, visit.Seen<BCR_ViewCoins>()[(int)Area.PW].StackOf(visit.Data.mySeatIndex).Amount);
            // The bets were finished, so they cannot be cancelled, and the coin of 50 is still the
            // chosen one.
            Assert.Equal((false, 1), (visit.Offers("btn_betCancel"), visit.Data.CoinIndex));
        }

        // Open cards by name, hidden ones as a question mark, then the sum shown. Empty places are
        // dropped, and a hand without cards or sum gives an empty text.
        static string Read(BCR_HandBase hand) => string.Join(' ', Enumerable.Range(0, 3).Select(hand.GetCard).OfType<CardObject>()
            .Select(card => card.isFront ? $"{card.type}" : "?").Append($"{hand.viewCardSum.num}")).Trim();
    }

    [Fact]
    public void BetsHoldThePlayerUntilTheyArePaid()
    {
        using var visit = new BaccaratVisit().Enter().SitIn();
        var first = visit.Data.roomId;
        var coins = visit.Me.Coin;
        visit.Press("area_pw", "btn_menu", "btn_move");
        visit.Game.Until(() => visit.Seen<BCR_ViewRoomInGame>().Length == 2 && !visit.Shows("WaitingFlower"));
        visit.Press("room");
        visit.Game.Until(() => visit.Data.roomId != first);
        visit.AwaitTable();
        visit.SitIn();
        visit.Press("btn_menu", "btn_sitout");
        Assert.Equal(0, visit.Data.mySeatIndex);
        visit.SitIn();
        // The bet was not finished when he moved, so its coins must have come back.
        Assert.Equal(coins, visit.Me.Coin);

        // The exit of somebody else must not be taken for his own.
        visit.Game.Do(() => GameServerIO.GetInstance().DispatchEvent(new GS2C_BACCARAT_PLAYER_EXIT { PlayerId = "somebody else" }));
        visit.Press("area_pw", "btn_betFinish", "btn_menu");
        // After finishing he is bound to the round: he may neither change the room nor stand up,
        // and an exit is booked for its end.
        Assert.False(visit.Offers("btn_move") || visit.Offers("btn_sitout"));
        visit.Press("btn_exit", "btn_menu", "btn_cancelExit");
        Assert.False(visit.Shows("waitExit"));
        visit.Press("btn_menu", "btn_exit");
        Assert.True(visit.Shows("waitExit"));
        visit.Await(Step.GAMERESULT);
        visit.AwaitList();
        visit.Game.CloseAll();
        visit.Press("title/btn_close");
        visit.Game.For(2);
        // Closing the list leads to the lobby without a message about the ended line.
        Assert.Equal(("SceneLobby", false), (visit.Game.App.Service<GameSceneManager>().sceneName, visit.Shows("pop_common")));
    }

    [Fact]
    public void WhoMovesSeesNothingMoreOfTheOldRoom()
    {
        using var visit = new BaccaratVisit().Enter();
        var first = visit.Data.roomId;
        visit.Press("btn_menu", "btn_move");
        visit.Game.Until(() => visit.Seen<BCR_ViewRoomInGame>().Length == 2 && !visit.Shows("WaitingFlower"));
        string? opened = null;
        visit.Game.Do(() => BCR_GameManager.GetInstance().OnEnterGame.Listen(() => opened ??= visit.Data.roomId));
        // Pressed through the game and not through the visit, which would wait for the server
        // before the stray messages below could start.
        visit.Game.Press("room");
        // It goes on until the server has read the request.
        for (var frames = 0; opened == null; frames++)
        {
            Assert.True(frames < 100, "No table opens.");
            // State of the old room keeps arriving while he moves. It must not open a table, so
            // the first room noted has to be the new one.
            visit.Game.Do(() => GameServerIO.GetInstance().DispatchEvent(
                new GS2C_BACCARAT_ROOMDATA { RoomId = first, MySeatIndex = -1, Game = new() { Step = Step.READY } }));
        }
        Assert.NotEqual(first, opened);
        visit.AwaitTable();
        Assert.Equal((opened, true), (visit.Room.Setup.Id, visit.Text("viewBaccaratMinMax").EndsWith($" {visit.Room.Setup.Number}")));
    }

    [Fact]
    public void ACutLineLeadsBackToTheSameSeat()
    {
        using var visit = new BaccaratVisit().Enter().SitIn();
        var game = visit.Game;
        var seat = visit.Data.mySeatIndex;
        var room = visit.Room.Setup.Number;
        visit.Press("area_bw");
        // The server drops the line, and the client has to notice it by itself.
        game.Server.Context.GameServer.Find(game.Store.authData.userId)!.Close();
        game.Until(() => visit.Shows("연결 끊김"));

        ComeBack(visit);
        Assert.Equal((seat, 10), (visit.Data.mySeatIndex, visit.Me.Betting[Area.BW]));
        Assert.EndsWith($" {room}", visit.Text("viewBaccaratMinMax"));
        // With the bet settled by the new round, moving must be possible again, which shows that
        // the return left no lock behind.
        visit.Await(Step.READY);
        visit.Press("btn_menu", "btn_move");
        game.Until(() => visit.Seen<BCR_ViewRoomInGame>().Length == 2);
    }

    /// <summary>In each step the game ends once and is started anew.</summary>
    [Fact]
    public void EveryStepOfARoundOutlastsACutLine()
    {
        using var visit = new BaccaratVisit().Enter().SitIn();
        var seat = visit.Data.mySeatIndex;
        var cut = new HashSet<Step>();
        for (double time = 0; cut.Count < Enum.GetValues<Step>().Length; time += 0.1)
        {
            Assert.True(time < 600, $"Only these steps came: {string.Join(' ', cut)}");
            // Passing is offered while he has not bet. The bet is placed before the cut, so each
            // return finds finished bets, and the stacked third cards bring the steps that a
            // shorter hand would skip.
            if (visit.Offers("btn_betPass"))
            {
                visit.Stack("S2 HK D2 C3 S5 H4");
                visit.Press("area_pw", "btn_betFinish");
            }
            // Each step is cut the first time it is met. Later rounds serve those that were
            // missed, since time runs on during a return.
            if (cut.Add(visit.Data.step))
            {
                ComeBack(visit);
                Assert.Equal((seat, visit.Guest.Bets.Total), (visit.Data.mySeatIndex, visit.Me.Betting.Values.Sum()));
                Assert.Equal(visit.Guest.Player.Purse.Money, visit.Me.Coin);
                Assert.False(visit.Offers("btn_betFinish") || visit.Offers("btn_betCancel"), "His bets were final.");
            }
            visit.Game.Step(0.1);
        }
    }

    private static void ComeBack(BaccaratVisit visit)
    {
        var game = visit.Game;
        game.Restart();
        // He has to read what happened, and the title takes its time.
        game.For(6);
        // Must be registered before the sign-in, whose reply names the game to go back to.
        game.Do(() => game.Session.OnInitComplete.Listen(reply => game.Session.ConnectFunc(reply.connectGame, true)));
        game.SignIn().ShowPopups();
        visit.AwaitTable();
    }

    [Fact]
    public void ALineThatEndsWhileTheTableLoadsIsTold()
    {
        using var visit = new BaccaratVisit().Enter();
        // Both happen in one go, so the line ends before the table has had a frame to load.
        visit.Game.Do(() =>
        {
            BCR_GameManager.GetInstance().SeleectRoom("BCR10_9_2");
            BCR_GameManager.GetInstance().HangUp();
        });
        visit.Game.Until(() => visit.Shows("연결 끊김"), 2);
    }

    [Fact]
    public void WhoComesBackWhileAnotherEntryIsUnansweredStillReachesTheRooms()
    {
        using var visit = new BaccaratVisit().Enter();
        // Sets the lock that an entry on its way would hold. Going back to the rooms must neither
        // wait for it nor show a message.
        visit.Game.Do(visit.Game.Session.SetTimeLockEntergame);
        visit.Press("btn_menu", "btn_exit");
        visit.AwaitList();
        Assert.Empty(visit.Game.Popups);
    }

    [Fact]
    public void TheListIsFilteredAndSorted()
    {
        using var visit = new BaccaratVisit(LOUNGE_ENTER_TYPE.BACCARAT_SUPER_SIX);
        var page = visit.Seen<SceneBaccaratRoomList>().Single();
        string Listed() => string.Join(' ', page.Rooms.Select(room => room.roomNum));
        Assert.Equal("7 8 9 10 11 12", Listed());
        visit.Press("btn_Tab6");
        Assert.Equal("10 11 12 7 8 9", Listed());
        visit.Press("btn_Tab4", "btn_Tab4");
        // Only the rates are compared, so rooms with equal rates may stand in any order.
        Assert.Equal(page.Rooms.Select(room => room.bankerWinRate).Order(), page.Rooms.Select(room => room.bankerWinRate));
        visit.Press("btn_channel3", "btn_Tab1");
        Assert.Equal("12 11 10", Listed());
        visit.Press("btn_resetList");
        // Resetting undoes the sorting but keeps the channel: rooms 7 to 9 stay hidden.
        Assert.Equal("10 11 12", Listed());

        // Who closes a popup there by the back key stays.
        visit.Game.Do(visit.Game.Session.TurnBack);
        Assert.True(visit.Game.App.Service<GameServerIO>().IsConnected);

        // Another game of the lounge ends the line without a word.
        visit.Press("HOLDEM");
        visit.Game.For(2);
        Assert.Equal((false, false), (visit.Game.App.Service<GameServerIO>().IsConnected, visit.Shows("pop_common")));
    }

    [Fact]
    public void TheDevelopersSceneBetsWithoutTheTableAndLeavesItInUse()
    {
        using var game = new Played().ShowPopups();
        var players = game.App.Service<BCR_PlayerDataManager>();
        game.App.Prefs.Set("idpUserId", "77");
        game.Do(() => Client.DevScenes.DevMenu.Open("TestBaccaratServer"));
        game.Session.Screens = game.Screens;
        foreach (var button in new[] { "btn_test", "btn_list", "BCR100_9_5", "ingame" })
        {
            game.Until(() => game.Sight.Find(button).Count > 0 && game.Popups.Length == 0);
            // The last name is just waited for, as it stands for the table being open and is
            // nothing to press.
            if (button != "ingame") game.Press(button);
        }
        game.Press($"btn_sitIn{BaccaratLayout.SeatNumbers.First(seat => players.GetData(seat) == null)}");
        game.Until(() => players.Mine != null && game.App.Service<BCR_GameData>().step == Step.BETTING, 90);
        game.Press("coin_1000");
        game.Press("btn_bet_bw");
        game.Until(() => players.Mine!.Betting.GetValueOrDefault(Area.BW) == 1000, 2);
        game.Press("btn_exit");
        game.Until(() => game.Sight.Find("btn_quick").Count > 0, 2);
        game.Do(() => Client.DevScenes.DevMenu.Open("TestBaccaratCoin"));
        // The flag belongs to the test of the server and must be down after another scene is
        // opened, or it would hold back changes of scene in normal play.
        Assert.False(game.App.Service<BCR_GameManager>().isDoNotSceneChangeForTest);
    }

    [Fact]
    public void AnEntryThatIsNeverAnsweredEndsAsALostLine()
    {
        using var visit = new BaccaratVisit().Enter();
        // The server does not answer who asks for the state of a room that he is not in.
        visit.Room.Remove(visit.Guest, moves: true);
        visit.Game.App.Minimise(true);
        visit.Game.App.Minimise(false);
        // After 14 seconds it still waits in silence. The message has to come within the next 4,
        // and the line is closed with it.
        visit.Game.For(14);
        Assert.False(visit.Shows("pop_common"));
        visit.Game.Until(() => visit.Shows("pop_common"), 4);
        Assert.False(visit.Game.App.Service<GameServerIO>().IsConnected);
    }

    [Fact]
    public void WhoIsLedBackToHisBetsFromTheOtherLoungeCanStillMove()
    {
        using var visit = new BaccaratVisit().Enter().SitIn();
        var old = visit.Table;
        visit.Press("area_pw", "btn_betFinish");
        visit.Game.Do(old.Above<SceneInGameBaccarat>()!.GoLobby);
        // His finished bets lead him back to the first lounge's table, although the exit names the
        // other one.
        visit.Game.Do(() => LoungeGameManager.GetInstance().exitGame = LOUNGE_ENTER_TYPE.BACCARAT_SUPER_SIX);
        visit.Game.Until(() => old.Destroyed);
        visit.AwaitTable();
        visit.Await(Step.BETTING);
        visit.Press("btn_menu", "btn_move");
        visit.Game.Until(() => visit.Seen<BCR_ViewRoomInGame>().Length == 2);
    }

    [Fact]
    public void StepsThatComeInABunchLeaveNothingInTheNextRound()
    {
        using var visit = new BaccaratVisit().Enter().SitIn();
        // All steps come without a frame in between, so their animations start on top of each
        // other. Two fours on both sides make 8 to 8, which calls for both pairs, the natural and
        // the tie at once.
        visit.Game.Do(() =>
        {
            CardType[] pair = [CardType.S4, CardType.D4];
            var manager = BCR_GameManager.GetInstance();
            foreach (var step in new[] { Step.DRAW_CARDS_1ST, Step.OPEN_PLAYER_2ND, Step.OPEN_BANKER_2ND, Step.GAMERESULT })
                manager.ActionBaccaratGame(new() { Step = step, PlayerCards = pair, BankerCards = pair });
            // A result with a single card must be borne as well.
            manager.ActionBaccaratGame(new() { Step = Step.GAMERESULT, PlayerCards = [CardType.S4] });
            manager.ActionBaccaratGame(new() { Step = Step.READY });
        });
        visit.Game.For(1.5);
        Assert.DoesNotContain(["fx_pp", "fx_bp", "fx_natural", "fx_tie", "card", "hidden"], visit.Shows);
    }

    [Fact]
    public void CoinsFollowOneListHoweverTheChannelWritesIt()
    {
        using var game = new Played();
        game.Do(() =>
        {
            var row = ChannelData.GetInstance().GetData("BCR100")!;
            var data = BCR_GameData.GetInstance();
            // Entries that are no positive number drop out and the rest is sorted, leaving 100,
            // 500 and 1000 at the places 0, 1 and 2.
            row.SB = "1000,abc,100,-5,500";
            data.InitBetList(row.ID);
            Assert.Null(data.GetActionData(Area.TIE));
            data.SetCoinType(0);
            Assert.Equal((100, 32), (data.list_bet[0].Value, data.GetActionData(Area.TIE)));
            // Each digit is a place in that list. 1700 is 1000 + 500 + 100 + 100, hence 2100, and
            // a remainder below the smallest coin takes one more of it, so 50 gives a single 0.
            Assert.Equal(["2100", "21000", "0", "", "3"],
                new[] { 1700, 1750, 50, 0, 10_000 }.Select(sum => string.Concat(data.GetCoinSplit(sum))));
        });
    }

    [Theory]
    [InlineData("btn_emoti")]
    [InlineData("seat")]
    [InlineData("bigRoad")]
    public void ThePressThatClosesAPanelBetsNothing(string opens)
    {
        using var visit = new BaccaratVisit().Enter().SitIn();
        var game = visit.Game;
        visit.Press(opens == "seat" ? visit.Seen<BCR_ViewPlayer>().First(seat => seat.GetData() != null).Name : opens);
        game.For(0.6);
        Assert.Single(game.Popups);
        // The point is taken while the panel is open, since both presses must hit the same place.
        var field = game.Sight.Reach(game.Sight.Find("area_bw").Single())!.Value;
        // The first press closes the panel and leaves the bet at 0, the second reaches the area
        // and bets 10.
        foreach (var bet in (int[])[0, 10])
        {
            game.Do(() => game.App.Pointer.Swipe(field, field, 1));
            game.For(0.5);
            Assert.Equal((0, bet), (game.Popups.Length, visit.Me.Betting.GetValueOrDefault(Area.BW)));
        }
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.4)]
    public void ASlowPressOnTheSmallScoreboardOpensAndClosesTheLargeOneAsAQuickOneDoes(double seconds)
    {
        using var visit = new BaccaratVisit().Enter();
        var game = visit.Game;
        // The first press leaves one popup open, the second none, however long the finger rests.
        foreach (var open in (int[])[1, 0])
        {
            game.Do(() => game.App.Pointer.Hold(visit.Seen<BCR_UIScoreboard>().Single().Find("bigRoad")!));
            game.For(seconds);
            game.Do(game.App.Pointer.Release);
            game.For(0.6);
            Assert.Equal(open, game.Popups.Length);
        }
    }
}
