using System.Globalization;
using System.Numerics;

namespace Client;

/// <summary>The safe box: chips or coins go in and out by a keypad. As a passbook it pays out coins that were won back by playing.</summary>
[Popup("pop_safebox")]
public sealed class PopSafebox : PopupBase, IQuickSelect
{
    public enum E_TYPE { Chip, Coin, Passbook }

    /// <summary>What differs between the three.</summary>
    private sealed record Mode(string Title, string Icon, string Have, string Unit, string Zeros, string Deposit, string Withdraw,
        Func<PlayerData, long> HaveValue, Func<PlayerData, long> SafeValue, Func<PlayerData, long> MaxValue, Func<PlayerData, long> MaxSafeValue);

    private static readonly Mode[] Modes =
    [
        new("safe_chip", "icon/chip", "safe_have_chip", "억", "00000000", "CHIP_TO_SAFE", "CHIP_TO_GAME", wallet => wallet.chip, wallet => wallet.chipSafe, wallet => wallet.chipMax, wallet => wallet.chipMaxSafe),
        new("safe_coin", "icon/coin", "safe_have_coin", "만", "0000", "COIN_TO_SAFE", "COIN_TO_GAME", wallet => wallet.coin, wallet => wallet.coinSafe, wallet => wallet.coinMax, wallet => wallet.coinMaxSafe),
        new("safe_passbook", "icon/coin", "safe_have_coin", "만", "0000", "", "", wallet => wallet.coin, wallet => wallet.rakeback, wallet => wallet.coinMax, wallet => wallet.rakeback),
    ];

    private const float Gap = 5;

    private static readonly Vector2 Key = new(84, 60);
    private static readonly Color[] Metals = [Color.White, Ramp.Gold.Tint, Ramp.Violet.Tint];

    private readonly PopupFrame frame;
    private readonly PageTabs tabs = new(150) { Position = new(34, 180) };
    private readonly PageTab tab1, tab2;
    private readonly Sprite currIcon = new() { Size = new(36, 36) }, boxIcon = new("popup/safe") { Name = "icon" };
    private readonly Label currName = new() { FontSize = 15, Color = Ink.Second }, currCoin = new() { Name = "coin" }, boxCoin = new() { Name = "boxCoin" };
    private readonly Label tfLimit = new() { Name = "tfLimit", FontSize = 14, Color = Ink.Second }, tfBoxCoin = new() { Name = "tfBoxCoin", FontSize = 15, Color = Ink.Second }, passbook = new() { Name = "passbook", FontSize = 14, Color = Ramp.Jade.Tint };
    private readonly Label moveCoin = new() { Name = "value", FontSize = 26, Weight = Weight.ExtraBold, Gradient = Ink.Money, Fit = true };
    private readonly GameButton moneyunit, enter_input, enter_output;
    private readonly Emitter fxIn, fxOut;
    private readonly SoundButton[] ways;
    private E_TYPE currType;
    private string _inputMoney = "";
    private Routine? expiry;

    public PopSafebox()
    {
        frame = Body.Add(new PopupFrame(new(800, 524), "", Close));
        frame.Add(new SoundButton("icon/info") { Name = "btnNotice", Size = new(32, 32), TouchMargin = 8, Position = new(-368, 235), Clicked = OnClickNotice });
        // On the left lies the money, in the safe and outside.
        frame.Add(new Sprite("common/ground") { Size = new(210, 30), Position = new(-200, -4) });
        frame.Add(boxIcon).Position = new(-200, 88);
        Well(tfBoxCoin, boxCoin, -58);
        Well(currName, currCoin, -156);
        frame.Add(currIcon).Position = new(-342, -168);
        tfLimit.Position = passbook.Position = new(-200, -104);
        frame.Add(tfLimit);
        frame.Add(passbook);
        fxIn = frame.Add(Sparks(new(-200, 88)));
        fxOut = frame.Add(Sparks(new(-200, -168)));
        // On the right the player says how much.
        frame.Add(tabs);
        tab1 = tabs.Tab(LocalizingManager.GetStr("safe_deposit"), new Node());
        tab2 = tabs.Tab(LocalizingManager.GetStr("safe_withdraw"), new Node());
        tabs.Changed = _ => ChangeTab();
        frame.Add(new Sprite("input") { Size = new(352, 52), Position = new(212, 122) });
        frame.Add(moveCoin).Position = new(212, 122);
        moveCoin.Size = new(320, 44);
        moneyunit = BuildKeys();
        ways = [.. Enum.GetValues<E_TYPE>().Select(type => frame.Add(new SoundButton(type == E_TYPE.Passbook ? "icon/piggy" : Modes[(int)type].Icon)
        {
            Name = "btn" + type, Size = new(40, 40), TouchMargin = 6, Position = new(-342, 166 - (int)type * 56), Clicked = () => SetType(type),
        }))];
        enter_input = frame.Add(new GameButton("gold", LocalizingManager.GetStr("safe_deposit"), new(352, 56), OnClickDeposit) { Name = "enter_input", Position = new(212, -218) });
        enter_output = frame.Add(new GameButton("gold", LocalizingManager.GetStr("safe_withdraw"), new(352, 56), OnClickWithDraw) { Name = "enter_output", Position = new(212, -218) });
        tabs.Index = 0;
    }

