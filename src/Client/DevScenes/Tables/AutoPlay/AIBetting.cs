using Client.Tables;

namespace Client.DevScenes.Tables;

/// <summary>Presses any bet that is offered, but the first, which is the fold, only once in so many turns.</summary>
/// <remarks>Where nothing else is offered, it is the box that folds in advance.</remarks>
public abstract class AIBetting(TableScene table, int oneFoldIn) : AIPlay
{
    protected override void AutoPlay()
    {
        if (MayPress && table.uiBettingList.Buttons.Where(button => button is { OnStage: true, IsEnable: true }).ToList() is [_, _, ..] bets)
            bets[App.Random.Next(oneFoldIn) == 0 ? 0 : App.Random.Next(1, bets.Count)].PressAndRelease();
        PressOnce(table.btn_start, table.btn_start.Active);
    }
}
