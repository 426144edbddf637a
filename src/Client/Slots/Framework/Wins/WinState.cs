namespace Client.Slots;

/// <summary>How large a win is, measured in total bets.</summary>
public enum WinState { NORMAL, BIG_WIN, MASSIVE_WIN, HUGE_WIN, MEGA_WIN, SUPER_MEGA_WIN }
