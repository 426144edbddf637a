/*
 * Shows a room's record made of fixed sample data, and beside it the list of hands for the chosen
 * game. Show replaces the list and sets the shared game type, which SelectAny reads to know how
 * many hands it can pick from.
 */
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;

namespace Client.DevScenes.Tables.Classic;

/// <summary>A room's record, and the list of hands beside the player's cards.</summary>
public sealed class TestPlayareaInfo : BoardScene
{
    private ViewWebPlayerInfo? hands;

    public TestPlayareaInfo()
    {
        UIRoomInfo.Init(new()
        {
            TotalPlayGames = 3,
            TotalPlayers = 6,
            RecentGame = [new() { GameIdx = 1, Hand = 4 }, new() { GameIdx = 2, Hand = 2 }, new() { GameIdx = 3, Hand = 3 }],
        });
        View.Add(new Sprite("panel") { Size = new(400, 480), Position = new(-120, 40), Order = 80 }).Add(new UIRoomInfo());
        Show(GameType.Poker7);
    }

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Poker", () => Show(GameType.Poker7)),
        ("Baduki", () => Show(GameType.Baduki)),
        ("Any hand", SelectAny),
        ("Nothing", () => { }),
    ]);

    private void Show(GameType game)
    {
        GameServerData.GetInstance().game_type = game;
        // A list is built for one game only, so the old one is removed before the new one is
        // added; on the first call there is none.
        hands?.Destroy();
        hands = View.Add(new ViewWebPlayerInfo(game) { Position = new(183, -224), Order = 80 });
    }

    private void SelectAny() =>
        hands!.SelectMade(GameServerData.GetInstance().game_type == GameType.Poker7 ? App.Random.Next(11) : App.Random.Next(5, 8));
}
