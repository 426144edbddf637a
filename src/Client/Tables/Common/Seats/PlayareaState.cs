namespace Client.Tables;

/// <summary>What a seat shows beside its player.</summary>
public enum PlayareaState : ushort
{
    None,
    Turn,
    Winner_high,
    Winner_middle,
    Winner_low,
    Wait,
    Loser,
    Loser_GiveUP,
    Holdem_Die,
}
