/*
 * Drives a sample slot machine through its screen: the constructor loads it and waits for its
 * rules, each test sets what the coming rounds pay, presses nodes found by name, and steps the
 * app's clock. Nothing moves between those steps, so the waits in the tests are part of what they
 * check, such as how soon a press counts after another. Results are read from the manager's
 * credit, the spin state, the popups and the labels. Dispose fails a test that left an error in
 * the log.
 */
using Client;
using Client.DevScenes.Slots;
using Client.Slots;
using Client.Start;
using Client.Ui;

namespace Tests;

/// <summary>
/// Presses what a player presses on a machine's screen and looks at what he sees and owns. The rounds come from a sample machine.
/// </summary>
public sealed class SlotScreenTests : IDisposable
{
    /// <summary>
    /// Expected credits are reckoned from this start as stakes out and wins in. It is large enough
    /// that only tests which set Manager.Credit themselves run short.
    /// </summary>
    private const long Credit = 1_000_000_000;

    private readonly App app = new(seed: 1);
    private readonly SampleMachine machine;

    public SlotScreenTests()
    {
        Game.Prepare(app, new ClientOptions());
        app.Platform.LocalServer = true;
        SampleMachine? built = null;
        app.Scenes.Load(() => built = new SampleMachine { Credit = Credit });
        // built stays null until the scene's factory has run, hence the null check inside the
        // condition.
        app.StepUntil(() => built?.Rules.Ready == true);
        machine = built!;
        app.StepFor(0.5);
    }

    private SlotManager_Base Manager => machine.Manager;

    private long Bet => machine.Rules.TotalBet;

    /// <summary>
    /// Both halves are needed: while a feature is being paid the manager is already Waiting, but
    /// EndState is still false.
    /// </summary>
    private bool Idle => Manager.EndState && Manager.ManagerState == SlotManagerState.Waiting;

    public void Dispose()
    {
        // An error that was only logged fails the test here, even when its own assertions held.
        Assert.Empty(app.Log.Errors);
        app.Dispose();
    }

