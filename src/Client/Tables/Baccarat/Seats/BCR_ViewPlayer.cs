/*
 * Draws one seat and keeps it in step with the player data held elsewhere. The view stores only
 * its seat index, looks the player up anew at every Display, and runs that when it is shown or
 * when a change names its seat. Whether its inner node was active before tells Display that
 * somebody has just arrived, which decides on the money text and the entrance effect. The small
 * bet marks form a grid of their own that is refilled from the player's bets.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>A seat at the Baccarat table: who sits there, his money, his bets and his marks. A press tells his record.</summary>
public sealed class BCR_ViewPlayer : BaccaratView
{
    private const float Radius = 27, PlateY = -44, BadgeY = -19;

    private static readonly Color COLOR_PLAYER = Color.White, COLOR_OTHER = Color.Hex("#FFACAC");
    private static readonly Vector2 Plate = new(122, 42);

    private readonly int index_seat;
    private readonly Node ui = new("ui") { Active = false };
    private readonly SeatProfile profile = new(Radius, new(38, -9));
    private readonly Label tf_name = new()
    {
        Name = "tf_name", FontSize = 13, Size = new(106, 18), Fit = true, Markup = false, Y = PlateY + 9,
    };
    private readonly Label tf_money = new()
    {
        Name = "tf_money", FontSize = 15, Weight = Weight.ExtraBold, Size = new(106, 20), Fit = true, Y = PlateY - 9,
    };
    private readonly Sprite bet = new("plate-dark") { Name = "bet", Size = new(70, 20), Y = 34 };
    private readonly Label tf_bet = new()
    {
        Name = "tf_bet", FontSize = 13, Weight = Weight.ExtraBold, Gradient = Ink.Money, Size = new(58, 18), Fit = true,
    };
    private readonly Tag waitExit = new("waitExit", "ruby", LocalizingManager.GetStr("baccarat_wait_exit"), new(84, 18))
    {
        Y = BadgeY,
    };
    private readonly Sprite fx_idle = new("plate-turn") { Name = "fx_idle", Size = Plate, Y = PlateY };
    private readonly Emitter fx_intro = Sparkles.Burst(18, 170);
    private readonly Sprite spr_membership = new() { Name = "spr_membership", Size = new(24, 24), Position = new(27, 17) };
    private readonly BCR_ViewBetMini viewBCRBetMini = new();
    /// <summary>
    /// Stays false until the game has been entered, so players who are already seated by then
    /// appear without the entrance effect.
    /// </summary>
    private bool isFxReady;

    public BCR_ViewPlayer(int index_seat)
    {
        Name = $"seat{index_seat}";
        this.index_seat = index_seat;
        Position = BaccaratLayout.Seat(index_seat);
        Size = new(Plate.X, 96);
        // Of the height of 96 about 65 lies below the origin and 31 above, which covers the name
        // plate down to -65 and the top of the face at 27.
        Pivot = new(0.5f, 0.68f);
        fx_intro.Name = "fx_intro";
        fx_intro.Active = false;
        bet.Add(tf_bet);
        Add(ui).Children.Add([profile, new Sprite("plate-dark") { Size = Plate, Y = PlateY }, fx_idle, tf_name, tf_money]);
        ui.Children.Add([spr_membership, viewBCRBetMini, bet, new UIMaxwin(index_seat) { Y = BadgeY }, waitExit, fx_intro]);
        Add(new BCR_ViewResult(index_seat));
        // Name, bet and marks crowd round the small face, so the partner appears above them.
        Add(new ViewEmoti(index_seat, isRight: index_seat <= 4, mouth: 0, girlZoom: 0.8f) { Y = 78, Order = BaccaratTable.BarOrder });
        TakesSecondPress = false;
        Clicked = () =>
        {
            BCR_PopPlayerInfo.Create(this);
            Click();
        };
        Listen(Manager.OnEnterGame, () => isFxReady = true);
        Listen(Players.OnChange, OnChange);
        Listen(Players.OnChangeProfile, OnChange);
    }

    public C_BaccaratPlayer? GetData() => Players.GetData(index_seat);

    protected override void OnShow() => Display();

    private void OnChange(int seat)
    {
        // The event names the seat that changed; the others ignore it.
        if (seat == index_seat) Display();
    }

    private void Display()
    {
        var data = GetData();
        // This must be read before the next line sets ui.Active, or nobody would ever seem to
        // arrive. An arrival also gets his money written during the result, as the label may still
        // hold the amount of whoever sat here before.
        bool arrives = !ui.Active, mine = index_seat == Data.mySeatIndex;
        ui.Active = Touchable = data != null;
        // A free seat is hidden and cannot be pressed; its old texts remain and are overwritten
        // when the next player comes.
        if (data == null) return;
        tf_name.Text = data.Nickname ?? "";
        // The new amount would tell the result before the coins do.
        if (arrives || Data.step != BaccaratGameStep.GAMERESULT) tf_money.Text = StringUtil.ParseMoney(data.Coin);
        tf_name.Color = tf_money.Color = mine ? COLOR_PLAYER : COLOR_OTHER;
        profile.Show(data.Avatar, data.Costume);
        profile.Light(mine);
        fx_idle.Active = mine;
        waitExit.Active = data.ExitReserved;
        viewBCRBetMini.Init(data.Betting);
        bet.Active = data.TotalBetting > 0;
        tf_bet.Text = StringUtil.ParseMoney(data.TotalBetting);
        // Without a membership there is no picture; "GOLD" has its own, and any other value gets
        // the premium one.
        spr_membership.Picture = string.IsNullOrEmpty(data.Membership)
            ? ""
            : Portraits.OfPlan(data.Membership == "GOLD" ? "GOLD" : "PREMIUM");
        if (!arrives) return;
        // Reached only on arrival, so later changes of money or bets do not play the entrance
        // again.
        fx_intro.Active = isFxReady;
        if (isFxReady) ui.Animate(0.5f, 1, 0.3, scale => ui.Scale = new(scale)).With(Ease.OutBack);
    }
}

/// <summary>Small marks beside a face: on which areas the seat has bet.</summary>
public sealed class BCR_ViewBetMini : Grid
{
    public BCR_ViewBetMini()
    {
        Name = "viewBCRBetMini";
        Columns = 1;
        Gap = new(0, -2);
        Pivot = new(0.5f, 0);
        Position = new(-45, -22);
        // Init takes a mark's position as its betting type, so AreaShape.All has to follow the
        // enum's values from 0 without a gap, and nothing else may be added to this grid.
        foreach (var shape in AreaShape.All)
        {
            // Pairs show their type, PP or BP; the other areas show the first letter of their
            // title, which therefore must not be empty.
            var pair = shape.Type is BaccaratBettingType.PP or BaccaratBettingType.BP;
            Add(new Tag(shape.Key, shape.Colour, pair ? shape.Type.ToString() : shape.Title[..1], new(27, 16)) { Active = false });
        }
    }

    public void Init(IReadOnlyDictionary<BaccaratBettingType, long> betting)
    {
        // An area missing from the bets counts as 0 and hides its mark. Marks are never removed,
        // so the positions keep their meaning.
        foreach (var (index, marker) in Children.Index()) marker.Active = betting.GetValueOrDefault((BaccaratBettingType)index) > 0;
    }
}
