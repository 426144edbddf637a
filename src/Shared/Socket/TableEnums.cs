namespace Shared;

/// <summary>The card games of the tables.</summary>
public enum GameType : ushort { Poker7, Baduki, Holdem, GameTypes, Baccarat = 9 }

/// <summary>What a player asks of the table beside betting and cards.</summary>
public enum ActionType : ushort
{
    None,
    ExitGame,
    CancelExitGame,
    DecideStartGame,
    Emotion,
    KickOut,
    CancelKickOut,
    MoveRoom,
    ChangeVoice = 9,
    RefreshGameData = 15,
    PlayerSitIn = 21,
    PlayerSitOut = 22,
}

/// <summary>The bets.</summary>
public enum BettingType : ushort
{
    None,
    Die,
    Call,
    Double,
    Half,
    Quarter,
    Check,
    Seed,
    Full,
    Max,
    HoldemFree,
    SmallBlind,
    BigBlind,
    AllIn = 19,
}

/// <summary>The rounds of one betting step.</summary>
public enum BettingRound : ushort { First, Second, Final }

/// <summary>What a player asks of the Baccarat rooms.</summary>
public enum RoomActionType : ushort { None, GetRoomList, EnterRoom }

/// <summary>The kinds of play money.</summary>
public enum AssetType : ushort { Coin, Chip, Ruby, AssetTypes }

/// <summary>What a player at a table is doing; several flags may hold at once.</summary>
[Flags]
public enum PlayerState : ushort
{
    None = 0,
    Play = 1,
    WaitGame = 2,
    WaitExit = 4,
    Exit = 8,
    Disconnected = 16,
    MoveRoom = 32,
}

/// <summary>The emoticons: eight with text, eight pictures.</summary>
public enum EmotiType : ushort
{
    None,
    TXT_0, TXT_1, TXT_2, TXT_3, TXT_4, TXT_5, TXT_6, TXT_7,
    IMG_0 = 11, IMG_1, IMG_2, IMG_3, IMG_4, IMG_5, IMG_6, IMG_7,
}

/// <summary>The voices that call a player's bets: two men, two women.</summary>
public enum VoiceType : ushort { VCE_M1, VCE_M2, VCE_F1, VCE_F2 }

/// <summary>Why a table refuses a request.</summary>
public enum GameError : ushort
{
    None,
    Unexpected,
    NoPlayerInfo,
    PlayerState,
    GameStep,
    NotBoss,
    NotPlayerCount,
    AlreadySelected,
    NotPlayingUser,
    NotPlayerTurn,
    RoomAlreadyFull,
    NotHoldCard,
    NoMoney,
    NotAllPlayerReady,
    UnSelectableBetting,
    NotSameBettingMoney,
    AlreadyKicked,
    NotEnoughKick,
    TooFastEmoti,
    NoneHoldCard,
}

/// <summary>The steps of a hand of seven-card poker.</summary>
public enum Poker7GameStep : ushort
{
    None, Start, Choice, Draw0, Draw1, Betting1, Draw2, Betting2, Draw3, Betting3, Draw4, Betting4, Result, BreakTime,
}

/// <summary>The steps of a hand of Baduki.</summary>
public enum BadukiGameStep : ushort
{
    None, Start, Betting1, Exchange1, Betting2, Exchange2, Betting3, Exchange3, Betting4, Result, BreakTime,
}

/// <summary>The steps of a hand of Hold'em.</summary>
public enum HoldemGameStep : ushort
{
    None, Start, Choice, Betting1, Flop, Betting2, Turn, Betting3, River, Betting4, Showdown, Result, BreakTime,
}

/// <summary>With which card the betting of seven-card poker starts.</summary>
public enum Poker7RuleType : ushort { Rule4, Rule5, Rule6 }

/// <summary>Whether a hand of Baduki starts with an exchange or with betting.</summary>
public enum BadukiRuleType : ushort { ExchangeStart, BettingStart }
