using Client.Tables.Classic;

namespace Client.DevScenes.Tables;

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
