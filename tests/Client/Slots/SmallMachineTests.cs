/*
 * Builds a complete machine from a short record and a few overrides, and plays it without a
 * server. BandMachine supplies its own sequence of steps and its own network; BandServer plays
 * real rounds by the server's rules on the same record and answers on the app's clock. The
 * constructor brings the machine to its waiting state, and each test then presses buttons and
 * steps the app. Fixed seeds make the rounds repeatable.
 */
using Client.Slots;
using Server;
using SlotMachine = Client.Slots.SlotMachine;

namespace Tests;

/// <summary>What a further machine costs: a record, and the steps that only it has.</summary>
public sealed class SmallMachineTests : IDisposable
{
    /// <summary>
    /// The tests lean on these values: two rows, an offer so that there is a buy button,
    /// is_use_alpha to make it pale, and a curve that peaks at 2 for the bounce.
    /// </summary>
    private const string Record = """
        {
          "symbols": { "0": "drum", "1": "flute", "2": "star" },
          "lines": [[0, 0, 0], [1, 1, 1]], "rows": 2,
          "pays": { "0": {"3": 5}, "1": {"2": 2, "3": 20} },
          "wilds": { "2": 1 },
          "offers": [{ "price": 5, "game": "base" }],
          "tuning": { "base": { "is_use_alpha": true, "lastTweenType": ["linear"], "lastAniCurve": [[0, 0], [0.5, 2], [1, 1]] } },
          "reels": { "base": [{ "strip": [0, 1, 0, 2, 1] }, { "strip": [1, 0, 0, 1, 2] }, { "strip": [0, 0, 1, 2, 1] }] }
        }
        """;

    /// <summary>
    /// Parsed once and used by both the client's machine and BandServer, so the two sides can't
    /// disagree about strips or pays.
    /// </summary>
    private static readonly SlotTheme Band = SlotTheme.Parse(Record);

    private readonly App app = new(seed: 3);
    private readonly BandMachine machine;

    public SmallMachineTests()
    {
        WatchfulAttribute.Allow("* slots/Band/*", "text slot_name_band");
        Client.Start.Game.Prepare(app, new Client.ClientOptions());
        app.Scenes.Load(() => new BandMachine());
        // Lets the scene change happen without time passing; the next line needs the machine to be
        // the active scene.
        app.Step(0);
        machine = (BandMachine)app.Scenes.Active!;
        app.StepUntil(() => machine.Manager.ManagerState == SlotManagerState.Waiting);
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void ItPlaysItsRoundsWithAStepOfItsOwn()
    {
        var wins = 0;
        for (var round = 0; round < 40; round++)
        {
            app.StepFor(0.5);
            Assert.True(machine.Manager.PressSpin());
            app.StepUntil(() => machine.Manager.EndState);
            Assert.Equal(machine.Server.Credit, machine.Manager.Credit);
            for (var reel = 0; reel < 3; reel++)
                Assert.Equal(machine.Result.spinInfo.GetReelTrim(reel),
                [
                    machine.Reels.GetSymbolTrim(new(reel, 0))!.symbol_id, machine.Reels.GetSymbolTrim(new(reel, 1))!.symbol_id,
                ]);
            if (machine.Result.WinCheck) wins++;
        }
        // With no win, or with nothing but wins, the count of cheers would not show that the extra
        // step depends on winning.
        Assert.InRange(wins, 1, 39);
        Assert.Equal(wins, machine.Cheers);
        Assert.Empty(app.Log.Errors);
    }

    [Fact]
    public void ItsRecordShapesTheBounceAndPalesTheBuyButton()
    {
        var reel = machine.Reels[0].Reel;
        var buy = machine.Popups.BuyFeature.All<SlotButton>().First().Parent!;
        Assert.Equal(1, buy.Alpha);
        Assert.True(machine.Manager.PressSpin());
        // Alpha drops to 180 of 255, about 0.71, while the tint stays white: the button fades but
        // is not darkened.
        Assert.Equal((180 / 255f, Color.White), (buy.Alpha, buy.Tint));
        app.StepUntil(() => reel.isResult);
        app.StepUntil(() => !reel.isResult);
        // The curve swings as far above the place of rest as the bounce went below it.
        float depth = machine.ClientData.Base.reelLastUpOffset, highest = 0;
        // The comparison with 0 is true in every frame, as highest starts there and only grows. It
        // is there to record the peak while EndState decides when to stop.
        app.StepUntil(() => (highest = Math.Max(highest, reel.RowsAboveRest * reel.itemHeight)) >= 0 && machine.Manager.EndState);
        // The curve runs from the lowest point (0) to rest (1), so its peak of 2 lies one depth
        // above rest. The lower bound leaves room for frames that miss the exact peak.
        Assert.InRange(highest, 0.8f * depth, 1.01f * depth);
    }

    private sealed class BandMachine() : SlotMachine(new("band", "Band"), Band)
    {
        public int Cheers { get; set; }

        public BandServer Server => (BandServer)Network;

        protected override SubGameStateManager_Base CreateSequence() => new BandRounds(this);
        protected override SlotNetworkManager CreateNetwork() => new BandServer(this);
    }

    private sealed class BandRounds(BandMachine machine) : SubGameStateManager_Base(machine)
    {
        /// <summary>
        /// WinCheck is read when the sequence is built, not when step 1 is reached, so the round's
        /// result must be there by then.
        /// </summary>
        public override State GetSlotGameState(string subGameKey) =>
            new SequencialState(new(0, GetBaseGameState()), new(1, () => machine.Cheers++, when: Result.WinCheck));
    }

    /// <summary>The server's side, without a server: real rounds of a real machine, answered after a moment.</summary>
    private sealed class BandServer(SlotMachine machine) : SlotNetworkManager(machine)
    {
        private readonly Server.SlotMachine rules = new(Band);
        /// <summary>
        /// One generator serves all rounds; a new one with the same seed for each round would
        /// repeat the same draws.
        /// </summary>
        private readonly Random random = new(5);
        private SlotProgress progress = new();

        public long Credit { get; private set; } = 1_000_000;

        public override void RequestSlotMachineInfo() =>
            Rules.ParseSlotRuleData(new() { data = SlotJson.Write(rules.Rules(progress)), betPerLines = "10|20", credit = Credit });

        /// <summary>
        /// The new progress is stored before the answer goes out, so the next round starts from it.
        /// Stake and win are booked together: a stake of 20 that wins 50 raises the credit by 30.
        /// </summary>
        protected override void Send(ToS_SLOTMACHINE_SPIN request) => After(0.1, () =>
        {
            var round = rules.Play(progress, new(request.betPerLine), new(random));
            progress = round.Progress;
            Credit += round.Data.winningCoin - round.Data.betCoin;
            Answer(new() { data = SlotJson.Write(round.Data), credit = Credit });
        });
    }
}
