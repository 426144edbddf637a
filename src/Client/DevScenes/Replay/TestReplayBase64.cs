using Client.Net;
using Client.Tables.Classic;

namespace Client.DevScenes;

/// <summary>Plays recorded stretches of a table into the real screen, without a server.</summary>
/// <param name="cases">What can be played.</param>
/// <param name="first">The case that begins.</param>
/// <param name="pause">Seconds between two messages.</param>
/// <param name="build">The table.</param>
[Feature("Replay")]
public abstract class TestReplayBase64(RecordedCase[] cases, string first, double pause, Func<Node> build) : TableDevScene
{
    private Node? table;

    protected override IEnumerable<DevRow> Rows() => cases.Select(known => new DevRow(known.Name, known.Name, () => Play(known)));

    protected override void OnShow() => Play(cases.First(known => known.Name == first));

    private void Play(RecordedCase known)
    {
        StopRoutines();
        table?.Destroy();
        PlayAs(known.User);
        table = View.Add(build());
        Run(ProcessReplay(known.Messages()));
    }

    private IEnumerator<Wait> ProcessReplay(List<SocketMessage?> list)
    {
        yield return Wait.Seconds(1);
        foreach (var (index, message) in list.Index())
        {
            if (message != null) Dispatch(index, message);
            yield return Wait.Seconds(pause);
        }
    }

    // What follows a failing entry is often the reason for the recording, so the replay goes on.
    private void Dispatch(int index, SocketMessage message)
    {
        try
        {
            GameServerIO.GetInstance().DispatchEvent(message);
        }
        catch (Exception exception)
        {
            App.Log.Error($"Entry {index} of the replay ({message.Id}) failed.", exception);
        }
    }
}

/// <summary>Recorded hands of seven-card poker.</summary>
public sealed class TestReplayBase64_poker() : TestReplayBase64(PokerCases.All, "TestCase8", 0.5, () => new SceneInGamePoker());

/// <summary>Recorded hands of Baduki.</summary>
public sealed class TestReplayBase64_baduki() : TestReplayBase64(BadukiCases.All, "TestCase7", 1, () => new SceneInGameBaduki());
