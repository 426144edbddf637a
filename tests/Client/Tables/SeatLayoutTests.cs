using System.Numerics;
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;
using Client.Tables.Holdem;
using Client.Ui;

namespace Tests;

/// <summary>Whole hands at tables of every size, with an eye on the boxes of all that belongs to a seat.</summary>
public class SeatLayoutTests
{
    /// <summary>Pictures have soft edges; so much of two boxes may overlap unseen.</summary>
    private const float Slack = 2.5f;
    private static readonly string[] Lights = ["shadow", "glow", "select"];
    private static readonly Box NarrowestWindow = new(new(-568, -320), new(568, 320));

    [Theory]
    [InlineData("CHANNEL", "CPP10K", 5)]
    [InlineData("CHANNEL", "CPPVS", 2)]
    [InlineData("CREATE", "COB1#5!FY", 5)]
    [InlineData("CREATE", "COB1#2!FN", 2)]
    [InlineData("CREATE", "CHD1#2!C", 2)]
    [InlineData("CREATE", "CHD1#6!B", 6)]
    [InlineData("CREATE", "CHD1#9!N", 9)]
    public void NothingAtASeatCoversAnotherThingOrLeavesTheWindow(string way, string room, int players)
    {
        using var player = new Played().EnterLobby().ShowPopups();
        player.Do(() => player.Session.EnterGame(way, way == "CHANNEL" ? room : "", str_room_idx: way == "CHANNEL" ? "" : room));
        player.Until(() => player.App.Scenes.Active is TableScene && player.Popups.Length == 0);
        var table = player.App.Scenes.Active!;
        var hands = 0;
        var faults = new SortedSet<string>();
        var before = new HashSet<Part>();
        player.Do(() =>
            GameServerIO.GetInstance().On<GS2C_NOTI_BREAK_TIME>().Listen(rest => hands += rest.PlayerInfos.Length >= players ? 1 : 0));
        for (var tick = 0; hands < 2; tick++)
        {
            Assert.True(tick < 4000, $"{players} players did not come together.");
            TablePlay.Act(player);
            if (tick % 10 == 0) player.Do(() => EverybodySpeaks(tick / 10));
            player.For(0.3);
            // What is on its way somewhere may pass over others.
            var now = PartsOf(table).ToHashSet();
            Part[] still = [.. now.Intersect(before)];
            before = now;
            faults.UnionWith(still.Where(part => !NarrowestWindow.Grow(Slack).Contains(part.Box))
                .Select(part => $"{part.Name} is outside"));
            faults.UnionWith(
                from one in still
                from other in still
                where string.CompareOrdinal(one.Name, other.Name) < 0 && !one.Passes && !other.Passes && one.Covers(other)
                select $"{one.Name} and {other.Name}");
            // A face also lies below the panel on which a card is chosen.
            var choosing = table.All<BigCardPanel>().Any(panel => panel.OnStage);
            faults.UnionWith(
                from part in still
                where !part.Passes
                from point in part.Rim
                let taker = player.App.Stage.At(point)?.Above<TableSeat>()?.Name
                where taker == null ? part.IsRound && !choosing : !part.Name.StartsWith(taker + "/")
                select $"a press on {part.Name} goes to {taker ?? "no seat"}");
            // Cards, names, money, time and the others' words must stay readable while people speak.
            if (table is not SceneInGameBaduki)
                faults.UnionWith(
                    from bubble in still
                    from read in still
                    where bubble.Passes && read != bubble && (read.Passes || read.MustBeRead) && bubble.Covers(read)
                    select $"{bubble.Name} hides {read.Name}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static void EverybodySpeaks(int turn) => ViewEmoti.Init(
        Enumerable.Range(0, HD_PlayerControl.MAX).Select(PlayerInfoManager.GetInstance().GetInfo).OfType<PlayerInfo>()
            .Select(seated => new EmotiInfo { PlayerId = seated.PlayerId, Emotion = ViewEmoti.IndexToType(turn % 8, isText: true) }));

    private static IEnumerable<Part> PartsOf(Node table) =>
        from seat in table.All<Node>()
        where seat is TableSeat
        from node in seat.All<Node>()
        where node.OnStage && node.Alpha > 0 && KindOf(node) != null
        let box = BoxOf(node)
        where !box.Empty
        select new Part($"{seat.Name}/{KindOf(node)}", box, node.Parent is SeatProfile, node is ViewBubble,
            node is CardObject or SeatMoney or TurnTimebar or { Name: "tf_name" });

    // The cards of a hand lie on each other, so they are of one kind.
    private static string? KindOf(Node node) => node switch
    {
        CardObject => "cards",
        { Name: "go_open" } => null,
        SeatMark or ViewBet or HandPlate or SeatMade or PlayareaNums or SeatMoney or TurnTimebar or ViewBubble or { Parent: SeatRow } =>
            Sight.NameOf(node),
        { Name: "avatar" or "girl" or "tf_name" or "tf_result" } => node.Name,
        _ => null,
    };

    private static Box BoxOf(Node node) => node.All<Node>().Prepend(node)
        .Where(drawn => drawn is Sprite { OnStage: true, Alpha: > 0, Additive: false } or Label { OnStage: true, Text.Length: > 0 })
        .Where(drawn => drawn is not Sprite sprite || !Lights.Any(sprite.Picture.Contains))
        // A line of text has room above and below its letters.
        .Select(drawn => (drawn, Ink: new Vector2(1, drawn is Label ? 0.8f : 1)))
        .Select(at => (Low: at.drawn.ToWorld(at.drawn.Bounds.Low * at.Ink), High: at.drawn.ToWorld(at.drawn.Bounds.High * at.Ink)))
        .Select(at => new Box(Vector2.Min(at.Low, at.High), Vector2.Max(at.Low, at.High)))
        .DefaultIfEmpty().Aggregate((all, box) => all.Join(box));

    /// <param name="Passes">A bubble may lie over the table for its two seconds.</param>
    private sealed record Part(string Name, Box Box, bool IsRound, bool Passes, bool MustBeRead)
    {
        /// <summary>Its middle, and where its edge is seen even if it is round.</summary>
        public Vector2[] Rim => [Box.Middle, new(Box.Low.X + Slack, Box.Middle.Y), new(Box.High.X - Slack, Box.Middle.Y),
            new(Box.Middle.X, Box.Low.Y + Slack), new(Box.Middle.X, Box.High.Y - Slack)];

        public bool Covers(Part other) => Core.Touches(other.Core);

        private Box Core => Box.Grow(-Slack - (IsRound ? Box.Size.X * 0.1f : 0));
    }
}
