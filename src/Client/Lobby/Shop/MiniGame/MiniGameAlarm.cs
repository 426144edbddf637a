namespace Client;

/// <summary>The lobby's way to the roulette; its badge is lit until the player has been there today.</summary>
public sealed class BtnMiniGame : BtnLobbyAlertBase
{
    public BtnMiniGame()
        : base("", () => PlayerPrefsManager.GetString(PlayerPrefsType.MINIGAME_ALARM) != RouletteManager.DayMark(App.Current.Clock.Now)) => Clicked = RouletteManager.Enter;

    protected override void OnShow()
    {
        base.OnShow();
        var now = App.Clock.Now;
        After((now.Date.AddDays(1) - now).TotalSeconds, Display);
    }
}
