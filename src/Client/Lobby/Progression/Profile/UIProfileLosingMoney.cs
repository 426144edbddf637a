/*
 * Shows today's chip total and this month's payments, each above its limit, with a button to
 * change the loss limit and a bubble that explains it. The amounts come from LossLimitManager and
 * are written by Display. It runs when the card is shown and when PlayerGameInfo reports the
 * common record. The bubble opens by the info button and closes on a press elsewhere or when the
 * card is hidden.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>Today's loss and this month's payments, with their limits.</summary>
public sealed class UIProfileLosingMoney : ProfileCard
{
    private const float Width0 = 378, Right = Width0 - Padding;

    private readonly Label tf_value_chip, tf_limit_chip, tf_value_buy, tf_limit_buy;
    private readonly SoundButton btn_info;
    /// <summary>
    /// Starts hidden. It is touchable so that a press on it is met as the bubble itself and doesn't
    /// close it; Order 5 lifts it over the rows that it covers.
    /// </summary>
    private readonly Sprite ui_box = new("bubble:up") { Name = "ui_box", Size = new(300, 74), Touchable = true, Active = false, Order = 5 };
    private readonly Label tf = new()
    {
        Name = "tf", FontSize = 14, Weight = Weight.SemiBold, Color = Ramp.Navy.Ink, Wrap = true, Size = new(268, 54), Fit = true,
    };

    public UIProfileLosingMoney()
        : base(new(700, 132), new(Width0, 236), LocalizingManager.GetStr("scene_profile_common_limit"))
    {
        btn_info = Inside.Add(new SoundButton("icon/info")
        {
            Name = "btn_info", Size = new(26, 26), TouchMargin = 9, Clicked = () => ui_box.Active = true,
        }.Middle(152, 23));
        (tf_value_chip, tf_limit_chip) = Row(60, "chip", "icon/chip");
        (tf_value_buy, tf_limit_buy) = Row(116, "buy", "icon/shop");
        Inside.Add(new GameButton("navy", LocalizingManager.GetStr("scene_profile_common_lossmoney_btn"), new(150, 46),
            () => PopLossLimit.Create())
        {
            Name = "btn_change",
        }.Middle(Width0 / 2, 203));
        Inside.Add(ui_box).Middle(152, 92);
        ui_box.Add(tf);
        // The event names the kind of record that came; kinds other than the common one are
        // ignored here.
        Listen(PlayerGameInfo.GetInstance().OnCommonTempEvent, type =>
        {
            if (type == P_GAME_INFOTYPE.COMMON) Display();
        });
        // Hears presses anywhere, not only on this card. The info button is left out because its
        // press would otherwise hide an open bubble just before the click shows it again.
        Listen(App.Pointer.PressBegan, met =>
        {
            if (met != ui_box && met != btn_info) ui_box.Active = false;
        });
    }

    protected override void OnShow() => Display();

    protected override void OnHide() => ui_box.Active = false;

    /// <summary>
    /// Makes a row's fixed parts and hands back the two labels that Display fills: the amount, and
    /// 20 below it the limit in smaller type.
    /// </summary>
    private (Label Value, Label Limit) Row(float top, string name, string icon)
    {
        Inside.Add(new Sprite(icon) { Size = new(36, 36) }).Middle(38, top + 20);
        Text("txt_" + name, 66, top + 26, 14.5f, Weight.Medium, color: Ink.Second).Text =
            LocalizingManager.GetStr("scene_profile_common_limit_" + name);
        return (Text("tf_value_" + name, Right, top + 18, 18, Weight.Bold, Align.Right, 190),
            Text("tf_limit_" + name, Right, top + 38, 12.5f, Weight.Medium, Align.Right, 190, Ink.Hint));
    }

    private void Display()
    {
        var limits = LossLimitManager.GetInstance();
        // The daily total is written as chips, the monthly one as cash; the limits are texts
        // already and only get their wording from Limit.
        tf_value_chip.Text = StringUtil.ParseMoney(limits.today_total, Consts.ASSET_TYPE_CHIP);
        tf_limit_chip.Text = Limit(limits.today_limitType);
        tf_value_buy.Text = StringUtil.ParseMoney(limits.monthly_total, Consts.ASSET_TYPE_CASH);
        tf_limit_buy.Text = Limit(limits.monthly_limit);
        // The explanation names the block time in hours, so it is written here with the amounts
        // and not once in the constructor.
        tf.Text = LocalizingManager.GetStr("scene_profile_common_lossmoney_info", limits.today_blockHour);
    }

    /// <summary>
    /// A limit without text leaves its label blank, so that the wording doesn't appear around
    /// nothing.
    /// </summary>
    private static string Limit(string limit) =>
        limit.Length == 0 ? "" : LocalizingManager.GetStr("scene_profile_common_possess_goods_limit", limit);
}
