using Client.Net;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>What is played for: above the table the blinds and the most that one may bet, on it the pot with its chips.</summary>
public sealed class HD_ViewPot : Node
{
    private readonly Grid line = new() { Name = "line", Gap = new(6, 0) };
    private readonly Label[] tf_money =
        [Text("tf_SBMoney", Ramp.Gold.Tint), Text("tf_BBMoney", Ramp.Gold.Tint), Text("tf_MAXMoney", Ramp.Gold.Tint)];
    private readonly Sprite bg = new("plate-dark") { Size = new(520, 20) };
    private readonly ViewPot total = new("holdem_total") { Position = new(86, -36), Order = 26 };
    private bool isShowBreakthrough;

    public HD_ViewPot()
    {
        Name = "HD_ViewPot";
        // Close to the edge: the marks and words of the upper seats stand below it.
        Add(new Anchor(0, 1)).Add(bg).Y = -12;
        bg.Add(line);
        Children.Add([viewChips, ChipRoot, total]);
        foreach (var (i, key) in new[] { "sb", "bb", "max" }.Index())
        {
            var caption = Text("tf_" + key.ToUpperInvariant(), Ink.Hint);
            caption.Text = LocalizingManager.GetStr("holdem_potmoney_" + key) + ":";
            line.Children.Add([caption, tf_money[i]]);
            if (i < 2) line.Add(new Node { Size = new(8, 1) });
        }
    }

    public ViewChips viewChips { get; } = new() { Position = new(-168, -53), Scale = new(0.85f) };

    /// <summary>What bets are thrown at.</summary>
    public Node ChipRoot { get; } = new("ChipRoot") { Position = new(-168, -6) };

    /// <summary>The pot of this hand has reached what the channel counts as big; with that amount.</summary>
    public Action<long>? OnBreakthrough { get; set; }

    public void SetPotMoney(long money)
    {
        total.pot = money;
        total.Active = money > 0;
        viewChips.Init(money);
        var before = isShowBreakthrough;
        isShowBreakthrough = money > 0 && (before || ViewPot.IsBig(money));
        if (isShowBreakthrough && !before) OnBreakthrough?.Invoke(Row!.POTFX);
    }

    private static TableRowChannel? Row => ChannelData.GetInstance().Current;

    protected override void OnShow()
    {
        if (Row is not { } row) return;
        foreach (var (i, money) in new[] { row.SEED, 2 * row.SEED, row.HOLDEM_MAX }.Index())
            tf_money[i].Text = StringUtil.ParseMoney(money);
    }

    protected override void OnLateFrame() => bg.Width = MathF.Ceiling((line.Size.X + 32) / 16) * 16;

    private static Label Text(string name, Color color) => new() { Name = name, FontSize = 13, Weight = Weight.Bold, Color = color };
}
