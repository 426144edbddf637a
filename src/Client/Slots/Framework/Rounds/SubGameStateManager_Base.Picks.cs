namespace Client.Slots;

/// <content>
/// A feature that waits for the player. Each pick is a round: a request without stake or reels, and what its answer shows.
/// </content>
public partial class SubGameStateManager_Base
{
    /// <summary>From a pick until its answer is there.</summary>
    public virtual State FakePickState(int pick) => new(AwaitAnswer, skippable: true);

    /// <summary>The round of a pick; the last one leads back to the base game.</summary>
    protected virtual State GetPickGameState() => new SequencialState(
        new(0, ShowPickState),
        new(1, GetPickEndState, when: !Machine.Manager.WaitsForPicks),
        new(2, CheckLimitCoinState));

    /// <summary>The way from the base game into a game of picks. The spin that won it has been paid.</summary>
    protected virtual IEnumerator<Wait> GetPickStartState()
    {
        BeginFeature();
        Spin.FreeSpinTotalWinMoney = 0;
        Machine.Popups.BuyFeature.Active = false;
        yield return Wait.For(OpenPickGame(Result.ResultData.spinResult!, resumed: false));
    }

    /// <summary>Goes on with the game of picks that the player left.</summary>
    protected virtual IEnumerator<Wait> ResumePickGame()
    {
        var last = Rules.SlotRuleData.prevResult ?? Rules.SlotRuleData.prevWindow ?? new();
        yield return Wait.For(OpenPickGame(last, resumed: true));
    }

    /// <summary>Brings the theme's game of picks onto the stage.</summary>
    /// <param name="last">The round that won it, or its last pick.</param>
    /// <param name="resumed">The player comes back to it.</param>
    protected virtual IEnumerator<Wait> OpenPickGame(SlotSpinResultData last, bool resumed)
    {
        yield break;
    }

    /// <summary>Shows what the pick that was just answered has brought, and adds that to the feature's total.</summary>
    protected virtual IEnumerator<Wait> ShowPickState()
    {
        Spin.FreeSpinTotalWinMoney += Result.CreditChange;
        yield break;
    }

    /// <summary>The way back: the base game, and the credit that grows by what all picks won.</summary>
    protected virtual IEnumerator<Wait> GetPickEndState()
    {
        var total = Spin.FreeSpinTotalWinMoney;
        Machine.BottomUI.ChangeBottomInfo(total, SlotTextData.win);
        Machine.Manager.PlayBgm();
        ReturnToBase();
        yield return Wait.For(PayFeature(total));
        Machine.Manager.Settle();
    }

    private static IEnumerator<Wait> AwaitAnswer()
    {
        yield return Wait.For(new Ending());
    }
}
