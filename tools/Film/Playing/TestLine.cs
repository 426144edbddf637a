using System.Net;
using System.Text.Json;

namespace Work.Playing;

/// <summary>The way from a game to its server. A test reads what went over it and spoils the next answers.</summary>
public sealed class TestLine : DelegatingHandler
{
    private static readonly ToC_ERROR refusal = new() { errorPopup = new() { type = "TXT", title = "안내", text = "지금은 할 수 없습니다." } };

    private readonly Queue<(string? Request, Func<HttpResponseMessage, CancellationToken, HttpResponseMessage> Spoil)> spoilers = new();
    private volatile TaskCompletionSource silence = new();

    /// <summary>What was asked for, in order: class names, files and services, with the sequence number where there is one.</summary>
    public List<string> Sent { get; private set; } = [];

    /// <summary>How often a kind of request was sent, whatever its sequence number.</summary>
    public int Count<TRequest>() => Sent.Count(sent => sent.Split(' ')[0] == typeof(TRequest).Name);

    /// <summary>Nothing reaches the server while it is set.</summary>
    public bool Cut { get; set; }

    /// <summary>The next request of this name is refused before it reaches the server.</summary>
    public string? Refuse { get; set; }

    /// <summary>The next request of this name is lost on its way to the server.</summary>
    public string? Drop { get; set; }

    /// <summary>Ends while an answer does not come: there is nothing to wait for.</summary>
    public Task Silence => silence.Task;

    /// <summary>The next answer gets lost after the server has done its work.</summary>
    public void Lose() => Spoil((_, _) => throw new HttpRequestException("lost"));

    /// <summary>The next answer never comes, and nobody tells.</summary>
    /// <param name="request">Only to a request of this name.</param>
    public void Swallow(string? request = null) => Spoil((_, cancel) =>
    {
        silence.SetResult();
        cancel.WaitHandle.WaitOne();
        silence = new();
        throw new OperationCanceledException(cancel);
    }, request);

    /// <summary>The next answer to a request of this name comes late: when the test runs what this gives.</summary>
    public Action Delay(string request)
    {
        var come = new ManualResetEventSlim();
        Spoil((answer, cancel) =>
        {
            silence.SetResult();
            come.Wait(cancel);
            return answer;
        }, request);
        return () =>
        {
            silence = new();
            come.Set();
        };
    }

    /// <summary>The next answer has this status.</summary>
    /// <param name="request">Only to a request of this name.</param>
    public void Answer(HttpStatusCode status, string? request = null) => Spoil((_, _) => new HttpResponseMessage(status), request);

    /// <summary>The next answer reads differently.</summary>
    /// <param name="change">Gets it, and gives what the game reads.</param>
    /// <param name="request">Only to a request of this name.</param>
    public void Change(Func<string, string> change, string? request = null) => Spoil((answer, _) =>
    {
        using var reader = new StreamReader(answer.Content.ReadAsStream());
        return new HttpResponseMessage(answer.StatusCode) { Content = new StringContent(change(reader.ReadToEnd())) };
    }, request);

    protected override HttpResponseMessage Send(HttpRequestMessage request, CancellationToken cancel)
    {
        if (Cut) throw new HttpRequestException("cut");
        var name = (request.RequestUri!.Segments.FirstOrDefault(segment => segment.StartsWith("ToS_") || segment.Contains('.'))
            ?? request.RequestUri.AbsolutePath).Trim('/');
        var form = request.Content?.Headers.ContentType != null;
        using (var body = JsonDocument.Parse((form ? null : request.Content)?.ReadAsStream(cancel) ?? new MemoryStream("{}"u8.ToArray())))
        {
            // The test may be reading the list on its own thread.
            lock (spoilers) Sent = [.. Sent, body.RootElement.TryGetProperty("seq", out var seq) ? $"{name} {seq}" : name];
        }
        if (name == Refuse)
        {
            Refuse = null;
            return new HttpResponseMessage { Content = new StringContent(WebCodec.WriteReply(refusal)) };
        }
        if (name == Drop)
        {
            Drop = null;
            throw new HttpRequestException("dropped");
        }
        var answer = base.Send(request, cancel);
        // The device makes itself known beside all else, at a moment that differs from run to run.
        if (name.StartsWith("push/")) return answer;
        Func<HttpResponseMessage, CancellationToken, HttpResponseMessage> spoil;
        lock (spoilers)
        {
            if (!spoilers.TryPeek(out var next) || (next.Request ?? name) != name) return answer;
            spoil = spoilers.Dequeue().Spoil;
        }
        return spoil(answer, cancel);
    }

    private void Spoil(Func<HttpResponseMessage, CancellationToken, HttpResponseMessage> spoil, string? request = null) =>
        spoilers.Enqueue((request, spoil));
}
