namespace Client.Net;

/// <summary>The content that is made ready on this machine: what the lobby needs, and each slot machine on its own.</summary>
/// <remarks>All of it comes with the game; to install it is to draw its pictures for this window, so that they appear at once.</remarks>
public sealed class AddressableManager : cSingletonObject<AddressableManager>
{
    /// <summary>What must be there from the start.</summary>
    public const string INSTALL_TIME_CONTENT = "InstallTimeContent";

    private const string TextureFolder = "Assets/AssetBundle/texture/";

    /// <summary>What lacks no more than this counts as installed.</summary>
    private const long Tolerance = 1 << 20;

    private static readonly string[] StartContent = ["lobby/", "channel/", "game/", "icon/", "common/", "banner/", "title/",
        "partner/GCR00A"];

    // Where the server's names for pictures lead.
    private static readonly Dictionary<string, string> Folders = new()
    {
        ["profile"] = "avatar",
        ["profile_circle"] = "avatar",
        ["character"] = "costume",
        ["slotmachine_image"] = "slots/title",
    };

    private readonly Dictionary<string, bool> dic_installed = [];
    private readonly HashSet<string> dic_isDownloading = [];

    /// <summary>Raised with every look at whether a content is there.</summary>
    public Signal<(string Key, bool Installed)> OnChangeInstalled { get; } = new();

    public Signal<string> OnStartDownload { get; } = new();

    public Signal<string> OnSuccessDownload { get; } = new();

    /// <summary>Raised with how much of a content is done, 0 to 1.</summary>
    public Signal<(string Key, float Share)> OnProgress { get; } = new();

    /// <summary>The picture that a content key stands for; other names are pictures already.</summary>
    public static string ToPicture(string key)
    {
        if (!key.StartsWith(TextureFolder, StringComparison.Ordinal)) return key;
        var path = System.IO.Path.ChangeExtension(key[TextureFolder.Length..], null);
        return path.IndexOf('/') is > 0 and var slash && Folders.TryGetValue(path[..slash], out var folder) ? folder + path[slash..] : path;
    }

    /// <summary>There is a picture for a content key.</summary>
    public bool IsExist(string key) => App.Pictures.Has(ToPicture(key));

    /// <summary>False for a content that was never looked at.</summary>
    public bool GetInstalled(string key) => dic_installed.GetValueOrDefault(key);

    public bool GetIsDownloading(string key) => dic_isDownloading.Contains(key);

    /// <summary>Looks whether a machine is there, by its id.</summary>
    public Routine SlotCheckInstalled(string key) => Run(ProcessCheckInstalled(key));

    /// <summary>Installs a machine; does nothing while it is being installed.</summary>
    public Routine SlotDownload(string key) => Run(ProcessDownload(key));

    /// <summary>Takes a machine away again.</summary>
    public Routine SlotReset(string key) => Run(ProcessReset(key));

    /// <summary>Looks whether all is there that the start needs.</summary>
    public Routine GameCheckInstalled() => Run(ProcessCheckInstalled(INSTALL_TIME_CONTENT));

    /// <summary>Installs what the start needs.</summary>
    public Routine GameDownload() => Run(ProcessDownload(INSTALL_TIME_CONTENT));

    /// <summary>Takes it away again.</summary>
    public Routine GameReset() => Run(ProcessReset(INSTALL_TIME_CONTENT));

    /// <summary>Lets go of what was loaded for earlier screens. Their pictures have gone with their scenes; the sounds go now.</summary>
    public void ReleaseAll() => SoundManager.GetInstance().Release();

    /// <summary>Installs what must be there from the start, if it is missing.</summary>
    public IEnumerator<Wait> ProcessInstallTimeContent()
    {
        if (!GetInstalled(INSTALL_TIME_CONTENT)) yield return Wait.For(ProcessCheckInstalled(INSTALL_TIME_CONTENT));
        if (!GetInstalled(INSTALL_TIME_CONTENT)) yield return Wait.For(ProcessDownload(INSTALL_TIME_CONTENT));
    }

    private Installation Content(string key) =>
        App.Pictures.Install(key == INSTALL_TIME_CONTENT ? StartContent : [Folder(key), "slots/common/"]);

    private static string Folder(string machine) => $"slots/{SlotCatalogue.Find(machine)?.Theme ?? machine}/";

    private IEnumerator<Wait> ProcessCheckInstalled(string key)
    {
        var missing = Content(key).Missing();
        yield return Wait.For(missing);
        var installed = missing.IsCompletedSuccessfully && missing.Result <= Tolerance;
        dic_installed[key] = installed;
        OnChangeInstalled.Raise((key, installed));
    }

    private IEnumerator<Wait> ProcessDownload(string key)
    {
        if (GetIsDownloading(key)) yield break;
        if (!App.Platform.Online)
        {
            WebServerIO.GetInstance().CreateNetworkErrorPopup(() => App.AtEndOfFrame(() => Run(ProcessDownload(key))));
            yield break;
        }
        dic_isDownloading.Add(key);
        OnStartDownload.Raise(key);
        var content = Content(key);
        var work = content.Install();
        var begin = content.Share;
        do
        {
            OnProgress.Raise((key, Math.Max(0, (content.Share - begin) / Math.Max(0.001f, 1 - begin))));
            yield return Wait.Frame;
        }
        while (!work.IsCompleted);
        OnProgress.Raise((key, 1));
        if (work.IsCompletedSuccessfully) OnSuccessDownload.Raise(key);
        else App.Log.Warn($"The content {key} could not be installed: {work.Exception?.InnerException?.Message}");
        dic_isDownloading.Remove(key);
        yield return Wait.For(ProcessCheckInstalled(key));
    }

    private IEnumerator<Wait> ProcessReset(string key)
    {
        // What all machines share stays for the others.
        yield return Wait.For(App.Pictures.Install(key == INSTALL_TIME_CONTENT ? StartContent : [Folder(key)]).Remove());
        yield return Wait.For(ProcessCheckInstalled(key));
    }
}
