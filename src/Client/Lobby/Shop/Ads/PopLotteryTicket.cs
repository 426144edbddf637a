/*
 * Shows one lottery ticket from a server record, from covered to uncovered to closed. Create opens
 * it and Init reads the prize, chooses the look by the record's title and covers the ticket.
 * Touches on the ticket or the dimmed area and the back key all go to OnClickBody. The first one
 * starts the scratching, Celebrate follows when that is done, and only then does another touch
 * close the ticket and run OnActionClose with the ticket's type.
 */
using System.Globalization;
using System.Numerics;
using Client.Lobby.Girls;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>A lottery ticket: the first touch uncovers what it has won, the next one closes it.</summary>
[Popup("pop_lottery")]
public sealed class PopLotteryTicket : PopupBase
{
    /// <summary>
    /// OPENED begins with the scratching, not after it; whether the ticket may be closed is told by
    /// sparks.Active.
    /// </summary>
    public enum E_STATE { NOT_OPEN, OPENED }

    private const string FORMAT_TEXTURE = "advertising/{0}", Usual = "LOTTERYTICKET_NORMAL";

    // The partner's places are given for a larger ticket.
    private const float PlaceScale = 0.72f;

    /// <summary>How a kind of ticket looks; some have a page with their odds.</summary>
    private sealed record LotteryGrade(string lotteryImageName, string gridImageName,
        Vector2 gridImagePos, string fxName, URL_KEY? Odds = null);

    /// <summary>
    /// The keys are the titles that the server sends, and in lower case they are also the text keys
    /// of the names. Each fxName must be a key of Glows, which SetGrade reads without a fallback.
    /// </summary>
    private static readonly Dictionary<string, LotteryGrade> dicGrade = new()
    {
        ["LOTTERYTICKET_LUCKY"] = new("img_ticket_bg_luck", "img_deco_beautychip2", new(120, 205.5f), "01", URL_KEY.URL_LUCKY_LOTTERY),
        ["LOTTERYTICKET_JACKPOT"] = new("img_ticket_bg_great", "img_deco_beautychip", new(166.4f, 187), "02", URL_KEY.URL_JACKPOT_LOTTERY),
        [Usual] = new("img_ticket_bg_normal", "img_deco_beautychip2", new(-122, 197), "03", URL_KEY.URL_EXPRESS_LOTTERY),
        ["LOTTERYTICKET_FREECOIN"] = new("img_ticket_bg_coin", "img_deco_beautychip4", new(120, 205.5f), "01"),
        ["LOTTERYTICKET_PREMIUM"] = new("img_ticket_bg_premium", "img_deco_beautychip3", new(0, 215), "04", URL_KEY.URL_PREMIUM_LOTTERY),
        ["LOTTERYTICKET_ROYAL"] = new("img_ticket_bg_royal", "img_deco_beautychip5", new(120, 207.5f), "05"),
        ["LOTTERYTICKET_ADCOIN"] = new("img_ticket_bg_coin", "img_deco_beautychip4", new(120, 205.5f), "01"),
    };

    // By a grade's glow: its light, and the partner who stands in it.
    private static readonly Dictionary<string, (Color Light, string Costume)> Glows = new()
    {
        ["01"] = (Ramp.Gold.Mid, "CTEGCR02A"),
        ["02"] = (Ramp.Ruby.Mid, "CTEGCR00A"),
        ["03"] = (Ramp.Jade.Mid, "CTEGCR01A"),
        ["04"] = (Ramp.Violet.Mid, "CTEGCR03A"),
        ["05"] = (Ramp.Sky.Mid, "CTEGCR00S"),
    };

    private static readonly Vector2 Field = new(76, -22);

