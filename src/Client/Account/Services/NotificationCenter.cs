namespace Client.Account;

/// <summary>
/// Hands notifications to the desktop when their time has come. One that falls due while the game is closed is never shown.
/// </summary>
public sealed class NotificationCenter : cSingletonObject<NotificationCenter>
{
    private readonly List<(int Id, DateTime Due, Notice Notice)> scheduled = [];
    private bool away;

    public NotificationCenter()
    {
        Listen(App.Paused, () => away = true);
        Listen(App.Resumed, _ => away = false);
    }

    /// <summary>Raised when one has arrived while the game is in front.</summary>
    public Signal OnNotificationReceived { get; } = new();

    /// <summary>Takes the place of one with the same id.</summary>
    public void Schedule(int id, DateTime due, Notice notice)
    {
        scheduled.RemoveAll(entry => entry.Id == id);
        scheduled.Add((id, due, notice));
    }

    /// <summary>Drops those that wait, and takes back those that are shown.</summary>
    public void CancelAll()
    {
        scheduled.Clear();
        App.Platform.WithdrawNotices();
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < scheduled.Count; i++)
        {
            if (scheduled[i].Due > App.Clock.Now) continue;
            App.Platform.Notify(scheduled[i].Notice);
            scheduled.RemoveAt(i--);
            if (!away) OnNotificationReceived.Raise();
        }
    }
}
