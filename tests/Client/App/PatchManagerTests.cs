using System.Net;
using Client;

namespace Tests;

public class PatchManagerTests
{
    private static readonly string[] Files = [.. TableManager.GeTableFileList(), LocalizingManager.csvFilename];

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
        if (firstAsks)
        {
            TrySignIn(player);
            Assert.DoesNotContain(file, player.Line.Sent);
            player.Do(player.Session.Restart);
        }
        player.SignIn();
        Assert.Contains(file, player.Line.Sent);
    }
}
