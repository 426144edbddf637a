/*
 * Moves chips or coins between the player's purse and the safe, or pays coins out of the passbook.
 * SetType picks the row of Modes that supplies captions, balances, limits and request names, and
 * the other methods read that row through Now. Keypad and keyboard both feed _inputMoney, which is
 * cut to the limits as digits come in. The open tab decides which of two submit buttons shows, and
 * that button sends the amount through Send. Balances are read from the wallet whenever they are
 * needed, so a change of the wallet only has to redraw them.
 */
using System.Globalization;
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The safe box: chips or coins go in and out by a keypad. As a passbook it pays out coins won back by playing.</summary>
[Popup("pop_safebox")]
public sealed class PopSafebox : PopupBase, IQuickSelect
{
    /// <summary>
    /// The order counts: the value is the index into Modes, and QuickSelect takes it as a number.
    /// </summary>
    public enum E_TYPE { Chip, Coin, Passbook }

    /// <summary>What differs between the three.</summary>
    private sealed record Mode(string Title, string Icon, string Have, string Unit, string Zeros, string Deposit, string Withdraw,
        Func<PlayerData, long> HaveValue, Func<PlayerData, long> SafeValue,
        Func<PlayerData, long> MaxValue, Func<PlayerData, long> MaxSafeValue);

    /// <summary>
    /// One row for each E_TYPE, in the same order. Zeros is what the unit key appends: "3" and then
    /// "0000" gives 30000. The passbook names no moves, because its deposit tab is hidden and its
    /// withdrawal is a request of its own. Its content also serves as its own limit, so nothing
    /// typed is cut below what it holds.
    /// </summary>
    private static readonly Mode[] Modes =
    [
        new("safe_chip", "icon/chip", "safe_have_chip", "억", "00000000", "CHIP_TO_SAFE", "CHIP_TO_GAME", wallet => wallet.chip,
            wallet => wallet.chipSafe, wallet => wallet.chipMax, wallet => wallet.chipMaxSafe),
        new("safe_coin", "icon/coin", "safe_have_coin", "만", "0000", "COIN_TO_SAFE", "COIN_TO_GAME", wallet => wallet.coin,
            wallet => wallet.coinSafe, wallet => wallet.coinMax, wallet => wallet.coinMaxSafe),
        new("safe_passbook", "icon/coin", "safe_have_coin", "만", "0000", "", "", wallet => wallet.coin,
            wallet => wallet.rakeback, wallet => wallet.coinMax, wallet => wallet.rakeback),
    ];

    /// <summary>
    /// Two tabs share TabsWidth at 172 each; a tab that stands alone takes all 344.
    /// </summary>
    private const float Gap = 5, Left = -196, TabsWidth = 344;

    /// <summary>
    /// The size of a single key; wider keys and the distances between keys are worked out from it
    /// and Gap.
    /// </summary>
    private static readonly Vector2 Key = new(84, 60);

    // By the grade of membership.
    private static readonly string[] dicSpriteSafe = ["img_safe", "img_safe_gold", "img_safe_premium"];
    /// <summary>
    /// Like the list above it, indexed by the number of Plan.membership, so both need an entry for
    /// each grade in the same order.
    /// </summary>
    private static readonly string[] dicSpritePassbook = ["img_passbook_normal", "img_passbook_gold", "img_passbook_premium"];

    private readonly PopupFrame frame;
    private readonly PageTabs tabs = new(TabsWidth / 2) { Position = new(36, 178) };
    private readonly PageTab tab1, tab2;
    private readonly Sprite currIcon = new() { Size = new(40, 40), Position = new(-338, -218) };
    private readonly Sprite boxIcon = new() { Name = "icon", Position = new(Left, 100) };
    private readonly Label currName = new(), currCoin = new() { Name = "coin" };
    private readonly Label tfBoxCoin = new() { Name = "tfBoxCoin" }, boxCoin = new() { Name = "boxCoin" };
    private readonly Label tfLimit = new Label { Name = "tfLimit", FontSize = 15, Color = Ink.Second }.Column(131, 260, Align.Right);
    private readonly Label passbook = new() { Name = "passbook", FontSize = 17, Color = Ramp.Jade.Tint, Position = new(Left, -114) };
    private readonly Node limit = new("limit") { Position = new(Left, -124) };
    private readonly ProgressBar filled = new("track", "bar:sky", new(320, 10)) { Y = 20 };
    private readonly Label moveCoin = new() { Name = "value", FontSize = 26, Weight = Weight.ExtraBold, Gradient = Ink.Money, Fit = true };
    /// <summary>
    /// moneyunit is kept because SetType changes its label. The two enter buttons share one place,
    /// and ChangeTab shows one of them at a time.
    /// </summary>
    private readonly GameButton moneyunit, enter_input, enter_output;
    private readonly Emitter fxIn, fxOut;
    private E_TYPE currType;
    /// <summary>
    /// The digits as typed, without separators. Empty means that nothing was entered, which Amount
    /// reads as 0.
    /// </summary>
    private string _inputMoney = "";
    /// <summary>
    /// The wait for the end of the membership, kept so that the next showing can stop it.
    /// </summary>
    private Routine? expiry;

