using System.Text;

namespace Client;

/// <summary>Brings tables and texts up to date. The server's asset address is their version: a new address means new files.</summary>
public sealed class PatchManager
{
    /// <summary>The setting that keeps the address of the files that lie in the folder, complete and readable.</summary>
    private const string PATCH_URL = nameof(PATCH_URL);

    private readonly App app = App.Current;

    /// <summary>False once something went wrong; the next start then downloads everything again.</summary>
    public bool isPatchSuccess { get; private set; } = true;

    public string GetPatchFilePath() => app.Data ?? throw new InvalidOperationException("A game without a folder of its own cannot keep newer tables.");

    private static IEnumerable<string> Files => TableManager.GeTableFileList().Append(LocalizingManager.csvFilename);

    public IEnumerator<Wait> FilePatch(string assetUrl)
    {
        // The server inside this program has the very files that the game came with.
        if (app.Platform.LocalServer) yield break;
        string version = VersionOf(assetUrl);
        if (app.Prefs.GetText(PATCH_URL) == version && LoadTexts())
        {
            isPatchSuccess = TableManager.GetInstance().LoadPatchTable(GetPatchFilePath());
            if (!isPatchSuccess) app.Prefs.Delete(PATCH_URL);
            yield break;
        }
        // From here on the folder may hold old and new files side by side.
        app.Prefs.Delete(PATCH_URL);
        foreach (string name in Files)
        {
            var download = WebTransport.GetInstance().Get(assetUrl + name);
            yield return Wait.For(download);
            isPatchSuccess = Store(name, download);
            if (!isPatchSuccess) yield break;
        }
        isPatchSuccess = TableManager.GetInstance().LoadPatchTable(GetPatchFilePath()) && LoadTexts();
        if (!isPatchSuccess) yield break;
        app.Prefs.Set(PATCH_URL, version);
        LogManager.GetInstance().Log("patch_success");
    }

    // The server on this machine has another port at each start.
    private static string VersionOf(string assetUrl) => Uri.TryCreate(assetUrl, UriKind.Absolute, out var uri) && uri.IsLoopback ? uri.AbsolutePath : assetUrl;

    private bool Store(string name, Task<byte[]> download)
    {
        try
        {
            WholeFile.Write(Path.Combine(GetPatchFilePath(), name), download.GetAwaiter().GetResult());
            return true;
        }
        catch (Exception error) when (error is HttpRequestException or IOException or UnauthorizedAccessException)
        {
            app.Log.Warn($"{name} could not be brought up to date: {error.Message}");
            return false;
        }
    }

    private bool LoadTexts()
    {
        try
        {
            string csv = File.ReadAllText(Path.Combine(GetPatchFilePath(), LocalizingManager.csvFilename), Encoding.UTF8);
            LocalizingManager.GetInstance().SetLanguage(app.Platform.Language, csv);
            return true;
        }
        catch (Exception error) when (error is IOException or FormatException)
        {
            app.Log.Warn($"The newer texts cannot be read: {error.Message}");
            return false;
        }
    }
}
