namespace Client.Tables;

/// <summary>What won the hand, and how much: the banner at its end.</summary>
public sealed class HD_ResultMade : Node
{
    private readonly Label tf_made = new() { Name = "tf_made", FontSize = 22, Weight = Weight.Display, Color = Ramp.Gold.Tint, Outline = Ramp.Gold.Ink, Fit = true, Size = new(380, 30), Y = 19 };
    private readonly Label money = new() { Name = "money", FontSize = 30, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Fit = true, Size = new(380, 38), Y = -14 };

    public HD_ResultMade()
    {
        (Name, Active) = ("resultMade", false);
        Add(new Sprite("common/rays") { Name = "rays", Size = new(420, 420), Alpha = 0.28f, Tint = Ramp.Gold.Mid, Additive = true });
        Add(new Sprite("plate-win:low") { Size = new(430, 74) });
        Add(tf_made);
        Add(money);
    }

    /// <summary>Fills it from the end of a hand; without winners it stays as it was.</summary>
    public void Init(GS2C_NOTI_GAME_END resp, bool isRetire)
    {
        if (resp.Winners.Length == 0) return;
        money.Text = StringUtil.ParseMoney(resp.TotalWinMoney, ChannelData.GetInstance().GetCurrentAssetType());
        tf_made.Text = resp.Winners.Select(id => resp.PlayerInfos.FirstOrDefault(player => player.PlayerId == id)).FirstOrDefault(player => player != null) is { } winner ? NameOf(winner, isRetire) : "";
    }

    /// <summary>The name of a hand at its end; a win because the others gave up has its own.</summary>
    public static string NameOf(PlayerInfo player, bool isRetire) =>
        HandNames.GetHandString(GameType.Holdem, isRetire ? HandNames.GiveUp : player.Hand, player.HandCards, LocalizingManager.GetStr);

    protected override void OnShow()
    {
        CancelTweens();
        (Scale, Alpha) = (new(0.6f), 0);
        ScaleTo(1, 0.35).With(Ease.OutBack);
        FadeTo(1, 0.15);
        var rays = Find("rays")!;
        rays.CancelTweens();
        rays.TurnTo(rays.Rotation - 360, 18).Repeat();
    }
}
