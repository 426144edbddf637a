using System.Buffers;
using System.Numerics;

namespace Engine;

/// <summary>A cloud of small pictures: sparks, coins, petals, fireflies.</summary>
/// <remarks>Ranges are lowest and highest; curves run over a particle's life from 0 to 1.</remarks>
public class Emitter : Node, IMoving
{
    private Particle[] particles = [];
    private int count;
    private float due;
    private double stopAt = double.PositiveInfinity;
    private readonly List<Picture> sources = [];
    private string[] pictures = [];

    private struct Particle
    {
        public Vector2 Position, Velocity;
        public float Age, Life, Size, Turn, Spin, Film, FilmSpeed;
        public Color Tint;
    }

    public Emitter(string picture) => Picture = picture;

    public string Picture
    {
        get => pictures[0];
        set => Film = [value];
    }

    /// <summary>Several pictures that each particle runs through while it flies, from anywhere on: the sides of a turning coin.</summary>
    public string[] Film
    {
        get => pictures;
        set
        {
            pictures = value;
            sources.Clear();
            foreach (var name in value) App.Pictures.Expect(name);
        }
    }

    /// <summary>How many pictures of the film follow each other in a second.</summary>
    public (float Low, float High) FilmSpeed { get; set; } = (12, 20);

    /// <summary>Particles a second; 0 for bursts only.</summary>
    public float Rate { get; set; }

    /// <summary>Particles at once whenever the node is shown.</summary>
    public int BurstWhenShown { get; set; }

    /// <summary>New particles come as long as it is set; those on their way live on.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>Seconds.</summary>
    public (float Low, float High) Life { get; set; } = (1, 1);

    /// <summary>Units a second.</summary>
    public (float Low, float High) Speed { get; set; } = (50, 50);

    /// <summary>Degrees, anticlockwise from the right.</summary>
    public (float Low, float High) Direction { get; set; } = (0, 360);

    /// <summary>Where they begin: anywhere in a box of this size around the node.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Units a second, each second.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>The share of speed that is lost in a second.</summary>
    public float Drag { get; set; }

    /// <summary>How large the picture is drawn.</summary>
    public (float Low, float High) StartScale { get; set; } = (1, 1);

    public Curve? ScaleOverLife { get; set; }

    public Curve? AlphaOverLife { get; set; }

    /// <summary>Degrees at the start.</summary>
    public (float Low, float High) StartTurn { get; set; }

    /// <summary>Degrees a second.</summary>
    public (float Low, float High) Spin { get; set; }

    /// <summary>Each particle takes one of them; white without any.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>Adds light to what lies below.</summary>
    public bool Additive { get; set; }

    /// <summary>Turns each picture into the direction of its flight.</summary>
    public bool FacesFlight { get; set; }

    /// <summary>How many fly now.</summary>
    public int Alive => count;

    /// <summary>Sends out some particles at once.</summary>
    public void Burst(int number)
    {
        if (count + number > particles.Length) MakeRoom(Math.Max(count + number, Expected));
        for (; number > 0; number--) Emit(0);
    }

    /// <summary>Ends the flow after some seconds; what flies lives on.</summary>
    public void StopAfter(double seconds) => stopAt = App.Clock.Time + seconds;

    /// <summary>Takes all particles away.</summary>
    public void Empty() => count = 0;

    protected override void OnShow()
    {
        count = 0;
        due = 0;
        stopAt = double.PositiveInfinity;
        Burst(BurstWhenShown);
    }

    protected override void OnDestroy()
    {
        count = 0;
        MakeRoom(0);
    }

