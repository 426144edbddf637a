/*
 * Builds a fixed list of poker hands with sample cards, results and bars, plus a row for folds and
 * thin lines between groups. HoldemTable creates one UIProfileCardDeck per entry of
 * lstPorfileDatas, and Show passes the player's data to each. A row finds its result in
 * handResults under the name of its enum member, so renaming a member changes that lookup as well
 * as the text key.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The rows of Hold'em's record, by their given numbers: its hands, the folds, and a line between groups.</summary>
public enum HoldemProfileType
{
    NoPair, OnePair, TwoPair, ThreeOfAKind, Straight, Flush = 7, FullHouse, FourOfAKind, StraightFlush, RoyalFlush, Die, MAX,
}

/// <summary>Hold'em's hands from the best one down, in groups of three, and how often the player folded.</summary>
public sealed class HoldemTable : ResultTable
{
    private const float RowStep = 24, Magnified = 1.28f;

    /// <summary>
    /// MAX stands for no hand here: it marks where a dividing line goes. It takes up a whole row
    /// step like the rest, so the 14 entries reach from 0 down to 13 * 24 = 312 before scaling.
    /// </summary>
    private static readonly HoldemProfileType[] lstPorfileDatas =
    [
        HoldemProfileType.RoyalFlush, HoldemProfileType.StraightFlush, HoldemProfileType.FourOfAKind, HoldemProfileType.MAX,
        HoldemProfileType.FullHouse, HoldemProfileType.Flush, HoldemProfileType.Straight, HoldemProfileType.MAX,
        HoldemProfileType.ThreeOfAKind, HoldemProfileType.TwoPair, HoldemProfileType.OnePair, HoldemProfileType.MAX,
        HoldemProfileType.NoPair, HoldemProfileType.Die,
    ];

    private readonly List<UIProfileCardDeck> lstUICardDeck = [];

    public HoldemTable()
        : base("profile_hands")
    {
        var rows = Inside.Add(new Node("rows") { Scale = new(Magnified) }).Middle(Width0 / 2, 60);
        foreach (var (i, hand) in lstPorfileDatas.Index())
        {
            // The parent is scaled by 1.28, so the width is divided by it to fill the card between
            // its paddings; a step of 24 appears as 30.72.
            var row = new UIProfileCardDeck(hand, (Width0 - 2 * Padding) / Magnified) { Name = $"UIProfileCardDeck{i}", Y = -RowStep * i };
            lstUICardDeck.Add(rows.Add(row));
        }
    }

    public override void Show(P_PlayerInfo info)
    {
        foreach (var row in lstUICardDeck) row.SetCardDeck(info);
    }
}

/// <summary>One row of that table.</summary>
public sealed class UIProfileCardDeck : Node
{
    private readonly HoldemProfileType holdemHand;
    private readonly Label tf_win = new() { Name = "golf", FontSize = 12.5f, Weight = Weight.Bold, Pivot = new(1, 0.5f) };
    private readonly Label tf_rate = new() { Name = "golf_rate", FontSize = 11.5f, Color = Ink.Second, Pivot = new(1, 0.5f) };
    private readonly ProgressBar bar = new("track", "bar:sky", new(170, 8), 1) { X = 20 };

    public UIProfileCardDeck(HoldemProfileType hand, float width)
    {
        holdemHand = hand;
        // A line gets no labels or bar; SetCardDeck still runs for it, but writes to nodes that
        // were never added.
        if (hand == HoldemProfileType.MAX)
        {
            Add(new Sprite(Pictures.White) { Name = "line", Size = new(width, 1), Alpha = 0.14f });
            return;
        }
        var name = LocalizingManager.GetStr($"holdem_{hand}".ToLowerInvariant());
        Add(new Label(name) { Name = "Label", FontSize = 13, Weight = Weight.Bold, Pivot = new(0, 0.5f), X = 96 - width / 2 });
        Add(new SampleHand(hand.ToString(), 22, step: 1.08f) { X = -width / 2 });
        tf_win.X = width / 2 - 62;
        tf_rate.X = width / 2;
        bar.Active = hand != HoldemProfileType.Die;
        Children.Add([bar, tf_win, tf_rate]);
    }

    public void SetCardDeck(P_PlayerInfo data)
    {
        // The number of folds comes from gameRecords, 0 if missing, and not from handResults; the
        // rate stays untouched and the bar is inactive.
        if (holdemHand == HoldemProfileType.Die)
        {
            tf_win.Text = LocalizingManager.GetStr("count", data.gameRecords?.GetValueOrDefault("DIE_CNT") ?? 0);
            return;
        }
        var result = data.handResults?.GetValueOrDefault(holdemHand.ToString()) ?? new();
        tf_win.Text = LocalizingManager.GetStr("profile_hand_result", result.win, result.lose);
        tf_rate.Text = $"({UIProfileGame.Rate(result)}%)";
        bar.Value = UIProfileGame.Share(result);
    }
}
