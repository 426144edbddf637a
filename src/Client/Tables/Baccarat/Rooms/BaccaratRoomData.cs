using System.Globalization;
using Client.Net;

namespace Client.Tables.Baccarat;

/// <summary>A room as the lists show it.</summary>
public sealed class BaccaratRoomData
{
    public BaccaratRoomData(BaccaratRoomListItem item)
    {
        roomID = item.RoomId ?? "";
        playCount = item.PlayerCnt;
        maxCount = item.PlayerMax;
        enterable = item.Enterable;
        roomNum = int.TryParse(item.RoomNo, CultureInfo.InvariantCulture, out var number) ? number : 0;
        scoreboard.AddDatas(BCR_ScoreboardData.Parsing(item.Record));
    }

    public string roomID { get; }
    public string channelID => BCR_GameManager.ChannelOf(roomID);
    public int roomNum { get; }
    public int playCount { get; }
    public int maxCount { get; }
    public bool enterable { get; }
    public BCR_ScoreboardData scoreboard { get; } = new(BCR_ScoreboardData.TYPE.bigRoad);

    public float playerWinRate => Share(scoreboard.player);
    public float tieWinRate => Share(scoreboard.tie);
    public float bankerWinRate => Share(scoreboard.banker);

    public bool IsFull => playCount >= maxCount;

    /// <summary>The row of its channel; an empty one when the game does not know it.</summary>
    public TableRowChannel Channel => ChannelData.GetInstance().GetData(channelID) ?? new();

    /// <summary>The rooms of a list, without those that are closed and empty.</summary>
    public static List<BaccaratRoomData> Read(GS2C_BACCARAT_ROOM_LIST list) =>
        [.. list.RoomList.Where(room => room.Enterable || room.PlayerCnt > 0).Select(room => new BaccaratRoomData(room))];

    /// <summary>Goes in, unless the room is closed. A full one can always be watched.</summary>
    public bool TryEnter()
    {
        if (!IsFull && !enterable) return false;
        BCR_GameManager.GetInstance().RoomNumber = roomNum.ToString(CultureInfo.InvariantCulture);
        BCR_GameManager.GetInstance().SeleectRoom(roomID);
        return true;
    }

    private float Share(int hands) => hands == 0 ? 0 : (float)hands / scoreboard.list.Count;
}
