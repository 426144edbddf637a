namespace Engine;

/// <summary>An SVG text that has been read. Several threads may draw parts of it at once.</summary>
internal sealed class SvgDocument
{
    private readonly Dictionary<string, SvgElement> ids = new(StringComparer.Ordinal);

    public SvgDocument(byte[] text)
    {
        Root = SvgElement.Read(text);
        Index(Root);
    }

    public SvgElement Root { get; }

    /// <summary>What "#id" or "url(#id)" leads to.</summary>
    public SvgElement Find(ReadOnlySpan<byte> reference)
    {
        var id = SvgElement.Text(reference[(reference.IndexOf((byte)'#') + 1)..].TrimEnd((byte)')'));
        return ids.GetValueOrDefault(id) ?? throw new FormatException($"The picture has no element \"{id}\".");
    }

    private void Index(SvgElement element)
    {
        if (element["id"u8] is [_, ..] id) ids.TryAdd(SvgElement.Text(id), element);
        for (var child = element.First; child != null; child = child.Next) Index(child);
    }
}
