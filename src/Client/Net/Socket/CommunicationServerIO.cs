namespace Client.Net;

/// <summary>The line to the communication server: friends, invitations, the jackpot.</summary>
public sealed class CommunicationServerIO : SocketTransport<CommunicationServerIO>
{
    public CommunicationServerIO() => Name = "[CommunicationServerIO]";

    /// <summary>A burst of news is spread over the frames.</summary>
    protected override bool HandsOutAll => false;
}
