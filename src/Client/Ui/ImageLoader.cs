using System.Numerics;

namespace Client;

/// <summary>Shows a picture that the server names, as large as it is but never larger than its room.</summary>
public sealed class ImageLoader : Sprite
{
    private bool _waitingLoading;

    public ImageLoader() => Name = "imageloader";

    /// <summary>Larger pictures are made smaller to fit.</summary>
    public Vector2 Room { get; set; } = new(Stage.MaxWidth, Stage.Height);

    /// <summary>Runs when the picture can be seen.</summary>
    public Action? OnComplete { get; set; }

    /// <summary>Runs when there is no such picture.</summary>
    public Action? OnFail { get; set; }

    /// <param name="url">A picture of the game, "banner/attend", or an asset of the server, "/banner/attend.png".</param>
    public void Load(string? url)
    {
        Picture = PictureOf(url ?? "");
        Size = default;
        _waitingLoading = true;
    }

    /// <summary>Brings a picture before it is shown; over when it has come, or cannot come.</summary>
    public static bool Prepare(string url) => App.Current.Pictures.Find(PictureOf(url)).Ready;

    /// <summary>Makes the picture fit its room.</summary>
    public void Fit()
    {
        Size = default;
        var natural = NaturalSize;
        if (natural.X > 0) Size = natural * Math.Min(1, Math.Min(Room.X / natural.X, Room.Y / natural.Y));
    }

    protected override void OnFrame()
    {
        if (!_waitingLoading || !Ready) return;
        _waitingLoading = false;
        Fit();
        if (NaturalSize == default) OnFail?.Invoke();
        else OnComplete?.Invoke();
    }

    // The server's assets come with the game, under the same names.
    private static string PictureOf(string url) => url.StartsWith('/') ? System.IO.Path.ChangeExtension(url[1..], null) : url;
}
