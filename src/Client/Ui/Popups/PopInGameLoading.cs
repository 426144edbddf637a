namespace Client.Ui;

/// <summary>Covers the screen while a table is entered or left.</summary>
[Popup(Consts.POP_INGAMELOADING)]
public sealed class PopInGameLoading : PopupBase
{
    private const double FadeTime = 0.3;

    public PopInGameLoading()
        : base(darkens: false)
    {
        Grows = false;
        Body.Add(new Night { Touchable = true });
        Body.Add(new WaitingFlower());
    }

    /// <summary>Lets go of the screen softly, once all behind it can be seen whole.</summary>
    public void FadeAway() => Run(Uncover());

    protected override void OnBack() { }

    protected override void OnShow()
    {
        base.OnShow();
        Body.CancelTweens();
        Body.Alpha = 1;
        // Pictures may hold a frame up only while nobody sees it.
        App.Pictures.Hurry = true;
    }

    protected override void OnHide()
    {
        base.OnHide();
        App.Pictures.Hurry = false;
    }

    private IEnumerator<Wait> Uncover()
    {
        yield return Wait.For(App.Stage.UntilWhole());
        App.Pictures.Hurry = false;
        Body.FadeTo(0, FadeTime).With(Ease.OutQuad).Then(Close);
    }
}
