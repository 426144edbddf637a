/*
 * Lets the player choose the currency of a friends' room and checks his money before one is
 * opened. OnShow looks up the game's friends' channels and decides whether the coin card is
 * offered beside the chip card. Create looks up the chosen channel again and asks ChannelData
 * whether the player's money fits it. If so it raises OnCreate with the channel id and leaves the
 * opening to the listeners; if not, Refuse names the limit that was missed.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>
/// Opens a friends' room of the game whose channels the lobby shows, for chips or, where the server allows it, for coins.
/// </summary>
[Popup("pop_friend_create")]
public sealed class PopFriendCreate : PopupBase
{
    private static readonly Vector2 Card = new(236, 150);

    private readonly ChoiceToggle tap_chip, tap_coin;
    private readonly Label tf_pay1, tf_pay2;
    /// <summary>
    /// True when the current game has a friends' channel for coins and the server lets it be
    /// entered. It is set on every show, and Create relies on it.
    /// </summary>
    private bool is_use_coin;

    public PopFriendCreate()
    {
        var frame = Body.Add(new PopupFrame(new(548, 356), LocalizingManager.GetStr("pop_friend_create_title"), Close));
        (tap_chip, tf_pay1) = Choice(frame, "chip", Consts.ASSET_TYPE_CHIP);
        (tap_coin, tf_pay2) = Choice(frame, "coin", Consts.ASSET_TYPE_COIN);
        // The group switches one off when the other goes on.
        _ = new ToggleGroup(tap_chip, tap_coin);
        frame.Add(new GameButton("gold", LocalizingManager.GetStr("pop_friend_create_title"), new(240, 58), Create)
        {
            Name = "btn_create",
            Y = -126
        });
    }

    /// <summary>Raised with the channel in which a room is to be opened.</summary>
    public static new Signal<string> OnCreate => App.Current.SignalOf<PopFriendCreate, string>();

    /// <summary>The friends' channel of the game that the lobby shows; nothing when there is none.</summary>
    public static string GetChannelName(bool isChipChannel) =>
        ChannelData.GetInstance().dic.Values.FirstOrDefault(row => row.IsForFriends
            && row.Game == (GameType)ChannelTabs.GetInstance().index_type && row.IsForCoins != isChipChannel)?.ID ?? "";

    protected override void OnShow()
    {
        base.OnShow();
        var coins = GetChannelName(false);
        // The length is tested first, so isEnter is not asked about an empty id when the game has
        // no such channel.
        is_use_coin = coins.Length > 0 && WebServerData.GetInstance().channelData.isEnter(coins);
        tf_pay1.Text = Pay(GetChannelName(true));
        tf_pay2.Text = Pay(coins);
        tap_coin.Active = is_use_coin;
        // Alone, the chip card stands in the middle. With both, it goes to -125, opposite the coin
        // card, which Choice has put at 125.
        tap_chip.X = is_use_coin ? -(Card.X + 14) / 2 : 0;
        // Every show starts with chips, whatever was chosen last time.
        tap_chip.On = true;
    }

    private static string Pay(string channel) =>
        ChannelData.GetInstance().GetData(channel) is { } row
            ? LocalizingManager.GetStr("pop_friend_create_seed", StringUtil.ParseMoney(row.SEED))
            : "";

    private void Create()
    {
        var channels = ChannelData.GetInstance();
        // Without coins on offer this is the chip channel, whatever the toggles say.
        var channel = GetChannelName(!is_use_coin || tap_chip.On);
        // No friends' channel for this game and currency: the press has no effect.
        if (channels.GetData(channel) is not { } row) return;
        if (channels.IsActive(channel)) OnCreate.Raise(channel);
        else Refuse(row);
    }

    /// <summary>
    /// Called only after IsActive has said no, so money that is not below the minimum must have
    /// reached the maximum. With limits of 1,000 and 50,000, a total of 800 gives the low message
    /// with 1,000, and 60,000 in hand the other with 50,000. The total must be the sum that
    /// IsActive compares with MIN, safe box included, or the wrong message could appear.
    /// </summary>
    private static void Refuse(TableRowChannel row)
    {
        var low = WebServerData.GetInstance().playerData.GetPlayerTotalMoney(row.MT) < row.MIN;
        var limit = StringUtil.ParseMoney(low ? row.MIN : row.MAX, ChannelData.MoneyTypeToAssetType(row.MT));
        PopCommon.Create("", LocalizingManager.GetStr(low ? "pop_friend_create_fail_low_msg" : "pop_friend_create_fail_over_msg", limit),
            useClose: true);
    }

    /// <summary>
    /// Puts either card on the right; OnShow then moves the chip card to its place.
    /// </summary>
    private static (ChoiceToggle, Label) Choice(Node frame, string icon, string asset)
    {
        var choice = frame.Add(new ChoiceToggle(StringUtil.ParseAsset(asset), Card)
        {
            Name = "tap_" + icon, Position = new((Card.X + 14) / 2, 16),
        });
        choice.Label.Size = new(Card.X - 24, 30);
        choice.Label.FontSize = 20;
        choice.Label.Y = 50;
        choice.Add(new Sprite("icon/" + icon) { Size = new(56, 56), Y = 2 });
        return (choice, choice.Add(new Label { Name = "tf_pay", FontSize = 17, Weight = Weight.Bold, Gradient = Ink.Money, Y = -48 }));
    }
}
