namespace Shared;

/// <summary>How one end of a connection enciphers the bodies of its messages and deciphers those of the other end.</summary>
public interface IFrameSeal
{
    /// <summary>The payload of an outgoing frame.</summary>
    byte[] Seal(MessageId id, byte[] body);

    /// <summary>The body in an incoming payload. What cannot be read throws, and the connection ends.</summary>
    byte[] Open(MessageId id, byte[] payload);
}
