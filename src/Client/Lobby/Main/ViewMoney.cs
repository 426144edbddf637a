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

    /// <param name="icon">The currency's picture.</param>
    /// <param name="kind">The currency, if rewards of it fly here.</param>
    /// <param name="width">The well's width.</param>
    /// <param name="amount">Reads it from the wallet.</param>
    /// <param name="changed">The wallet's signal for it.</param>
    /// <param name="add">It has a plus that leads to the shop.</param>
    /// <param name="write">Writes an amount; in Korean units without it.</param>
    protected ViewMoney(string icon, float width, Func<PlayerData, long> amount, Func<PlayerData, Signal> changed, bool add,
        Func<long, string>? write = null, string kind = "")
    {
        this.amount = amount;
        this.write = write ?? StringUtil.ParseMoney;
        this.kind = kind;
        Name = GetType().Name;
        Size = new(width, 34);
        Add(new Sprite("well") { Size = Size });
        Add(new Sprite(icon) { Size = new(42, 42), X = 13 - width / 2 });
        tf.Size = new(width - (add ? 78 : 56), 30);
        tf.Align = Align.Right;
        tf.Pivot = new(1, 0.5f);
        tf.X = width / 2 - (add ? 38 : 16);
        Add(tf);
        if (add) Add(new BtnShop { X = width / 2 - 17 });
        Listen(changed(Wallet), Display);
        Listen(OnTheWay.OnChange, Display);
    }

    /// <summary>Rewards of this currency fly here.</summary>
    public bool Takes(string money) => money == kind;

    private static MoneyOnTheWay OnTheWay => MoneyOnTheWay.GetInstance();

    private static PlayerData Wallet => WebServerData.GetInstance().playerData;

    protected override void OnShow()
    {
        shown = -1;
        Display();
    }

    protected override void OnHide() => tf.CancelTweens();

    private void Display()
    {
        long from = shown, to = amount(Wallet) - OnTheWay.Of(kind);
        // An amount may go back while it is being counted up.
        tf.CancelTweens();
        if (from == to) return;
        // Counted back from the end, which sixteen digits would otherwise miss by rounding.
        if (from < 0) Show(to);
        else tf.Animate(CountTime, share => Show(to - (long)((to - from) * (1.0 - share)))).With(Ease.OutQuad);
    }

    private void Show(long value)
    {
        if (value == shown) return;
        shown = value;
        tf.Text = write(value);
    }
}

/// <summary>The player's chips.</summary>
public sealed class ViewChip(float width, bool add = false)
    : ViewMoney("icon/chip", width, wallet => wallet.chip, wallet => wallet.OnChangeChip, add,
        kind: Consts.ASSET_TYPE_CHIP);

/// <summary>The player's coins.</summary>
public sealed class ViewCoin(float width, bool add = false)
    : ViewMoney("icon/coin", width, wallet => wallet.coin, wallet => wallet.OnChangeCoin, add,
        kind: Consts.ASSET_TYPE_COIN);

/// <summary>The player's rubies.</summary>
public sealed class ViewRuby(float width, bool add = false)
    : ViewMoney("icon/ruby", width, wallet => wallet.ruby, wallet => wallet.OnChangeRuby, add,
        kind: Consts.ASSET_TYPE_RUBY);
