/*
 * Lays symbols over the reels of a running machine, spins beneath them and checks which symbol a
 * cell reports, where it stands and that clearing returns it to the pool.
 */
using Client.Slots;

namespace Tests;

public class SymbolLayerTests
{
    [Fact]
    public void ASymbolOfTheLayerStaysStandsForItsCellAndGoesBackToThePool()
    {
        using var run = new SlotRun("prairie_wolf");
        var reels = run.Machine.Reels;
        // Taken before anything is laid, as the count to come back to.
        var inUse = run.Machine.Symbols.InUse;
        Symbol wild = null!, tall = null!;
        run.Game.Do(() =>
        {
            wild = reels.Layer.Lay(8, new(1, 2));
            tall = reels.Layer.Lay(108, new(2, 0), rows: 3);
        });
        run.Game.Do(() => Assert.True(run.Manager.PressSpin()));
        run.Game.For(0.4);
        Assert.Same(wild, reels.GetSymbolTrim(new(1, 2)));
        Assert.NotSame(tall, reels.GetSymbolTrim(new(2, 0)));
        // Three rows from row 0 have their middle in row 1.
        Assert.Equal([reels.Middle(new(1, 2)), reels.Middle(new(2, 1))], [wild.Middle, tall.Middle]);

        run.Game.Do(() => reels.Layer.Move(wild, 0, 0.2));
        run.Game.For(0.3);
        Assert.Same(wild, reels.GetSymbolTrim(new(1, 0)));
        Assert.Equal(reels.Middle(new(1, 0)), wild.Middle);

        run.Game.Do(reels.Layer.Clear);
        // Symbols of turning reels would blur the count, so the last reel must rest first.
        run.Until(() => run.Machine.Result.WebData != null && !reels[4].Reel.isMoveReel && !reels[4].Reel.isResult);
        Assert.Equal(inUse, run.Machine.Symbols.InUse);
    }
}
