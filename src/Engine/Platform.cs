using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What the game asks of the machine it runs on. Each part has a plain local answer; tests and other machines put theirs in its place.
/// </summary>
public class Platform
{
    /// <summary>Opens a web page in the system's browser. Only http and https addresses are opened.</summary>
    public virtual bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps)
            return false;
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception error) when (error is System.ComponentModel.Win32Exception or PlatformNotSupportedException)
        {
            App.Current.Log.Warn($"No browser could be opened: {error.Message}");
            return false;
        }
    }

    /// <summary>Hands a text to other programs; here by the clipboard.</summary>
    public virtual void Share(string text) => Clipboard = text;

    public virtual string Clipboard { get; set; } = "";

    /// <summary>Tells the player something while the game is not in front.</summary>
    public virtual void Notify(Notice notice) => App.Current.Log.Info($"Notice: {notice.Title}");

    /// <summary>Takes back all notices that are still shown.</summary>
    public virtual void WithdrawNotices() { }

    /// <summary>The system's language, as "ko"; empty when it does not tell.</summary>
    public virtual string Language =>
        LanguageOf(OperatingSystem.IsWindows()
            ? WindowsLocale()
            : new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable)
            .FirstOrDefault(name => !string.IsNullOrEmpty(name)));

    /// <summary>The language in the name of a locale such as "ko_KR.UTF-8". Chinese has one for each of its scripts.</summary>
    internal static string LanguageOf(string? locale)
    {
        var parts = (locale ?? "").Split('_', '-', '.');
        if (parts[0] == "zh") return parts.Any(part => part is "TW" or "HK" or "MO" or "Hant") ? "zh-cht" : "zh-chs";
        return parts[0].Length == 2 ? parts[0] : "";
    }

    // The runtime runs without language data, and so without a language of its own.
    private static unsafe string WindowsLocale()
    {
        const int longest = 85;
        var name = stackalloc char[longest];
        return GetUserDefaultLocaleName(name, longest) > 0 ? new string(name) : "";
    }

    [DllImport("kernel32")]
    private static extern unsafe int GetUserDefaultLocaleName(char* name, int length);

    /// <summary>How this machine reaches others. The game's own server on this machine counts as a local network.</summary>
    public virtual Network Network
    {
        get
        {
            // Asked in every frame, while the system takes half a millisecond to answer.
            if (!LocalServer && Environment.TickCount64 >= nextLook)
            {
                network = Look();
                nextLook = Environment.TickCount64 + 1_000;
            }
            return LocalServer ? Network.Local : network;
        }
    }
    private Network network;
    private long nextLook;

    /// <summary>Any network is there.</summary>
    public bool Online => Network != Network.None;

    /// <summary>Set when the game's server runs on this machine.</summary>
    public bool LocalServer { get; set; }

    private static Network Look()
    {
        var seen = Network.None;
        foreach (var line in NetworkInterface.GetAllNetworkInterfaces())
        {
            if (line.OperationalStatus != OperationalStatus.Up
                || line.NetworkInterfaceType is NetworkInterfaceType.Loopback or NetworkInterfaceType.Tunnel) continue;
            if (line.NetworkInterfaceType is not (NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2)) return Network.Local;
            seen = Network.Carrier;
        }
        return seen;
    }
}

/// <summary>The ways to reach other machines.</summary>
public enum Network
{
    None,
    /// <summary>By a phone company's data line.</summary>
    Carrier,
    /// <summary>By cable or Wi-Fi.</summary>
    Local,
}
