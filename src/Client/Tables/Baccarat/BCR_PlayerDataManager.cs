namespace Client.Tables.Baccarat;

/// <summary>Who sits where at the Baccarat table.</summary>
public sealed class BCR_PlayerDataManager : cSingletonNative<BCR_PlayerDataManager>
{
    private readonly SortedDictionary<int, C_BaccaratPlayer> dic = [];

    /// <summary>A seat was taken or left, or its bets changed.</summary>
    public Signal<int> OnChange { get; } = new();

    /// <summary>The player of a seat means to leave, or no longer does.</summary>
    public Signal<int> OnChangeProfile { get; } = new();

    /// <summary>Everyone who sits, by seat number.</summary>
    public IEnumerable<C_BaccaratPlayer> Seated => dic.Values;

    /// <summary>The player's own record; none while he watches.</summary>
    public C_BaccaratPlayer? Mine => GetData(Data.mySeatIndex);

    private static BCR_GameData Data => BCR_GameData.GetInstance();

    /// <summary>Empties all seats without telling anyone.</summary>
    public void Init() => dic.Clear();

    public C_BaccaratPlayer? GetData(int index_seat) => dic.GetValueOrDefault(index_seat);

    /// <summary>What a seat has on an area.</summary>
    public long GetBetting(int index_seat, BaccaratBettingType area) => GetData(index_seat)?.Betting.GetValueOrDefault(area) ?? 0;

    /// <summary>All that the player has on the table.</summary>
    public long GetTotalBetting() => Mine?.TotalBetting ?? 0;

    public void SetData(int index_seat, C_BaccaratPlayer data)
    {
        dic[index_seat] = data;
        OnChange.Raise(index_seat);
    }

    /// <summary>Takes the list of all who sit; the other seats are emptied.</summary>
    public void SetDatas(IReadOnlyList<C_BaccaratPlayer> list_player)
    {
        foreach (var player in list_player) SetData(player.SeatIndex, player);
        foreach (var seat in dic.Keys.Except(list_player.Select(player => player.SeatIndex)).ToArray()) RemoveData(seat);
    }

    public void RemoveData(int index_seat)
    {
        dic.Remove(index_seat);
        if (index_seat == Data.mySeatIndex)
        {
            Data.mySeatIndex = 0;
            Data.isBetDone = false;
        }
        OnChange.Raise(index_seat);
    }

    /// <summary>Areas that the message does not name keep their amounts.</summary>
    public void UpdateBetting(GS2C_BACCARAT_BETTING message)
    {
        if (GetData(message.SeatIndex) is { } player)
        {
            player.Coin = message.Coin;
            foreach (var bet in message.Betting) player.Betting[bet.Type] = bet.Coin;
        }
        if (message.SeatIndex == Data.mySeatIndex) Data.isBetDone = message.Done;
        OnChange.Raise(message.SeatIndex);
    }

    public void UpdateWaitExit(GS2C_BACCARAT_EXITRESERVED message)
    {
        if (GetData(message.SeatIndex) is { } player) player.ExitReserved = message.ExitReserved;
        OnChangeProfile.Raise(message.SeatIndex);
    }
}
