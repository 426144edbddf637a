namespace Client.Slots.Poseidon;

/// <summary>Slows the whole game for one reason at a time, and gives it its speed back.</summary>
public sealed class SlowMotion
{
    public enum Reason { FeatureSymbol, TwinWilds }

    private Reason? reason;
    private float before;

    /// <summary>Begins, unless the game is slowed already.</summary>
    public bool Begin(Reason why, float scale)
    {
        var clock = App.Current.Clock;
        if (clock.Scale < 1) return false;
        reason = why;
        before = clock.Scale;
        clock.Scale = scale;
        return true;
    }

    /// <summary>Ends the slow motion of one reason, or whichever runs.</summary>
    public void End(Reason? why = null)
    {
        if (reason == null || why != null && why != reason) return;
        reason = null;
        App.Current.Clock.Scale = before;
    }
}
