using Client.Net;

namespace Client.Tables;

/// <summary>Who sits where at the table, by screen seat; the own seat is 0.</summary>
public sealed class PlayerInfoManager : cSingletonNative<PlayerInfoManager>
{
    private readonly SortedDictionary<int, PlayerInfo> dic_playerInfo = [];

    /// <summary>A seat became occupied.</summary>
    public Signal<(int Seat, PlayerInfo Player)> OnAdd { get; } = new();

    /// <summary>What is known of a seated player changed.</summary>
    public Signal<(int Seat, PlayerInfo Player)> OnUpdate { get; } = new();

    /// <summary>A seat was emptied; with the player who left.</summary>
    public Signal<(int Seat, PlayerInfo Player)> OnRemove { get; } = new();

    /// <summary>A seated player's state was told; with the server's time of it, or 0.</summary>
    public Signal<(int Seat, PlayerState State, long Time)> OnUpdateState { get; } = new();

    private static GameServerData Table => GameServerData.GetInstance();

    /// <summary>Forgets everybody, silently: a new table begins.</summary>
    public void Init() => dic_playerInfo.Clear();

    public PlayerInfo? GetInfo(int seat) => dic_playerInfo.GetValueOrDefault(seat);

    public PlayerInfo? GetPlayerInfo(string? id) => GetInfo(GetIdToIndex(id));

    public string GetPlayerId(int seat) => GetInfo(seat)?.PlayerId ?? "";

    /// <summary>The screen seat of a player, or -1.</summary>
    public int GetIdToIndex(string? id)
    {
        foreach (var (seat, player) in dic_playerInfo)
            if (player.PlayerId == id) return seat;
        return -1;
    }

    /// <summary>The player at a seat as the server counts them, or an empty text.</summary>
    public string GetTableIdxToID(int tableIdx) =>
        dic_playerInfo.Values.FirstOrDefault(player => player.TableIdx == tableIdx)?.PlayerId ?? "";

    public int GetCount() => dic_playerInfo.Count;

    public List<PlayerInfo> GetList() => [.. dic_playerInfo.Values];

    /// <summary>The occupied seats in the order of play: from the boss of the hand around the table.</summary>
    public List<int> GetPlayindexList()
    {
        List<int> seats = [.. dic_playerInfo.Keys];
        var boss = Math.Max(seats.IndexOf(GetIdToIndex(Table.id_boss)), 0);
        return [.. seats[boss..], .. seats[..boss]];
    }

    /// <summary>Replaces everybody: who is not named has left. Who has no seat is left out.</summary>
    public void UpdatePlayerInfos(IEnumerable<PlayerInfo> players, long time)
    {
        var seated = players.Where(player => player.TableIdx >= 0).ToDictionary(player => Table.PlayerInfoToIndex(player));
        foreach (var seat in dic_playerInfo.Keys.Except(seated.Keys).ToArray()) UpdatePlayerInfo(seat, null, time);
        foreach (var (seat, player) in seated) UpdatePlayerInfo(seat, player, time);
    }

    /// <summary>Seats a player, brings him up to date, or takes him away.</summary>
    public void UpdatePlayerInfo(int seat, PlayerInfo? player, long time)
    {
        if (seat < 0) return;
        var known = dic_playerInfo.TryGetValue(seat, out var old);
        if (player == null)
        {
            dic_playerInfo.Remove(seat);
            if (known) OnRemove.Raise((seat, old!));
            return;
        }
        dic_playerInfo[seat] = player;
        (known ? OnUpdate : OnAdd).Raise((seat, player));
        OnUpdateState.Raise((seat, player.State, time));
    }

    public void UpdatePlayerState(int seat, PlayerState state, long time)
    {
        if (!Change(seat, player => player with { State = state })) return;
        OnUpdateState.Raise((seat, state, time));
    }

    /// <summary>Changes what is known of a seated player without telling anyone; false for an empty seat.</summary>
    public bool Change(int seat, Func<PlayerInfo, PlayerInfo> change)
    {
        if (GetInfo(seat) is not { } player) return false;
        dic_playerInfo[seat] = change(player);
        return true;
    }

    public override string ToString() => "dic_playerInfo.Keys: " + string.Join(',', dic_playerInfo.Keys);
}
