namespace Client.Ui;

/// <summary>Counts the time played and reminds the player of it every hour.</summary>
public sealed class GameTimeMsgManager : cSingletonObject<GameTimeMsgManager>
{
    private int hour;
    private int minute;

    /// <summary>Raised every full hour with the hours played.</summary>
    public Signal<int> OnOpen { get; } = new();

    public int GetHour() => hour;

    /// <summary>The minutes played.</summary>
    public int GetPlaytime() => hour * 60 + minute;

    /// <summary>Counts one more hour and tells the player.</summary>
    public void Open()
    {
        hour++;
        OnOpen.Raise(hour);
        PopupManager.GetInstance().Open<PopGameTimeMsg>();
    }

    protected override void OnShow()
    {
        Listen(GameSceneManager.GetInstance().OnSChangeceneName, () => PopupManager.GetInstance().Close<PopGameTimeMsg>());
        Run(Count());
    }

    private IEnumerator<Wait> Count()
    {
        while (true)
        {
            yield return Wait.RealSeconds(60);
            if (++minute < 60) continue;
            minute = 0;
            Open();
        }
    }
}
