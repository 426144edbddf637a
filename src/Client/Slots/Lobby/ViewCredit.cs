using Client.Lobby;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>
/// What the player can play with in the slot machines, written as they write it, and the coins that wait in his passbook.
/// </summary>
public sealed class ViewCredit : Node
{
    private const float Gap = 18, PassbookWidth = 176;

    public ViewCredit(float width)
    {
        Name = nameof(ViewCredit);
        Size = new(width, 34);
        var credit = width - PassbookWidth - Gap;
        Add(new Credit(credit) { X = (width - credit) / 2 });
        Add(new Passbook(PassbookWidth) { X = (PassbookWidth - width) / 2 });
    }

    private sealed class Credit(float width) : ViewMoney("icon/coin", width, wallet => wallet.credit, wallet => wallet.OnChangeCredit,
        write: Write)
    {
        private static string Write(long credit) => SlotStringUtil.GetLastColor(StringUtil.GetComma(credit), "#F996F5");
    }

    private sealed class Passbook : ViewMoney
    {
        public Passbook(float width)
            : base("icon/coin", width, wallet => wallet.rakeback, wallet => wallet.OnChangeRakeback) =>
            Add(new Label(LocalizingManager.GetStr("safe_passbook"))
            {
                FontSize = 14, Color = Ink.Second, Pivot = new(0, 0.5f), X = 40 - width / 2,
            });
    }
}
