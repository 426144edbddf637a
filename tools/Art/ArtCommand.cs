/*
 * Turns a named ArtSet into files and contact sheets. Run finds the set's class by reflection,
 * splits the remaining arguments into words, options and a clip's name, and lets Make draw the
 * pictures. Write then stores each one, and the sheets come last, so an unknown clip is reported
 * only after the pictures and the first sheet are saved. Wrong usage ends in a UsageError
 * throughout.
 */
namespace Work.Art;

/// <summary>./work art: draws a set of pictures into the content, and sheets to look at.</summary>
public sealed class ArtCommand : ICommand
{
    public string Name => "art";

    public string Summary => "draws a set of pictures into content/, and a contact sheet into out/art/";

    public string Help => $"""
        ./work art SET [WORD ...] [--grid] [--clip NAME]

        Draws the pictures of a set (a class in tools/Art/Sets) into content/ and shows them in out/art/SET.png, the small ones
        also at 55 pixels and in grey. A machine's world is also shown put together, in out/art/SET-scene.png. See docs/art.md.

          WORD          only the pictures with this in their names, shown large
          --grid        with the drawing's own numbers laid over them
          --clip NAME   eight moments of that clip, in out/art/SET-clip.png

        Sets: {string.Join(' ', Sets.Select(set => set.Name))}
        """;

    /// <summary>
    /// Any concrete subclass of ArtSet in this assembly is a set, with no list to keep; the ordinal
    /// order makes the help read the same on each machine.
    /// </summary>
    private static IEnumerable<Type> Sets => typeof(ArtSet).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(ArtSet)) && !type.IsAbstract)
        .OrderBy(type => type.Name, StringComparer.Ordinal);

    public int Run(string[] arguments)
    {
        if (arguments is not [var name, .. var rest]) throw new UsageError(Help);
        // A world's class may end in "Art", to differ from the machine's other classes.
        var type = Sets.FirstOrDefault(set => new[] { name, name + "Art" }.Contains(set.Name, StringComparer.OrdinalIgnoreCase))
            ?? throw new UsageError($"There is no set \"{name}\": ./work art --help lists them.");
        if (rest.Except(["--grid", "--clip"]).FirstOrDefault(word => word.StartsWith('-')) is { } unknown)
            throw new UsageError($"There is no option {unknown}: ./work art --help lists them.");
        // A trailing --clip is refused here, because the next line would take its missing name for
        // no clip at all.
        if (rest is [.., "--clip"]) throw new UsageError("--clip needs a name.");
        var clip = rest.SkipWhile(word => word != "--clip").ElementAtOrDefault(1);
        // The word after --clip is its name and not a filter: "wolf --grid --clip run" leaves the
        // words [wolf] and the clip "run".
        string[] words = [.. rest.Where((word, index) =>
            !word.StartsWith("--", StringComparison.Ordinal) && (index == 0 || rest[index - 1] != "--clip"))];

        var set = (ArtSet)Activator.CreateInstance(type)!;
        var drawings = Make(set, words);
        if (drawings is []) throw new UsageError($"{type.Name} has no such picture.");
        var sheets = Path.Combine(Workshop.Root, "out", "art");
        // Samples are only for looking at, so they go beside the sheets and stay out of the
        // content.
        foreach (var drawing in drawings) Write(drawing, set.IsSample ? sheets : Workshop.Content);
        foreach (var drawing in drawings.Where(drawing => !drawing.Motions.IsEmpty))
        {
            var (layers, bytes) = Renderer.Weigh(drawing.Svg, drawing.View.Width);
            Console.WriteLine($"{drawing.Name}: {drawing.Svg.Length / 1000} kB, {layers} layers of {bytes / 1000} kB");
        }
        Console.WriteLine($"{drawings.Length} pictures, {drawings.Sum(drawing => drawing.Svg.Length) / 1000} kB");

        // Saves a sheet under the set's name as it was typed and prints its path; an empty sheet,
        // such as that of a set without scenes, leaves no file.
        void Show(ContactSheet sheet, string ending)
        {
            if (sheet.IsEmpty) return;
            var path = Path.Combine(sheets, name + ending + ".png");
            sheet.Save(path);
            Console.WriteLine(path);
        }
        Show(words is [] ? ContactSheet.Of(drawings) : ContactSheet.Close(drawings, rest.Contains("--grid")), "");
        // Scenes are put together only when the whole set was drawn, not from a few chosen
        // pictures.
        if (words is []) Show(ContactSheet.Staged(set.Scenes(drawings)), "-scene");
        if (clip == null) return 0;
        var moments = ContactSheet.Film(drawings, clip);
        if (moments.IsEmpty) throw new UsageError($"None of these pictures has a clip \"{clip}\".");
        Show(moments, "-clip");
        return 0;
    }

    private static Drawing[] Make(ArtSet set, string[] words)
    {
        try
        {
            return set.Make(words);
        }
        catch (AggregateException errors) when (errors.InnerException is UsageError first)
        {
            throw first;
        }
    }

    private static void Write(Drawing drawing, string folder)
    {
        var path = Path.Combine(folder, drawing.File);
        // The drawing's file name may contain folders of its own.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Pictures are large: the history shouldn't get a new copy of one for its spelling alone.
        var svg = path + ".svg";
        if (!File.Exists(svg) || !drawing.IsSameAs(File.ReadAllText(svg))) File.WriteAllText(svg, drawing.Svg);
        if (drawing.OwnClips != null) File.WriteAllText(path + ".json", drawing.OwnClips);
    }
}
