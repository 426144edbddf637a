/*
 * Shows a toggle's state by its well, an inner light and the weight and colour of its text, all
 * set together in OnChanged.
 */
using System.Numerics;

namespace Client.Ui;

/// <summary>One choice of several in a popup: its well lights up while it is on.</summary>
public sealed class ChoiceToggle : Toggle
{
    private readonly Sprite light;

    public ChoiceToggle(string text, Vector2 size)
        : base("input", text)
    {
        Size = size;
        Insert(1, light = new Sprite("button:navy") { Size = size - new Vector2(8), Active = false });
        Label.FontSize = 17;
        Label.Fit = true;
        Label.Size = size - new Vector2(20, 18);
        // Only a change by the player clicks; one made by code stays silent.
        ChangedByPlayer = _ => SoundManager.GetInstance().PlaySFX("Sys_Mouse_Click");
        // Gives the starting look, and must come after the Insert because OnChanged uses the
        // light.
        OnChanged();
    }

    protected override void OnChanged()
    {
        light.Active = On;
        Face.Picture = On ? "input:focus" : "input";
        (Label.Weight, Label.Color) = On ? (Weight.ExtraBold, Color.White) : (Weight.SemiBold, Ink.Second);
    }
}
