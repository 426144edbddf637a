using Client.Lobby.Shop;
using Client.Net;

namespace Client.Lobby;

/// <summary>How much the player has of something, in its well; it counts up to a new amount.</summary>
public abstract class ViewMoney : Node
{
    private const double CountTime = 0.7;

    private readonly string kind;
    private readonly Func<PlayerData, long> amount;
    private readonly Func<long, string> write;
    private readonly Label tf = new() { Name = "tf", FontSize = 18.5f, Weight = Weight.Bold, Fit = true };
    private long shown = -1;
    private bool changed, sessionEnded;

    /// <param name="icon">The currency's picture.</param>
    /// <param name="kind">The currency, if rewards of it fly here.</param>
    /// <param name="width">The well's width.</param>
    /// <param name="amount">Reads it from the wallet.</param>
    /// <param name="signal">The wallet's signal for it.</param>
    /// <param name="shop">The tab of the shop to which its plus leads; without one it has no plus.</param>
    /// <param name="write">Writes an amount; in Korean units without it.</param>
    protected ViewMoney(string icon, float width, Func<PlayerData, long> amount, Func<PlayerData, Signal> signal, string? shop = null,
        Func<long, string>? write = null, string kind = "")
    {
        this.amount = amount;
        this.write = write ?? StringUtil.ParseMoney;
        this.kind = kind;
        Name = GetType().Name;
        Size = new(width, 34);
        Add(new Sprite("well") { Size = Size });
        Add(new Sprite(icon) { Size = new(42, 42), X = 13 - width / 2 });
        tf.Size = new(width - (shop == null ? 56 : 78), 30);
        tf.Align = Align.Right;
        tf.Pivot = new(1, 0.5f);
        tf.X = width / 2 - (shop == null ? 16 : 38);
        Add(tf);
        if (shop != null) Add(new BtnShop(shop) { X = width / 2 - 17 });
        Listen(signal(Wallet), Change);
        Listen(OnTheWay.OnChange, Change);
        Listen(WebServerManager.GetInstance().OnWebServerClose, () => sessionEnded = true);
    }

    /// <summary>Rewards of this currency fly here.</summary>
    public bool Takes(string money) => money == kind;

    private static MoneyOnTheWay OnTheWay => MoneyOnTheWay.GetInstance();

    private static PlayerData Wallet => WebServerData.GetInstance().playerData;

    protected override void OnShow()
    {
        shown = -1;
        Change();
    }

    protected override void OnHide() => tf.CancelTweens();

    // What comes and what is kept back of it are told one after the other: only what both leave is shown.
    protected override void OnLateFrame()
    {
        if (changed) Display();
    }

    private void Display()
    {
        changed = false;
        // Its wallet is empty, but nobody has lost his money. The next session builds its screens anew.
        if (sessionEnded) return;
        // A gift can be spent before it was seen to arrive.
        long from = shown, to = Math.Max(0, amount(Wallet) - OnTheWay.Of(kind));
        // An amount may go back while it is being counted up.
        tf.CancelTweens();
        if (from == to) return;
        // Counted back from the end, which sixteen digits would otherwise miss by rounding.
        if (from < 0) Show(to);
        else tf.Animate(CountTime, share => Show(to - (long)((to - from) * (1.0 - share)))).With(Ease.OutQuad);
    }

    private void Change() => changed = true;

    private void Show(long value)
    {
        if (value == shown) return;
        shown = value;
        tf.Text = write(value);
    }
}

/// <summary>The player's chips.</summary>
public sealed class ViewChip(float width, bool add = false)
    : ViewMoney("icon/chip", width, wallet => wallet.chip, wallet => wallet.OnChangeChip,
        add ? Consts.PRD_CATEGORY_RECOMMENDATION : null, kind: Consts.ASSET_TYPE_CHIP);

/// <summary>The player's coins.</summary>
public sealed class ViewCoin(float width, bool add = false)
    : ViewMoney("icon/coin", width, wallet => wallet.coin, wallet => wallet.OnChangeCoin,
        add ? Consts.PRD_CATEGORY_RECOMMENDATION : null, kind: Consts.ASSET_TYPE_COIN);

/// <summary>The player's rubies.</summary>
public sealed class ViewRuby(float width, bool add = false)
    : ViewMoney("icon/ruby", width, wallet => wallet.ruby, wallet => wallet.OnChangeRuby,
        add ? Consts.PRD_CATEGORY_RUBY : null, kind: Consts.ASSET_TYPE_RUBY);
