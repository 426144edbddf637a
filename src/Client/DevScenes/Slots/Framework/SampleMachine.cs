using Client.Slots;

namespace Client.DevScenes.Slots;

/// <summary>A machine that plays without a server: every round wins what it is told to.</summary>
public sealed class SampleMachine : SlotMachine
{
    public SampleMachine(string id = "prairie_wolf")
        : base(SlotCatalogue.Find(id)!, Plain(SlotTheme.Load(SlotCatalogue.Find(id)!))) { }

    /// <summary>What the next rounds win, in tenths of the total bet.</summary>
    public long TenthsOfBet { get; set; }

    /// <summary>The credit with which the machine opens.</summary>
    public long Credit { get; init; } = 1_284_560_300;

    /// <summary>Seconds until an answer comes.</summary>
    public float Latency { get; set; } = 0.1f;

    /// <summary>The free spins that the next round wins.</summary>
    public int FreeSpins { get; set; }

    // Its free spins run on the reels of the base game.
    private static SlotTheme Plain(SlotTheme theme) =>
        theme with { Tuning = theme.Tuning.Where(kind => kind.Key != SlotPlay.Free).ToDictionary() };

    protected override ReelMachine_Base? CreateFreeReels() => null;
    protected override SlotNetworkManager CreateNetwork() => new SampleNetwork(this);

    private sealed class SampleNetwork(SampleMachine machine) : SlotNetworkManager(machine)
    {
        private int left;

        // Its credit is made up, so its bet must not become the player's.
        public override string SavedAs => "test_" + base.SavedAs;

        public override void RequestSlotMachineInfo() => Rules.ParseSlotRuleData(new()
        {
            betPerLines = string.Join('|', machine.Theme.Bets),
            credit = machine.Credit,
            data = SlotJson.Write(new SlotRuleData
            {
                MaxBetLine = machine.Theme.LineCount,
                buyFreeSpinsPriceRate100 = machine.Theme.BuyPrice,
                payLines = machine.Theme.Lines,
                slotState = new() { nextSubGameKey = GAME_TYPE_BASE },
            }),
        });

        protected override void Send(ToS_SLOTMACHINE_SPIN request) =>
            machine.After(machine.Latency, () => Answer(new() { data = SlotJson.Write(Round()) }));

        private SlotResultData Round()
        {
            var theme = machine.Theme;
            var won = Rules.TotalBet * machine.TenthsOfBet / 10;
            var free = left > 0;
            int[] ids = [.. theme.Pays.Keys];
            int symbol = ids[0], added = free ? 0 : machine.FreeSpins;
            left = free ? left - 1 : added;
            machine.FreeSpins = 0;
            var window = theme.Reels[GAME_TYPE_BASE].Select(_ => Enumerable.Range(0, theme.Rows + 2 * theme.HiddenRows)
                .Select(_ => ids[App.Random.Next(ids.Length)]).ToArray()).ToArray();
            if (won > 0)
                foreach (var column in window) column[theme.HiddenRows + theme.Lines[0][0]] = symbol;
            return new()
            {
                winningCoin = won,
                slotState = new() { nextSubGameKey = left > 0 ? GAME_TYPE_FREE_BASIC : GAME_TYPE_BASE, totalBet = Rules.TotalBet },
                spinResult = new()
                {
                    subGameKey = free ? GAME_TYPE_FREE_BASIC : GAME_TYPE_BASE,
                    bet = Rules.TotalBet,
                    spin = new()
                    {
                        window = window, addFreeSpinNum = added, leftNum = left,
                        winPayLine = won > 0 ? [new() { Symbol = symbol, Num = window.Length, Earning = won }] : [],
                    },
                },
            };
        }
    }
}
