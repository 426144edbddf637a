namespace Server;

/// <summary>One round while it is played: what the machine knows, the steps that most rounds are made of, and what they have won.</summary>
public sealed class SlotTurn
{
    /// <summary>Reels that tumble longer than this would never stop.</summary>
    private const int MostPhases = 200;

    private readonly SlotMachine machine;
    private readonly long stake;
    private object? state;

    internal SlotTurn(SlotMachine machine, SlotProgress progress, SlotOrder order, SlotDraw draw)
    {
        this.machine = machine;
        Progress = progress;
        Draw = draw;
        stake = machine.Stake(progress, order);
        LineBet = InBase ? order.LineBet : progress.Base!.spin!.lineBet;
        Offer = InBase ? order.Offer : Theme.Offers.ElementAtOrDefault(progress.Offer ?? -1);
        Pick = order.Pick ?? -1;
        SpinsLeft = Math.Max(0, progress.SpinsLeft - (Game == GAME_TYPE_FREE_BASIC ? 1 : 0));
        Result = new() { subGameKey = Game, bet = TotalBet };
    }

    /// <summary>Where the player stood before this round.</summary>
    public SlotProgress Progress { get; }

    public SlotDraw Draw { get; }

    /// <summary>The game that this round plays.</summary>
    public string Game => Progress.Next;

    public bool InBase => Progress.InBase;

    /// <summary>In a feature that of the round which won it.</summary>
    public long LineBet { get; }

    public long TotalBet => LineBet * Theme.LineCount;

    /// <summary>What was bought, with this round or with the one that it follows from.</summary>
    public SlotOffer? Offer { get; }

    /// <summary>What the player picked: always one of the machine's open picks.</summary>
    public int Pick { get; }

    /// <summary>What the client gets. A round without reels puts its own game here.</summary>
    public SlotSpinResultData Result { get; }

    /// <summary>The spin in the result, once the reels have turned.</summary>
    public S_SlotSpinData Spin => Result.spin ?? throw new InvalidOperationException("The reels have not turned in this round.");

    /// <summary>The reels, once they have turned.</summary>
    public SlotWindow Window => window ?? throw new InvalidOperationException("The reels have not turned in this round.");
    private SlotWindow? window;

    /// <summary>What this round pays into the credit.</summary>
    public long Won { get; set; }

    /// <summary>The win that the client is told, where a feature shows its wins one by one and pays them at its end.</summary>
    public long? Shown { get; set; }

    /// <summary>The free spins to play after this round.</summary>
    public int SpinsLeft { get; private set; }

    /// <summary>The game of the next round. Unless the machine names one: free spins while there are some, else the base game.</summary>
    public string Next { get => field ?? (SpinsLeft > 0 ? GAME_TYPE_FREE_BASIC : GAME_TYPE_BASE); set; }

    /// <summary>The round must not happen, as one that brings two features at once: it is drawn anew.</summary>
    public bool Refused { get; set; }

    private SlotTheme Theme => machine.Theme;

    /// <summary>
    /// What the machine keeps for itself from round to round until the feature ends: a record with fields, changed in place.
    /// </summary>
    public T State<T>() where T : class, new() => (T)(state ??= Progress.Read<T>());

    /// <summary>Turns the reels of this game, those that the bought offer names for it, or those of another name.</summary>
    public SlotWindow TurnReels(string? name = null)
    {
        window = new(Theme, name ?? Offer?.Reels.GetValueOrDefault(Game) ?? Game, Draw, Sure());
        Result.spin = new() { lineBet = LineBet, window = window.Cells, winPayLine = [], scatterBonus = [], option = [] };
        return window;
    }

    /// <summary>Pays the window as the machine's kind says, with the multipliers on its cells.</summary>
    public long PayWins()
    {
        var cells = Window.Visible();
        return PayWins(cells, Window.Multipliers is { } drawn ? Window.Trim(drawn) : machine.FixedMultipliers(cells));
    }

