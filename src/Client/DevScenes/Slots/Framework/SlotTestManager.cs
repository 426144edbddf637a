using System.Text;
using Client.Net;
using Client.Slots;
using Client.Ui;

namespace Client.DevScenes.Slots;

/// <summary>What the next spin of a machine is forced to show.</summary>
public enum CheatType { None, HighSymbol, FreeSpinStart, FreeUniqueSlot, SlotCheatKey }

/// <summary>
/// Lets a machine play on the development slot server: no session, no account, a large credit, and buttons that force an outcome.
/// </summary>
public class SlotTestManager : SlotNetworkManager
{
    private const string KEY_SLOT_ID_TEST = "SLOT_ID_TEST";
    private const int ButtonsInColumn = 7;
    private const long Credit = 10_000_000_000;
    private const string betPerLine = "1000|2000|5000|10000|20000|50000|100000|200000|500000|1000000|2000000|5000000|10000000";

    private static readonly (string Caption, CheatType Type)[] Captions =
        [("하이심볼 당첨", CheatType.HighSymbol), ("프리스핀 진입", CheatType.FreeSpinStart), ("프리스핀슬롯구성", CheatType.FreeUniqueSlot)];

    private readonly Node column;
    private int IndexForced;

    public SlotTestManager(SlotMachine machine)
        : base(machine)
    {
        Forced = machine.Theme.Examples.Values.Where(example => example.Button != null)
            .ToDictionary(example => Enum.Parse<CheatType>(example.Button!), example => example.Layers());
        column = Add(new Anchor(-1, 0) { Name = "column", Order = SlotMachine.PopupOrder });
        foreach (var (caption, clicked) in Buttons()) AddButton(caption, clicked);
    }

    public CheatType curCheatType { get; set; }

    /// <summary>What the buttons force: the examples of the record that name one.</summary>
    protected Dictionary<CheatType, CheatKeyData> Forced { get; }

    /// <summary>Answers from <see cref="ForcedInfo"/> and <see cref="ForcedSpins"/> instead of the server.</summary>
    public bool isForcedJson { get; set; }

    public string ForcedInfo { get; set; } = "";

    /// <summary>Used in turn.</summary>
    public List<string> ForcedSpins { get; } = [];

    /// <summary>The machine is at rest, so an outcome can be forced.</summary>
    public bool IsEnable() => Spin is { CurrentState: SpinState.SPIN, Locked: false };

    // Its credit is another than the player's, so its bet must not become his.
    public override string SavedAs => "test_" + base.SavedAs;

    public override void RequestSlotMachineInfo() =>
        Run(Ask("info", null, text => Rules.ParseSlotRuleData(new() { data = text, betPerLines = betPerLine, credit = Credit })));

    /// <summary>The next spin forces what its request carries.</summary>
    public void SetSlotCheatKey() => curCheatType = CheatType.SlotCheatKey;

    public bool GetIsCheatTypeNone() => curCheatType == CheatType.None;

    /// <summary>Adds a button at the foot of the column, or beside it when the column has reached the bet bar.</summary>
    public void AddButton(string caption, Action clicked)
    {
        var (across, down) = Math.DivRem(column.Children.Count, ButtonsInColumn);
        column.Add(new GameButton("steel", caption, new(150, 40), clicked) { Position = new(81 + 156 * across, 90 - 46 * down) });
    }

    /// <summary>The column's buttons; a type that forces nothing has none.</summary>
    protected virtual IEnumerable<(string Caption, Action Clicked)> Buttons() =>
        Captions.Where(row => Forced.ContainsKey(row.Type)).Select(row => (row.Caption, (Action)(() => Play(row.Type))));

    /// <summary>The spin as the development server reads it. What is forced holds for this one only.</summary>
    protected virtual CheatSpinData GetCheatSpinData(ToS_SLOTMACHINE_SPIN request)
    {
        var typed = curCheatType == CheatType.SlotCheatKey ? request.options!.GetValueOrDefault("cheatKey") : null;
        var layers = typed != null ? SlotJson.Read<CheatKeyData>(typed) : Forced.GetValueOrDefault(curCheatType, new());
        curCheatType = CheatType.None;
        return new()
        {
            betPerLine = request.betPerLine,
            rev = Rules.SlotRuleData.Revision,
            buyFreeSpins = request.buyFreeSpins,
            intParams = SlotJson.Read<List<int>>(request.options!["intParams"]),
            cheatKey = layers,
        };
    }

    protected override void Send(ToS_SLOTMACHINE_SPIN request) =>
        Run(Ask("spin", GetCheatSpinData(request), text => Answer(new() { data = text })));

    // The session's errors do not concern a machine that plays without one.
    protected override void OnShow() { }

    protected override void OnHide() { }

    protected override void OnFrame() => column.Active = IsEnable();

    /// <summary>Spins with a forced outcome.</summary>
    protected void Play(CheatType type)
    {
        curCheatType = type;
        if (!Machine.Manager.PressSpin()) curCheatType = CheatType.None;
    }

    private IEnumerator<Wait> Ask(string cmd, CheatSpinData? data, Action<string> read)
    {
        if (isForcedJson)
        {
            var text = cmd == "info" ? ForcedInfo : ForcedSpins.Count > 0 ? ForcedSpins[IndexForced++ % ForcedSpins.Count] : null;
            if (!string.IsNullOrEmpty(text)) read(text);
            yield break;
        }
        var address = $"{App.Service<ClientOptions>().LobbyAddress}game/{Machine.Entry.Id}/{cmd}/{UserId()}";
        var body = Encoding.UTF8.GetBytes("data=" + Uri.EscapeDataString(data == null ? "null" : SlotJson.Write(data)));
        var answer = WebTransport.GetInstance().Post(address, body, Encoding.UTF8.GetString, "application/x-www-form-urlencoded");
        yield return Wait.For(answer);
        if (answer.IsCompletedSuccessfully) read(answer.Result);
        else App.Log.Warn($"The development server gave no answer to {cmd}: {answer.Exception?.InnerException?.Message}");
    }

    private string UserId()
    {
        if (!App.Prefs.Has(KEY_SLOT_ID_TEST)) App.Prefs.Set(KEY_SLOT_ID_TEST, App.Random.Next(1, 10_001));
        return App.Prefs.GetText(KEY_SLOT_ID_TEST);
    }
}
