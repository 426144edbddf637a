/*
 * Lays out the machines of SlotLobby in two rows that scroll sideways, and turns a tap or a
 * finished download into entering a machine. The lobby keeps its list while the page is closed, so
 * the tiles are built when the page shows and again at each OnLoadList. Both ways in meet in
 * ProcessClickChannel, which reads the shared data_select and leads either to SceneLauncher or to
 * a web page. Hiding the page or changing the lounge clears data_select, so a late download or
 * retry then enters nothing.
 */
using System.Numerics;
using Client.Lobby;
using Client.Net;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>The slot lobby: a tile for each machine, the newest large wins, and the way into a machine.</summary>
[Page(Consts.SCENE_SLOTMACHINE_ROOMLIST)]
public sealed class SceneSlotmachineRoomList : LobbyPage
{
    /// <summary>
    /// This key is the class name, so renaming the class changes what NoPopupCheck is asked for.
    /// </summary>
    private const string Tip = nameof(SceneSlotmachineRoomList);
    private const string TipMessage = "[FFE21E]1코인[-] =       [FFE21E]1,000 슬롯코인[-]으로 변환되어\n 슬롯에서 사용합니다.\n\n금고에 있는 코인은 변환되지 않습니다.";

    private const int Lanes = 2;
    private const float Margin = 22, Gap = 12, LaneGap = 24, Top = 8, Foot = 78;

    // What stands out over a tile may reach behind the bar with the title.
    private const float Behind = 24;

    private const float FootX = 125, FootY = -282;
    private const double EnterDelay = 0.5;

    private readonly ScrollArea panel = new(true) { Name = "channel" };
    private readonly Anchor foot = new(-1, 0);
    private readonly UILoungeButtonGroup lounge = new() { Name = "lounge", Y = FootY };
    private readonly SlotmachineBigWinList wins = new() { Y = FootY };
    private readonly SlotLobby lobby = SlotLobby.GetInstance();
    private S_SlotMachineGameData? data_select;

    public SceneSlotmachineRoomList()
        : base(LocalizingManager.GetStr("game_name_slotmachine"), new SlotmachineBG(), new ViewCredit(460))
    {
        Content.Add(panel);
        Add(foot);
        foot.Add(new Node("foot") { X = FootX, Children = { lounge, wins } });
        Listen(lobby.OnLoadList, OnLoadList);
        Listen(UILoungeButtonGroup.OnChangeMode, ChangePos);
        // A choice made in one lounge must not open a machine after the player has moved to
        // another.
        Listen(UILoungeButtonGroup.OnChangeLounge, _ => data_select = null);
        var content = AddressableManager.GetInstance();
        Listen(content.OnStartDownload, OnStartDownload);
        Listen(content.OnSuccessDownload, OnFinishDownload);
    }

    protected override void OnShow()
    {
        base.OnShow();
        // The list may have come before this page began to listen, so it is not enough to wait for
        // the signal.
        OnLoadList();
        SoundManager.GetInstance().PlayBGMAddressable("BGM_MidCourse_Slot");
        InitPopNotice();
        CommunicationServerManager.GetInstance().SendUpdateStatus("GR");
    }

    protected override void OnHide()
    {
        base.OnHide();
        data_select = null;
    }

    protected override void Back()
    {
        WebServerManager.GetInstance().isLobbyCalled = false;
        LoungeGameManager.GetInstance().LoungeGameDataClear();
        CommunicationServerManager.GetInstance().SendUpdateStatus("LB");
        base.Back();
    }

    protected override void Fit(float width, float height)
    {
        // Top edge lies Behind above the page and bottom edge Foot above its lower end: at height
        // 720 the panel is 666 high, centred at 51, and reaches from 384 down to -282.
        panel.Size = new(width, height - Foot + Behind);
        panel.Y = (Foot + Behind) / 2;
        ChangePos(lounge.isSmallMode);
    }

    // The row of games grows from the left, and the wins have what is left.
    private void ChangePos(bool isSmallMode)
    {
        // The wins are measured from the foot node, so its FootX is taken off the stage width.
        // This call also sets wins.X, which the next line needs.
        wins.ChangePos(isSmallMode, App.Stage.Width - Margin - FootX);
        lounge.X = wins.X - Gap;
    }

    private void OnLoadList()
    {
        panel.Body.Clear();
        panel.Length = 0;
        for (var i = 0; i < lobby.list_game.Count; i++)
        {
            var tile = panel.Body.Add(new BtnChannelSlot(i, lobby.list_game[i]) { OnSelect = OnClickChannel });
            var step = tile.Size + new Vector2(Gap, LaneGap);
            // Whole-number division gives the column and the remainder the row, so tiles fill
            // downwards first: tile 3 stands in column 1, row 1.
            tile.Position = new(Margin + tile.Width / 2 + i / Lanes * step.X, -Behind - Top - tile.Height / 2 - i % Lanes * step.Y);
            // The last tile is always in the last column, so its right edge ends the scrolling
            // length; an empty list leaves 0.
            panel.Length = tile.X + tile.Width / 2 + Margin;
        }
        panel.Reset();
    }

    private void OnClickChannel(BtnChannelSlot tile)
    {
        data_select = tile.data;
        ProcessClickChannel();
    }

    // Without a network the player may try again; he then still means the same machine.
    private void ProcessClickChannel()
    {
        // The retry runs later, when the choice may have been cleared.
        if (data_select is not { } machine) return;
        if (!App.Platform.Online)
        {
            WebServerManager.GetInstance().Screens.NetworkError(() => App.AtEndOfFrame(ProcessClickChannel));
            return;
        }
        SoundManager.GetInstance().StopBGM();
        if (machine.isNativeSlotmachine) Run(SceneLauncher.LoadSceneAsync(machine.gameId));
        else OpenWebMachine(machine.gameId);
    }

    private void OpenWebMachine(string gameId)
    {
        // StartWeb reads this when it opens a page, so it has to be set before the popup is
        // created.
        SlotmachineBridge.GetInstance().option_show_after_splash = true;
        var popup = PopWebViewSlotmachine.Create(PopWebViewSlotmachine.AddressOf(gameId));
        popup.OnPopupClose += () =>
        {
            Active = true;
            if (!popup.IsRefused) WebServerManager.GetInstance().SendRequestSlotmachineRoomList();
        };
        Active = false;
    }

    /// <summary>
    /// A key that is not in the list leaves the earlier choice standing.
    /// </summary>
    private void OnStartDownload(string key) => data_select = lobby.list_game.FirstOrDefault(game => game.gameId == key) ?? data_select;

    // Who tapped a machine to bring it here wants to play it, unless he has chosen another one meanwhile.
    private void OnFinishDownload(string key) => After(EnterDelay, () =>
    {
        // Compared after the delay and not when the download ends, so a choice changed within that
        // half second counts.
        if (data_select?.gameId == key) ProcessClickChannel();
    });

    private static void InitPopNotice()
    {
        if (!PopSlotmachineAskTip.NoPopupCheck(Tip))
            PopSlotmachineAskTip.Create(Tip, "안 내", TipMessage, LocalizingManager.GetStr("ok"), "", true);
    }
}
