using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>A room as a small table: the count of its players on the cloth, and round it who sits there and where a seat is free.</summary>
public sealed class RoomTable : Sprite
{
    private const int MostSeats = 9;

    private static readonly Vector2 Reach = new(60, 33);
    private static readonly Ramp[] Clothes = [Ramp.Sky, Ramp.Pink, Ramp.Gold, Ramp.Jade, Ramp.Orange, Ramp.Violet, Ramp.Ruby];

    private readonly Label tf_count = new() { Name = "tf_count", FontSize = 25, Weight = Weight.Black, Fit = true, Y = 2 };
    private readonly Sprite[] seats = new Sprite[MostSeats];
    private readonly string open;

    public RoomTable(GameType game)
    {
        Name = "table";
        open = "rooms/table-" + game.ToString().ToLowerInvariant();
        tf_count.Size = new(80, 34);
        Add(tf_count);
        for (var i = 0; i < MostSeats; i++) seats[i] = Add(new Sprite());
    }

    public void Show(LoungeRoomData room)
    {
        tf_count.Text = $"{room.count}/{room.maxCount}";
        tf_count.Color = room.count < room.maxCount ? Color.White : Ramp.Ruby.Tint;
        Picture = room.count < room.maxCount ? open : "rooms/table-full";
        foreach (var (place, seat) in seats.Index())
        {
            seat.Active = place < room.maxCount;
            if (!seat.Active) continue;
            // The free seats come last, and so lie nearest to the player.
            var angle = MathF.Tau * (place + 0.75f) / room.maxCount - MathF.PI / 2;
            var taken = place < room.count;
            seat.Position = Reach * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            (seat.Picture, seat.Size) = taken ? ("rooms/guest", new Vector2(22, 24)) : ("rooms/seat", new Vector2(18, 18));
            seat.Tint = taken ? Clothes[(uint)(room.roomNum + place) % Clothes.Length].Mid : Color.White;
        }
    }
}
