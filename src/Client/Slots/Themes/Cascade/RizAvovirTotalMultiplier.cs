using System.Numerics;

namespace Client.Slots.Cascade;

/// <summary>The multiplier that grows through a run of free spins. The more that arrive in one spin, the higher it burns.</summary>
public sealed class RizAvovirTotalMultiplier : Node
{
    private const int Steps = 4;
    private const float Speed = 8, TextY = -8;

    private readonly CascadeSlot slot;
    private readonly Figure[] list_effect_canvasgroup;
    private readonly MultiplierText text_total_multi = new(42) { Name = "text_bet", Y = TextY, Size = new(130, 56), Fit = true };
    private readonly Flash effect_end;
    private int multi_step;

    public RizAvovirTotalMultiplier(CascadeSlot slot)
    {
        this.slot = slot;
        Name = nameof(RizAvovirTotalMultiplier);
        list_effect_canvasgroup = [.. Enumerable.Range(0, Steps)
            .Select(step => Add(new Figure(slot.Art($"total-{step}")) { PlaysWhenShown = "idle", Active = false }))];
        Add(new Sprite(slot.Art("total")));
        effect_end = Add(new Flash(slot.Art("strike")) { Y = TextY });
        Add(text_total_multi);
    }

    public int GetTotalMulti { get; private set; }

    /// <summary>Where multipliers fly to, and the total flies from.</summary>
    public Vector2 GetWinCoinPos => text_total_multi.WorldPosition;

    /// <summary>Adds a multiplier that has arrived, or the total with which the player comes back.</summary>
    public void SetTotalWildMulti(int multi, bool isStart)
    {
        if (multi < 1 && isStart) return;
        GetTotalMulti += multi;
        text_total_multi.Text = $"x{GetTotalMulti}";
        effect_end.Replay();
        if (multi_step < Steps)
        {
            if (multi_step > 1) list_effect_canvasgroup[multi_step - 1].Active = false;
            Light(list_effect_canvasgroup[multi_step++], true);
        }
        MultiplierText.Punch(text_total_multi, 1.4f, 0.05).Then(() => slot.Sounds.PlaySFX("EffectTotalMultiplierSaving"));
    }

    /// <summary>Sends a copy of the total to a place of the plane; ends on its arrival. The total itself stays.</summary>
    public Tween TotalWildMultiAction(FlyingMultiplier flying, Vector2 destPos)
    {
        slot.Sounds.PlaySFX("EffectRoundBoxMultiplierResult");
        multi_step = Math.Min(multi_step, 1);
        return flying.PlayWildMultiEffect(text_total_multi.Text, GetWinCoinPos, destPos, Speed, 0.8f, rises: false).Then(HideEffect);
    }

    protected override void OnHide()
    {
        text_total_multi.CancelTweens();
        GetTotalMulti = 0;
        multi_step = 0;
        text_total_multi.Text = "";
        text_total_multi.Scale = Vector2.One;
        foreach (var step in list_effect_canvasgroup) Light(step, false);
    }

    private void HideEffect()
    {
        foreach (var step in list_effect_canvasgroup.Skip(1)) step.FadeTo(0, 0.5).Then(() => step.Active = false);
    }

    private static void Light(Figure step, bool lit)
    {
        step.CancelTweens();
        step.Alpha = 1;
        step.Active = lit;
    }
}
