/*
 * Gives each reel a plain ground, a wild ground, a shadow and spark emitters, and switches them as
 * a spin runs. The constructor makes them reel by reel, so one index finds the same reel in each
 * list. GetFakeSpinState starts a spin through Begin, Await moves light and shadow as reels stop,
 * and the win methods then turn the effects on. ResetReelMachine puts the effects out again; the
 * frame, the spotlight and the night are left to the machine's scenery.
 */
using System.Numerics;

namespace Client.Slots.Zovo;

/// <summary>The three reels with their coloured grounds and the lights of wilds and wins.</summary>
public sealed class ReelMachine_Wild : ReelMachine_Base
{
    private const double FadeTime = 0.3;
    /// <summary>
    /// Tint of the plain grounds from construction until ResetReelBg makes them white, and again
    /// under a win.
    /// </summary>
    private static readonly Color Calm = Color.Hex("#D2D2D2");

    private readonly ZovoSlot machine;
    private readonly List<Sprite> list_reel_common_bg = [], list_reel_wild_bg = [], shadows = [];
    private readonly List<Node> list_reel_wild_fx = [], list_reel_commonwin_fx = [], list_reel_bigwin_fx = [];
    /// <summary>
    /// Reels whose wild ground is fading out. It keeps a second hide from starting another fade on
    /// the same ground.
    /// </summary>
    private readonly HashSet<int> list_reel_wild_bg_index = [];
    private readonly Node wild_shiny_fx;

    public ReelMachine_Wild(ZovoSlot machine)
        : base(machine, false)
    {
        // Set only after the base constructor has run; whatever that constructor reaches has to
        // use the inherited Machine instead.
        this.machine = machine;
        for (var index = 0; index < Count; index++)
        {
            // Grounds hang from the top of the window, while shadows and sparks are centred on it,
            // half a window height lower.
            var place = Place(index) with { Y = Layout.WindowHeight / -2 };
            list_reel_common_bg.Add(Ground("reel", index));
            list_reel_wild_bg.Add(Ground("reel-wild", index));
            list_reel_common_bg[index].Tint = Calm;
            list_reel_wild_bg[index].Active = false;
            shadows.Add(Add(new Sprite(Pictures.White)
            {
                Name = "shadow", Position = place, Size = new(Layout.symbolWidth, Layout.WindowHeight),
                Tint = Color.Hex("#0A0216"), Alpha = 0, Order = SlotMachine.FrameOrder - 1,
            }));
            list_reel_wild_fx.Add(Add(Sparks(new(200, 360), 14, 0.8f, place, SlotMachine.FrameOrder - 1)));
            list_reel_commonwin_fx.Add(Add(Sparks(new(216, 370), 18, 1, place, SlotMachine.BoxOrder)));
            list_reel_bigwin_fx.Add(Add(Sparks(new(216, 370), 44, 1.4f, place, SlotMachine.BoxOrder)));
        }
        wild_shiny_fx = Add(Sparks(new(720, 410), 60, 1.3f, new(0, Layout.WindowHeight / -2), SlotMachine.BoxOrder));
    }

    /// <summary>What wilds of the right kind in the right place make of the reels' ground.</summary>
    public static Color Pink { get; } = Color.Hex("#FF5DF8").WithAlpha(0.78f);

    public override void ResetReelMachine()
    {
        // The cast holds because ZovoSlot.CreateSymbol makes only Symbol_Wild.
        foreach (var symbol in Seen.Cast<Symbol_Wild>()) symbol.WinEffectActive(false);
        foreach (var effect in list_reel_wild_fx.Concat(list_reel_commonwin_fx).Concat(list_reel_bigwin_fx)) effect.Active = false;
        ReelWildShinyFx(false);
        machine.Scenery.Lights("idle");
        // If the kind of spin changes, Night plays the idle lights once more when all is dark, as
        // the sign has a clip of its own for bought spins.
        machine.Scenery.Night(Spin.BuySpinFlag);
        if (machine.Intro.Active) AllSymbolDimmed();
        // Choosing the opening bet comes here too; the ground stays calm until the player has done something.
        else if (machine.Uncovered.Ended) ResetReelBg();
    }

    public override State GetFakeSpinState() => new SequencialState(new(0, Begin), new(0, base.GetFakeSpinState()));

