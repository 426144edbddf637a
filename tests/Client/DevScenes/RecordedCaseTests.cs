/*
 * Decodes recorded card games and plays them back in the replay scenes. A RecordedCase turns its
 * story into entries, and Messages reads each of them into a socket message or null. The first
 * tests check the messages alone: their number, their times, whose cards are visible and the
 * amounts. The others run a replay in a game and check its pace, its errors and what the screen
 * shows.
 */
using Client.DevScenes;
using Client.DevScenes.Tables.Classic;
using Client.Net;

namespace Tests;

public class RecordedCaseTests
{
    /// <summary>
    /// Holds the game, the name of the case and the number of its entries. Entries without a
    /// message count too.
    /// </summary>
    public static TheoryData<string, string, int> Cases() => new()
    {
        { "Baduki", "StartReplay", 34 },
        { "Baduki", "TestCase1", 2 },
        { "Baduki", "TestCase2", 91 },
        { "Baduki", "TestCase3", 95 },
        { "Baduki", "TestCase4", 60 },
        { "Baduki", "TestCase5", 1 },
        { "Baduki", "TestCase6", 4 },
        { "Baduki", "TestCase7", 3 },
        { "Poker", "StartReplay", 34 },
        { "Poker", "TestCase1", 2 },
        { "Poker", "TestCase2", 35 },
        { "Poker", "TestCase3", 1 },
        { "Poker", "TestCase4", 67 },
        { "Poker", "TestCase5", 16 },
        { "Poker", "TestCase6", 30 },
        { "Poker", "TestCase7", 7 },
        { "Poker", "TestCase8", 4 },
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void EveryCaseDecodesAsItWasTold(string game, string name, int entries)
    {
        // Single fails when a name is missing or is there twice, so each row stands for exactly
        // one recording.
        var recorded = (game == "Baduki" ? BadukiCases.All : PokerCases.All).Single(known => known.Name == name);
        var messages = Messages(recorded);
        Assert.Equal(entries, messages.Count);
        long time = 0;
        // OfType passes over the null entries, which were still counted above.
        foreach (var read in messages.OfType<SocketMessage>())
        {
            // The listener is one of the players, and sees nobody else's hidden cards.
            var players = read switch
            {
                GS2C_ENTER_GAME enter => enter.PlayerInfos,
                GS2C_NOTI_GAME_START start => start.PlayerInfos,
                GS2C_NOTI_BREAK_TIME pause => pause.PlayerInfos,
                _ => null,
            };
            if (players != null)
            {
                Assert.Single(players, player => player.PlayerId == recorded.User);
                Assert.All(players.Where(player => player.PlayerId != recorded.User).SelectMany(player => player.Cards),
                    card => Assert.True(card.Open || card.Card == CardType.Back));
            }
            // Looks for Time by reflection, because not each message type has it, and skips those
            // without one. The others must rise strictly, so two equal times fail.
            if (read.GetType().GetProperty("Time")?.GetValue(read) is not long now) continue;
            Assert.True(now > time);
            time = now;
        }
    }

    [Fact]
    public void AmountsReachFourteenDigits()
    {
        var messages = Messages(BadukiCases.All.Single(known => known.Name == "TestCase2"));
        // The index counts from 0, so this is entry 72. The list below adds 1 to count from 1, as
        // the replay's error messages do.
        Assert.Equal(75_115_000_000_000, Assert.IsType<GS2C_BETTING_RESULT>(messages[71]).PotMoney);
        Assert.Equal([11, 24, 36, 41, 52, 61, 67, 80, 81, 82, 83, 84],
            messages.Index().Where(entry => entry.Item is GS2C_BETTING_RESULT { GameStep: 0, PotMoney: 0 })
                .Select(entry => entry.Index + 1));
    }

    [Fact]
    public void AReplayKeepsItsPaceAndNamesAnEntryThatFails()
    {
        using var game = new Played().ShowPopups();
        game.Expected.AddRange(["Entry 2 of the replay", "Entry 4 of the replay", "on purpose"]);
        game.Do(() => DevMenu.Open(nameof(TestReplayBase64_poker)));
        game.For(0.1);
        var story = new RecordedCase("", GameType.Poker7, "21", "seats 0*\nenter\npause\nstart on\njoin 1");
        var entries = story.Entries();
        // Put at index 1, the unreadable entry becomes number 2 and moves the later ones up.
        // "start on" is then number 4, where the listener below throws.
        entries.Insert(1, new(MessageId.GS2C_NotiDrawCard, "no Base64!"));
        double start = game.App.Clock.Time, joined = 0;
        game.Do(() =>
        {
            var line = GameServerIO.GetInstance();
            line.On<GS2C_NOTI_START_STATUS>().Listen(_ => throw new InvalidOperationException("on purpose"));
            line.On<GS2C_NOTI_PLAYER_ENTER>().Listen(_ => joined = game.App.Clock.Time);
            ((TestReplayBase64)game.App.Scenes.Active!).Play(story.User, entries);
        });
        game.For(4);
        // Neither of the two faults may stop the replay or change its pace: the player still joins
        // 3 seconds after the start, give or take 0.05.
        Assert.Equal(3, joined - start, 0.05);
        Assert.All(game.Expected, text => Assert.Contains(game.App.Log.Errors, error => error.Contains(text)));
        // These errors were caused on purpose and have been checked, so the log is emptied before
        // the game is disposed of.
        game.App.Log.Errors.Clear();
    }

    [Fact]
    public void ARecordingThatBeginsWithTheEndOfAHandShowsTheTable()
    {
        using var game = new Played().ShowPopups();
        game.Do(() => DevMenu.Open(nameof(TestReplayBase64_baduki)));
        game.For(0.1);
        game.Press("TestCase4");
        game.For(12);
        Assert.Empty(game.Popups);
    }

    [Fact]
    public void WhoIsSentAwayReadsWhyWithoutTheColourTags()
    {
        using var game = new Played().ShowPopups();
        game.Do(() => DevMenu.Open(nameof(TestReplayBase64_poker)));
        game.For(0.1);
        game.Press("TestCase3");
        game.For(3);
        // The words must stand in one piece in a drawn label, so a tag left between them would
        // fail the test.
        Assert.Contains(game.App.Stage.Drawn.OfType<Label>().Select(Sight.Read), text => text.Contains("강제 퇴장되었습니다"));
    }

    /// <summary>
    /// Keeps a null for an entry without a message, so that a position in the list still matches
    /// the number of the entry.
    /// </summary>
    private static List<SocketMessage?> Messages(RecordedCase recorded) =>
        [.. recorded.Entries().Select(entry => entry == null ? null : TestReplayBase64.Req(entry.Id, entry.Base64))];
}
