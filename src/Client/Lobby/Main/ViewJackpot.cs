/*
 * Shows the pot as a row of digit flaps and, beside it or in its place, a running line of winners.
 * The displays share one JackpotPot service: SetPotMoney and AddNotice raise its signals, and a
 * display answers with CountUp or AddToQueue. Amounts pass through Show, which calls Lay when the
 * number of digits changes; notices wait in list_msg until the scroller reports its end to
 * NextNotice. Fit has to give a width before the first Show, because Lay derives the places from
 * Size.
 */
using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Lobby;

/// <summary>The jackpot: what lies in it, digit by digit, and who has won lately.</summary>
public sealed class ViewJackpot : Button
{
    /// <summary>
    /// The private DataToString fills it in this order: game, names, chips.
    /// </summary>
    private const string MSG_POT = "{0}에서 {1} {2} 배드빗 잭팟 당첨";

    /// <summary>Names every channel that pays a jackpot.</summary>
    public const string MSG_HELP = "7포커(마카오·라스베가스·홍콩)는 포카드 이상,\n바둑이(마카오·라스베가스)는 써드 이상으로\n패배 시 배드빗 잭팟에 당첨됩니다.";

    private const double CountTime = 0.5;
    private const int MostDigits = 15;
    private const float FirstDigit = 158, DigitStep = 30, CommaWidth = 8, LeastNotice = 160;

    /// <summary>
    /// Made once, because a count-up writes digits at each step of its tween.
    /// </summary>
    private static readonly string[] Digits = [.. Enumerable.Range(0, 10).Select(digit => digit.ToString(CultureInfo.InvariantCulture))];

    private readonly Sprite plate = new("jackpot") { Border = new(24) };
    private readonly Node tf = new("tf");
    /// <summary>
    /// From left to right; Lay switches on the first shownDigits of them, so index 0 is the leading
    /// digit.
    /// </summary>
    private readonly List<(Node Flap, Label Digit, Label Comma)> flaps = [];
    private readonly Node notices = new("notices");
    private readonly Sprite divider = new(Pictures.White) { Size = new(1.5f, 30), Alpha = 0.2f };
    private readonly Label tf_help = new(MSG_HELP)
    {
        Name = "tf_help", FontSize = 12.5f, Color = Ramp.Ruby.Tint, Align = Align.Left, Pivot = new(0, 0.5f), Fit = true,
    };
    private readonly List<string> list_msg = [];
    private readonly JackpotPot pot = App.Current.Service<JackpotPot>();
    private UILabelScroll scroller = new(new(LeastNotice, 40));
    /// <summary>
    /// At -1 it equals no real amount, so the next Show writes its digits.
    /// </summary>
    private long shown = -1;
    /// <summary>
    /// At 0 the next Show lays the row out again, even for the same amount.
    /// </summary>
    private int shownDigits;
    private bool beside;

    public ViewJackpot()
        : base("")
    {
        Name = "btn_jackpot";
        Add(plate);
        Add(tf);
        Add(notices);
        tf.Add(new Sprite("common/ground") { Size = new(44, 12) }.Middle(36.9f, 45.9f));
        tf.Add(new Sprite("icon/crown") { Size = new(44, 44) }.Corner(14, 5));
        tf.Add(new Label(LocalizingManager.GetStr("jackpot"))
        {
            FontSize = 30, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink,
        }.Baseline(66, 37.5f, Align.Left));
        for (var i = 0; i < MostDigits; i++)
        {
            var flap = tf.Add(new Node("digit") { Active = false });
            flap.Add(new Sprite("lobby/flap")).Corner(0, 0);
            var digit = flap.Add(new Label { FontSize = 28, Weight = Weight.ExtraBold, Gradient = Ink.Money }).Baseline(13.5f, 28.5f);
            var comma = flap.Add(new Label(",")
            {
                FontSize = 26, Weight = Weight.ExtraBold, Color = Color.Hex("#FFD35A"), Shadow = Color.Hex("#2A0010").WithAlpha(0.6f),
            }).Baseline(33, 29.5f);
            flaps.Add((flap, digit, comma));
        }
        notices.Add(divider);
        notices.Add(scroller);
        notices.Add(tf_help);
        Listen(pot.OnChangeMoney, CountUp);
        Listen(pot.OnAddNotice, AddToQueue);
    }

    /// <summary>Tells all displays what lies in the pot.</summary>
    public static void SetPotMoney(long money)
    {
        var pot = App.Current.Service<JackpotPot>();
        pot.money = money;
        pot.OnChangeMoney.Raise();
        // Comes last, because CountUp reads money_prev during the raise as the amount to start
        // from.
        pot.money_prev = money;
    }

    /// <summary>Tells all displays of a winner.</summary>
    public static void AddNotice(string text) => App.Current.Service<JackpotPot>().OnAddNotice.Raise(text);

    public static string DataToString(JackpotInfo info) => DataToString((int)info.GameType, info.WinNicks, info.SecNicks, info.Chip);

