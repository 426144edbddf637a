using Client.Ui;

namespace Client.Slots.Cascade;

/// <summary>A row of the round's box: which symbol, how many of it, and what they won. Its point is the middle of its foot.</summary>
public sealed class RoundWinItem : Node
{
    private const float Middle = RoundWinBox.ITEM_HEIGHT / 2f;

    private readonly CascadeSlot slot;
    private readonly Figure image_symbol = new() { Name = "ImgSymbol", Position = new(-66, Middle), Scale = new(0.215f) };
    private readonly Label text_multi = new()
    {
        Name = "text_Multi", FontSize = 15, Weight = Weight.ExtraBold, Position = new(-33, Middle),
    };
    private readonly Label text_winnum = new()
    {
        Name = "text_WinNum", FontSize = 19, Weight = Weight.ExtraBold, Gradient = Ink.Money, Align = Align.Right, Pivot = new(1, 0.5f),
        Position = new(81, Middle), Size = new(97, 26), Fit = true,
    };

    /// <param name="slot">Whose symbols it shows.</param>
    /// <param name="plate">The picture on which it stands.</param>
    public RoundWinItem(CascadeSlot slot, string plate)
    {
        this.slot = slot;
        Active = false;
        Children.Add([new Sprite(plate) { Name = "Bg", Y = Middle }, image_symbol, text_multi, text_winnum]);
    }

    public void Init(int symbolId, int count, long winCoin)
    {
        if (!slot.Theme.Symbols.TryGetValue(symbolId, out var figure)) return;
        image_symbol.Picture = slot.Art(figure);
        text_multi.Text = $"{count}x";
        text_winnum.Text = SlotStringUtil.GetLastSize(winCoin, 15);
    }
}
