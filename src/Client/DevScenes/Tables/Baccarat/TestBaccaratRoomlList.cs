/*
 * Feeds the room list page straight from made-up data through InitData, with no rows or panel of
 * its own.
 */
using Client.Tables.Baccarat;

namespace Client.DevScenes.Tables.Baccarat;

/// <summary>The page of the Baccarat rooms with ten made-up ones.</summary>
public sealed class TestBaccaratRoomlList : DevScene
{
    private readonly SceneBaccaratRoomList popup = new() { Name = "pop_BaccaratRoomList" };

    /// <summary>
    /// The negative X cancels the view's own offset.
    /// </summary>
    public TestBaccaratRoomlList() => View.Add(popup).X = -View.X;

    protected override bool ShowsPanel => false;

    protected override IEnumerable<DevRow> Rows() => [];

    protected override void OnStart() => popup.InitData(new() { RoomList = [.. Enumerable.Range(1000, 10).Select(TestData)] });

    /// <summary>
    /// Even numbers become BCR10 rooms and odd ones BCR100, so 1001 gives BCR100_9_1001. Next
    /// leaves out its upper bound: 2 to 9 players, and 100 to 149 hands of one code each.
    /// </summary>
    private BaccaratRoomListItem TestData(int number) => new()
    {
        RoomId = $"{(number % 2 == 0 ? "BCR10" : "BCR100")}_9_{number}",
        RoomNo = $"{number}",
        PlayerCnt = App.Random.Next(2, 10),
        PlayerMax = 9,
        Record = Convert.ToBase64String([.. Enumerable.Range(0, App.Random.Next(100, 150)).Select(_ => Hand().Code)]),
    };

    private BaccaratResult Hand()
    {
        var playerPair = App.Random.Next(2) == 0;
        return new((BaccaratBettingType)App.Random.Next(1, 4), App.Random.Next(1, 9), playerPair, !playerPair);
    }
}
