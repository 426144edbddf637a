using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>
/// The files that the server hands out: data tables, texts, the index of all content and the pictures it names under "assets/VERSION/",
/// and web pages under "pages/". Only names found here at the start are ever opened.
/// </summary>
internal sealed partial class ContentFiles
{
    /// <summary>Stands in tables and texts for the address of the server that hands them out.</summary>
    private const string OwnAddress = "http://localhost/";

    private readonly string address;
    private readonly OddsTables odds;
    private readonly Dictionary<string, byte[]> texts = [];
    private readonly Dictionary<string, string> pictures;
    private readonly Dictionary<string, string> pages;

    public ContentFiles(string folder, string address, OddsTables odds)
    {
        (this.address, this.odds) = (address, odds);
        foreach (var table in Enum.GetNames<TableFileName>())
            AddText(table + ".txt", Path.Combine(folder, "tables", table + ".json"));
        AddText("lang.csv", Path.Combine(folder, "lang.csv"));
        pictures = Files(folder, "art", "*.svg").ToDictionary(file => "art/" + file.Name, file => file.Path);
        pages = Files(folder, "pages", "*.html").ToDictionary(file => Path.ChangeExtension(file.Name, null), file => file.Path);
        texts["index.json"] = JsonSerializer.SerializeToUtf8Bytes(
            new[] { "art", "figures", "machines", "sounds" }.SelectMany(kind => Files(folder, kind, "*").Select(file => (Name: $"{kind}/{file.Name}", file.Path)))
                .OrderBy(file => file.Name, StringComparer.Ordinal).ToDictionary(file => file.Name, file => new FileInfo(file.Path).Length));
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var (_, text) in texts)
            hash.AppendData(text);
        AssetUrl = $"{address}assets/{Convert.ToHexStringLower(hash.GetHashAndReset())[..12]}/";
    }

    /// <summary>The base address of all assets. It holds a version: new content has a new address.</summary>
    public string AssetUrl { get; }

    /// <summary>The file at a path below the server's address, or nothing.</summary>
    public (byte[] Body, string Type)? Find(string path)
    {
        var (kind, rest) = path.Split('/', 2) is [var first, var second] ? (first, second) : (path, "");
        if (kind == "pages" && pages.TryGetValue(rest, out var page))
            return (Page(odds.Fill(File.ReadAllText(page))), "text/html; charset=utf-8");
        if (kind != "assets" || rest.Split('/', 2) is not [_, var name])
            return null;
        if (texts.TryGetValue(name, out var text))
            return (text, "text/plain; charset=utf-8");
        return pictures.TryGetValue(name, out var picture) ? (File.ReadAllBytes(picture), "image/svg+xml") : null;
    }

    private void AddText(string name, string file) => texts[name] = Encoding.UTF8.GetBytes(File.ReadAllText(file).Replace(OwnAddress, address));

    private static IEnumerable<(string Name, string Path)> Files(string folder, string kind, string pattern)
    {
        var root = Path.Combine(folder, kind);
        return Directory.Exists(root)
            ? Directory.EnumerateFiles(root, pattern, SearchOption.AllDirectories).Select(file => (Path.GetRelativePath(root, file).Replace('\\', '/'), file))
            : [];
    }

    /// <summary>A page file holds what is its own: the frame around it is the same for all.</summary>
    private static byte[] Page(string body) => Encoding.UTF8.GetBytes($$"""
        <!doctype html>
        <html lang="ko">
        <meta charset="utf-8">
        <meta name="viewport" content="width=device-width, initial-scale=1">
        <title>{{Heading().Match(body).Groups[1].Value}}</title>
        <style>
          body { margin: 0; background: #14122b; color: #e9e6f7; font: 16px/1.7 Pretendard, "Noto Sans KR", sans-serif; }
          main { max-width: 720px; margin: 0 auto; padding: 32px 24px 64px; }
          h1 { font-size: 26px; color: #ffd76a; } h2 { font-size: 18px; color: #c9b8ff; margin-top: 2em; }
          table { border-collapse: collapse; width: 100%; } th, td { padding: 8px 12px; border-bottom: 1px solid #35305e; text-align: left; }
          th { color: #c9b8ff; font-weight: 600; } td + td, th + th { text-align: right; }
        </style>
        <main>
        {{body}}
        </main>
        </html>
        """);

    [GeneratedRegex("<h1>(.*?)</h1>")]
    private static partial Regex Heading();
}
