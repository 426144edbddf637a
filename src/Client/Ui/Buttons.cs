namespace Client;

/// <summary>A button with two looks: the child "on" is seen while it works, "off" while it does not.</summary>
public class BtnEnable : Node
{
    private bool isEnable = true;

    public BtnEnable(Node on, Node off)
    {
        btn_on = on;
        btn_off = off;
        on.Name = "on";
        off.Name = "off";
        Size = on.Size;
        Touchable = true;
        Add(on);
        Add(off);
        Display();
    }

    public Node btn_on { get; }

    public Node btn_off { get; }

    /// <summary>Runs when the player clicks while it is enabled.</summary>
    public Action? OnClicked { get; set; }

    public bool IsEnable
    {
        get => isEnable;
        set
        {
            isEnable = value;
            Display();
        }
    }

    /// <summary>It can be touched at all.</summary>
    public bool IsColliderEnable { get => Touchable; set => Touchable = value; }

    private void Display()
    {
        btn_on.Active = isEnable;
        btn_off.Active = !isEnable;
    }

    protected override void OnClick()
    {
        if (isEnable) OnClicked?.Invoke();
    }
}

/// <summary>A button that locks itself after each click and is dimmed meanwhile.</summary>
public class BtnDelay : Button
{
    private bool _isActive = true;

    public BtnDelay(string picture, string text = "")
        : base(picture, text) { }

    /// <summary>Seconds for which a click locks it.</summary>
    public float sec_delay { get; set; } = 1;

    /// <summary>How much is seen of the locked button; 1 for no change.</summary>
    public float alpha { get; set; } = 1;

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
