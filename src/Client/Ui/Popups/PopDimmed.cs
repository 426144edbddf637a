namespace Client.Ui;

/// <summary>Keeps the player from pressing while a request runs.</summary>
[Popup("pop_dimmed")]
public sealed class PopDimmed : PopupBase
{
    public PopDimmed()
        : base(darkens: false)
    {
        useBackButton = false;
        Grows = false;
        Body.Add(new WaitingVeil(0.35));
    }

    protected internal override bool Covers => true;
}
