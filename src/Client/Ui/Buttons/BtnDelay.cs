namespace Client.Ui;

/// <summary>A button that is dimmed while its last click locks it.</summary>
public class BtnDelay : Button
{
    public BtnDelay(string picture, string text = "")
        : base(picture, text) => sec_delay = 1;

    /// <summary>Seconds for which a click locks it.</summary>
    public float sec_delay { get => Guard; set => Guard = value; }

    /// <summary>How much is seen of the locked button; 1 for no change.</summary>
    public float alpha { get; set; } = 0.5f;

    public Action<bool>? OnChangeActive { get; set; }

    public bool isActive { get => !Locked; set => Locked = !value; }

    /// <summary>Locks it for <see cref="sec_delay"/>.</summary>
    public void SetDelay() => Lock();

    protected override void OnShow() => isActive = true;

    protected override void OnLocked()
    {
        Alpha = isActive ? 1 : alpha;
        OnChangeActive?.Invoke(isActive);
    }
}
