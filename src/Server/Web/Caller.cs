using System.Net;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Server;

/// <summary>Whoever is at the other end of a line, for as long as it stands.</summary>
/// <param name="there">His end.</param>
/// <param name="here">The server's end.</param>
/// <param name="userOf">See <see cref="ServerOptions.UserOf"/>.</param>
/// <param name="gone">Ends when he hangs up: then he wants no answer any more.</param>
public sealed class Caller(IPEndPoint there, IPEndPoint here, Func<IPEndPoint, IPEndPoint, string> userOf, CancellationToken gone)
{
    public IPAddress Address => there.Address;

    /// <summary>Ends when he hangs up: then he wants no answer any more.</summary>
    public CancellationToken Gone => gone;

    /// <summary>The user of this machine whose program it is; empty where the system does not tell, or he has hung up already.</summary>
    public string User => field ??= userOf(there, here);

    /// <summary>Who sends a request.</summary>
    internal static Caller Of(HttpContext http) =>
        (Caller)http.Features.GetRequiredFeature<IConnectionItemsFeature>().Items[typeof(Caller)]!;
}
