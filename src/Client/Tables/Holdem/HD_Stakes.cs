/*
 * Lays captions and amounts for the small blind, big blind and maximum bet in one line on a dark
 * plate. The captions are set once, the amounts are read from the current channel at each showing,
 * and the plate follows the line's width.
 */
namespace Client.Tables;

/// <summary>What is played for: the blinds and the most that one player may bet.</summary>
public sealed class HD_Stakes : Node
{
    private readonly Grid line = new() { Name = "line", Gap = new(6, 0) };
    private readonly Label[] tf_money = [Text("tf_SBMoney", Ramp.Gold.Tint), Text("tf_BBMoney", Ramp.Gold.Tint), Text("tf_MAXMoney", Ramp.Gold.Tint)];
    private readonly Sprite bg = new("plate-dark") { Size = new(520, 28) };

    public HD_Stakes()
    {
        Name = "HD_ViewPot";
        Add(bg);
        Add(line);
        foreach (var (i, key) in new[] { "sb", "bb", "max" }.Index())
        {
            var caption = Text("tf_" + key.ToUpperInvariant(), Ink.Hint);
            caption.Text = LocalizingManager.GetStr("holdem_potmoney_" + key) + ":";
            line.Children.Add([caption, tf_money[i]]);
            if (i < 2) line.Add(new Node { Size = new(8, 1) });
        }
    }

    protected override void OnShow()
    {
        // Without a row for the channel the amounts keep their former text.
        if (ChannelData.GetInstance().GetData(ChannelData.GetInstance().str_channel) is not { } row) return;
        // The big blind is derived, not stored: a SEED of 100 gives 100 and 200.
        foreach (var (i, money) in new[] { row.SEED, 2 * row.SEED, row.HOLDEM_MAX }.Index()) tf_money[i].Text = StringUtil.ParseMoney(money);
    }

    protected override void OnLateFrame() => bg.Width = MathF.Ceiling((line.Size.X + 32) / 16) * 16;

    private static Label Text(string name, Color color) => new() { Name = name, FontSize = 13, Weight = Weight.Bold, Color = color };
}
