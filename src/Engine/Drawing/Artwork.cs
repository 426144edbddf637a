using System.Security.Cryptography;

namespace Engine;

/// <summary>An SVG text somewhere: in a file, or behind a recipe. It is held only while some thread draws it.</summary>
internal sealed class Artwork
{
    private readonly Func<byte[]> read;
    private readonly Lazy<(string Fingerprint, Box View)> facts;
    private readonly WeakReference<SvgDocument?> document = new(null);

    /// <param name="read">Gives the text; runs on other threads.</param>
    public Artwork(Func<byte[]> read)
    {
        this.read = read;
        facts = new(() =>
        {
            var text = read();
            var root = SvgElement.Read(text[..Math.Min(text.Length, HeadLength)]);
            return (Convert.ToHexStringLower(SHA256.HashData(text), 0, 12), root.ViewBox);
        });
    }

    /// <summary>So many bytes hold the root's attributes.</summary>
    public const int HeadLength = 1024;

    /// <summary>The same for the same text, and for no other.</summary>
    public string Fingerprint => facts.Value.Fingerprint;

    /// <summary>Its view box, y down.</summary>
    public Box View => facts.Value.View;

    public SvgDocument Open()
    {
        lock (document)
        {
            if (!document.TryGetTarget(out var open)) document.SetTarget(open = new SvgDocument(read()));
            return open;
        }
    }
}

/// <summary>What one picture shows: a whole artwork, or a stretch of its text, such as a layer of a figure.</summary>
internal sealed record Drawing(Artwork Artwork, Range? Part = null);
