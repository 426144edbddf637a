using Client.Net;

namespace Client.Tables;

/// <summary>The player's turn to bet: what he is asked, and the time in which he answers. Who lets it pass gives up.</summary>
public sealed class Turn
{
    private const double Grace = 1;

    private readonly TableScene table;
    private readonly Routine deadline;

    public Turn(TableScene table, GS2C_READY_BETTING question)
    {
        this.table = table;
        Question = question;
        Offer = question.Bettings.DistinctBy(bet => bet.Betting).ToDictionary(bet => bet.Betting, bet => bet.BetMoney);
        deadline = table.After(Math.Max(TableScene.Until(question.LimitTime).TotalSeconds, 0) + Grace, LetPass);
    }

    public GS2C_READY_BETTING Question { get; }

    /// <summary>The bets on offer, each with what it costs.</summary>
    public IReadOnlyDictionary<BettingType, long> Offer { get; }

    /// <summary>The server waits for the player's bet.</summary>
    public bool isCurBettingAction => !deadline.Ended;

    private static GameServerManager Session => GameServerManager.GetInstance();

    /// <summary>Sends the player's bet; only one counts.</summary>
    public void Answer(BettingType type, long freeBet)
    {
        if (!isCurBettingAction) return;
        End();
        Session.SendBetting(type, freeBet);
        table.NoMoreBets(staysIn: type != BettingType.Die);
    }

    /// <summary>Nothing more is expected of him.</summary>
    public void End() => deadline.Stop();

    private void LetPass()
    {
        Session.SendBettingTimeout();
        table.NoMoreBets(staysIn: false);
    }
}
