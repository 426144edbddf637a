/*
 * Shows jackpot winners in a filtered list beside an urn and the sum paid yesterday. LoadData
 * requests the lists, SetData puts the reply into a store held by the app and raises its signal,
 * and the page listens to that signal with Display. The two tab rows call Display as well, so a
 * change of filter works on the stored reply without a new request. Display rebuilds list_data,
 * from which the row callback fills each SlotRanking by its place.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The jackpot's page: what lies in the pot, and who has won the most, of all time and yesterday.</summary>
[Page(Consts.SCENE_JACKPOT)]
public sealed class SceneJackpot : LobbyPage
{
    private const float Margin = 16, PotHeight = 54, Head = 146, RowStep = 76, UrnRoom = 350;

    // The filter for all games, then for those whose number is one less than the place.
    private static readonly int[] Games = [0, 1, 2];

    private readonly ViewJackpot pot = new() { Touchable = false };
    private readonly PageTabs grid_tab = new(160), grid_sub = new(104);
    private readonly RowList<SlotRanking> grid_slot;
    private readonly Figure urn = new("shop/pot") { PlaysWhenShown = "idle" };
    private readonly Sprite board = new("row"), history = new("jackpot") { Name = "history", Size = new(UrnRoom - 24, 84), Active = false };
    private readonly Label tf_history = new Label { Name = "tf_history", FontSize = 26, Size = new(290, 36), Fit = true, Y = -14 }
        .Golden(Weight.ExtraBold);
    private readonly Label tf_empty = new(LocalizingManager.GetStr("jackpot_page_empty")) { Name = "tf_empty", FontSize = 24, Width = 600 };
    private readonly SoundButton btn_notice;
    /// <summary>
    /// The row callback indexes this by place, so it has to be replaced before grid_slot gets its
    /// new count.
    /// </summary>
    private List<P_Jackpot> list_data = [];

    public SceneJackpot()
        : base(LocalizingManager.GetStr("jackpot"), new Figure("shop/vault") { PlaysWhenShown = "idle" })
    {
        grid_slot = new(RowStep, () => new(), (row, place) => row.Init(place, list_data[place], board.Width - 20)) { Name = "grid_slot" };
        Content.Children.Add([urn, pot, grid_tab, grid_sub, board, grid_slot, history, tf_empty]);
        history.Add(new Label(LocalizingManager.GetStr("jackpot_page_paid"))
        {
            Name = "tf_history_txt", FontSize = 16, Color = Ramp.Ruby.Tint, Y = 20,
        });
        history.Add(tf_history);
        grid_tab.Name = "grid_tab";
        grid_sub.Name = "grid_sub";
        foreach (var key in new[] { "jackpot_page_top", "jackpot_page_yesterday" })
            grid_tab.Tab(LocalizingManager.GetStr(key), new Node());
        foreach (var game in Games)
            grid_sub.Tab(game == 0 ? LocalizingManager.GetStr("jackpot_page_all") : StringUtil.ParseGameType(game - 1), new Node());
        grid_tab.Index = grid_sub.Index = 0;
        // Attached after the first tabs are chosen, so that choice can't call Display from within
        // the constructor.
        grid_tab.Changed = grid_sub.Changed = _ => Display();
        btn_notice = Content.Add(new SoundButton("icon/info")
        {
            Name = "btn_notice", Size = new(36, 36), TouchMargin = 8,
            Clicked = () => PopBigCommon.Create("btn_infolist", "jackpot_caution"),
        });
        Listen(Data.Changed, Display);
    }

    private static Store Data => App.Current.Service<Store>();

    /// <summary>Asks for the lists; without a session nothing happens.</summary>
    public static void LoadData()
    {
        // The stored reply stays as it is then, and the page goes on showing it.
        if (!WebServerManager.GetInstance().IsConnected()) return;
        WebServerIO.GetInstance().Request(new ToS_JACKPOT_INFO(), true).OnComplete += SetData;
    }

    /// <summary>Takes new lists and tells the page.</summary>
    public static void SetData(ToC_JACKPOT_INFO? info)
    {
        // Null is stored too: Display then empties the list but shows no "empty" text.
        Data.Info = info;
        Data.Changed.Raise();
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Shows what an earlier visit left in the store at once; the reply to the request calls
        // Display again through the signal.
        Display();
        LoadData();
    }

    protected override void Fit(float width, float height)
    {
        // The origin is the middle of the page and Y grows upwards, so left is negative and top
        // positive.
        float left = Margin - width / 2, right = -left, top = height / 2;
        pot.Fit(width - 2 * Margin);
        pot.Position = new(0, top - 14 - PotHeight / 2);
        grid_tab.Position = new(left + UrnRoom, top - 116);
        grid_sub.Position = new(right - 372, top - 116);
        btn_notice.Position = new(right - 20, top - 114);
        urn.Position = new(left + UrnRoom / 2 - 8, 10);
        history.Position = new(urn.X, Margin + history.Height / 2 - top);
        // At a height of 700 the board is 700 - 146 - 16 = 538 high and its centre lies at (16 -
        // 146) / 2 = -65. It thus reaches from 204, which is Head below the top, to -334, which is
        // Margin above the bottom.
        board.Size = new(width - 2 * Margin - UrnRoom, height - Head - Margin);
        grid_slot.Size = board.Size - new Vector2(8, 12);
        board.Position = grid_slot.Position = tf_empty.Position = new(UrnRoom / 2, (Margin - Head) / 2);
        // Comes after the board has its size, because the row callback takes the row's width from
        // it.
        grid_slot.Refresh();
    }

    private void Display()
    {
        var info = Data.Info;
        var game = Games[Math.Max(0, grid_sub.Index)];
        // Game 0 lets all through; game 2 keeps the wins whose gameType is 1. A missing reply or
        // list counts as an empty one.
        list_data = [.. ((grid_tab.Index == 0 ? info?.topRank : info?.ydRank) ?? []).Where(win => game == 0 || game == win.gameType + 1)];
        grid_slot.Count = list_data.Count;
        grid_slot.Reset();
        // Told only once a reply is there, so a list still being loaded doesn't pass for an empty
        // one.
        tf_empty.Active = info != null && list_data.Count == 0;
        if (info == null) return;
        tf_history.Text = LocalizingManager.GetStr("jackpot_page_paid_amount",
            StringUtil.ParseMoney(info.ydChip, Consts.ASSET_TYPE_CHIP), info.ydPlayer);
        history.Active = true;
    }

    // The lists outlive the page.
    private sealed class Store
    {
        /// <summary>
        /// Null until a reply has come, and again after a null one.
        /// </summary>
        public ToC_JACKPOT_INFO? Info;
        public Signal Changed { get; } = new();
    }
}
