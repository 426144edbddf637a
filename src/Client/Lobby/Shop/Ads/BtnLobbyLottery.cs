namespace Client;

/// <summary>A ticket of the lobby that comes back with time: it shines when it is due, and counts down until then.</summary>
public abstract class BtnLobbyTicket : BtnLobbyAlertBase
{
    private readonly Node body = new("body");
    private readonly Sprite effect = new("common/glow")
    {
        Name = "Fx_Deco_LobbyLottery", Size = new(96), Tint = Ramp.Gold.Mid, Additive = true,
    };
    private readonly Sprite cover = new("common/disc") { Name = "cover", Size = new(58), Tint = Ramp.Navy.Ink, Alpha = 0.8f };
    private readonly Label lbTime = new()
    {
        Name = "time", FontSize = 12.5f, Weight = Weight.Bold, EvenDigits = true, Shadow = Ramp.Navy.Ink,
    };
    private readonly string type;
    private Routine? counting;

    /// <param name="type">What the server is asked for.</param>
    /// <param name="money">The icon of what it can win.</param>
    protected BtnLobbyTicket(string name, string type, string money, string text)
        : base("", null, data.OnChangeLottertyData)
    {
        this.type = type;
        this.AtSide(name, "lobby/tile", LocalizingManager.GetStr(text));
        Add(new Sprite("icon/ticket") { Size = new(44, 44), Position = new(-2, 4) });
        Add(new Sprite(money) { Size = new(24, 24), Position = new(13, -10) });
        body.Children.Add([effect, .. Children.Where(part => part != objAlert), cover, lbTime]);
        effect.Add(Tables.Sparkles.Glitter(new(76, 60), 4));
        Add(body);
    }

    protected static AdvertisingManager data => AdvertisingManager.GetInstance();

    /// <summary>The server's wait in seconds, when that is over, and whether it is.</summary>
    protected abstract (int Wait, DateTime Opens, bool IsOpen) Ticket { get; }

    public override void Display()
    {
        counting?.Stop();
        body.Active = Touchable = Ticket.Wait != AdvertisingManager.NotOffered;
        if (body.Active) SetState();
        else objAlert.Active = false;
    }

    protected override void OnClickBtn()
    {
        if (Ticket.IsOpen) data.RequestLotteryOpen(type);
    }

    private void SetState()
    {
        Enabled = objAlert.Active = effect.Active = Ticket.IsOpen;
        (cover.Active, lbTime.Text) = (!Enabled, "");
        if (!Enabled)
            counting = this.CountDown(() => Ticket.Opens - App.Clock.Now, left => lbTime.Text = StringUtil.GetTimeComma(left), SetState);
    }
}

/// <summary>The ticket for chips.</summary>
public sealed class BtnLobbyLottery() : BtnLobbyTicket("btn_lottery", "LOBBY", "icon/chip", "ad_ticket_chip")
{
    protected override (int Wait, DateTime Opens, bool IsOpen) Ticket =>
        (data.LeftSec_Lobby, data.DateTime_OpenLobbyLottery, data.IsEnableLotteryOpen);
}

/// <summary>The ticket for coins.</summary>
public sealed class BtnLobbyLotteryCoin() : BtnLobbyTicket("btn_lotteryCoin", "FREECOIN", "icon/coin", "ad_ticket_coin")
{
    protected override (int Wait, DateTime Opens, bool IsOpen) Ticket =>
        (data.LeftSec_LobbyFreeCoin, data.DateTime_OpenLobbyFreeCoinLottery, data.IsEnableCoinLotteryOpen);
}
