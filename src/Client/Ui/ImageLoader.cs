using System.Numerics;

namespace Client;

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

    /// <param name="url">A picture of the game, "banner/attend"; a content key; an asset of the server, "/art/banner/attend.svg"; or a web address.</param>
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
            Picture = Photos.GetPicture(address);
            if (Picture.Length == 0 && !Photos.HasFailed(address)) return;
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
        Photos.Ask(address);
    }

    private void Leave()
    {
        if (asked) Photos.Leave(address);
        asked = false;
    }

    // What the server offers of the game's own art need not be fetched.
    private static string PictureOf(string url)
    {
        if (!url.StartsWith('/')) return AddressableManager.ToPicture(url);
        return System.IO.Path.ChangeExtension(url[(url.StartsWith(Art, StringComparison.Ordinal) ? Art.Length : 1)..], null);
    }

    private static string AddressOf(string url)
    {
        if (url.StartsWith("http", StringComparison.Ordinal)) return url;
        return url.StartsWith('/') && !App.Current.Pictures.Has(PictureOf(url)) ? WebServerData.GetInstance().authData.assetUrl + url[1..] : "";
    }
}
