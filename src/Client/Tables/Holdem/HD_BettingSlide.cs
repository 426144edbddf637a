/*
 * Lets the player pick an amount between a minimum and a maximum, in steps of the big blind.
 * SetData opens it with the limits and must come before any choice. A move of the slider goes
 * through AmountAt, the two step buttons through ByButton, and both end in Choose, which stores
 * cur_coin and redraws the text, the buttons and the chips. Confirming hands cur_coin to
 * freeBetAction; closing or going back calls OnCancel instead.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>
/// Chooses a free raise: a slider with a tower of chips that grows with the amount, and a button for one step up or down.
/// </summary>
public sealed class HD_BettingSlide : Node
{
    private const int Chips = 25, Marks = 2;
    private const float SliderWidth = 180, SliderX = 28;
    private const string Coin = "chip/coin-gold", TopCoin = Coin + "-1";

    private readonly Slider slider = new("well", "bar:gold", "knob", new(SliderWidth, 16)) { Name = "slide", Position = new(SliderX, 18) };
    private readonly Label tf_value = new()
    {
        Name = "tf_value", FontSize = 26, Weight = Weight.Black, Gradient = Ink.Money, Fit = true, Size = new(112, 36), Align = Align.Right,
    };

    private readonly List<Label> tf_list = [];
    private readonly List<Sprite> list_chip = [];
    private readonly SoundButton btn_plus, btn_minus;
    private long bet_min, bet_max, bet_bb;

    public HD_BettingSlide()
    {
        Name = "HD_BettingSlide";
        Active = false;
        Group = true;
        var raise = BetLook.Of(BettingType.HoldemFree);
        Add(new Sprite("panel") { Size = new(268, 190), Touchable = true });
        Add(new Label(LocalizingManager.GetStr("holdem_big_blind"))
        {
            Name = "tf_bigblind", FontSize = 12, Color = Ink.Second, Position = new(-19, -34),
        });
        btn_minus = Add(Step("btn_minus", "−", -1, -42));
        btn_plus = Add(Step("btn_plus", "+", 1, 4));
        Add(slider);
        var amount = Add(new Sprite("row") { Size = new(SliderWidth + 16, 44), Position = new(SliderX, 60) });
        amount.Add(new Label(raise.Name) { FontSize = 17, Weight = Weight.ExtraBold, Gradient = raise.Gradient })
            .Baseline(-88, 6, Align.Left);
        amount.Add(tf_value).X = 32;
        for (var i = 0; i < Marks; i++)
        {
            // The marks stand at equal parts of the slider, shifted 20 to the left: the middle one
            // at x 8, the one at its end at 98.
            var place = new Vector2(SliderX + SliderWidth * ((i + 1f) / Marks - 0.5f) - 20, -4);
            tf_list.Add(Add(new Label { FontSize = 13.5f, Color = Ink.Second, Fit = true, Size = new(76, 18), Position = place }));
        }
        Add(new SoundButton("close") { Name = "btn_close", Position = new(124, 86), Clicked = Cancel });
        var tower = Add(new Node("chips") { Position = new(-98, -66), Scale = new(0.9f) });
        tower.Add(new Sprite("common/ground") { Size = new(70, 40), Position = new(4, -8) });
        // One sprite more than Chips, since a full slider lights index 25 and an empty one still
        // shows chip 0.
        for (var i = 0; i <= Chips; i++) list_chip.Add(tower.Add(new Sprite(Coin) { Name = $"chip{i}", Y = i * 5 }));
        Add(new GameButton("gold", LocalizingManager.GetStr("ok"), new(88, 42), OnClickConfirm)
        {
            Name = "btn_confirm", Position = new(78, -66),
        });
        slider.Changed = SetCurrentPercent;
    }

    /// <summary>The player has decided; with what he puts in.</summary>
    public Action<long>? freeBetAction { get; set; }

    /// <summary>The player has put it away without a raise.</summary>
    public Action? OnCancel { get; set; }

    /// <summary>The chosen amount.</summary>
    public long cur_coin { get; private set; }

    /// <summary>Opens for a turn.</summary>
    public void SetData(long bet_min, long bet_max, long bet_bb)
    {
        this.bet_min = bet_min;
        this.bet_max = bet_max;
        // At least 1, because the rounding to multiples divides by it.
        this.bet_bb = Math.Max(bet_bb, 1);
        var quarter = (bet_max - bet_min) / Marks;
        for (var i = 0; i < Marks; i++)
        {
            // Rounded as AmountAt does it, so a mark names what the slider gives there. With 200
            // to 1000 and a step of 100, the middle is NextMultiple(600, 100) = 700; the last mark
            // is the exact maximum.
            var amount = i == Marks - 1 ? bet_max : Math.Min(NextMultiple(bet_min + quarter * (i + 1), this.bet_bb), bet_max);
            tf_list[i].Text = StringUtil.ParseMoney(amount);
        }
        // Reset before Choose, which reads the slider to build the tower.
        slider.Value = 0;
        Active = true;
        Choose(bet_min, sound: false);
    }

    /// <summary>The next multiple of a step above an amount, a whole step on when it is one itself.</summary>
    public static long NextMultiple(long amount, long step) => (amount / step + 1) * step;

    /// <summary>The next multiple below.</summary>
    public static long PreviousMultiple(long amount, long step) => amount % step == 0 ? amount - step : amount / step * step;

    /// <summary>What a place of the slider means.</summary>
    public static long AmountAt(float value, long min, long max, long step) =>
        value <= 0 ? min : value >= 1 ? max : Math.Clamp(NextMultiple(min + (long)(value * (max - min)), step), min, max);

    /// <summary>
    /// Goes to the next multiple, or to the maximum when a whole step would reach or pass it. With
    /// a step of 100 and a maximum of 1000, 250 becomes 300 and 900 becomes 1000.
    /// </summary>
    public void OnClickPlus() => ByButton(cur_coin + bet_bb < bet_max ? NextMultiple(cur_coin, bet_bb) : bet_max);

    /// <summary>
    /// The same downward: with a step of 100 and a minimum of 200, 950 becomes 900 and 300 becomes
    /// 200. The test keeps the multiple from falling below the minimum.
    /// </summary>
    public void OnClickMinus() => ByButton(cur_coin - bet_bb > bet_min ? PreviousMultiple(cur_coin, bet_bb) : bet_min);

    private SoundButton Step(string name, string text, int way, float x) => new("button:navy", text)
    {
        Name = name,
        Size = new(40, 40),
        Position = new(x, -66),
        Label = { FontSize = 26, Weight = Weight.Black },
        Clicked = way > 0 ? OnClickPlus : OnClickMinus,
    };

    private void SetCurrentPercent(float value) => Choose(AmountAt(value, bet_min, bet_max, bet_bb), sound: true);

    private void ByButton(long amount)
    {
        // Moves the knob to fit the amount; equal limits leave it at 0 instead of dividing by
        // zero. Choose follows with the exact amount, which a trip through the slider's fraction
        // would round.
        slider.Value = bet_max > bet_min ? (amount - bet_min) / (float)(bet_max - bet_min) : 0;
        Choose(amount, sound: true);
    }

    private void Choose(long amount, bool sound)
    {
        cur_coin = amount;
        tf_value.Text = StringUtil.ParseMoney(amount);
        btn_plus.Enabled = amount < bet_max;
        btn_minus.Enabled = amount > bet_min;
        // The index of the top chip: a slider at 0.5 gives 12, so chips 0 to 12 show.
        var lit = (int)(slider.Value * Chips);
        for (var i = 0; i <= Chips; i++)
        {
            // Set before the skip below, because a chip that stays visible may gain or lose its
            // place on top.
            list_chip[i].Picture = i == lit ? TopCoin : Coin;
            // Chips that already stand right are passed over, so the sound belongs to those that
            // appear or vanish.
            if (list_chip[i].Active == i <= lit) continue;
            list_chip[i].Active = i <= lit;
            if (sound) SoundManager.GetInstance().PlaySFXAddressable("Chip_holdem_free");
        }
    }

    private void OnClickConfirm()
    {
        // Hidden before the call, so a handler that opens it again with SetData leaves it open.
        Active = false;
        freeBetAction?.Invoke(cur_coin);
    }

    private void Cancel()
    {
        Active = false;
        OnCancel?.Invoke();
    }

    /// <summary>
    /// Undoes the registration in OnShow, so the back action does not reach a hidden chooser.
    /// </summary>
    protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);

    protected override void OnShow()
    {
        BackManager.GetInstance().AddEvent(this, Cancel);
        // Tweens left from an earlier opening would work against the values set here.
        CancelTweens();
        Scale = new Vector2(0.92f);
        Alpha = 0;
        ScaleTo(1, 0.22).With(Ease.OutBack);
        FadeTo(1, 0.12);
    }
}
