using System.Numerics;

namespace Client;

/// <summary>The jackpot's page: what lies in the pot, and who has won the most, of all time and yesterday.</summary>
public sealed class SceneJackpot : LobbyPage
{
    private const float Margin = 16, PotHeight = 54, Head = 166, RowStep = 76;

    // The filter for all games, then for those whose number is one less than the place.
    private static readonly int[] Games = [0, 1, 2];

    private readonly ViewJackpot pot = new() { Touchable = false };
    private readonly PageTabs grid_tab = new(170), grid_sub = new(110);
    private readonly RowList<SlotRanking> grid_slot;
    private readonly Label tf_history = new() { Name = "tf_history", FontSize = 22, Weight = Weight.ExtraBold, Gradient = Ink.Money, Pivot = new(1, 0.5f), Align = Align.Right, Active = false };
    private readonly Label tf_history_txt = new(LocalizingManager.GetStr("jackpot_page_paid")) { Name = "tf_history_txt", FontSize = 14, Color = Ink.Second, Pivot = new(1, 0.5f), Align = Align.Right, Active = false };
    private readonly Label tf_empty = new(LocalizingManager.GetStr("jackpot_page_empty")) { Name = "tf_empty", FontSize = 20, Color = Ink.Second, Width = 600 };
    private readonly SoundButton btn_notice;
    private List<P_Jackpot> list_data = [];

    public SceneJackpot()
        : base(LocalizingManager.GetStr("jackpot"))
    {
        grid_slot = new RowList<SlotRanking>(RowStep, () => new SlotRanking(), (row, place) => row.Init(place, list_data[place])) { Name = "grid_slot" };
        Node[] parts = [pot, grid_tab, grid_sub, grid_slot, tf_history, tf_history_txt, tf_empty];
        foreach (var part in parts) Content.Add(part);
        grid_tab.Name = "grid_tab";
        grid_sub.Name = "grid_sub";
        foreach (string key in new[] { "jackpot_page_top", "jackpot_page_yesterday" }) grid_tab.Tab(LocalizingManager.GetStr(key), new Node());
        foreach (int game in Games) grid_sub.Tab(game == 0 ? LocalizingManager.GetStr("jackpot_page_all") : StringUtil.ParseGameType(game - 1), new Node());
        grid_tab.Index = grid_sub.Index = 0;
        grid_tab.Changed = grid_sub.Changed = _ => Display();
        btn_notice = Content.Add(new SoundButton("icon/info") { Name = "btn_notice", Size = new(36, 36), TouchMargin = 8, Clicked = () => PopBigCommon.Create("btn_infolist", "jackpot_caution") });
        Listen(Data.Changed, Display);
    }

    private static Store Data => App.Current.Service<Store>();

    /// <summary>Asks for the lists; without a session nothing happens.</summary>
    public static void LoadData()
    {
        if (!WebServerManager.GetInstance().IsConnected()) return;
        WebServerIO.GetInstance().Request(new ToS_JACKPOT_INFO(), true).OnComplete += SetData;
    }

    /// <summary>Takes new lists and tells the page.</summary>
    public static void SetData(ToC_JACKPOT_INFO? info)
    {
        Data.Info = info;
        Data.Changed.Raise();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Display();
        LoadData();
    }

    protected override void Fit(float width, float height)
    {
        float left = Margin - width / 2, right = -left, top = height / 2;
        pot.Fit(width - 2 * Margin);
        pot.Position = new(0, top - 14 - PotHeight / 2);
        grid_tab.Position = new(left, top - 128);
        grid_sub.Position = new(left + 372, top - 128);
        tf_history.Position = new(right - 48, top - 98);
        tf_history_txt.Position = new(right - 48, top - 120);
        btn_notice.Position = new(right - 18, top - 108);
        grid_slot.Size = new(width - 2 * Margin, height - Head - Margin);
        grid_slot.Y = tf_empty.Y = (Margin - Head) / 2;
        grid_slot.Refresh();
    }

    private void Display()
    {
        var info = Data.Info;
        int game = Games[Math.Max(0, grid_sub.Index)];
        list_data = [.. ((grid_tab.Index == 0 ? info?.topRank : info?.ydRank) ?? []).Where(win => game == 0 || game == win.gameType + 1)];
        grid_slot.Count = list_data.Count;
        grid_slot.Reset();
        tf_empty.Active = list_data.Count == 0;
        if (info == null) return;
        tf_history.Text = $"{StringUtil.ParseMoney(info.ydChip, Consts.ASSET_TYPE_CHIP)} ({info.ydPlayer}명)";
        tf_history.Active = tf_history_txt.Active = true;
    }

    // The lists outlive the page.
    private sealed class Store
    {
        public ToC_JACKPOT_INFO? Info;
        public Signal Changed { get; } = new();
    }
}

/// <summary>One jackpot: the game, who won and who lost with a rare hand, and how much it was.</summary>
public sealed class SlotRanking : Node
{
    private readonly Sprite plate = new("row") { Border = new(16) };
    private readonly Label place = new() { FontSize = 22, Weight = Weight.Black, Color = Ink.Second }, tf_type = new() { Name = "tf_type", FontSize = 17, Weight = Weight.Bold };
    private readonly Label tf_ids = new() { Name = "tf_ids", FontSize = 17, Weight = Weight.SemiBold, Fit = true, Align = Align.Left, Pivot = new(0, 0.5f) };
    private readonly Label tf_money = new() { Name = "tf_money", FontSize = 23, Weight = Weight.ExtraBold, Gradient = Ink.Money, Align = Align.Right, Pivot = new(1, 0.5f) };
    private readonly Sprite crown = new("icon/crown") { Size = new(36, 36) };

    public SlotRanking()
    {
        Node[] parts = [plate, crown, place, tf_type, tf_ids, tf_money];
        foreach (var part in parts) Add(part);
    }

    /// <param name="index">Its place in the list, from 0.</param>
    public void Init(int index, P_Jackpot data)
    {
        float width = Math.Min(App.Stage.Width - 40, 1340);
        Size = plate.Size = new(width, 70);
        crown.Active = index < 3;
        place.Active = !crown.Active;
        place.Text = $"{index + 1}";
        crown.X = place.X = 40 - width / 2;
        crown.Tint = index switch { 0 => Color.White, 1 => Ramp.Steel.Mid, _ => Ramp.Orange.Mid };
        tf_type.X = 130 - width / 2;
        tf_type.Text = StringUtil.ParseGameType(data.gameType);
        tf_ids.Position = new(200 - width / 2, 0);
        tf_ids.Size = new(width - 480, 64);
        tf_ids.Text = ServerText.Plain(string.Join('\n', $"{data.winNicks},{data.secNicks}".Split(',').Where(name => name.Length > 0)));
        tf_money.X = width / 2 - 20;
        tf_money.Text = StringUtil.ParseMoney(data.chip, Consts.ASSET_TYPE_CHIP);
    }
}
