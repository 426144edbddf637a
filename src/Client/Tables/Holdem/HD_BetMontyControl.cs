namespace Client.Tables.Holdem;

/// <summary>What each player has bet in the running round, beside the name of his bet.</summary>
public sealed class HD_BetMontyControl(HD_PlayerControl players)
{
    private readonly BetLabel[] arrRoot = [.. players.Seats.Select(seat => seat.deeds.Add(new BetLabel()))];

    /// <summary>Nothing is shown for 0.</summary>
    public void SetBetMoney(int index, long money) => arrRoot[index].Show(money);

    public void Hide(int index) => SetBetMoney(index, 0);

    /// <summary>The bets have gone to the pot.</summary>
    public void AllHide()
    {
        foreach (var label in arrRoot) label.Show(0);
    }

    private sealed class BetLabel : Sprite
    {
        private readonly Label tf_betting = new() { Name = "tf_betting", FontSize = 14.5f, Weight = Weight.ExtraBold, X = 9 };
        private readonly Sprite coin = new("icon/coin") { Size = new(18, 18) };

        public BetLabel()
            : base("plate-dark")
        {
            Name = "HD_Betting";
            Active = false;
            Children.Add([coin, tf_betting]);
        }

        public void Show(long money)
        {
            tf_betting.Text = StringUtil.ParseMoney(money);
            Size = new(MathF.Ceiling((tf_betting.PrintedSize.X + 34) / 8) * 8, 24);
            coin.X = 13 - Size.X / 2;
            Active = money > 0;
        }
    }
}
