using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Client.Ui;

/// <summary>An address on this machine at which the system's browser can reach the game.</summary>
public sealed class LoopbackListener : IDisposable
{
    private readonly HttpListener listener = new();

    /// <param name="serve">Answers one request after the other, on a thread of its own.</param>
    public LoopbackListener(Action<HttpListenerContext> serve)
    {
        Port = GetRandomUnusedPort();
        listener.Prefixes.Add(Address);
        listener.Start();
        new Thread(() => Listen(serve)) { IsBackground = true, Name = nameof(LoopbackListener) }.Start();
    }

    public int Port { get; }

    /// <summary>Ends with "/".</summary>
    public string Address => $"http://{IPAddress.Loopback}:{Port}/";

    public static int GetRandomUnusedPort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    public static void Answer(HttpListenerResponse response, HttpStatusCode status) => Send(response, status, [], null);

    public static void Answer(HttpListenerResponse response, string text, string type) =>
        Send(response, HttpStatusCode.OK, Encoding.UTF8.GetBytes(text), type + "; charset=utf-8");

    public void Dispose() => listener.Close();

    private static void Send(HttpListenerResponse response, HttpStatusCode status, byte[] body, string? type)
    {
        try
        {
            response.StatusCode = (int)status;
            response.ContentType = type;
            response.ContentLength64 = body.Length;
            response.OutputStream.Write(body);
            response.Close();
        }
        catch (Exception error) when (IsGone(error))
        {
            // The page was closed while it waited.
        }
    }

    private void Listen(Action<HttpListenerContext> serve)
    {
        while (listener.IsListening)
        {
            try
            {
                serve(listener.GetContext());
            }
            catch (Exception error) when (IsGone(error))
            {
                // The browser has hung up, or the listener has ended.
            }
        }
    }

    private static bool IsGone(Exception error) => error is HttpListenerException or IOException or InvalidOperationException;
}
