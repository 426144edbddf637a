namespace Client;

/// <summary>A present of the lobby that is open again after a while; until then it counts down.</summary>
/// <param name="name">Its name.</param>
/// <param name="icon">Its picture.</param>
/// <param name="text">The key of what stands below it.</param>
/// <param name="wait">The server's wait in seconds.</param>
/// <param name="opens">When it opens.</param>
/// <param name="isOpen">It is open.</param>
/// <param name="take">Takes it.</param>
public sealed class BtnLobbyWait : BtnLobbyAlertBase
{
    /// <summary>The server does not offer it.</summary>
    private const int NotOffered = -9999;

    private readonly Func<AdvertisingManager, int> wait;
    private readonly Func<AdvertisingManager, DateTime> opens;
    private readonly Func<AdvertisingManager, bool> isOpen;
    private readonly Action<AdvertisingManager> take;
    private readonly Sprite effect = new("glow:gold") { Name = "effect", Size = new(144, 150) };
    private readonly Label lbTime = new() { Name = "time", FontSize = 17, Weight = Weight.Bold, Color = Ink.Second, Y = -52 };
    private readonly Node body = new("body");
    private Routine? counting;

    public BtnLobbyWait(string name, string icon, string text, Func<AdvertisingManager, int> wait, Func<AdvertisingManager, DateTime> opens, Func<AdvertisingManager, bool> isOpen, Action<AdvertisingManager> take)
    {
        (this.wait, this.opens, this.isOpen, this.take) = (wait, opens, isOpen, take);
        (Name, Size) = (name, new(144, 150));
        Node[] parts = [effect, new Sprite("plate:navy") { Size = Size }, new Sprite(icon) { Size = new(70, 70), Y = 10 }, new Label(LocalizingManager.GetStr(text)) { FontSize = 16, Weight = Weight.ExtraBold, Y = 57, Size = new(130, 24), Fit = true }, lbTime];
        foreach (var part in parts) body.Add(part);
        Add(body);
        LobbyTile.Top(this, new(66, 66));
        Listen(Data.OnChangeLottertyData, Display);
    }

    private static AdvertisingManager Data => AdvertisingManager.GetInstance();

    public override void Display()
    {
        body.Active = wait(Data) != NotOffered;
        if (body.Active) SetState();
        else objAlert.Active = Enabled = false;
    }

    protected override void OnClickBtn()
    {
        if (isOpen(Data)) take(Data);
    }

    private void SetState()
    {
        counting?.Stop();
        Enabled = objAlert.Active = effect.Active = isOpen(Data);
        body.Tint = Enabled ? Color.White : new Color(0.6f, 0.6f, 0.7f);
        lbTime.Text = Enabled ? LocalizingManager.GetStr("ad_take") : "";
        if (!Enabled) counting = Run(CountDown());
    }

    private IEnumerator<Wait> CountDown()
    {
        while (!isOpen(Data))
        {
            lbTime.Text = StringUtil.GetTimeComma(opens(Data) - App.Clock.Now);
            yield return Wait.Seconds(1);
        }
        SetState();
    }
}
