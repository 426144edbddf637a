using System.Runtime;

namespace Engine;

/// <summary>What could not be compiled ahead but was needed in the last run is compiled on another core as the game starts.</summary>
public static class WarmStart
{
    /// <param name="folder">Where the list of the last run is kept.</param>
    public static void Begin(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("compiled");
    }
}