    public static string DataToString(P_Jackpot info) => DataToString(info.gameType, info.winNicks, info.secNicks, info.chip);

    /// <summary>Fits the bar into some width.</summary>
    public void Fit(float width)
    {
        Size = new(width, 54);
        plate.Size = Size;
        tf.Position = notices.Position = new(-width / 2, 27);
        shownDigits = 0;
        // Before the first amount shown is -1, and Digits has no entry for a negative remainder.
        Show(Math.Max(shown, 0));
    }

    protected override void OnShow()
    {
        shown = -1;
        Show(pot.money);
        // Show reaches ShowNotice only through Lay, which is skipped while the number of digits
        // stays the same.
        ShowNotice();
    }

    protected override void OnHide()
    {
        base.OnHide();
        list_msg.Clear();
        tf.CancelTweens();
    }

    private static string DataToString(int gameType, string? winNicks, string? secNicks, long chip)
    {
        // Both lists become one: "A,B" and "C" give three quoted names.
        var names = $"{winNicks},{secNicks}".Split(',').Select(name => $"\"{name}\"님");
        return string.Format(CultureInfo.InvariantCulture, MSG_POT, StringUtil.ParseGameType(gameType), string.Join(", ", names),
            StringUtil.ParseMoney(chip, Consts.ASSET_TYPE_CHIP));
    }

    // After a win the pot is smaller: it then counts from a little below, never down.
    private void CountUp()
    {
        // From 1,000,000 down to 500,000 the count starts at 495,000; a pot that grew starts at
        // its previous amount.
        long to = pot.money, from = to < pot.money_prev ? to - (long)(to * 0.01f) : pot.money_prev;
        tf.CancelTweens();
        Show(from);
        // A float holds about seven digits, too few for a large pot, so the product is taken in
        // double; at share 1 the sum is the new amount.
        if (from != to) tf.Animate(CountTime, share => Show(from + (long)((to - from) * (double)share)));
    }

    private void Show(long money)
    {
        if (money == shown && shownDigits > 0) return;
        shown = money;
        var count = 1;
        // 1234 can be divided three times before it falls below 10, which makes four digits.
        for (var rest = money; rest >= 10 && count < MostDigits; rest /= 10) count++;
        if (count != shownDigits) Lay(count);
        // Filled from the right, as the remainder gives the last digit first: 1234 writes 4, 3, 2,
        // 1.
        for (var i = count - 1; i >= 0; i--, money /= 10) flaps[i].Digit.Text = Digits[money % 10];
    }

    private void Lay(int count)
    {
        shownDigits = count;
        var x = FirstDigit;
        for (var i = 0; i < MostDigits; i++)
        {
            var (flap, _, comma) = flaps[i];
            flap.Active = i < count;
            if (i >= count) continue;
            flap.Corner(x, 8.5f);
            // A comma follows where a multiple of three digits remains: of seven digits, those at
            // index 0 and 3 carry one, as in 1,234,567.
            comma.Active = i < count - 1 && (count - 1 - i) % 3 == 0;
            x += DigitStep + (comma.Active ? CommaWidth : 0);
        }
        // A huge pot in a narrow window gets smaller.
        tf.Scale = new(Math.Min(1, (Size.X - 12) / x));
        x += 24;
        // Seven digits with two commas end at 384, so x is 408 here and the notices fit beside
        // them from a width of 602.
        beside = Size.X - x - 34 >= LeastNotice;
        divider.Active = beside;
        divider.Middle(x, 27);
        if (!beside) x = 40;
        // The scroller takes its width when it is made, so a new layout needs a new one;
        // ShowNotice below hands it the notice at the head of the list again.
        scroller.Destroy();
        scroller = notices.Add(new UILabelScroll(new(Math.Max(LeastNotice, Size.X - x - 34), 40))
        {
            Name = "scroller", OnComplete = NextNotice, tf = { FontSize = 15, Weight = Weight.Bold, Markup = false },
        });
        scroller.Corner(x + 16, 7);
        tf_help.Size = new(scroller.Size.X, 46);
        tf_help.Position = new(x + 16, -27);
        ShowNotice();
    }

    // The server repeats its latest winners with every heartbeat.
    private void AddToQueue(string text)
    {
        // Only the first entry starts the scroller; later ones wait for NextNotice, or they would
        // cut off the running text.
        if (list_msg.SafeAdd(text) && list_msg.Count == 1) ShowNotice();
    }

    private void NextNotice()
    {
        // The running text stays at index 0 until it has ended.
        if (list_msg.Count > 0) list_msg.RemoveAt(0);
        ShowNotice();
    }

    // Where there is no room beside the pot, winners run in its place.
    private void ShowNotice()
    {
        var any = list_msg.Count > 0;
        scroller.Active = any;
        tf.Active = beside || !any;
        tf_help.Active = beside && !any;
        // Fit can lay the bar out before it is on stage; OnShow then calls this again.
        if (any && scroller.OnStage) scroller.SetText(list_msg[0]);
    }
}
