/*
 * Checks how WebTransport limits what it fetches: which addresses it accepts, how much it reads
 * and how long it waits. The network is replaced by Wallet, a message handler that answers from a
 * function, with streams that do not end or that give a byte only when told to. Waiting is
 * measured on the App's clock, which moves only when a test steps it, while the reads run on other
 * threads. Tests of time therefore have to bring the two together. The last test sends two
 * commands through VarnelServerIO, the first of which fails.
 */
using System.Net;
using Client;
using Client.Net;
using Client.Net.Varnel;

namespace Tests;

public class WebTransportTests
{
    /// <summary>
    /// Plain http is allowed for this machine alone. The address 127.0.0.1.example only begins like
    /// a local one and is an ordinary host name, so it is refused, as are other schemes and an
    /// empty text.
    /// </summary>
    [Theory]
    [InlineData("https://lobby.example/", true)]
    [InlineData("http://127.0.0.1:5000/", true)]
    [InlineData("http://localhost/", true)]
    [InlineData("http://lobby.example/", false)]
    [InlineData("http://127.0.0.1.example/", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("", false)]
    public void OnlyEncipheredOrLocalAddressesAreUsed(string address, bool allowed) =>
        Assert.Equal(allowed, WebTransport.IsAllowed(address));

    /// <param name="pause">What lies before each of its bytes.</param>
    private class Endless(int pause = 0) : Stream
    {
        public override bool CanRead => true;
        public override bool CanSeek => false;
        public override bool CanWrite => false;
        public override long Length => throw new NotSupportedException();
        public override long Position { get; set; }
        /// <summary>
        /// Claims to have filled the buffer and leaves its bytes as they are. Only a result of 0
        /// would mean the end of the stream, and it does not come.
        /// </summary>
        public override int Read(byte[] buffer, int offset, int count) => count;
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancel)
        {
            // Without a pause the whole buffer counts as filled at once, which tests the limit on
            // size. With one, a single byte comes after each pause in milliseconds, which tests
            // the limit on time.
            if (pause == 0) return buffer.Length;
            await Task.Delay(pause, cancel);
            return 1;
        }
        public override void Flush() { }
        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    }

    [Fact]
    public async Task AnAnswerWithoutEndFillsNoMemory()
    {
        using var app = new App();
        app.Provide(new ClientOptions
        {
            Transport = new Wallet(_ => new(HttpStatusCode.OK) { Content = new StreamContent(new Endless()) }),
        });
        // The clock stands still here, so it is the amount read that ends the request, not the
        // time.
        var error = await Assert.ThrowsAsync<HttpRequestException>(() => WebTransport.GetInstance().Get("http://localhost/"));
        Assert.Equal("The answer does not end", error.Message);
    }

    [Fact]
    public void AnAnswerThatComesLetterByLetterKeepsNobodyWaitingForEver()
    {
        using var app = new App();
        app.Provide(new ClientOptions
        {
            Transport = new Wallet(_ => new(HttpStatusCode.OK) { Content = new StreamContent(new Endless(pause: 1)) }),
        });
        var answer = WebTransport.GetInstance().Get("http://localhost/");
        while (app.Clock.Time < 60 && !answer.IsCompleted)
        {
            app.Step(0.1);
            // The bytes come in real time but the limit runs on the App's clock. This short sleep
            // lets some of them arrive during each step of 0.1 seconds, and the bound of 60
            // seconds keeps a failing test from running on.
            Thread.Sleep(2);
        }
        Assert.True(answer.IsFaulted);
    }

