using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using HttpProtocols = Microsoft.AspNetCore.Server.Kestrel.Core.HttpProtocols;

namespace Server;

/// <summary>A whole server of the game on this machine: the web server and everything behind it. Several can run side by side.</summary>
public sealed class LocalServer : IDisposable
{
    // These come one after another before the player sees anything.
    private static readonly string[] WayIn = [nameof(ToS_HELLO), nameof(ToS_AUTH), nameof(ToS_INIT), nameof(ToS_LOBBY)];

    /// <summary>
    /// Every request is read whole before it waits for its turn. The longest that a game sends have some two thousand letters: the report
    /// of a table that stands still, and a developer's spin with all its windows.
    /// </summary>
    private const long LongestRequest = 16 * 1024;

    private const int RequestsEachSecond = 5, RequestsAtOnce = 50;

    /// <summary>So many connections may be open. A game whose line was closed while it rested takes a new one.</summary>
    internal const int MostLines = 2_000;

    private readonly WebApplication web;
    private X509Certificate2? certificate;
    private readonly IServerPart[] parts;
    private readonly ContentFiles files;
    private readonly WebHandlers handlers = new();
    private readonly OpenLines lines = new(MostLines);
    private readonly Random chance;
    private readonly ConcurrentDictionary<string, Allowance> allowances = [];

    /// <summary>The port is open before its address is known and all parts run: who comes that early waits.</summary>
    private readonly TaskCompletionSource ready = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <summary>Starts a server; it runs until it is disposed of.</summary>
    public static LocalServer Start(ServerOptions options) => new(options);

    private LocalServer(ServerOptions options)
    {
        Context = new ServerContext(options);
        chance = Context.Chance("line");
        parts = Context.Parts = ServerParts.Create(Context);
        foreach (var part in parts)
            part.AddHandlers(handlers);
        Dispatcher = new WebDispatcher(Context, handlers);

        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, options.Port, door =>
            {
                door.Protocols = HttpProtocols.Http1;
                door.Use(next => line => Keep(line, next));
                if (options.IsShared)
                    door.UseHttps(certificate = ServerCertificate.Of(Context.Accounts));
            });
            kestrel.Limits.MaxRequestBodySize = LongestRequest;
            kestrel.AddServerHeader = false;
        });
        web = builder.Build();
        web.Run(Guard);
        try
        {
            web.StartAsync().GetAwaiter().GetResult();
        }
        catch (Exception error) when (error is IOException or SocketException)
        {
            Dispose();
            throw new StartException($"Port {options.Port} cannot be used: {error.GetBaseException().Message}.", error);
        }
        Address = web.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First() + "/";

        files = new ContentFiles(options, Address, new OddsTables(Context.Tables));
        Context.Address = Address;
        Context.AssetUrl = files.AssetUrl;
        foreach (var part in parts)
            part.Start();
        // A clock that is not real is moved by someone who then also runs the tables.
        if (options.Time == TimeProvider.System)
            Context.Scheduler.Start();
        ready.SetResult();
    }

    /// <summary>The address to which a client says hello; ends with "/".</summary>
    public string Address { get; }

    /// <summary>What the parts share; tests look here at balances and the play log.</summary>
    public ServerContext Context { get; }

    internal WebDispatcher Dispatcher { get; }

    /// <summary>Ends all connections and closes the accounts. What was answered is kept.</summary>
    public void Dispose()
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1));
        web.StopAsync(patience.Token).GetAwaiter().GetResult();
        ((IDisposable)web).Dispose();
        // Windows keeps its key in a file until then.
        certificate?.Dispose();
        foreach (var part in parts)
            part.DisposeAsync().AsTask().GetAwaiter().GetResult();
        Context.Dispose();
    }

    private async Task Keep(ConnectionContext line, ConnectionDelegate serve)
    {
        var (there, here) = ((IPEndPoint)line.RemoteEndPoint!, (IPEndPoint)line.LocalEndPoint!);
        var caller = new Caller(there, here, Context.Options.UserOf, line.ConnectionClosed);
        line.Items[typeof(Caller)] = caller;
        lines.Add(caller, line.Abort);
        try
        {
            await serve(line);
        }
        finally
        {
            lines.Remove(caller);
        }
    }

    /// <summary>The web server has no log of its own: what a request throws would be lost.</summary>
    private async Task Guard(HttpContext http)
    {
        try
        {
            await ready.Task;
            await Serve(http);
        }
        catch (Exception error)
        {
            // Who has hung up wants no answer.
            if (error is OperationCanceledException || http.RequestAborted.IsCancellationRequested)
                return;
            var status = error switch
            {
                BadHttpRequestException bad => bad.StatusCode,
                // A form that breaks off.
                InvalidDataException or IOException => StatusCodes.Status400BadRequest,
                _ => StatusCodes.Status500InternalServerError,
            };
            // The rest of the path may be a session's id.
            var place = http.Request.Path.ToUriComponent().Trim('/').Split('/')[0];
            if (status == StatusCodes.Status500InternalServerError)
                Context.Log.Write($"{place} failed: {error}");
            else
                Context.Log.Write($"{place}: {error.Message}");
            if (!http.Response.HasStarted)
                http.Response.StatusCode = status;
        }
    }

    private async Task Serve(HttpContext http)
    {
        var path = http.Request.Path.Value!.Trim('/');
        if (!Routes.IsWelcome(http.Request))
            http.Response.StatusCode = StatusCodes.Status403Forbidden;
        else if (path.Split('/') is [var first, .. var rest] && handlers.FindRoute(first) is { } route)
            await Routes.Serve(http, rest, route, Caller.Of(http));
        else if (HttpMethods.IsPost(http.Request.Method))
            await Answer(http, path);
        else if (files.Find(path) is { } file)
        {
            http.Response.ContentType = file.Type;
            http.Response.ContentLength = file.Body.Length;
            await http.Response.Body.WriteAsync(file.Body, http.RequestAborted);
        }
        else
            http.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    private async Task Answer(HttpContext http, string path)
    {
        var body = new MemoryStream();
        await http.Request.Body.CopyToAsync(body, http.RequestAborted);
        var (name, session) = path.Split('/', 2) is [var first, var second] ? (first, second) : (path, "");
        await Pace(session, http.RequestAborted);
        var answer = await Dispatcher.Answer(name, session, body.GetBuffer().AsMemory(0, (int)body.Length), Caller.Of(http));
        var (latency, lost) = Line();
        if (latency > TimeSpan.Zero && !WayIn.Contains(name))
            await Task.Delay(latency, http.RequestAborted);
        if (lost)
            http.Abort();
        else
            await http.Response.WriteAsync(answer, http.RequestAborted);
    }

    /// <summary>Who asks faster than anybody plays is kept waiting: otherwise the others would be.</summary>
    private async Task Pace(string session, CancellationToken cancel)
    {
        if (!Context.Options.Paced || Context.Sessions.Find(session) is not var (player, _))
            return;
        var allowance = allowances.GetOrAdd(player, static (_, time) => new(time, RequestsEachSecond, RequestsAtOnce), Context.Time);
        while (!allowance.Take())
            await Task.Delay(100, cancel);
    }

    /// <summary>How the line behaves for one answer.</summary>
    private (TimeSpan Latency, bool Lost) Line()
    {
        var options = Context.Options;
        lock (chance)
            return (options.Latency.From + (options.Latency.To - options.Latency.From) * chance.NextDouble(),
                chance.NextDouble() < options.DroppedAnswers);
    }
}
