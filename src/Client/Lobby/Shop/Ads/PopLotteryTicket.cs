using System.Globalization;

namespace Client;

/// <summary>A lottery ticket: the first touch uncovers what it has won, the next one closes it.</summary>
[Popup("pop_lottery")]
public sealed class PopLotteryTicket : PopupBase
{
    public enum E_STATE { NOT_OPEN, OPENED }

    /// <summary>How a kind of ticket looks; some have a page with their odds.</summary>
    private sealed record LotteryGrade(string Ramp, string Girl, URL_KEY? Odds);

    private static readonly Dictionary<string, LotteryGrade> dicGrade = new()
    {
        ["LOTTERYTICKET_LUCKY"] = new("sky", "girl-2", URL_KEY.URL_LUCKY_LOTTERY),
        ["LOTTERYTICKET_JACKPOT"] = new("ruby", "girl-1", URL_KEY.URL_JACKPOT_LOTTERY),
        ["LOTTERYTICKET_NORMAL"] = new("jade", "girl-3", URL_KEY.URL_EXPRESS_LOTTERY),
        ["LOTTERYTICKET_FREECOIN"] = new("orange", "girl-2", null),
        ["LOTTERYTICKET_PREMIUM"] = new("violet", "girl-4", URL_KEY.URL_PREMIUM_LOTTERY),
        ["LOTTERYTICKET_ROYAL"] = new("pink", "girl-1", null),
        ["LOTTERYTICKET_ADCOIN"] = new("orange", "girl-2", null),
    };

    private readonly Sprite glow = new("common/rays") { Name = "fxs", Size = new(900, 900), Additive = true, Alpha = 0.34f };
    private readonly Figure girl = new() { Name = "Girl", PlaysWhenShown = "idle", Scale = new(0.58f) };
    private readonly Sprite ticket = new() { Name = "title", Size = new(560, 300), Y = -70 };
    private readonly Label name = new() { FontSize = 38, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Y = 30 };
    private readonly Label maxChip = new() { Name = "maxChip", FontSize = 18, Weight = Weight.Bold, Y = -8 };
    private readonly Node beforeObj = new("beforeObj") { Y = -88 }, afterObj = new("afterObj") { Y = -88 };
    private readonly Label val = new() { Name = "val", FontSize = 52, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Fit = true, Size = new(420, 70), Y = 4 };
    private readonly Label notice = new(LocalizingManager.GetStr("pop_notice_lottery")) { Name = "notice", FontSize = 14, Color = Ink.Second, Y = -246 };
    private readonly BtnInfoGacha btnInfoGacha = new(URL_KEY.URL_LUCKY_LOTTERY) { Name = "btnInfoGacha", Position = new(180, -180) };
    private readonly Emitter fx = new("common/sparkle")
    {
        Life = (0.5f, 1.2f),
        Speed = (120, 460),
        Drag = 0.9f,
        StartScale = (0.2f, 0.7f),
        Additive = true,
        ScaleOverLife = Curve.Lines((0, 1), (1, 0)),
        Colors = [Ramp.Gold.Mid, Ramp.Gold.Tint],
        Y = -88,
    };

    private AdvertisingManager.E_AD_TYPE currType;
    private E_STATE eState;
    private string amountType = "";
    private long amount;

    public PopLotteryTicket()
    {
        DimmedArea!.Clicked = OnClickBody;
        var window = new Node { Size = new(760, 420), Clip = true, Y = 110, Children = { girl } };
        Node[] parts = [glow, window, ticket, name, maxChip, beforeObj, afterObj, notice, btnInfoGacha, fx];
        foreach (var part in parts) Body.Add(part);
        ticket.Clicked = OnClickBody;
        beforeObj.Add(new Sprite("scratch") { Name = "texture", Size = new(440, 116) });
        beforeObj.Add(new Label(LocalizingManager.GetStr("lottery_after_alarm1")) { Name = "touchInfo1", FontSize = 24, Weight = Weight.ExtraBold, Color = Ramp.Steel.Ink, Y = 22 });
        beforeObj.Add(new Label(LocalizingManager.GetStr("lottery_after_alarm2")) { Name = "touchInfo2", FontSize = 16, Weight = Weight.Bold, Color = Ramp.Steel.Ink, Y = -8 });
        beforeObj.Add(new Label(LocalizingManager.GetStr("lottery_after_alarm3")) { Name = "touchInfo3", FontSize = 14, Color = Ramp.Steel.Ink, Y = -32 });
        afterObj.Add(new Sprite("row") { Size = new(440, 116) });
        afterObj.Add(val);
        afterObj.Add(new Label(LocalizingManager.GetStr("lottery_before_alarm")) { Name = "Label", FontSize = 14, Color = Ink.Second, Y = -42 });
    }

