/*
 * Reads the command line into the settings and the script of a film. Read goes through the
 * arguments once: known options set a property, some taking the next argument as their value, and
 * other arguments become script words in the order given. Words from a script file join the same
 * list at the place of their option. Bad values and unreadable files end as a UsageError.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Work.Films;

/// <summary>What the command line asks of a film.</summary>
public sealed partial class FilmOptions
{
    /// <summary>
    /// Read also searches this text for the line of an option whose value is wrong, so each option
    /// that parses its value needs a line with its name here.
    /// </summary>
    public const string Help = """
          --out PATH      pictures become PATH-1.png, PATH-2.png…; by default in a new temporary folder. Every path is printed
          --size 1386     the window's width, 1136 to 1386, at 640 high; or both, as 2276x1280. By default 1138
          --seed 7        other chance: other cards, other reels
          --name NAME     who signs in
          --date "2026-03-01 23:59"   when it begins
          --cold          without the finished pictures of earlier films, as at the very first start
          --company       the server's people act as in a played game: they invite, follow the link and win the jackpot
          --untimed       captions without the time
          --script FILE   words from a file: "quotes" keep blanks, a line that begins with # is a comment
        """;

    public string? Out { get; private set; }
    public (int Width, int Height) Size { get; private set; } = (1138, 640);
    public int Seed { get; private set; } = 1;
    public string Name { get; private set; } = "달빛에이스";
    public DateTime Date { get; private set; }
    public bool Cold { get; private set; }
    public bool Untimed { get; private set; }
    public bool Company { get; private set; }

    /// <summary>The script.</summary>
    public List<string> Words { get; } = [];

    public static FilmOptions Read(string[] arguments)
    {
        var options = new FilmOptions();
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i];
            // Moves i on to the value, so the loop skips it and the error message below finds it
            // in arguments[i].
            string Value() => ++i < arguments.Length ? arguments[i] : throw new UsageError($"{name} needs a value.");
            try
            {
                switch (name)
                {
                    case "--out": options.Out = Path.GetFullPath(Value()); break;
                    case "--size": options.Size = ReadSize(Value()); break;
                    case "--seed": options.Seed = int.Parse(Value()); break;
                    case "--name": options.Name = Value(); break;
                    // A time without a zone is taken as local time.
                    case "--date": options.Date = DateTime.Parse(Value(), CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal); break;
                    case "--cold": options.Cold = true; break;
                    case "--untimed": options.Untimed = true; break;
                    case "--company": options.Company = true; break;
                    // The file is read lazily, but AddRange runs through it here, inside the try.
                    // Its words are not looked at as options: --cold in a script is a word.
                    case "--script": options.Words.AddRange(ReadScript(Value())); break;
                    // Stops a mistyped option from becoming a word of the script.
                    case ['-', '-', ..]: throw new UsageError($"A film has no option {name}.");
                    default: options.Words.Add(name); break;
                }
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                // For --seed x this says "--seed cannot be x." and adds the help line of --seed.
                throw new UsageError($"{name} cannot be {arguments[i]}.\n{Help.Split('\n').First(line => line.Contains(name))}");
            }
            catch (IOException error)
            {
                throw new UsageError($"{name}: {error.Message}");
            }
        }
        return options;
    }

    /// <summary>
    /// One number must lie in 1136 to 1386 and gets the height 640; two need only be positive. So
    /// 1386 gives 1386x640 and 2276x1280 stays, while 900 or 0x640 is refused.
    /// </summary>
    private static (int, int) ReadSize(string text) => text.Split('x').Select(int.Parse).ToArray() switch
    {
        [>= 1136 and <= 1386 and var width] => (width, 640),
        [> 0 and var width, > 0 and var height] => (width, height),
        _ => throw new FormatException(),
    };

    /// <summary>
    /// Only a # at the start of a line makes a comment, so btn_get#2 stays whole. Each line is
    /// split alone: quotes cannot reach over its end.
    /// </summary>
    private static IEnumerable<string> ReadScript(string file) => File.ReadLines(file)
        .Where(line => !line.TrimStart().StartsWith('#'))
        .SelectMany(line => WordOfScript().Matches(line))
        .Select(word => Quoted().Replace(word.Value, "$1$2"));

    /// <summary>
    /// Quoted pieces and other characters without a blank between them are one word: type:"a b" is
    /// not split.
    /// </summary>
    [GeneratedRegex("""("[^"]*"|'[^']*'|\S)+""")]
    private static partial Regex WordOfScript();

    /// <summary>
    /// Only one of the two groups matches and the other is empty, so "$1$2" leaves what was inside:
    /// type:"a b" becomes type:a b.
    /// </summary>
    [GeneratedRegex("""
        "([^"]*)"|'([^']*)'
        """)]
    private static partial Regex Quoted();
}
