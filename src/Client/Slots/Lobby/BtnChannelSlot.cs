/*
 * Turns presses on a machine's tile into a download, an entry or a question about deletion, and
 * keeps the tile's animation in step with the download. A press starts a timer that may open the
 * delete popup, and the click that follows is then ignored. Downloads are only requested here;
 * their course comes back through the content manager's signals, which carry a machine's key and
 * are dropped unless it is this tile's. Those handlers share isDownloading, which also tells a
 * failed download from content that was merely removed.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>The tile of a machine: a tap brings its content here or enters it, a long press offers to delete the content.</summary>
public sealed class BtnChannelSlot : Node
{
    private const double LongPress = 1;

    private readonly ViewSlotmachineRoom viewSlotmachineRoom;
    private Routine? coroutine_press;
    /// <summary>
    /// Set when the delete question opens and cleared by the next press, so that the click ending a
    /// long press does not also enter the machine.
    /// </summary>
    private bool isLongPressed;
    private bool isDownloading;

    public BtnChannelSlot(int index, S_SlotMachineGameData data)
    {
        this.data = data;
        Name = data.gameId;
        Touchable = true;
        Group = true;
        viewSlotmachineRoom = Add(new ViewSlotmachineRoomJackpot(index, data));
        Add(new ViewSlotmachineDownloadState(data));
        Size = viewSlotmachineRoom.Size;
        if (!data.HasContent) return;
        Listen(Content.OnStartDownload, OnStartDownload);
        // A tile that is built anew meanwhile finds the download running.
        Listen(Content.OnProgress, progress =>
        {
            // A share of 1 is left out, since it would mark the tile as downloading again when
            // nothing remains to be fetched.
            if (progress.Share != 1) OnStartDownload(progress.Key);
        });
        Listen(Content.OnSuccessDownload, OnFinishDownload);
        Listen(Content.OnChangeInstalled, OnChangeInstalled);
    }

    public S_SlotMachineGameData data { get; }

    /// <summary>Runs with a tap on a machine that can be entered.</summary>
    public Action<BtnChannelSlot>? OnSelect { get; set; }

    private static AddressableManager Content => AddressableManager.GetInstance();

    /// <summary>A machine's id in readable form: "lucky_old_fox" is "Lucky old fox".</summary>
    public static string GetSlotName(string gameId) =>
        gameId.Length == 0 ? "-" : char.ToUpperInvariant(gameId[0]) + gameId[1..].Replace('_', ' ');

    protected override void OnShow()
    {
        if (data.HasContent) Content.SlotCheckInstalled(data.gameId);
    }

    protected override bool Answers => true;

    /// <summary>
    /// A tile hidden while held down would otherwise come back at 0.97 of its size.
    /// </summary>
    protected override void OnHide() => Scale = Vector2.One;

    protected override void OnPress(bool down)
    {
        // Release and a new press both end the wait, so the question opens only after one unbroken
        // second.
        coroutine_press?.Stop();
        if (data.type == SlotType.CMS) return;
        CancelTweens();
        ScaleTo(down ? 0.97f : 1, down ? 0.06 : 0.12).With(Ease.OutQuad);
        if (!down) return;
        isLongPressed = false;
        viewSlotmachineRoom.Press();
        if (data.HasContent && Content.GetInstalled(data.gameId)) coroutine_press = After(LongPress, CreateDeleteAskPopup);
    }

    /// <summary>
    /// The order of the cases matters: a machine that may not be played leads to the store before
    /// its content is considered, and a native one without content is downloaded, so entering it
    /// takes another tap.
    /// </summary>
    protected override void OnClick()
    {
        if (data.type == SlotType.CMS || isLongPressed) return;
        SoundManager.GetInstance().PlaySFX("Sys_Mouse_Click");
        if (!data.isEnablePlay) CreateStorePopup();
        else if (data.isNativeSlotmachine && !Content.GetInstalled(data.gameId)) Content.SlotDownload(data.gameId);
        else OnSelect?.Invoke(this);
    }

    private void CreateStorePopup() =>
        PopCommon.Create(GetSlotName(data.gameId), LocalizingManager.GetStr("slotmachine_down_noti"),
            LocalizingManager.GetStr("store_move"), LocalizingManager.GetStr("close"), true)
            .OnSubmit += () => App.Platform.Open(GameUtils.GetMarketUrl());

    private void CreateDeleteAskPopup()
    {
        // Asked again because the content may have gone during the second since the press began.
        if (!Content.GetInstalled(data.gameId)) return;
        isLongPressed = true;
        PopSlotmachineAskDelete.Create(data).OnSubmit += () => Content.SlotReset(data.gameId);
    }

    private void OnStartDownload(string key)
    {
        if (key != data.gameId) return;
        viewSlotmachineRoom.IsStopSpine = isDownloading = true;
    }

    private void OnFinishDownload(string key)
    {
        if (key != data.gameId) return;
        viewSlotmachineRoom.IsStopSpine = isDownloading = false;
    }

    // A download that ended without success has failed.
    private void OnChangeInstalled((string Key, bool Installed) change)
    {
        // Goes on only for this machine, reported as not installed, while the tile believes in a
        // download that the manager no longer runs. Deleting content by hand thus shows no failure
        // message.
        if (change != (data.gameId, false) || !isDownloading || Content.GetIsDownloading(data.gameId)) return;
        viewSlotmachineRoom.IsStopSpine = isDownloading = false;
        PopCommon.Create(data.Title, LocalizingManager.GetStr("slotmachine_down_fail"), useClose: true);
    }
}
