/*
 * A button that opens PopEmoti and is dimmed while emoticons are switched off or not offered at
 * the seat. EmotiPopup calls StartDelay after an emoticon is chosen; the signal dims the button,
 * and a timer then lets Display judge afresh.
 */
using Client.Ui;

namespace Client.Tables;

/// <summary>Opens the choice of emoticons. After each one it rests for a second.</summary>
public sealed class BtnEmoti : SoundButton
{
    private const double Delay = 1;

    private bool isActive;

    public BtnEmoti()
        : base("icon/emoticon")
    {
        Name = "btn_emoti";
        Size = new(50, 50);
        TakesSecondPress = false;
        Listen(PlayerSettingData.GetInstance().OnChangeEmoticon, Display);
        Listen(App.Service<OwnSeats>().OnChange, Display);
        Listen(OnDelay, () =>
        {
            Show(false);
            // Display asks the setting and the seat again, so the button stays dim if either has
            // changed during the rest.
            After(Delay, Display);
        });
    }

    private static Signal OnDelay => App.Current.SignalOf<BtnEmoti>();

    /// <summary>Something was said.</summary>
    public static void StartDelay() => OnDelay.Raise();

    protected override void OnShow()
    {
        base.OnShow();
        Display();
    }

    protected override void OnClick()
    {
        // Watching does not dim the button, so it is asked about here, at the press.
        if (!isActive || OwnSeat.Current.Watches) return;
        base.OnClick();
        PopEmoti.Create();
    }

    private void Display() => Show(PlayerSettingData.GetInstance().isEnableEmoti && OwnSeat.Current.Offered);

    private void Show(bool active)
    {
        isActive = active;
        Alpha = active ? 1 : 0.5f;
    }
}
