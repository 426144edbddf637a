/*
 * Drives a whole client against a server to one delicate moment of play and checks what the player
 * then sees or may do. Enter sits him down at the table of a channel, PlayUntil plays on until a
 * condition holds, and Hear puts a message into the client as if the server had sent it. The tests
 * then let time pass with For or Until and read seats, buttons, labels and popups from the scene.
 * Managers reached through GetInstance hold the state behind them, so a test first waits for a
 * real table to fill them and only then alters it.
 */
using Client;
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;
using Client.Tables.Holdem;
using Client.Tables.Rooms;
using Client.Ui;

namespace Tests;

/// <summary>Moments at a table at which a slip costs the player his hand, his seat or his way out.</summary>
public sealed class TableMomentsTests : IDisposable
{
    /// <summary>
    /// The test framework builds this class anew for each case, so each one starts with its own
    /// player, already past the popups of the lobby.
    /// </summary>
    private readonly Played player = new Played().EnterLobby().ShowPopups();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheFoldBoxOfTheLoungeShowsWhatWillHappenAlsoAfterAnExchange()
    {
        var table = Enter("COB1");
        var bar = table.uiBettingList;
        var swap = table.All<UILowbaSelect>().Single();
        // The fold box can only be ticked in advance while the exchange, and not a bet, is what
        // the table asks for.
        PlayUntil(() => swap.OnStage && swap.IsEnable);
        var fold = bar.GetBtnBetting(BettingType.Die)!;
        player.For(1);
        player.Press(fold.Name);
        // Passing ends the exchange and puts its panel away. The tick made before it has to
        // survive that, both as the flag CheckDie and as the picture in the box.
        player.Press("btn_pass");
        player.Until(() => !swap.OnStage, 60);
        Assert.True(bar.CheckDie);
        Assert.Contains(fold.All<Sprite>(), box => box is { OnStage: true, Picture: "check:on" });
        // It holds for this hand alone.
        player.Until(() => !bar.CheckDie, 120);
    }

    [Fact]
    public void AfterAnAllInTheNextExchangeAsksWithoutBetsBetween()
    {
        var table = Enter("COB1");
        var swap = table.All<UILowbaSelect>().Single();
        PlayUntil(() => swap.OnStage && swap.IsEnable);
        // The step is kept because the later message counts from it: the exchange is at step, the
        // bets would come at step + 1, and the next exchange is at step + 2.
        var step = GameServerData.GetInstance().game_step;
        var me = player.Store.authData.userId;
        Hear(new GS2C_EXCHANGE_CARDS_RESULT { GameStep = step, PlayerId = me });
        player.Until(() => !swap.OnStage, 2);
        // The announcement skips the bets and names another player, yet the panel has to open for
        // this one too. Code that waits for a betting step in between, or for his own id, would
        // leave him without his exchange.
        Hear(new GS2C_READY_EXCHANGE_CARDS { GameStep = step + 2, PlayerId = "other" });
        player.Until(() => swap.OnStage && swap.IsEnable, 2);
    }

    /// <summary>
    /// An exchange result also arrives for each other player at the same step. With no cards in it,
    /// it stands for somebody who keeps his hand, and it must not make the cards of the player
    /// selectable again after he has passed.
    /// </summary>
    [Fact]
    public void WhoHasChosenKeepsToItWhileOthersStandPat()
    {
        var table = (SceneInGameBase)Enter("COB1");
        var swap = table.All<UILowbaSelect>().Single();
        PlayUntil(() => swap.OnStage && swap.IsEnable);
        player.Press("btn_pass");
        var other = PlayerInfoManager.GetInstance().GetPlayerId(1);
        Hear(new GS2C_EXCHANGE_CARDS_RESULT { GameStep = GameServerData.GetInstance().game_step, PlayerId = other });
        Assert.False(table.cardGame.GetHand(0)!.data.isSelectable);
    }

    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CHD1")]
    public void TheReportOfAQueueThatStandsStillNamesItsSteps(string channel)
    {
        // History is what the report is made from, so a step that has already run must still be
        // found there by its name when the player is asked to bet.
        var table = Enter(channel);
        PlayUntil(() => TablePlay.Call(player.App) != null);
        Assert.Contains("OnNotiBetting", table.All<ActionQueueObserver>().Single().History);
    }

