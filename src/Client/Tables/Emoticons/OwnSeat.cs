using Client.Net;

namespace Client.Tables;

/// <summary>The player's place at a table, as far as his emoticons need it.</summary>
public class OwnSeat
{
    /// <summary>At the table where he is.</summary>
    public static OwnSeat Current =>
        App.Current.Service<OwnSeats>().Special.GetValueOrDefault(GameServerData.GetInstance().game_type) ?? App.Current.Service<OwnSeat>();

    /// <summary>The button of the emoticons is lit.</summary>
    public virtual bool Offered => true;

    /// <summary>He only looks on, and says nothing.</summary>
    public virtual bool Watches => PlayerInfoManager.GetInstance().GetIdToIndex(WebServerData.GetInstance().authData.userId) < 0;

    /// <summary>What his girl wears here.</summary>
    public virtual string Costume =>
        PlayerInfoManager.GetInstance().GetInfo(0) is { } me ? me.Costume ?? "" : GirlCharInfoData.DEFAULT_COSTUME;

    public virtual void Say(EmotiType type) => GameServerManager.GetInstance().SendEmotion(type);
}

/// <summary>What the tables add to the girls' look-ups.</summary>
public static class GirlAtTable
{
    extension(GirlCharManager)
    {
        /// <summary>What the player's girl wears at the table where he sits.</summary>
        public static string GetCostumeOnlyInGame() => OwnSeat.Current.Costume;
    }
}

/// <summary>The games whose seats and requests are their own.</summary>
public sealed class OwnSeats
{
    public Dictionary<GameType, OwnSeat> Special { get; } = [];

    /// <summary>The player sat down or stood up in one of them.</summary>
    public Signal OnChange { get; } = new();
}
