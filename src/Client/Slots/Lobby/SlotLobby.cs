namespace Client.Slots.Lobby;

/// <summary>What the server has told of the slot machines and of the large wins in them. It is kept while their page is closed.</summary>
public sealed class SlotLobby : cSingletonNative<SlotLobby>
{
    private List<S_SlotmachineBigWinData> list_save_big_win = [];

    /// <summary>The machines in the order of the lobby.</summary>
    public IReadOnlyList<S_SlotMachineGameData> list_game { get; private set; } = [];

    /// <summary>The large wins, the newest first.</summary>
    public IReadOnlyList<S_SlotmachineBigWinData> list_big_win { get; private set; } = [];

    /// <summary>How many wins came in front of those that were shown last; -1 when none has to slide in.</summary>
    public int new_win_index { get; private set; } = -1;

    /// <summary>Raised when there are other machines.</summary>
    public Signal OnLoadList { get; } = new();

    /// <summary>Raised when there may be other wins.</summary>
    public Signal OnLoadWins { get; } = new();

    /// <summary>Raised when jackpots have grown or were won.</summary>
    public Signal OnUpdateJackpot { get; } = new();

    /// <summary>Takes everything of a list.</summary>
    public void Init(ToC_SLOTMACHINE_LIST reply)
    {
        InitBigWin(reply.megaWinList);
        Init(reply.gameList);
    }

    /// <summary>Takes the wins and jackpots of a newer list; the machines stay as they are.</summary>
    public void Refresh(ToC_SLOTMACHINE_LIST reply)
    {
        InitBigWin(reply.megaWinList);
        UpdateJackpot(reply.gameList);
    }

    public void Init(IEnumerable<P_SlotMachineGameData>? gameList)
    {
        list_game = [.. (gameList ?? []).Select(row => new S_SlotMachineGameData(row)).OrderBy(game => game.order)];
        OnLoadList.Raise();
    }

    public void InitBigWin(IEnumerable<P_SlotMachineMegaWinData>? megaWinList)
    {
        list_big_win = [.. (megaWinList ?? []).Select(row => new S_SlotmachineBigWinData(row))];
        new_win_index = list_save_big_win.Count > 0 && list_big_win.ToList().IndexOf(list_save_big_win[0]) is > 0 and var index
            ? index : -1;
        OnLoadWins.Raise();
    }

    /// <summary>Remembers which wins the player sees.</summary>
    public void Shown()
    {
        list_save_big_win = [.. list_big_win];
        new_win_index = -1;
    }

    /// <summary>Takes the amounts of a newer list; a machine that has none there keeps its last.</summary>
    public void UpdateJackpot(IEnumerable<P_SlotMachineGameData>? gameList)
    {
        foreach (var row in gameList ?? [])
            if (row.jackpot > 0 && list_game.FirstOrDefault(game => game.gameId == row.gameId) is { } game) game.jackpot = row.jackpot;
        OnUpdateJackpot.Raise();
    }
}
