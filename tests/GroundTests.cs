/*
 * Holds a single test that passes whenever the runner can start one.
 */
namespace Tests;

public class GroundTests
{
    [Fact]
    public void Runs() => Assert.True(true);
}
