using System.Numerics;

namespace Client.Slots.Zovo;

/// <summary>A symbol that can light up its cell. Wilds move from their landing until they leave.</summary>
public sealed class Symbol_Wild : Symbol
{
    private readonly Sprite effect_win;

    public Symbol_Wild(SlotMachine machine, int symbolId)
        : base(machine, symbolId)
    {
        // Blanks lie above and below it, so it and its light may be higher than its cell.
        effect_win = new("slots/common/win-frame")
        {
            Name = "effect_win", Border = 30, Size = CellSize + new Vector2(24, 62), Active = false,
        };
        Body.Insert(0, effect_win);
    }

    /// <summary>Lights the cell and lets the symbol celebrate.</summary>
    public void WinEffectActive(bool active)
    {
        if (effect_win.Active == active) return;
        effect_win.Active = active;
        if (active) SetAnimation(Consts_Common.MOTION_WIN, true);
        else Figure?.Stop();
    }

    /// <summary>A wild shows what it is.</summary>
    public void WildAnimation() => SetAnimation(Consts_Common.MOTION_WAITING, true);

    /// <summary>Shows the symbol as a blank, where two of them would touch.</summary>
    public void HideSymbol() => Hidden = true;

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        effect_win.Active = Hidden = false;
    }
}