    [Fact]
    public void ATableOffersItsOwnBetsWhateverTheOneBeforeItAllowed()
    {
        // The filter is static and therefore outlives a table. It is set before the table exists,
        // and entering has to replace it, or the button for Half would be missing.
        player.Do(() => UIBettingList.SetFilter("1"));
        Assert.NotNull(Enter("CPP10K").uiBettingList.GetBtnBetting(BettingType.Half));
    }

    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CHD1")]
    public void ARefusedBetGivesTheTurnBack(string channel)
    {
        var table = Enter(channel);
        PlayUntil(() => TablePlay.Call(player.App) != null);
        // Takes the buttons away as a press would, so that only the refusal can bring the call
        // back.
        player.Do(table.uiBettingList.AllOffBetting);
        // A refusal names the player and the bet but carries neither GameStep nor Money. A fold
        // that counts has both, as in WhoIsFoldedByTheServerCannotFoldAgain, so here Die must not
        // be entered as his bet.
        Hear(new GS2C_BETTING_RESULT { PlayerId = player.Store.authData.userId, Select = BettingType.Die });
        player.Until(() => TablePlay.Call(player.App) != null, 2);
        Assert.NotEqual(BettingType.Die, PlayerInfoManager.GetInstance().GetInfo(0)!.Betting);
    }

    [Fact]
    public void WhoPressesBeforeHisTurnDoesNotBetWithTheSecondPress()
    {
        var bar = Enter("CPP10K").uiBettingList;
        var bets = new List<BettingType>();
        // Assigning puts the list in place of the table's own handler, so bets are collected here
        // instead.
        bar.OnBetting = bets.Add;
        player.Do(bar.AllOffBetting);
        // The first press falls while no bet is offered. The offer comes 0.1 seconds later and the
        // second press straight after it, which is ignored as part of the same hasty pressing.
        // After another 0.6 seconds a press counts again, so the list ends with exactly one Call.
        player.Press("btn_call");
        player.For(0.1);
        player.Do(() => bar.SetData(new Dictionary<BettingType, long> { [BettingType.Call] = 2 }));
        player.Press("btn_call");
        Assert.Empty(bets);
        player.For(0.6);
        player.Press("btn_call");
        Assert.Equal([BettingType.Call], bets);
    }

    [Theory]
    [InlineData("COB1")]
    [InlineData("CHD1")]
    public void ARefusedFoldInAdvanceAsksThePlayer(string channel)
    {
        var table = Enter(channel);
        // The hand has to be running without a question to the player; only then does the fold
        // button tick the box instead of folding at once.
        PlayUntil(() => LoungeGameManager.GetInstance().ingameLoungePlaying && TablePlay.Call(player.App) == null);
        player.For(1);
        player.Press(table.uiBettingList.GetBtnBetting(BettingType.Die)!.Name);
        Assert.True(table.uiBettingList.CheckDie);
        var me = player.Store.authData.userId;
        SelectableBettingInfo[] offer = [new() { Betting = BettingType.Call, BetMoney = 2 }];
        // The limit lies ahead of the server's clock, so the offer is still open when the refusal
        // arrives.
        var limit = GameServerData.GetInstance().time_server + 10_000;
        Hear(new GS2C_READY_BETTING { PlayerId = me, GameStep = 2, Bettings = offer, LimitTime = limit });
        // The offer uses up the fold made in advance and clears the box. The refusal is sent only
        // after that, since before it there is no fold that it could answer.
        player.Until(() => !table.uiBettingList.CheckDie, 5);
        Hear(new GS2C_BETTING_RESULT { PlayerId = me, Select = BettingType.Die });
        player.For(0.1);
        // With the tick spent and the fold refused, the player has to be asked himself; otherwise
        // his turn would run out without a button to press.
        Assert.NotNull(TablePlay.Call(player.App));
    }

    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CBD10K")]
    [InlineData("COPVS1")]
    [InlineData("COBVS1")]
    public void TheWinnerTakesTheChipsAndTheBreakTheCards(string channel)
    {
        var table = Enter(channel);
        var result = table.All<GameResult>().Single();
        PlayUntil(() => result.OnStage);
        // An emoticon tells the pot again, which the winner has by now.
        Hear(new GS2C_NOTI_CHANGE_INFO { GameStep = GameServerData.GetInstance().game_step, PotMoney = 1_000_000 });
        player.For(0.5);
        // The late pot of 1,000,000 may not lay chips on the table again once the winner has taken
        // them.
        Assert.DoesNotContain(((SceneInGameBase)table).cardGame.viewChips.All<ChipObject>(), chip => chip.OnStage);
        // The cards stay as long as the result is shown and have one second to go after it.
        player.Until(() => !result.OnStage);
        player.Until(() => !table.All<CardObject>().Any(card => card.OnStage), 1);
    }

