namespace Client.Slots;

/// <summary>Closes before a machine, lets another game begin behind it, and opens again.</summary>
public sealed class SlotCurtain : Sprite
{
    private const double Time = 0.35;

    public SlotCurtain()
        : base(Pictures.White)
    {
        (Name, Size, Order) = ("curtain", new(Stage.MaxWidth, Stage.Height), SlotMachine.PopupOrder - 1);
        (Tint, Alpha, Touchable) = (Color.Hex("#04041A"), 0, true);
    }

    /// <param name="change">Runs while nothing can be seen.</param>
    public IEnumerator<Wait> Play(Action change)
    {
        yield return Wait.For(FadeTo(1, Time).With(Ease.OutQuad));
        change();
        yield return Wait.For(FadeTo(0, Time).With(Ease.InQuad));
        Destroy();
    }
}
