using System.Text;
using Client.Slots;

namespace Client.DevScenes;

/// <summary>What the next spin of a machine is forced to show.</summary>
public enum CheatType { None, HighSymbol, FreeSpinStart, FreeUniqueSlot, SlotCheatKey }

/// <summary>Lets a machine play on the development slot server: no session, no account, a large credit, and buttons that force an outcome.</summary>
public sealed class SlotTestManager : SlotNetworkManager
{
    private const string KEY_SLOT_ID_TEST = "SLOT_ID_TEST";
    private const long Credit = 10_000_000_000;
    private const string betPerLine = "1000|2000|5000|10000|20000|50000|100000|200000|500000|1000000|2000000|5000000|10000000";

    private readonly Node column;

    /// <param name="machine">The machine that plays.</param>
    /// <param name="forced">What its buttons force; a type without layers has no button.</param>
    public SlotTestManager(SlotMachine machine, IReadOnlyDictionary<CheatType, CheatKeyData> forced)
        : base(machine)
    {
        Forced = forced;
        column = Add(new Anchor(-1, 0) { Name = "column", Order = SlotMachine.PopupOrder });
        (string Caption, CheatType Type)[] rows = [("하이심볼 당첨", CheatType.HighSymbol), ("프리스핀 진입", CheatType.FreeSpinStart), ("프리스핀슬롯구성", CheatType.FreeUniqueSlot)];
        foreach (var (caption, type) in rows)
            if (forced.ContainsKey(type)) AddButton(caption, () => Play(type));
        if (machine is Client.Slots.Zovo.ZovoSlot zovo) AddButton("팝업테스트", zovo.Intro.OpenPop);
    }

    public CheatType curCheatType { get; set; }

    public IReadOnlyDictionary<CheatType, CheatKeyData> Forced { get; }

    /// <summary>Answers from <see cref="ForcedInfo"/> and <see cref="ForcedSpins"/> instead of the server.</summary>
    public bool isForcedJson { get; set; }

    public string ForcedInfo { get; set; } = "";

    /// <summary>Used in turn.</summary>
    public Queue<string> ForcedSpins { get; } = new();

    /// <summary>The machine is at rest, so an outcome can be forced.</summary>
    public bool IsEnable() => Spin is { CurrentState: SpinState.SPIN, FreeSpinFlag: false };

    public override void RequestSlotMachineInfo() =>
        Run(Ask("info", null, text => Rules.ParseSlotRuleData(new() { data = text, betPerLines = betPerLine, credit = Credit })));

    protected override void Send(ToS_SLOTMACHINE_SPIN request)
    {
        var typed = request.options!.GetValueOrDefault("cheatKey");
        var data = new CheatSpinData
        {
            betPerLine = request.betPerLine,
            rev = Rules.SlotRuleData.Revision,
            buyFreeSpins = request.buyFreeSpins,
            intParams = SlotJson.Read<List<int>>(request.options!["intParams"]),
            cheatKey = curCheatType == CheatType.SlotCheatKey && typed != null ? SlotJson.Read<CheatKeyData>(typed) : Forced.GetValueOrDefault(curCheatType, new()),
        };
        curCheatType = CheatType.None;
        Run(Ask("spin", data, text => Answer(new() { data = text })));
    }

    // The session's errors do not concern a machine that plays without one.
    protected override void OnShow() { }

    protected override void OnHide() { }

    protected override void OnFrame() => column.Active = IsEnable();

    private void Play(CheatType type)
    {
        curCheatType = type;
        if (!Machine.Manager.PressSpin()) curCheatType = CheatType.None;
    }

    private void AddButton(string caption, Action clicked) =>
        column.Add(new GameButton("steel", caption, new(150, 40), clicked) { Position = new(75, -20 - 46 * column.Children.Count) });

    private IEnumerator<Wait> Ask(string cmd, CheatSpinData? data, Action<string> read)
    {
        if (isForcedJson)
        {
            if (cmd == "info") read(ForcedInfo);
            else if (ForcedSpins.TryDequeue(out var spin))
            {
                ForcedSpins.Enqueue(spin);
                read(spin);
            }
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
