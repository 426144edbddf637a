namespace Client.Ui;

/// <summary>Covers the ways to the tables and back from all games.</summary>
[Popup(Consts.POP_INGAMELOADING)]
public sealed class PopInGameLoading : SceneLoading
{
    private const double FadeTime = 0.3;

    public PopInGameLoading() => Body.Add(new WaitingFlower());

    public override void FadeIn(Action onEnd) => Body.FadeTo(0, FadeTime).With(Ease.OutQuad).Then(onEnd);
}
