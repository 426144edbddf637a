/*
 * Sells one of two packages and, once it is bought, gives out its rewards tile by tile.
 * QuickSelect sets evtType, and from it follow the product, the record, the texts and the number
 * that goals are compared with. A product that is missing from the shop's list counts as bought:
 * Display then hides the price button, shows the state and lets reached goals be taken. Build lays
 * the tiles out again only when their number changes.
 */
using System.Globalization;
using System.Numerics;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>A package that is bought once and pays at some levels, or on each of ten days.</summary>
[Popup("pop_packageevent")]
public sealed class PopPackageEvent : EventPopup, IQuickSelect
{
    private const float Foot = 66, Gap = 8;

    private readonly Node list;
    private readonly PriceButton btnPurchase;
    private readonly Label state, atOnce;
    private List<Tile> tiles = [];
    private string evtType = "";

    public PopPackageEvent()
    {
        list = Room.Add(new Node("btns_reward"));
        btnPurchase = Room.Add(new PriceButton("gold", new(280, 58), Purchase) { Name = "btnPurchase" }
            .Middle(RoomWidth / 2, RoomHeight - 29));
        state = Room.Add(new Label { Name = "state", FontSize = 18, Weight = Weight.Bold }).Baseline(RoomWidth / 2, RoomHeight - 20);
        atOnce = new()
        {
            Name = "at_once", FontSize = 18, Weight = Weight.ExtraBold, Gradient = Ink.Money, Fit = true, Size = new(196, 27),
        };
        Room.Add(atOnce).Baseline(100, RoomHeight - 22);
    }

    protected override string EventId => evtType;

    // Before the purchase the product tells what the package gives.
    protected override P_Event? Record => Offer ?? (IsLevel ? Data.eventDatas.levelUp : Data.eventDatas.tenDaysAttence);

    /// <summary>
    /// Any choice but EVT_REWARDLEVELUP is treated as the ten days.
    /// </summary>
    private bool IsLevel => evtType == Consts.EVT_REWARDLEVELUP;

    private string id_product => IsLevel ? EventData.GetLevelup() : EventData.GetTenDays();

    /// <summary>The package while it is on sale.</summary>
    private P_Product? Product => Data.shopDatas.lobbyevent.GetValueOrDefault(id_product);

    /// <summary>
    /// Puts the product's options into the shape of a server event, so that Display reads both
    /// alike; without a product or its options it is null and Record falls back on the event data.
    /// </summary>
    private P_Event? Offer => Product?.opts is { } options
        ? new() { ["REWARDS"] = options.GetValueOrDefault(ProductOption.REWARDS, ""), ["IMAGE"] = options.GetValueOrDefault(ProductOption.IMG, "") }
        : null;

    /// <summary>Chooses which of the packages is shown.</summary>
    public void QuickSelect(string choice)
    {
        evtType = choice;
        if (OnStage) Init();
    }

