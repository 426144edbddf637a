using System.Numerics;
using static Client.Slots.Zovo.Consts_VevudOdorIzo;

namespace Client.Slots.Zovo;

/// <summary>
/// A symbol painted on a drum: it bends with it, and can light up its cell. Wilds move from their landing until they leave.
/// </summary>
public sealed class Symbol_Wild : Symbol
{
    /// <summary>The drum's radius. Its rows above and below the middle then lie nearly where those of a flat strip would.</summary>
    private const float Radius = 260;

    private readonly Sprite effect_win, bare;

    public Symbol_Wild(SlotMachine machine, int symbolId)
        : base(machine, symbolId)
    {
        string Art(string name) => $"slots/{machine.Entry.Theme}/{name}";
        effect_win = new(Art("lit")) { Name = "effect_win", Active = false };
        Body.Insert(0, effect_win);
        bare = Body.Add(new Sprite(Art("blank")) { Active = symbolId == SYMBOL_BLANK });
    }

    /// <summary>Lights the cell and lets the symbol celebrate.</summary>
    public void WinEffectActive(bool active)
    {
        if (effect_win.Active == active) return;
        effect_win.Active = active;
        if (active) SetAnimation(Consts_Common.MOTION_WIN, true);
        else if (((SlotResultManager_Wild)Result).IsWild(symbol_id)) WildAnimation();
        else Figure?.Stop();
    }

    /// <summary>A wild shows what it is.</summary>
    public void WildAnimation() => SetAnimation(Consts_Common.MOTION_WAITING, true);

    /// <summary>Shows the symbol as a blank, where two of them would touch.</summary>
    public void HideSymbol() => Hidden = bare.Active = true;

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        effect_win.Active = Hidden = false;
        bare.Active = symbol_id == SYMBOL_BLANK;
    }

    protected override void OnLateFrame()
    {
        float flat = Parent!.Y + Y - CellSize.Y / 2, middle = -Machine.ClientData.Base.WindowHeight / 2;
        var angle = Math.Clamp((flat - middle) / Radius, -MathF.PI / 2, MathF.PI / 2);
        Body.Y = middle + Radius * MathF.Sin(angle) - Parent.Y - Y;
        Body.Scale = new(1, MathF.Cos(angle));
        bare.Alpha = Rushing ? 0.35f : 1;
    }
}
