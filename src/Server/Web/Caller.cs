using System.Net;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Server;

/// <summary>Whoever is at the other end of a line, for as long as it stands.</summary>
/// <param name="there">His end.</param>
/// <param name="here">The server's end.</param>
/// <param name="gone">Ends when he hangs up: then he wants no answer any more.</param>
public sealed class Caller(IPEndPoint there, IPEndPoint here, CancellationToken gone = default)
{
    /// <summary>The system's tables of connections, and what stands before an address in them.</summary>
    private static readonly (string File, string Before)[] tables = [("/proc/net/tcp", ""), ("/proc/net/tcp6", "0000000000000000FFFF0000")];

    public IPAddress Address => there.Address;

    /// <inheritdoc cref="Caller(IPEndPoint, IPEndPoint, CancellationToken)" path="/param[@name='gone']"/>
    public CancellationToken Gone => gone;

    /// <summary>
    /// The number of the user of this machine whose program it is; empty where the system does not tell, and when he has hung up already.
    /// To find it out takes some milliseconds: never ask for it inside a commit.
    /// </summary>
    public string User => field ??= FindUser();

    /// <summary>Who sends a request.</summary>
    public static Caller Of(HttpContext http)
    {
        var line = http.Features.GetRequiredFeature<IConnectionItemsFeature>().Items;
        if (line.TryGetValue(typeof(Caller), out var known))
            return (Caller)known!;
        var ends = http.Connection;
        var caller = new Caller(new(ends.RemoteIpAddress!, ends.RemotePort), new(ends.LocalIpAddress!, ends.LocalPort),
            http.Features.GetRequiredFeature<IConnectionLifetimeFeature>().ConnectionClosed);
        line[typeof(Caller)] = caller;
        return caller;
    }

    private string FindUser()
    {
        foreach (var (file, before) in tables.Where(table => File.Exists(table.File)))
        {
            // Only a connection that stands, which is state 01, belongs to somebody.
            var connection = $" {before}{Written(there)} {before}{Written(here)} 01 ";
            if (File.ReadLines(file).FirstOrDefault(row => row.Contains(connection)) is { } row)
                return row.Split(' ', StringSplitOptions.RemoveEmptyEntries)[7];
        }
        return "";
    }

    private static string Written(IPEndPoint end) =>
        $"{Convert.ToHexString([.. end.Address.MapToIPv4().GetAddressBytes().Reverse()])}:{end.Port:X4}";
}
