using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>A coin of the betting bar. The chosen one rises and shines; one that the player cannot pay is dark.</summary>
public sealed class CoinToggle : Toggle
{
    private const double RiseTime = 0.15;
    private const float Resting = 0.86f;

    private static readonly Color TooDear = new(0.34f, 0.35f, 0.48f);

    private readonly long value;
    private readonly Node coin = new("coin") { Scale = new(Resting) };
    private readonly Sprite glow = new("baccarat/coin-chosen") { Name = "on", Active = false };

    public CoinToggle(BetCoin bet)
        : base($"baccarat/coin-{CoinLook.Of(bet.Value)}", bet.Text)
    {
        Name = $"coin_{bet.Value}";
        value = bet.Value;
        Add(coin).Children.Add([glow, Face, Label]);
        Label.FontSize = 19;
        Label.Weight = Weight.Black;
        Label.Color = Ramp.All[CoinLook.Of(value)].Ink;
        Label.Size = new(37, 26);
        Label.Fit = true;
    }

    /// <summary>Shows whether so much money pays for it.</summary>
    public void Afford(long money) => (Touchable, Tint) = money >= value ? (true, Color.White) : (false, TooDear);

    protected override void OnChanged()
    {
        glow.Active = On;
        coin.CancelTweens();
        coin.ScaleTo(On ? 1 : Resting, RiseTime).With(Ease.OutBack);
        coin.MoveYTo(On ? 3 : 0, RiseTime).With(Ease.OutQuad);
    }
}

/// <summary>A value has the same colour at every table.</summary>
public static class CoinLook
{
    private static readonly (long From, string Ramp)[] Colours =
        [(0, "steel"), (50, "sky"), (100, "jade"), (500, "violet"), (1_000, "orange"), (5_000, "pink"), (10_000, "gold")];

    /// <summary>The name of a value's ramp.</summary>
    public static string Of(long value) => Array.FindLast(Colours, colour => colour.From <= value).Ramp;
}
