/*
 * Cuts, swallows or rewrites the answers of the server and checks that the player is told, can go
 * on or leave, and that a stake is taken once. `Game.Line` sits between client and server: it is
 * told what to do with an answer before the press that asks for it, and it records what was sent.
 * Tests press through `Game.Do`, let time pass with `Until` and `For`, and click the popup's
 * button with `Answer`. Credits are compared with the server's own ledger where a round may have
 * ended out of the client's sight.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using Client.Slots;
using Client.Slots.Lobby;

namespace Tests;

/// <summary>What a machine does when its server is out of reach, refuses, or is never heard of again.</summary>
public sealed class SlotNetworkTests : IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each test, so each one has its own machine, server and count
    /// of sent messages.
    /// </summary>
    private readonly SlotRun run = new("vevud_odor_izo");

    private Played Game => run.Game;

    /// <summary>
    /// Counts requests, not rounds: a spin that is asked for again counts twice.
    /// </summary>
    private int Spins => Game.Line.Sent.Count(name => name.StartsWith("ToS_SLOTMACHINE_SPIN"));

    public void Dispose() => run.Dispose();

    /// <summary>
    /// The spin is sent twice, but the credit may fall by one total bet only. Once at rest it must
    /// equal the old credit minus that bet plus the win of the round.
    /// </summary>
    [Fact]
    public void ALostAnswerIsAskedForAgainAndTheStakeTakenOnce()
    {
        var credit = run.Manager.Credit;
        Game.Line.Lose();
        Game.Do(() => run.Manager.PressSpin());
        Game.Until(() => run.Machine.Popups.IsOpenedPopup());
        // However long the player thinks, no second spin begins and no time runs out.
        Game.For(20);
        Game.Do(() => Assert.False(run.Manager.PressSpin()));
        Assert.Equal(credit - run.Machine.Rules.TotalBet, run.Manager.Credit);
        Answer();
        run.ToIdle();
        Assert.Equal(2, Spins);
        Assert.Equal(credit - run.Machine.Rules.TotalBet + run.Machine.Result.CreditChange, run.Manager.Credit);
    }

    /// <summary>
    /// Starts from an empty scene so that the launcher has to load the machine. It must stay the
    /// active scene while the notice is open, and its button must lead on into the same machine.
    /// </summary>
    [Fact]
    public void WhoseWayIntoAMachineIsCutCanAskAgainFromTheLoadingScreen()
    {
        Game.ShowPopups();
        Game.Do(() => Game.App.Scenes.Load(() => new Node("lobby")));
        Game.Line.Lose();
        Game.Do(() => Game.App.Overlay.Run(SceneLauncher.LoadSceneAsync("jade")));
        Game.Until(() => Game.Sight.Shows("pop_common"));
        Game.For(0.5);
        Assert.IsType<SceneLauncher>(Game.App.Scenes.Active);
        Game.Press("pop_common/btn_submit");
        Game.Until(() => Game.App.Scenes.Active is SlotMachine { Entry.Id: "jade" });
    }

    /// <summary>
    /// Nobody presses the popup here. Leaving the scene must itself send the lost spin a second
    /// time, and the store must then agree with the ledger.
    /// </summary>
    [Fact]
    public void WhoLeavesWhileAnAnswerIsLostStillGetsWhatHeWon()
    {
        Game.Line.Lose();
        Game.Do(() => run.Manager.PressSpin());
        Game.Until(() => run.Machine.Popups.IsOpenedPopup());
        Game.Do(() => Game.App.Scenes.Load(() => new Node("lobby")));
        Game.Until(() => Spins == 2);
        var lobby = Game.Ask(new ToS_LOBBY());
        Assert.NotNull(lobby.Reply);
        // The wallet shows whole coins, machines their thousandths.
        Assert.Equal(Game.Server.Context.Accounts.Balance(Game.Store.authData.userId!, Server.Asset.Coin) / 1000,
            Game.Store.playerData.coin);
    }

    /// <summary>
    /// The first press asks again and is not answered either, which brings the second notice.
    /// Pressing that one leads to the lobby, with two requests sent in all.
    /// </summary>
    [Fact]
    public void WhoseAnswerNeverComesIsBackInTheLobbyAfterTwoPressesAndHasPlayedOnce()
    {
        Game.ShowPopups();
        // Leaving has to be tied to the real way out here, or the last press would not reach the
        // lobby scene.
        Game.Do(() => run.Machine.Left = SlotmachineLoadManager.GetInstance().CloseScene);
        Game.Line.Swallow();
        Game.Do(() => run.Manager.PressSpin());
        Game.Until(() => run.Machine.Popups.IsOpenedPopup());
        Answer();
        Game.Until(() => Game.Sight.Shows("네트워크 오류"));
        Game.For(0.5);
        Game.Press("pop_common/btn_submit");
        // The scene stands behind its cover before the lobby has answered.
        Game.Until(() => Game.App.Scenes.Active is { Name: "SceneLobby" } && Spins == 2);
        var balance = Game.Server.Context.Accounts.Balance(Game.Store.authData.userId!, Server.Asset.Coin);
        // The lobby's answer may come after its scene is active, so the coins are waited for and
        // not checked at once.
        Game.Until(() => Game.Store.playerData.coin == balance / 1000);
    }

    /// <summary>
    /// With 0 the scene is changed in the same action as the press, with 1 the machine is left a
    /// second into the round. Both must end with the same credit and bet.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoLeavesInTheMiddleOfARoundFindsItsWinAndHisBetWhenHeComesBack(double seconds)
    {
        // The bet is chosen on purpose, so that the machine built later has to find it again.
        Game.Do(() => run.Machine.Rules.CurTotalBetIndex = 4);
        var bet = run.Machine.Rules.TotalBet;
        var afterStake = run.Manager.Credit - bet;
        // The forced window has to win, since the credit found on return must lie above what was
        // left after the stake.
        run.Force([0, 6, 0, 4, 0], [4, 0, 9, 0, 4], [0, 4, 0, 8, 0]);
        Game.Do(() =>
        {
            run.Manager.PressSpin();
            // Before the answer can have come.
            if (seconds == 0) Game.App.Scenes.Load(() => new Node("lobby"));
        });
        Game.For(seconds);
        // The scene's factory assigns this only when it runs, hence the null check in the wait
        // below.
        SlotMachine back = null!;
        Game.Do(() => Game.App.Scenes.Load(() => back = SlotThemes.Build(run.Machine.Entry.Id)));
        Game.Until(() => back?.Rules.Ready == true);
        Assert.True(back.Manager.Credit > afterStake);
        var balance = Game.Server.Context.Accounts.Balance(Game.Store.authData.userId!, Server.Asset.Coin);
        Assert.Equal((balance, bet), (back.Manager.Credit, back.Rules.TotalBet));
    }

    /// <summary>
    /// Holds the machine by a weak reference only and collects until it dies. Ten tries of three
    /// seconds each leave time for stopped timers to be dropped.
    /// </summary>
    [Fact]
    public void AMachineThatWasLeftLeavesNothingBehind()
    {
        var gone = Leave();
        for (var tries = 0; tries < 10 && gone.IsAlive; tries++)
        {
            // Timers that were stopped are forgotten when they would have been due.
            Game.For(3);
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.False(gone.IsAlive);

        // Without inlining, the local variable that holds the machine ends with this call and
        // cannot keep it alive in the caller.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Leave()
        {
            SlotMachine machine = null!;
            Game.Do(() => Game.App.Scenes.Load(() => machine = SlotThemes.Build("prairie_wolf")));
            Game.Until(() => machine?.Rules.Ready == true);
            Game.Do(() => machine.Manager.PressSpin());
            Game.For(2);
            var known = new WeakReference(machine);
            Game.Do(() => Game.App.Scenes.Load(() => new Node("lobby")));
            return known;
        }
    }

    /// <summary>
    /// A known type is shown with its number, an unknown one with 0, so the player can report
    /// either.
    /// </summary>
    [Theory]
    [InlineData("WRONG_LINE_BET", "WRONG_LINE_BET(102005)")]
    [InlineData("SOMETHING_NEW", "SOMETHING_NEW(0)")]
    public void ARefusalIsToldAndEndsThePlay(string type, string told)
    {
        Game.Line.Change(_ => "ToC_ERROR|" + JsonSerializer.Serialize(new { errorPopup = new { type } }));
        Game.Do(() => run.Manager.PressSpin());
        Game.Until(() => run.Machine.Popups.IsOpenedPopup());
        Assert.Contains(run.Machine.Popups.All<Label>(), label => label.OnStage && label.Text.Contains(told));
        Game.For(3);
        Assert.True(run.Manager.EndState);
        // After a refusal the machine rests, yet takes no further spin.
        Game.Do(() => Assert.False(run.Manager.PressSpin()));
    }

    [Fact]
    public void ThePageOfABlockedPlayerOpensOverTheNoticeAndTheBackKeyClosesOneAfterTheOther()
    {
        var errorPopup = new
        {
            type = "BLOCKED",
            title = "정지",
            text = "이용 정지",
            button = "안내=x&종료=y",
            link = "http://localhost/pages/policy",
        };
        // Replaces the answer whole, whatever the server said.
        Game.Line.Change(_ => "ToC_ERROR|" + JsonSerializer.Serialize(new { errorPopup }));
        Game.Do(() => run.Manager.PressSpin());
        var notice = Popup("pop_slotCommon");
        var page = Popup("pop_slotWebview");
        Game.Until(() => notice.Active);
        Answer("btnCancel");
        // The page counts as loaded once it has more than three labels.
        Game.Until(() => page.All<Label>().Count() > 3);
        Assert.True(notice.Active);
        Back();
        // The first press of the back key closes only the page on top. The second reaches the
        // notice, and answering that one asks the app to quit.
        Assert.Equal((false, true, false), (page.Active, notice.Active, Game.App.QuitAsked));
        Back();
        Assert.Equal((false, true), (page.Active, Game.App.QuitAsked));

        PopSlotBase Popup(string name) => run.Machine.Popups.GetPopup<PopSlotBase>(name)!;

        void Back()
        {
            Game.Do(() => Game.App.Keyboard.Press(Key.Escape));
            Game.Do(() => Game.App.Keyboard.Release(Key.Escape));
            Game.For(0.3);
        }
    }

    /// <summary>
    /// Looks at 14.5 and at 15.5 seconds, so the limit is held from both sides. The latency of 1000
    /// keeps any answer out of that span.
    /// </summary>
    [Fact]
    public void ASilentServerEndsTheVisitAfterFifteenSeconds()
    {
        var machine = new Client.DevScenes.Slots.SampleMachine { Latency = 1000 };
        var left = false;
        machine.Left = () => left = true;
        Game.Do(() => Game.App.Scenes.Load(() => machine));
        Game.Until(() => machine.Rules.Ready);
        Game.Do(() => Assert.True(machine.Manager.PressSpin()));
        Game.For(14.5);
        Assert.False(machine.Popups.IsOpenedPopup());
        Game.For(1);
        Assert.True(machine.Popups.IsOpenedPopup());
        Answer();
        Assert.True(left);
    }

    /// <summary>
    /// Half a second passes before the click. `Single` makes the test fail unless exactly one
    /// button of that name is on stage.
    /// </summary>
    private void Answer(string name = "btnOk")
    {
        Game.For(0.5);
        Game.Do(() => Game.App.Root.All<Button>().Single(button => button.Name == name && button.OnStage).Clicked!());
    }
}
