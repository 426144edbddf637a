/*
 * Shows how many free chip and coin refills are left today. Display writes both counts from the
 * player data, with a prefix that chooses between those left and the most there are. While the
 * card is open past midnight, a timer started in OnShow switches to the full counts.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The free refills that are left today; they are full again at midnight.</summary>
public sealed class UIProfileRefillCount : ProfileCard
{
    private const float Width0 = 208;

    private readonly Label tf_chip, tf_coin;

    public UIProfileRefillCount()
        : base(new(870, 0), new(Width0, 118), LocalizingManager.GetStr("refill_title"))
    {
        tf_chip = Row("chip", 56);
        tf_coin = Row("coin", 90);
        // A change in the data always brings back the counts that are left.
        Listen(Data.playerData.OnChangeData, () => Display("LEFT"));
    }

    protected override void OnShow()
    {
        Display("LEFT");
        Run(RefillAtMidnight());
    }

    private Label Row(string name, float y)
    {
        Inside.Add(new Sprite("icon/" + name) { Size = new(28, 28) }).Middle(30, y);
        Text("txt_" + name, 50, y + 5, 13, Weight.Medium, color: Ink.Second).Text = LocalizingManager.GetStr("refill_" + name);
        return Text("tf_" + name, Width0 - Padding, y + 6, 16, Weight.Bold, Align.Right, 80);
    }

    /// <summary>
    /// The kind is the first part of the key: "LEFT" reads LEFT_CHIP_CNT and LEFT_COIN_CNT, "MAX"
    /// the same with MAX.
    /// </summary>
    private void Display(string kind)
    {
        var refill = Data.playerData.dic_refill;
        tf_chip.Text = LocalizingManager.GetStr("refill_left", PlayerData.GetValue(refill, kind + "_CHIP_CNT"));
        tf_coin.Text = LocalizingManager.GetStr("refill_left", PlayerData.GetValue(refill, kind + "_COIN_CNT"));
    }

    private IEnumerator<Wait> RefillAtMidnight()
    {
        var now = App.Clock.Now;
        // Waits until the next day begins by App.Clock, in real seconds: from 22:30 that is 5400.
        yield return Wait.RealSeconds((now.Date.AddDays(1) - now).TotalSeconds);
        Display("MAX");
    }
}
