/*
 * Turns the command line into a played film and an exit code. Run has FilmOptions read the
 * arguments, and Play turns the resulting texts into words, opens a screen and a Film, and plays
 * the words in order on that one film. The first word that throws ends the script, but the sheet
 * and the log are still dealt with. Help is put together from the introduction, the options and
 * the words themselves.
 */
using System.Text;
using Work.Playing;

namespace Work.Films;

/// <summary>Plays the real game by a script and saves what is seen.</summary>
public sealed class FilmCommand : ICommand
{
    private const string Introduction = """
        ./work film [OPTION…] WORD…

        Plays the real game against a server of its own, on the test clock, and saves pictures of it. Seconds are the game's.
        Errors and missing things are printed and end with exit code 1; so does a word that fails, with a picture of that moment.

          ./work film machine:prairie_wolf shot spin film:24:4 idle shot
          ./work film --size 1386 table:CPP10K turn shot watch:2 play:40
          ./work film lobby keep press:btn_shop run:1 buttons keep back page:SceneFriend texts keep
          ./work film title press:btn_google type:민수 press:btn_submit press:pop_common/btn_submit run:3 shot
          ./work film dev:TestPopups buttons

        WHAT is a node's name or class (btn_close), one anywhere below another (pop_common/btn_close), a text on the screen or a
        part of it (확인), or a point (569,320: from the upper left corner, the window being 640 high). btn_get#2 is the second of several.

        """;

    public string Name => "film";

    public string Summary => "plays the game by a script and saves pictures, series and contact sheets";

    public string Help
    {
        get
        {
            var text = new StringBuilder(Introduction).AppendLine().AppendLine(FilmOptions.Help);
            // Groups come in the order in which Word.All first names them, so that order is also
            // the order of the help.
            foreach (var group in Word.All.GroupBy(word => word.Group.Title))
            {
                text.AppendLine().AppendLine(group.Key);
                foreach (var word in group)
                    text.AppendLine($"  {word.Form,-27} {word.Help.Meaning}{(word.Help.Example == "" ? "" : "   > " + word.Help.Example)}");
            }
            return text.Append("\nA new word is a method in tools/Film/Words.").ToString();
        }
    }

    public int Run(string[] arguments) => Play(FilmOptions.Read(arguments));

    /// <summary>Plays a script to its end and gives the exit code.</summary>
    /// <param name="options">The script, and what else was asked for.</param>
    /// <param name="begins">Runs before its first word.</param>
    public static int Play(FilmOptions options, Action<Film>? begins = null)
    {
        if (options.Words.Count == 0) throw new UsageError("A film needs a script: ./work film --help tells its words.");
        // The whole script is read before a screen or game exists, so a text that Word.Read
        // rejects costs no half-played film.
        var script = options.Words.ConvertAll(text => (Text: text, Play: Word.Read(text)));
        // Must come before the film, whose constructor already opens a window.
        VirtualScreen.Open(options.Size.Width, options.Size.Height);
        using var film = new Film(options);
        begins?.Invoke(film);
        foreach (var (number, word) in script.Index())
        {
            try
            {
                // Pictures that Watch takes while this word plays get its text as their caption.
                film.Camera.Caption = word.Text;
                word.Play(film);
            }
            catch (Exception error)
            {
                // The index counts from 0, the message from 1. A PlayFailure or timeout is told by
                // its message alone, any other error with its type and stack.
                film.Fault($"Word {number + 1}, {word.Text}: {(error is PlayFailure or TimeoutException ? error.Message : error)}");
                // A picture waits for the window's pictures again, up to three minutes, so none is
                // tried after a timeout.
                if (error is not TimeoutException) film.Camera.Shot("failed");
                break;
            }
        }
        // A sheet that is not full has not been saved yet, and a failed film keeps its pictures
        // too.
        film.Camera.SaveSheet();
        // Draw reads the log only every 60th frame; without this last reading, late errors would
        // be missing from Faults and the exit code.
        film.ReadLog();
        return film.Faults == 0 ? 0 : 1;
    }
}
