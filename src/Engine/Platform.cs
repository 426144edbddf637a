using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;

namespace Engine;

/// <summary>What the game asks of the machine it runs on. Each part has a plain local answer; tests and other machines put theirs in its place.</summary>
public class Platform
{
    /// <summary>Opens a web page in the system's browser. Only http and https addresses are opened.</summary>
    public virtual bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps) return false;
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
    public virtual void Notify(string title, string text) => App.Current.Log.Info($"Notice: {title}");

    /// <summary>The system's language, as "ko".</summary>
    public virtual string Language => CultureInfo.InstalledUICulture.TwoLetterISOLanguageName;

    /// <summary>A network is there. The game's own server on this machine counts as one.</summary>
    public virtual bool Online => LocalServer || NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Set when the game's server runs on this machine.</summary>
    public bool LocalServer { get; set; }
}
