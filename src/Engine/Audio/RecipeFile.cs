namespace Engine;

/// <summary>Files of "name: recipe" lines. A line that starts with blanks goes on with the one before; "#" starts a remark.</summary>
internal static class RecipeFile
{
    public static IEnumerable<(string Name, string Recipe)> Lines(string text, string file)
    {
        string? name = null;
        var recipe = "";
        foreach (var (line, number) in text.Split('\n').Select((line, index) => (line.TrimEnd(), index + 1)))
        {
            if (line.Length == 0 || line.StartsWith("# ", StringComparison.Ordinal)) continue;
            if (char.IsWhiteSpace(line[0]))
            {
                recipe += " " + line.Trim();
                continue;
            }
            if (name != null) yield return (name, recipe);
            var colon = line.IndexOf(':');
            if (colon < 1) throw new FormatException($"{file}, line {number}: expected \"name: recipe\", found \"{line}\"");
            name = line[..colon].Trim();
            recipe = line[(colon + 1)..].Trim();
        }
        if (name != null) yield return (name, recipe);
    }

    /// <summary>Adds to an error where it was found.</summary>
    public static T In<T>(string file, string name, Func<T> read)
    {
        try { return read(); }
        catch (FormatException error) { throw new FormatException($"{file}, {name}: {error.Message}", error); }
    }
}
