using System.Net;
using Client;
using Client.Ui;

namespace Tests;

public class PhotoDownManagerTests
{
    // A green picture, 16 pixels wide.
    private static readonly byte[] Photo = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAABAAAAAQCAIAAACQkWg2AAAAGUlEQVR4nGMUORHFQApgIkn1qIZRDUNKAwDm6wFWGE5nWAAAAABJRU5ErkJggg==");

    private sealed class PhotoServer : HttpMessageHandler
    {
        public List<string> Asked { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            Task.FromResult(Send(request, cancel));

        protected override HttpResponseMessage Send(HttpRequestMessage request, CancellationToken cancel)
        {
            lock (Asked) Asked.Add(request.RequestUri!.AbsolutePath);
            return request.RequestUri.AbsolutePath == "/missing.png"
                ? new(HttpStatusCode.NotFound)
                : new(HttpStatusCode.OK) { Content = new ByteArrayContent(Photo) };
        }
    }

    [Fact]
    public void APictureIsFetchedOnceForAllWhoWantIt()
    {
        var folder = Directory.CreateTempSubdirectory("photos").FullName;
        var server = new PhotoServer();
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
        Assert.Equal(["/a.png", "/missing.png", "/missing.png"], server.Asked.Order());
        Directory.Delete(folder, true);
    }
}
