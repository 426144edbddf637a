namespace Client.Ui;

/// <summary>A button that locks itself after each click and is dimmed meanwhile.</summary>
public class BtnDelay : Button
{
    private bool _isActive = true;

    public BtnDelay(string picture, string text = "")
        : base(picture, text) { }

    /// <summary>Seconds for which a click locks it.</summary>
    public float sec_delay { get; set; } = 1;

    /// <summary>How much is seen of the locked button; 1 for no change.</summary>
    public float alpha { get; set; } = 0.5f;

    public Action<bool>? OnChangeActive { get; set; }

    public bool isActive
    {
        get => _isActive;
        set
        {
            _isActive = value;
            Alpha = value ? 1 : alpha;
            OnChangeActive?.Invoke(value);
        }
    }

    /// <summary>Locks it for <see cref="sec_delay"/>.</summary>
    public void SetDelay()
    {
        isActive = false;
        After(sec_delay, () => isActive = true);
    }

    protected override void OnShow() => isActive = true;

    protected override void OnClick()
    {
        if (!_isActive) return;
        SetDelay();
        base.OnClick();
    }
}
