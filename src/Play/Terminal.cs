using System.Runtime.InteropServices;
using System.Text;

namespace Play;

/// <summary>The terminal that the program was started from. Windows gives it to those who ask; others open one of their own.</summary>
internal static class Terminal
{
    private const int OfParent = -1;

    /// <summary>To be called before anything is written.</summary>
    public static void Join()
    {
        if (!OperatingSystem.IsWindows()) return;
        AttachConsole(OfParent);
        // Else Windows writes question marks for what is Korean.
        Console.OutputEncoding = Encoding.UTF8;
    }

    [DllImport("kernel32")]
    private static extern bool AttachConsole(int process);
}
