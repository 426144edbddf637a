using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tests;

/// <summary>The desktop's own input method for Korean, alone on this screen.</summary>
internal sealed partial class InputMethod : IDisposable
{
    // With its input the session's bus ends too.
    private const string Script = """
        export XDG_CONFIG_HOME=$(mktemp -d) XDG_CACHE_HOME=$XDG_CONFIG_HOME
        trap 'kill $(jobs -p); rm -rf "$XDG_CONFIG_HOME"' EXIT
        begin() {
          ibus-daemon --xim --panel disable &
          timeout 60 bash -c 'until ibus engine hangul; do sleep 0.3; done' && x11=$(pgrep -n -x ibus-x11) && echo ready
        }
        begin || exit
        while read -r order; do
          case $order in
            hang) kill -STOP $x11 ;;
            wake) kill -CONT $x11 ;;
            end) kill -KILL $x11; kill $!; wait $! ;;
            begin) begin ;;
          esac
        done
        """;

    private readonly Process session;

    private InputMethod(Process session) => this.session = session;

    /// <summary>Starts it; none where it isn't wanted or cannot run.</summary>
    public static InputMethod? Start()
    {
        // Beside all other tests it hears some keys too late: it comes when it is asked for.
        if (Environment.GetEnvironmentVariable("INPUT_METHOD") != "ibus") return null;
        var session = Process.Start(new ProcessStartInfo("dbus-run-session", ["--", "bash", "-c", Script])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        session.ErrorDataReceived += (_, _) => { };
        session.BeginErrorReadLine();
        string? line;
        while ((line = session.StandardOutput.ReadLine()) != "ready")
        {
            if (line != null) continue;
            session.Dispose();
            return null;
        }
        // The X library reads the process's own environment, which the runtime never changes.
        setenv("XMODIFIERS", "@im=ibus", 1);
        return new(session);
    }

    /// <summary>Lets it "hang" and "wake", or "end" and "begin" again.</summary>
    public void Let(string order) => session.StandardInput.WriteLine(order);

    public void Dispose()
    {
        setenv("XMODIFIERS", "", 1);
        session.StandardInput.Close();
        session.WaitForExit();
        session.Dispose();
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int overwrite);
}
