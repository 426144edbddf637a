namespace Server;

/// <summary>Where a player asked to go. The room itself is found when the connection comes: until then seats are taken and given up.</summary>
/// <param name="Channel">The channel.</param>
/// <param name="RoomId">A certain room, if any.</param>
/// <param name="New">Whether to open a room.</param>
/// <param name="Seats">The seats of a room to open.</param>
/// <param name="Options">The option letters of a room to open.</param>
public sealed record RoomWish(TableRowChannel Channel, string? RoomId = null, bool New = false, int Seats = RoomWish.MostSeats, string Options = "")
{
    public const int MostSeats = 5;

    /// <summary>Reads what a player asked for when opening a room: the channel, "#", the seats, "!", the option letters.</summary>
    public static RoomWish? Read(string? text, Func<string, TableRowChannel?> channel)
    {
        if (text?.Split('#') is not [var id, var rest] || rest.Split('!') is not [var seats, [var betting, var rule] options]) return null;
        if (channel(id) is not { } row || !int.TryParse(seats, out var count) || count is < 2 or > MostSeats || betting is not ('F' or 'H') || rule is not ('Y' or 'N')) return null;
        return new(row, New: true, Seats: count, Options: options);
    }
}
