using Server;
using Xunit.Abstractions;

namespace Tests;

public class BotPlayTests(ITestOutputHelper output)
{
    /// <summary>Run this one with detailed output and read it: do these people play like people?</summary>
    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CBD10K")]
    [InlineData("CHD10")]
    public void TellsSomeHands(string channel)
    {
        using var world = new TableWorld();
        var room = world.Rooms.Open(new(world.Channel(channel)), standing: true);
        var narrator = new TableNarrator(world, room);
        Assert.True(world.Run(() => room.Records.Games == 12, seconds: 3600));
        foreach (var line in narrator.Lines) output.WriteLine(line);
    }
}
