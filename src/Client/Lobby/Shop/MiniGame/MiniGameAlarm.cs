namespace Client.Lobby.Shop;

/// <summary>A button whose badge is lit until the player has been at the roulette today.</summary>
public sealed class MiniGameAlarm : BtnLobbyAlertBase
{
    public override void Display() =>
        objAlert.Active = PlayerPrefsManager.GetString(PlayerPrefsType.MINIGAME_ALARM) != RouletteManager.DayMark(App.Clock.Now);

    protected override void OnShow()
    {
        base.OnShow();
        var midnight = App.Clock.Now.Date.AddDays(1);
        When(() => App.Clock.Now >= midnight, Display);
    }
}
