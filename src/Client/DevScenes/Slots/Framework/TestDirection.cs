using Client.Slots;

namespace Client.DevScenes.Slots;

/// <summary>A straight flight, as a machine has them.</summary>
public sealed class DirTestMove : DirMoveBase;

/// <summary>A flight past markers.</summary>
public sealed class DirTestPath : DirPathBase;

/// <summary>Flights of a machine: each begins at another place and ends at the bottom bar.</summary>
public sealed class TestDirection : DevScene
{
    private const string Straight = "ImgNum_25(NotDest)", Curved = "DirTestMoveX1";

    private readonly DirManager directions = new() { Name = "DirManager" };

    public TestDirection()
    {
        Node[] starts = [Mark("title", 0, 250), Mark("btn_lobby", 380, 270), Mark("text_count", -200, 270)];
        var dest = Mark("max_bet", -160, -250);
        View.Children.Add([.. starts, dest, directions]);
        // The markers of a path count from where it starts.
        var way = Add(new Node("way"));
        way.Children.Add([new Node(), new Node { Position = new(-420, -120) }, new Node { Position = new(-120, -400) }]);
        var move = directions.Add(new DirTestMove { Name = Straight, DirGO = View.Add(Coin()), DestGO = dest, LeanType = Ease.InOutQuad });
        directions.Add(new DirTestPath
        {
            Name = Curved, DirGO = View.Add(Coin()), StartGO = starts[1], PlayTime = 1.6f, TargetPathRoot = way,
        });
        Listen(move.OnBeforeEvent, _ => move.StartGO = starts[App.Random.Next(starts.Length)]);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_move", "Fly straight", () => directions.PlayDir(Straight)),
        new("btn_path", "Fly a curve", () => directions.PlayDir(Curved)),
    ];

    protected override void OnStart()
    {
        directions.PlayDir(Straight);
        directions.PlayDir(Curved);
    }

    private static Node Mark(string name, float x, float y) => new Sprite("common/ring")
    {
        Name = name, Position = new(x, y), Size = new(24, 24),
    };

    private static Sprite Coin() => new("icon/coin") { Active = false };
}
