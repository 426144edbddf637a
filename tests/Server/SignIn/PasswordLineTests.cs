/*
 * Tests the line in which password hashes wait their turn. The constructor opens an account, gets
 * a proof for further joins and fills the line's places with threads that block on a shared event.
 * A test then floods the server while nothing can move, sets the event when hashing may go on, and
 * looks at who was answered or counted. Disposal sets the event too, for the tests that leave it
 * shut.
 */
using System.Text.Json;
using Server;

namespace Tests;

/// <summary>Passwords take long to hash: many of them at once may keep nobody waiting but each other.</summary>
public sealed class PasswordLineTests : IDisposable
{
    /// <summary>
    /// Bounds the waits, so that a jammed line fails a test instead of hanging it.
    /// </summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    private readonly House house = new();
    private readonly ManualResetEventSlim open = new();
    private readonly string proof;

    public PasswordLineTests()
    {
        SignInTests.Join(house);
        proof = Web.Pass(house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT())).Message;
        // Nobody's turn comes before the line opens: all its places are taken.
        using var taken = new CountdownEvent(Math.Max(Environment.ProcessorCount / 4, 1));
        // With 16 processors this starts 4 threads, with 2 it starts one.
        for (var i = taken.InitialCount; i > 0; i--)
        {
            new Thread(() => house.Server.Context.Passwords.Run(House.Caller("first"), () =>
            {
                taken.Signal();
                open.Wait();
                return true;
            })).Start();
        }
        // Returns once each thread is inside its turn, so what a test sends later finds no place
        // free.
        taken.Wait();
    }

    public void Dispose()
    {
        // Comes first, as the blocked threads must get out before the house and the event go.
        open.Set();
        house.Dispose();
        open.Dispose();
    }

    private ToS_JOIN_ORVANTA_ACCOUNT Join(string id) => SignInTests.Change<ToS_JOIN_ORVANTA_ACCOUNT>(proof, id, "star5678");

    /// <summary>Sends many requests at once, and gives them time to arrive.</summary>
    private static async Task<Task<WebReply>[]> Flood(WebPlayer player, int count, Func<int, object> request)
    {
        // The array forces the lazy query to run, once: without it nothing would be sent here.
        var sent = Enumerable.Range(0, count).Select(i => player.Send(request(i))).ToArray();
        await Task.Delay(500);
        return sent;
    }

    [Fact]
    public async Task WhoWaitsForHisTurnHoldsNoThread()
    {
        var waiting = await Flood(house.Stranger("pest"), 300, _ => SignInTests.Own("wrong123"));
        // The lobby must answer while 300 sign-ins are still held up.
        await house.Player.Get(new ToS_LOBBY()).WaitAsync(patience);
        Assert.DoesNotContain(waiting, task => task.IsCompleted);
    }

    [Fact]
    public async Task WhoSendsManyRightPasswordsKeepsNoOtherUserWaiting()
    {
        var waiting = await Flood(house.Stranger("pest"), 300, _ => SignInTests.Own(SignInTests.Password));
        var guest = house.Stranger("guest").Get(SignInTests.Own(SignInTests.Password));
        await Task.Delay(500);
        open.Set();
        await guest.WaitAsync(patience);
        // Served in order of arrival, all 300 would be done before the guest. At most 100 may be.
        Assert.InRange(waiting.Count(task => task.IsCompleted), 0, 100);
    }

    /// <summary>
    /// The constructor took this ID, and the answer must come with the line still shut.
    /// </summary>
    [Fact]
    public void WhatNeedsNoHashDoesNotWait() => Assert.Equal("ALREADY_EXISTS_ACCOUNT_ID", house.Get(Join(SignInTests.Id)).result);

    [Fact]
    public async Task AProofIsForOnePasswordAndOutlastsThoseThatWaitedInVain()
    {
        using var gone = new CancellationTokenSource();
        var impatient = House.Caller("guest", gone: gone.Token);
        // Each call returns once its request stands in the line.
        var given = Enumerable.Range(0, 20).Select(i => house.Server.Dispatcher.Answer(
            nameof(ToS_JOIN_ORVANTA_ACCOUNT), "", JsonSerializer.SerializeToUtf8Bytes(Join($"another{i}"), WebCodec.Json), impatient)).ToArray();
        Assert.DoesNotContain(given, task => task.IsCompleted);
        await gone.CancelAsync();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => Task.WhenAll(given).WaitAsync(patience));
        var many = await Flood(house.Player, 20, i => Join($"further{i}"));
        open.Set();
        // All 20 share the proof that the cancelled joins carried. One success shows that those
        // did not use it up, and that it serves only once.
        Assert.Single(await Task.WhenAll(many).WaitAsync(patience), reply => reply is ToC_JOIN_ORVANTA_ACCOUNT { result: "OK" });
    }

    [Fact]
    public async Task WhoSendsManyGuessesAtOnceHasNoMoreOfThemTried()
    {
        var guesses = await Flood(house.Stranger("pest"), 30, i => SignInTests.Own($"wrong{i}"));
        open.Set();
        await Task.WhenAll(guesses).WaitAsync(patience);
        // Of 30 different guesses sent together, 5 are counted as wrong, the number that one may
        // make in a row before having to wait.
        Assert.Equal(5, new Tries(house.Server.Context, "own/" + SignInTests.Id).Wrong);
    }

    [Fact]
    public async Task WhoHangsUpLeavesTheLineAndHasNotTried()
    {
        // Disposing of the player while the request is in the line is the hanging up.
        using (var impatient = house.Stranger("guest"))
            Assert.False((await Flood(impatient, 1, _ => SignInTests.Own("wrong123")))[0].IsCompleted);
        // The server hears of it a moment later.
        await Task.Delay(TimeSpan.FromSeconds(2));
        open.Set();
        house.Refused(SignInTests.Own("wrong456"));
        // Only the later guess counts. Had the abandoned one been tried, this would be 2.
        Assert.Equal(1, new Tries(house.Server.Context, "own/" + SignInTests.Id).Wrong);
    }
}
