/*
 * Picks an amount by the height of a chip that is dragged along a tower. SetData opens it with the
 * limits and puts the drag chip at the foot. A drag runs from BigBlindDrag.Drag through the stored
 * action to SetDrag, which keeps cur_coin and lights the tower; the buttons go the other way,
 * setting the amount first and then moving the chip to the tower's top. OnClickConfirm passes
 * cur_coin to freeBetAction.
 */
using System.Globalization;
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>Chooses a free raise by pulling a tower of chips up. The table offers <see cref="HD_BettingSlide"/> in its place.</summary>
public sealed class HD_BigBlind : Node
{
    private const int Chips = 23, Steps = 25;
    private const float TowerX = -60;

    private readonly BigBlindDrag drag = new() { X = TowerX };
    private readonly List<Node> list_chip = [];
    private readonly Label tf_curcoin = new() { Name = "tf_value", FontSize = 26, Weight = Weight.Black, Gradient = Ink.Money, Y = 226 };
    private readonly Label[] marks = new Label[4];
    private long bet_min, bet_max, bb;

    public HD_BigBlind()
    {
        Name = "HD_BigBlind";
        Active = false;
        Add(new Sprite("panel") { Size = new(280, 530), Touchable = true });
        Add(new Sprite("chip/gold") { Name = "chip0", Position = new(TowerX, BigBlindDrag.MinY) });
        // Added from the bottom up, 325 / 25 = 13 apart; ByButton relies on this order to find the
        // top.
        for (var i = 1; i <= Chips; i++) list_chip.Add(Add(new Sprite("chip/gold") { Position = new(TowerX, HeightAt(i, Steps)) }));
        for (var i = 0; i < marks.Length; i++) marks[i] = Add(new Label { Color = Ink.Second, Position = new(60, HeightAt(i + 1, 4)) });
        Children.Add([drag, tf_curcoin, Step("btn_minus", "−", -100, OnClickMinus), Step("btn_plus", "+", -46, OnClickPlus)]);
        Add(new Label(LocalizingManager.GetStr("holdem_big_blind")) { FontSize = 13, Color = Ink.Second, Position = new(-73, -188) });
        Add(new GameButton("gold", LocalizingManager.GetStr("ok"), new(120, 46), OnClickConfirm)).Position = new(62, -222);
    }

    /// <summary>The player has decided; with what he puts in.</summary>
    public Action<long>? freeBetAction { get; set; }

    public long cur_coin { get; private set; }

    /// <summary>Opens for a turn.</summary>
    public void SetData(long min, long max, long bb)
    {
        bet_min = min;
        bet_max = max;
        this.bb = bb;
        Active = true;
        drag.SetData(min, max, bb, SetDrag);
        var mid = (min + max) / 2;
        // The amounts at the quarters of the height: limits of 200 and 5200 give 1450, 2700, 3950
        // and 5200.
        long[] amounts = [(min + mid) / 2, mid, (max + mid) / 2, max];
        foreach (var (mark, amount) in marks.Zip(amounts)) mark.Text = StringUtil.ParseMoney(amount);
        // Clears the tower and sets cur_coin, so confirming at once bets the minimum.
        SetDrag(min);
        tf_curcoin.Text = StringUtil.ParseMoney(min);
    }

    /// <summary>
    /// Adds a step to the amount as it is, without rounding to a multiple: 250 with a step of 100
    /// becomes 350, or the maximum if that is lower.
    /// </summary>
    public void OnClickPlus() => ByButton(Math.Min(cur_coin + bb, bet_max));

    public void OnClickMinus() => ByButton(Math.Max(cur_coin - bb, bet_min));

    public void OnClickConfirm()
    {
        freeBetAction?.Invoke(cur_coin);
        Active = false;
    }

    /// <summary>
    /// The cast keeps the fraction: part 2 of 4 is 0.5, at height 17.5.
    /// </summary>
    private static float HeightAt(int part, int parts) => float.Lerp(BigBlindDrag.MinY, BigBlindDrag.MaxY, part / (float)parts);

    private static SoundButton Step(string name, string text, float x, Action step) =>
        new("button:navy", text) { Name = name, Size = new(46, 42), Position = new(x, -222), Clicked = step, Held = step };

    private void SetDrag(long amount)
    {
        cur_coin = amount;
        tf_curcoin.Text = amount.ToString(CultureInfo.InvariantCulture);
        // The last chip to light, or -1 for none at the minimum. With 200 to 5200 a chip is worth
        // 5000 / 25 = 200, so 1200 gives 5 and lights six chips. A range below 25 would make the
        // divisor 0, hence the 1.
        var highest = amount > bet_min ? (amount - bet_min) / Math.Max(1, (bet_max - bet_min) / Steps) : -1;
        for (var i = 0; i < Chips; i++) list_chip[i].Active = i <= highest;
    }

    private void ByButton(long amount)
    {
        SetDrag(amount);
        // SetChipPos moves the chip without calling the drag action, so the amount from the button
        // stays as it is. With no chip lit it returns to the foot.
        drag.SetChipPos(list_chip.FindLast(chip => chip.Active)?.Y ?? BigBlindDrag.MinY);
    }
}

/// <summary>The top chip of the tower of <see cref="HD_BigBlind"/>; the tower below it takes the finger too.</summary>
public sealed class BigBlindDrag : Sprite, IDraggable
{
    public const float MinY = -145, MaxY = 180;

    private long bet_min, real_max, bb;
    private Action<long>? dragAction;

    public BigBlindDrag()
        : base("chip/gold-1")
    {
        Name = "drag";
        Touchable = true;
    }

    protected override bool Answers => true;

    /// <summary>
    /// Relative to the chip, so the lower edge moves against Y and stays 30 below the foot of the
    /// tower at whatever height the chip is.
    /// </summary>
    public override Box TouchArea => new(new(-70, MinY - Y - 30), new(70, 30));

    public void SetData(long min, long max, long bb, Action<long> action)
    {
        bet_min = min;
        real_max = max;
        // At least 1, because Drag divides by it.
        this.bb = Math.Max(bb, 1);
        dragAction = action;
        Y = MinY;
    }

    public void SetChipPos(float height) => Y = Math.Clamp(height, MinY, MaxY);

    public bool DragBegin(Vector2 at, Vector2 direction) => true;

    public void Drag(Vector2 at, Vector2 delta)
    {
        SetChipPos(Y + delta.Y);
        var percent = (Y - MinY) / (MaxY - MinY) * 100;
        // The part of the range that the height stands for: halfway up 200 to 5200, it is 50 * 50
        // = 2500.
        var more = (long)(percent * ((real_max - bet_min) / 100));
        // Whole steps are counted from the minimum: with a step of 200, 2500 becomes 2400 and the
        // amount 2600. The top gives the exact maximum, which rounding down could miss; the clamp
        // in SetChipPos lets Y reach MaxY exactly.
        dragAction?.Invoke(Y >= MaxY ? real_max : bet_min + more / bb * bb);
    }

    public void DragEnd(Vector2 at)
    {
    }
}
