using Client.Lobby;
using Client.Net;
using Client.Tables.Classic;
using Client.Ui;

namespace Client.DevScenes.Tables.Classic;

/// <summary>Plays recorded stretches of a table into the real screen, without a server.</summary>
/// <param name="cases">What can be played.</param>
/// <param name="first">The case that begins.</param>
/// <param name="pause">Seconds between two messages.</param>
public abstract class TestReplayBase64(RecordedCase[] cases, string first, double pause) : TableDevScene
{
    /// <summary>The table has begun to listen by then.</summary>
    private const double LeadIn = 1;

    private SceneInGameBase? table;

    /// <summary>The message in a recorded body.</summary>
    /// <exception cref="FormatException">The text is no Base64.</exception>
    /// <exception cref="InvalidDataException">The body is no such message.</exception>
    public static SocketMessage Req(MessageId id, string base64) =>
        MessageCodec.Decode(id, Convert.FromBase64String(base64)) ?? throw new InvalidDataException($"No message has the id {id}.");

    /// <summary>Plays a recording into a new table, as the user who heard it.</summary>
    public void Play(string user, IReadOnlyList<RecordedEntry?> list)
    {
        StopRoutines();
        table?.Destroy();
        var popups = PopupManager.GetInstance();
        foreach (var popup in popups.Opened.ToArray()) popup.Close();
        PlayAs(user);
        TableSamples.Choose(cases[0].Game, TableStory.ChannelOf(cases[0].Game));
        table = View.Add(CreateTable());
        // There is no lobby to tell why the player was sent away.
        table.Left = popups.InitStartLobbyPopup;
        Run(ProcessReplay(list));
    }

    protected abstract SceneInGameBase CreateTable();

    /// <summary>Reads some recorded bodies without handing them to the table, and tells what stands in them.</summary>
    protected abstract IEnumerable<string> TestDebug();

    /// <summary>The messages of one kind in a case.</summary>
    protected IEnumerable<T> Read<T>(string name) where T : SocketMessage =>
        Case(name).Entries().OfType<RecordedEntry>().Select(entry => Req(entry.Id, entry.Base64)).OfType<T>();

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. cases.Select(known => new DevRow(known.Name, known.Name, () => Play(known))),
        new(nameof(TestDebug), nameof(TestDebug), () => App.Log.Info(string.Join('\n', TestDebug()))),
    ];

    protected override void OnShow() => Play(Case(first));

    private RecordedCase Case(string name) => cases.First(known => known.Name == name);

    private void Play(RecordedCase known) => Play(known.User, known.Entries());

    private IEnumerator<Wait> ProcessReplay(IReadOnlyList<RecordedEntry?> list)
    {
        yield return Wait.Seconds(LeadIn);
        foreach (var (index, entry) in list.Index())
        {
            var name = $"Entry {index + 1} of the replay ({entry?.Id})";
            if (entry != null && Read(entry, name) is { } message)
            {
                if (index == 0 && message is not GS2C_ENTER_GAME) BeginLate(message);
                Dispatch(message, name);
            }
            yield return Wait.Seconds(pause);
        }
    }

    // What a table does when its player enters: it takes the places and shows itself.
    private void BeginLate(SocketMessage message)
    {
        var me = WebServerData.GetInstance().authData.userId;
        var own = (message as GS2C_NOTI_GAME_END)?.PlayerInfos.FirstOrDefault(player => player.PlayerId == me)?.TableIdx ?? 0;
        table!.cardGame.InitSeats(own, CardGame.MAX_USER);
        table.Uncover();
    }

    // What follows a failing entry is often the reason for the recording, so the replay goes on.
    private static SocketMessage? Read(RecordedEntry entry, string name)
    {
        try
        {
            return Req(entry.Id, entry.Base64);
        }
        catch (Exception error) when (error is FormatException or InvalidDataException)
        {
            App.Current.Log.Error($"{name} cannot be read", error);
            return null;
        }
    }

    // A handler's failure goes to the log, not to who raised its signal.
    private void Dispatch(SocketMessage message, string name)
    {
        var errors = App.Log.Errors.Count;
        GameServerIO.GetInstance().DispatchEvent(message);
        if (App.Log.Errors.Count > errors) App.Log.Error($"{name} made a handler fail");
    }
}
