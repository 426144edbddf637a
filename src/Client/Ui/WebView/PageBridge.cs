using System.Net;
using System.Security.Cryptography;
using System.Text;
using Client.Net;

namespace Client.Ui;

/// <summary>
/// The line to one page in the system's browser: an address on this machine that only this page is told, and that ends with it.
/// The page finds it behind "#bridge=" and loads "bridge.js" from there; then it has <c>sendMessageToGame(text)</c> and runs
/// the game's scripts. A page may also just go to an address below it, and stays where it is.
/// </summary>
public sealed class PageBridge : IDisposable
{
    private const int LongestMessage = 64 * 1024;

    private readonly LoopbackListener listener;
    private readonly App app = App.Current;
    private readonly string secret = RandomNumberGenerator.GetHexString(32, lowercase: true);
    private readonly Queue<string> scripts = new();
    private volatile string? origin;
    private HttpListenerResponse? waiting;
    private bool closed;

    public PageBridge() => listener = new LoopbackListener(Serve);

    /// <summary>Ends with "/".</summary>
    public string Address => $"{listener.Address}{secret}/";

    /// <summary>Raised with each text that the page sends.</summary>
    public Signal<string> OnMessage { get; } = new();

    /// <summary>Raised with the rest of each other address below <see cref="Address"/> to which the page goes.</summary>
    public Signal<string> OnVisit { get; } = new();

    /// <summary>Shows a page in the browser; no other site is heard. False when there is no browser.</summary>
    public bool Open(string page)
    {
        origin = ServerAddress.OriginOf(page);
        return app.Platform.Open($"{page}{(page.Contains('#') ? '&' : '#')}bridge={Address}");
    }

    /// <summary>Runs a script in the page, as soon as that listens.</summary>
    public void Evaluate(string script)
    {
        lock (scripts) scripts.Enqueue(script);
        Deliver();
    }

    public void Dispose()
    {
        closed = true;
        listener.Dispose();
    }

    private void Serve(HttpListenerContext call)
    {
        string path = call.Request.RawUrl ?? "", own = $"/{secret}/";
        if (!path.StartsWith(own, StringComparison.Ordinal) || call.Request.Headers["Origin"] is { } from && from != origin)
        {
            LoopbackListener.Answer(call.Response, HttpStatusCode.Forbidden);
            return;
        }
        call.Response.AddHeader("Access-Control-Allow-Origin", origin ?? "null");
        switch (path[own.Length..])
        {
            case "bridge.js":
                LoopbackListener.Answer(call.Response, Script, "text/javascript");
                break;
            case "script":
                lock (scripts) waiting = call.Response;
                Deliver();
                break;
            case "message":
                var letters = new char[LongestMessage];
                using (var reader = new StreamReader(call.Request.InputStream, Encoding.UTF8))
                    Tell(OnMessage, new string(letters, 0, reader.ReadBlock(letters)), call);
                break;
            case var rest:
                Tell(OnVisit, rest, call);
                break;
        }
    }

    private void Tell(Signal<string> signal, string text, HttpListenerContext call)
    {
        app.Post(() =>
        {
            if (!closed) signal.Raise(text);
        });
        LoopbackListener.Answer(call.Response, HttpStatusCode.NoContent);
    }

    private void Deliver()
    {
        lock (scripts)
        {
            if (waiting == null || !scripts.TryDequeue(out var script)) return;
            LoopbackListener.Answer(waiting, script, "text/plain");
            waiting = null;
        }
    }

    private string Script => $$"""
        window.sendMessageToGame = text => fetch("{{Address}}message", { method: "POST", body: text });
        (async () => {
          for (;;) {
            const answer = await fetch("{{Address}}script", { cache: "no-store" });
            if (!answer.ok) return;
            const script = await answer.text();
            setTimeout(() => (0, eval)(script));
          }
        })().catch(() => { });
        """;
}
