using System.Numerics;

namespace Client.Slots;

/// <summary>One large win: the machine, the amount and who won it.</summary>
public sealed class SlotmachineBigWinItem : Node
{
    private static readonly Vector2 Card = new(106, 66);

    public SlotmachineBigWinItem(S_SlotmachineBigWinData data)
    {
        Size = Card;
        var icon = ViewSlotmachineRoom.Picture(data.gameId);
        (icon.Name, icon.Scale, icon.Y) = ("icon", new(0.55f), -2);
        Add(new Sprite("slots/lobby/win"));
        Add(new Node("mask") { Size = new(98, 58), Clip = true, Children = { icon } });
        Add(new Sprite("slots/lobby/win-shade"));
        Add(new Label(StringUtil.ParseMoney(data.winCoin)) { Name = "coin", FontSize = 15, Weight = Weight.ExtraBold, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Y = -5, Fit = true, Size = new(92, 20) });
        Add(new Label(Markup.Escape(StringUtil.GetShortID(data.playerNickname))) { Name = "name", FontSize = 12.5f, Weight = Weight.Bold, Y = -22, Fit = true, Size = new(92, 16) });
    }
}
