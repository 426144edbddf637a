/*
 * Turns one number, the nearness to the middle of the row, into the size, glow and shade of a
 * costume's cell. SetNearness applies it and remembers it, while SlotCostume.Display sets
 * IsComplete and IsWorn from the records. The two come independently, so the glitter of a reached
 * goal is worked out in both places from the same two conditions.
 */
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>What makes a costume's cell grow and shine as it comes to the middle of its row.</summary>
public sealed class FishEyeScrollView : Node
{
    /// <summary>
    /// From a nearness of 0.9 on, a cell counts as the middle one.
    /// </summary>
    private const float downScale = 0.82f, upScale = 1, Middle = 0.9f;

    private static readonly Color _selectTextLowColor = new(0.3f, 0.36f, 0.494f);

    private readonly Sprite spr_select = new("glow:pink") { Name = "sprSelect", Size = SlotCostume.Card };
    private readonly Sprite spr_noSelect = new("plate-dark") { Name = "sprNoSelect", Size = SlotCostume.Card, Order = 1 };
    private readonly Sprite selectCostume = new("plate-dark") { Name = "Select", Size = new(84, 24), Y = -48, Order = 1 };
    private readonly Label tf_selectGirl = new(LocalizingManager.GetStr("selectGirl")) { Name = "tf", FontSize = 14, X = 9 };
    private readonly Emitter effectComplete = Sparkles.Glitter(SlotCostume.Card, 12);
    private readonly ButtonSheen effectselect = new(SlotCostume.Card) { Name = "Fx_Date_Chr_Panel_mask", Order = 1 };
    private float nearness;

    public FishEyeScrollView()
    {
        effectComplete.Name = "Fx_Date_Chr_BG_Complete_01";
        effectComplete.Order = 1;
        tf_selectGirl.Weight = Weight.ExtraBold;
        spr_noSelect.Tint = Color.White.WithAlpha(0.4f);
        selectCostume.Children.Add([new Sprite("icon/heart") { Size = new(16, 16), X = -27 }, tf_selectGirl]);
        Children.Add([spr_select, spr_noSelect, selectCostume, effectComplete, effectselect]);
    }

    /// <summary>The goal of its date is reached.</summary>
    public bool IsComplete
    {
        get;
        set
        {
            field = value;
            // The records can change while the row stands still, so the remembered nearness
            // decides here. Before the first SetNearness it is 0 and the glitter stays off.
            effectComplete.Active = value && nearness >= Middle;
        }
    }

    /// <summary>The player's partner wears it.</summary>
    public bool IsWorn { get => selectCostume.Active; set => selectCostume.Active = value; }

    /// <summary>Tells how near its cell is to the middle: 1 there, 0 a whole place away.</summary>
    public void SetNearness(float share)
    {
        nearness = share;
        // Scales the whole cell, not just this node, so it must already have been added to one. A
        // share of 0.5 gives 0.82 + 0.5 * 0.18 = 0.91.
        Parent!.Scale = new(downScale + share * (upScale - downScale));
        spr_select.Alpha = share;
        // The shade is 0.8 at a whole place away, 0.3 halfway, and gone from a share of 0.8 on.
        // Max keeps it from turning negative nearer the middle.
        spr_noSelect.Alpha = Math.Max(0, 0.8f - share);
        tf_selectGirl.Color = Color.Mix(_selectTextLowColor, Color.White, share);
        effectselect.Active = share >= Middle;
        // Must agree with the setter of IsComplete, or the glitter would depend on which of the
        // two ran last.
        effectComplete.Active = IsComplete && share >= Middle;
    }
}
