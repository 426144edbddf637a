using System.Security.Cryptography;
using System.Text;

namespace Client.Net;

/// <summary>Pictures from the web: each is fetched once, kept on disk for a month and in memory for the run.</summary>
public sealed class PhotoDownManager : cSingletonObject<PhotoDownManager>
{
    private const int _resetLimit = 1000, _downingMax = 2;

    /// <summary>Servers answer with a dot where they have no picture.</summary>
    private const int LeastWidth = 11;

    /// <summary>What has more bytes or pixels shows no more on any screen: it would only fill the memory.</summary>
    private const int MostBytes = 1 << 20, MostPixels = 4 << 20;

    private static readonly TimeSpan KeptFor = TimeSpan.FromDays(31);

    private readonly Dictionary<string, Photo> photos = [];
    private readonly Queue<string> order = new();
    private readonly List<string> waiting = [];
    private int running;
    private Task cleaning = Task.CompletedTask;

    private sealed class Photo
    {
        public int Viewers;
        public bool Running, Failed;
        public string Picture = "";
    }

    /// <summary>The picture of an address once it is in memory; else nothing.</summary>
    public string GetPicture(string url) => photos.GetValueOrDefault(url)?.Picture ?? "";

    /// <summary>The picture of an address is in memory.</summary>
    public bool CheckDataBaseUrlImage(string url) => GetPicture(url).Length > 0;

    /// <summary>The name of an address's file; no two addresses share one.</summary>
    public static string GetLcoalSaveName(string url) => HexUtil.ToHex(SHA256.HashData(Encoding.UTF8.GetBytes(url)).AsSpan(0, 16));

    /// <summary>The folder of the kept pictures; none for a game that keeps nothing.</summary>
    public static string? GetPath() => App.Current.Data is { } data ? System.IO.Path.Combine(data, "photo") : null;

    /// <summary>Empties that folder.</summary>
    public static void AllDeletePhoto()
    {
        try
        {
            if (GetPath() is { } folder) DropOld(folder, DateTime.MaxValue);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            App.Current.Log.Warn($"The kept pictures could not be deleted: {error.Message}");
        }
    }

    /// <summary>There is no picture at an address, or it could not be fetched.</summary>
    public bool HasFailed(string url) => photos.GetValueOrDefault(url) is { Failed: true };

    /// <summary>Someone wants to show an address: it is fetched after those that wait already.</summary>
    public void AddListWaitingUrl(string url)
    {
        if (!photos.TryGetValue(url, out var photo)) photos[url] = photo = new Photo();
        photo.Viewers++;
        photo.Failed = false;
        if (photo.Picture.Length == 0 && !photo.Running) waiting.SafeAdd(url);
    }

    /// <summary>Someone no longer wants it; it is not fetched if nobody else does.</summary>
    public void RemoveUrl(string url)
    {
        if (photos.TryGetValue(url, out var photo) && --photo.Viewers <= 0) waiting.Remove(url);
    }

    protected override void OnCreate()
    {
        var oldest = App.Clock.Now.ToUniversalTime() - KeptFor;
        if (GetPath() is { } folder) cleaning = Task.Run(() => DropOld(folder, oldest));
    }

    protected override void OnFrame()
    {
        if (waiting.Count == 0 || running >= _downingMax || !cleaning.IsCompleted) return;
        var url = waiting[0];
        waiting.RemoveAt(0);
        Run(Load(url, photos[url]));
    }

    private IEnumerator<Wait> Load(string url, Photo photo)
    {
        photo.Running = true;
        running++;
        var name = GetLcoalSaveName(KnownServer.GetInstance().Scope + url);
        var file = GetPath() is { } folder ? System.IO.Path.Combine(folder, name) : null;
        var kept = Task.Run(() => file != null && File.Exists(file) ? File.ReadAllBytes(file) : null);
        yield return Wait.For(kept);
        var data = kept.IsCompletedSuccessfully ? kept.Result : null;
        var known = data != null;
        if (!known)
        {
            var download = WebTransport.GetInstance().GetFile(url);
            yield return Wait.For(download);
            if (download.IsCompletedSuccessfully) data = download.Result;
            else App.Log.Warn($"The picture {url} did not come: {download.Exception?.InnerException?.Message}");
        }
        running--;
        photo.Running = false;
        if (data is not { Length: <= MostBytes } || !App.Pictures.AddPhoto("photo/" + name, data, LeastWidth, MostPixels))
        {
            photo.Failed = true;
            if (data != null) App.Log.Warn($"The picture {url} is none, or has more than {MostBytes} bytes or {MostPixels} pixels.");
            yield break;
        }
        AddPhotoDatabase(url, photo, "photo/" + name);
        if (!known && file != null) yield return Wait.For(Task.Run(() => WholeFile.Write(file, data)));
    }

    private void AddPhotoDatabase(string url, Photo photo, string picture)
    {
        photo.Picture = picture;
        order.Enqueue(url);
        while (order.Count > _resetLimit && photos.Remove(order.Dequeue(), out var oldest)) App.Pictures.Drop(oldest.Picture);
    }

    private static void DropOld(string folder, DateTime before)
    {
        Directory.CreateDirectory(folder);
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.LastAccessTimeUtc < before) file.Delete();
    }
}
