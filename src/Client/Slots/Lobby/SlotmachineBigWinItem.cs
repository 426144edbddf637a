/*
 * Builds one card of the row of large wins, completely in its constructor and from a single
 * record. Nothing is updated later: SlotmachineBigWinList makes new cards whenever the wins
 * change, and sets their place itself.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>One large win: the machine, the amount and who won it.</summary>
public sealed class SlotmachineBigWinItem : Node
{
    private const float IconScale = 0.175f;

    /// <summary>
    /// The list places cards 112 apart, so this width leaves 6 between them.
    /// </summary>
    private static readonly Vector2 Card = new(106, 66);

    public SlotmachineBigWinItem(S_SlotmachineBigWinData data)
    {
        Size = Card;
        var icon = ViewSlotmachineRoom.Picture(data.gameId);
        icon.Name = "icon";
        icon.Scale = new(IconScale);
        icon.Position = new(-30, 11.5f);
        Add(new Sprite("slots/lobby/win"));
        Add(icon);
        Add(new Label(StringUtil.ParseMoney(data.winCoin))
        {
            Name = "coin", FontSize = 13.5f, Weight = Weight.ExtraBold, Gradient = Ink.Money, Position = new(20, 11), Size = new(56, 24),
            Fit = true,
        });
        // Escaping comes last, so signs typed into a nickname are shown as text and not read as
        // markup.
        Add(new Label(Markup.Escape(StringUtil.GetShortID(data.playerNickname)))
        {
            Name = "name", FontSize = 12.5f, Weight = Weight.Bold, Color = Ink.Second, Y = -22, Size = new(96, 16), Fit = true,
        });
    }
}
