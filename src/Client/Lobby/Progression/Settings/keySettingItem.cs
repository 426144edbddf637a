using Client.Tables;

namespace Client.Lobby.Progression;

/// <summary>One place in the order of the betting buttons; it looks like the button at the table.</summary>
public sealed class keySettingItem : Node
{
    private readonly Sprite spr_bg = new() { Name = "spr_bg" };
    private readonly Sprite objSelected = new("input:focus") { Name = "selected", Active = false };
    private readonly Label tf = new() { Name = "tf", FontSize = 28, Weight = Weight.Black };
    private bool _isSelected, _isActive;

    public keySettingItem(System.Numerics.Vector2 size)
    {
        Size = size;
        Touchable = true;
        spr_bg.Size = size;
        objSelected.Size = size + new System.Numerics.Vector2(8);
        Children.Add([objSelected, spr_bg, tf]);
    }

    /// <summary>The bet that it shows.</summary>
    public BettingType type { get; private set; }

    /// <summary>It is the one to be moved.</summary>
    public bool IsSelected { get => _isSelected; set => Draw(value, _isActive); }

    /// <summary>The chosen one can change places with it.</summary>
    public bool IsActive { get => _isActive; set => Draw(_isSelected, value); }

    public void SetData(BettingType type)
    {
        this.type = type;
        var look = BetLook.Of(type);
        tf.Text = look.Name;
        tf.Gradient = look.Gradient;
        spr_bg.Picture = "bet:" + look.Key;
    }

    protected override void OnShow() => Draw(false, false);

    private void Draw(bool selected, bool active)
    {
        _isSelected = selected;
        _isActive = active;
        spr_bg.Alpha = selected ? 0.4f : 1;
        objSelected.Active = active;
    }
}
