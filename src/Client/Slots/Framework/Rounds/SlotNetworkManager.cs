using System.Text.Json;
using Client.Net;

namespace Client.Slots;

/// <summary>What the machine asks the server, and what it shows when that goes wrong.</summary>
public class SlotNetworkManager(SlotMachine machine) : SlotPart(machine)
{
    /// <summary>A spin without an answer for so long ends the visit.</summary>
    private const double AnswerTime = 15;

    private static readonly Dictionary<string, int> ErrorCodes = new()
    {
        ["INTERNAL_ERROR"] = 100,
        ["INVALID_REQUEST"] = 102000,
        ["NOT_ALLOW_TEST"] = 102001,
        ["REVISION_UPDATED"] = 102003,
        ["INVALID_MACHINE_ID"] = 102004,
        ["WRONG_LINE_BET"] = 102005,
    };

    private List<int> initParams = [];
    private Action? sendAgain;
    private Routine? watch;

    /// <summary>Raised before the player is asked whether to send again.</summary>
    public Signal OnRetryNetwork { get; } = new();

    /// <summary>A spin is on its way to the server or back: its stake is taken, so no other one may start.</summary>
    public bool Unanswered { get; protected set; }

    /// <summary>The player is asked whether to send the request again. The question has no time limit.</summary>
    public bool AsksToSendAgain => sendAgain != null;

    /// <summary>What a developer forces of the next round; empty for nothing.</summary>
    public Func<string>? CheatText { get; set; }

    /// <summary>Numbers that a theme sends with its next spin.</summary>
    public void SetInitParams(List<int> values) => initParams = values;

    /// <summary>The name under which the bet is remembered, for each player of the device by himself.</summary>
    public virtual string SavedAs => PlayerSettingData.GetInstance().GetUserKey(Machine.Entry.Id);

    /// <summary>Asks for the machine's rules.</summary>
    public virtual void RequestSlotMachineInfo() =>
        WebServerIO.GetInstance().Request(new ToS_SLOTMACHINE_INFO { gameId = Machine.Entry.Id }, false)
            .OnComplete += reply => Take(() => Rules.ParseSlotRuleData(reply));

    /// <summary>Asks for a round.</summary>
    public void RequestSlotMachineSpin(bool buySpin)
    {
        Unanswered = true;
        Watch();
        Send(Request(buySpin));
    }

    /// <summary>The code that the player reads with an error.</summary>
    public static int GetErrorCode(string type) => ErrorCodes.GetValueOrDefault(type);

    /// <summary>The spin as the server reads it; a theme adds to it what is its own.</summary>
    protected virtual ToS_SLOTMACHINE_SPIN Request(bool buySpin)
    {
        var options = new Dictionary<string, string> { ["rev"] = Rules.Revision, ["intParams"] = JsonSerializer.Serialize(initParams) };
        if (CheatText?.Invoke() is { Length: > 0 } cheat) options["cheatKey"] = cheat;
        return new()
        {
            betPerLine = (int)Rules.LineBetMoney,
            autoSpin = Spin.LeftAutoSpinCount,
            buyFreeSpins = buySpin ? Rules.RateOf(Machine.Manager.Offer) : 0,
            buyFreeSpinsMethod = buySpin ? Machine.Theme.Offers[Machine.Manager.Offer].Method : 0,
            options = options,
        };
    }

    protected virtual void Send(ToS_SLOTMACHINE_SPIN request) => WebServerIO.GetInstance().Request(request, false).OnComplete += Answer;

    /// <summary>Takes the answer to a spin.</summary>
    protected void Answer(ToC_SLOTMACHINE_SPIN reply)
    {
        // Also for who has left before it came: he finds his bet when he returns.
        Machine.Manager.SavedTotalBet = Rules.TotalBet;
        Take(() =>
        {
            Answered();
            Result.ParseSlotResultData(reply);
        });
    }

    protected override void OnShow()
    {
        var web = WebServerIO.GetInstance();
        Listen(web.OnError, ServerErrorPop);
        Listen(web.OnErrorNetworkSlot, OnErrorNetworkSlot);
        web.MachineRuns = true;
    }

    protected override void OnHide()
    {
        WebServerIO.GetInstance().MachineRuns = false;
        // The question goes with the machine; the spin is paid for, so its answer must still come.
        sendAgain?.Invoke();
        sendAgain = null;
    }

    // An answer that comes after the player left has done its work in the wallet.
    private void Take(Action read)
    {
        if (OnStage) read();
    }

    private void Answered()
    {
        Unanswered = false;
        watch?.Stop();
        initParams = [];
    }

    private void Watch()
    {
        watch?.Stop();
        if (Machine.Manager.AnswerHasTimeLimit) watch = After(AnswerTime, Machine.Manager.SpinTimeOut);
    }

    // Tells the player that the line is lost; his answer sends the request again.
    private void OnErrorNetworkSlot(Action send)
    {
        // The machine's own messages still lie below the scene that leads to it.
        if (!Machine.Uncovered.Ended)
        {
            WebServerManager.GetInstance().Screens.NetworkError(send);
            return;
        }
        sendAgain = send;
        watch?.Stop();
        OnRetryNetwork.Raise();
        Spin.SetCurrentState(SpinState.SPIN);
        Machine.Popups.Ask(new(SlotTextData.guide, SlotTextData.error_network, new(SlotTextData.confirm, () =>
        {
            sendAgain = null;
            if (Unanswered)
            {
                Spin.SetCurrentState(SpinState.NOSKIPABLE);
                Watch();
            }
            send();
        })));
    }

    private void ServerErrorPop(ToC_ERROR error)
    {
        Answered();
        Machine.Manager.SpinUnable = true;
        Machine.Manager.StateSkip(true);
        if (error.errorPopup is not { } popup) return;
        var captions = (popup.button ?? "").Split('&').Select(pair => pair.Split('=')[0]).Append("").ToArray();
        string title = popup.title ?? "", text = popup.text ?? "", type = popup.type ?? "";
        void Page() => Machine.Popups.OpenWebview(title, popup.link ?? "");
        Machine.Popups.Ask(type switch
        {
            "EVENT" => new(title, text, new(SlotTextData.confirm, Machine.Manager.GoLobby)),
            "TXT" => new(title, text, new(SlotTextData.confirm, SlotManager_Base.GoIntro)),
            "BLOCKED" => new(title, text, new(captions[1], App.Quit)) { Cancel = new(captions[0], Page, Stays: true) },
            "MAINTENANCE" => new(title, text, new(captions[1], Page, Stays: true)) { Cancel = new(captions[0], App.Quit) },
            _ => new(SlotTextData.guide, string.Format(null, SlotTextData.error_msg, type, GetErrorCode(type)),
                new(SlotTextData.confirm, SlotManager_Base.GoIntro)),
        });
    }
}
