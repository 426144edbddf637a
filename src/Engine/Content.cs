namespace Engine;

/// <summary>The files that come with the game. Names are looked up in an index, never joined to a path.</summary>
public sealed class Content
{
    private static readonly Lazy<string> Place = new(Search);
    private static readonly Lazy<Dictionary<string, string>> Index = new(() =>
        Directory.EnumerateFiles(Place.Value, "*", SearchOption.AllDirectories)
            .ToDictionary(path => Path.GetRelativePath(Place.Value, path).Replace('\\', '/'), StringComparer.Ordinal));

    /// <summary>The folder of all content.</summary>
    public string Root => Place.Value;

    /// <summary>The path of a file such as "art/icon/shop.svg", or none.</summary>
    public string? Find(string name) => Index.Value.GetValueOrDefault(name);

    public bool Has(string name) => Index.Value.ContainsKey(name);

    /// <summary>The names of all files in a folder and below, such as "sounds/".</summary>
    public IEnumerable<string> In(string folder) =>
        Index.Value.Keys.Where(name => name.StartsWith(folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    public string ReadText(string name) => File.ReadAllText(Find(name) ?? throw new FileNotFoundException($"The content has no {name}."));

    private static string Search()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var found = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(found)) return found;
        }
        throw new DirectoryNotFoundException("The folder \"content\" was not found beside the program or above it.");
    }
}
