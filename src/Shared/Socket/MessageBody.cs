using Google.FlatBuffers;

namespace Shared;

/// <summary>A received body. The library checks every access; this adds the guard against bodies that unfold without end.</summary>
internal sealed class MessageBody(byte[] bytes)
{
    // Offsets may share what they point to, so that a few kilobytes could describe millions of records.
    // An honest body shares at most some texts: four times its own size is plenty.
    private long allowance = 4L * bytes.Length;

    /// <summary>The library's reader; its positions count from the start of the body.</summary>
    public readonly Table Reader = new(0, new ByteBuffer(bytes));

    public ByteBuffer Bytes => Reader.bb;

    /// <summary>Accounts for bytes about to be read.</summary>
    public void Spend(long count)
    {
        allowance -= count;
        if (count < 0 || allowance < 0) throw new InvalidDataException("The body describes more than it holds");
    }
}
