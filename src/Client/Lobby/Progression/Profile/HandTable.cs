using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The large field of a game's record, in which its rounds are told apart.</summary>
public abstract class ResultTable : ProfileCard
{
    protected const float Width0 = 672;

    protected ResultTable(string title)
        : base(new(406, 0), new(Width0, ScenePlayerProfile.RoomHeight), LocalizingManager.GetStr(title)) => Name = "cardDeck";

    public abstract void Show(P_PlayerInfo info);
}

/// <summary>How often each hand won and lost, in two columns; or each bet, in one.</summary>
public sealed class HandTable : ResultTable
{
    private const float Head = 44, LongestRow = 84;

    private readonly bool bets;
    private readonly Dictionary<string, (Label Count, Label Rate, ProgressBar Bar)> rows = [];

    private HandTable((string Key, string Text)[] hands, bool bets)
        : base(bets ? "profile_bets" : "profile_hands")
    {
        this.bets = bets;
        int columns = bets ? 1 : 2, lines = (hands.Length + columns - 1) / columns;
        var cell = new Vector2((Width0 - Padding) / columns, Math.Min(LongestRow, (Height - Head - 10) / lines));
        for (int i = 0; i < hands.Length; i++)
            Row(hands[i], new(Padding + i / lines * cell.X, Head + i % lines * cell.Y), cell with { X = cell.X - Padding });
        if (!bets) return;
        foreach (var (name, x) in new[] { ("count", Width0 - 170), ("per", Width0 - Padding) })
            Text(name, x, 28, 14, Weight.Medium, Align.Right, 0, Ink.Hint).Text =
                LocalizingManager.GetStr("scene_profile_baccarat_" + name);
    }

    /// <param name="text">What the keys of the hands' names begin with.</param>
    public static HandTable Of<T>(string text, params T[] hands) where T : struct, Enum =>
        new([.. hands.Select(hand => ($"{hand}", LocalizingManager.GetStr($"{text}{hand}".ToLowerInvariant())))], bets: false);

    public static HandTable OfBets() =>
        new([("PW", "Player"), ("BW", "Banker"), ("TIE", "Tie"), ("PP", "P.Pair"), ("BP", "B.Pair")], bets: true);

    public override void Show(P_PlayerInfo info)
    {
        foreach (var (key, row) in rows)
        {
            var result = info.handResults?.GetValueOrDefault(key) ?? new();
            row.Count.Text = bets ? $"{result.win + result.lose}" : $"{result.win}승{result.lose}패";
            row.Rate.Text = bets ? $"{UIProfileGame.Rate(result)}%" : $"({UIProfileGame.Rate(result)}%)";
            row.Bar.Value = UIProfileGame.Share(result);
        }
    }

    private void Row((string Key, string Text) hand, Vector2 at, Vector2 size)
    {
        float line = at.Y + size.Y / 2 + 1, right = at.X + size.X;
        Text("txt_" + hand.Key, at.X, line, 16, Weight.Bold, room: 130).Text = hand.Text;
        var rate = Text(hand.Key + "_rate", right, line, 14, Weight.Medium, Align.Right, 72, Ink.Second);
        var count = Text(hand.Key, right - (bets ? 152 : 76), line, 15, Weight.Bold, Align.Right, size.X - 212);
        var bar = Inside.Add(new ProgressBar("well", "bar:sky", new(size.X, 7), 1)).Middle(at.X + size.X / 2, line + 14);
        rows[hand.Key] = (count, rate, bar);
    }
}
