/*
 * Drives a client through sign-in and checks which files it then asks the server for. The line
 * records each request in Sent and can alter or refuse answers, and Seen records the screens
 * shown. Restart begins the client anew on the same data folder, so a following sign-in shows what
 * is fetched again.
 */
using System.Net;
using Client;

namespace Tests;

public class PatchManagerTests
{
    /// <summary>
    /// The order counts: the first test compares a slice of this list with the requests as they
    /// were sent.
    /// </summary>
    private static readonly string[] Files = [.. TableManager.GeTableFileList(), LocalizingManager.csvFilename];

    /// <summary>
    /// Signs in step by step and returns only once the patch error has been shown.
    /// </summary>
    private static void TrySignIn(Played player)
    {
        player.Do(() => player.Session.Hello());
        player.Until(() => player.Store.helloData.gameUrl != "");
        player.Do(() =>
        {
            player.Session.IdpCode = "T";
            player.Session.IdpUserId = "dev:player";
            player.Session.InitProcess();
        });
        player.Until(() => player.Screens.Seen.Contains("patch error"));
    }

    [Fact]
    public void AFailedDownloadIsMadeGoodByTheNextStart()
    {
        using var player = new Played();
        // hello, sign-in and four tables come through
        for (var i = 0; i < 6; i++) player.Line.Change(answer => answer);
        player.Line.Answer(HttpStatusCode.NotFound);
        TrySignIn(player);
        // Skips hello and sign-in. The fifth file, which was refused, is the last one asked for.
        Assert.Equal(Files[..5], player.Line.Sent[2..]);

        player.Screens.Seen.Clear();
        player.Do(player.Session.Restart);
        player.SignIn();
        Assert.DoesNotContain("patch error", player.Screens.Seen);
    }

    [Theory]
    [InlineData("data_client_url.txt", true)]
    [InlineData("lang.csv", false)]
    public void AMissingFileIsFetchedAgain(string file, bool firstAsks)
    {
        using var player = new Played().SignIn();
        File.Delete(Path.Combine(player.App.Data!, file));
        player.Do(player.Session.Restart);
        player.Line.Sent.Clear();
        // Without data_client_url.txt the first start ends in the patch error and never asks for
        // that file; the start after it does.
        if (firstAsks)
        {
            TrySignIn(player);
            Assert.DoesNotContain(file, player.Line.Sent);
            player.Do(player.Session.Restart);
        }
        player.SignIn();
        Assert.Contains(file, player.Line.Sent);
    }

    [Theory]
    [InlineData(true, "/assets/", "/assets/1")]
    [InlineData(false, "127.0.0.1", "localhost")]
    public void FilesAreFetchedOnceFromTheirAddress(bool ownServer, string address, string other)
    {
        using var player = new Played();
        player.App.Provide(new ClientOptions { LobbyAddress = player.Server.Address, OwnServer = ownServer, Transport = player.Line });
        bool Fetches()
        {
            player.Do(player.Session.Restart);
            player.Line.Sent.Clear();
            player.SignIn();
            return player.Line.Sent.Contains(LocalizingManager.csvFilename);
        }
        Assert.True(Fetches());
        Assert.False(Fetches());
        player.Line.Change(answer => answer.Replace(address, other), nameof(ToS_AUTH));
        Assert.True(Fetches());
    }
}