    private static PlayerData Wallet => WebServerData.GetInstance().playerData;

    private static MembershipPlanData Plan => WebServerData.GetInstance().membershipPlanData;

    public long haveValue => Now.HaveValue(Wallet);
    public long safeValue => Now.SafeValue(Wallet);
    public long maxValue => Now.MaxValue(Wallet);
    public long maxSafeValue => Now.MaxSafeValue(Wallet);

    /// <summary>The player puts money in.</summary>
    public bool IsDepositTab => tab1.Active && tab1.On;

    private Mode Now => Modes[(int)currType];

    private long Amount => long.TryParse(_inputMoney, CultureInfo.InvariantCulture, out long amount) ? amount : 0;

    /// <summary>Opens it for one kind of money.</summary>
    public static PopSafebox Open(E_TYPE type)
    {
        var popup = PopupManager.GetInstance().Open<PopSafebox>();
        popup.SetType(type);
        SoundManager.GetInstance().PlaySFXAddressable("ETC_CLICK_SAFEBOX");
        return popup;
    }

    public void QuickSelect(string choice) => SetType((E_TYPE)int.Parse(choice, CultureInfo.InvariantCulture));

    /// <summary>Changes what kind of money it holds.</summary>
    public void SetType(E_TYPE value)
    {
        currType = value;
        frame.Caption = LocalizingManager.GetStr(Now.Title);
        foreach (var (place, way) in ways.Index()) way.Face.Alpha = place == (int)value ? 1 : 0.4f;
        currIcon.Picture = Now.Icon;
        currName.Text = LocalizingManager.GetStr(Now.Have);
        moneyunit.Label.Text = Now.Unit;
        tab1.Active = value != E_TYPE.Passbook;
        tabs.Lay();
        tabs.Index = tab1.Active ? 0 : 1;
        ChangeTab();
        Refresh();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Refresh();
        expiry?.Stop();
        if (!Plan.IsNormal()) expiry = After(Math.Max(0, Plan.GetTimeSpan().TotalSeconds), AskForPlan);
    }

    private void Refresh()
    {
        _inputMoney = "";
        RefreshMoney();
        RefreshText();
        boxIcon.Picture = currType == E_TYPE.Passbook ? "popup/coins-5" : "popup/safe";
        boxIcon.SetNaturalSize();
        boxIcon.Tint = Metals[(int)Plan.membership];
    }

    private void AskForPlan() =>
        WebServerIO.GetInstance().Request(new ToS_REFRESH_EXPIRED_ITEM { itemType = Consts.REFRESH_EXPIRED_MEMBERSHIP }, true).OnComplete += _ =>
        {
            if (Plan.IsNormal()) Refresh();
        };

    private void ChangeTab()
    {
        enter_input.Active = IsDepositTab;
        enter_output.Active = !IsDepositTab;
        Type("");
    }

    private void Press(string digits)
    {
        long.TryParse(_inputMoney + digits, CultureInfo.InvariantCulture, out long amount);
        amount = Math.Min(amount, maxSafeValue);
        amount = IsDepositTab ? Math.Min(Math.Min(amount, haveValue), Math.Max(0, maxSafeValue - safeValue)) : Math.Min(amount, safeValue);
        Type(amount.ToString(CultureInfo.InvariantCulture));
    }

    private void Max() => Type((IsDepositTab
        ? Math.Min(haveValue, Math.Max(maxSafeValue - safeValue, 0))
        : Math.Min(safeValue, Math.Max(maxValue - haveValue, 0))).ToString(CultureInfo.InvariantCulture));

    private void Type(string text)
    {
        _inputMoney = text;
        RefreshText();
    }

    private void OnClickDeposit()
    {
        if (Amount == 0) Type("");
        else Send(new ToS_SAFEBOX { move = Now.Deposit, amount = Amount }, fxIn);
    }

