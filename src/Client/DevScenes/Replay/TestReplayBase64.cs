using Client.Tables;

namespace Client.DevScenes;

/// <summary>Plays recorded stretches of a table into the real screen, without a server.</summary>
/// <param name="cases">What can be played.</param>
/// <param name="first">The case that begins.</param>
/// <param name="pause">Seconds between two messages.</param>
/// <param name="build">The table.</param>
public abstract class TestReplayBase64(RecordedCase[] cases, string first, double pause, Func<Node> build) : DevScene
{
    private Node? table;

    protected override bool ShowsPanel => false;

    protected override IEnumerable<DevRow> Rows() => [];

    protected override void OnShow() => Play(cases.First(known => known.Name == first));

    // The cases stand in a row at the foot of the title bar.
    protected override void OnCreate()
    {
        base.OnCreate();
        var bar = Add(new Anchor(-1, -1) { Name = "cases", Order = 20_000 });
        for (int i = 0; i < cases.Length; i++)
        {
            var known = cases[i];
            bar.Add(new Button("button:steel", (i + 1).ToString(System.Globalization.CultureInfo.InvariantCulture)) { Name = known.Name, Size = new(26, 24), Position = new(18, 30 + 28 * i), Alpha = 0.5f, Label = { FontSize = 12 }, Clicked = () => Play(known) });
        }
    }

    private void Play(RecordedCase known)
    {
        StopRoutines();
        table?.Destroy();
        WebServerData.GetInstance().authData.Init(new ToC_AUTH { userId = known.User });
        table = View.Add(build());
        View.X = 0;
        Run(ProcessReplay(known.Messages()));
    }

    private IEnumerator<Wait> ProcessReplay(List<SocketMessage?> list)
    {
        yield return Wait.Seconds(1);
        foreach (var message in list)
        {
            if (message != null) GameServerIO.GetInstance().DispatchEvent(message);
            yield return Wait.Seconds(pause);
        }
    }
}

/// <summary>Recorded hands of seven-card poker.</summary>
public sealed class TestReplayBase64_poker() : TestReplayBase64(PokerCases.All, "TestCase8", 0.5, () => new SceneInGamePoker());

/// <summary>Recorded hands of Baduki.</summary>
public sealed class TestReplayBase64_baduki() : TestReplayBase64(BadukiCases.All, "TestCase7", 1, () => new SceneInGameBaduki());
