namespace Server;

/// <summary>A part of a hand in which players decide something, one after another or all at once.</summary>
public abstract class HandPhase(CardHand hand, int step)
{
    protected CardHand Hand => hand;

    /// <summary>The step in the game's own count.</summary>
    public int Step => step;

    /// <summary>Who has yet to decide now; the phase is over when nobody has.</summary>
    public abstract IEnumerable<HandSeat> Deciding { get; }

    /// <summary>Whether all decide at once and are asked together; otherwise each is asked when the one before him has decided.</summary>
    public virtual bool Together => false;

    /// <summary>Tells the table whose turn it is.</summary>
    public virtual void Ask() => Hand.Table.Tell(Question);

    /// <summary>The message that tells one receiver whose turn it is.</summary>
    public abstract SocketMessage Question(Telling to);

    /// <summary>Carries out what a deciding player asks for; false when it is not allowed.</summary>
    public abstract bool Act(HandSeat seat, SocketMessage request);

    /// <summary>Decides for a player whose time is up.</summary>
    public abstract void TimeOut(HandSeat seat);
}
