/*
 * Draws one channel as a card and decides what a press on it does. The constructor builds all
 * parts once; Display then reads the channel's row and the player's money and only switches texts,
 * colours and visibility, so it must be called again when either changes. A card is either a
 * single channel, with seed and rule, or a group, with the name and note of a door. OnClick opens
 * the popup that suits the channel or passes the id to onSelect.
 */
using Client.Lobby.Social;
using Client.Net;
using Client.Ui;

namespace Client.Lobby;

/// <summary>The card of a channel: its city, what is played for, and what the player needs.</summary>
public class BtnChannel : SoundButton
{
    private static readonly Color moneyLockColor = new(0.564f, 0.564f, 0.564f);

    private readonly Label tf_title = new()
    {
        Name = "tf_title", FontSize = 21, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f), Fit = true,
        Size = new(134, 30),
    };
    private readonly Label tf_seed = new(LocalizingManager.GetStr("lobby_channel_seed"))
    {
        Name = "tf_seed", FontSize = 13, Alpha = 0.9f, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f),
    };
    private readonly Label tf_money = new() { Name = "tf_money", FontSize = 28, Weight = Weight.Black, Fit = true, Size = new(134, 38) };
    private readonly Label tf_lock = new()
    {
        Name = "tf_lock", FontSize = 15, Weight = Weight.Bold, Color = Color.Hex("#FFD35A"), Shadow = Ramp.Navy.Ink.WithAlpha(0.6f),
        Fit = true, Size = new(138, 22),
    };
    private readonly Label tf_rule = new() { Name = "tf_rule", FontSize = 12.5f };
    private readonly Label tf_door = new()
    {
        Name = "tf_door", FontSize = 18, Weight = Weight.Bold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f),
    };
    private readonly Label tf_doorNote = new() { Name = "tf_doorNote", FontSize = 13.5f, Color = Ink.Second };
    private readonly Sprite go_lock = new("channel/lock") { Name = "go_lock" };
    private readonly Node channelRule = new("channelRule");
    private readonly Node fx = new("fx") { Children = { Sparkles.Glitter(new(100, 50), 0.6f) } };
    /// <summary>
    /// Called only for a channel that no popup takes care of in OnClick.
    /// </summary>
    private readonly Action<string> onSelect;

    /// <param name="channel">The channel's id.</param>
    /// <param name="isGroup">A door to several rooms: it opens a popup.</param>
    /// <param name="onSelect">Runs when the player wants to enter.</param>
    public BtnChannel(string channel, bool isGroup, Action<string> onSelect)
        : base("channel/" + ChannelData.GetInstance().GetRes(channel))
    {
        // Both properties must be set before Display runs at the end, since it reads them.
        str_channel = channel;
        this.isGroup = isGroup;
        this.onSelect = onSelect;
        // Index 0 puts the shadow before all children that the button already has.
        Insert(0, new Sprite("shadow") { Size = Size });
        var card = Add(new Node("card"));
        // Moves the card's origin from the middle of the button to its corner, so the positions
        // below are measured from there.
        card.Corner(-Size.X / 2, -Size.Y / 2);
        card.Add(fx).Middle(75, 196);
        card.Add(go_lock).Corner(0, 0);
        card.Add(spr_jackpot).Middle(128, 54);
        card.Add(tf_title).Baseline(75, 34);
        card.Add(tf_seed).Baseline(75, 246);
        card.Add(tf_money).Baseline(75, 272);
        card.Add(channelRule);
        channelRule.Add(new Sprite("pill") { Size = new(118, 22) }.Corner(16, 281));
        channelRule.Add(tf_rule).Baseline(75, 296.6f);
        card.Add(tf_lock).Baseline(75, 172);
        // The door's two lines share their space with the seed and the money. They never show
        // together: a group hides those two, and a single channel leaves the door's texts empty.
        card.Add(tf_door).Baseline(75, 262);
        card.Add(tf_doorNote).Baseline(75, 286);
        // Display is virtual, so an override runs here before the constructor body of its own
        // class. It can rely on field initialisers there, but not on values set in that body.
        Display();
    }

    protected Sprite spr_jackpot { get; } = new("icon/crown") { Name = "spr_jackpot", Size = new(34, 34) };

    public string str_channel { get; }

    public bool isGroup { get; }

    /// <summary>The player's money fits; a door is always open.</summary>
    public bool isEnable { get; private set; }

    /// <summary>
    /// Looked up anew at each access. An unknown id gives a fresh empty row and not null, so
    /// callers need no check.
    /// </summary>
    public TableRowChannel data => ChannelData.GetInstance().GetData(str_channel) ?? new TableRowChannel();

    /// <summary>Replaces the title.</summary>
    public string Title { get => tf_title.Text; set => tf_title.Text = value; }

    /// <summary>Draws the card for what the player has now.</summary>
    public virtual void Display()
    {
        var row = data;
        // A group skips the money check, so it never shows the lock or the text of what is needed.
        isEnable = isGroup || ChannelData.GetInstance().IsActive(str_channel);
        tf_title.Text = row.TXT ?? "";
        tf_title.Color = isEnable ? Color.White : moneyLockColor;
        tf_money.Text = StringUtil.ParseMoney(row.SEED);
        // Grey is set in both cases. An open card gets the money gradient, outline and shadow as
        // well, and a locked one has them set to null, so that a card which locks later loses
        // them.
        tf_money.Color = moneyLockColor;
        (tf_money.Gradient, tf_money.Outline, tf_money.Shadow) = isEnable
            ? (Ink.Money, Ramp.Gold.Ink, Ramp.Gold.Ink)
            : ((Gradient?)null, (Color?)null, (Color?)null);
        tf_money.Active = tf_seed.Active = !isGroup;
        go_lock.Active = !isEnable;
        tf_lock.Text = isEnable ? "" : Needed(row);
        // The rule needs a classic game, a single channel and an open card, because a locked card
        // leaves it out.
        channelRule.Active = row.IsClassic && !isGroup && isEnable;
        fx.Active = isEnable;
        // The key is put together from the row and made lower case as a whole, since Game may
        // bring capitals.
        tf_rule.Text = row.IsClassic ? LocalizingManager.GetStr($"rule_{row.Game}_{row.RT}".ToLowerInvariant()) : "";
        spr_jackpot.Active = row.JPM > 0;
        // The order decides for a row that fits twice: friends come before duels, and any other
        // group counts as coin. "vs" leads to the keys "lobby_channel_vs" and
        // "lobby_channel_vs_note".
        var door = !isGroup ? "" : row.IsForFriends ? "friend" : row.IsDuel ? "vs" : "coin";
        tf_door.Text = door.Length == 0 ? "" : LocalizingManager.GetStr("lobby_channel_" + door);
        tf_doorNote.Text = door.Length == 0 ? "" : LocalizingManager.GetStr($"lobby_channel_{door}_note");
    }

    /// <summary>Enters, also when the card is locked: the server decides and tells why.</summary>
    protected override void OnClick()
    {
        base.OnClick();
        var channels = ChannelData.GetInstance();
        // The first match wins. Friend and duel channels open their popup whether or not the card
        // is a group, but a coin channel does so only as a group; a single coin room goes on to
        // onSelect.
        if (channels.IsFriend(str_channel)) PopupManager.GetInstance().Open<PopFriend>();
        else if (isGroup && channels.IsCoin(str_channel)) PopupManager.GetInstance().Open<PopCoinChannel>().SetChannel(str_channel);
        else if (channels.IsVS(str_channel)) PopupManager.GetInstance().Open("pop_vs");
        else onSelect(str_channel);
    }

    // The safe box would open the channel, but the player must take the money out of it first.
    private static string Needed(TableRowChannel row)
    {
        var wallet = WebServerData.GetInstance().playerData;
        // The minimum is held against the player's money and the maximum against the total. With
        // MIN 1000 and MAX 5000, 800 gives the text for the minimum, while 1200 with a total of
        // 6000 gives the one for the maximum. Exactly 1000 is enough, but a total of exactly 5000
        // is already too much. If neither applies, the text is empty.
        if (wallet.GetPlayerMoney(row.MT) < row.MIN) return Limit("lobby_channel_miem", row.MIN);
        return wallet.GetPlayerTotalMoney(row.MT) < row.MAX ? "" : Limit("lobby_channel_mxem", row.MAX);

        // Fills the text's two places with the amount and the name of the asset, which is derived
        // from the row's money type.
        string Limit(string key, long amount) =>
            LocalizingManager.GetStr(key, StringUtil.ParseMoney(amount), StringUtil.ParseAsset(ChannelData.MoneyTypeToAssetType(row.MT)));
    }
}
