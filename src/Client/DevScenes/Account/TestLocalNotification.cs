using Client.Account;

namespace Client.DevScenes.Account;

/// <summary>Has the desktop show a notification. What the player has allowed stays as it is.</summary>
public sealed class TestLocalNotification : ServiceScene
{
    protected override IEnumerable<DevRow> Rows() =>
        [new("btn_test", "In ten seconds", () =>
            Do("Minimise the window: in front it is taken back at once.", LocalNotificationManager.GetInstance().Test))];

    protected override void OnShow() => LocalNotificationManager.GetInstance().Init();
}