    [Fact]
    public void WhoComesBackIntoPokerSeesWhichOfHisCardsAreHidden()
    {
        var table = (SceneInGameBase)Enter("CPP10K");
        PlayUntil(() => TablePlay.Call(player.App) != null);
        // Two cards are closed and the king is open, so the marks for hidden cards are expected as
        // true, true, false, in the order of this array.
        CardInfo[] cards = [new() { Card = CardType.S2 }, new() { Card = CardType.H9 }, new() { Card = CardType.CK, Open = true }];
        var me = PlayerInfoManager.GetInstance().GetInfo(0)! with { Cards = cards };
        GameRoomInfo room = new() { ChannelId = "CPP10K", MaxPlayerCnt = 5 };
        // Entering a room while already seated in it is how a return looks to the client: the
        // table is built from the message alone, without a deal.
        Hear(new GS2C_ENTER_GAME { GameRoomInfo = room, GameStep = (int)Poker7GameStep.Betting1, PlayerInfos = [me] });
        player.For(1);
        var hand = table.cardGame.GetHand(0)!;
        Assert.Equal([true, true, false], cards.Select(card => hand.GetCard(card.Card)!.Find("go/hidden")!.OnStage));
    }

    /// <summary>
    /// The amount to call is the difference between the highest total and the player's own, both
    /// counted within one round. This follows it across the change of rounds, where the old totals
    /// must be forgotten.
    /// </summary>
    [Fact]
    public void WhoEndedARoundOfPokerOwesAllOfTheNextBetUntilHeFolds()
    {
        var table = (SceneInGameBase)Enter("CPP10K");
        PlayUntil(() => TablePlay.Call(player.App) != null);
        var seated = PlayerInfoManager.GetInstance().GetList();
        GS2C_BETTING_RESULT bet = new() { GameStep = (int)Poker7GameStep.Betting1, Select = BettingType.Call, Money = 1 };
        // They come in one frame, as they do from the server.
        SocketMessage[] messages =
        [
            bet with { PlayerId = seated[0].PlayerId, TotalBetMoney = 300 },
            new GS2C_NOTI_DRAW_CARD { GameStep = (int)Poker7GameStep.Draw2 },
            bet with { PlayerId = seated[1].PlayerId, TotalBetMoney = 500 },
        ];
        player.Do(() => Array.ForEach(messages, message => GameServerIO.GetInstance().DispatchEvent(message)));
        player.For(1.5);
        // The 300 of the player belongs to the round that the draw ended. Against the new bet of
        // 500 he has put in nothing, so he owes 500 and not 200.
        Assert.Equal(500, table.cardGame.viewPot.call);
        Hear(bet with { PlayerId = seated[0].PlayerId, TotalBetMoney = 500 });
        Hear(bet with { PlayerId = seated[1].PlayerId, TotalBetMoney = 800 });
        player.For(1.5);
        // Now both totals are of the same round: 800 less his 500 leaves 300.
        Assert.Equal(300, table.cardGame.viewPot.call);
        player.Do(() => GameServerIO.GetInstance().DispatchEvent(bet with { PlayerId = seated[0].PlayerId, Select = BettingType.Die }));
        player.For(0.5);
        // Who has folded owes nothing, whatever the others have put in.
        Assert.Equal(0, table.cardGame.viewPot.call);
    }

    [Fact]
    public void WhoComesBackBetweenTwoBetsOwesOnlyWhatHeHasNotPutIn()
    {
        var table = (SceneInGameBase)Enter("CPP10K");
        PlayUntil(() => TablePlay.Call(player.App) != null);
        // ResultMoney is what the hand has cost so far, as a negative number. Less the earlier
        // 1000, the player has put 100 into this round and the other 600, so he owes 500.
        var seated = PlayerInfoManager.GetInstance().GetList();
        // Before this round each had put in 1000.
        PlayerInfo me = seated[0] with { ResultMoney = -1100 }, other = seated[1] with { ResultMoney = -1600 };
        GameRoomInfo room = new() { ChannelId = "CPP10K", MaxPlayerCnt = 5 };
        Hear(new GS2C_ENTER_GAME { GameRoomInfo = room, GameStep = (int)Poker7GameStep.Betting1, PlayerInfos = [me, other] });
        player.For(1);
        Assert.Equal(500, table.cardGame.viewPot.call);
        Hear(new GS2C_BETTING_RESULT
        {
            GameStep = (int)Poker7GameStep.Betting1, Select = BettingType.Half, Money = 1, PlayerId = other.PlayerId, BetMoney = 300,
            TotalBetMoney = 900,
        });
        player.For(0.5);
        Assert.Equal(800, table.cardGame.viewPot.call);
    }

