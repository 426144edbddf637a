namespace Client.Slots.WonderlandStory;

/// <summary>A symbol that tells what it plays, so that a scatter which waits for a third one is not disturbed.</summary>
public sealed class Symbol_WonderlandStory(SlotMachine machine, int symbolId) : Symbol(machine, symbolId)
{
    public string CurrentAniName => Figure?.Playing ?? "";

    public bool IsDimmed => Tint != Color.White;
}
