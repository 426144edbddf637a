using System.Globalization;

namespace Client.Lobby.Progression;

/// <summary>The player's record in one card game: today, in all, and in a table of the game's own.</summary>
public abstract class UIProfileGame : Node
{
    private readonly string type;
    private readonly GameRecordCard today, total;
    private readonly ResultTable table;

    /// <param name="type">The kind of record, see <see cref="P_GAME_INFOTYPE"/>.</param>
    /// <param name="bestTitle">The title of the best win: of "today" or "total", in "chip" or "coin".</param>
    /// <param name="chips">It is played for chips too; all-ins and folds are then counted below the best wins.</param>
    protected UIProfileGame(string type, Func<string, string, string> bestTitle, bool chips, ResultTable table)
    {
        Name = GetType().Name;
        this.type = type;
        var split = chips ? 204 : (ScenePlayerProfile.RoomHeight - 14) / 2;
        today = Add(new GameRecordCard("today", 0, split, bestTitle, chips));
        total = Add(new GameRecordCard("total", split + 14, ScenePlayerProfile.RoomHeight - split - 14, bestTitle, chips));
        this.table = Add(table);
    }

    /// <summary>A share of wins as a player reads it: 33.33.</summary>
    public static string Rate(P_GameResult result) => (Share(result) * 100).ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>The same from 0 to 1.</summary>
    public static float Share(P_GameResult result) => result.win + result.lose == 0 ? 0 : result.win / (float)(result.win + result.lose);

    /// <summary>The titles of a game that has texts of its own for them.</summary>
    protected static Func<string, string, string> TitlesOf(string game) =>
        (time, money) => LocalizingManager.GetStr($"scene_profile_{game}_{(time == "today" ? "best_get" : "accumulate")}_{money}");

    protected override void OnShow()
    {
        Display();
        PlayerGameInfo.GetInstance().reqPlayerGameInfo(type, Display);
    }

    private void Display()
    {
        var info = PlayerGameInfo.GetInstance().Get(type);
        today.Show(info, "TODAY", "TODAY_MAX_WIN_");
        total.Show(info, "TOTAL", "MAX_WIN_");
        table.Show(info);
    }
}

/// <summary>Seven-card poker.</summary>
public sealed class UIProfilePoker() : UIProfileGame(P_GAME_INFOTYPE.POKER7, TitlesOf("7poker"), chips: true, HandTable.Of("poker7hand_",
    Poker7Hand.RoyalFlush, Poker7Hand.StraightFlush, Poker7Hand.FourOfAKind, Poker7Hand.FullHouse, Poker7Hand.Flush, Poker7Hand.Straight,
    Poker7Hand.ThreeOfAKind, Poker7Hand.TwoPair, Poker7Hand.Mountain, Poker7Hand.BackStraight, Poker7Hand.OnePair, Poker7Hand.NoPair));

/// <summary>Baduki.</summary>
public sealed class UIProfileBaduki() : UIProfileGame(P_GAME_INFOTYPE.BADUKI, TitlesOf("baduki"), chips: true, HandTable.Of("badukihand_",
    BadukiHand.Golf, BadukiHand.Second, BadukiHand.Third, BadukiHand.Made5, BadukiHand.Made6, BadukiHand.Made7, BadukiHand.Made8,
    BadukiHand.Made9, BadukiHand.Made10, BadukiHand.Made11, BadukiHand.Made12, BadukiHand.Made13, BadukiHand.Base, BadukiHand.TwoBase,
    BadukiHand.Top));

/// <summary>Baccarat: bets are counted, not hands.</summary>
public sealed class UIProfileBaccarat() : UIProfileGame(P_GAME_INFOTYPE.BACCARAT,
    (_, _) => LocalizingManager.GetStr("scene_profile_baduki_accumulate_coin"), chips: false, HandTable.OfBets());

/// <summary>Hold'em.</summary>
public sealed class UIProfileHoldem() : UIProfileGame(P_GAME_INFOTYPE.HOLDEM, (_, _) => "최고 획득 코인", chips: false, new HoldemTable());