    [Fact]
    public void BetsChangeBetweenTheFirstAndTheLastStepAndOnlyAtRest()
    {
        Press("max_bet");
        // The total bet is the bet per line times the 25 lines that the screen names further down.
        Assert.Equal(machine.Theme.Bets[^1] * 25, Bet);
        Assert.Equal([false, false, true], Enabled("max_bet", "btn_plus", "btn_minus"));
        while (machine.Rules.CurTotalBetIndex > 0) Press("btn_minus");
        Assert.Equal([true, true, false], Enabled("max_bet", "btn_plus", "btn_minus"));
        Assert.Equal("25,000", Text("text_cur"));
        Assert.Equal("PLAYING 25 LINES", Text("text_win_money"));
        Press("btn_spin");
        // During a spin the pay table is locked together with the bets.
        Assert.Equal([false, false, false], Enabled("max_bet", "btn_plus", "payline"));
        app.StepUntil(() => Idle);
        Assert.Equal([true, true, false], Enabled("max_bet", "btn_plus", "btn_minus"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    [InlineData(35)]
    [InlineData(1200)]
    public void TheCreditEndsAtTheVeryDigitHoweverARoundIsCutShort(long tenths)
    {
        machine.TenthsOfBet = tenths;
        // The win is given in tenths of the bet: 15 pays one and a half bets, so such a round
        // changes the credit by half a bet.
        long won = Bet * tenths / 10, expected = Credit;
        // Played to its end, stopped, its show cut short by the next spin or by another bet.
        foreach (var patience in new[] { 30, 0.5, 1.9, 3, 4.2, 5 })
        {
            Press("btn_spin");
            expected += won - Bet;
            // Right after the press the new stake is gone and the earlier wins are there in full,
            // though their show may have been cut short; only this round's win is still missing.
            Assert.Equal(expected - won, Manager.Credit);
            for (double time = 0; time < patience && !Idle; time += 0.1)
            {
                app.StepFor(0.1);
                // Only the round with a patience of 0.5 presses stop; the others just differ in
                // how long they watch.
                if (patience < 1 && Shown("btn_stop")) Press("btn_stop");
            }
            // Waits for the spin button and not for Idle, so that the next spin can fall into a
            // win show that is still running.
            app.StepUntil(() => Shown("btn_spin") && machine.Popups.IsOpenedPopup() == false);
            app.StepFor(0.4);
        }
        // A change of bet is the other way to cut a show short, here that of the last round.
        Press("btn_plus");
        Press("btn_minus");
        app.StepUntil(() => Idle);
        Assert.Equal(expected, Manager.Credit);
        Assert.Equal(SlotStringUtil.GetComma(expected), Text("text_count", "coins"));
    }

    [Fact]
    public void HoldingTheSpinButtonOffersAutomaticSpinsAndLettingGoEarlierSpins()
    {
        // Let go after 1.8 seconds, the button starts one spin; held for 2.2, it opens the panel
        // and starts none. The limit lies between the two.
        Hold("btn_spin", 1.8);
        Assert.False(Idle);
        app.StepUntil(() => Idle);
        app.StepFor(1);

        Hold("btn_spin", 2.2);
        Assert.True(Idle);
        // The words beside the switch answer like it.
        var words = Find("Label", "auto_spin_panel").WorldPosition;
        Press("Toggle");
        // A swipe from a point to itself is a tap on that spot, whatever node lies there. With the
        // presses before and after it the switch is turned three times, so turbo ends up on.
        app.Pointer.Swipe(words, words, 1);
        Press("Toggle");
        Press("btn_10");
        Assert.True(machine.SpinState.TurboSpinFlag);
        // The first of the ten spins has begun, so nine are left to show.
        Assert.Equal("9", Text("text_count", "btn_auto"));
        app.StepUntil(() => Idle && !machine.SpinState.AutoSpinFlag, 60);
        // Eleven stakes are one for the early release and ten for the automatic spins; no round
        // here wins anything.
        Assert.Equal(Credit - 11 * Bet, Manager.Credit);

        Hold("btn_spin", 2.2);
        Press("btn_1000");
        app.StepFor(1);
        Press("btn_auto");
        app.StepUntil(() => Idle);
        // Of the thousand only the spin already under way is paid for, which makes the twelfth
        // stake.
        Assert.Equal(Credit - 12 * Bet, Manager.Credit);
    }

    [Fact]
    public void LettingGoOfTheFrameAlwaysEndsTheHeldSpins()
    {
        // A machine that has just opened ignores presses on its reels for a moment, so the hold
        // has to wait.
        app.StepFor(1);
        Hold("TouchScreen", 0.8);
        app.StepUntil(() => Idle);
        Assert.Equal(Credit - Bet, Manager.Credit);
        app.StepFor(1);

        app.Keyboard.Press(Key.Space);
        app.StepFor(6);
        var spent = Credit - Manager.Credit;
        Assert.True(spent > 3 * Bet, "Held, the spins follow each other.");
        // What opens meanwhile does not swallow the release.
        machine.Popups.AskToLeave();
        app.Keyboard.Release(Key.Space);
        app.StepFor(0.1);
        // Read again after the release, because further spins may have been paid for since the
        // first reading. From here on the sum must not grow.
        spent = Credit - Manager.Credit;
        Press("btnCancel");
        app.StepUntil(() => Idle);
        app.StepFor(3);
        Assert.Equal(spent, Credit - Manager.Credit);
        Assert.True(Idle);
    }

    [Fact]
    public void FreeSpinsEndTheHeldSpins()
    {
        app.Keyboard.Press(Key.Space);
        // Holding the key long enough turns turbo on by itself. The free spins are granted only
        // then, so that they fall into held spins.
        app.StepUntil(() => machine.SpinState.TurboSpinFlag);
        machine.FreeSpins = 2;
        app.StepUntil(() => machine.SpinState.FreeSpinFlag);
        app.StepUntil(() => Idle && !machine.SpinState.FreeSpinFlag);
        var credit = Manager.Credit;
        // The space key is still down, yet no stake may be taken in these five seconds.
        app.StepFor(5);
        Assert.Equal(credit, Manager.Credit);
    }

    [Theory]
    [InlineData(WinState.BIG_WIN, false, 2)]
    [InlineData(WinState.MASSIVE_WIN, false, 3)]
    [InlineData(WinState.SUPER_MEGA_WIN, false, 4)]
    [InlineData(WinState.SUPER_MEGA_WIN, true, 1.4)]
    public void ABigWinLastsAsLongAsItsTierAndAPressLandsIt(WinState tier, bool turbo, double length)
    {
        machine.SpinState.TurboSpinFlag = turbo;
        var show = machine.Popups.ShowBigWin(tier, 1_234_567);
        // The two checks enclose the length: at 0.1 seconds before it the show still runs with its
        // full sum on display, at 0.1 after it the show has ended.
        app.StepFor(length - 0.1);
        Assert.False(show.Ended);
        Assert.Equal("1,234,567", Text("textTotalWinMoney"));
        app.StepFor(0.2);
        Assert.True(show.Ended);
        app.StepFor(0.5);
        Assert.False(machine.Popups.IsOpenedPopup());
        if (turbo) return;

        show = machine.Popups.ShowBigWin(tier, 1_234_567);
        app.StepFor(0.3);
        // Escape makes the sum jump to its end but does not close the show. It ends between 0.85
        // and 1.15 seconds after this key, and the press on CloseBtn in between does not end it at
        // once.
        app.Keyboard.Press(Key.Escape);
        app.StepFor(0.1);
        Assert.Equal("1,234,567", Text("textTotalWinMoney"));
        Press("CloseBtn");
        app.StepFor(0.7);
        Assert.False(show.Ended);
        app.StepFor(0.3);
        Assert.True(show.Ended);
    }

    [Fact]
    public void FreeSpinsCountIntoOneTotalAlsoWhenTheirBigWinsAreCutShort()
    {
        machine.FreeSpins = 4;
        machine.TenthsOfBet = 70;
        Press("btn_spin");
        for (var spin = 0; spin < 4; spin++)
        {
            app.StepUntil(() => Shown("btnSkip"));
            // Spins 0 and 2 are cut short, 1 and 3 play out; both kinds must add the same amount.
            if (spin % 2 == 0) Press("btnSkip");
            app.StepUntil(() => !Shown("btnSkip"));
        }
        // The round that was paid for counts into the total with the four free ones: five rounds
        // of seven bets each.
        Assert.Equal(5 * 7 * Bet, machine.SpinState.FreeSpinTotalWinMoney);
        app.StepUntil(() => Idle && !machine.SpinState.FreeSpinFlag, 60);
        Assert.Equal(Credit - Bet + 5 * 7 * Bet, Manager.Credit);
    }

    [Fact]
    public void WhileAFeatureIsPaidTheMachineWaitsButNothingCutsThatShort()
    {
        var left = false;
        machine.Left = () => left = true;
        machine.FreeSpins = 1;
        machine.TenthsOfBet = 40;
        Assert.True(Manager.PressAuto(5, false));
        // Waits for the manager's state alone, since Idle would come only after the payment that
        // this test looks into.
        app.StepUntil(() => Manager.ManagerState == SlotManagerState.Waiting, 60);
        app.StepUntil(() => !machine.Popups.IsOpenedPopup());
        // Ends the automatic spins, so that no second stake disturbs the sum at the end.
        Press("btn_auto");
        Assert.False(Manager.PressSpin());
        Press("btn_lobby");
        Assert.Equal((true, false, false), (left, Manager.TakesBets, Manager.EndState));
        app.StepUntil(() => Idle);
        // One stake is paid, and the bought round and its free spin win four bets each: 8 - 1 = 7.
        Assert.Equal((Credit + 7 * Bet, true), (Manager.Credit, Manager.TakesBets));
    }

    [Fact]
    public void AReplayLandsOnItsStoredRoundAndNeitherTakesAStakeNorASpin()
    {
        machine.TenthsOfBet = 20;
        Press("btn_spin");
        app.StepUntil(() => Idle);
        var window = machine.ShownWindow().ToArray();
        // The round goes through text and back, so the replay has only what survives being written
        // and read.
        var stored = SlotJson.Write(new SlotReplayData { replayDatas = [machine.Result.WebData!.data!] });
        var replay = SlotJson.Read<SlotReplayData>(stored);
        Assert.Equal(2 * Bet, Assert.Single(replay.list_replay_seq_data).winningCoin);
        // The first round left the credit one bet above its start. A round without a win takes
        // that bet away again, and brings other symbols into the window before the replay.
        machine.TenthsOfBet = 0;
        Press("btn_spin");
        app.StepUntil(() => Idle);
        // Bet changes with the button pressed next, so the bet of the stored round has to be kept
        // first.
        var saved = Bet;
        Press("btn_minus");

        Manager.is_replay = true;
        Manager.SlotReplay(new() { data = replay.replayDatas[0] });
        Assert.Equal(Credit, Manager.Credit);
        app.StepUntil(() => Idle);
        Assert.Equal(window, machine.ShownWindow());
        // The replay shows the stored win of two bets on top without a stake, and SavedTotalBet
        // has to match the stored round and not the bet chosen since.
        Assert.Equal((Credit + 2 * saved, saved), (Manager.Credit, Manager.SavedTotalBet));
        Assert.False(Manager.PressSpin());
    }

    [Fact]
    public void ADoubleClickThatAnswersAMessageReachesNeitherTheNextOneNorTheReels()
    {
        var first = machine.Popups.Ask(new("", "", new("ok")));
        var second = machine.Popups.Ask(new("", "", new("ok")));
        app.StepFor(0.5);
        Press("btnOk");
        // Comes 0.05 seconds after the answer, on the spot where the second message may already
        // lie. Half a second later the same press is accepted.
        PressAgain();
        Assert.Equal((true, false), (first.Ended, second.Ended));
        app.StepFor(0.5);
        PressAgain();
        Assert.True(second.Ended);
        PressAgain();
        app.StepFor(0.5);
        Assert.True(Idle);
    }

    [Theory]
    [InlineData(1.1, 1)]
    [InlineData(0.9, 4)]
    public void WhoPressesOnAfterAnAnswerBuysNoSpinByIt(double pause, int spinsAt)
    {
        machine.Popups.Ask(new("", "", new("ok")));
        app.StepFor(0.5);
        Press("btnOk");
        for (var press = 1; press <= spinsAt; press++)
        {
            // Checks that the presses before this one have started nothing.
            Assert.True(Idle);
            app.StepFor(pause);
            PressAgain();
        }
        app.StepFor(0.1);
        Assert.False(Idle);
    }

    [Fact]
    public void APressOnTheReelsOfAMachineThatHasJustOpenedBuysNoSpin()
    {
        Press("TouchScreen");
        Assert.True(Idle);
        app.StepFor(1);
        Press("TouchScreen");
        app.StepFor(0.1);
        Assert.False(Idle);
    }

    [Fact]
    public void WhoPressesOnThroughABigWinAndItsCountBuysNoSpinByIt()
    {
        machine.TenthsOfBet = 80;
        Press("btn_spin");
        // A win of eight bets is enough to open the big win popup.
        app.StepUntil(machine.Popups.IsOpenedPopup, 60);
        Press("CloseBtn");
        // Presses on through the count until the machine could spin again. The limit of 20 keeps
        // the loop finite if that state is not reached.
        for (var press = 0; press < 20 && machine.SpinState.CurrentState != SpinState.SPIN; press++) PressAfter(0.4);
        PressAfter(0.4);
        // SPIN is the state in which a press would start a round, so finding it unchanged means
        // that none was bought. After a pause of 1.1 seconds the same press does buy one.
        Assert.Equal(SpinState.SPIN, machine.SpinState.CurrentState);
        PressAfter(1.1);
        Assert.NotEqual(SpinState.SPIN, machine.SpinState.CurrentState);

        void PressAfter(double pause)
        {
            app.StepFor(pause);
            PressAgain();
            app.StepFor(0.05);
        }
    }

    [Theory]
    [InlineData("mouse")]
    [InlineData("space key")]
    [InlineData("held mouse")]
    public void WhoWouldStopTheReelsAsTheyLandBuysNoSpinByIt(string with)
    {
        machine.TenthsOfBet = 0;
        Press("btn_spin");
        app.StepUntil(() => machine.SpinState.CurrentState == SpinState.SKIPABLE);
        // Passing from SKIPABLE to NOSKIPABLE marks the point where the reels can no longer be
        // stopped, so a press from here on comes too late.
        app.StepUntil(() => machine.SpinState.CurrentState == SpinState.NOSKIPABLE);
        if (with == "held mouse") app.Pointer.Hold(Find("TouchScreen"));
        else PressReels();
        app.StepUntil(() => machine.SpinState.CurrentState == SpinState.SPIN, 0.4);
        // The held press begins before the machine is ready and ends after it; its release must
        // not count as a new press.
        if (with == "held mouse") app.Pointer.Release();
        else PressReels();
        Assert.True(Idle);
        app.StepFor(0.5);
        PressReels();
        Assert.False(Idle);

        void PressReels()
        {
            // The held mouse case comes here only for its last press, which is an ordinary tap.
            if (with == "space key") app.Keyboard.Press(Key.Space);
            else app.Pointer.Swipe(Find("TouchScreen").WorldPosition, Find("TouchScreen").WorldPosition, 1);
            app.StepFor(0.05);
            app.Keyboard.Release(Key.Space);
            app.StepFor(0.05);
        }
    }

    [Fact]
    public void ADoubleClickThatEndsAutomaticSpinsStartsNoFurtherOne()
    {
        // While a win is shown, a further spin could begin at once.
        machine.TenthsOfBet = 15;
        Assert.True(Manager.PressAuto(5, false));
        app.StepFor(2.5);
        Press("btn_auto");
        PressAgain();
        app.StepFor(0.2);
        // The first press ends the automatic spins and makes the spin button usable; the second,
        // at the same place, must not start a round with it.
        Assert.Equal(SpinState.SPIN, machine.SpinState.CurrentState);
    }

    [Fact]
    public void AutomaticSpinsEndWhenTheCreditDoesNotCoverAFurtherOne()
    {
        while (machine.Rules.CurTotalBetIndex > 0) Press("btn_minus");
        // Enough for one spin and not for two: a bet of 25,000 makes this 40,000, and 15,000,
        // three fifths of the bet, are left.
        Manager.Credit = Bet * 8 / 5;
        Assert.True(Manager.PressAuto(5, false));
        app.StepFor(30);
        Assert.Equal((Bet * 3 / 5, false), (Manager.Credit, machine.SpinState.AutoSpinFlag));
    }

    [Fact]
    public void WhoLeavesAtTheLimitDuringAutomaticSpinsPaysForNoFurtherOne()
    {
        Assert.True(Manager.PressAuto(5, false));
        // Set while the first automatic spin runs, so its stake is the only one that may be
        // missing at the end.
        machine.Result.LimitAlert = new();
        app.StepUntil(() => machine.Popups.IsAsking);
        app.StepFor(0.5);
        Press("btnOk");
        app.StepFor(3);
        Assert.Equal(Credit - Bet, Manager.Credit);
    }

    [Fact]
    public void TheWayOutWorksDuringABigWin()
    {
        var left = false;
        machine.Left = () => left = true;
        machine.Popups.ShowBigWin(WinState.HUGE_WIN, 1_234_567);
        app.StepFor(1.5);
        // No question comes in between here, unlike during automatic spins.
        Press("btn_lobby");
        Assert.True(left);
    }

    [Fact]
    public void WhatAGreatWinOfFreeSpinsHidesCannotBePressedAfterItHasLandedEither()
    {
        machine.FreeSpins = 2;
        machine.TenthsOfBet = 400;
        Press("btn_spin");
        var show = machine.Popups.GetPopup<PopFreeSpinWin>("pop_freeSpinBigWin")!;
        app.StepUntil(() => show.Active, 60);
        app.StepFor(5);
        // Takes the position and not the node, as the presses are meant for whatever covers the
        // button.
        var way = Find("btn_lobby").WorldPosition;
        // The first press may land the count, the second comes after it. Neither may reach the
        // button and open the question about leaving.
        for (var press = 0; press < 2; press++)
        {
            app.Pointer.Swipe(way, way, 1);
            app.StepFor(0.7);
        }
        Assert.Equal((true, false), (show.Active, machine.Popups.IsAsking));
    }

    [Fact]
    public void TheReminderOfTheTimePlayedKeepsNobodyFromSpinning()
    {
        GameTimeMsgManager.GetInstance().Open();
        app.StepFor(1);
        Press("TouchScreen");
        app.StepFor(0.1);
        Assert.False(Idle);
    }

    [Fact]
    public void WhoHasWonFreeSpinsCanNeitherSpinNorBetUntilTheyBegin()
    {
        machine.FreeSpins = 3;
        machine.TenthsOfBet = 15;
        Press("btn_spin");
        // Stops at whichever comes first. TakesBets still false means that the free spins were
        // announced before betting was possible.
        app.StepUntil(() => Manager.TakesBets || machine.Popups.FreeSpin.Active, 60);
        Assert.False(Manager.TakesBets);
    }

    [Fact]
    public void TheNextFreeSpinWaitsUntilThePlayerHasAnswered()
    {
        machine.FreeSpins = 3;
        Press("btn_spin");
        // Two of three left and no request open: the first free spin is under way with its result
        // known, so only the next one can be held back.
        app.StepUntil(() => machine.SpinState.FreeSpinLeftCount == 2 && !machine.Network.Unanswered, 60);
        Press("btn_lobby");
        app.StepFor(15);
        Assert.Equal(2, machine.SpinState.FreeSpinLeftCount);
        Press("btnCancel");
        app.StepUntil(() => Idle && !machine.SpinState.Locked, 60);
    }

    [Fact]
    public void EveryMessageWaitsForItsOwnAnswer()
    {
        var answers = new List<string>();
        SlotMessage Message(string name) => new(name, name, new("ok", () => answers.Add(name)));
        var first = machine.Popups.Ask(Message("one") with
        {
            Cancel = new("no", () => answers.Add("no")),
            Close = () => answers.Add("closed"),
        });
        var second = machine.Popups.Ask(Message("two") with
        {
            Ok = new("page", () => answers.Add("page"), Stays: true),
            Cancel = new("no", () => answers.Add("two")),
        });
        machine.Popups.Ask(Message("three"));
        app.StepFor(0.5);
        Back();
        Assert.True(first.Ended);
        Press("btnOk");
        Assert.False(second.Ended);
        Back();
        Assert.True(second.Ended);
        Back();
        // Back on the first message takes Close before Cancel. Ok on the second adds page and
        // Stays keeps it open; having no Close, it then answers Back with Cancel. The third has
        // neither, so Back counts as its Ok.
        Assert.Equal(["closed", "page", "two", "three"], answers);
        Assert.False(machine.Popups.IsOpenedPopup());
    }

    [Fact]
    public void EnterClosesAMessageAndAnswersNoQuestion()
    {
        var start = machine.Popups.FreeSpin.OpenStart(8);
        PressEnter();
        Assert.True(start.Ended);
        var message = machine.Popups.Ask(new("", "", new("ok")));
        var question = machine.Popups.Ask(new("", "", new("yes")) { Cancel = new("no") });
        PressEnter();
        PressEnter();
        // The first Enter answers the message, which has one button; the second meets the
        // question, whose Cancel makes it a choice that Enter leaves alone.
        Assert.Equal((true, false), (message.Ended, question.Ended));

        void PressEnter()
        {
            app.StepFor(0.5);
            app.Keyboard.Press(Key.Enter);
            app.StepFor(0.1);
            app.Keyboard.Release(Key.Enter);
        }
    }

    [Fact]
    public void AQuestionStaysInFrontOfAShowThatBeginsBehindIt()
    {
        // Both ways of answering are tried, the button and the back key, each against a show that
        // began later than the question.
        foreach (var answer in new[] { () => Press("btnOk"), Back })
        {
            var question = machine.Popups.Ask(new("", "?", new("ok")));
            machine.Popups.ShowBigWin(WinState.BIG_WIN, 1_234_567);
            app.StepFor(0.5);
            answer();
            Assert.True(question.Ended);
            // Long enough for the show of two seconds to finish before the next turn of the loop.
            app.StepFor(3);
        }
    }

    [Fact]
    public void TheQuestionBeforeLeavingHoldsAutomaticSpins()
    {
        var left = false;
        machine.Left = () => left = true;
        Manager.PressAuto(25, false);
        app.StepFor(0.2);
        Press("btn_lobby");
        app.StepFor(6);
        // Six seconds would do for more than one spin, so a count still at 1 shows that the
        // question held them.
        Assert.Equal(1, machine.SpinState.AutoSpinCount);
        Back();
        app.StepFor(0.5);
        Assert.Equal(2, machine.SpinState.AutoSpinCount);
        // With nothing left to close, the back key asks the question again, and this time it is
        // agreed to.
        Back();
        app.StepFor(0.5);
        Press("btnOk");
        Assert.True(left);
    }

    [Fact]
    public void AFeatureIsSoldForTheExactCreditAndNotForLess()
    {
        var price = machine.Rules.BuyPrice;
        Assert.Equal(Bet * machine.Theme.BuyPrice, price);
        Manager.Credit = price - 1;
        Press("btn_feature");
        // With one coin too few the question is not even asked.
        Assert.False(Shown("btnYes"));
        Manager.Credit = price;
        Press("btn_feature");
        app.StepFor(0.4);
        // The price is looked at again when the player agrees.
        Manager.Credit = price - 1;
        Press("btnYes");
        Assert.Equal(price - 1, Manager.Credit);
        app.StepFor(0.4);
        // The refused purchase leaves a message that has to be answered before the button can be
        // pressed again.
        Press("btnOk");
        Manager.Credit = price;
        app.StepFor(0.4);
        Press("btn_feature");
        app.StepFor(0.4);
        Press("btnYes");
        Assert.Equal(0, Manager.Credit);
        Assert.True(machine.SpinState.BuySpinFlag);
        app.StepUntil(() => Idle);
        Assert.False(machine.SpinState.BuySpinFlag);
    }

    [Fact]
    public void AutomaticSpinsGoOnAfterFreeSpinsThatBeganBehindTheQuestionBeforeLeaving()
    {
        machine.FreeSpins = 1;
        Assert.True(machine.Manager.PressAuto(2, false));
        machine.Popups.AskToLeave();
        // Waits until the free spins have begun and their announcement is gone, so the question is
        // the only popup left to answer.
        app.StepUntil(() => machine.SpinState.FreeSpinFlag && !machine.Popups.FreeSpin.Active, 60);
        Press("btnCancel");
        app.StepUntil(() => machine.Manager is { ManagerState: SlotManagerState.Waiting, InFeature: false }, 60);
        // Cleared only once the second spin has been made; a machine stuck after the free spins
        // would still have it set.
        Assert.False(machine.SpinState.AutoSpinFlag);
    }

    [Fact]
    public void VouchersPayForAFeatureInPlaceOfTheCredit()
    {
        var manager = machine.Manager;
        // With the rate set to 1500 below, the price is one and a half total bets.
        long credit = manager.Credit, price = machine.Rules.TotalBet * 3 / 2;
        machine.Rules.SlotRuleData.buyFreeSpinsVoucherPriceRate100 = 1500;
        manager.EventVoucher = true;
        manager.Voucher = price - 1;
        Assert.False(machine.Popups.BuyFeature.is_active);
        // One voucher too few blocks the purchase even though the credit would cover it.
        Assert.False(manager.PressBuy());
        manager.Voucher = price;
        Press("btn_feature");
        app.StepFor(0.5);
        Press("btnYes");
        Assert.Equal((0, credit), (manager.Voucher, manager.Credit));
    }

    [Fact]
    public void TheBackKeyClosesAnOpenMenuBeforeItLeavesTheMachine()
    {
        var left = false;
        machine.Left = () => left = true;
        Press("btn_setting");
        // The second half of a double click must not close the menu that the first half opened.
        PressAgain();
        Assert.True(Shown("setting"));
        Back();
        Hold("btn_spin", 2.1);
        Back();
        Assert.Equal((false, false, false), (Shown("setting"), Shown("auto_spin_panel"), left));
        Back();
        // At rest and with both panels closed, the back key leaves without a question.
        Assert.True(left);
    }

    [Theory]
    [InlineData("setting", "TouchScreen", false)]
    [InlineData("setting", "btn_setting", false)]
    [InlineData("setting", "btn_spin", true)]
    [InlineData("auto_spin_panel", "TouchScreen", false)]
    public void ThePressThatClosesAPanelBuysASpinOnlyOnItsButton(string panel, string beside, bool spins)
    {
        app.StepFor(2);
        if (panel == "setting") Press("btn_setting");
        else Hold("btn_spin", 2.2);
        app.StepFor(0.6);
        Assert.True(Shown(panel));
        Press(beside);
        app.StepFor(0.1);
        // The panel closes in all four cases; a round begins only if the press hit the spin
        // button.
        Assert.Equal((false, !spins), (Shown(panel), Idle));
        if (spins) return;
        // Half a second after the closing press the reels accept a press again, so the lock is a
        // short one.
        app.StepFor(0.5);
        Press("TouchScreen");
        app.StepFor(0.1);
        Assert.False(Idle);
    }

    [Fact]
    public void ThePayTableIsLeafedThroughWithoutWrappingAndOpensAtItsFirstPage()
    {
        Press("payline");
        app.StepFor(0.4);
        var table = machine.Popups.GetPopup<PopPayTable>("pop_payTable")!;
        Assert.Equal(6, table.Count);
        Assert.Equal([false, true], Enabled("btnBack", "btnFront"));
        // Five presses reach the last page, index 5; the other two must neither go past it nor
        // return to page 0.
        for (var i = 0; i < 7; i++) Press("btnFront");
        Assert.Equal(5, table.Index);
        Assert.Equal([true, false], Enabled("btnBack", "btnFront"));
        Back();
        Press("payline");
        Assert.Equal(0, table.Index);
    }

    /// <summary>
    /// Takes the first match that is on stage and throws if there is none. under has to be a whole
    /// name in the node's path: the slashes keep coins from matching coins2.
    /// </summary>
    private Node Find(string name, string under = "") =>
        app.Root.All<Node>().First(node => node.Name == name && node.OnStage && (under.Length == 0 || node.Path.Contains($"/{under}/")));

    /// <summary>
    /// Asks without throwing, so it also serves for nodes that are expected to be absent.
    /// </summary>
    private bool Shown(string name) => app.Root.All<Node>().Any(node => node.Name == name && node.OnStage);

    private string Text(string name, string under = "") => Markup.Plain(((Label)Find(name, under)).Text);

    /// <summary>
    /// The nodes have to be buttons, as the cast throws on anything else. The answers keep the
    /// order of the names.
    /// </summary>
    private bool[] Enabled(params string[] names) => [.. names.Select(name => ((Button)Find(name)).Enabled)];

    // A further press where the last one was, whatever lies there now.
    private void PressAgain() => app.Pointer.Swipe(app.Pointer.Position, app.Pointer.Position, 1);

    private void Press(string name)
    {
        app.Pointer.Tap(Find(name));
        // Lets the press take effect before the caller looks at the result; waits in the tests
        // come on top of this.
        app.StepFor(0.05);
    }

    private void Hold(string name, double seconds)
    {
        app.Pointer.Hold(Find(name));
        app.StepFor(seconds);
        app.Pointer.Release();
        app.StepFor(0.05);
    }

    private void Back()
    {
        app.Keyboard.Press(Key.Escape);
        // The key stays down for half a second, which gives a closing popup time to go before the
        // next call.
        app.StepFor(0.5);
        app.Keyboard.Release(Key.Escape);
    }
}
