using System.IO.Enumeration;
using Engine;

namespace Work.Playing;

/// <summary>What the content is known to lack: it fails neither tests nor films.</summary>
public static class KnownHoles
{
    private static readonly string List = Path.Combine(Workshop.Root, "tests", "known-holes.txt");

    /// <summary>"KIND NAME", with * for any letters.</summary>
    public static IReadOnlyList<string> Patterns { get; } = File.Exists(List) ? File.ReadAllLines(List) : [];

    public static bool IsAmong(this Hole hole, IEnumerable<string> patterns) =>
        patterns.Any(pattern => FileSystemName.MatchesSimpleExpression(pattern, $"{hole.Kind} {hole.Name}", false));
}
