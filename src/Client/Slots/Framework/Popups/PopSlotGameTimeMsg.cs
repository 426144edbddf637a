using Client.Ui;

namespace Client.Slots;

/// <summary>The reminder of the time played, in the words of the machines. The back key passes it by.</summary>
public sealed class PopSlotGameTimeMsg : PopGameTimeMsg
{
    private static readonly string[] Lines = SlotTextData.game_time_msg.Split('\n', 2);

    public PopSlotGameTimeMsg() => useBackButton = false;

    protected override string Title => SlotTextData.game_time_title;

    protected override string Advice => Lines[1];

    protected override string Played(int hour) => string.Format(null, Lines[0], hour);
}
