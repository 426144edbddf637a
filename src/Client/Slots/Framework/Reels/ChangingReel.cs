namespace Client.Slots;

/// <summary>A reel that fills its window with another number of symbols at every spin. It has no hidden rows.</summary>
/// <param name="reels">The reels to which it belongs.</param>
/// <param name="index">Its place among them.</param>
/// <param name="fewest">The least symbols in the window.</param>
/// <param name="most">The most.</param>
public class ChangingReel(ReelMachine_Base reels, int index, int fewest, int most) : Reel_Base(reels, index)
{
    private int shown, passing, leftToPass;

    public override int VisibleRows => shown;

    public override void CreateResultSymbol()
    {
        shown = ResultData.Count;
        base.CreateResultSymbol();
    }

    protected override void InitReel()
    {
        shown = LastColumn?.Length ?? AnyCount();
        base.InitReel();
    }

    // What turns past comes as whole windows too, each of its own number.
    protected override float NextPitch()
    {
        if (!isMoveReel) return Layout.WindowHeight / shown;
        if (leftToPass == 0) leftToPass = passing = AnyCount();
        leftToPass--;
        return Layout.WindowHeight / passing;
    }

    private int AnyCount() => App.Random.Next(fewest, most + 1);
}
