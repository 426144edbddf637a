using System.Collections.Frozen;
using Google.FlatBuffers;

namespace Shared;

/// <summary>Writes socket messages as FlatBuffers bodies and reads them back, trusting nothing in a body.</summary>
public static class MessageCodec
{
    private static readonly FrozenDictionary<MessageId, Lazy<ITableLayout>> Layouts =
        typeof(SocketMessage).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(SocketMessage)))
            .ToFrozenDictionary(
                type => ((SocketMessage)Activator.CreateInstance(type)!).Id,
                type => new Lazy<ITableLayout>(() => TableLayout.Of(type)));

    /// <summary>The body of a message.</summary>
    public static byte[] Encode(SocketMessage message)
    {
        var builder = new FlatBufferBuilder(256);
        builder.Finish(Layouts[message.Id].Value.Write(builder, message));
        return builder.SizedByteArray();
    }

    /// <summary>
    /// The message in a body, or null for an id that this version doesn't know.
    /// A damaged body throws <see cref="InvalidDataException"/>.
    /// </summary>
    public static SocketMessage? Decode(MessageId id, byte[] body)
    {
        if (!Layouts.TryGetValue(id, out var layout)) return null;
        try
        {
            return (SocketMessage)layout.Value.Read(new MessageBody(body), 0);
        }
        catch (Exception error) when (error is ArgumentException or IndexOutOfRangeException)
        {
            throw new InvalidDataException($"{id}: the body of {body.Length} bytes points outside itself", error);
        }
    }
}
