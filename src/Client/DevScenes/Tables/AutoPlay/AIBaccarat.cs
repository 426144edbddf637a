/*
 * Makes one bet at a time during the betting step, then reports betting as finished half a second
 * later. AutoPlay decides between the tie and the last winner, and both ways end in Bet.
 */
using Client.Tables.Baccarat;

namespace Client.DevScenes.Tables;

/// <summary>Bets on the side that won last, and once in ten times on the tie.</summary>
public sealed class AIBaccarat : AIPlay
{
    private const double FinishDelay = 0.5;

    private static BCR_GameData Data => BCR_GameData.GetInstance();

    protected override void AutoPlay()
    {
        if (!MayPress || Data.step != BaccaratGameStep.BETTING) return;
        // The pause restarts even if RunAI then finds an empty scoreboard and bets nothing, so the
        // next try comes after more than a second.
        clickTime = 0;
        if (App.Random.Next(10) == 0) RunTie();
        else RunAI();
    }

    private void RunTie()
    {
        Data.SetCoinType(0);
        Bet(BaccaratBettingType.TIE);
    }

    private void RunAI()
    {
        Data.SetCoinType(1);
        if (Data.list_scoreboard.Count == 0) return;
        // Ties are passed over: player, tie gives PW. A board of ties alone gives null, which
        // falls to BW.
        var last = Data.list_scoreboard.FindLast(cell => cell.type != BCR_ScoreboardCellData.TYPE.tie);
        Bet(last?.type == BCR_ScoreboardCellData.TYPE.player ? BaccaratBettingType.PW : BaccaratBettingType.BW);
    }

    private void Bet(BaccaratBettingType area)
    {
        var table = BCR_GameManager.GetInstance();
        table.SendCoin(area);
        After(FinishDelay, () => table.SendBaccaratAction(BaccaratActionType.Betting, BCR_GameManager.BET_FINISH));
    }
}
