namespace Client.Lobby.Shop;

/// <summary>A ticket of the lobby that comes back with time: it shines when it is due, and counts down until then.</summary>
public abstract class BtnLobbyTicket : BtnLobbyAlertBase
{
    private readonly AdBar body;
    private readonly string type, text;
    private Routine? counting;

    /// <param name="type">What the server is asked for.</param>
    /// <param name="money">The icon of what it can win.</param>
    protected BtnLobbyTicket(string name, string type, string money, string text)
        : base("", null, data.OnChangeLottertyData)
    {
        (Name, this.type, this.text) = (name, type, LocalizingManager.GetStr(text));
        body = new(this, "icon/ticket", "pink");
        body.Add(new Sprite(money) { Size = new(17, 17), Position = new(-26, -7) });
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
        Enabled = objAlert.Active = Ticket.IsOpen;
        if (Enabled) body.Show(text, glows: true);
        else counting = this.CountDown(() => Ticket.Opens - App.Clock.Now, ShowLeft, SetState);
    }

    private void ShowLeft(TimeSpan left) => body.Show(StringUtil.GetTimeComma(left), glows: false, covered: true);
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
