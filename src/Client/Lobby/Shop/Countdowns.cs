namespace Client.Lobby.Shop;

public static class Countdowns
{
    /// <summary>Shows the time that is left, at once and then every second, until none is.</summary>
    /// <param name="over">Runs then.</param>
    public static Routine CountDown(this Node owner, Func<TimeSpan> left, Action<TimeSpan> show, Action? over = null)
    {
        return owner.Run(Steps());

        IEnumerator<Wait> Steps()
        {
            while (left() is { Ticks: > 0 } span)
            {
                show(span);
                yield return Wait.Seconds(1);
            }
            over?.Invoke();
        }
    }
}
