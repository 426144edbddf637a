namespace Client.Net;

/// <summary>The games of the lounge, by their given numbers.</summary>
public enum LOUNGE_ENTER_TYPE { NONE, BADUKI, BACCARAT, HOLDEM, BACCARAT_SUPER_SIX, SLOTMACHINE }
