/*
 * Lays out a row once in its constructor and refills it through Show, so that a popup can keep its
 * rows while the event changes. Show writes the goal, the bar, the count and the reward but does
 * not touch the button, whose state the caller has to set through Button as well. Positions are
 * measured from the middle of the row, with Y growing upwards.
 */
using Client.Lobby.Shop;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>One goal of an event: what is to be done, how far that is, what it gives, and the button to take it.</summary>
public sealed class EventRewardRow : Node
{
    private const float CountWidth = 62, GoalWidth = 184;

    private readonly Label goal, amount;
    private readonly Sprite icon = new() { Name = "icon" };
    private readonly ProgressBar bar;

    public EventRewardRow(float width, float height)
    {
        Size = new(width, height);
        float left = 16 - width / 2, line = height > 80 ? 16 : 9;
        Add(new Sprite("row") { Size = Size });
        goal = Add(new Label
        {
            Name = "goal", FontSize = height > 80 ? 18 : 17, Weight = Weight.Bold, Fit = true, Size = new(GoalWidth, 26),
            Align = Align.Left, Pivot = new(0, 0.5f), Position = new(left, line),
        });
        // The bar is 184 - 62 = 122 wide, so the count, set 92 to the right of the bar's middle,
        // is centred in the 62 left over.
        bar = Add(new ProgressBar("track", "bar:sky", new(GoalWidth - CountWidth, 14), 2) { Name = "bar" });
        bar.Position = new(left + bar.Size.X / 2, -line - 4);
        // The count stands beside the bar: on a full one it could not be read.
        bar.Label.X = GoalWidth / 2;
        bar.Label.FontSize = 14;
        bar.Label.Color = Ink.Second;
        bar.Label.Size = new(CountWidth - 8, 20);
        bar.Label.Fit = true;
        icon.Size = new(36, 36);
        icon.X = left + GoalWidth + 30;
        Add(icon);
        amount = Add(new Label
        {
            Name = "amount", FontSize = 18, Weight = Weight.ExtraBold, Gradient = Ink.Money, Fit = true, Size = new(114, 28),
            Align = Align.Left, Pivot = new(0, 0.5f), X = left + GoalWidth + 54,
        });
        Button = Add(new BtnEventReward(new(104, Math.Min(50, height - 16))) { X = width / 2 - 64 });
    }

    public BtnEventReward Button { get; }

    public void Show(string text, long progress, long to, string reward)
    {
        goal.Text = text;
        // The cast keeps the fraction that a division of whole numbers would drop, and a goal of
        // zero divides by 1.
        bar.Value = progress / (float)Math.Max(1, to);
        bar.Bar.Picture = progress >= to ? "bar:jade" : "bar:sky";
        bar.Label.Text = $"{progress}/{to}";
        // Only the first ware is shown; a reward that reads as none leaves icon and amount blank.
        var ware = Ware.Read(reward).FirstOrDefault();
        icon.Picture = ware?.Picture ?? "";
        amount.Text = ware?.Amount ?? "";
    }
}
