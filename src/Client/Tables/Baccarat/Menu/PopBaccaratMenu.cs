using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The table's menu at the right edge. A command ends it at once, a press elsewhere slides it out.</summary>
[Popup("pop_baccaratMenu")]
public sealed class PopBaccaratMenu : SlidingPopup
{
    public const float x_MOVE = 600, X_INIT = -8;

    public PopBaccaratMenu()
        : base(new Anchor(1, 0), new(x_MOVE, 0), new(X_INIT, 0))
    {
        var menu = go.Add(new BCR_UIMenu(Close, OnQuickClose));
        menu.X = -menu.Width / 2;
        CloseAtPressElsewhere(Close, menu.Unfolds);
    }

    public static Signal OnClose => App.Current.SignalOf<PopBaccaratMenu>();

    public static void Create() => PopupManager.GetInstance().Open<PopBaccaratMenu>();

    public void OnQuickClose() => Active = false;

    protected override void OnHide()
    {
        base.OnHide();
        OnClose.Raise();
    }
}
