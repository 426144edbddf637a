namespace Shared;

/// <summary>What a player asks of a Baccarat table.</summary>
public enum BaccaratActionType : ushort
{
    None,
    PlayerSitIn,
    PlayerSitOut,
    ExitGame,
    CancelExit,
    Betting,
    Emotion = 10,
    RefreshGameData = 15,
}

/// <summary>The bet areas: player pair, player, tie, banker, banker pair.</summary>
public enum BaccaratBettingType : ushort { PP, PW, TIE, BW, BP, Count }

/// <summary>The steps of a hand of Baccarat.</summary>
public enum BaccaratGameStep : ushort
{
    READY,
    START,
    BETTING,
    NO_MORE_BET = 31,
    DRAW_CARDS_1ST,
    DRAW_CARDS_2ND,
    OPEN_CARDS_1ST,
    OPEN_PLAYER_2ND,
    OPEN_BANKER_2ND,
    OPEN_PLAYER_3RD,
    OPEN_BANKER_3RD,
    COMPARING,
    GAMERESULT,
}

/// <summary>The rules of a Baccarat room.</summary>
public enum BaccaratRuleType : ushort { Normal, Super6 }
