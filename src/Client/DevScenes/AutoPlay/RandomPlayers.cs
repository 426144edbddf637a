using Client.Tables;
using Client.Tables.Baccarat;
using Client.Tables.Classic;
using Client.Tables.Holdem;

namespace Client.DevScenes;

/// <summary>Presses any bet that is offered, but the first, which is the fold, only once in so many turns.</summary>
public abstract class AIBetting(TableScene table, int oneFoldIn) : AIPlay
{
    protected override void AutoPlay()
    {
        if (MayPress && table.uiBettingList.Buttons.Where(button => button is { OnStage: true, IsEnable: true }).ToList() is [_, ..] bets)
            bets[bets.Count == 1 || App.Random.Next(oneFoldIn) == 0 ? 0 : App.Random.Next(1, bets.Count)].PressAndRelease();
        PressOnce(table.btn_start, table.btn_start.Active);
    }
}

/// <summary>Plays Hold'em by chance.</summary>
public sealed class AIHoldem(SceneInGameHoldem table) : AIBetting(table, 20);

/// <summary>Plays seven-card poker by chance: it throws the second or third card away and shows the first.</summary>
public sealed class AI7Poker(SceneInGamePoker table) : AIBetting(table, 10)
{
    private readonly UIPokerSelectBigCard choice = table.All<UIPokerSelectBigCard>().Single();
    private bool hasChosen;

    protected override void AutoPlay()
    {
        base.AutoPlay();
        if (choice.OnStage && !hasChosen)
        {
            choice.List[App.Random.Next(1, 3)].AIOnClick();
            choice.List[0].AIOnClick();
        }
        hasChosen = choice.OnStage;
    }
}

/// <summary>Plays Baduki: it keeps all its cards, and takes the bar's fourth bet.</summary>
public sealed class AIBaduki(SceneInGameBaduki table) : AIPlay
{
    private readonly UILowbaSelect exchange = table.All<UILowbaSelect>().Single();

    protected override void AutoPlay()
    {
        PressOnce(exchange.btn_pass, exchange is { OnStage: true, IsEnable: true } && exchange.btn_pass.Enabled);
        if (table.uiBettingList.Buttons.ElementAtOrDefault(3) is { } fourth) PressOnce(fourth, fourth is { OnStage: true, IsEnable: true });
        PressOnce(table.btn_start, table.btn_start.Active);
    }
}

/// <summary>Bets on the side that won last, and once in ten times on the tie.</summary>
public sealed class AIBaccarat : AIPlay
{
    private const double FinishDelay = 0.5;

    private static BCR_GameData Data => BCR_GameData.GetInstance();

    protected override void AutoPlay()
    {
        if (!MayPress || Data.step != BaccaratGameStep.BETTING) return;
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
