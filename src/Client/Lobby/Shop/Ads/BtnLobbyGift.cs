namespace Client.Lobby.Shop;

/// <summary>A gift of the lobby that comes back with time: it shines when it is due, and counts down until then.</summary>
public abstract class BtnLobbyGift : BtnLobbyAlertBase
{
    private readonly AdBar body;
    private readonly string text;
    private Routine? counting;

    /// <param name="money">The icon of what it can win.</param>
    protected BtnLobbyGift(string name, string text, string icon, string money)
        : base("", null, data.OnChangeLottertyData)
    {
        Name = name;
        this.text = LocalizingManager.GetStr(text);
        body = new(this, icon, money);
    }

    protected static AdvertisingManager data => AdvertisingManager.GetInstance();

    /// <summary>The server's wait in seconds, when that is over, and whether it is.</summary>
    protected abstract (int Wait, DateTime Opens, bool IsOpen) Gift { get; }

    public override void Display()
    {
        counting?.Stop();
        body.Active = Touchable = Gift.Wait != AdvertisingManager.NotOffered;
        if (body.Active) SetState();
        else objAlert.Active = false;
    }

    /// <summary>Asks for the gift, which is due.</summary>
    protected abstract void Take();

    protected override void OnClickBtn()
    {
        if (Gift.IsOpen) Take();
    }

    private void SetState()
    {
        Enabled = objAlert.Active = Gift.IsOpen;
        if (Enabled) body.Show(text, glows: true);
        else counting = this.CountDown(() => Gift.Opens - App.Clock.Now, ShowLeft, SetState);
    }

    private void ShowLeft(TimeSpan left) => body.Show(StringUtil.GetTimeComma(left), glows: false, covered: true);
}
