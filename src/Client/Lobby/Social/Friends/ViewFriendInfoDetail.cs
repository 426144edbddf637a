/*
 * Lays out a player's figures as a block for money, a head with two columns, a row for each entry
 * of Games and a last row for the slot machine. The constructor makes the labels in the order of
 * Games, and Init pairs them with the same array again, so position alone ties a label to its key
 * in the reply. Results that the reply lacks are shown as zeros.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>A player's money, and his record of today and of all time in every game.</summary>
public sealed class ViewFriendInfoDetail : Node
{
    /// <summary>
    /// Columns are measured from the middle of the node, so TitleX is -273 + 58 = -215.
    /// </summary>
    private const float Width0 = 546, RowHeight = 38, TodayX = -62, TotalX = 158, TitleX = -Width0 / 2 + 58;

    /// <summary>
    /// Key looks up the results in the reply and, in lower case, names the row's node. The slot
    /// machine's row moves down by itself when an entry is added, but the backing's height counts
    /// five rows (5 * 38 + 48 = 238) and must be changed by hand.
    /// </summary>
    private static readonly (string Key, string Title, string Icon)[] Games =
    [
        ("POKER7", "game_name_7poker", "icon/cards"),
        ("BADUKI", "game_name_baduki", "icon/game-baduki"),
        ("BACCARAT", "game_name_baccarat", "icon/game-baccarat"),
        ("HOLDEM", "game_name_holdem", "icon/game-holdem"),
    ];

    private readonly Label tf_chip, tf_coin, today_get;
    private readonly (Label Today, Label Total)[] games;
    private readonly (Label Today, Label Total) slots;
    private readonly Node slotmachine;

    public ViewFriendInfoDetail()
    {
        Name = "viewFriendInfoDetail";
        var asset = Block("asset", 134, "pop_friendinfo_asset", "icon/safe");
        // Block has already added the icon and the title, so the backing is inserted at 0 to come
        // before them among the children.
        asset.Insert(0, new Sprite("row") { Size = new(Width0, 42) });
        asset.Add(new Sprite("icon/chip") { Size = new(28, 28), X = TodayX - 58 });
        tf_chip = Text(asset, "tf_chip", TodayX - 38, 17, Align.Left);
        asset.Add(new Sprite("icon/coin") { Size = new(28, 28), X = TotalX - 38 });
        tf_coin = Text(asset, "tf_coin", TotalX - 18, 17, Align.Left);
        Add(new Sprite("row") { Size = new(Width0, 5 * RowHeight + 48), Y = -12 });
        var head = Add(new Node("head") { Y = 86 });
        Text(head, "today", TodayX, 14).Text = LocalizingManager.GetStr("pop_friendinfo_today");
        Text(head, "total", TotalX, 14).Text = LocalizingManager.GetStr("pop_friendinfo_total");
        foreach (var label in head.All<Label>()) label.Color = Ink.Hint;
        games = [.. Games.Select((game, place) => Pair(Block(game.Key.ToLowerInvariant(), RowY(place), game.Title, game.Icon)))];
        slotmachine = Block("slotmachine", RowY(Games.Length), "game_name_slotmachine", "icon/game-slot");
        slots = Pair(slotmachine);
        // Today's cell holds two lines here, the spins raised by 8 and the winnings lowered by 9;
        // the total stays in the middle.
        slots.Today.Y = 8;
        today_get = Text(slotmachine, "today_get", TodayX, 12.5f);
        today_get.Y = -9;
        today_get.Color = Ink.Second;
    }

    public void Init(P_PlayerInfo playerInfo)
    {
        slotmachine.Active = WebServerData.GetInstance().channelData.isEnter(P_GAME_INFOTYPE.SLOTMACHINE);
        tf_chip.Text = StringUtil.ParseMoney(playerInfo.friendChip, Consts.ASSET_TYPE_CHIP);
        tf_coin.Text = StringUtil.ParseMoney(playerInfo.friendCoin, Consts.ASSET_TYPE_COIN);
        foreach (var ((today, total), game) in games.Zip(Games))
        {
            today.Text = Record(playerInfo.friendTodayResult?.GetValueOrDefault(game.Key));
            total.Text = Record(playerInfo.friendTotalResult?.GetValueOrDefault(game.Key));
        }
        // A missing dictionary and a missing key both count as 0.
        long Count(string key) => playerInfo.friendSlotMachine?.GetValueOrDefault(key) ?? 0;
        slots.Today.Text = Spins(Count("TODAY_SPIN_COUNT"));
        slots.Total.Text = Spins(Count("TOTAL_SPIN_COUNT"));
        // Both operands are whole numbers, so the division drops the rest: 12999 becomes 12.
        var won = StringUtil.ParseMoney(Count("TODAY_TOTAL_SLOTCOIN") / 1000, Consts.ASSET_TYPE_COIN);
        today_get.Text = $"{LocalizingManager.GetStr("pop_friendinfo_get")} {won}";
    }

    /// <summary>Wins, losses and the share of wins in percent.</summary>
    public static string Record(P_GameResult? result)
    {
        var win = result?.win ?? 0;
        var lose = result?.lose ?? 0;
        // 3 wins and 1 loss give 300 / 4 = 75. Without any games the share is set to 0, as the
        // division would have 0 below the line.
        return LocalizingManager.GetStr("friend_result", win, lose, win + lose == 0 ? 0 : win * 100f / (win + lose));
    }

    /// <summary>
    /// Places 0 to 3 lie at 54, 16, -22 and -60, and the slot machine's place 4 at -98.
    /// </summary>
    private static float RowY(int place) => 54 - place * RowHeight;

    private static string Spins(long count) => LocalizingManager.GetStr("scene_profile_slotmachine_spin", StringUtil.GetComma(count));

    private Node Block(string name, float y, string title, string icon)
    {
        var block = Add(new Node(name) { Y = y });
        block.Add(new Sprite(icon) { Size = new(28, 28), X = TitleX - 28 });
        Text(block, "txt_title", TitleX, 16, Align.Left).Text = LocalizingManager.GetStr(title);
        return block;
    }

    private static (Label Today, Label Total) Pair(Node block) => (Text(block, "today", TodayX, 14), Text(block, "total", TotalX, 14));

    /// <summary>
    /// The pivot's x is worked out from the numeric value of Align, so where a label is anchored
    /// depends on the order of that enum's members.
    /// </summary>
    private static Label Text(Node block, string name, float x, float size, Align align = Align.Center) =>
        block.Add(new Label
        {
            Name = name, FontSize = size, Weight = Weight.Bold, Align = align, Pivot = new((int)align / 2f, 0.5f),
            Position = new Vector2(x, 0),
        });
}
