namespace Client.Slots.Poseidon;

/// <summary>The column of rising water on the reel whose mega wild is awaited.</summary>
public sealed class WildBack : Figure
{
    private const int InitsortingOrder = 120;

    private readonly float first, second;

    /// <param name="first">The place of the first reel that can bring one.</param>
    /// <param name="second">That of the other.</param>
    public WildBack(float first, float second)
        : base("slots/Poseidon/wild-back")
    {
        this.first = first;
        this.second = second;
        Name = nameof(WildBack);
        Order = InitsortingOrder;
        PlaysWhenShown = "idle";
        Active = false;
        X = first;
    }

    /// <summary>Goes at once, back to its first place.</summary>
    public void Hide()
    {
        CancelTweens();
        Active = false;
        X = first;
    }

    public Tween Fade(bool isActive, float time)
    {
        CancelTweens();
        if (!Active)
        {
            Alpha = 0;
            Active = isActive;
        }
        return FadeTo(isActive ? 1 : 0, time);
    }

    /// <summary>Fades out, and in again at its second place.</summary>
    public void MoveWildExpand(float time, Action moved, Action OnFinished) => Fade(false, time).Then(() =>
    {
        X = second;
        Active = true;
        moved();
        FadeTo(1, time).Then(OnFinished);
    });
}
