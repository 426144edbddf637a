/*
 * Shows three counts side by side in the profile: kick-out tickets, chip refills and coin refills.
 * The constructor builds the labels, and Display then fills them from Data.playerData whenever the
 * card is shown or that data changes. Showing the card also starts a wait until midnight, after
 * which the refills are drawn at their maximum.
 */
namespace Client;

/// <summary>What the player can still use: tickets against being sent away from a table, and free refills, which are full again at midnight.</summary>
public sealed class UIProfileTickets : ProfileCard
{
    private const float Width0 = 378, Column = Width0 / 3;

    private readonly Label tf_count, tf_chip, tf_coin;

    public UIProfileTickets()
        : base(new(700, 0), new(Width0, 118))
    {
        tf_count = Count(0, "icon/kick", "lounge_force_kick_ticket", "tf_count");
        tf_chip = Count(1, "icon/chip", "refill_chip", "tf_chip");
        tf_coin = Count(2, "icon/coin", "refill_coin", "tf_coin");
        Listen(Data.playerData.OnChangeData, () => Display("LEFT"));
    }

    protected override void OnShow()
    {
        Display("LEFT");
        Run(RefillAtMidnight());
    }

    private Label Count(int place, string icon, string title, string name)
    {
        // The middle of a column that is 378 / 3 = 126 wide: place 1 gives 1.5 * 126 = 189, the
        // middle of the card.
        float middle = (place + 0.5f) * Column;
        Inside.Add(new Sprite(icon) { Size = new(42, 42) }).Middle(middle, 34);
        Text("txt_" + name, middle, 73, 13, Weight.Medium, Align.Center, Column - 14, Ink.Second).Text = LocalizingManager.GetStr(title);
        return Text(name, middle, 98, 17, Weight.Bold, Align.Center, Column - 14);
    }

    private void Display(string kind)
    {
        var refill = Data.playerData.dic_refill;
        tf_count.Text = LocalizingManager.GetStr("refill_left", Data.playerData.kickOutTicket);
        // The kind is the first half of the key: "LEFT" reads LEFT_CHIP_CNT, "MAX" reads
        // MAX_CHIP_CNT.
        tf_chip.Text = LocalizingManager.GetStr("refill_left", PlayerData.GetValue(refill, kind + "_CHIP_CNT"));
        tf_coin.Text = LocalizingManager.GetStr("refill_left", PlayerData.GetValue(refill, kind + "_COIN_CNT"));
    }

    private IEnumerator<Wait> RefillAtMidnight()
    {
        var now = App.Clock.Now;
        // Worked out once per showing: at 23:30 the wait is 1800 seconds.
        yield return Wait.RealSeconds((now.Date.AddDays(1) - now).TotalSeconds);
        Display("MAX");
    }
}
