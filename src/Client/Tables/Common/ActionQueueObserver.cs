using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>
/// Watches a table's queue of steps. When it stands still, the fault goes to the log and the player is offered a new start.
/// </summary>
public sealed class ActionQueueObserver : Node
{
    /// <summary>Seconds for which waiting steps may stand still.</summary>
    public const double MAX_SEC = 15;

    public const int MAX_HISTORY_SIZE = 25;

    private readonly StepQueue target;
    private readonly Queue<string> queue_log = new();

    public ActionQueueObserver(StepQueue target)
    {
        this.target = target;
        target.Watchdog = MAX_SEC;
        Listen(target.Added, step => AddLog("Add", step));
        Listen(target.Taken, step => AddLog("Next", step));
        Listen(target.Clearing, queue_log.Clear);
        Listen(target.Stuck, LogReport);
        Listen(WebServerManager.GetInstance().OnWebServerClose, () => AddLog("Close"));
        Listen(App.Paused, () => AddLog("Pause"));
        Listen(App.Resumed, _ => AddLog("Resume"));
    }

    /// <summary>What was queued and run lately, oldest first.</summary>
    public string History => string.Join("→", queue_log).Replace(" ", "").Replace("Void", "");

    private void AddLog(string word, Step step) => AddLog($"{word}({target.Count}){step.Label}");

    private void AddLog(string line)
    {
        queue_log.Enqueue(line);
        while (queue_log.Count > MAX_HISTORY_SIZE) queue_log.Dequeue();
    }

    private void LogReport()
    {
        var table = GameServerData.GetInstance();
        VelmorPublicLog.GetInstance().SendPublicLog("QueueError", new()
        {
            ["Count"] = Text(target.Count),
            ["game_id"] = table.game_id,
            ["game_type"] = table.game_type.ToString(),
            ["game_step"] = Text(table.game_step),
            ["bettingRound"] = Text(table.bettingRound),
            ["History"] = History,
        });
        Destroy();
        PopCommon.Create(LocalizingManager.GetStr("pop_queue_error_title"), LocalizingManager.GetStr("pop_queue_msg"),
            LocalizingManager.GetStr("ok")).OnPopupClose += WebServerManager.GetInstance().Restart;
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
