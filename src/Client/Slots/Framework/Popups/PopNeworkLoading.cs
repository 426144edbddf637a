namespace Client.Slots;

/// <summary>Covers the machine while a theme waits for the server. The back key does nothing meanwhile.</summary>
public sealed class PopNeworkLoading : PopSlotBase
{
    private readonly Sprite img_loading = new("common/flower-gold") { Name = "Image", Size = new(72, 72) };

    public PopNeworkLoading(SlotMachine machine)
        : base(machine) => Body.Add(img_loading);

    protected override void OnShow()
    {
        base.OnShow();
        img_loading.Rotation = 0;
        img_loading.TurnTo(-360, 3).Repeat();
    }

    protected override void OnHide()
    {
        base.OnHide();
        img_loading.CancelTweens();
    }
}