    [Fact]
    public void WhoWinsBeforeHeHasLookedAtHisCardsReadsThatTheOthersGaveUp()
    {
        var table = (SceneInGameBase)Enter("CBD10K");
        var swap = table.All<UILowbaSelect>().Single();
        PlayUntil(() => swap.OnStage && swap.IsEnable);
        // While it is his turn, the server has nothing to say.
        player.Until(() => table.cardGame.Seats[0].State == PlayareaState.Turn, 60);
        var me = player.Store.authData.userId;
        // Four different ranks in four suits make a complete hand, whose name could be shown. All
        // four cards are exchanged, so the new cards and the whole hand are the same array.
        CardType[] cards = [CardType.SA, CardType.H2, CardType.D3, CardType.C4];
        Hear(new GS2C_EXCHANGE_CARDS_RESULT
        {
            GameStep = (int)BadukiGameStep.Exchange3, PlayerId = me, ExchangeCardCount = 4, Cards = cards, HandCards = cards,
        });
        // The new cards are still covered at this point. The hand has to end now, before he
        // uncovers them.
        player.Until(() => table.All<HiddenCardBaduki>().Single().OnStage, 5);
        // Everybody but the player is set to Die, which is what makes this a win by giving up
        // rather than by comparing cards.
        PlayerInfo[] seated = [.. PlayerInfoManager.GetInstance().GetList().Select(info =>
            info with { Betting = info.PlayerId == me ? BettingType.Call : BettingType.Die })];
        Hear(new GS2C_NOTI_GAME_END { GameStep = (int)BadukiGameStep.Result, Winners = [me], PlayerInfos = seated });
        player.Until(() => table.All<GameResult>().Single().OnStage, 2);
        player.For(0.5);
        // The seat may show this one label alone, with no name of a hand beside it.
        Assert.Equal(["기권승"], table.cardGame.Seats[0].All<SeatMade>().Single().All<Label>().Where(name => name.OnStage).Select(name => name.Text));
    }

    [Fact]
    public void WhoWinsASidePotReadsHisOwnAmount()
    {
        var table = Enter("CPP10K");
        // The other winner stands first with 900, so taking the first entry, or the largest, would
        // show the wrong amount; the player has to be found by his id.
        PlayerInfo[] winners =
            [new() { PlayerId = "other", ResultMoney = 900 }, new() { PlayerId = player.Store.authData.userId, ResultMoney = 70 }];
        player.Do(() => PopResultMade.Init(new() { Winners = [.. winners.Select(won => won.PlayerId!)], PlayerInfos = winners }, false));
        Assert.StartsWith("+70", table.All<PopResultMade>().Single().All<ViewImageFont>().Single().str);
    }

    [Fact]
    public void TheFirstToBetAtHoldemIsAskedWhenHeHasHisCards()
    {
        var table = (SceneInGameHoldem)Enter("CHD1");
        // The offer has to arrive in the middle of the deal, and to a player who takes part in it.
        PlayUntil(() => table.cards.IsDealing && !table.IsObserver);
        SelectableBettingInfo[] offer = [new() { Betting = BettingType.Call, BetMoney = 2 }];
        var limit = GameServerData.GetInstance().time_server + 10_000;
        Hear(new GS2C_READY_BETTING { PlayerId = player.Store.authData.userId, GameStep = 3, Bettings = offer, LimitTime = limit });
        player.Until(() => TablePlay.Call(player.App) != null, 5);
        // The question was held back, not lost: by the time it is put, the dealing is over.
        Assert.False(table.cards.IsDealing);
    }