    /// <summary>Runs when an uncovered ticket is closed, once.</summary>
    public Action<AdvertisingManager.E_AD_TYPE>? OnActionClose { get; set; }

    /// <summary>The record describes a ticket.</summary>
    public static bool CheckOpen(P_Popup? data) => !string.IsNullOrEmpty(data?.title) && data.options is { Count: > 0 };

    public static PopLotteryTicket Create(P_Popup data, AdvertisingManager.E_AD_TYPE type)
    {
        var popup = PopupManager.GetInstance().Open<PopLotteryTicket>();
        popup.Init(data, type);
        return popup;
    }

    public void Init(P_Popup data, AdvertisingManager.E_AD_TYPE type)
    {
        currType = type;
        var options = data.options ?? [];
        (amountType, amount) = PairText.Read(options.GetValueOrDefault("REWARD") ?? "").FirstOrDefault() is { Key: { } kind } first ? (kind, Number(first.Value)) : ("", 0);
        long maxVal = Number(options.GetValueOrDefault("REWARD_COIN_MAX") ?? options.GetValueOrDefault("REWARD_CHIP_MAX"));
        string title = data.title ?? "";
        // A kind that is not known looks like the usual one.
        var grade = dicGrade.GetValueOrDefault(title) ?? dicGrade["LOTTERYTICKET_NORMAL"];
        ticket.Picture = "ticket:" + grade.Ramp;
        girl.Picture = grade.Girl;
        girl.Y = -girl.Size.Y * girl.Scale.Y / 2 + 190;
        glow.Tint = Ramp.All[grade.Ramp].Mid;
        name.Text = LocalizingManager.GetStr(dicGrade.ContainsKey(title) ? title.ToLowerInvariant() : "lotteryticket_normal");
        maxChip.Text = LocalizingManager.GetStr("lottery_most", StringUtil.ParseMoney(maxVal, amountType));
        notice.Active = btnInfoGacha.Active = grade.Odds != null && dicGrade.ContainsKey(title);
        if (grade.Odds is { } odds) btnInfoGacha.ChangeUrlType(odds);
        SetState(E_STATE.NOT_OPEN);
    }

    protected override void OnHide()
    {
        base.OnHide();
        OnActionClose = null;
        // What was won is there, also for who never looked.
        if (eState == E_STATE.NOT_OPEN) WebServerData.GetInstance().playerData.ShowAfterChipCoin();
    }

    protected override void OnFrame() => glow.Rotation -= 12 * App.Clock.Delta;

    protected override void OnBack() => OnClickBody();

    private void OnClickBody()
    {
        if (eState == E_STATE.NOT_OPEN)
        {
            SetState(E_STATE.OPENED);
            fx.Burst(40);
            val.Scale = new(0.4f);
            val.ScaleTo(1, 0.35).With(Ease.OutBack);
            SoundManager.GetInstance().PlaySFXAddressable("SFX_LOTTO");
            RewardFlight.Start([$"{amountType}:{amount}"], new(0, -88));
            return;
        }
        var then = OnActionClose;
        Close();
        then?.Invoke(currType);
    }

    private void SetState(E_STATE state)
    {
        eState = state;
        beforeObj.Active = state == E_STATE.NOT_OPEN;
        afterObj.Active = !beforeObj.Active;
        val.Text = StringUtil.ParseMoney(amount);
    }

    private static long Number(string? text) => long.TryParse(text, CultureInfo.InvariantCulture, out long number) ? number : 0;
}
