using Engine;
using Server;

namespace Play;

/// <summary>
/// Invitation links hold the server's port, and its players type it: it takes the same one at every start where that is free.
/// </summary>
internal static class KeptPort
{
    /// <param name="start">Starts the server on a port; 0 is any.</param>
    public static LocalServer Start(string data, Func<int, LocalServer> start)
    {
        var file = Path.Combine(data, "port");
        if (File.Exists(file) && ushort.TryParse(File.ReadAllText(file), out var kept))
        {
            try
            {
                return start(kept);
            }
            catch (StartException)
            {
                // Any other obstacle comes again below.
            }
        }
        var server = start(0);
        WholeFile.Write(file, System.Text.Encoding.ASCII.GetBytes($"{new Uri(server.Address).Port}"));
        return server;
    }
}
