/*
 * Runs the whole way from list names to recordings. Run picks the list files, finds the output
 * folder for each, has VoiceList read the takes and Studio record them, and prints a line per
 * take. A UsageError from any step isn't caught here and ends the run, leaving the recordings
 * already written.
 */
namespace Work.Voices;

/// <summary>./work voices: turns the lists of spoken words into the game's recordings.</summary>
public sealed class VoicesCommand : ICommand
{
    public string Name => "voices";

    public string Summary => "speaks a feature's list of words into content/sounds/voice";

    public string Help => """
        ./work voices [LIST ...]

        Speaks tools/Voices/Lists/LIST.txt (without a name: every list) in Korean and writes content/sounds/voice/NAME.ogg:
        trimmed, softened, with a little room, all equally loud. Needs espeak-ng and sox; the files are committed.
        A list with the name of a machine's folder in content/sounds/machines is spoken into that.

        A list has one line for each sound, and two words that hold for the lines below them:

          within 0.6                  seconds at most; what is longer is spoken faster
          VCE_*_CALL   콜!            * stands for each speaker: M1 and M2 are men, F1 and F2 women, GCR00 to GCR03 the partners
          VCE_*_HELLO  안녕 / 왔네 / 안녕하세요 / 반가워요       other words for each
          speakers F2                 from here on only she speaks (at first: M1 M2 F1 F2)
          ROUND_START  베팅해 주세요.

        Write words as they sound: numbers and foreign words in Hangul, 함니다 for 합니다, 할께요 for 할게요; the program knows the other
        rules. "!", "?" and "," shape the melody.
        """;

    public int Run(string[] arguments)
    {
        var sounds = Path.Combine(Workshop.Content, "sounds");
        var paths = arguments is []
            ? Directory.GetFiles(VoiceList.Folder, "*.txt")
            : arguments.Select(name => Path.Combine(VoiceList.Folder, name + ".txt"));
        // Each path is checked only when its turn comes, so lists sorted before a missing one are
        // already recorded.
        foreach (var path in paths.Order(StringComparer.Ordinal))
        {
            if (!File.Exists(path)) throw new UsageError($"There is no list {Path.GetRelativePath(Workshop.Root, path)}.");
            // A list m.txt goes to sounds/machines/m/voice if the folder sounds/machines/m exists,
            // otherwise to sounds/voice.
            var machine = Path.Combine(sounds, "machines", Path.GetFileNameWithoutExtension(path));
            var folder = Directory.CreateDirectory(Path.Combine(Directory.Exists(machine) ? machine : sounds, "voice")).FullName;
            // ToList reads the list to its end first, so a malformed line stops it before any of
            // its takes is recorded. Record runs inside the printed string, so a line appears only
            // once its file is written.
            foreach (var take in VoiceList.Read(path).ToList())
                Console.WriteLine($"{take.Name,-40}{Studio.Record(take, folder),5:0.00} s  {take.Words}");
        }
        return 0;
    }
}
