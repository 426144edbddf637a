using System.Collections.Concurrent;
using Client.DevScenes.Slots;
using Client.Slots;
using Server;
using SlotMachine = Client.Slots.SlotMachine;

namespace Tests;

/// <summary>
/// A machine in a real game on a real server, played fast: thousands of rounds on the test clock, with all that players do to the buttons.
/// </summary>
public sealed class SlotRun : IDisposable
{
    private const int MostFrames = 20_000, LeavesSlowly = 20;
    private const long Limit = 1_000_000_000;

    private readonly Random random = new(7);
    private readonly Func<SlotMachine> build;
    private readonly ConcurrentQueue<string> complaints = [];
    private SlotExamples examples = null!;
    private readonly int mostInUse;
    private bool restless;
    private int? askedUntilLeaving;

    /// <param name="id">The machine.</param>
    /// <param name="build">Builds one that the catalogue doesn't have.</param>
    /// <param name="rules">The server's side of such a one.</param>
    public SlotRun(string id, Func<SlotMachine>? build = null, Server.SlotMachine? rules = null)
    {
        this.build = build ?? (() => SlotThemes.Build(id));
        var further = rules == null ? null : new Dictionary<string, Server.SlotMachine> { [id] = rules };
        Game = new Played(options => options with { Developer = true, FurtherMachines = further, Log = complaints.Enqueue });
        Game.EnterLobby();
        Game.Server.Context.Accounts.Commit(ledger => ledger.Change(Game.Store.authData.userId!, Asset.Coin, 10_000_000_000, "test"));
        Enter();
        Game.Until(() => IsIdle);
        // What the reels hold changes with their heights and their tall symbols; what a machine loses grows beyond that soon.
        mostInUse = Machine.Symbols.InUse + Machine.Theme.Reels.Values.SelectMany(reels => reels)
            .Sum(reel => reel.Heights?.Keys.Max() ?? 1);
        // The smallest bet, so that the money lasts.
        Game.Do(() => Machine.Rules.CurTotalBetIndex = 0);
    }

    public Played Game { get; }

    public SlotMachine Machine { get; private set; } = null!;

    public SlotManager_Base Manager => Machine.Manager;

    /// <summary>Rounds that have come from the server.</summary>
    public int Rounds { get; private set; }

    /// <summary>The same with the one that is awaited.</summary>
    private int Asked => Rounds + (Machine.Network.Unanswered ? 1 : 0);

    /// <summary>Nothing runs and the player can press.</summary>
    public bool IsIdle =>
        Manager is { ManagerState: SlotManagerState.Waiting, EndState: true }
            && Machine.SpinState is { CurrentState: SpinState.SPIN, Locked: false, AutoSpinFlag: false };

    /// <summary>What the next spin shows, columns from the left with their hidden rows.</summary>
    public void Force(params int[][] window) => ForceAll(window);

    /// <summary>What the next spins show, one window for each.</summary>
    public void ForceAll(params int[][][] windows) => Force(new CheatKeyData { window = windows });

    /// <summary>The same with multipliers, labels and the machine's other draws.</summary>
    public void Force(CheatKeyData layers) => examples.Force(layers);

    /// <summary>Starts an example of the machine's record.</summary>
    public void Start(string example)
    {
        // Presses that follow each other too fast are not taken.
        Game.For(0.6);
        Game.Do(() => Assert.True(examples.Play(example)));
    }

    /// <summary>Plays on, picking where the machine waits for that, until something is so.</summary>
    public void Until(Func<bool> test)
    {
        for (var frames = 0; !test(); frames++)
        {
            if (frames == MostFrames)
                Assert.Fail($"It hangs: {Manager.ManagerState}, {Machine.SpinState.CurrentState}, next {Machine.Rules.NextSlotSubGameKey}");
            Step();
        }
    }

    /// <summary>Leaves the machine, whatever it is doing, and comes back to it, where all free spins that are left are counted on.</summary>
    public void LeaveAndReturn()
    {
        Game.Do(() => Game.App.Scenes.Load(() => new Node("lobby")));
        Game.For(0.5);
        Enter();
        if (!Machine.SpinState.FreeSpinFlag) return;
        var left = Game.Server.Context.Accounts.Commit(ledger =>
            ledger.Read<SlotProgress>(Game.Store.authData.userId!, "machine/" + Machine.Entry.Id).SpinsLeft);
        Assert.Equal((left, left), (Machine.SpinState.FreeSpinLeftCount, Machine.SpinState.TotalFreeSpinCount));
    }

    /// <summary>Plays one round to its end.</summary>
    public void Spin()
    {
        Game.Do(() => Assert.True(Manager.PressSpin()));
        ToIdle();
    }

    /// <summary>Runs until the machine rests, and looks whether everything is as it must be then.</summary>
    public void ToIdle()
    {
        Until(() => IsIdle);
        Assert.Equal(Game.Server.Context.Accounts.Balance(Game.Store.authData.userId!, Asset.Coin), Manager.Credit);
        Assert.True(Machine.Symbols.InUse <= mostInUse, $"{Machine.Symbols.InUse} symbols are out of their pool, not {mostInUse}.");
        Assert.Empty(complaints);
        CheckWindow();
        // Whatever took its place or was louder has given it back, or does so within a second.
        Assert.Equal(Machine.Theme.Music.GetValueOrDefault(Machine.Rules.NextSlotSubGameKey), Machine.Sounds.currentBgm?.Name.Split('/')[^1]);
        Game.For(1.1);
        if (IsIdle) Assert.Equal(1, Machine.Sounds.currentBgm?.Volume ?? 1);
    }