    [Fact]
    public void ARareHandThatLosesSharesTheJackpotAndBothSeatsAreCrowned()
    {
        var table = Enter("CBD1M");
        var result = table.All<GameResult>().Single();
        // The cards are stacked while a result is shown, so that they are meant for the next hand
        // and not for one already dealt.
        PlayUntil(() => result.OnStage);
        player.Server.Context.Parts.OfType<Server.CardRooms>().Single().Rooms
            .Single(room => room.Players.Any(guest => guest.Id == player.Store.authData.userId))
            .Dealer.Stack([CardType.SA, CardType.H2, CardType.D3, CardType.C4, CardType.HA, CardType.D2, CardType.C3, CardType.S5]);
        long full = 0;
        // Keeps the figure shown when the hand ends. It also serves as the signal to go on, as it
        // stays zero until then.
        player.Do(() => GameServerIO.GetInstance().On<GS2C_NOTI_GAME_END>().Listen(_ => full = Ticker()));
        PlayUntil(() => full > 0);
        player.Do(() =>
        {
            var pot = player.App.Service<JackpotPot>();
            // The pot falls to 1 as it does once paid out. The display has to hold the old figure,
            // or it would give the win away before the popup tells it.
            pot.money = 1;
            pot.OnChangeMoney.Raise();
        });
        player.For(1);
        Assert.Equal(full, Ticker());
        PlayUntil(() => player.Popups.Contains("pop_resultJackpot"));
        // One crown is for the winner and one for the hand that lost.
        Assert.Equal(2, table.All<IconJackpot>().Count(crown => crown.OnStage));
        player.Until(() => !player.Popups.Contains("pop_resultJackpot"), 6);
        player.Until(() => !result.OnStage, 3);

        // Reads the figure on the screen and not the pot behind it, since the two are meant to
        // differ here. The commas must go, as long.Parse does not accept them by default.
        long Ticker() => long.Parse(((Label)table.All<ViewJackpotMini>().Single().Find("tf")!).Text.Replace(",", ""));
    }

    [Theory]
    [InlineData("CHD1")]
    [InlineData("COB1")]
    public void WhoIsFoldedByTheServerCannotFoldAgain(string channel)
    {
        var table = Enter(channel);
        PlayUntil(() => TablePlay.Call(player.App) != null);
        // With a step and money this fold is valid, unlike a refusal. No button may stay enabled
        // after it, not even the one that folds in advance.
        Hear(new GS2C_BETTING_RESULT { PlayerId = player.Store.authData.userId, Select = BettingType.Die, GameStep = 3, Money = 1 });
        player.For(1);
        Assert.DoesNotContain(table.uiBettingList.Buttons, button => button.IsEnable);
    }

    [Fact]
    public void TheBackKeyPutsTheRaiseSliderAwayAndKeepsTheSeat()
    {
        var table = (SceneInGameHoldem)Enter("CHD1");
        // Until only lets time pass, whereas PlayUntil would also act at the table and could
        // answer the bet that the slider belongs to.
        player.Until(() => table.Find("btn_bettingslide")!.OnStage, 120);
        player.Press("btn_bettingslide");
        player.For(0.5);
        // The key may close only what lies on top. The slider goes, its button stays for the bet,
        // and no wish to leave is noted for the player.
        player.Back();
        player.For(0.5);
        Assert.False(table.BettingSlide.Active);
        Assert.True(table.Find("btn_bettingslide")!.OnStage);
        Assert.False(PlayerInfoManager.GetInstance().GetInfo(0)!.State.HasFlag(PlayerState.WaitExit));
    }

    [Fact]
    public void NewsOfAHoldemRoomDoesNotWaitForTheCards()
    {
        var table = (SceneInGameHoldem)Enter("CHD1");
        var me = PlayerInfoManager.GetInstance().GetInfo(0)!;
        // Whatever goes through the queue now stands still. The checks follow the messages without
        // any time between, so they pass only if this news takes effect at once.
        table.All<StepQueue>().Single().Paused = true;
        Hear(new GS2C_NOTI_START_STATUS { Start = true });
        Hear(new GS2C_NOTI_CHANGE_INFO { LoungeGameRoomHostId = me.PlayerId });
        Assert.True(table.btn_start.Active && LoungeGameManager.GetInstance().isMineMaster);
        Hear(new GS2C_NOTI_PLAYER_SITOUT { TableIdx = (uint)me.TableIdx });
        Assert.True(table.observe.IsWatching);
    }

    [Fact]
    public void WhoStillWaitsInABreakOfHoldemIsNotSeen()
    {
        var table = (SceneInGameHoldem)Enter("CHD1");
        PlayUntil(() => TablePlay.Call(player.App) != null);
        var seated = PlayerInfoManager.GetInstance().GetList();
        // The message lists both players, but the second only waits for a game. Being listed is
        // not enough to be shown, so seat 0 alone remains.
        Hear(new GS2C_NOTI_BREAK_TIME { PlayerInfos = [seated[0], seated[1] with { State = PlayerState.WaitGame }] });
        player.For(1);
        Assert.Equal([0], table.players.Seats.Where(seat => seat.IsEnable()).Select(seat => seat.Index));
    }

    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CHD1")]
    public void OnlyTheChairStaysWhereSomebodySat(string channel)
    {
        var table = Enter(channel);
        PlayUntil(() => TablePlay.Call(player.App) != null);
        var seats = PlayerInfoManager.GetInstance();
        var seat = table.All<TableSeat>().First(seat => seat.Index > 0 && seat.IsEnable());
        // The guest gets as many marks as possible: a membership, a wish to leave, and below it
        // the sign of the host and a bet. Each is a picture that could be left behind when he
        // goes.
        var guest = seats.GetInfo(seat.Index)! with { Membership = "GOLD", State = PlayerState.Play | PlayerState.WaitExit };
        player.Do(() =>
        {
            seats.UpdatePlayerInfo(seat.Index, guest, 0);
            seat.SetMaster(true);
            seat.viewBet.Set(BettingType.Half);
        });
        player.Do(() => seats.UpdatePlayerInfo(seat.Index, null, 0));
        player.For(1);
        var chair = seat.All<EmptySeat>().Single();
        Assert.True(chair.OnStage);
        // Pictures of the empty chair are taken out first; of the rest of the seat none may still
        // be on the stage. Comparing names tells in a failure which one stayed.
        Assert.Equal([], seat.All<Sprite>().Except(chair.All<Sprite>()).Where(sprite => sprite.OnStage).Select(Sight.NameOf));
    }

