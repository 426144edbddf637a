using System.Numerics;

namespace Engine;

/// <summary>A node that moves by itself, in the same moment of a frame as the tweens.</summary>
internal interface IMoving
{
    void Move(Clock clock);
}

/// <summary>A moving picture in layers: characters, symbols, effects. Clips follow each other without blending.</summary>
/// <example><c>new Figure("partner/GCR00A").Play("greet").Then("idle")</c></example>
public class Figure : Node, IMoving
{
    private readonly List<Sprite> layers = [];
    private readonly List<FigureLayer> art = [];
    private readonly Dictionary<string, int> byName = new(StringComparer.Ordinal);
    private readonly Queue<(Clip Clip, bool Loops)> queue = new();
    private Clips clips = Engine.Clips.Nothing;
    private readonly List<(Track Track, int Layer)> tracks = [];
    private string name = "";
    private string skin = "";
    private Clip? clip;
    private Ending? pass;
    private bool loops;
    private double begin;
    private double time;

    public Figure() { }

    public Figure(string picture, string? clips = null) => Show(picture, clips);

    /// <summary>The name of the figure's art.</summary>
    public string Picture { get => name; set => Show(value, null); }

    /// <summary>The clip that plays, or none.</summary>
    public string Playing => clip?.Name ?? "";

    /// <summary>Seconds into the clip that plays.</summary>
    public double Time => time;

    /// <summary>How fast the clips run; 0 freezes them.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Adds the light of all its layers to what lies below.</summary>
    public bool Additive
    {
        get;
        set
        {
            field = value;
            foreach (var layer in layers) layer.Additive = value;
        }
    }

    /// <summary>Raised with the name of each event of the clips.</summary>
    public Signal<string> Happened { get; } = new();

    /// <summary>Raised with the name of each clip that begins.</summary>
    public Signal<string> Began { get; } = new();

    /// <summary>Raised with the clip's name at the end of each pass.</summary>
    public Signal<string> Passed { get; } = new();