    /// <summary>
    /// One light for each key of Glows, all made once; SetGrade leaves just the one of the current
    /// grade active.
    /// </summary>
    private readonly Dictionary<string, Radiance> fxs;
    private readonly Sprite girl = new() { Name = "Girl" };
    private readonly SpineCharacter partner = new() { Scale = new(0.46f), Y = -42 };
    private readonly Sprite ticket = new() { Name = "title", Y = -134 };
    private readonly Label name = new Label { FontSize = 42, Position = new(Field.X, 94) }.Golden();
    private readonly Label maxChip = new()
    {
        Name = "maxChip", FontSize = 18, Weight = Weight.Bold, Shadow = Ramp.Navy.Ink, Position = new(Field.X, 57),
    };
    private readonly Node beforeObj = new("beforeObj") { Position = Field }, afterObj = new("afterObj") { Position = Field };
    private readonly ScratchFoil scratch = new() { Position = Field };
    private readonly Label val = new Label { Name = "val", FontSize = 60, Fit = true, Size = new(390, 76), Y = 10 }.Golden(Weight.Black);
    private readonly Label notice = Line("notice", "pop_notice_lottery", 14, Color.White, -105);
    private readonly BtnInfoGacha btnInfoGacha = new(URL_KEY.URL_LUCKY_LOTTERY) { Name = "btnInfoGacha", Position = new(196, -105) };
    private readonly Emitter sparks = Sparkles.Burst(0, 260);

    private AdvertisingManager.E_AD_TYPE currType;
    private E_STATE eState;
    private string amountType = "";
    private long amount;
    /// <summary>
    /// What Hold returned for this prize; Celebrate stops it once the flight of the reward has
    /// begun.
    /// </summary>
    private Routine? covered;

    public PopLotteryTicket()
    {
        DimmedArea!.Clicked = ticket.Clicked = OnClickBody;
        fxs = Glows.ToDictionary(glow => glow.Key,
            glow => Body.Add(new Radiance("Fx_lottery_chip_glow_" + glow.Key, glow.Value.Light, 980)));
        Body.Children.Add([girl, ticket]);
        girl.Add(partner);
        ticket.Children.Add([name, maxChip, beforeObj, afterObj, scratch, notice, btnInfoGacha]);
        beforeObj.Add(new Sprite(ScratchFoil.Foil) { Name = "texture" });
        beforeObj.Add(Line("touchInfo1", "lottery_after_alarm1", 28, Ramp.Steel.Ink, 24));
        beforeObj.Add(Line("touchInfo2", "lottery_after_alarm2", 17, Ramp.Steel.Ink, -10));
        beforeObj.Add(Line("touchInfo3", "lottery_after_alarm3", 15, Ramp.Steel.Ink, -34));
        afterObj.Children.Add([val, Line("Label", "lottery_before_alarm", 14, Ink.Second, -40), sparks]);
    }

    /// <summary>Runs when an uncovered ticket is closed, once.</summary>
    public Action<AdvertisingManager.E_AD_TYPE>? OnActionClose { get; set; }

    /// <summary>The record describes a ticket.</summary>
    public static bool CheckOpen(P_Popup? data) => !string.IsNullOrEmpty(data?.title) && data.options is { Count: > 0 };

    /// <summary>What a ticket has won.</summary>
    public static string RewardOf(P_Popup data) => data.options?.GetValueOrDefault("REWARD") ?? "";

    public static PopLotteryTicket Create(P_Popup data, AdvertisingManager.E_AD_TYPE type)
    {
        var popup = PopupManager.GetInstance().Open<PopLotteryTicket>();
        popup.Init(data, type);
        return popup;
    }

    /// <summary>
    /// Tolerates missing data: without options or a readable reward the amount is 0 and the type is
    /// empty. The order matters, as Hold needs the prize already read and SetState writes the
    /// amount into its label.
    /// </summary>
    public void Init(P_Popup data, AdvertisingManager.E_AD_TYPE type)
    {
        currType = type;
        var options = data.options ?? [];
        // Only the first pair of the reward is shown and paid out on screen. With no pair at all,
        // key and value are null, which the next two lines turn into an empty type and 0.
        var prize = StringUtil.ParseTypeValue(RewardOf(data)).FirstOrDefault();
        amountType = prize.Key ?? "";
        amount = Number(prize.Value);
        covered = MoneyOnTheWay.GetInstance().Hold(this, [Reward]);
        // The coin limit wins if both are sent; the chip limit is read only when the coin key is
        // missing.
        var maxVal = Number(options.GetValueOrDefault("REWARD_COIN_MAX") ?? options.GetValueOrDefault("REWARD_CHIP_MAX"));
        maxChip.Text = LocalizingManager.GetStr("lottery_most", StringUtil.ParseMoney(maxVal, amountType));
        SetGrade(data.title ?? "");
        SetState(E_STATE.NOT_OPEN);
    }

