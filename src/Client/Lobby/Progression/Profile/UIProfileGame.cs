using System.Globalization;
using System.Numerics;

namespace Client;

/// <summary>The player's record in one card game: today, in all, and by hand.</summary>
public sealed class UIProfileGame : Node
{
    private readonly ProfileGame game;
    private readonly GameCard today, total;
    private readonly HandTable hands;

    public UIProfileGame(ProfileGame game)
    {
        this.game = game;
        Name = "UIProfile" + game.Type;
        today = Add(new GameCard("today", game, 0, 204));
        total = Add(new GameCard("total", game, 218, ScenePlayerProfile.RoomHeight - 218));
        hands = Add(new HandTable(game));
    }

    /// <summary>A share of wins as a player reads it: 33.33.</summary>
    public static string Rate(P_GameResult result) => (Share(result) * 100).ToString("0.##", CultureInfo.InvariantCulture);

    private static float Share(P_GameResult result) => result.win + result.lose == 0 ? 0 : result.win / (float)(result.win + result.lose);

    protected override void OnShow()
    {
        Display();
        PlayerGameInfo.GetInstance().reqPlayerGameInfo(game.Type, Display);
    }

    private void Display()
    {
        var info = PlayerGameInfo.GetInstance().Get(game.Type);
        today.Show(info, "TODAY", "TODAY_MAX_WIN_");
        total.Show(info, "TOTAL", "MAX_WIN_");
        hands.Show(info.handResults ?? []);
    }

    /// <summary>Wins, losses and the best round of one stretch of time.</summary>
    private sealed class GameCard : ProfileCard
    {
        private const float Width0 = 392, Right = Width0 - Padding;

        private readonly Label val, rate;
        private readonly ProgressBar bar = new("well", "bar:jade", new(Width0 - 2 * Padding, 14), 2) { Name = "bar" };
        private readonly Dictionary<string, Label> best = [], counts = [];

        public GameCard(string name, ProfileGame game, float top, float height)
            : base(new(0, top), new(Width0, height), LocalizingManager.GetStr("profile_" + name))
        {
            Name = name;
            val = Text("val", Padding, 62, 20, Weight.ExtraBold, room: 230);
            rate = Text("rate", Right, 62, 15, Weight.SemiBold, Align.Right, 130, Ink.Second);
            Inside.Add(bar).Middle(Width0 / 2, 82);
            string titles = game.Type == P_GAME_INFOTYPE.POKER7 ? "scene_profile_7poker_" : "scene_profile_baduki_", kind = name == "today" ? "best_get_" : "accumulate_";
            float y = 118;
            foreach (string asset in game.Chips ? (string[])["chip", "coin"] : ["coin"])
            {
                Inside.Add(new Sprite("icon/" + asset) { Size = new(34, 34) }).Middle(36, y);
                Text("txt_best_get_" + asset, 62, y + 5, 14.5f, Weight.Medium, color: Ink.Second).Text = LocalizingManager.GetStr(titles + kind + asset);
                var label = best[asset.ToUpperInvariant()] = Text("tf_best_get_" + asset, Right, y + 6, 17.5f, Weight.ExtraBold, Align.Right, 190);
                label.Gradient = Ink.Money;
                y += 42;
            }
            if (name == "today" || game.Bets) return;
            Inside.Add(new Sprite(Pictures.White) { Size = new(Width0 - 2 * Padding, 1.2f), Alpha = 0.1f }).Middle(Width0 / 2, y - 10);
            foreach (var (key, title) in (ReadOnlySpan<(string, string)>)[("ALLIN_CNT", "profile_allin"), ("DIE_CNT", "profile_die")])
            {
                Text("txt_" + key, Padding, y + 16, 14.5f, Weight.Medium, color: Ink.Second).Text = LocalizingManager.GetStr(title);
                counts[key] = Text(key, Right, y + 16, 16, Weight.Bold, Align.Right, 160);
                y += 28;
            }
        }

        public void Show(P_PlayerInfo info, string time, string records)
        {
            var result = info.gameResults?.GetValueOrDefault(time) ?? new();
            var numbers = info.gameRecords ?? [];
            val.Text = $"총 {result.win + result.lose}전 {result.win}승 {result.lose}패";
            rate.Text = $"(승률 {Rate(result)}%)";
            bar.Value = Share(result);
            foreach (var (asset, label) in best) label.Text = StringUtil.ParseMoney(numbers.GetValueOrDefault(records + asset), asset);
            foreach (var (key, label) in counts) label.Text = $"{numbers.GetValueOrDefault(key)}회";
        }
    }

    /// <summary>How often each hand won and lost, in two columns.</summary>
    private sealed class HandTable : ProfileCard
    {
        private const float Width0 = 672, Head = 44, LongestRow = 76;

        private readonly ProfileGame game;
        private readonly Dictionary<string, (Label Count, Label Rate, ProgressBar Bar)> rows = [];

        public HandTable(ProfileGame game)
            : base(new(406, 0), new(Width0, ScenePlayerProfile.RoomHeight), LocalizingManager.GetStr(game.Bets ? "profile_bets" : "profile_hands"))
        {
            this.game = game;
            (Name, int columns) = ("cardDeck", game.Bets ? 1 : 2);
            int lines = (game.Rows.Length + columns - 1) / columns;
            var cell = new Vector2((Width0 - Padding) / columns, Math.Min(LongestRow, (Height - Head - 10) / lines));
            for (int i = 0; i < game.Rows.Length; i++) Row(game.Rows[i], new(Padding + i / lines * cell.X, Head + i % lines * cell.Y), cell with { X = cell.X - Padding });
            if (!game.Bets) return;
            Text("count", Width0 - 170, 28, 14, Weight.Medium, Align.Right, color: Ink.Hint).Text = LocalizingManager.GetStr("scene_profile_baccarat_count");
            Text("per", Width0 - Padding, 28, 14, Weight.Medium, Align.Right, color: Ink.Hint).Text = LocalizingManager.GetStr("scene_profile_baccarat_per");
        }

        public void Show(Dictionary<string, P_GameResult> results)
        {
            foreach (var (key, row) in rows)
            {
                var result = results.GetValueOrDefault(key) ?? new();
                row.Count.Text = game.Bets ? $"{result.win + result.lose}" : $"{result.win}승{result.lose}패";
                row.Rate.Text = game.Bets ? $"{Rate(result)}%" : $"({Rate(result)}%)";
                row.Bar.Value = Share(result);
            }
        }

        private void Row((string Key, string Text) hand, Vector2 at, Vector2 size)
        {
            float line = at.Y + size.Y / 2 + 1, right = at.X + size.X;
            Text(hand.Text, at.X, line, 16, Weight.Bold, room: 130).Text = game.Bets ? hand.Text : LocalizingManager.GetStr(hand.Text);
            var rate = Text(hand.Key + "_rate", right, line, 14, Weight.Medium, Align.Right, 72, Ink.Second);
            var count = Text(hand.Key, right - (game.Bets ? 152 : 76), line, 15, Weight.Bold, Align.Right, size.X - 212);
            var bar = Inside.Add(new ProgressBar("well", "bar:sky", new(size.X, 7), 1)).Middle(at.X + size.X / 2, line + 14);
            rows[hand.Key] = (count, rate, bar);
        }
    }
}
