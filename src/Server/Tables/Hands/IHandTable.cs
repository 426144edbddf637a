namespace Server;

/// <summary>What a hand needs from the table it is played at.</summary>
public interface IHandTable
{
    /// <summary>Sends everyone a message of his own; the client plays it for so many seconds before it goes on.</summary>
    void Tell(Func<Telling, SocketMessage?> message, double playing = 0);

    /// <summary>Leaves the players so many seconds more before the hand goes on.</summary>
    void Pause(double seconds);

    /// <summary>Pays out what the seats have won. Called once, before the result is told.</summary>
    void Settle(CardHand hand);
}

/// <summary>For whom and when a message is written.</summary>
public abstract class Telling
{
    /// <summary>The receiver's player id.</summary>
    public required string Receiver { get; init; }
    /// <summary>The table's clock; no two messages share a moment.</summary>
    public required long Time { get; init; }
    /// <summary>When a decision asked for now must be made.</summary>
    public required long Limit { get; init; }

    /// <summary>Everyone seated, as the receiver may see them.</summary>
    public abstract PlayerInfo[] Players { get; }
    /// <summary>The room's statistics of winning hands.</summary>
    public abstract WinHandInfo[] WinHandRates { get; }
    /// <summary>The step, pot and boss of this moment.</summary>
    public abstract GS2C_NOTI_CHANGE_INFO Change { get; }
}
