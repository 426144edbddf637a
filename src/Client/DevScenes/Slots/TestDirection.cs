/*
 * Plays two coin flights between ring markers, both at the start of the scene and again from their
 * buttons. The straight flight gets a new random start before each run and ends at the max_bet
 * mark. The curve begins at the lobby mark and is led by a list of three markers. Each flight has
 * a coin of its own, so they can run at the same time.
 */
using Client.Slots;

namespace Client.DevScenes;

/// <summary>A straight flight, as a machine has them.</summary>
public sealed class DirTestMove : DirMoveBase;

/// <summary>A flight past markers.</summary>
public sealed class DirTestPath : DirPathBase;

/// <summary>Flights of a machine: each begins at another place and ends at the bottom bar.</summary>
[Feature("Slots")]
public sealed class TestDirection : DevScene
{
    /// <summary>
    /// The field initializers call Mark, which must stay static for that.
    /// </summary>
    private readonly Node[] starts = [Mark("title", 0, 250), Mark("btn_lobby", 380, 270), Mark("text_count", -200, 270)];
    private readonly Node dest = Mark("max_bet", -160, -250);
    private readonly DirTestMove move;
    private readonly DirTestPath path;

    public TestDirection()
    {
        foreach (var mark in starts) View.Add(mark);
        View.Add(dest);
        var markers = new[] { Mark("start", 0, 0), Mark("left", -220, -120), Mark("right", 120, -260) };
        foreach (var marker in markers) View.Add(marker);
        move = View.Add(new DirTestMove { Name = "move", DirGO = View.Add(Coin()), DestGO = dest, LeanType = Ease.InOutQuad });
        // From (380, 270) the markers follow in array order: (0, 0), (-220, -120), (120, -260).
        // Reordering the array changes the curve.
        path = View.Add(new DirTestPath { Name = "path", DirGO = View.Add(Coin()), StartGO = starts[1], PlayTime = 1.6f, ArrayPathGO = [.. markers.Select(marker => new DirPathBase.PathGO(marker))] });
        // StartGO is set nowhere else, so the straight flight depends on this listener being in
        // place before the first PlayDirection.
        Listen(move.OnBeforeEvent, _ => move.StartGO = starts[App.Random.Next(starts.Length)]);
    }

    protected override IEnumerable<DevRow> Rows() => [new("btn_move", "Fly straight", () => move.PlayDirection()), new("btn_path", "Fly a curve", () => path.PlayDirection())];

    protected override void OnStart()
    {
        move.PlayDirection();
        path.PlayDirection();
    }

    private static Node Mark(string name, float x, float y) => new Sprite("common/ring") { Name = name, Position = new(x, y), Size = new(24, 24) };

    private static Sprite Coin() => new("icon/coin") { Active = false };
}
