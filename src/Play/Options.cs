/*
 * Turns the command line into one Options object, which the program reads before it starts
 * anything. Read walks the arguments once from left to right; its local function Value moves the
 * shared index on to fetch an option's value, and the helpers below check that value and put it
 * into one form. Mistakes in the arguments leave as a FormatException whose message is meant for
 * the user. Rules between two options are checked only after the loop, so their order does not
 * matter, and an option given twice keeps its last value.
 */
using System.Net;
using Client.DevScenes;

namespace Play;

/// <summary>What the command line asks for.</summary>
public sealed class Options
{
    public const string Help = """
        Opens 달빛 라운지.

          --server ADDRESS   play on another server, such as https://127.0.0.1:8080/
          --serve PORT       run the server alone and print its address; port 0 picks a free one and keeps it
          --link ADDRESS     begin with a friend's invitation link, on his --server
          --check-adults     the server lets nobody play before the check by phone or card
          --dev [SCENE]      open the developer menu, or one of its scenes
          --shot FILE        save a picture of the first scene as PNG and end
          --after SECONDS    let the scene run for a while before the picture is taken
          --size 1138x640    the size of the window's picture
          --data FOLDER      where settings, caches and the local accounts are kept
          --help             show this text
        """;

    /// <summary>
    /// DoNotVerify returns the path even when the folder does not exist yet. Without it a missing
    /// folder gives an empty text, and the data would land below the current directory.
    /// </summary>
    private static readonly string UsualData = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "social-casino");

    /// <summary>
    /// Null means that the game starts a server of its own. Otherwise it is an HTTPS address that
    /// ends in one slash.
    /// </summary>
    public string? Server { get; private set; }
    /// <summary>
    /// Null opens the game; 0 is a real value and asks for the kept port, so test for null and not
    /// for 0.
    /// </summary>
    public int? Serve { get; private set; }
    public string? Link { get; private set; }
    public bool CheckAdults { get; private set; }
    public bool Developer { get; private set; }
    public string? Scene { get; private set; }
    public string? Shot { get; private set; }
    public double After { get; private set; }
    /// <summary>
    /// Stays (0, 0) without --size and goes to the window like that.
    /// </summary>
    public (int Width, int Height) Size { get; private set; }
    /// <summary>
    /// IsForPlayer compares this text with UsualData, so a player who names the usual folder in
    /// full still counts as one who named none.
    /// </summary>
    public string Data { get; private set; } = UsualData;
    public bool HelpAsked { get; private set; }

    /// <summary>A player opens his game, perhaps by its icon. If he does so twice, it is by mistake.</summary>
    public bool IsForPlayer => Serve == null && Shot == null && !Developer && Data == UsualData;

    /// <summary>Reads the arguments; a mistake is told in words.</summary>
    public static Options Read(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i];
            // Moves the loop's own index: with "--serve 8080" at 0 and 1, i becomes 1 here and the
            // loop goes on at 2. A missing or empty value is a mistake.
            string Value() =>
                ++i < arguments.Length && arguments[i].Length > 0 ? arguments[i] : throw new FormatException($"{name} needs a value.");
            switch (name)
            {
                case "--server": options.Server = ReadAddress(Value()); break;
                case "--serve": options.Serve = ReadPort(Value()); break;
                // ReadAddress ends every address with a slash, which does not belong to a link:
                // ".../abc" becomes ".../abc/" there and ".../abc" again here.
                case "--link": options.Link = ReadAddress(Value()).TrimEnd('/'); break;
                case "--check-adults": options.CheckAdults = true; break;
                case "--shot": options.Shot = ReadFile(Value()); break;
                case "--after":
                    options.After = double.TryParse(Value(), out var seconds)
                    ? seconds
                    : throw new FormatException("--after needs a number of seconds."); break;
                case "--data": options.Data = Path.GetFullPath(Value()); break;
                case "--size": options.Size = ReadSize(Value()); break;
                case "--dev":
                    options.Developer = true;
                    // The scene is optional, so the next argument is looked at before it is taken:
                    // in "--dev --shot a.png" the --shot stays for the next turn of the loop.
                    if (i + 1 < arguments.Length && !arguments[i + 1].StartsWith("--", StringComparison.Ordinal))
                        options.Scene = ReadScene(Value());
                    break;
                case "--help" or "-h": options.HelpAsked = true; break;
                default: throw new FormatException($"There is no option {name}.");
            }
        }
        if (options is { Serve: not null, Server: not null }) throw new FormatException("--serve and --server exclude each other.");
        if (options is { Link: not null, Server: null }) throw new FormatException("--link needs --server, the friend's server.");
        return options;
    }

    private static string ReadAddress(string text)
    {
        if (!Uri.TryCreate(text, UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps)
            throw new FormatException($"An address looks like https://127.0.0.1:8080/, not {text}.");
        // A server listens at one of this machine's own addresses. At the others somebody else could take its place.
        if (address.IsLoopback) text = new UriBuilder(address) { Host = $"{IPAddress.Loopback}" }.Uri.AbsoluteUri;
        return text.TrimEnd('/') + "/";
    }

    /// <summary>
    /// Looks for the folder now, so that a wrong path is told before the game opens and not when
    /// the picture is to be saved.
    /// </summary>
    private static string ReadFile(string name) => Path.GetFullPath(name) is var path && Directory.Exists(Path.GetDirectoryName(path))
        ? path
        : throw new FormatException($"There is no folder for the file {name}.");

    /// <summary>
    /// The range of ushort is that of ports: 0 passes, -1 and 70000 do not.
    /// </summary>
    private static int ReadPort(string text) =>
        ushort.TryParse(text, out var port) ? port : throw new FormatException($"A port is a number from 0 to 65535, not {text}.");

    private static string ReadScene(string name) => DevSceneList.Names.Contains(name)
        ? name
        : throw new FormatException($"There is no developer scene {name}. There are: {string.Join(", ", DevSceneList.Names)}.");

    /// <summary>
    /// Needs exactly two positive numbers around a small x: "1138x640" gives (1138, 640), while
    /// "0x640" and "1138x640x2" are refused.
    /// </summary>
    private static (int, int) ReadSize(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out var w) && int.TryParse(height, out var h) && w > 0 && h > 0
            ? (w, h)
            : throw new FormatException($"A size looks like 1138x640, not {text}.");
}
