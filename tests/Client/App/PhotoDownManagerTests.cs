/*
 * Loads pictures through ImageLoader from a fake server and checks what is fetched, refused and
 * kept. PhotoServer stands in for the network as the client's Transport, picks its answer by path
 * and notes each path in Asked. Loads finish only while frames run, so each test runs frames until
 * a callback has set its flag, for 30 seconds at most. The last test draws in a real window and
 * looks at the pages that hold the pictures.
 */
using System.Diagnostics;
using System.Net;
using Client;
using Client.Start;
using Client.Ui;
using SkiaSharp;

namespace Tests;

/// <summary>
/// Classes of one xUnit collection do not run in parallel, so these tests never run beside others
/// of the same collection.
/// </summary>
[Collection(nameof(WindowTests))]
public class PhotoDownManagerTests
{
    // A green picture, 16 pixels wide.
    private static readonly byte[] Photo = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAABAAAAAQCAIAAACQkWg2AAAAGUlEQVR4nGMUORHFQApgIkn1qIZRDUNKAwDm6wFWGE5nWAAAAABJRU5ErkJggg==");

    /// <summary>
    /// Gives a square PNG whose pixel count is side times side: 3000 makes 9,000,000, above the
    /// limit of 4,194,304, and 2000 makes 4,000,000, just below it.
    /// </summary>
    private static byte[] Grey(int side)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(side, side, SKColorType.Gray8));
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    /// <summary>
    /// Overrides both the synchronous and the asynchronous way to send, so that either one is
    /// answered and recorded alike.
    /// </summary>
    private sealed class PhotoServer : HttpMessageHandler
    {
        public List<string> Asked { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            Task.FromResult(Send(request, cancel));

        protected override HttpResponseMessage Send(HttpRequestMessage request, CancellationToken cancel)
        {
            // Requests may come from several threads at once, and List does not allow concurrent
            // adds.
            lock (Asked) Asked.Add(request.RequestUri!.AbsolutePath);
            // AbsolutePath leaves out the query, so "/screen.png?0" and "/screen.png?1" get the
            // same picture. The heavy one carries 1,048,576 bytes after the photo's own, which
            // puts it over the byte limit by the length of the photo.
            return request.RequestUri.AbsolutePath switch
            {
                "/missing.png" => new(HttpStatusCode.NotFound),
                "/heavy.png" => Found([.. Photo, .. new byte[1 << 20]]),
                "/wide.png" => Found(Grey(3000)),
                "/screen.png" => Found(Grey(2000)),
                _ => Found(Photo),
            };
        }

        private static HttpResponseMessage Found(byte[] photo) => new(HttpStatusCode.OK) { Content = new ByteArrayContent(photo) };
    }

    [Fact]
    public void APictureIsFetchedOnceForAllWhoWantIt()
    {
        var folder = Directory.CreateTempSubdirectory("photos").FullName;
        var server = new PhotoServer();
        // Both runs use one folder but each has its own app, so the second can take a.png only
        // from what the first wrote to disk.
        for (var run = 0; run < 2; run++)
        {
            using var app = new App(folder);
            app.Provide(new ClientOptions { Transport = server });
            var first = app.Overlay.Add(new ImageLoader());
            var second = app.Overlay.Add(new ImageLoader());
            var missing = app.Overlay.Add(new ImageLoader());
            bool shown = false, failed = false;
            second.OnComplete = () => shown = true;
            missing.OnFail = () => failed = true;
            first.Load("https://photos.example/a.png");
            second.Load("https://photos.example/a.png");
            missing.Load("https://photos.example/missing.png");
            // One who looks away does not take the picture from the other.
            first.Active = false;
            Assert.True(SpinWait.SpinUntil(() =>
            {
                Played.Frame(app);
                return shown && failed;
            }, 30_000));
            Assert.Equal(16, second.Size.X);
            // A file that is still being written ends in ".new".
            if (run == 0) Assert.True(
                SpinWait.SpinUntil(() => Directory.GetFiles(Path.Combine(folder, "photo")).Any(file => !file.EndsWith(".new")), 30_000));
        }
        // One request for a.png serves two loaders and two runs, while a failure is not remembered
        // and is asked for in each run. The paths are sorted because the order of arrival is not
        // fixed.
        Assert.Equal(["/a.png", "/missing.png", "/missing.png"], server.Asked.Order());
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData("heavy")]
    [InlineData("wide")]
    public void APictureThatIsTooLargeForAnyScreenIsNotTakenAndTheLogSaysWhy(string name)
    {
        using var app = new App();
        app.Provide(new ClientOptions { Transport = new PhotoServer() });
        // Stays null until one of the two callbacks runs, which tells a refusal from a load that
        // has not ended.
        bool? taken = null;
        var picture = app.Overlay.Add(new ImageLoader { OnComplete = () => taken = true, OnFail = () => taken = false });
        picture.Load($"https://photos.example/{name}.png");
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Played.Frame(app);
            return taken != null;
        }, 30_000));
        Assert.False(taken);
        Assert.Contains(app.Log.Recent, line => line.Contains($"{name}.png is none, or has more than 1048576 bytes or 4194304 pixels"));
    }

    /// <summary>Each fills a page of its own.</summary>
    [Fact]
    public void LargePicturesGiveTheirRoomToThoseOfTheNextScene()
    {
        // It needs a screen.
        if (!OperatingSystem.IsLinux()) return;
        using var app = new App();
        Game.Prepare(app, new ClientOptions { Transport = new PhotoServer() });
        using var window = new Window(app, 1138, 640, "test");
        // Gathers the distinct pages: if the room of an earlier scene's picture were not given
        // back, a later picture would need a second page and the set would hold more than one.
        var pages = new HashSet<Page>();
        for (var i = 0; i < 3; i++)
        {
            var seen = false;
            var picture = new ImageLoader { OnComplete = () => seen = true };
            app.Scenes.Load(() => new Node("scene") { Children = { picture } });
            // The changing query makes each address a new one, so no picture is answered from an
            // earlier load.
            picture.Load($"https://photos.example/screen.png?{i}");
            for (var clock = Stopwatch.StartNew(); !seen; window.Frame()) Assert.True(clock.Elapsed.TotalSeconds < 30);
            pages.Add(app.Pictures.Find(picture.Picture).Patches[0].Page);
        }
        Assert.Single(pages);
    }
}