    /// <summary>In a bought spin the reel that stops next stands in the spotlight, and those after it in the dark.</summary>
    /// <param name="stopped">So many reels have stopped.</param>
    public void Await(int stopped)
    {
        // With three reels and one stopped, two are still turning in a bought spin. In any other
        // spin the count is zero, which clears the shadows and puts out the spotlight.
        var turning = Spin.BuySpinFlag ? Count - stopped : 0;
        // Reels need not stop from left to right: SwitchIndex turns each place in the stopping
        // order into a reel index.
        int[] waiting = [.. Enumerable.Range(stopped, turning).Select(((ReelController_Wild)this[0]).SwitchIndex)];
        // The first waiting reel is skipped because it gets the light. If [2, 1] are waiting, only
        // reel 1 darkens.
        for (var index = 0; index < Count; index++) shadows[index].FadeTo(waiting.Skip(1).Contains(index) ? 0.66f : 0, FadeTime);
        machine.Scenery.Spotlight(waiting is [var next, ..] ? Middle(new(next, Layout.visibleRow - 1)) : null);
    }

    /// <summary>Gives the reels their plain ground again.</summary>
    public void ResetReelBg()
    {
        foreach (var ground in list_reel_common_bg) ground.Tint = Color.White;
        for (var index = 0; index < Count; index++) HideReelBgWildByIndex(index);
    }

    public void ShowReelBgWildByIndex(int index, Color color)
    {
        var ground = list_reel_wild_bg[index];
        // Cancelling also drops the action that would switch the ground off after its fade, so the
        // index has to be taken out of the set by hand. Left there, it would block the next hide.
        ground.CancelTweens();
        list_reel_wild_bg_index.Remove(index);
        ground.Active = true;
        ground.Alpha = 1;
        ground.Tint = color;
    }

    public void HideReelBgWildByIndex(int index)
    {
        var ground = list_reel_wild_bg[index];
        // The order of the tests matters: an inactive ground must not enter the set, since no fade
        // would ever take it out again.
        if (!ground.Active || !list_reel_wild_bg_index.Add(index)) return;
        ground.FadeTo(0, FadeTime).Then(() =>
        {
            ground.Active = false;
            list_reel_wild_bg_index.Remove(index);
        });
    }

    /// <summary>Darkens the ground below a win, but for three wilds on a line, which glow themselves.</summary>
    public void ReelBgWinActive()
    {
        if (machine.Result.CheckAllReelWildWin() && machine.Result.CheckWildPayLineWin()) return;
        foreach (var ground in list_reel_common_bg) ground.Tint = Calm;
    }

    /// <summary>The lights round the frame celebrate.</summary>
    public void ShowWinFrameFx() => machine.Scenery.Lights(Result.IsBigWin ? "bigwin" : "win");

    /// <summary>A shower of large sparks over the reels.</summary>
    public void ShowReelBigWinFx() => list_reel_bigwin_fx.ForEach(effect => effect.Active = true);

    /// <summary>A few small ones.</summary>
    public void ShowReelCommonWinFx() => list_reel_commonwin_fx.ForEach(effect => effect.Active = true);

    public void ReelWildFx(int index, bool active) => list_reel_wild_fx[index].Active = active;

    public void ReelWildShinyFx(bool active) => wild_shiny_fx.Active = active;

    private void Begin()
    {
        machine.Scenery.PullLever();
        Await(0);
    }

    protected override ReelController_Base CreateReel(int index) =>
        new ReelController_Wild(this, new Reel_Wild(this, index), new ReelSpinBehaviors(Machine));

    private Sprite Ground(string picture, int index)
    {
        var ground = new Sprite($"slots/{Machine.Entry.Theme}/{picture}") { Position = Place(index), Pivot = new(0.5f, 1) };
        // Grounds go in front of the other children, in the order they are made. Both lists grow
        // by one per reel, so reel 0 takes places 0 and 1, and reel 1 takes 2 and 3.
        Insert(list_reel_common_bg.Count + list_reel_wild_bg.Count, ground);
        return ground;
    }

    /// <summary>
    /// The emitter starts switched off. Only the starting scale follows size: 1.4 gives sparks from
    /// 0.168 to 0.588.
    /// </summary>
    private static Emitter Sparks(Vector2 area, float rate, float size, Vector2 place, int order) => new("common/sparkle")
    {
        Position = place,
        Order = order,
        Active = false,
        Area = area,
        Rate = rate,
        Life = (0.5f, 1.1f),
        Speed = (5, 40),
        Direction = (60, 120),
        StartScale = (0.12f * size, 0.42f * size),
        ScaleOverLife = Curve.Lines((0, 0), (0.3f, 1), (1, 0)),
        Spin = (-90, 90),
        Colors = [Color.Hex("#FFF3B8"), Color.Hex("#FFDC5C"), Color.Hex("#FFC9F1")],
        Additive = true,
    };
}
