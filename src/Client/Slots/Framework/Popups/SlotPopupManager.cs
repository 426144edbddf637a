using Client.Ui;

namespace Client.Slots;

/// <summary>The machine's popups by name. What a round waits for is given back as something that ends.</summary>
public class SlotPopupManager : SlotPart
{
    private readonly Dictionary<string, PopSlotBase> dic = new(StringComparer.Ordinal);
    private readonly PopupManager shown = new() { Name = "popups" };
    private readonly PopSlotCommon common;
    private readonly PopBigWin bigWin;
    private readonly PopFreeSpinWin freeSpinBigWin;
    private readonly PopPayTable payTable;
    private readonly PopSlotWebview webview;

    public SlotPopupManager(SlotMachine machine)
        : base(machine)
    {
        Order = SlotMachine.PopupOrder;
        BuyFeature = Add(machine.CreateBuyFeature());
        Add(shown);
        common = Register("pop_slotCommon", new PopSlotCommon(machine));
        bigWin = Register("pop_bigWin", new PopBigWin(machine));
        freeSpinBigWin = Register("pop_freeSpinBigWin", machine.CreateFreeSpinWin());
        FreeSpin = Register("pop_freeSpin", machine.CreateFreeSpinPopup());
        Jackpot = Register("pop_jackpot", machine.CreateJackpotPopup());
        payTable = Register("pop_payTable", new PopPayTable(machine));
        webview = Register("pop_slotWebview", new PopSlotWebview(machine));
        NetworkLoading = Register("pop_networkLoading", new PopNeworkLoading(machine));
        Register("pop_buyFeature", BuyFeature.Purchase);
        Listen(Result.OnData, () => App.AtEndOfFrame(bigWin.Prepare));
        Listen(GameTimeMsgManager.GetInstance().OnOpen, GameTimeEvent);
    }

    /// <summary>The button that sells the machine's feature, with its question.</summary>
    public PopBuyFeature BuyFeature { get; }

    /// <summary>Opens a feature, tells of more free spins and counts their total.</summary>
    public PopFreeSpin FreeSpin { get; }

    /// <summary>The show of a jackpot.</summary>
    public PopJackpot Jackpot { get; }

    /// <summary>Covers the machine while a theme waits for the server.</summary>
    public PopNeworkLoading NetworkLoading { get; }

    /// <summary>A notice or a question waits for the player's answer, and no further spin begins by itself.</summary>
    public bool IsAsking => common.Asks;

    /// <summary>Makes a popup known by a name; it stays closed until it is activated.</summary>
    public T Register<T>(string name, T popup) where T : PopSlotBase
    {
        popup.Name = name;
        popup.Active = false;
        dic[name] = popup;
        return shown.Add(popup);
    }

    /// <summary>The popup of a name, or none.</summary>
    public T? GetPopup<T>(string name) where T : PopSlotBase => dic.GetValueOrDefault(name) as T;

    /// <summary>Something covers the machine, so that keys are not meant for it.</summary>
    public bool IsOpenedPopup() => shown.GetShowPopupCount() > 0 || PopupManager.GetInstance().Covers;

    /// <summary>Shows a notice or a question; ends when it is answered.</summary>
    public Ending Ask(SlotMessage message) => common.OpenPop(message);

    /// <summary>Leaves the machine; while a round runs the player is asked first.</summary>
    public void AskToLeave()
    {
        var manager = Machine.Manager;
        if (manager.ManagerState != SlotManagerState.Playing) manager.GoLobby();
        else Ask(new("", SlotTextData.go_lobby_main, new(SlotTextData.leave, manager.GoLobby))
        {
            Cancel = new(SlotTextData.cancel), Close = static () => { },
        });
    }

    /// <summary>Shows a big win and counts it up; ends with the show.</summary>
    public Ending ShowBigWin(WinState tier, long win) => bigWin.PlayWinEffect(tier, win, true);

    /// <summary>The same for the total of a feature, which turbo does not cut short.</summary>
    public Ending ShowFeatureWin(WinState tier, long win) => bigWin.PlayWinEffect(tier, win, false);

    /// <summary>Counts a big win of free spins up and adds it to their total; ends with the show.</summary>
    public Ending ShowFreeSpinBigWin(float duration) => freeSpinBigWin.WinMoneyFreeSpinCounting(duration);

    public void OpenPayTable() => payTable.Active = true;

    /// <summary>Offers the machine's feature for sale, where one is sold.</summary>
    public void OpenBuyFeature() => BuyFeature.OpenPop();

    /// <summary>Opens a page of the server over the machine; an empty address opens nothing.</summary>
    public void OpenWebview(string title, string link)
    {
        if (link.Length > 0) webview.Init(title, link);
    }

    protected override void OnShow() => BackManager.GetInstance().AddEvent(this, AskToLeave);

    protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);

    private static void GameTimeEvent(int hour) => PopupManager.GetInstance().Provide<PopGameTimeMsg>(() => new PopSlotGameTimeMsg());
}
