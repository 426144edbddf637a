/*
 * Shows a coloured burst with flying shards wherever a symbol wins. ShowEffect takes an idle pair
 * of flash and emitter from the pool, or has CreateSymbol add one, then places, plays and tints
 * it. The flash itself sets off its shards through its event, and the pool only grows.
 */
using System.Numerics;

namespace Client.Slots.Cascade;

/// <summary>The bursts of winning symbols, each in its symbol's colour. They are made as needed and used again.</summary>
public sealed class SlotEffectManager : Node
{
    private const int DEPTH = 400, Shards = 9, AtFirst = 16;

    private readonly CascadeSlot slot;
    private readonly List<(Flash Flash, Emitter Shards)> pool = [];

    public SlotEffectManager(CascadeSlot slot)
    {
        this.slot = slot;
        Name = "effects";
        Order = DEPTH;
        for (var index = 0; index < AtFirst; index++) CreateSymbol();
    }

    /// <summary>Plays the burst of a symbol at a place of the plane.</summary>
    public void ShowEffect(int symbolId, Vector2 pos)
    {
        // Shards live up to 0.7 seconds and may outlast their flash; a pair taken too early would
        // carry them off to another symbol's place and colour.
        var idle = pool.FindIndex(effect => !effect.Flash.Active && effect.Shards.Alive == 0);
        var (flash, shards) = idle < 0 ? CreateSymbol() : pool[idle];
        flash.WorldPosition = shards.WorldPosition = pos;
        flash.Replay();
        flash.Layer("colour")!.Tint = shards.Tint = slot.ColourOf(symbolId);
    }

    protected override void OnCreate() => App.Pictures.Prepare(slot.Art("shard"));

    private (Flash, Emitter) CreateSymbol()
    {
        var flash = Add(new Flash(slot.Art("burst")));
        var shards = Add(new Emitter(slot.Art("shard"))
        {
            Order = 1, Area = new(50), Life = (0.4f, 0.7f), Speed = (90, 300), Direction = (-20, 200), Gravity = new(0, -900),
            StartScale = (0.45f, 1), StartTurn = (0, 360), Spin = (-420, 420), ScaleOverLife = Curve.Lines((0.55f, 1), (1, 0)),
        });
        // The event's key is ignored, so each event in the flash's clip throws nine more shards.
        ListenAlways(flash.Happened, _ => shards.Burst(Shards));
        pool.Add((flash, shards));
        return pool[^1];
    }
}