    /// <summary>Another set of pictures for some layers; empty for the figure's own.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            if (skin == value) return;
            skin = value;
            if (skin.Length > 0 && clips.Skin(skin) == null) Missing("skin", skin);
            Rest();
            Apply();
        }
    }

    /// <summary>Plays this clip again from its start whenever the figure is shown.</summary>
    public string PlaysWhenShown { get; set; } = "";

    /// <summary>The clips it can play; they come with the art unless others are given.</summary>
    public Clips Motions { get => clips; set => clips = value; }

    public bool Has(string clipName) => clips.Find(clipName) != null;

    /// <summary>One of its clips has an event of this name.</summary>
    public bool Tells(string what) => clips.Names.Any(clipName => clips.Find(clipName)!.Events.Any(entry => entry.Name == what));

    public bool HasSkin(string skinName) => clips.Skin(skinName) != null;

    /// <summary>The length of a clip in seconds. Ask <see cref="Has"/> first for one that may be lacking.</summary>
    public float Length(string clipName) => Needed(clipName)?.Length ?? 0;

    /// <summary>The longest clip of a name at and below a node: as long as a show of all of them lasts.</summary>
    public static float Longest(Node node, string clipName)
    {
        var longest = node is Figure figure && figure.Has(clipName) ? figure.Length(clipName) : 0;
        foreach (var child in node.Children)
            if (child.Active) longest = Math.Max(longest, Longest(child, clipName));
        return longest;
    }

    /// <summary>A layer's node, to hang something on it; it moves with the layer.</summary>
    public Node? Layer(string layerName) => byName.TryGetValue(layerName, out var index) ? layers[index] : null;

    /// <summary>Plays a clip from its start, in place of all that waited. An empty name shows the figure at rest.</summary>
    /// <param name="loop">Overrules the clip's own way.</param>
    public Figure Play(string clipName, bool? loop = null)
    {
        queue.Clear();
        Begin(Needed(clipName), loop, App.Clock.Moment);
        return this;
    }

    /// <summary>Plays a clip after the one that plays now; after a loop, at the end of its pass.</summary>
    public Figure Then(string clipName, bool? loop = null)
    {
        if (Needed(clipName) is not { } next) return this;
        if (clip == null) Begin(next, loop, App.Clock.Moment);
        else queue.Enqueue((next, loop ?? next.Loops));
        return this;
    }

    /// <summary>Ends all clips and shows the figure at rest.</summary>
    public void Stop()
    {
        queue.Clear();
        Begin(null, false, 0);
    }

    /// <summary>Ends with the current pass, or when another clip takes its place.</summary>
    public Ending EndOfPass()
    {
        if (clip != null) return pass ??= new Ending();
        var over = new Ending();
        over.End();
        return over;
    }

    protected override void OnShow()
    {
        begin = App.Clock.Moment - time;
        if (PlaysWhenShown.Length > 0) Play(PlaysWhenShown);
    }

    void IMoving.Move(Clock clock)
    {
        if (clip == null) return;
        double from = time, now = clock.Time;
        // Another speed than 1 moves the start instead, so that the time into the clip is right.
        if (Speed != 1) begin += clock.Delta * (1 - Speed);
        time = now - begin;
        while (clip is { } playing && time >= playing.Length)
        {
            Tell(from, playing.Length);
            if (playing.Length <= 0 && loops && queue.Count == 0) return;
            clock.Moment = Math.Min(now, begin + playing.Length);
            var ended = pass;
            pass = null;
            Passed.Raise(playing.Name);
            ended?.End();
            clock.Moment = now;
            // Whoever heard of the end may have started another clip.
            if (clip != playing) return;
            from = 0;
            if (queue.TryDequeue(out var next))
            {
                Begin(next.Clip, next.Loops, begin + playing.Length);
                time = now - begin;
            }
            else if (loops)
            {
                begin += playing.Length;
                time = now - begin;
            }
            else
            {
                time = playing.Length;
                Apply();
                clip = null;
                return;
            }
        }
        Tell(from, time);
        Apply();
    }

    private Clip? Needed(string clipName)
    {
        var found = clips.Find(clipName);
        if (found == null && clipName.Length > 0) Missing("clip", clipName);
        return found;
    }

    // Art that is missing as a whole has been told of already.
    private void Missing(string kind, string what)
    {
        if (layers.Count > 0) App.Log.Missing(kind, $"{name}:{what}");
    }

    private void Show(string picture, string? clipFile)
    {
        if (name == picture && clipFile == null) return;
        name = picture;
        Clear();
        layers.Clear();
        art.Clear();
        byName.Clear();
        tracks.Clear();
        var figure = App.Pictures.Figure(picture);
        if (figure == null) return;
        Size = figure.Size;
        clips = App.Pictures.Clips(clipFile ?? figure.Clips ?? picture);
        tracks.EnsureCapacity(clips.MostTracks);
        layers.EnsureCapacity(figure.Layers.Count);
        art.EnsureCapacity(figure.Layers.Count);
        byName.EnsureCapacity(figure.Layers.Count);
        foreach (var layer in figure.Layers)
        {
            var pivot = layer.Pivot / figure.Size;
            var from = layer.Parent < 0 ? figure.Size * Pivot : art[layer.Parent].Pivot;
            var sprite = new Sprite(layer.Picture)
            {
                Name = layer.Name, Pivot = pivot, Position = layer.Pivot - from, Active = !layer.Hidden, Additive = Additive,
            };
            if (layer.Name.Length > 0) byName.TryAdd(layer.Name, layers.Count);
            (layer.Parent < 0 ? (Node)this : layers[layer.Parent]).Add(sprite);
            layers.Add(sprite);
            art.Add(layer);
        }
        var playing = clip?.Name;
        clip = null;
        if (playing != null) Play(playing, loops);
    }

    private void Begin(Clip? next, bool? loop, double at)
    {
        var ended = pass;
        pass = null;
        clip = next;
        loops = loop ?? next?.Loops ?? false;
        begin = at;
        time = 0;
        Rest();
        tracks.Clear();
        foreach (var track in next?.Tracks ?? [])
            if (byName.TryGetValue(track.Layer, out var layer)) tracks.Add((track, layer));
        Apply();
        if (next != null) Began.Raise(next.Name);
        ended?.End();
    }

    private void Rest()
    {
        var pictures = skin.Length == 0 ? null : clips.Skin(skin);
        for (var i = 0; i < layers.Count; i++)
        {
            var layer = art[i];
            var sprite = layers[i];
            sprite.Picture = pictures != null && pictures.TryGetValue(layer.Name, out var other) ? other : layer.Picture;
            sprite.Position = RestPosition(i);
            sprite.Rotation = 0;
            sprite.Scale = Vector2.One;
            sprite.Alpha = 1;
            sprite.Tint = Color.White;
            sprite.Active = !layer.Hidden;
        }
    }

    private Vector2 RestPosition(int layer) => art[layer].Pivot - (art[layer].Parent < 0 ? Size * Pivot : art[art[layer].Parent].Pivot);

    private void Apply()
    {
        var at = (float)time;
        for (var i = 0; i < tracks.Count; i++)
        {
            var (track, index) = tracks[i];
            var sprite = layers[index];
            switch (track.Channel)
            {
                case Channel.X: sprite.X = RestPosition(index).X + track.At(at); break;
                case Channel.Y: sprite.Y = RestPosition(index).Y + track.At(at); break;
                case Channel.Turn: sprite.Rotation = track.At(at); break;
                case Channel.Scale: sprite.Scale = new(track.At(at)); break;
                case Channel.ScaleX: sprite.Scale = new(track.At(at), sprite.Scale.Y); break;
                case Channel.ScaleY: sprite.Scale = new(sprite.Scale.X, track.At(at)); break;
                case Channel.Alpha: sprite.Alpha = track.At(at); break;
                case Channel.Show: sprite.Active = track.Values[track.KeyAt(at)] > 0; break;
                case Channel.Tint: sprite.Tint = Color.Hex(track.Texts[track.KeyAt(at)]); break;
                case Channel.Picture: sprite.Picture = track.Texts[track.KeyAt(at)]; break;
            }
        }
    }

    private void Tell(double from, double to)
    {
        foreach (var (at, what) in clip!.Events)
            if (at >= from && at < to || at == to && to == clip.Length) Happened.Raise(what);
    }
}