    private void OnClickWithDraw()
    {
        if (Amount == 0)
        {
            Type("");
            PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("coin_cashback_0_setting_info"), useClose: true);
        }
        else if (currType == E_TYPE.Passbook)
        {
            Send(new ToS_WITHDRAW_RAKEBACK_COIN { amountWithdrawCoin = Amount }, fxOut);
        }
        else
        {
            Send(new ToS_SAFEBOX { move = Now.Withdraw, amount = Amount }, fxOut);
        }
    }

    private void Send<T>(IRequest<T> request, Emitter fx) where T : WebReply
    {
        SoundManager.GetInstance().PlaySFXAddressable("ETC_CLICK_SAFEBOX_SUBMIT");
        WebServerIO.GetInstance().Request(request, true).OnComplete += _ =>
        {
            fx.Burst(26);
            Type("");
            RefreshMoney();
        };
    }

    private void OnClickNotice()
    {
        string text = currType == E_TYPE.Passbook ? "coin_rakeback_caution" : "bank_caution";
        if (Plan.IsNormal()) PopBigCommon.Create("btn_infolist", text, "ok", "btn_purchase", second: GoShopMembership);
        else PopBigCommon.Create("btn_infolist", text);
    }

    private void GoShopMembership()
    {
        if (!Plan.IsNormal()) return;
        ProductPopupManager.GoShop(Consts.PRD_CATEGORY_MEMBERSHIP);
        Close();
    }

    private void RefreshText()
    {
        moveCoin.Text = Amount == 0 ? "0" : StringUtil.ParseMoney(Amount);
        bool book = currType == E_TYPE.Passbook;
        tfBoxCoin.Text = LocalizingManager.GetStr(book ? "safe_passbook_coin" : "safe_bonus");
        tfLimit.Text = book ? "" : $"{LocalizingManager.GetStr("bank_limit_info")}:{StringUtil.ParseMoney(maxSafeValue)}";
        passbook.Active = book;
    }

    private void RefreshMoney()
    {
        currCoin.Text = StringUtil.ParseMoney(haveValue);
        boxCoin.Text = StringUtil.ParseMoney(safeValue);
        passbook.Text = string.Create(CultureInfo.InvariantCulture, $"{LocalizingManager.GetStr("safe_passbook_limit_per")} : {Wallet.rakebackAccumRate}%");
    }

    private void Well(Label caption, Label amount, float y)
    {
        caption.Position = new(-200, y + 26);
        frame.Add(caption);
        frame.Add(new Sprite("well") { Size = new(300, 44), Position = new(-200, y - 12) });
        (amount.FontSize, amount.Weight, amount.Fit, amount.Size, amount.Position) = (23, Weight.ExtraBold, true, new(220, 36), new(-192, y - 12));
        frame.Add(amount);
    }

    private GameButton BuildKeys()
    {
        var keypad = frame.Add(new Node("keypad") { Position = new(212, 2) });
        GameButton Place(string name, string ramp, string text, float column, int row, Action press, int width = 1) => keypad.Add(new GameButton(ramp, text, new(width * (Key.X + Gap) - Gap, Key.Y), press)
        {
            Name = name,
            Position = new((column - 1.5f) * (Key.X + Gap), 56 - row * (Key.Y + Gap)),
        });
        for (int digit = 0; digit < 10; digit++)
        {
            string text = digit.ToString(CultureInfo.InvariantCulture);
            Place(text, "navy", text, digit == 0 ? 1 : (digit - 1) % 3, digit == 0 ? 3 : (digit - 1) / 3, () => Press(text), digit == 0 ? 3 : 1);
        }
        Place("reset", "steel", LocalizingManager.GetStr("safe_key_reset"), 3, 3, () => Type(""));
        Place("back", "steel", "←", 3, 2, () => Type(_inputMoney.Length > 0 ? _inputMoney[..^1] : ""));
        Place("max", "sky", LocalizingManager.GetStr("safe_key_max"), 3, 0, Max);
        return Place("moneyunit", "sky", "", 3, 1, () => Press(Now.Zeros));
    }

    private static Emitter Sparks(Vector2 place) => new("common/sparkle")
    {
        Name = "Fx_StorageMoneyInfo",
        Position = place,
        Life = (0.4f, 0.9f),
        Speed = (60, 240),
        Drag = 0.9f,
        StartScale = (0.15f, 0.5f),
        Additive = true,
        ScaleOverLife = Curve.Lines((0, 1), (1, 0)),
        Colors = [Ramp.Gold.Mid, Ramp.Gold.Tint],
    };
}
