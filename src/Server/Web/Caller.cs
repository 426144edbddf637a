using System.Net;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Server;

/// <summary>Whoever is at the other end of a line, for as long as it stands.</summary>
/// <param name="there">His end.</param>
/// <param name="here">The server's end.</param>
/// <param name="usersAt">See <see cref="ServerOptions.UsersAt"/>.</param>
/// <param name="gone">Ends when he hangs up: then he wants no answer any more.</param>
public sealed class Caller(
    IPEndPoint there, IPEndPoint here, Func<IPEndPoint, IReadOnlyDictionary<IPEndPoint, string>> usersAt, CancellationToken gone)
{
    public IPAddress Address => there.Address;

    /// <summary>Ends when he hangs up: then he wants no answer any more.</summary>
    public CancellationToken Gone => gone;

    /// <summary>
    /// The user of this machine whose program it is; empty where the system does not tell, and when he has hung up already.
    /// To find it out takes some milliseconds: never ask for it inside a commit.
    /// </summary>
    public string User => field ??= usersAt(here).GetValueOrDefault(there, "");

    /// <summary>Who sends a request.</summary>
    internal static Caller Of(HttpContext http, ServerOptions options)
    {
        var line = http.Features.GetRequiredFeature<IConnectionItemsFeature>().Items;
        if (line.TryGetValue(typeof(Caller), out var known))
            return (Caller)known!;
        var ends = http.Connection;
        var caller = new Caller(new(ends.RemoteIpAddress!, ends.RemotePort), new(ends.LocalIpAddress!, ends.LocalPort), options.UsersAt,
            http.Features.GetRequiredFeature<IConnectionLifetimeFeature>().ConnectionClosed);
        line[typeof(Caller)] = caller;
        return caller;
    }
}