    protected override void Display(P_Event record)
    {
        var product = Product;
        var bought = product == null;
        var eventData = new PackageEventData(record);
        ShowImage(eventData.Imageurl);
        // Goals are levels for one package and days for the other; this is the number they are
        // measured by.
        var reached = IsLevel ? PlayerData.GetValue(Data.playerData.dic_exp, "LV") : eventData.Days;
        btnPurchase.Active = !bought;
        state.Active = bought;
        btnPurchase.Show(product?.price, LocalizingManager.GetStr("event_buy"));
        state.Text = LocalizingManager.GetStr("event_state_" + evtType, reached);
        // What comes with the purchase itself stands first; the ten days have no tile for it, so there it stands beside the price.
        var first = product?.opts?.GetValueOrDefault(ProductOption.PRODUCT) ?? "";
        atOnce.Active = !IsLevel && first.Length > 0;
        atOnce.Text = LocalizingManager.GetStr("event_at_once")
            + string.Concat(Ware.Read(first).Select(ware => $" {ware.Amount} {ware.Name}"));
        // With the label on the left the button moves until its right edge meets the room's; alone
        // it stands in the middle.
        btnPurchase.X = atOnce.Active ? RoomWidth - btnPurchase.Width / 2 : RoomWidth / 2;
        // The level package has one more tile in front for what comes at once, so seven goals make
        // eight tiles.
        int extra = IsLevel ? 1 : 0, count = eventData.dic_Goal.Count + extra;
        if (tiles.Count != count) Build(count);
        if (IsLevel)
        {
            tiles[0].Show(LocalizingManager.GetStr("event_at_once"), first);
            tiles[0].Button.SetData(evtType, false, "", bought, "");
        }
        // Skipping that extra tile pairs the first goal with the tile after it.
        foreach (var (tile, (place, goal)) in tiles.Skip(extra).Zip(eventData.dic_Goal))
        {
            var reward = eventData.dic_Reward[place];
            // Here Rcvd is compared with the goal itself: with Rcvd 10 and 20 reached, goals 5 and
            // 10 are taken, 20 waits and 30 is still closed. Before the purchase both flags are
            // false for every goal.
            bool taken = bought && goal <= eventData.Rcvd, waits = bought && !taken && reached >= goal;
            tile.Show(LocalizingManager.GetStr("event_goal_" + evtType, goal), reward);
            tile.Button.SetData(evtType, waits, bought && !taken ? goal.ToString(CultureInfo.InvariantCulture) : "", taken, reward);
        }
    }

    private void Build(int count)
    {
        list.Clear();
        // There are two rows, the first taking the odd tile: seven tiles make four columns.
        var columns = (count + 1) / 2;
        var size = new Vector2(MathF.Floor((RoomWidth + Gap) / columns - Gap), (RoomHeight - Foot - Gap) / 2);
        tiles = [.. Enumerable.Range(0, count).Select(i => list.Add(new Tile(size) { Name = $"{i + 1}" }))];
        foreach (var (i, tile) in tiles.Index())
        {
            // A shorter second row stands in the middle.
            var column = i < columns ? i : i - columns + count % 2 / 2f;
            // With seven tiles the second row stands at columns 0.5, 1.5 and 2.5; the whole-number
            // division i / columns gives row 0 or 1.
            tile.Corner(column * (size.X + Gap), i / columns * (size.Y + Gap));
        }
    }

    /// <summary>
    /// Both are read at the press, so they follow the package chosen last.
    /// </summary>
    private void Purchase() => ProductPopupManager.Payment(id_product, Product);

    /// <summary>One reward with its button.</summary>
    private sealed class Tile : Node
    {
        private readonly Label goal, amount;
        private readonly Sprite icon;

        public Tile(Vector2 size)
        {
            Size = size;
            Add(new Sprite("row") { Size = size });
            goal = Add(new Label
            {
                Name = "goal", FontSize = 15, Weight = Weight.Bold, Color = Ink.Second, Fit = true, Size = new(size.X - 12, 22),
                Y = size.Y / 2 - 19,
            });
            icon = Add(new Sprite { Name = "icon", Size = new(46, 46), Y = 26 });
            amount = Add(new Label
            {
                Name = "amount", FontSize = 16, Weight = Weight.ExtraBold, Gradient = Ink.Money, Fit = true, Size = new(size.X - 10, 24),
                Y = -14,
            });
            Button = Add(new BtnEventReward(new(size.X - 16, 40)) { Y = 28 - size.Y / 2 });
        }

        public BtnEventReward Button { get; }

        public void Show(string text, string reward)
        {
            goal.Text = text;
            // Only the first ware is shown, and a reward that reads as none gets the event icon
            // and no amount.
            var ware = Ware.Read(reward).FirstOrDefault();
            icon.Picture = ware?.Picture ?? "icon/event";
            amount.Text = ware?.Amount ?? "";
        }
    }
}