    /// <summary>Plays rounds by every button, and presses at odd moments.</summary>
    /// <param name="rounds">So many at least.</param>
    /// <param name="stays">
    /// Otherwise the player also wants to leave at any moment, and comes back; answers get lost, and the credit reaches its limit.
    /// </param>
    public void Play(int rounds, bool stays = false)
    {
        restless = Game.Screens.Patient = !stays;
        for (var end = Rounds + rounds; Rounds < end;)
        {
            Assert.True(Manager.Credit >= Machine.Rules.TotalBet, $"The money is gone after {Rounds} rounds.");
            var way = random.Next(40);
            var started = false;
            if (restless && random.Next(20) == 0) Game.Line.Lose();
            int offers = Machine.Theme.Offers.Length, offer = offers > 1 ? random.Next(offers) : 0;
            if (way is 9 or 10) PressTwice(Machine.BottomUI.SpinButton);
            else Game.Do(() => started = way switch
            {
                < 4 => Manager.PressAuto(random.Next(2, 6), random.Next(2) == 0),
                < 8 => Manager.HoldTurbo(),
                8 when offers > 0 && Manager.Credit >= Manager.PriceOf(offer) => Manager.PressBuy(offer),
                _ => Manager.PressSpin(),
            });
            for (var presses = random.Next(4); presses > 0; presses--)
            {
                for (var frames = random.Next(12); frames > 0; frames--) Step();
                Game.Do(Manager.PressStop);
            }
            // Some end the automatic spins at any moment, and want the next one at once.
            if (way < 2)
            {
                for (var frames = random.Next(150); frames > 0; frames--) Step();
                PressTwice(Machine.BottomUI.SpinButton);
            }
            // Some players press again as soon as the button lives, while the wins are still shown.
            if (started && way > 28)
                Until(() => Machine.SpinState.CurrentState == SpinState.SPIN);
            else
            {
                if (way is >= 4 and < 8) for (var frames = random.Next(60); frames > 0; frames--) Step();
                Game.Do(Manager.ReleaseTurbo);
                ToIdle();
            }
        }
        ToIdle();
    }

    public void Dispose() => Game.Dispose();

    // A feature may leave its traces on the reels; a plain round must leave the server's window there.
    private void CheckWindow()
    {
        if (Machine.Result.ResultData.spinResult is not { subGameKey: GAME_TYPE_BASE, spin: { } spin }) return;
        var hidden = Machine.Theme.HiddenRows;
        var window = (spin.window ?? spin.cwindow![^1]).Select(column => column[hidden..^hidden]);
        Assert.Equal(Text(window), Text(Machine.ShownWindow()));

        static string Text(IEnumerable<int[]> columns) => string.Join(" | ", columns.Select(column => string.Join(' ', column)));
    }

    // Or whatever lies there.
    private void PressTwice(Node button)
    {
        var at = button.WorldPosition;
        for (var presses = 0; presses < 2; presses++)
        {
            Game.Do(() => Game.App.Pointer.Swipe(at, at, 1));
            Played.Frame(Game.App, 0.1);
        }
    }

    // At any moment a player may want to leave. Whatever he is asked gets some answer.
    private void Fidget()
    {
        if (random.Next(Machine.Popups.IsAsking ? 10 : 200) > 0) return;
        var buttons = Machine.Popups.IsAsking ? ["btnOk", "btnCancel"] : new[] { "btn_lobby" };
        if (random.Next(3) == 0) Game.Back();
        else if (Game.Sight.Find(buttons[random.Next(buttons.Length)]) is [var button, ..]) PressTwice(button);
    }

    // Whoever has chosen to leave pays for nothing more, however long the machine takes to go.
    private void Leave(int asked)
    {
        for (var frames = 0; frames < LeavesSlowly; frames++) Played.Frame(Game.App, 0.1);
        Assert.Equal(asked, Asked);
        var accounts = Game.Server.Context.Accounts;
        var player = Game.Store.authData.userId!;
        accounts.Commit(ledger => ledger.Change(player, Asset.Coin, Limit - ledger[player, Asset.Coin], "test"));
        LeaveAndReturn();
    }

    private void Enter()
    {
        Game.Do(() => Game.App.Scenes.Load(() => Machine = build()));
        Game.Until(() => Machine is { Rules.Ready: true });
        Machine.Result.OnData.Listen(() => Rounds++);
        askedUntilLeaving = null;
        Machine.Left = () => askedUntilLeaving = Asked;
        examples = new(Machine);
    }

    private void Step()
    {
        if (Manager.CanPick) Game.Do(() => Assert.True(Manager.PressPick(examples.NextPick(Manager.OpenPicks))));
        if (restless) Fidget();
        Played.Frame(Game.App, 0.05 + 0.05 * random.NextDouble());
        if (restless && askedUntilLeaving is { } asked) Leave(asked);
        Assert.True(Game.App.Log.Errors.Count == 0, $"After {Rounds} rounds: {string.Join('\n', Game.App.Log.Errors)}");
    }
}