    /// <summary>
    /// Type CHIP with amount 5000 gives "CHIP:5000". Hold and RewardFlight both take this text, so
    /// they speak of the same money.
    /// </summary>
    private string Reward => $"{amountType}:{amount}";

    protected override void OnHide()
    {
        base.OnHide();
        // A handler must not survive into another showing. A ticket hidden by something other than
        // a touch thus drops it without running it.
        OnActionClose = null;
    }

    /// <summary>
    /// The back key counts as a touch, so it uncovers the ticket first and cannot skip the prize.
    /// </summary>
    protected override void OnBack() => OnClickBody();

    private static Label Line(string name, string text, float size, Color color, float y) =>
        new(LocalizingManager.GetStr(text)) { Name = name, FontSize = size, Weight = Weight.Bold, Color = color, Y = y };

    private static string Texture(string name) => string.Format(CultureInfo.InvariantCulture, FORMAT_TEXTURE, name);

    /// <summary>
    /// Missing, unreadable or too large text becomes 0 rather than an exception.
    /// </summary>
    private static long Number(string? text) => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    // A kind that is not known looks like the usual one, without its odds.
    private void SetGrade(string title)
    {
        var known = dicGrade.ContainsKey(title);
        var grade = dicGrade[known ? title : Usual];
        foreach (var (key, fx) in fxs) fx.Active = key == grade.fxName;
        ticket.Picture = Texture(grade.lotteryImageName);
        girl.Picture = Texture(grade.gridImageName);
        // The offset is shrunk to this ticket's size and then raised by 14: (120, 205.5) becomes
        // (86.4, 147.96) and ends at (86.4, 161.96).
        girl.Position = grade.gridImagePos * PlaceScale + new Vector2(0, 14);
        partner.Init("", Glows[grade.fxName].Costume);
        partner.SetAnimation("idle", true);
        name.Text = LocalizingManager.GetStr((known ? title : Usual).ToLowerInvariant());
        // The notice and the odds button go together; they are hidden for an unknown title and for
        // a known grade without a page.
        notice.Active = btnInfoGacha.Active = known && grade.Odds != null;
        if (grade.Odds is { } odds) btnInfoGacha.ChangeUrlType(odds);
    }

    private void SetState(E_STATE state)
    {
        eState = state;
        beforeObj.Active = state == E_STATE.NOT_OPEN;
        afterObj.Active = !beforeObj.Active;
        // Switching the sparks off also locks closing, since OnClickBody looks at them.
        scratch.Active = sparks.Active = false;
        val.Text = StringUtil.ParseMoney(amount);
    }

    /// <summary>
    /// Has three cases: a covered ticket is uncovered, a touch during the scratching is ignored,
    /// and one after Celebrate closes the ticket.
    /// </summary>
    private void OnClickBody()
    {
        if (eState == E_STATE.NOT_OPEN)
        {
            // Set before the scratching starts, so that a second touch cannot start it again.
            SetState(E_STATE.OPENED);
            SoundManager.GetInstance().PlaySFXAddressable("SFX_LOTTO");
            scratch.Play().Then(Celebrate);
            return;
        }
        // Who touches it twice to uncover it still sees what he has won.
        if (!sparks.Active) return;
        // Copied first because hiding the popup clears OnActionClose. It runs after Close, so the
        // offer of another ticket does not open above this one.
        var then = OnActionClose;
        Close();
        then?.Invoke(currType);
    }

    /// <summary>
    /// Runs when the scratch animation is finished and unlocks closing by activating the sparks.
    /// </summary>
    private void Celebrate()
    {
        // From now on a press closes it.
        CountAsNew();
        sparks.Active = true;
        sparks.Burst(50);
        val.Scale = new(1.35f);
        val.ScaleTo(1, 0.35).With(Ease.OutBack);
        partner.SetAnimation("action03", false);
        // Queued behind the single action, so the partner returns to idling instead of stopping on
        // its last pose.
        partner.AddAnimation("idle", true);
        RewardFlight.Start([Reward], val.WorldPosition + new Vector2(0, 90));
        covered?.Stop();
    }
}
