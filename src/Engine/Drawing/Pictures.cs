using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Draws a picture of code: gives the SVG text for a size.</summary>
/// <remarks>The box asked for runs from 0, 0 to width, height; a larger view box leaves room for shadows around it.</remarks>
/// <param name="arguments">What follows the recipe's name: "button:gold:pressed" gives "gold" and "pressed".</param>
public delegate string Recipe(string[] arguments, float width, float height);

/// <summary>All pictures by name: files of the content, and recipes with a size.</summary>
public sealed partial class Pictures
{
    /// <summary>A plain white area of any size.</summary>
    public const string White = "white";

    private readonly Content content;
    private readonly Dictionary<string, Picture> files = new(StringComparer.Ordinal);
    private readonly Dictionary<(string Name, Vector2 Size), Picture> made = [];
    private readonly Dictionary<string, Recipe> recipes = new(StringComparer.Ordinal);

    internal Pictures(Content content) => this.content = content;

    /// <summary>Adds pictures made by code: "button" draws "button:gold", "button:navy:pressed" and so on.</summary>
    public void AddRecipe(string name, Recipe recipe) => recipes[name] = recipe;

    /// <summary>There is a picture or recipe of this name.</summary>
    public bool Has(string name) => name == White || recipes.ContainsKey(RecipeName(name)) || content.Has($"art/{name}.svg");

    /// <summary>The picture of a name, such as "icon/shop". An unknown name gives one that draws nothing.</summary>
    public Picture Find(string name)
    {
        if (files.TryGetValue(name, out var known)) return known;
        var size = name == White ? Vector2.One : content.Find($"art/{name}.svg") is { } path ? ViewBox(ReadStart(path)).Size : Vector2.Zero;
        return files[name] = new Picture(name, size);
    }

    /// <summary>The picture of a recipe in a size, such as "button:gold". Other names are files, whatever the size.</summary>
    public Picture Find(string name, Vector2 size)
    {
        if (!recipes.ContainsKey(RecipeName(name))) return Find(name);
        if (made.TryGetValue((name, size), out var known)) return known;
        return made[(name, size)] = new Picture(name, size);
    }

    internal bool IsRecipe(string name) => recipes.ContainsKey(RecipeName(name));

    private static string RecipeName(string name) => name.IndexOf(':') is > 0 and var colon ? name[..colon] : name;

    private static string ReadStart(string path)
    {
        using var file = File.OpenRead(path);
        Span<byte> start = stackalloc byte[1024];
        return Encoding.UTF8.GetString(start[..file.ReadAtLeast(start, start.Length, false)]);
    }

    /// <summary>The view box of an SVG text, y down.</summary>
    internal static Box ViewBox(string svg)
    {
        var numbers = ViewBoxNumbers().Match(svg);
        if (!numbers.Success) throw new FormatException("An SVG needs a view box of four numbers.");
        float Number(int group) => float.Parse(numbers.Groups[group].ValueSpan, CultureInfo.InvariantCulture);
        var low = new Vector2(Number(1), Number(2));
        return new(low, low + new Vector2(Number(3), Number(4)));
    }

    [GeneratedRegex("""viewBox\s*=\s*["']\s*([-+.\deE]+)[\s,]+([-+.\deE]+)[\s,]+([-+.\deE]+)[\s,]+([-+.\deE]+)\s*["']""")]
    private static partial Regex ViewBoxNumbers();
}
