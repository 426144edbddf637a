namespace Server;

/// <summary>
/// Where a player asked to go. The room itself is found when the connection comes: until then seats are taken and given up.
/// </summary>
/// <param name="Channel">The channel.</param>
/// <param name="RoomId">A certain room, if any.</param>
/// <param name="New">Whether to open a room.</param>
/// <param name="Seats">The seats of a room to open; 0 for as many as the game has.</param>
/// <param name="Options">The option letters of a room to open.</param>
public sealed record RoomWish(TableRowChannel Channel, string? RoomId = null, bool New = false, int Seats = 0, string Options = "")
{
    /// <summary>What a player may choose when opening a room: the numbers of seats and the option letters.</summary>
    private static readonly Dictionary<GameType, (int[] Seats, string[] Options)> choices = new()
    {
        [GameType.Baduki] = ([2, 3, 4, 5], ["FN", "FY", "HN", "HY"]),
        [GameType.Holdem] = ([2, 6, 9], ["N", "C", "B"]),
    };

    /// <summary>Reads what a player asked for when opening a room: the channel, "#", the seats, "!", the option letters.</summary>
    public static RoomWish? Read(string? text, Func<string, TableRowChannel?> channel)
    {
        if (text?.Split('#') is not [var id, var rest] || rest.Split('!') is not [var seats, var options]) return null;
        if (channel(id) is not { } row || !choices.TryGetValue(row.Game, out var choice)) return null;
        if (!int.TryParse(seats, out var count) || !choice.Seats.Contains(count) || !choice.Options.Contains(options)) return null;
        if (row.IsPlain && options != "N") return null;
        return new(row, New: true, Seats: count, Options: options);
    }
}
