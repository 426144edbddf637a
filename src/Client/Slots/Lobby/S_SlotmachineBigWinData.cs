namespace Client.Slots.Lobby;

/// <summary>A large win that all players see.</summary>
public sealed record S_SlotmachineBigWinData(string gameId, string playerNickname, long betCoin, long winCoin)
{
    public S_SlotmachineBigWinData(P_SlotMachineMegaWinData row)
        : this(row.gameId ?? "", row.playerNickname ?? "", row.betCoin, row.winCoin) { }
}
