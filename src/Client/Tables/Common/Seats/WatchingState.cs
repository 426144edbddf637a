namespace Client.Tables;

/// <summary>What a player of the lounge has asked for between his seat and the watchers.</summary>
public enum WatchingState
{
    NONE,
    WATCHING,
    WATCHING_APPLY,
    WATCHING_CANCEL,
    ATTEND_APPLY,
    ATTEND_CANCEL,
}
