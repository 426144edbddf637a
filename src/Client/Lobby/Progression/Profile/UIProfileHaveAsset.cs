/*
 * Shows the player's chips, coins and rubies on one card. The constructor builds the labels and
 * leaves in rows one action per asset that writes its amounts. Display runs these actions over the
 * current player data, when the card is shown and whenever one of three change signals comes. A
 * further asset therefore needs only its labels and an action in rows.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>What the player owns, in his hands and in the safe box.</summary>
public sealed class UIProfileHaveAsset : ProfileCard
{
    /// <summary>
    /// Texts begin at Left, beyond the icons, and amounts end at Right, which is 392 - 18 = 374.
    /// </summary>
    private const float Width0 = 392, Left = 66, Right = Width0 - Padding;

    /// <summary>
    /// Each action holds on to its own labels, so they need no fields.
    /// </summary>
    private readonly List<Action<PlayerData>> rows = [];

    public UIProfileHaveAsset()
        : base(new(UIProfileCommon.BoardsLeft, 132), new(Width0, 236), LocalizingManager.GetStr("scene_profile_common_possess_goods"))
    {
        // The function picks held, safe, total and most in just this order; all four are long, so
        // a mix-up would still compile.
        Row(48, "chip", Consts.ASSET_TYPE_CHIP, money => (money.chip, money.chipSafe, money.chipTotal, money.chipMax));
        Row(118, "coin", Consts.ASSET_TYPE_COIN, money => (money.coin, money.coinSafe, money.coinTotal, money.coinMax));
        Inside.Add(new Sprite("icon/ruby") { Size = new(38, 38) }).Middle(40, 207);
        Text("txt_ruby", Left, 212, 14, Weight.Medium, color: Ink.Second).Text = StringUtil.ParseAsset(Consts.ASSET_TYPE_RUBY);
        var ruby = Text("tf_ruby", Right, 213, 18, Weight.Bold, Align.Right, 200);
        // Rubies have a single amount, without safe box or limit, so they don't go through Row.
        rows.Add(money => ruby.Text = StringUtil.ParseMoney(money.ruby, Consts.ASSET_TYPE_RUBY));
        // Any of the three signals rewrites all rows, not only the asset that changed.
        foreach (var change in (Signal[])[Data.playerData.OnChangeData, Data.playerData.OnChangeChip, Data.playerData.OnChangeCoin])
            Listen(change, Display);
    }

    protected override void OnShow() => Display();

    private void Display()
    {
        foreach (var row in rows) row(Data.playerData);
    }

    // All of it at the right; where it lies at the left.
    private void Row(float top, string name, string type, Func<PlayerData, (long Held, long Safe, long Total, long Most)> read)
    {
        Inside.Add(new Sprite("icon/" + name) { Size = new(42, 42) }).Middle(40, top + 26);
        Inside.Add(new Sprite(Pictures.White) { Size = new(Width0 - 2 * Padding, 1.2f), Alpha = 0.1f }).Middle(Width0 / 2, top + 62);
        Text("txt_" + name, Left, top + 20, 13, Weight.Medium, color: Ink.Second).Text =
            LocalizingManager.GetStr("scene_profile_common_possess_" + name);
        Text("txt_bank_" + name, Left, top + 44, 13, Weight.Medium, color: Ink.Second).Text =
            LocalizingManager.GetStr("scene_profile_common_possess_bank_" + name);
        var held = Text("tf_" + name, Left + 60, top + 20.5f, 14.5f, Weight.Bold, room: 104);
        var safe = Text($"tf_{name}Safe", Left + 60, top + 44.5f, 14.5f, Weight.Bold, room: 104);
        var total = Text($"tf_{name}Total", Right, top + 23, 18, Weight.ExtraBold, Align.Right, 128);
        var limit = Text($"tf_{name}Limit", Right, top + 44, 12.5f, Weight.Medium, Align.Right, 138, Ink.Hint);
        total.Gradient = Ink.Money;
        // Runs on each Display and reads the amounts anew; only the labels, the type and the
        // reading function are kept from the constructor.
        rows.Add(money =>
        {
            var amounts = read(money);
            held.Text = StringUtil.ParseMoney(amounts.Held, type);
            safe.Text = StringUtil.ParseMoney(amounts.Safe, type);
            total.Text = StringUtil.ParseMoney(amounts.Total, type);
            limit.Text = LocalizingManager.GetStr("scene_profile_common_possess_goods_limit", StringUtil.ParseMoney(amounts.Most, type));
        });
    }
}
