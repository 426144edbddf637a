using System.Numerics;
using Client.Ui;

namespace Client.Slots.Prosper88;

/// <summary>The badge of one cell: what a wild there adds to the gathered multiplier.</summary>
public sealed class SymbolMultiple : Node
{
    private readonly Label TextMultiple = new()
    {
        Name = "text_multiple", FontSize = 52, Weight = Weight.Black, Outline = Color.Hex("#36020F"), OutlineWidth = 0.14f, Y = 1,
        Size = new(70, 60), Fit = true,
    };
    private readonly Sprite FxTextGlow = new("common/rays") { Size = new(150, 150), Tint = Ramp.Gold.Mid, Additive = true, Active = false };

    public SymbolMultiple()
    {
        Order = SlotMachine.BoxOrder + 20;
        Scale = new(0.78f);
        Active = false;
        Add(DirGO).Children.Add([FxTextGlow, new Sprite(Consts_Prosper88.Art + "badge"), TextMultiple]);
        SetText(1);
    }

    /// <summary>What fades, swells and flies.</summary>
    public Node DirGO { get; } = new("bg");

    public int CurrentMulti { get; private set; }

    public void SetText(int multi)
    {
        CurrentMulti = multi;
        TextMultiple.Text = $"{multi}<size=32>x</size>";
    }

    /// <summary>Shows it at rest in its place, so strongly.</summary>
    public void Show(float alpha)
    {
        RevertDir();
        Active = true;
        DirGO.Alpha = alpha;
    }

    /// <summary>The rays of a doubled fortune.</summary>
    public void OnOffEnableAnimatorDirGO(bool isEnable)
    {
        FxTextGlow.CancelTweens();
        FxTextGlow.Active = isEnable;
        FxTextGlow.Rotation = 0;
        if (isEnable) FxTextGlow.TurnTo(360, 4).Repeat();
    }

    /// <summary>Ends its motions, and puts it back in its place and size.</summary>
    public void RevertDir()
    {
        DirGO.CancelTweens();
        DirGO.Position = Vector2.Zero;
        DirGO.Scale = Vector2.One;
        DirGO.Order = 0;
    }

    protected override void OnHide() => OnOffEnableAnimatorDirGO(false);
}
