namespace Client.Tables.Baccarat;

/// <summary>Remembers what the player had on an area when the betting closed, and marks the area in the next round.</summary>
public sealed class BCR_ViewPrevBet : BaccaratView
{
    private readonly BaccaratBettingType type;
    private readonly Tag go = new("go", "steel", LocalizingManager.GetStr("baccarat_bet_prev"), new(52, 22)) { Active = false };

    public BCR_ViewPrevBet(BaccaratBettingType type)
    {
        Name = "prevBet";
        this.type = type;
        Add(go);
        Listen(Manager.OnBaccaratGame, game =>
        {
            if (game.Step == BaccaratGameStep.BETTING) Display();
            if (game.Step == BaccaratGameStep.NO_MORE_BET && Players.Mine != null)
                Data.SetPrevBet(type, Players.GetBetting(Data.mySeatIndex, type));
        });
        Listen(Data.OnChangeMySeatIndex, () =>
        {
            if (Data.IsSeat()) return;
            Data.ResetPrevBet();
            Display();
        });
    }

    private void Display() => go.Active = Data.GetPrevBet(type) > 0;
}
