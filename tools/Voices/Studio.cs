using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Work.Voices;

/// <summary>Speaks a take with espeak-ng and shapes it with sox.</summary>
public static class Studio
{
    /// <summary>Root mean square of the loudest 50 ms, in dB. Unlike the mean it doesn't depend on a line's pauses.</summary>
    private const float Loudness = -16.5f;

    /// <summary>Seconds left after the last word for the room to die away.</summary>
    private const float Tail = 0.07f;

    /// <summary>Faster than this many times a speaker's own pace, words can't be understood.</summary>
    private const float MostHaste = 1.7f;

    /// <summary>Writes the take into a folder and gives its seconds.</summary>
    public static float Record(Take take, string folder)
    {
        var scratch = Directory.CreateTempSubdirectory("voice");
        try
        {
            var shaped = Path.Combine(scratch.FullName, "shaped.wav");
            for (float haste = 1; haste <= MostHaste; haste += 0.07f)
            {
                Speak(take, haste, Path.Combine(scratch.FullName, "spoken.wav"), shaped);
                var stats = Call("sox", [shaped, "-n", "stats"]);
                var seconds = Stat(stats, "Length s");
                if (seconds >= take.Within) continue;

                var gain = Math.Min(Loudness - Stat(stats, "RMS Pk dB"), -1 - Stat(stats, "Pk lev dB"));
                // -R: the same words give the same bytes, so that making a list again changes only what was changed.
                Call("sox", ["-R", shaped, "-C", "1", "--comment", "", Path.Combine(folder, take.Name + ".ogg"), "gain", $"{gain:0.##}"]);
                return seconds;
            }
            throw new UsageError($"{take.Name}: \"{take.Words}\" can't be said within {take.Within} s.");
        }
        finally
        {
            scratch.Delete(recursive: true);
        }
    }

    private static void Speak(Take take, float haste, string spoken, string shaped)
    {
        var who = take.Speaker;
        var words = Melody.Of(take.Words, text => Call("espeak-ng", ["-v", "ko", "-q", "-x", "--", text]));
        Call("espeak-ng", ["-v", "ko+" + who.Variant, "-p", $"{who.Pitch}", "-s", $"{who.Speed * haste:0}", "-w", spoken, "--", words]);
        string[] effects =
        [
            "gain -8 silence 1 0.002 0.15% reverse silence 1 0.01 0.3% fade t 0.03 reverse",
            // The synthesiser buzzes between 3 and 5 kHz, and has little chest.
            $"highpass 70 equalizer 220 1q {who.Warmth} equalizer 3800 1.2q -4 lowpass 7000",
            "compand 0.004,0.08 6:-60,-60,-30,-24,0,-12",
            // These spread each pulse over some milliseconds, and leave the colour as it is.
            who.Spiky ? "allpass 200 1q allpass 400 1q" : "",
            $"pad 0 {Tail} reverb 22 70 28 0 6 -7 fade t 0.003 reverse fade t {Tail} reverse rate 44100",
        ];
        Call("sox", ["-R", spoken, shaped, .. effects.SelectMany(effect => effect.Split(' ', StringSplitOptions.RemoveEmptyEntries))]);
    }

    private static float Stat(string stats, string name) =>
        float.Parse(Regex.Match(stats, name + @"\s+(\S+)").Groups[1].Value, CultureInfo.InvariantCulture);

    /// <summary>Runs a program to its end and gives what it told, on whichever stream.</summary>
    private static string Call(string program, string[] arguments)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments)
            {
                RedirectStandardError = true, RedirectStandardOutput = true,
            })!;
            var errors = process.StandardError.ReadToEndAsync();
            var told = process.StandardOutput.ReadToEnd().Trim() + errors.Result;
            process.WaitForExit();
            return process.ExitCode == 0 ? told : throw new UsageError($"{program} failed: {told.Trim()}");
        }
        catch (Win32Exception)
        {
            throw new UsageError($"Voices need the program {program}: install the package of that name.");
        }
    }
}