    void IMoving.Move(Clock clock)
    {
        var step = clock.Delta;
        var slow = Drag > 0 ? MathF.Pow(1 - Math.Min(Drag, 0.999f), step) : 1;
        var alive = 0;
        for (var i = 0; i < count; i++)
        {
            var particle = particles[i];
            particle.Age += step;
            if (particle.Age >= particle.Life) continue;
            particle.Velocity = particle.Velocity * slow + Gravity * step;
            particle.Position += particle.Velocity * step;
            particle.Turn += particle.Spin * step;
            particle.Film += particle.FilmSpeed * step;
            particles[alive++] = particle;
        }
        count = alive;
        if (!Emitting || Rate <= 0 || clock.Time >= stopAt) return;
        for (due += step * Rate; due >= 1; due--) Emit((due - 1) / Rate);
    }

    protected override void OnDraw(Painter painter)
    {
        if (count == 0) return;
        if (sources.Count == 0)
            foreach (var name in pictures) sources.Add(App.Pictures.Find(name));
        painter.Additive = Additive;
        Span<Vector2> corners = stackalloc Vector2[4];
        Span<Vector2> source = stackalloc Vector2[4];
        Span<Color> colors = stackalloc Color[4];
        Patch patch = default;
        Box box = default;
        var shown = -1;
        var here = false;
        for (var i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            var side = (int)particle.Film % sources.Count;
            if (side != shown)
            {
                shown = side;
                here = sources[side].TryPatch(painter.PixelsPerUnit * painter.ScaleY * StartScale.High, 1, out patch);
                var from = patch.Source.Low;
                var to = patch.Source.High;
                var middle = sources[side].Size / 2;
                source[0] = new(from.X, to.Y);
                source[1] = to;
                source[2] = new(to.X, from.Y);
                source[3] = from;
                box = new(patch.Box.Low - middle, patch.Box.High - middle);
            }
            if (!here) continue;
            var share = particle.Age / particle.Life;
            var scale = particle.Size * (ScaleOverLife?.At(share) ?? 1);
            var turn = FacesFlight ? MathF.Atan2(particle.Velocity.Y, particle.Velocity.X) : particle.Turn * (MathF.PI / 180);
            var (sin, cos) = MathF.SinCos(turn);
            var right = new Vector2(cos, sin) * scale;
            var up = new Vector2(-sin, cos) * scale;
            corners[0] = particle.Position + right * box.Low.X + up * box.Low.Y;
            corners[1] = particle.Position + right * box.High.X + up * box.Low.Y;
            corners[2] = particle.Position + right * box.High.X + up * box.High.Y;
            corners[3] = particle.Position + right * box.Low.X + up * box.High.Y;
            colors.Fill(particle.Tint.WithAlpha(particle.Tint.A * (AlphaOverLife?.At(share) ?? 1)));
            painter.Corners(patch.Page, corners, source, colors);
        }
    }

    // The most that the flow keeps in the air.
    private int Expected => (int)(Rate * Life.High) + 2;

    // Borrowed: every show of a win has clouds of its own, some with hundreds of coins.
    private void MakeRoom(int length)
    {
        var old = particles;
        particles = ArrayPool<Particle>.Shared.Rent(length);
        old.AsSpan(0, count).CopyTo(particles);
        ArrayPool<Particle>.Shared.Return(old);
    }

    private void Emit(float age)
    {
        if (count == particles.Length) MakeRoom(Math.Max(count * 2, Expected));
        var (sin, cos) = MathF.SinCos(Any(Direction) * (MathF.PI / 180));
        var velocity = new Vector2(cos, sin) * Any(Speed);
        particles[count++] = new()
        {
            Age = age,
            Life = Any(Life),
            Velocity = velocity,
            Position = new Vector2(Any((-0.5f, 0.5f)), Any((-0.5f, 0.5f))) * Area + velocity * age,
            Size = Any(StartScale),
            Turn = Any(StartTurn),
            Spin = Any(Spin),
            Film = Any((0, pictures.Length)),
            FilmSpeed = pictures.Length == 1 ? 0 : Any(FilmSpeed),
            Tint = Colors.Length == 0 ? Color.White : Colors[App.Random.Next(Colors.Length)],
        };
    }

    private float Any((float Low, float High) range) => range.Low + (range.High - range.Low) * App.Random.NextSingle();
}