    [Theory]
    [InlineData("CHD1")]
    [InlineData("COB1")]
    public void WhoAsksToWatchKeepsHisSeatForThreeSecondsAfterAHand(string channel)
    {
        var table = Enter(channel);
        PlayUntil(() => TablePlay.Call(player.App) != null);
        AskToWatch(table);
        // Counts whatever the client sends, not just the request to watch, so nothing else may go
        // out during the wait.
        var sent = 0;
        player.Do(() =>
        {
            // The server still waits for his bet, so that the table stays as it is put here.
            GameServerManager.GetInstance().UpdateTimeHeatbeat();
            GameServerIO.GetInstance().OnDataSend.Listen(() => sent++);
            table.observe.GameEnd();
            GameServerData.GetInstance().game_step = 0;
        });
        // Nothing is sent up to 3.3 seconds and exactly one message by 3.7, so the pause is pinned
        // from both sides.
        player.For(3.3);
        Assert.Equal(0, sent);
        player.For(0.4);
        Assert.Equal(1, sent);
    }

    [Theory]
    [InlineData("CHD1")]
    [InlineData("COB1")]
    public void AWishToWatchOutlastsADealThatOvertakesIt(string channel)
    {
        var table = Enter(channel);
        PlayUntil(() => TablePlay.Call(player.App) != null);
        AskToWatch(table);
        // For a second the table has not heard yet that the player holds cards.
        var seats = PlayerInfoManager.GetInstance();
        // With the state None the player looks like somebody without cards, which could fulfil the
        // wish at once or drop it. Neither may happen: he is no observer when Play returns, and
        // becomes one later in the course of play.
        player.Do(() => seats.UpdatePlayerState(0, PlayerState.None, 0));
        player.For(1);
        player.Do(() => seats.UpdatePlayerState(0, PlayerState.Play, 0));
        Assert.False(table.IsObserver);
        PlayUntil(() => table.IsObserver);
    }

    [Fact]
    public void TheNoticeThatAnEmptySeatWasLeftCostsThePlayerNothing()
    {
        var table = Enter("COB1");
        // Nobody sits at index 8. The notice must not be taken for the player's own seat, which
        // would make him an observer or start a wish to watch.
        Hear(new GS2C_NOTI_PLAYER_SITOUT { TableIdx = 8 });
        player.For(5);
        Assert.False(table.IsObserver);
        Assert.False(table.observe.All<BtnDelay>().Single(button => button.Name == "btn_watchingCancel").Active);
    }

    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CHD1")]
    public void AQueueThatStandsStillOffersANewStart(string channel)
    {
        var table = Enter(channel);
        table.All<StepQueue>().Single().Paused = true;
        // Even an action that does nothing has to wait in the paused queue, which is what the
        // observer measures. It gets one second beyond its limit to leave the table and open the
        // popup.
        player.Do(() => table.Later(() => { }));
        player.Until(() => !table.All<ActionQueueObserver>().Any(), ActionQueueObserver.MAX_SEC + 1);
        Assert.Contains("pop_common", player.Popups);
    }

    [Fact]
    public void ARoomOfAnUnknownChannelIsNotListed()
    {
        // From a table of the lounge the way leads to its list.
        player.Do(Enter("CHD1").GoLobby);
        player.Until(() => player.App.Scenes.Active!.All<UIListHoldrmRoom>().Any(row => row.OnStage));
        player.Do(() =>
        {
            var lounge = LoungeGameManager.GetInstance();
            // The cast reaches the list itself, so that its entries can be replaced. The first
            // room keeps its channel, and so exactly one row must be left.
            var rooms = (List<HoldemRoomData>)lounge.list_total_holdem_roomData;
            for (var i = 1; i < rooms.Count; i++) rooms[i] = rooms[i] with { channelName = "unknown" };
            lounge.OnRoomData.Raise();
        });
        Assert.Single(player.App.Scenes.Active!.All<UIListHoldrmRoom>(), row => row.OnStage);
    }

