namespace Client.Slots.Cascade;

/// <summary>An effect that plays its clip "play" and hides itself.</summary>
public class Flash : Figure
{
    private const string Once = "play";

    public Flash(string picture)
        : base(picture)
    {
        Active = false;
        PlaysWhenShown = Once;
        Listen(Passed, _ => Active = false);
    }

    /// <summary>Plays it from its start.</summary>
    public void Replay()
    {
        Active = false;
        Active = true;
    }

    // What was cut off with its reels must not play again when they come back.
    protected override void OnHide() => Active = false;
}
