namespace Client.Ui;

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
        Clicked = () =>
        {
            if (isEnable) OnClick?.Invoke(this);
        };
    }

    public Node btn_on { get; }

    public Node btn_off { get; }

    /// <summary>Runs when the player clicks while it is enabled.</summary>
    public new Action<Node>? OnClick { get; set; }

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

    /// <summary>Switches it off.</summary>
    public void Init() => IsEnable = false;

    private void Display()
    {
        btn_on.Active = isEnable;
        btn_off.Active = !isEnable;
    }
}
