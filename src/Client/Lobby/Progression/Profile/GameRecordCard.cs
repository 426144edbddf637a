/*
 * Draws a player's wins and losses, a bar and the best wins for one stretch of time. The
 * constructor lays out the texts from top to bottom and files the changing ones under their record
 * keys; Show then only looks those keys up in a P_PlayerInfo and can be called again with other
 * data. The chips flag adds the chip row and tightens the spacing, and together with the name
 * total it also adds the counters.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>Wins, losses and the best round of one stretch of time.</summary>
public sealed class GameRecordCard : ProfileCard
{
    private const float Width0 = 392, Right = Width0 - Padding;

    private static readonly (string Key, string Title)[] Counters = [("ALLIN_CNT", "profile_allin"), ("DIE_CNT", "profile_die")];

    private readonly Label val, rate;
    private readonly ProgressBar bar = new("track", "bar:jade", new(Width0 - 2 * Padding, 14), 2) { Name = "bar" };
    private readonly Dictionary<string, Label> best = [], counts = [];

    /// <inheritdoc cref="UIProfileGame(string, Func{string, string, string}, bool, ResultTable)"/>
    public GameRecordCard(string name, float top, float height, Func<string, string, string> bestTitle, bool chips)
        : base(new(0, top), new(Width0, height), LocalizingManager.GetStr("profile_" + name))
    {
        Name = name;
        // y runs down the card: with chips the result stands at 62, the chip row at 118, the coin
        // row at 160, and the counters begin at 202; without chips the coin row stands at 172.
        float y = chips ? 62 : 84;
        val = Text("val", Padding, y, 20, Weight.ExtraBold, room: 230);
        rate = Text("rate", Right, y, 15, Weight.SemiBold, Align.Right, 130, Ink.Second);
        Inside.Add(bar).Middle(Width0 / 2, y + 20);
        y += chips ? 56 : 88;
        foreach (var money in chips ? (string[])["chip", "coin"] : ["coin"])
        {
            Inside.Add(new Sprite("icon/" + money) { Size = new(34, 34) }).Middle(36, y);
            Text("txt_best_get_" + money, 62, y + 5, 14.5f, Weight.Medium, color: Ink.Second).Text = bestTitle(name, money);
            var label = Text("tf_best_get_" + money, Right, y + 6, 17.5f, Weight.ExtraBold, Align.Right, 190);
            // Upper case, as Show appends this key to its prefix and also passes it to ParseMoney:
            // coin is looked up as records plus COIN.
            best[money.ToUpperInvariant()] = label;
            label.Gradient = Ink.Money;
            y += 42;
        }
        if (chips && name == "total") AddCounters(y);
    }

    /// <param name="time">The key of its wins and losses.</param>
    /// <param name="records">What the keys of its best wins begin with.</param>
    public void Show(P_PlayerInfo info, string time, string records)
    {
        // A player without results for this stretch gets an empty result, and missing records
        // count as zero, so no text of an earlier call stays.
        var result = info.gameResults?.GetValueOrDefault(time) ?? new();
        var numbers = info.gameRecords ?? [];
        val.Text = LocalizingManager.GetStr("profile_result", result.win + result.lose, result.win, result.lose);
        rate.Text = LocalizingManager.GetStr("profile_rate", UIProfileGame.Rate(result));
        bar.Value = UIProfileGame.Share(result);
        foreach (var (asset, label) in best) label.Text = StringUtil.ParseMoney(numbers.GetValueOrDefault(records + asset), asset);
        foreach (var (key, label) in counts) label.Text = LocalizingManager.GetStr("count", numbers.GetValueOrDefault(key));
    }

    private void AddCounters(float y)
    {
        Inside.Add(new Sprite(Pictures.White) { Size = new(Width0 - 2 * Padding, 1.2f), Alpha = 0.1f }).Middle(Width0 / 2, y - 10);
        foreach (var (key, title) in Counters)
        {
            Text("txt_" + key, Padding, y + 16, 14.5f, Weight.Medium, color: Ink.Second).Text = LocalizingManager.GetStr(title);
            counts[key] = Text(key, Right, y + 16, 16, Weight.Bold, Align.Right, 160);
            y += 28;
        }
    }
}
