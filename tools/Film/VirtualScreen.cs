using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Work.Films;

/// <summary>A screen for this process alone, on which no window disturbs anybody. Where there is none, the real one serves.</summary>
public static class VirtualScreen
{
    private const string Bus = "DBUS_SESSION_BUS_ADDRESS";

    public static void Open(int width, int height)
    {
        if (!OperatingSystem.IsLinux()) return;
        var start = new ProcessStartInfo("Xvfb", $"-displayfd 1 -terminate -nolisten tcp -screen 0 {width}x{height}x24")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            var screen = Process.Start(start)!;
            var complaints = screen.StandardError.ReadToEndAsync();
            var number = screen.StandardOutput.ReadLine() ?? throw new UsageError($"Xvfb did not start: {complaints.Result}");
            Set("DISPLAY", ":" + number);
            // Without a desktop's bus the window's library would start one, which keeps the screen open for ever.
            if (Environment.GetEnvironmentVariable(Bus) == null) Set(Bus, "disabled:");
            // The screen ends with its last connection. This one lasts as long as the process, however that ends.
            XOpenDisplay(":" + number);
        }
        catch (Win32Exception)
        {
            if (Environment.GetEnvironmentVariable("DISPLAY") == null) throw new UsageError("A film needs a screen, or Xvfb installed.");
        }
    }

    private static void Set(string name, string value)
    {
        // The window's library reads the process's own environment, which the runtime never changes.
        setenv(name, value, 1);
        // Programs that are started from here get the runtime's.
        Environment.SetEnvironmentVariable(name, value);
    }

    [DllImport("libc")]
    private static extern int setenv(string name, string value, int overwrite);

    [DllImport("libX11.so.6")]
    private static extern nint XOpenDisplay(string name);
}
