namespace Client.Slots.Lobby;

/// <summary>The light that now and then runs over the frame of a tile; from tile to tile a little later.</summary>
public sealed class SlotmachineRoomListSpine : Figure
{
    private const double StepTime = 0.3, PauseTime = 2;

    // Each motion has a second half, after which it begins anew.
    private const string Half = "_1";

    private readonly int index;
    private readonly string first;

    public SlotmachineRoomListSpine(int index, string first)
        : base("slots/lobby/light")
    {
        (this.index, this.first) = (index, first);
        Listen(Passed, clip => After(PauseTime, () => Play(Next(clip), false)));
    }

    public static string Next(string clip) => clip.EndsWith(Half, StringComparison.Ordinal) ? clip[..^Half.Length] : clip + Half;

    protected override void OnShow()
    {
        base.OnShow();
        After(index * StepTime, () => Play(first, false));
    }
}
