namespace Client.Net;

/// <summary>A room that the lounge offers.</summary>
public abstract record LoungeRoomData
{
    /// <summary>The key by which the server knows it.</summary>
    public string roomID { get; init; } = "";
    public string title { get; init; } = "";
    public int roomNum { get; init; }
    public int count { get; init; }
    public int maxCount { get; init; }
    public bool enterable { get; init; }
    public string channelName { get; init; } = "";

    /// <summary>The letters of its rules.</summary>
    public string option { get; init; } = "";
}

/// <summary>A room of Baduki.</summary>
public sealed record BadukiRoomData : LoungeRoomData
{
    /// <summary>The whole pot may be bet, not only half of it.</summary>
    public bool IsFull => option.Contains('F');

    public bool IsBlind => option.Contains('Y');
}

/// <summary>A room of Hold'em.</summary>
public sealed record HoldemRoomData : LoungeRoomData
{
    /// <summary>'N' plain, 'C' with a choice of cards, 'B' blind.</summary>
    public char Rule => option.Contains('N') ? 'N' : option.Contains('C') ? 'C' : 'B';
}
