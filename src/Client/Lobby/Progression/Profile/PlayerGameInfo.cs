using Client.Net;

namespace Client.Lobby.Progression;

/// <summary>
/// The player's records as the server last told them, one for each game. The profile asks once for each while it is open.
/// </summary>
public sealed class PlayerGameInfo : cSingletonNative<PlayerGameInfo>
{
    public Dictionary<string, P_PlayerInfo> dicGameInfo { get; } = [];

    /// <summary>Raised after a fresh record of some kind has come.</summary>
    public Signal<string> OnCommonTempEvent { get; } = new();

    /// <summary>The record of a kind, or an empty one.</summary>
    public P_PlayerInfo Get(string type) => dicGameInfo.GetValueOrDefault(type) ?? new();

    /// <summary>Runs an action once the record of a kind is known; a record that has already come is not asked for again.</summary>
    public void reqPlayerGameInfo(string type, Action callback)
    {
        if (!WebServerManager.GetInstance().IsConnected()) return;
        if (dicGameInfo.ContainsKey(type))
        {
            callback();
            return;
        }
        WebServerIO.GetInstance().Request(new ToS_PLAYER_INFO { type = type }, true).OnComplete += reply =>
        {
            if (reply.playerInfo == null) return;
            dicGameInfo[type] = reply.playerInfo;
            if (type == P_GAME_INFOTYPE.COMMON) LossLimitManager.GetInstance().InitPlayerInfo(reply.playerInfo);
            callback();
            OnCommonTempEvent.Raise(type);
        };
    }

    public void Clear() => dicGameInfo.Clear();
}
