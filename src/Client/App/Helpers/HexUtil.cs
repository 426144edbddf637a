namespace Client;

/// <summary>Bytes as text.</summary>
public static class HexUtil
{
    /// <summary>Two small hexadecimal digits for each byte.</summary>
    public static string ToHex(params ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(bytes);
}
