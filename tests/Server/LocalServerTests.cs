using System.Diagnostics;
using Server;

namespace Tests;

public class LocalServerTests
{
    static readonly string content = Path.Combine(Folder("Game.slnx"), "content");

    static string Folder(string holding)
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, holding)))
            folder = Path.GetDirectoryName(folder)!;
        return folder;
    }

    static LocalServer Start(Func<ServerOptions, ServerOptions>? change = null) =>
        LocalServer.Start((change ?? (options => options))(new ServerOptions { Content = content, Seed = 1 }));

    [Fact]
    public async Task FromHelloToTheLobby()
    {
        using var server = Start();
        using var player = new WebPlayer(server, "민수");
        Assert.Equal(server.Address, (await player.Get(new ToS_HELLO { store = "playstore", version = "1.0" })).gameUrl);
        await player.SignIn();
        var lobby = await player.Get(new ToS_LOBBY());
        Assert.Equal("민수", lobby.C_SettingData!["NICKNAME"]);
    }

    [Fact]
    public void StartsFast()
    {
        Start().Dispose();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < 10; i++)
            Start().Dispose();
        Console.WriteLine($"TIME {watch.ElapsedMilliseconds / 10}");
        Assert.True(watch.ElapsedMilliseconds < 2000);
    }
}
