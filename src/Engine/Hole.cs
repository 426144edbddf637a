using System.Diagnostics;
using System.Reflection;

namespace Engine;

/// <summary>Something that the game asked for and the content doesn't have.</summary>
/// <param name="Kind">"sound", "picture", "figure", "clip", "skin" or "text".</param>
/// <param name="Name">A clip's or skin's stands behind its figure's: "partner/GCR00A:idle".</param>
/// <param name="Asker">The methods that asked, innermost first.</param>
public sealed record Hole(string Kind, string Name, string Asker)
{
    private const int AskersTold = 5;

    public override string ToString() => $"There is no {Kind} \"{Name}\". Asked for by {Asker}.";

    internal static string FindAsker()
    {
        var callers = new StackTrace().GetFrames().Select(frame => frame.GetMethod()).OfType<MethodBase>()
            .Where(method => method.DeclaringType?.Namespace?.Split('.')[0] is not (null or nameof(Engine) or nameof(System)))
            .Select(method => $"{method.DeclaringType!.FullName?.Split('`')[0].Split('.')[^1]}.{method.Name}");
        return string.Join(" < ", callers.Distinct().Take(AskersTold));
    }
}
