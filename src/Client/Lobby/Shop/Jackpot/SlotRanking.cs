/*
 * Lays out one row of the jackpot list: medal or number, game, players and sum. The constructor
 * only adds the parts; Init places and fills them for a given width, and sets again whatever
 * depends on the data, so one row can be given another place later. Players turns each
 * comma-separated list of names into pairs of side and name.
 */
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>One jackpot: the game, who won and who lost with a rare hand, and how much it was.</summary>
public sealed class SlotRanking : Node
{
    private const int Medals = 3;

    private readonly Sprite plate = new() { Border = new(24) }, medal = new() { Y = -2 };
    private readonly Label place = new() { FontSize = 24, Weight = Weight.Black, Color = Ramp.Ruby.Tint };
    private readonly Label tf_type = new() { Name = "tf_type", FontSize = 17, Weight = Weight.Bold, Color = Ramp.Ruby.Tint };
    private readonly Label tf_ids = new() { Name = "tf_ids", FontSize = 18, Weight = Weight.SemiBold };
    private readonly Label sides = new() { FontSize = 18, Weight = Weight.Medium, Color = Ramp.Ruby.Tint, Alpha = 0.8f };
    private readonly Label tf_money = new() { Name = "tf_money", FontSize = 25, Weight = Weight.ExtraBold, Gradient = Ink.Money };

    public SlotRanking() => Children.Add([plate, medal, place, tf_type, sides, tf_ids, tf_money]);

    /// <param name="index">Its place in the list, from 0.</param>
    public void Init(int index, P_Jackpot data, float width)
    {
        var left = -width / 2;
        Size = plate.Size = new(width, 68);
        // Index 0 to 2 get the medals rank-1 to rank-3 on the jackpot plate; from index 3 on the
        // plain number stands there.
        medal.Active = index < Medals;
        place.Active = index >= Medals;
        plate.Picture = medal.Active ? "jackpot" : "board";
        if (medal.Active) medal.Picture = $"shop/rank-{index + 1}";
        place.Text = $"{index + 1}";
        medal.X = place.X = left + 44;
        tf_type.X = left + 126;
        tf_type.Text = StringUtil.ParseGameType(data.gameType);
        (string Side, string Name)[] players = [.. Players("winner", data.winNicks), .. Players("loser", data.secNicks)];
        sides.Column(left + 186, 44, Align.Left).Size = new(44, 60);
        // Both labels are built from the same pairs, one line each, so side and name stay level.
        // Winners "A,B" and loser "C" give three lines in each.
        sides.Text = string.Join('\n', players.Select(player => player.Side));
        // The 520 is made up of 232 before the names, 22 + 260 for the money at the right, and a
        // gap of 6.
        tf_ids.Column(left + 232, width - 520, Align.Left).Size = new(width - 520, 60);
        tf_ids.Text = ServerText.Plain(string.Join('\n', players.Select(player => player.Name)));
        tf_money.Column(-left - 22, 260, Align.Right).Text = StringUtil.ParseMoney(data.chip, Consts.ASSET_TYPE_CHIP);
    }

    /// <summary>
    /// Null or empty text gives no pairs, and empty entries between commas are dropped.
    /// </summary>
    private static IEnumerable<(string, string)> Players(string side, string? names) => (names ?? "")
        .Split(',', StringSplitOptions.RemoveEmptyEntries).Select(name => (LocalizingManager.GetStr("jackpot_page_" + side), name));
}
