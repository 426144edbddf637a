/*
 * Fills the seats with random players and bets, and shows the group of bet buttons only while they
 * are filled. Changes to seated players are made in their records directly, so Change itself
 * raises OnChange for each seat.
 */
using Client.Tables.Baccarat;

namespace Client.DevScenes.Tables.Baccarat;

/// <summary>Seven random players with their badges; a press on one tells his record.</summary>
public sealed class TestBaccaratPlayerInfo : BaccaratDevScene
{
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("grid/btn_test1", "Fill the seats", () => Seat(seat => Players.SetData(seat, RandomBettor(seat)), taken: true)),
        new("grid_max/btn_max", "Max bet", () => Change(player => player.Betting[BaccaratBettingType.PW] = Data.max_bet)),
        new("grid_max/btn_maxwin", "Max win", () => ForEachSeat(BCR_CardGameFX.OnShowMaxwin.Raise)),
        new("grid_max/btn_reset", "No bets", () => Change(Empty)),
        new("grid/btn_test2", "Empty them", () => Seat(Players.RemoveData, taken: false)),
    ];

    // Above every random bet, and low enough that seven seats' bets can be added up.
    protected override void OnStart()
    {
        // About 5.8E17; seven of them make 4.0E18, still below long's 9.2E18.
        Data.max_bet = long.MaxValue / 16;
        Data.max_tie = 0;
        ShowMax(false);
    }

    private C_BaccaratPlayer RandomBettor(int seat)
    {
        var player = RandomPlayer(seat);
        // About one area in five gets a bet; the others get an explicit zero.
        foreach (var shape in AreaShape.All) player.Betting[shape.Type] = App.Random.Next(5) == 0 ? TableSamples.RandomMoney() : 0;
        return player;
    }

    private void Seat(Action<int> change, bool taken)
    {
        ForEachSeat(change);
        ShowMax(taken);
    }

    /// <summary>
    /// First throws when no node has this name, so the rows must keep the group's prefix.
    /// </summary>
    private void ShowMax(bool shown) => All<Node>().First(node => node.Name == "grid_max").Active = shown;

    private static void Change(Action<C_BaccaratPlayer> change)
    {
        // Loops over a copy, so that a listener may seat or remove players meanwhile.
        foreach (var player in Players.Seated.ToArray())
        {
            change(player);
            Players.OnChange.Raise(player.SeatIndex);
        }
    }
}
