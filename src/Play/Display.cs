using System.Runtime.InteropServices;

namespace Play;

/// <summary>Asks for the screen before the window does: without one, the window's library ends the process with no word.</summary>
internal static class Display
{
    public static bool IsThere()
    {
        if (!OperatingSystem.IsLinux()) return true;
        try
        {
            var display = XOpenDisplay(0);
            if (display != 0) _ = XCloseDisplay(display);
            return display != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [DllImport("libX11.so.6")]
    private static extern nint XOpenDisplay(nint name);

    [DllImport("libX11.so.6")]
    private static extern int XCloseDisplay(nint display);
}
