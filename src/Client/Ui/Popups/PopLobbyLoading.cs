namespace Client.Ui;

/// <summary>Covers the way from a table to the lobby, in the looks of <see cref="PopInGameLoading"/>.</summary>
public sealed class PopLobbyLoading : Node, ISceneLoading
{
    private const double FadeTime = 0.3;

    public PopLobbyLoading() => Children.Add([new Night { Touchable = true }, new WaitingFlower()]);

    public void FadeIn(Action onEnd)
    {
        App.Pictures.Hurry = false;
        FadeTo(0, FadeTime).With(Ease.OutQuad).Then(onEnd);
    }

    protected override void OnShow() => App.Pictures.Hurry = true;

    protected override void OnHide() => App.Pictures.Hurry = false;
}
