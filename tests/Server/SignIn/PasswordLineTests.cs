using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Server;

namespace Tests;

/// <summary>Passwords take long to hash: many of them at once may keep nobody waiting but each other.</summary>
public sealed class PasswordLineTests : IDisposable
{
    private readonly House house = new();
    private readonly ManualResetEventSlim open = new();
    private readonly string proof;

    public PasswordLineTests()
    {
        SignInTests.Join(house);
        proof = Web.Pass(house.Refused(new ToS_JOIN_ORVANTA_ACCOUNT())).Message;
        // Nobody's turn comes before the line opens: all its places are taken.
        using var taken = new CountdownEvent(Math.Max(Environment.ProcessorCount / 4, 1));
        for (var i = taken.InitialCount; i > 0; i--)
        {
            new Thread(() => house.Server.Context.Hash(() =>
            {
                taken.Signal();
                open.Wait();
                return true;
            }, default)).Start();
        }
        taken.Wait();
    }

    public void Dispose()
    {
        open.Set();
        house.Dispose();
        open.Dispose();
    }

    private ToS_JOIN_ORVANTA_ACCOUNT Join(string id) => SignInTests.Change<ToS_JOIN_ORVANTA_ACCOUNT>(proof, id, "star5678");

    [Fact]
    public async Task WhoWaitsForHisTurnHoldsNoThread()
    {
        using var many = new WebPlayer(house.Server, "");
        var waiting = Enumerable.Range(0, 300).Select(_ => many.Send(SignInTests.Own("wrong123"))).ToArray();
        await Task.Delay(100);
        await house.Player.Get(new ToS_LOBBY()).WaitAsync(TimeSpan.FromSeconds(20));
        Assert.DoesNotContain(waiting, task => task.IsCompleted);
    }

    [Fact]
    public void WhatNeedsNoHashDoesNotWait() => Assert.Equal("ALREADY_EXISTS_ACCOUNT_ID", house.Get(Join(SignInTests.Id)).result);

    [Fact]
    public async Task AProofIsGoodForAFewPasswords()
    {
        var many = Enumerable.Range(0, 20).Select(i => house.Player.Send(Join($"another{i}"))).ToList();
        while (many.Count > 5)
        {
            var refused = await Task.WhenAny(many).WaitAsync(TimeSpan.FromSeconds(20));
            Assert.IsType<ToC_ERROR>(await refused);
            many.Remove(refused);
        }
        open.Set();
        Assert.Single(await Task.WhenAll(many), reply => reply is ToC_JOIN_ORVANTA_ACCOUNT);
    }

    [Fact]
    public async Task WhoHangsUpLeavesTheLineAndHasNotTried()
    {
        var body = JsonSerializer.SerializeToUtf8Bytes(SignInTests.Own("wrong123"), WebCodec.Json);
        using var line = new TcpClient();
        line.Connect(IPAddress.Loopback, new Uri(house.Server.Address).Port);
        line.Client.Send([.. Encoding.ASCII.GetBytes(
            $"POST /ToS_AUTH HTTP/1.1\r\nHost: 127.0.0.1\r\nContent-Length: {body.Length}\r\n\r\n"), .. body]);
        Assert.False(line.Client.Poll(TimeSpan.FromSeconds(0.5), SelectMode.SelectRead));
        line.Client.Shutdown(SocketShutdown.Send);
        Assert.True(line.Client.Poll(TimeSpan.FromSeconds(20), SelectMode.SelectRead));
        // The request hears of it a moment later.
        await Task.Delay(TimeSpan.FromSeconds(2));
        open.Set();
        house.Refused(SignInTests.Own("wrong456"));
        Assert.Equal(1, new Tries(house.Server.Context, "own/" + SignInTests.Id).Wrong);
    }
}