    [Fact]
    public void WhoBuysCoinsOnTheListOfRoomsSeesWhereHeMayPlayNow()
    {
        player.Do(Enter("CHD1").GoLobby);
        player.Until(() => player.App.Scenes.Active!.All<UIListHoldrmRoom>().Any(row => row.OnStage));
        // Sets the coins and looks at the rows with no time between, so the change itself has to
        // refresh them. The tuple below is evaluated from left to right: first no coins, then a
        // million.
        bool MayPlay(long coins)
        {
            player.Do(() => player.Store.playerData.coin = coins);
            return player.App.Scenes.Active!.All<UIListHoldrmRoom>().Any(row => row.Find("btn_connect") is { OnStage: true });
        }
        Assert.Equal((false, true), (MayPlay(0), MayPlay(1_000_000)));
    }

    [Fact]
    public void TheRightToSendSomebodyAwayIsToldOnce()
    {
        var told = 0;
        // Adds one for each drawing on which the notice is visible, so the count measures how long
        // it is shown and not how often it is opened.
        player.Draw = () => told += player.Sight.Shows("강제 퇴장권을 사용하실 수 있습니다.") ? 1 : 0;
        var table = Enter("CPP10K");
        player.For(5);
        // At sixty drawings a second this is from one second to about 4.7 of the five: long enough
        // to read, and gone before the end.
        Assert.InRange(told, 60, 280);
        told = 0;
        player.Do(table.GoLobby);
        player.Until(() => player.App.Scenes.Active?.Name == "SceneLobby");
        Enter("CPP10K");
        player.For(5);
        // The second table is entered by the same player in the same run, where the notice must
        // not be drawn at all.
        Assert.Equal(0, told);
    }

    [Fact]
    public void AKickIsReservedForThePlayerNotForHisSeat()
    {
        Enter("COB1");
        var kicks = KickManager.GetInstance();
        var seats = PlayerInfoManager.GetInstance();
        // Seat 0 is the player himself, so the search starts at 1 and takes the first seat with
        // somebody in it.
        var seat = Enumerable.Range(1, 4).First(index => seats.GetInfo(index) != null);
        player.Do(() => kicks.AddReserveKick(seat));
        // Only the id changes while the seat stays taken. A reservation kept by seat number would
        // now hit the newcomer.
        player.Do(() => seats.Change(seat, other => other with { PlayerId = "newcomer" }));
        Assert.False(kicks.AlreadyReserve(seat));
    }

    [Fact]
    public void NoTicketIsSpentOnWhoLeavesAnyway()
    {
        Enter("COB1");
        var other = PlayerInfoManager.GetInstance().GetList().First(info => info.PlayerId != player.Store.authData.userId);
        player.Do(() => KickManager.GetInstance().AddReserveKick(PlayerInfoManager.GetInstance().GetIdToIndex(other.PlayerId)));
        Hear(new GS2C_NOTI_CHANGE_INFO { PlayerStates = [new() { PlayerId = other.PlayerId, PlayerState = PlayerState.WaitExit }] });
        var sent = 0;
        // Listening starts after the reservation, so only the two occasions for using a ticket are
        // counted: the fold of the other player and the end of the hand.
        player.Do(() =>
        {
            GameServerIO.GetInstance().OnDataSend.Listen(() => sent++);
            KickManager.GetInstance().KickOutTicketByDie(PlayerInfoManager.GetInstance().GetIdToIndex(other.PlayerId));
            KickManager.GetInstance().EndGameKickOutTicket();
        });
        Assert.Equal(0, sent);
    }

    [Fact]
    public void ClosingThePopupOfAFailedConnectionLeadsToTheLobby()
    {
        Enter("CPP10K");
        // Raises the event of a failed connection directly; the popup it opens has to lead out of
        // the table when closed.
        player.Do(GameServerIO.GetInstance().OnFail.Raise);
        player.For(0.5);
        player.Press("btn_close");
        player.Until(() => player.App.Scenes.Active?.Name == "SceneLobby");
    }

