using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Server;

/// <summary>
/// The files that the server hands out: data tables, texts, the index of all content and the pictures it names under "assets/VERSION/",
/// and web pages under "pages/"; for developer scenes also sample pictures under "common/". Only names found here
/// at the start are ever opened.
/// </summary>
internal sealed class ContentFiles
{
    /// <summary>Stands in tables and texts for the address of the server that hands them out.</summary>
    private const string OwnAddress = "http://localhost/";

    /// <summary>Begins the names of the pages that only developer scenes open.</summary>
    private const string TestPage = "test-";

    private readonly string address;
    private readonly OddsTables odds;
    private readonly Dictionary<string, byte[]> texts = [];
    private readonly Dictionary<string, string> pictures;
    private readonly Dictionary<string, string> pages;
    private readonly Dictionary<string, string> samples;

    public ContentFiles(ServerOptions options, string address, OddsTables odds)
    {
        var folder = options.Content;
        this.address = address;
        this.odds = odds;
        foreach (var table in Enum.GetNames<TableFileName>())
            AddText(table + ".txt", Path.Combine(folder, "tables", table + ".json"));
        AddText("lang.csv", Path.Combine(folder, "lang.csv"));
        pictures = Files(folder, "art", "*.svg").ToDictionary(file => "art/" + file.Name, file => file.Path);
        pages = Files(folder, "pages", "*.html")
            .Where(file => options.Developer || !file.Name.StartsWith(TestPage, StringComparison.Ordinal))
            .ToDictionary(file => Path.ChangeExtension(file.Name, null), file => file.Path);
        // Nobody can join who plays alone.
        if (!options.IsShared)
            pages["invite"] = pages["invite-alone"];
        samples = Files(folder, "samples", "*.png").Where(_ => options.Developer).ToDictionary(file => file.Name, file => file.Path);
        texts["index.json"] = JsonSerializer.SerializeToUtf8Bytes(
            new[] { "art", "figures", "machines", "sounds" }.SelectMany(kind =>
                Files(folder, kind, "*").Select(file => (Name: $"{kind}/{file.Name}", file.Path)))
                .OrderBy(file => file.Name, StringComparer.Ordinal)
                .ToDictionary(file => file.Name, file => new FileInfo(file.Path).Length));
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
            return (Encoding.UTF8.GetBytes(Html.Page(odds.Fill(File.ReadAllText(page).Replace(OwnAddress, address)))),
                "text/html; charset=utf-8");
        if (kind == "common" && samples.TryGetValue(Path.GetFileName(rest), out var sample))
            return (File.ReadAllBytes(sample), "image/png");
        if (kind != "assets" || rest.Split('/', 2) is not [_, var name])
            return null;
        if (texts.TryGetValue(name, out var text))
            return (text, "text/plain; charset=utf-8");
        return pictures.TryGetValue(name, out var picture) ? (File.ReadAllBytes(picture), "image/svg+xml") : null;
    }

    private void AddText(string name, string file) =>
        texts[name] = Encoding.UTF8.GetBytes(File.ReadAllText(file).Replace(OwnAddress, address));

    private static IEnumerable<(string Name, string Path)> Files(string folder, string kind, string pattern)
    {
        var root = Path.Combine(folder, kind);
        return Directory.Exists(root)
            ? Directory.EnumerateFiles(root, pattern, SearchOption.AllDirectories)
            .Select(file => (Path.GetRelativePath(root, file).Replace('\\', '/'), file))
            : [];
    }
}