    private sealed class Slow : Endless
    {
        /// <summary>
        /// Asked counts the reads that have begun, and More lets one of them return for each
        /// release.
        /// </summary>
        public readonly SemaphoreSlim Asked = new(0), More = new(0);

        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancel = default)
        {
            Asked.Release();
            await More.WaitAsync(cancel);
            return 1;
        }
    }

    [Fact]
    public async Task AFileMayTakeLongAsLongAsMoreOfItComes()
    {
        using var app = new App();
        var line = new Slow();
        app.Provide(new ClientOptions { Transport = new Wallet(_ => new(HttpStatusCode.OK) { Content = new StreamContent(line) }) });
        var file = WebTransport.GetInstance().GetFile("http://localhost/");
        // Three waits of 15 seconds make 45, more than the silence of 21 that ends the request
        // below. It lives on because each byte starts the wait anew.
        for (var part = 0; part < 3; part++)
        {
            // The clock may move only once the read is waiting, or the step could fall before it.
            // The 10 seconds are real time, and keep the test from hanging.
            Assert.True(await line.Asked.WaitAsync(10_000));
            app.StepFor(15);
            line.More.Release();
        }
        Assert.True(await line.Asked.WaitAsync(10_000));
        Assert.False(file.IsCompleted);
        // This time no byte is released, and 21 seconds without one are too many.
        app.StepFor(21);
        Assert.Equal("No answer came in time", (await Assert.ThrowsAsync<HttpRequestException>(() => file)).Message);
    }

    [Fact]
    public async Task ASleepOfTheMachineEndsNoRequest()
    {
        using var app = new App();
        using var come = new SemaphoreSlim(0);
        app.Provide(new ClientOptions
        {
            Transport = new Wallet(_ =>
            {
                // Holds the answer back on the sending thread until the clock has made its leap.
                come.Wait();
                return new(HttpStatusCode.OK) { Content = new StringContent("here") };
            }),
        });
        var answer = WebTransport.GetInstance().Get("http://localhost/");
        // A whole hour passes in a single step, as after a sleep of the machine. It must not count
        // as waiting, though far shorter waits end a request when the clock runs normally.
        app.Step(3600);
        app.Step(0.1);
        come.Release();
        Assert.NotEmpty(await answer);
    }

    /// <summary>
    /// Only the synchronous Send answers, and SendAsync throws, so a transport that went the other
    /// way would fail these tests. An exception from the function takes the place of a failed
    /// connection.
    /// </summary>
    private sealed class Wallet(Func<string, HttpResponseMessage> answer) : HttpMessageHandler
    {
        protected override HttpResponseMessage Send(HttpRequestMessage request, CancellationToken cancel) =>
            answer(request.RequestUri!.ToString());

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            throw new NotSupportedException();
    }

    [Fact]
    public void ADepositWithoutAnAnswerIsReportedAndTheNextCommandGoesOn()
    {
        using var app = new App();
        var asked = new List<string>();
        app.Provide(new VarnelOptions { Host = "wallet.example", API_CODE = "abc" });
        app.Provide(new ClientOptions
        {
            Transport = new Wallet(address =>
            {
                // The address is noted before the deposit fails, so a second attempt at it would
                // show in the list.
                asked.Add(address);
                return address.EndsWith("deposit")
                    ? throw new HttpRequestException("lost")
                    : new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent("{\"balance\":5000000000}") };
            }),
        });
        var deposit = VarnelServerIO.GetInstance().Request(new ToS_DEPOSIT { point = 5 });
        var balance = VarnelServerIO.GetInstance().Request(new ToS_BALANCE());
        var reported = false;
        deposit.OnError += () => reported = true;
        while (!balance.Ended) Played.Frame(app);
        // The error is reported and there is no reply, yet the loop above has ended, so the
        // balance behind the deposit was still asked for and answered.
        Assert.True(reported && deposit.Reply == null);
        // Five billion does not fit into 32 bits, so this also shows that the balance is read as a
        // larger number.
        Assert.Equal(5_000_000_000, balance.Reply!.balance);
        // The deposit stands here once: it is not sent again after its answer was lost.
        Assert.Equal(["https://wallet.example/api/channel/abc/deposit", "https://wallet.example/api/channel/abc/balance"], asked);
    }
}
