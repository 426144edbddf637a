namespace Client.Tables.Baccarat;

/// <summary>How the player comes to a table.</summary>
public enum EntryKind
{
    /// <summary>He is on his way to the list, where he chooses a room.</summary>
    List,

    /// <summary>He has chosen the room.</summary>
    Choice,

    /// <summary>He never left the room, but the table starts from nothing.</summary>
    Refresh,

    /// <summary>He was cut off, and the server puts him back where he was.</summary>
    Reconnect,
}

/// <summary>A way to a table or to the list: under way until the server has told the state of the room, or the rooms.</summary>
/// <param name="Kind">What is asked of the server.</param>
/// <param name="Room">The room's id; empty while only the server knows it.</param>
public sealed record Entry(EntryKind Kind, string Room = "");
