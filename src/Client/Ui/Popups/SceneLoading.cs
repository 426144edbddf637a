namespace Client.Ui;

/// <summary>A look of the cover over a way from one place to another, see <see cref="ScenePopupManager.Cover{TLook}(Ending)"/>.</summary>
public abstract class SceneLoading : PopupBase
{
    protected SceneLoading()
        : base(darkens: false)
    {
        Grows = false;
        Body.Add(new Night { Touchable = true });
    }

    /// <summary>Shows what lies behind, then runs the action.</summary>
    public abstract void FadeIn(Action onEnd);

    protected override void OnBack() => ScenePopupManager.GetInstance().BackAsked.Raise();

    protected override void OnShow()
    {
        base.OnShow();
        Body.CancelTweens();
        Body.Alpha = 1;
    }
}
