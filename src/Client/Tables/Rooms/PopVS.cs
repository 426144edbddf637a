/*
 * Lets the player pick the asset and the stake of a duel and then open a table or join one. At
 * each opening InitData sorts the duel channels of the lobby's game into chips and coins, and
 * Display puts the chosen list on its stake buttons. A button stands for the channel at the same
 * place in that list, so the two must keep the same order. EnterGame sends the chosen channel to
 * the server and closes the popup.
 */
using System.Numerics;
using Client.Lobby;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>A duel in the game whose channels the lobby shows: for what, how high, and whether to join one or to open one.</summary>
[Popup("pop_vs")]
public sealed class PopVS : PopupBase
{
    private const int MostSeeds = 4;
    /// <summary>
    /// The buttons fill this width: four stakes with three gaps are (500 - 3 * 12) / 4 = 116 wide
    /// each, and two assets of 244 with one gap make 500 as well.
    /// </summary>
    private const float RowWidth = 500, Gap = 12;

    private static readonly Vector2 Frame = new(560, 430);

    private readonly ChoiceToggle[] list_asset =
    [
        new(LocalizingManager.GetStr("asset_format_chip"), new(244, 52)) { Name = "tap_chip" },
        new(LocalizingManager.GetStr("asset_format_coin"), new(244, 52)) { Name = "tap_coin" },
    ];
    private readonly ToggleGroup assets, list_seed_chip = new(), list_seed_coin = new();
    private List<TableRowChannel> list_chip = [], list_coin = [];

    public PopVS()
    {
        var frame = Body.Add(new PopupFrame(Frame, LocalizingManager.GetStr("pop_oto_title"), Close));
        Head(frame, "asset", 118);
        frame.Children.Add(list_asset);
        foreach (var toggle in list_asset) toggle.Y = 66;
        Head(frame, "seed", 10);
        foreach (var seeds in new[] { list_seed_chip, list_seed_coin })
            for (var i = 0; i < MostSeeds; i++)
                seeds.Add(frame.Add(
                    new ChoiceToggle("", new((RowWidth - (MostSeeds - 1) * Gap) / MostSeeds, 52)) { Name = $"seed{i}", Y = -42 }));
        assets = new(list_asset) { Changed = _ => Display() };
        frame.Add(new GameButton("navy", LocalizingManager.GetStr("pop_oto_btn_create"), new(220, 58), () => EnterGame("CREATE"))
        {
            Name = "btn_create", Position = new(-122, -144),
        });
        frame.Add(new GameButton("gold", LocalizingManager.GetStr("pop_oto_btn_start"), new(220, 58), () => EnterGame(""))
        {
            Name = "btn_enter", Position = new(122, -144),
        });
    }

    /// <summary>
    /// Only index 1 means coins; any other, also when nothing is chosen yet, means chips. Seeds
    /// follows the same rule, so list and buttons belong together.
    /// </summary>
    private List<TableRowChannel> Chosen => assets.Index == 1 ? list_coin : list_chip;

    private ToggleGroup Seeds => assets.Index == 1 ? list_seed_coin : list_seed_chip;

    protected override void OnShow()
    {
        base.OnShow();
        InitData();
        // InitData must have run, as an asset without channels is left out of the row, and a
        // single one then stands in the middle.
        Lay(list_asset.Where((_, place) => (place == 0 ? list_chip : list_coin).Count > 0));
        // What no duel is played for cannot be chosen.
        var asset = Math.Max(assets.Index, 0);
        // The asset of an earlier opening is kept while it still has channels; otherwise 1 - asset
        // turns to the other one.
        assets.Index = list_asset[asset].Active ? asset : 1 - asset;
        Display();
    }

    private void InitData()
    {
        var game = (GameType)ChannelTabs.GetInstance().index_type;
        var duels = ChannelData.GetInstance().dic.Values.Where(row => row.IsDuel && row.Game == game).ToList();
        list_chip = duels.FindAll(row => !row.IsForCoins);
        list_coin = duels.FindAll(row => row.IsForCoins);
        for (var i = 0; i < list_asset.Length; i++) list_asset[i].Active = (i == 0 ? list_chip : list_coin).Count > 0;
    }

    private void Display()
    {
        // Both groups are cleared, as they lie in the same place and the one of the other asset
        // would shine through.
        foreach (var toggle in list_seed_chip.Toggles.Concat(list_seed_coin.Toggles)) toggle.Active = false;
        foreach (var (channel, toggle) in Chosen.Zip(Seeds.Toggles))
        {
            toggle.Active = true;
            toggle.Label.Text = StringUtil.ParseMoney(channel.SEED);
            toggle.Enabled = ChannelData.GetInstance().IsActive(channel.ID);
        }
        // The index can be below 0 before a first choice, or past the end when the list has become
        // shorter.
        if (Seeds.Index < 0 || Seeds.Index >= Chosen.Count) Seeds.Index = 0;
        // He may have chosen it when he had more. Without any that he can pay, the server says what the lowest asks for.
        if (!Seeds.Toggles[Seeds.Index].Enabled)
            Seeds.Index = Math.Max(0, Chosen.FindLastIndex(channel => ChannelData.GetInstance().IsActive(channel.ID)));
        Lay(Seeds.Toggles.Where(toggle => toggle.Active));
    }

    private void EnterGame(string room)
    {
        // Without a channel the index is 0 and so is the count: nothing is sent, and the popup
        // only closes.
        if (Seeds.Index < Chosen.Count) WebServerManager.GetInstance().EnterGame(Chosen[Seeds.Index].ID, str_room_idx: room);
        Close();
    }

    // Side by side, however many there are.
    private static void Lay(IEnumerable<Toggle> toggles)
    {
        var row = toggles.ToList();
        // Centred on 0: two assets of 244 have a step of 256 and land at -128 and 128, a single
        // one at 0. The step comes from each toggle's own width, so those in a row need the same.
        for (var i = 0; i < row.Count; i++) row[i].X = (i - (row.Count - 1) / 2f) * (row[i].Size.X + Gap);
    }

    /// <summary>
    /// The pivots let the title begin at the left edge, -250, and the hint end at the right one,
    /// 250, whatever the length of the texts.
    /// </summary>
    private static void Head(Node frame, string name, float y)
    {
        frame.Add(new Label(LocalizingManager.GetStr($"pop_oto_{name}_title"))
        {
            FontSize = 18, Weight = Weight.Bold, Pivot = new(0, 0.5f), Position = new(-RowWidth / 2, y),
        });
        frame.Add(new Label(LocalizingManager.GetStr($"pop_oto_{name}_msg"))
        {
            FontSize = 13.5f, Color = Ink.Hint, Pivot = new(1, 0.5f), Position = new(RowWidth / 2, y),
        });
    }
}
