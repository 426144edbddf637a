using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;

namespace Tests;

/// <summary>The desktop's own input method for Korean, alone on this screen.</summary>
internal sealed partial class InputMethod : IDisposable
{
    // With its input the session's bus ends too.
    private const string Script = """
        export XDG_CONFIG_HOME=$(mktemp -d) XDG_CACHE_HOME=$XDG_CONFIG_HOME
        trap 'kill $(jobs -p); rm -rf "$XDG_CONFIG_HOME"' EXIT
        # A process group for each, by which its own part for X is found.
        set -m
        begin() {
          ibus-daemon --xim --panel disable &
          timeout 60 bash -c 'until ibus engine hangul; do sleep 0.3; done' && x11=$(pgrep -g $! -x ibus-x11) && echo ready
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

    /// <summary>Starts it; none where nobody has asked for it.</summary>
    public static InputMethod? Start()
    {
        if (Environment.GetEnvironmentVariable("INPUT_METHOD") != "ibus") return null;
        var session = Process.Start(new ProcessStartInfo("dbus-run-session", ["--", "bash", "-c", Script])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        var complaints = new StringBuilder();
        session.ErrorDataReceived += (_, complaint) => complaints.AppendLine(complaint.Data);
        session.BeginErrorReadLine();
        string? line;
        while ((line = session.StandardOutput.ReadLine()) != "ready")
        {
            if (line != null) continue;
            session.WaitForExit();
            throw new InvalidOperationException($"The input method cannot begin.\n{complaints}");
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
