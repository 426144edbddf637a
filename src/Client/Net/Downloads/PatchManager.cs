using System.Text;

namespace Client.Net;

/// <summary>Brings tables and texts up to date. The server's asset address is their version: a new address means new files.</summary>
public sealed class PatchManager
{
    /// <summary>The setting that keeps the address of the files that lie in the folder, complete and readable.</summary>
    private const string PATCH_URL = nameof(PATCH_URL);

    private readonly App app = App.Current;

    /// <summary>False once something went wrong; the next start then downloads everything again.</summary>
    public bool isPatchSuccess { get; private set; } = true;

    public string GetPatchFilePath() =>
        app.Data ?? throw new InvalidOperationException("A game without a folder of its own cannot keep newer tables.");

    private static IEnumerable<string> Files => TableManager.GeTableFileList().Append(LocalizingManager.csvFilename);

    private static string AssetUrl => WebServerData.GetInstance().authData.assetUrl;

    /// <summary>Installs the content that must be there from the start.</summary>
    public static IEnumerator<Wait> InitAddressables() => WebServerManager.GetInstance().Screens.InstallContent(AssetUrl);

    /// <summary>Loads the tables and texts of the server's version, fetching them when it is new; a failure ends in its popup.</summary>
    public IEnumerator<Wait> InitFilePatch()
    {
        var assetUrl = AssetUrl;
        if (!IsPatch(assetUrl) && LoadTexts())
        {
            if (!LoadTables()) ShowPatchErrorPopup();
            yield break;
        }
        // Old and new files must not lie side by side.
        DeletePatch();
        foreach (var name in Files)
        {
            var download = WebTransport.GetInstance().GetFile(assetUrl + name);
            yield return Wait.For(download);
            if (SaveWWWFile(download, name)) continue;
            ShowPatchErrorPopup();
            yield break;
        }
        if (!LoadTables() || !LoadTexts())
        {
            ShowPatchErrorPopup();
            yield break;
        }
        app.Prefs.Set(PATCH_URL, VersionOf(assetUrl));
        LogManager.GetInstance().Log("patch_success");
    }

    /// <summary>The files of an address are not those that lie in the folder.</summary>
    public bool IsPatch(string patchUrl) => app.Prefs.GetText(PATCH_URL) != VersionOf(patchUrl);

    /// <summary>Throws the fetched files away.</summary>
    public void DeletePatch()
    {
        app.Prefs.Delete(PATCH_URL);
        try
        {
            foreach (var name in Files) File.Delete(Path.Combine(GetPatchFilePath(), name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            app.Log.Warn($"The older tables could not be deleted: {error.Message}");
        }
    }

    private void ShowPatchErrorPopup()
    {
        isPatchSuccess = false;
        app.Prefs.Delete(PATCH_URL);
        WebServerManager.GetInstance().Screens.PatchError();
    }

    private bool LoadTables() => TableManager.GetInstance().LoadPatchTable(GetPatchFilePath());

    // Another server can name any address, but its files never pass for those of this one.
    private static string VersionOf(string assetUrl) => $"{KnownServer.GetInstance().Scope} {assetUrl}";

    private bool SaveWWWFile(Task<byte[]> download, string name)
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
            var csv = File.ReadAllText(Path.Combine(GetPatchFilePath(), LocalizingManager.csvFilename), Encoding.UTF8);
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
