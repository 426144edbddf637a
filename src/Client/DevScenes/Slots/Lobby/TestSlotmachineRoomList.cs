/*
 * Opens the slot lobby with made-up tiles and wins, and plays the course of a download to it by
 * raising the content manager's events by hand. At the start a test player signs in, and
 * ProcessInit waits for the check of the sample machine before it adds the lobby and fills it. The
 * buttons then replace the list, raise events for the sample's tile, or set the large wins. Lobby
 * and content manager are shared instances, so the buttons need no reference to the screen.
 */
using Client.Net;
using Client.Slots.Lobby;

namespace Client.DevScenes.Slots.Lobby;

/// <summary>
/// The slot lobby with a list of its own, and everything that can happen to a tile. Machines play on an account, so a test player signs in.
/// </summary>
public sealed class TestSlotmachineRoomList : DevScene
{
    /// <summary>
    /// The machine that all download buttons speak of. It has to be among the machines below, or
    /// the first list has no tile to show the change.
    /// </summary>
    private const string Sample = "vevud_odor_izo";

    private static readonly (string Id, string Type)[] Machines =
    [
        ("zazoruzu_rovoviz_av_ev", "NEW"), ("dodira_de_vozevez_gooey", "NEW"), ("dovu_zade_zuzodev", "NEW"), ("dadivar_uvivi", "NEW"),
        (Sample, "NEW"), ("zedoz", "HOT"), ("zoviv_ov_idirozid", "NEW"), ("rada_vi_dida", "NEW"),
    ];

    private static SlotLobby Lobby => SlotLobby.GetInstance();

    /// <summary>
    /// Gives a tile its theme's badge, or marks it as coming soon when there is no theme. The order
    /// is the place in the catalogue from zero, so places 1, 4, 7 and so on get a jackpot.
    /// </summary>
    private static P_SlotMachineGameData Tile(SlotEntry entry, int order) => new()
    {
        gameId = entry.Id,
        type = SlotTheme.Exists(entry) ? SlotTheme.Load(entry).Badge : SlotTheme.ComingSoon,
        order = order,
        jackpot = order % 3 == 1 ? 1_234_567_890_000 : 0,
    };

    private static AddressableManager Content => AddressableManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_list", "The eight", InitData),
        new("btn_all", "All, with jackpots", () => Lobby.Init(SlotCatalogue.Machines.Select(Tile))),
        new("btn_coming", "Coming soon", () => Lobby.Init([new() { gameId = Sample, type = SlotTheme.ComingSoon }])),
        new("btn_old", "Needs a newer game", () => Lobby.Init([new() { gameId = Sample, type = "HOT", playableMinVersion = "99.0" }])),
        new("btn_missing", "Not here", () => Content.OnChangeInstalled.Raise((Sample, false))),
        new("btn_half", "Half of it", () => Tell(0.456f)),
        new("btn_done", "All of it", () =>
        {
            // A whole success: start, full progress, download done, installed. The failing button
            // also reaches full progress, but then reports the machine as not installed and leaves
            // out the success.
            Tell(1);
            Content.OnSuccessDownload.Raise(Sample);
            Content.OnChangeInstalled.Raise((Sample, true));
        }),
        new("btn_fail", "It fails", () => { Tell(1); Content.OnChangeInstalled.Raise((Sample, false)); }),
        new("btn_wins", "Large wins", () =>
            Lobby.InitBigWin(Machines.Select((machine, i) => Win(machine.Id, "달빛에이스" + i, 98_765_432_100L * (i + 1))))),
        new("btn_effect", "Two more wins", EffectTest),
    ];

    protected override void OnStart()
    {
        DevSignIn.Run("5555");
        Run(ProcessInit());
    }

    private IEnumerator<Wait> ProcessInit()
    {
        // The check comes first, so the lobby is built only after it has ended.
        yield return Wait.For(Content.SlotCheckInstalled(Sample));
        AddScreen(new SceneSlotmachineRoomList());
        InitData();
    }

    /// <summary>
    /// Order and jackpot are left at zero here; only the list of all machines sets them.
    /// </summary>
    private static void InitData() => Lobby.Init(Machines.Select(machine => new P_SlotMachineGameData
    {
        gameId = machine.Id, type = machine.Type,
    }));

    /// <summary>
    /// Raises the start each time, so every button works by itself, whichever was pressed before.
    /// </summary>
    private static void Tell(float share)
    {
        Content.OnStartDownload.Raise(Sample);
        Content.OnProgress.Raise((Sample, share));
    }

    /// <summary>
    /// Puts two wins before those the lobby has now. The two share machine and amount and differ
    /// only in the player's name. The old ones are copied with their own bets, and the whole list
    /// is made before InitBigWin receives it.
    /// </summary>
    private static void EffectTest() => Lobby.InitBigWin([Win("zedoz", "Test", 99999999), Win("zedoz", "Test111", 99999999),
        .. Lobby.list_big_win.Select(win => Win(win.gameId, win.playerNickname, win.winCoin, win.betCoin))]);

    private static P_SlotMachineMegaWinData Win(string id, string name, long win, long bet = 1000000) => new()
    {
        gameId = id, playerNickname = name, betCoin = bet, winCoin = win,
    };
}
