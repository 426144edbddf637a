using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>All that is seen at a Baccarat table, from the felt up. It needs no connection: developer scenes show it too.</summary>
public sealed class BaccaratTable : BaccaratView
{
    /// <summary>Buttons and panels at the edges lie over the table; banners lie over all.</summary>
    public const int BarOrder = 20, BannerOrder = 30;

    private readonly Sprite fx_logo = new("baccarat/logo") { Name = "fx_logo", Y = BaccaratLayout.StripY };
    private readonly Sprite flower = new("common/flower-gold") { Size = new(28, 28), Y = BaccaratLayout.HandY, Alpha = 0.7f };
    private readonly CoinRakeBack coinRakeBack = new() { Position = new(-68, 96) };

    public BaccaratTable()
    {
        Name = "UI";
        Add(new Sprite("baccarat/table") { Name = "background" });
        Add(fx_logo);
        Add(flower);
        Children.Add(AreaShape.All.Select(shape => new UIBetArea(shape)));
        Children.Add(AreaShape.All.Select(shape => new BCR_ViewCoins(shape)));
        Children.Add(AreaShape.All.Select(shape => new ViewBetAreaInfo(shape)));
        Children.Add(BaccaratLayout.SeatNumbers.Select(seat => new BtnSitIn(seat)));
        Children.Add(BaccaratLayout.SeatNumbers.Select(seat => new BCR_ViewPlayer(seat)));
        Add(new ViewCardDeck());
        Add(Cards);
        Add(new BCR_CardGameFX(Cards));
        Add(new BCR_ViewTimer());
        Add(new BCR_ViewMinMax { Y = 298 });
        Add(new Anchor(-1, 1) { Order = BarOrder }).Add(new BCR_UIScoreboard()).Corner(8, 8);
        Add(new Anchor(1, -1) { Order = BarOrder }).Add(coinRakeBack);
        Add(new BCR_UIBottom { Order = BarOrder });
        Add(viewRoundFX);
        Listen(Manager.OnBaccaratGame, game =>
        {
            flower.Active = game.Step != BaccaratGameStep.BETTING;
            // The winning hand comes forward to where the name is.
            fx_logo.Active = flower.Active && game.Step != BaccaratGameStep.GAMERESULT;
        });
        Listen(Players.OnChange, _ =>
        {
            coinRakeBack.Active = Players.Mine != null;
            coinRakeBack.SetValue(Manager.coin_rake);
        });
    }

    public BCR_CardGame Cards { get; } = new();

    public ViewRoundFX viewRoundFX { get; } = new() { Order = BannerOrder };
}
