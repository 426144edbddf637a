/*
 * Lays out one row per hand name of the game's enum, in two columns under a title, and keeps the
 * rows by that name. The server's messages at entering and at a game's end bring rates by the same
 * names, which Display writes into the rows. SelectMade turns a number into such a name to colour
 * the row and move the single light behind it.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>All hands of the game, best first, with how often each one wins; the player's own is lit.</summary>
public sealed class ViewWebPlayerInfo : Node
{
    private const float PanelWidth = 300, RowWidth = 125, Padding = 5, HeadHeight = 20;
    private static readonly Color COLOR_DEFAULT = Color.Hex("#C8D1E8"), COLOR_SELECT = Color.Hex("#52B5DA");

    private readonly GameType game_type;
    private readonly Sprite light = new("bar-plain") { Name = "light", Tint = Ramp.Sky.Ink, Active = false };
    private readonly Dictionary<string, Textpair> list_textpair = [];

    public ViewWebPlayerInfo(GameType game_type)
    {
        this.game_type = game_type;
        Name = "viewWebPlayerInfo";
        var hands = game_type == GameType.Baduki ? Enum.GetNames<BadukiHand>() : Enum.GetNames<Poker7Hand>();
        // Rounded up, so an odd count leaves the second column one short: 9 hands make 5 rows,
        // then 4. From 13 hands on there are 7 rows, and these get the lower height.
        var rows = (hands.Length + 1) / 2;
        var rowHeight = rows > 6 ? 16.5f : 20;
        Size = new(PanelWidth, rows * rowHeight + 2 * Padding + HeadHeight);
        Pivot = new(0, 0);
        Add(new Sprite("plate-dark") { Size = Size, Pivot = Pivot });
        Add(new Label(LocalizingManager.GetStr("ingame_winrate_title")) { FontSize = 12.5f, Weight = Weight.Bold, Color = Ink.Hint })
            .Position = new(PanelWidth / 2, Size.Y - Padding - HeadHeight / 2 + 1);
        Add(light).Size = new(RowWidth + 14, rowHeight - 1);
        for (var i = 0; i < hands.Length; i++)
        {
            // Counts down from the last name, so the highest grade stands first. The index also
            // serves as the grade, so the enum's values must run from 0 without gaps.
            var grade = hands.Length - 1 - i;
            var row = list_textpair[hands[grade]] = Add(new Textpair(RowWidth)
            {
                text = HandNames.HandToString(game_type, grade, LocalizingManager.GetStr), value = "0%", Color = COLOR_DEFAULT,
            });
            // Y is measured down from the top edge. With 5 rows, i = 5 starts the second column:
            // 146 further right, and 5 % 5 = 0 puts it at the top again.
            row.Position = new(14 + RowWidth / 2 + (i < rows ? 0 : 146), Size.Y - Padding - HeadHeight - (i % rows + 0.5f) * rowHeight);
        }
        Listen(GameServerIO.GetInstance().On<GS2C_ENTER_GAME>(), message => Display(message.WinHandRates));
        Listen(GameServerIO.GetInstance().On<GS2C_NOTI_GAME_END>(), message => Display(message.WinHandRates));
    }

    /// <summary>Lights the row of a hand; a grade without a row lights none.</summary>
    public void SelectMade(int hand)
    {
        // A number that the enum does not define gives null, which equals no key: all rows fall
        // back to the default look and the light goes out.
        var name = game_type == GameType.Baduki ? Enum.GetName((BadukiHand)hand) : Enum.GetName((Poker7Hand)hand);
        foreach (var (grade, row) in list_textpair)
            (row.Color, row.Weight) = grade == name ? (COLOR_SELECT, Weight.Bold) : (COLOR_DEFAULT, Weight.Medium);
        light.Active = name != null && list_textpair.ContainsKey(name);
        if (light.Active) light.Position = list_textpair[name!].Position;
    }

    /// <summary>No hand is lit.</summary>
    public void AllReset() => SelectMade(-1);

    private void Display(WinHandInfo[] rates)
    {
        // Rates without a name or with an unknown one are skipped; a row that gets no rate keeps
        // its former value.
        foreach (var rate in rates)
            if (rate.Hand != null && list_textpair.TryGetValue(rate.Hand, out var row)) row.value = rate.Rate + "%";
    }
}
