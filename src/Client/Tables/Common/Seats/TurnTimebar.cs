using System.Numerics;
using Client.Ui;

namespace Client.Tables;

/// <summary>The time of a turn at a seat: full for the first half, then emptying and ticking. It runs while it is shown.</summary>
public sealed class TurnTimebar : UITimebar
{
    private const double TickEvery = 1;
    private static readonly TimeSpan time_total = TimeSpan.FromSeconds(10);

    private readonly string tick;
    private readonly float volume;
    private double time_start, time_sound;
    private TimeSpan time_span;

    /// <param name="tick">The sound of each second.</param>
    /// <param name="volume">How loud it ticks.</param>
    public TurnTimebar(Vector2 size, string tick, float volume)
        : base(new Sprite("bar-plain") { Size = size, Border = new(3, 3, 0, 0) }, new Sprite(), new Sprite("common/glow")
        {
            Size = new(20), Tint = Ramp.Jade.Tint, Additive = true,
        })
    {
        this.tick = tick;
        this.volume = volume;
        Name = "timebar";
        Active = false;
        Insert(0, new Sprite("well") { Size = size + new Vector2(3) });
    }

    /// <summary>Starts a turn that ends after some time.</summary>
    public void SetTimelimit(TimeSpan time_span)
    {
        time_start = App.Clock.AwakeTime;
        this.time_span = time_span;
        ShowTime();
    }

    protected override void OnFrame() => ShowTime();

    private void ShowTime()
    {
        var elapsed = (time_total - time_span).TotalSeconds + App.Clock.AwakeTime - time_start;
        Value = Math.Clamp((float)(2 * (1 - elapsed / time_total.TotalSeconds)), 0, 1);
        // From green over gold to red.
        spr.Tint = Value > 0.5f
            ? Color.Mix(Ramp.Gold.Mid, Ramp.Jade.Mid, Value * 2 - 1)
            : Color.Mix(Ramp.Ruby.Mid, Ramp.Gold.Mid, Value * 2);
        if (!OnStage || Value is <= 0 or >= 1 || App.Clock.RealTime - time_sound <= TickEvery) return;
        time_sound = App.Clock.RealTime;
        SoundManager.GetInstance().PlaySFXAddressable(tick, volume);
    }
}