    /// <summary>He reads another message in place of the one that ended his stay, and closes that.</summary>
    [Theory]
    [InlineData(false, Consts.SCENE_INTRO)]
    [InlineData(true, Consts.SCENE_LOBBY)]
    public void NobodyIsLeftAtATableThatIsOver(bool isTold, string end)
    {
        // A message of an error leads to the lobby, a connection that is closed without a word to
        // the intro.
        Enter("CPP10K");
        player.Do(() =>
        {
            if (isTold) GameServerIO.GetInstance().DispatchEvent(new GS2C_NOTI_ERROR { Message = "점검" });
            else GameServerIO.GetInstance().Close();
        });
        player.Until(() => player.Popups is ["pop_common"], 1);
        // Takes the place of the popup that would have led away. Closing this one must still end
        // at the same scene, or the player would sit at a dead table.
        player.Do(() => PopCommon.Create("", "다른 안내", useClose: true));
        player.For(0.5);
        player.Press("btn_close");
        player.Until(() => player.App.Scenes.Active?.Name == end, 5);
    }

    [Fact]
    public void EveryVoiceThatATableCanAskForExists()
    {
        // None and the two blinds are left out, since no voice is required for them.
        var bets = Enum.GetValues<BettingType>().Except([BettingType.None, BettingType.SmallBlind, BettingType.BigBlind]);
        string[] words =
        [
            .. bets.Select(SoundManager.GetBettingFile), "FOLD", "PASS", "STARTGAME_01",
            .. Enumerable.Range(1, 4).Select(count => $"{count}CARD"),
            .. Enumerable.Range(1, 6).Select(number => $"ENTERGAME_0{number}"),
            .. Enum.GetValues<Poker7Hand>().Select(hand => SoundManager.GetHandFile(GameType.Poker7, (int)hand)),
            .. Enum.GetValues<BadukiHand>().Select(hand => SoundManager.GetHandFile(GameType.Baduki, (int)hand)),
            .. Enum.GetValues<HoldemHand>().Select(hand => SoundManager.GetHandFile(GameType.Holdem, (int)hand)),
        ];
        // Each voice has to know each word, under names joined as voice, underscore, word. A
        // single gap makes the test fail with the missing name.
        var names = Enum.GetValues<VoiceType>().SelectMany(voice => words.Select(word => $"{voice}_{word}"));
        Assert.DoesNotContain(names, name => player.App.Audio.Create(name) == null);
    }

    [Fact]
    public void ADeckDealsEveryCardOnceAndThenWhatWasDiscarded()
    {
        var deck = DeckManager.GetInstance();
        // 52 different cards in 52 draws mean that none is repeated or missing. The deck is then
        // empty, so the next draw can only come from the discarded card.
        Assert.Equal(52, Enumerable.Range(0, 52).Select(_ => deck.Pop()).Distinct().Count());
        deck.Discard(CardType.S7);
        Assert.Equal(CardType.S7, deck.Pop());
    }

    /// <summary>
    /// Returns only when the table is the active scene and its popups are gone, so that presses
    /// reach the table. Tests cast the result to the scene of their game when they need more than
    /// the common parts.
    /// </summary>
    private TableScene Enter(string channel)
    {
        player.Do(() => player.Session.EnterGame("CHANNEL", channel));
        player.Until(() => player.App.Scenes.Active is TableScene && player.Popups.Length == 0);
        return (TableScene)player.App.Scenes.Active!;
    }

    /// <summary>
    /// Leaves a wish to watch standing without fulfilling it. He must not be the host when he
    /// presses, and the button to cancel shows that the wish was taken.
    /// </summary>
    private void AskToWatch(TableScene table)
    {
        player.Do(() => LoungeGameManager.GetInstance().isMineMaster = false);
        player.Press("btn_watching");
        Assert.True(table.observe.All<BtnDelay>().Single(button => button.Name == "btn_watchingCancel").Active);
    }

    /// <summary>
    /// Only the dispatch is done on return. What a message starts in a queue or an animation needs
    /// a For or Until before it can be checked.
    /// </summary>
    private void Hear(SocketMessage message) => player.Do(() => GameServerIO.GetInstance().DispatchEvent(message));

    /// <summary>
    /// The condition is looked at before each move, so nothing is played if it already holds. It is
    /// seen only every quarter of a second, and a shorter moment can slip by.
    /// </summary>
    private void PlayUntil(Func<bool> test)
    {
        for (double time = 0; !test(); time += 0.25)
        {
            // Ends a hopeless wait after 400 seconds of play, which is 1600 rounds, instead of
            // running for ever.
            Assert.True(time < 400, "The moment did not come.");
            TablePlay.Act(player);
            player.For(0.25);
        }
    }
}