    /// <summary>Pays other visible cells than those drawn: after symbols have grown or moved.</summary>
    public long PayWins(int[][] cells, int[][]? multipliers = null)
    {
        var won = machine.Evaluate(cells, multipliers, LineBet, Spin.winPayLine!);
        Won += won;
        return won;
    }

    /// <summary>
    /// Pays, takes all cells of the winning symbols away and lets the reels fall, until nothing wins. The window is then the last.
    /// </summary>
    public long PayTumbles()
    {
        var wins = Spin.winPayLine!;
        var before = Won;
        List<int[][]> phases = [], multipliers = [];
        while (true)
        {
            phases.Add(Window.Cells);
            multipliers.Add(Window.Multipliers ?? Array.ConvertAll(Window.Cells, column => new int[column.Length]));
            var first = wins.Count;
            if (phases.Count == MostPhases || PayWins(Window.Cells) == 0)
                break;
            var phase = wins[first..];
            phase.ForEach(win => win.WindowIndex = phases.Count - 1);
            Window.Tumble(id => phase.Exists(win => win.Symbol == id));
        }
        Spin.window = null;
        Spin.cwindow = [.. phases];
        Spin.cWildMulti = [.. multipliers];
        return Won - before;
    }

    /// <summary>Pays the scatters and gives their free spins, as the record's tables say.</summary>
    /// <param name="count">How many count; by default those that can be seen.</param>
    public void PayScatters(int? count = null)
    {
        if (Theme.FreeSpins is not { } rules)
            return;
        var scatters = count ?? Window.Count(rules.Scatter);
        if (FreeSpinRules.Step(rules.Pays, scatters) is { } bets)
        {
            Spin.scatterBonus!.Add(new() { Symbol = rules.Scatter, Num = scatters, Earning = bets * TotalBet, LineIndex = -1 });
            Won += bets * TotalBet;
        }
        AwardSpins(FreeSpinRules.Step(InBase ? rules.Award : rules.Extra, scatters) ?? 0);
    }

    /// <summary>Gives free spins, or more of them.</summary>
    public void AwardSpins(int spins)
    {
        Spin.addFreeSpinNum += spins;
        SpinsLeft += spins;
    }

    /// <summary>The round is played: fills in what every round tells.</summary>
    internal SlotRound End()
    {
        var next = Next;
        var staked = InBase ? stake : Progress.Staked;
        if (Result.spin is { } spin)
        {
            spin.leftNum = InBase && Theme.FreeSpins is { LeftAtAward: false } ? 0 : SpinsLeft;
            spin.totalWin = Shown ?? Won;
            spin.wildMulti ??= spin.cwindow is null ? window?.Multipliers : null;
        }
        if (Offer is not null)
        {
            Result.freeSpinPrice = staked;
            Result.freeSpinMethod = Offer.Method;
        }
        var after = Progress.After(Result, next);
        (after.Staked, after.Won) = (staked, Won + (InBase ? 0 : Progress.Won));
        if (!after.InBase)
        {
            after.SpinsPlayed += Game == GAME_TYPE_FREE_BASIC ? 1 : 0;
            after.SpinsLeft = SpinsLeft;
            after.Offer = Offer is null ? null : Array.IndexOf(Theme.Offers, Offer);
            after.State = state is null ? after.State : SlotJson.Write(state);
        }
        var stands = new SlotStateData { nextSubGameKey = next, totalBet = TotalBet };
        return new(new() { betCoin = stake, winningCoin = Shown ?? Won, slotState = stands, spinResult = Result }, Won, after);
    }

    // What a bought spin is sure to show.
    private (int Symbol, int Reels) Sure()
    {
        if (!InBase || Offer is null)
            return default;
        var scatters = Offer.Game == GAME_TYPE_FREE_BASIC ? Theme.FreeSpins : null;
        return (Offer.Symbol ?? scatters?.Scatter ?? 0, Offer.Count ?? scatters?.Award.Keys.DefaultIfEmpty().Min() ?? 0);
    }
}
