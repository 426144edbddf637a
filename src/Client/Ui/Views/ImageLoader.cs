using System.Numerics;
using Client.Net;

namespace Client.Ui;

/// <summary>Where a picture comes from: the server's assets, anywhere on the web, or the game itself.</summary>
public enum IMAGELOADER_TYPE { NONE, LOAD_WEB_SERVER, LOAD_WEB, LOAD_RESOURCE }

/// <summary>Shows a picture that the server names, as large as it is but never larger than its room.</summary>
public sealed class ImageLoader : Sprite
{
    private const string Art = "/art/";

    private string address = "";
    private bool _waitingLoading, asked;

    public ImageLoader() => Name = "imageloader";

    /// <summary>Larger pictures are made smaller to fit.</summary>
    public Vector2 Room { get; set; } = new(Stage.MaxWidth, Stage.Height);

    /// <summary>Runs when the picture can be seen.</summary>
    public Action? OnComplete { get; set; }

    /// <summary>Runs when there is no such picture.</summary>
    public Action? OnFail { get; set; }

    private static PhotoDownManager Photos => PhotoDownManager.GetInstance();

    public static IMAGELOADER_TYPE GetLoaderType(string? url) => url switch
    {
        null or "" => IMAGELOADER_TYPE.NONE,
        ['/', ..] => IMAGELOADER_TYPE.LOAD_WEB_SERVER,
        ['h', 't', 't', 'p', ..] => IMAGELOADER_TYPE.LOAD_WEB,
        _ => IMAGELOADER_TYPE.LOAD_RESOURCE,
    };

    /// <summary>The address of one of the server's assets.</summary>
    public static string GetUrl(string url) => WebServerData.GetInstance().authData.assetUrl + url[1..];

    /// <param name="url">
    /// A picture of the game, "banner/attend"; a content key; an asset of the server, "/art/banner/attend.svg"; or a web address.
    /// </param>
    public void Load(string? url)
    {
        Leave();
        address = AddressOf(url ?? "");
        Picture = address.Length > 0 ? "" : PictureOf(url ?? "");
        Size = default;
        _waitingLoading = true;
        Ask();
    }

    /// <summary>Makes the picture fit its room.</summary>
    public void Fit()
    {
        Size = default;
        var natural = NaturalSize;
        if (natural.X > 0) Size = natural * Math.Min(1, Math.Min(Room.X / natural.X, Room.Y / natural.Y));
    }

    protected override void OnShow() => Ask();

    protected override void OnHide() => Leave();

    protected override void OnFrame()
    {
        if (!_waitingLoading) return;
        if (address.Length > 0)
        {
            if (!Photos.CheckDataBaseUrlImage(address) && !Photos.HasFailed(address)) return;
            Picture = Photos.GetPicture(address);
        }
        if (!Ready) return;
        _waitingLoading = false;
        Leave();
        Fit();
        if (NaturalSize == default) OnFail?.Invoke();
        else OnComplete?.Invoke();
    }

    private void Ask()
    {
        if (asked || !OnStage || !_waitingLoading || address.Length == 0) return;
        asked = true;
        Photos.AddListWaitingUrl(address);
    }

    private void Leave()
    {
        if (asked) Photos.RemoveUrl(address);
        asked = false;
    }

    // What the server offers of the game's own art need not be fetched.
    private static string PictureOf(string url)
    {
        if (!url.StartsWith('/')) return AddressableManager.ToPicture(url);
        return System.IO.Path.ChangeExtension(url[(url.StartsWith(Art, StringComparison.Ordinal) ? Art.Length : 1)..], null);
    }

    private static string AddressOf(string url) => GetLoaderType(url) switch
    {
        IMAGELOADER_TYPE.LOAD_WEB => url,
        IMAGELOADER_TYPE.LOAD_WEB_SERVER when !AddressableManager.GetInstance().IsExist(PictureOf(url)) => GetUrl(url),
        _ => "",
    };
}
