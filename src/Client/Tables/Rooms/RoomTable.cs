using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>A room as a small table: its number on the cloth, and round it who sits there and where a seat is free.</summary>
public sealed class RoomTable : Sprite
{
    private const int MostSeats = 9;

    private static readonly Vector2 Reach = new(60, 33);
    private static readonly Ramp[] Clothes = [Ramp.Sky, Ramp.Pink, Ramp.Gold, Ramp.Jade, Ramp.Orange, Ramp.Violet, Ramp.Ruby];

    private readonly Label tf_roomNum = new() { Name = "tf_roomNum", FontSize = 26, Weight = Weight.Black, Fit = true, Y = 2 };
    private readonly Sprite[] seats = new Sprite[MostSeats];

    public RoomTable(GameType game)
        : base("rooms/table-" + game.ToString().ToLowerInvariant())
    {
        Name = "table";
        tf_roomNum.Size = new(80, 34);
        Add(tf_roomNum);
        for (int i = 0; i < MostSeats; i++) seats[i] = Add(new Sprite());
    }

    public void Show(LoungeRoomData room)
    {
        tf_roomNum.Text = $"{room.roomNum}";
        foreach (var (place, seat) in seats.Index())
        {
            seat.Active = place < room.maxCount;
            if (!seat.Active) continue;
            // The free seats come last, and so lie nearest to the player.
            float angle = MathF.Tau * (place + 0.75f) / room.maxCount - MathF.PI / 2;
            bool taken = place < room.count;
            seat.Position = Reach * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            (seat.Picture, seat.Size) = taken ? ("rooms/guest", new Vector2(22, 24)) : ("common/disc", new Vector2(10, 10));
            seat.Tint = taken ? Clothes[(uint)(room.roomNum + place) % Clothes.Length].Mid : Ramp.Navy.Tint;
        }
    }
}
