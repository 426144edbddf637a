/*
 * Shows one long bar, split by how often each of the four card games was played, with a legend of
 * percentages below it. Games sets the order, and arrBar and arrTfbar run parallel to it. Display
 * reads the play counts of the common record and sets widths and percentages separately: widths
 * come straight from the counts, percentages from Percent, which evens out the rounding.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>How the player's games are spread over the four card games.</summary>
public sealed class UIProfilePreferGame : ProfileCard
{
    /// <summary>
    /// Bars is the full length that the games share, and Left is where the first one starts.
    /// </summary>
    private const float Width0 = 784, Bars = 580, BarHeight = 24, Left = 184;

    private static readonly (string Game, string Name, string Ramp)[] Games =
    [
        (P_GAME_INFOTYPE.POKER7, "game_name_7poker", "jade"), (P_GAME_INFOTYPE.BADUKI, "game_name_baduki", "sky"),
        (P_GAME_INFOTYPE.BACCARAT, "game_name_baccarat", "ruby"), (P_GAME_INFOTYPE.HOLDEM, "game_name_holdem", "violet"),
    ];

    private readonly Sprite[] arrBar = new Sprite[Games.Length];
    private readonly Label[] arrTfbar = new Label[Games.Length];

    public UIProfilePreferGame()
        : base(new(UIProfileCommon.BoardsLeft, 382), new(Width0, ScenePlayerProfile.RoomHeight - 382))
    {
        Inside.Add(new Sprite("icon/trophy") { Size = new(44, 44) }).Middle(42, Height / 2);
        Text("txt_title", 72, Height / 2 + 6, 17, Weight.Bold).Text = LocalizingManager.GetStr("scene_profile_common_favorite_tap");
        Inside.Add(new Sprite("well") { Size = new(Bars + 6, BarHeight + 6) }).Corner(Left - 3, 26);
        // The legend has four equal columns of 580 / 4 = 145, at 184, 329, 474 and 619. The bars
        // get size and place only in Display, so they start hidden.
        for (var i = 0; i < Games.Length; i++)
        {
            arrBar[i] = Inside.Add(new Sprite($"bar:{Games[i].Ramp}") { Name = $"bar{i + 1}", Active = false });
            var x = Left + i * Bars / Games.Length;
            Inside.Add(new Sprite($"bar:{Games[i].Ramp}") { Size = new(12, 12) }).Middle(x + 8, 79);
            arrTfbar[i] = Text("txt_" + Games[i].Game, x + 20, 84, 14, Weight.SemiBold, room: Bars / Games.Length - 26);
        }
        // Draws again once the common record arrives, as it may still be missing when the card is
        // first shown.
        Listen(PlayerGameInfo.GetInstance().OnCommonTempEvent, type =>
        {
            if (type == P_GAME_INFOTYPE.COMMON) Display();
        });
    }

    protected override void OnShow() => Display();

    /// <summary>Each game's whole percentage; they add up to a hundred, and a game that was played has at least one.</summary>
    public static int[] Percent(params int[] counts)
    {
        // Added up as long, since the sum of several int counts could overflow.
        var total = counts.Sum(count => (long)count);
        // Without any games all shares are zero; this also avoids the division below.
        if (total == 0) return new int[counts.Length];
        // A played game is raised to at least 1 before rounding. Counts of 1, 1 and 998 give 1, 1
        // and 100, so rest is -2; the first two can't spare it and the third becomes 98.
        int[] shares = [.. counts.Select(count => count == 0 ? 0 : (int)Math.Round(Math.Max(count / (float)total * 100, 1)))];
        var rest = 100 - shares.Sum();
        // Too much is taken from the first game that can spare it; what is missing goes to the first one.
        var place = rest < 0 ? Array.FindIndex(shares, share => share + rest > 0) : 0;
        // The search gives -1 if no share is large enough; the shares then stay as they are.
        if (place >= 0) shares[place] += rest;
        return shares;
    }

    private void Display()
    {
        // A record without play counts, or a game missing from them, counts as zero.
        var played = PlayerGameInfo.GetInstance().Get(P_GAME_INFOTYPE.COMMON).playCount ?? [];
        int[] counts = [.. Games.Select(game => played.GetValueOrDefault(game.Game))], percent = Percent(counts);
        // At least 1, so that the widths can be worked out when nothing was played.
        var total = Math.Max(1, counts.Sum(count => (long)count));
        var x = Left;
        for (var i = 0; i < Games.Length; i++)
        {
            // Rounded down to whole units: one game in three gets 193 of 580.
            var width = MathF.Floor(counts[i] / (float)total * Bars);
            arrBar[i].Active = counts[i] > 0;
            // Something like 1 in 1000 comes to width 0 but is drawn 1 wide so that it can be
            // seen. x moves on by the unraised width, so the next bar starts at the same place.
            arrBar[i].Size = new(Math.Max(width, 1), BarHeight);
            arrBar[i].Corner(x, 29);
            x += width;
            arrTfbar[i].Text = $"{LocalizingManager.GetStr(Games[i].Name)} ({percent[i]}%)";
        }
    }
}
