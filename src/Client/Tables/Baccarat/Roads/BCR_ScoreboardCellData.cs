namespace Client.Tables.Baccarat;

/// <summary>One cell of a scoreboard: a hand's result, or in the derived roads a colour.</summary>
public sealed class BCR_ScoreboardCellData(bool ppair, bool bpair, int number)
{
    public enum TYPE { none, player, tie, banker }

    /// <summary>Who won. In a derived road <see cref="TYPE.player"/> is blue and <see cref="TYPE.banker"/> red.</summary>
    public TYPE type;
    public readonly bool ppair = ppair, bpair = bpair;
    /// <summary>The winning point.</summary>
    public readonly int number = number;

    /// <summary>The hand that the cell stands for.</summary>
    public BaccaratResult Result => new((BaccaratBettingType)type, number, ppair, bpair);

    /// <summary>The three results have the numbers of their areas.</summary>
    public static BCR_ScoreboardCellData Of(BaccaratResult result) =>
        new(result.PlayerPair, result.BankerPair, result.Point) { type = (TYPE)result.Winner };
}
