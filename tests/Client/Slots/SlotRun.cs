using Client.Slots;
using Server;
using SlotMachine = Client.Slots.SlotMachine;

namespace Tests;

/// <summary>A machine in a real game on a real server, played fast: thousands of rounds on the test clock, with all that players do to the buttons.</summary>
public sealed class SlotRun : IDisposable
{
    private readonly Random random = new(7);
    private readonly Func<SlotMachine> build;
    private int inUse;

    public SlotRun(string id, Func<SlotMachine>? build = null)
    {
        this.build = build ?? (() => SlotThemes.Build(id));
        Game = new Played(options => options with { Developer = true });
        Game.EnterLobby();
        Game.Server.Context.Accounts.Commit(ledger => ledger.Change(Game.Store.authData.userId!, Asset.Coin, 10_000_000_000, "test"));
        Enter();
        Game.Until(() => IsIdle);
        inUse = Machine.Symbols.InUse;
        // The smallest bet, so that the money lasts.
        Game.Do(() => Machine.Rules.CurTotalBetIndex = 0);
    }

    public Played Game { get; }

    public SlotMachine Machine { get; private set; } = null!;

    public SlotManager_Base Manager => Machine.Manager;

    /// <summary>Rounds that have come from the server.</summary>
    public int Rounds { get; private set; }

    /// <summary>Nothing runs and the player can press.</summary>
    public bool IsIdle => Manager is { ManagerState: SlotManagerState.Waiting, EndState: true } && Machine.SpinState is { CurrentState: SpinState.SPIN, FreeSpinFlag: false, AutoSpinFlag: false };

    /// <summary>What the next spin shows, columns from the left with their hidden rows.</summary>
    public void Force(params int[][] window) => ForceAll(window);

    /// <summary>What the next spins show, one window for each.</summary>
    public void ForceAll(params int[][][] windows) => Machine.Network.CheatText = () =>
    {
        Machine.Network.CheatText = null;
        return SlotJson.Write(new CheatKeyData { window = windows });
    };

    /// <summary>Leaves the machine, whatever it is doing, and comes back to it.</summary>
    public void LeaveAndReturn()
    {
        Game.Do(() => Game.App.Scenes.Load(() => new Node("lobby")));
        Game.For(0.5);
        Enter();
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
        for (int frames = 0; !IsIdle; frames++)
        {
            Assert.True(frames < 20_000, $"The machine never rests: {Manager.ManagerState}, {Machine.SpinState.CurrentState}, {Machine.Rules.CurSlotSubGameKey} to {Machine.Rules.NextSlotSubGameKey}");
            Step();
        }
        Assert.Equal(Machine.Result.WebData!.credit, Manager.Credit);
        Assert.Equal(inUse, Machine.Symbols.InUse);
    }

    /// <summary>Plays rounds by every button, and presses at odd moments.</summary>
    public void Play(int rounds)
    {
        for (int end = Rounds + rounds; Rounds < end;)
        {
            Assert.True(Manager.Credit >= Machine.Rules.TotalBet, $"The money is gone after {Rounds} rounds.");
            int way = random.Next(40);
            bool started = false;
            Game.Do(() => started = way switch
            {
                < 4 => Manager.PressAuto(random.Next(2, 6), random.Next(2) == 0),
                < 8 => Manager.HoldTurbo(),
                8 when Machine.Rules.SlotRuleData.buyFreeSpinsPriceRate100 > 0 && Manager.Credit >= Machine.Rules.BuyPrice => Manager.PressBuy(),
                _ => Manager.PressSpin(),
            });
            for (int presses = random.Next(4); presses > 0; presses--)
            {
                for (int frames = random.Next(12); frames > 0; frames--) Step();
                Game.Do(Manager.PressStop);
            }
            // Some end the automatic spins at any moment, and want the next one at once.
            if (way < 2)
            {
                for (int frames = random.Next(150); frames > 0; frames--) Step();
                PressAtSpin();
                Step();
                PressAtSpin();
            }
            // Some players press again as soon as the button lives, while the wins are still shown.
            if (started && way > 28)
                while (Machine.SpinState.CurrentState != SpinState.SPIN) Step();
            else
            {
                if (way is >= 4 and < 8) for (int frames = random.Next(60); frames > 0; frames--) Step();
                Game.Do(Manager.ReleaseTurbo);
                ToIdle();
            }
        }
        ToIdle();
    }

    public void Dispose() => Game.Dispose();

    // Whatever lies there: the button in one of its forms, or a popup.
    private void PressAtSpin()
    {
        var at = Machine.BottomUI.SpinButton.WorldPosition;
        Game.Do(() => Game.App.Pointer.Swipe(at, at, 1));
    }

    private void Enter()
    {
        Game.Do(() => Game.App.Scenes.Load(() => Machine = build()));
        Game.Until(() => Machine is { Rules.Ready: true });
        Machine.Result.OnData.Listen(() => Rounds++);
    }

    private void Step()
    {
        Played.Frame(Game.App, 0.05 + 0.05 * random.NextDouble());
        Assert.True(Game.App.Log.Errors.Count == 0, $"After {Rounds} rounds: {string.Join('\n', Game.App.Log.Errors)}");
    }
}
