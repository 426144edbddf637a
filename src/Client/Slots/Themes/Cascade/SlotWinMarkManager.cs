using System.Numerics;

namespace Client.Slots.Cascade;

/// <summary>The amounts that rise from the reels where symbols have burst.</summary>
public sealed class SlotWinMarkManager : Node
{
    private const int MAX_ITEM = 10, DEPTH = 650;

    private static readonly LastGroupSize LastGroup = new(25, 18, FromDigits: 10);

    private readonly List<WinAmount> list_win_mark = [];

    public SlotWinMarkManager()
    {
        Name = "winMarks";
        Order = DEPTH;
        for (var index = 0; index < MAX_ITEM; index++)
            list_win_mark.Add(Add(new WinAmount("text_coin", 36, new(260, 56)) { OutlineWidth = 0.2f, Active = false }));
    }

    /// <summary>Shows an amount at a place of the plane, unless all marks are in use.</summary>
    public void PlayWinMark(long value, Vector2 startPos)
    {
        if (list_win_mark.Find(mark => !mark.Active) is not { } mark) return;
        mark.Text = LastGroup.Write(value);
        mark.WorldPosition = startPos;
        mark.Scale = default;
        mark.Alpha = 1;
        mark.Active = true;
        mark.ScaleTo(1.2f, 0.2);
        mark.MoveYTo(mark.Y - 30, 0.2).Then(() =>
        {
            mark.ScaleTo(1.1f, 0.8).Delay(0.15);
            mark.FadeTo(0, 0.8).Delay(0.15);
            mark.MoveYTo(mark.Y + 40, 0.95).Then(() => mark.Active = false);
        });
    }
}
