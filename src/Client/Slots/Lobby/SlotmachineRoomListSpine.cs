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
        this.index = index;
        this.first = first;
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Whoever uncovers the page waits only for what is seen at first.
        this.Prepare();
        Run(Shine());
    }

    private IEnumerator<Wait> Shine()
    {
        var second = first + Half;
        yield return Wait.Seconds(index * StepTime);
        for (var clip = first; ; clip = clip == first ? second : first)
        {
            Play(clip, false);
            yield return Wait.Seconds(Length(clip) + PauseTime);
        }
    }
}
