using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Work.Films;

/// <summary>Marks a static class whose public methods are words of a film's script: adding one touches no list.</summary>
/// <param name="title">What stands above them in the help.</param>
/// <param name="order">Their place in the help; the words of features come last.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WordsAttribute(string title, int order = int.MaxValue) : Attribute
{
    public string Title => title;

    public int Order => order;
}

/// <summary>Makes a method a word: <c>GoOn(Film film, string name, int count = 1)</c> is written <c>go-on:NAME[:COUNT]</c>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class WordAttribute(string meaning, string example = "") : Attribute
{
    public string Meaning => meaning;

    public string Example => example;
}

/// <summary>One word of the script's language.</summary>
public sealed class Word(MethodInfo method)
{
    private readonly ParameterInfo[] parameters = method.GetParameters()[1..];

    /// <summary>Every word, in the order of the help.</summary>
    public static IReadOnlyList<Word> All { get; } = [.. typeof(Word).Assembly.GetTypes()
        .Where(type => type.IsDefined(typeof(WordsAttribute)))
        .SelectMany(type => type.GetMethods().Where(method => method.IsDefined(typeof(WordAttribute))))
        .Select(method => new Word(method))
        .OrderBy(word => word.Group.Order)];

    public string Name { get; } = JsonNamingPolicy.KebabCaseLower.ConvertName(method.Name);

    public WordsAttribute Group { get; } = method.DeclaringType!.GetCustomAttribute<WordsAttribute>()!;

    public WordAttribute Help { get; } = method.GetCustomAttribute<WordAttribute>()!;

    /// <summary>How it is written.</summary>
    public string Form => Name + string.Concat(parameters.Select(parameter =>
        string.Format(null, parameter.IsOptional ? "[:{0}]" : ":{0}", parameter.Name!.ToUpperInvariant())));

    /// <summary>Reads a word with its values, so that a mistake shows before anything is played.</summary>
    public static Action<Film> Read(string text)
    {
        var parts = text.Split(':', 2);
        var word = All.FirstOrDefault(word => word.Name == parts[0])
            ?? throw new UsageError($"A film has no word \"{parts[0]}\". There are: {string.Join(' ', All.Select(word => word.Name))}");
        return word.With(parts.ElementAtOrDefault(1));
    }

    private Action<Film> With(string? text)
    {
        // The last value keeps its colons.
        var given = text?.Split(':', Math.Max(1, parameters.Length)) ?? [];
        if (given.Length > parameters.Length || given.Length < parameters.Count(parameter => !parameter.IsOptional))
            throw new UsageError($"{Name} is written {Form}.");
        var values = parameters.Select((parameter, i) => i < given.Length ? Value(given[i], parameter) : parameter.DefaultValue).ToArray();
        return film => method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [film, .. values], null);
    }

    private object Value(string text, ParameterInfo parameter)
    {
        var type = parameter.ParameterType;
        try
        {
            return type.IsEnum ? Enum.Parse(type, text, true) : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            var wanted = type.IsEnum ? "one of " + string.Join(", ", Enum.GetNames(type)) : "a number";
            throw new UsageError($"{Form}: {parameter.Name!.ToUpperInvariant()} is {wanted}, not \"{text}\".");
        }
    }
}
