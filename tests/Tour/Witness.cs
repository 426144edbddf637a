namespace Tests;

/// <summary>Sees each frame as the player does, from above all that is drawn, and notes what was shown without its picture.</summary>
internal sealed class Witness : Node
{
    // On a machine that is busy with all other tests a blink comes by chance; what is half built stays so for longer.
    private const int Blink = 3;

    private readonly Dictionary<string, int> seen = [];

    public Witness() => Order = 1;

    /// <summary>Looks away while a game is played: what chance brings may differ from run to run.</summary>
    public bool Watching { get; set; } = true;

    /// <summary>What was seen of half built places, each told once.</summary>
    public IEnumerable<string> Complaints =>
        seen.Where(hole => hole.Value > Blink).Select(hole => $"{hole.Key}, for {hole.Value} frames");

    protected override void OnDraw(Painter painter)
    {
        if (!Watching || painter.Lacking.IsEmpty || App.Stage.Held) return;
        var lacking = painter.Lacking.ToArray().Select(picture => picture.Name).ToHashSet();
        // Sprites alike, such as the chips of a stack, are one hole.
        var holes = App.Stage.InView().OfType<Sprite>().Where(sprite => lacking.Contains(sprite.Picture) && !sprite.Ready)
            .Select(sprite => $"{sprite.Path} was seen without its picture {sprite.Picture}").ToHashSet();
        foreach (var hole in holes) seen[hole] = seen.GetValueOrDefault(hole) + 1;
    }
}