    public PopSafebox()
    {
        frame = Body.Add(new PopupFrame(new(800, 540), "", Close));
        frame.Add(new SoundButton("icon/info")
        {
            Name = "btnNotice", Size = new(32, 32), TouchMargin = 8, Position = new(-368, 243), Clicked = OnClickNotice,
        });
        // On the left lies the money, in the safe and outside.
        frame.Add(new Sprite("shop/img_slot_deco") { Position = boxIcon.Position, Size = new(300, 220), Alpha = 0.6f });
        Well(tfBoxCoin, boxCoin, -66);
        Well(currName, currCoin, -218);
        limit.Add(new Label(LocalizingManager.GetStr("safe_limit")) { FontSize = 15, Color = Ink.Second }.Column(160, 60, Align.Right));
        limit.Children.Add([filled, tfLimit]);
        frame.Children.Add([boxIcon, currIcon, limit, passbook]);
        // One effect lies over the safe for deposits, the other over the player's own money for
        // withdrawals.
        fxIn = frame.Add(Sparks(boxIcon.Position));
        fxOut = frame.Add(Sparks(new(Left, -218)));
        // On the right the player says how much.
        frame.Add(tabs);
        // The tabs carry empty nodes because both use the same keypad and amount; only the limits
        // and the submit button differ.
        tab1 = tabs.Tab(LocalizingManager.GetStr("safe_deposit"), new Node());
        tab2 = tabs.Tab(LocalizingManager.GetStr("safe_withdraw"), new Node());
        tabs.Changed = _ => ChangeTab();
        frame.Add(new Sprite("input") { Size = new(352, 52), Position = new(212, 122) });
        frame.Add(moveCoin).Position = new(212, 122);
        moveCoin.Size = new(320, 44);
        moneyunit = BuildKeys();
        enter_input = frame.Add(new GameButton("gold", LocalizingManager.GetStr("safe_deposit"), new(352, 56), OnClickDeposit)
        {
            Name = "enter_input", Position = new(212, -218),
        });
        enter_output = frame.Add(new GameButton("gold", LocalizingManager.GetStr("safe_withdraw"), new(352, 56), OnClickWithDraw)
        {
            Name = "enter_output", Position = new(212, -218), Guard = 1,
        });
        // ChangeTab sets both submit buttons, so a tab is chosen only once they exist.
        tabs.Index = 0;
        // Only the balances are redrawn when the wallet changes, so an amount half typed stays.
        Listen(Wallet.OnChangeData, RefreshMoney);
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

    /// <summary>
    /// Text that is empty or no number counts as 0, which the submit handlers treat as nothing
    /// entered.
    /// </summary>
    private long Amount => long.TryParse(_inputMoney, CultureInfo.InvariantCulture, out var amount) ? amount : 0;

    /// <summary>Opens it for one kind of money.</summary>
    public static PopSafebox Open(E_TYPE type)
    {
        var popup = PopupManager.GetInstance().Open<PopSafebox>();
        // The type is set after opening; until then currType has its default, Chip, or what was
        // set before.
        popup.SetType(type);
        SoundManager.GetInstance().PlaySFXAddressable("ETC_CLICK_SAFEBOX");
        return popup;
    }

    /// <summary>
    /// The choice must be the number of an E_TYPE, such as "1" for Coin; int.Parse throws on other
    /// text.
    /// </summary>
    public void QuickSelect(string choice) => SetType((E_TYPE)int.Parse(choice, CultureInfo.InvariantCulture));

    /// <summary>Changes what kind of money it holds.</summary>
    public void SetType(E_TYPE value)
    {
        // This comes first, since Now and all that is read through it depend on it.
        currType = value;
        frame.Caption = LocalizingManager.GetStr(Now.Title);
        currIcon.Picture = Now.Icon;
        currName.Text = LocalizingManager.GetStr(Now.Have);
        moneyunit.Label.Text = Now.Unit;
        // IsDepositTab looks at tab1.Active too, so hiding the tab makes the passbook withdraw
        // only. The width must be set before Lay places the tabs.
        tab1.Active = value != E_TYPE.Passbook;
        tabs.TabWidth = tab1.Active ? TabsWidth / 2 : TabsWidth;
        tabs.Lay();
        tabs.Index = tab1.Active ? 0 : 1;
        // Called outright, so that the buttons fit the new type even if the tab index stays the
        // same.
        ChangeTab();
        Refresh();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Refresh();
        // Without this, a second showing would leave the earlier wait running beside the new one.
        expiry?.Stop();
        // When the membership ends while the box is open, its picture has to fall back to the
        // normal grade. Refresh also empties the amount typed so far.
        expiry = Plan.RefreshAt(this, Plan.DateTime_membershipEnd, () =>
        {
            if (Plan.IsNormal()) Refresh();
        });
    }

    protected override void OnFrame()
    {
        // Keys typed while something else is in front must not change the amount here.
        if (!InFront) return;
        // Typed digits take the same way as the keypad's, so the same limits hold for them.
        foreach (var digit in App.Keyboard.Typed)
            if (char.IsAsciiDigit(digit)) ChangeInputValue(digit.ToString());
        if (App.Keyboard.WentDown(Engine.Key.Backspace)) TakeBack();
    }

    /// <summary>
    /// Presses the submit button that is showing, so confirming goes through the same click
    /// handler.
    /// </summary>
    protected override void OnAcknowledge() => (IsDepositTab ? enter_input : enter_output).PressAndRelease();

    private void Refresh()
    {
        _inputMoney = "";
        RefreshMoney();
        RefreshText();
        boxIcon.Picture = "shop/" + (currType == E_TYPE.Passbook ? dicSpritePassbook : dicSpriteSafe)[(int)Plan.membership];
    }

    /// <summary>
    /// An amount cut to the limits of one tab need not fit the other, so changing tabs empties it.
    /// </summary>
    private void ChangeTab()
    {
        enter_input.Active = IsDepositTab;
        enter_output.Active = !IsDepositTab;
        Type("");
    }

    /// <summary>
    /// Appends digits and cuts the result to what can be moved. With 500 in hand and 900 of 1000 in
    /// the safe, typing 250 for a deposit gives 100, the room that is left. Parsing and writing
    /// back also drops leading zeros: "0" and then "5" becomes "5".
    /// </summary>
    private void ChangeInputValue(string digits)
    {
        // More digits than a number holds are more than any limit.
        if (!long.TryParse(_inputMoney + digits, CultureInfo.InvariantCulture, out var amount)) amount = long.MaxValue;
        amount = Math.Min(amount, maxSafeValue);
        // A deposit is bound by the money in hand and the room in the safe, a withdrawal by what
        // the safe holds. Max(0, ...) keeps the room from going negative when the safe is over its
        // limit.
        amount = IsDepositTab ? Math.Min(Math.Min(amount, haveValue), Math.Max(0, maxSafeValue - safeValue)) : Math.Min(amount, safeValue);
        Type(amount.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// The most that can be moved without passing the limit of the receiving side. With 700 in the
    /// safe and 900 of 1000 in hand, a withdrawal gives 100; when the receiving side is full it
    /// gives 0.
    /// </summary>
    private void Max() => Type((IsDepositTab
        ? Math.Min(haveValue, Math.Max(maxSafeValue - safeValue, 0))
        : Math.Min(safeValue, Math.Max(maxValue - haveValue, 0))).ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Sets the amount without checking it, so callers pass text that is already within the limits
    /// or empty.
    /// </summary>
    private void Type(string text)
    {
        _inputMoney = text;
        RefreshText();
    }

    /// <summary>
    /// Dropping the last digit only makes the amount smaller, so no limit is checked again. On
    /// empty input it stays empty.
    /// </summary>
    private void TakeBack() => Type(_inputMoney.Length > 0 ? _inputMoney[..^1] : "");

    private void OnClickDeposit()
    {
        if (Amount == 0) Type("");
        else Send(new ToS_SAFEBOX { move = Now.Deposit, amount = Amount }, fxIn);
    }

    private void OnClickWithDraw()
    {
        // Nothing is sent for zero; the player gets a message instead.
        if (Amount == 0)
        {
            Type("");
            PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("coin_cashback_0_setting_info"), useClose: true);
        }
        else if (currType == E_TYPE.Passbook)
        {
            // The passbook's row has no move name, so it uses its own request with just the
            // amount.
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
        // Both go off first, so that the chosen one is switched on anew even if it was still
        // active from the last time.
        fxIn.Active = fxOut.Active = false;
        fx.Active = true;
        // The request already carries its amount, so clearing the input on the reply cannot alter
        // it. The balances are then redrawn from the wallet.
        WebServerIO.GetInstance().Request(request, true).OnComplete += _ =>
        {
            Type("");
            RefreshMoney();
        };
    }

    private void OnClickNotice()
    {
        var text = currType == E_TYPE.Passbook ? "coin_rakeback_caution" : "bank_caution";
        // Only a player without a paid grade is offered the way to the membership shop.
        if (Plan.IsNormal()) PopBigCommon.Create("btn_infolist", text, "ok", "btn_purchase", second: GoShopMembership);
        else PopBigCommon.Create("btn_infolist", text);
    }

    private void GoShopMembership()
    {
        // The grade may have changed while the notice was open, so it is checked again before
        // leaving.
        if (!Plan.IsNormal()) return;
        ProductPopupManager.GoMembership();
        Close();
    }

    private void RefreshText()
    {
        moveCoin.Text = Amount == 0 ? "0" : StringUtil.ParseMoney(Amount);
        var book = currType == E_TYPE.Passbook;
        tfBoxCoin.Text = LocalizingManager.GetStr(book ? "safe_passbook_coin" : "bank_limit_info");
        tfLimit.Text = book ? "" : $"{LocalizingManager.GetStr("bank_limit_info")}:{StringUtil.ParseMoney(maxSafeValue)}";
        passbook.Active = book;
        limit.Active = !book;
    }

    private void RefreshMoney()
    {
        currCoin.Text = StringUtil.ParseMoney(haveValue);
        boxCoin.Text = StringUtil.ParseMoney(safeValue);
        // The 1f makes this a floating-point division and keeps the divisor from being zero: 250
        // of 1000 fills 0.25, an empty limit with nothing in it fills 0.
        filled.Value = Math.Min(1, safeValue / Math.Max(1f, maxSafeValue));
        passbook.Text = string.Create(CultureInfo.InvariantCulture,
            $"{LocalizingManager.GetStr("safe_passbook_limit_per")} : {Wallet.rakebackAccumRate}%");
    }

    /// <summary>
    /// Builds one row with its caption at the left and its amount at the right. The font sizes are
    /// set before Column is called, because Column takes the label's height from them.
    /// </summary>
    private void Well(Label caption, Label amount, float y)
    {
        caption.FontSize = 16;
        caption.Weight = Weight.Bold;
        caption.Color = Ink.Second;
        caption.Y = 40;
        amount.FontSize = 25;
        amount.Weight = Weight.ExtraBold;
        amount.Gradient = Ink.Money;
        var well = frame.Add(new Sprite("well") { Size = new(330, 50), Position = new(Left, y) });
        well.Children.Add([caption.Column(-156, 200, Align.Left), amount.Column(144, 250, Align.Right)]);
    }

    /// <summary>
    /// Lays out four columns by four rows: digits in the first three, commands in the last. Returns
    /// the unit key, whose label depends on the type.
    /// </summary>
    private GameButton BuildKeys()
    {
        var keypad = frame.Add(new Node("keypad") { Position = new(212, 2) });
        // Column 1.5 is the middle of the pad, so column 0 lies at -133.5. A key of width 3 also
        // covers the two gaps inside it: 3 * 89 - 5 = 262.
        GameButton Place(string name, string ramp, string text, float column, int row, Action press, int width = 1) =>
            keypad.Add(new GameButton(ramp, text, new(width * (Key.X + Gap) - Gap, Key.Y), press)
            {
                Name = name, Position = new((column - 1.5f) * (Key.X + Gap), 56 - row * (Key.Y + Gap)),
            });
        for (var digit = 0; digit < 10; digit++)
        {
            // A copy for each round, since the loop variable is shared by all the lambdas and
            // would be 10 by the time a key is pressed.
            var text = digit.ToString(CultureInfo.InvariantCulture);
            // 7 lands in column 0, row 2. 0 is centred on column 1 in the last row and spans three
            // columns.
            Place(text, "navy", text, digit == 0 ? 1 : (digit - 1) % 3, digit == 0 ? 3 : (digit - 1) / 3,
                () => ChangeInputValue(text), digit == 0 ? 3 : 1);
        }
        Place("reset", "steel", LocalizingManager.GetStr("safe_key_reset"), 3, 3, () => Type(""));
        Place("back", "steel", "←", 3, 2, TakeBack);
        Place("max", "sky", LocalizingManager.GetStr("safe_key_max"), 3, 0, Max);
        // Zeros is looked up at the press, so the key follows later changes of type.
        return Place("moneyunit", "sky", "", 3, 1, () => ChangeInputValue(Now.Zeros));
    }

    private static Emitter Sparks(Vector2 place)
    {
        var sparks = Sparkles.Burst(40, 130);
        sparks.Name = "Fx_StorageMoneyInfo";
        sparks.Position = place;
        sparks.Area = new(160, 30);
        sparks.Active = false;
        return sparks;
    }
}
