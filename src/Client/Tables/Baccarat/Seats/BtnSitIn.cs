/*
 * Offers a free seat as a button and sends the request to sit there when it is pressed. The
 * buttons share one AllSeats service, so a press on one raises OnChange and makes them all redraw.
 * Display derives the look from three things: whether the seat is taken, whether the buttons rest,
 * and whether the player already sits.
 */
namespace Client.Tables.Baccarat;

/// <summary>A free seat. After a press all of them rest for a second, and they stay dim while the player sits.</summary>
public sealed class BtnSitIn : BaccaratView
{
    private const double Rest = 1;

    private readonly int index_seat;
    private readonly Node go_on = new("on") { Active = false };
    private readonly Sprite go_off = new("baccarat/seat-off") { Name = "off", Active = false };

    public BtnSitIn(int index_seat)
    {
        Name = $"btn_sitIn{index_seat}";
        this.index_seat = index_seat;
        Position = BaccaratLayout.Seat(index_seat);
        Size = new(116, 92);
        Pivot = new(0.5f, 0.66f);
        Clicked = SitIn;
        // Both looks start hidden and the button dead until a first Display has judged the seat.
        Touchable = false;
        var text = LocalizingManager.GetStr("baccarat_btn_sitin");
        go_on.Children.Add([new Sprite("baccarat/seat-on"), new Tag("label", "jade", text, new(104, 26)) { Y = -42 }]);
        go_off.Add(new Sprite("pill") { Size = new(92, 22), Y = -43 })
            .Add(new Label(text) { Name = "tf", FontSize = 13, Color = Color.Hex("#8088B8") });
        Children.Add([go_on, go_off]);
        Listen(Seats.OnChange, Display);
        Listen(Data.OnChangeMySeatIndex, Display);
        Listen(Players.OnChange, _ => Display());
    }

    private static AllSeats Seats => App.Current.SceneService<AllSeats>();

    protected override void OnHover(bool over) => go_on.ScaleTo(over ? 1.06f : 1, 0.12).With(Ease.OutQuad);

    private void SitIn()
    {
        Manager.SendBaccaratAction(BaccaratActionType.PlayerSitIn, index_seat);
        // Resting makes Display clear Touchable, so no second request goes out until the timer
        // ends the rest.
        Seats.Rest(true);
        After(Rest, () => Seats.Rest(false));
        Sound("BACCART_NORMAL_TOUCH");
        Click();
    }

    private void Display()
    {
        // A free seat shows "on" when offered and "off" when not; a taken seat shows neither.
        bool free = Players.GetData(index_seat) == null, offered = !Seats.Resting && !Data.IsSeat();
        go_on.Active = Touchable = free && offered;
        go_off.Active = free && !offered;
    }

    private sealed class AllSeats
    {
        public Signal OnChange { get; } = new();

        public bool Resting { get; private set; }

        public void Rest(bool resting)
        {
            Resting = resting;
            OnChange.Raise();
        }
    }
}
