/*
 * Schedules the reminder when the game is paused or quits and cancels it on resume, so it waits
 * only while the player is away. NotificationCenter holds the entry and shows it when due. Until
 * Init has run, nothing is scheduled or cancelled.
 */
using Client.Lobby.Shop;

namespace Client.Account;

/// <summary>Reminds a player who is away that the lobby's lottery ticket is there again, as far as he has allowed that.</summary>
public sealed class LocalNotificationManager : cSingletonObject<LocalNotificationManager>
{
    private const string Channel = "lotteryticket", Icon = "art/icon/ticket.svg";
    private const int NightBegins = 21, NightEnds = 8;

    private bool isInit;

    public LocalNotificationManager()
    {
        Listen(App.Paused, FreeChanceRefresh);
        Listen(App.Resumed, _ => CancelAllNotifications());
        Listen(App.Quitting, FreeChanceRefresh);
    }

    private static NotificationCenter Center => NotificationCenter.GetInstance();

    public void Init()
    {
        // Listens once however often Init is called. The signal comes only while the game is in
        // front, where the notice is taken back at once.
        if (!isInit) ListenAlways(Center.OnNotificationReceived, CancelAllNotifications);
        isInit = true;
    }

    public void CancelAllNotifications()
    {
        if (isInit) Center.CancelAll();
    }

    public void FreeChanceRefresh()
    {
        if (!isInit) return;
        var opens = AdvertisingManager.GetInstance().DateTime_OpenLobbyLottery;
        var settings = PlayerSettingData.GetInstance();
        // A ticket due at 21:00 or 7:59 is dropped, not postponed; one due at 8:00 passes.
        if (!settings.IsAllowNightPush && opens.Hour is >= NightBegins or < NightEnds) return;
        if (!settings.IsAllowPush || opens <= App.Clock.Now) return;
        // Id 0 replaces the earlier entry, so a pause followed by quitting leaves one reminder.
        Schedule(0, opens, LocalizingManager.GetStr("push_title_lotteryticket"), LocalizingManager.GetStr("push_message_lotteryticket"));
    }

    /// <summary>Schedules a notification for a developer to look at.</summary>
    public void Test()
    {
        if (isInit) Schedule(1, App.Clock.Now.AddSeconds(10), "Test Title", "Test Text");
    }

    private void Schedule(int id, DateTime due, string title, string text) =>
        Center.Schedule(id, due, new(LocalizingManager.GetStr("game_name"), title, text, Channel, App.Content.Find(Icon) ?? ""));
}
