using static Shared.Consts_WonderlandStory;

namespace Client.Slots.WonderlandStory;

/// <summary>
/// Reads the options of a spin and the hood of a pick. Within a feature a round's win is what its running pay has grown by.
/// </summary>
public sealed class SlotResultManager_WonderlandStory(WonderlandStorySlot machine) : SlotResultManager(machine)
{
    private long shownBefore;

    /// <summary>Multiplier and running pay of free spins are to be shown anew.</summary>
    public Signal OnChangeOption { get; } = new();

    public long Option_bet_x { get; private set; } = 1;
    public long Option_pay { get; private set; }
    public long Option_bonus_bet_x { get; private set; } = 1;
    public long Option_bonus_pay { get; private set; }

    /// <summary>The total bet of the round.</summary>
    public long Bet { get; private set; }

    /// <summary>The running pay that is shown when this round has been.</summary>
    public long OldWinningCoin { get; set; }

    /// <summary>The game of cards after this round, if it is a pick.</summary>
    public HoodData? Hood { get; private set; }

    public override bool WinCheck => spinInfo.listWinPayLineAll.Count > 0 || base.WinCheck;

    public bool WinCheckWithOutSctterAndBonus =>
        spinInfo.listWinPayLineAll.Exists(win => win.Symbol is not (SYMBOL_SCATTER or SYMBOL_BONUS));

    public bool CheckResultBonusByIndex(int index) => CheckResultFindSymbolByIndex(index, SYMBOL_BONUS);

    /// <summary>The number of reels with a bonus symbol, up to and with this one.</summary>
    public int GetBonusCountUntilIndex(int reel_index) => Enumerable.Range(0, reel_index + 1).Count(CheckResultBonusByIndex);

    /// <summary>Takes bet and options from a round: one that has just come, or the one that the player left.</summary>
    public void ReadOptions(SlotSpinResultData round)
    {
        Bet = round.bet;
        if (round.spin is not { } spin) return;
        Option_bet_x = spin.Option(CURRENT_BET_X, 1);
        Option_pay = spin.Option(CURRENT_PAY);
        Option_bonus_bet_x = spin.Option(HOOD_BONUS_START_BETX, 1);
        Option_bonus_pay = spin.Option(HOOD_BONUS_START_PAY);
    }

    /// <summary>
    /// The hood of a round. One that names a card or a value which the table doesn't have is as wrong as an unreadable one.
    /// </summary>
    public HoodData? ReadHood(SlotSpinResultData round)
    {
        var hood = round.hood == null ? null : HoodData.Read(round.hood);
        var odds = machine.Odds;
        bool Fits(HoodData.Pick pick) =>
            pick.Card >= 0 && pick.Card < odds.Cards && (pick.Value == CARD_NUMBER_LOSE || odds.Pairs.ContainsKey(pick.Value));
        return hood?.Picks.Find(pick => !Fits(pick)) is { } wrong ? throw new FormatException($"The table has no {wrong}.") : hood;
    }

    protected override void ServerExceptionHandling()
    {
        var round = ResultData.spinResult!;
        Hood = ReadHood(round);
        FreeSpinScatterBonusCheck(round.spin);
        machine.Rules.IsMegaFreeSpin = round.freeSpinPrice > 0;
    }

    protected override void InitData()
    {
        ReadOptions(ResultData.spinResult!);
        shownBefore = OldWinningCoin;
        if (Rules.CurSlotSubGameKey == GAME_TYPE_FREE_BASIC) OldWinningCoin = Option_pay;
        else if (Hood is { } hood) OldWinningCoin = hood.Picks[^1].Pay;
    }

    // The wheel brings the spins.
    protected override void SetFreeSpinCount()
    {
        if (Spin.FreeSpinFlag) Spin.FreeSpinLeftCount--;
    }

    protected override long Won(SlotResultData data) =>
        Rules.CurSlotSubGameKey == GAME_TYPE_BASE ? data.winningCoin : OldWinningCoin - shownBefore;

    private void FreeSpinScatterBonusCheck(S_SlotSpinData? spin) => AddScatterWin(spin, FREESPIN_BONUS_SCATTER_COUNT);
}
