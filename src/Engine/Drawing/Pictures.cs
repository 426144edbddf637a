using System.Collections.Concurrent;
using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>Draws a picture of code: gives the SVG text for a size. It runs on other threads.</summary>
/// <remarks>The box asked for runs from 0, 0 to width, height; a larger view box leaves room for shadows around it.</remarks>
/// <param name="arguments">What follows the recipe's name: "button:gold:pressed" gives "gold" and "pressed".</param>
public delegate string Recipe(string[] arguments, float width, float height);

/// <summary>All pictures by name: files of the content, and recipes with a size.</summary>
/// <remarks>They are drawn on other threads at the window's resolution and reach the graphics card at most 1 MB a frame.</remarks>
public sealed class Pictures : IDisposable
{
    /// <summary>A plain white area of any size.</summary>
    public const string White = "white";

    private const int UploadBudget = 1 << 20, HurriedBudget = 32 << 20;

    // Small uses of larger pictures are cleaner from halves and quarters.
    private const float LargestWithHalves = 300;

    // Small pictures are turned and scaled, and gain by pixels to spare. Large ones fill the memory, and get the nearest step.
    private static readonly float[] SmallDensities = [1, 1.5f, 2, 3], LargeDensities = [1, 1.125f, 1.25f, 1.5f, 1.75f, 2, 2.25f, 2.5f, 3];

    private readonly Content content;
    private readonly Log log;
    private readonly PictureCache? cache;
    private readonly Dictionary<string, Picture> files = new(StringComparer.Ordinal);
    private readonly Dictionary<(string Name, Vector2 Size), Picture> made = [];
    private readonly Dictionary<string, KnownRecipe> recipes = new(StringComparer.Ordinal);
    private readonly Dictionary<string, FigureArt?> figures = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<string, Lazy<FigureArt>> figuresRead = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<string, Clips> clipsRead = new(StringComparer.Ordinal);
    private readonly HashSet<string> lasting = new(StringComparer.Ordinal);
    private readonly HashSet<string> expected = new(StringComparer.Ordinal);
    private readonly HashSet<string> drawnAhead = new(StringComparer.Ordinal);
    private readonly PictureLoader loader = new();
    private readonly Queue<Delivery> deliveries = new();
    private PageSet ofRun = new(Page.Side, Page.Side);
    private PageSet ofScene = new(Page.Side, Page.Side);
    private readonly List<PageSet> retired = [];
    private bool onlyHiddenLeft;
    private int scene;

    internal Pictures(Content content, Log log, DiskCache? disk)
    {
        this.content = content;
        this.log = log;
        cache = disk == null ? null : new(disk);
        Glyphs = new GlyphCache(this);
        Blank = new Picture(this, White, Vector2.One);
        MakeBlank();
    }

    /// <summary>Pictures that were asked for and have not arrived. A loading screen waits until there are none.</summary>
    public int Waiting { get; private set; }

    /// <summary>Ends when no installation works any more, for whoever steps the game by hand.</summary>
    public Task Installing { get; private set; } = Task.CompletedTask;

    /// <summary>The stage is covered: pictures come as fast as they can, for such frames may take longer.</summary>
    internal bool Hurry { get; set; }

    /// <summary>Pixels of the window for one unit of the plane; glyphs are made for exactly this.</summary>
    internal float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Other threads are at work on pictures that were asked for.</summary>
    internal bool Drawing => loader.Busy;

    internal bool HasWindow { get; private set; }

    /// <summary>Goes up when the window's resolution changes: what was made before is made anew.</summary>
    internal int Edition { get; private set; }

    internal GlyphCache Glyphs { get; }

    internal Picture Blank { get; }

    /// <summary>Adds pictures made by code: "button" draws "button:gold", "button:navy:pressed" and so on.</summary>
    /// <param name="name">What stands before the first colon.</param>
    /// <param name="draw">Gives the SVG text.</param>
    /// <param name="size">The natural size, for what mostly has one.</param>
    /// <param name="arguments">All that may follow the name.</param>
    public void AddRecipe(string name, Recipe draw, Vector2 size = default, params string[] arguments) =>
        recipes[name] = new(draw, size, [.. arguments]);

    /// <summary>Keeps the pictures of these folders for the whole run; others go with the scene that showed them.</summary>
    public void Keep(params string[] folders) => lasting.UnionWith(folders);

    /// <summary>There is a picture or recipe of this name.</summary>
    public bool Has(string name) => name == White || IsRecipe(name) || content.Has($"art/{name}.svg");

    /// <summary>The picture of a name, such as "icon/shop". An unknown name gives one that draws nothing.</summary>
    public Picture Find(string name)
    {
        if (name == White) return Blank;
        if (files.TryGetValue(name, out var known)) return known;
        if (name.IndexOf('#') is > 0 and var sign && Figure(name[..sign]) != null && files.TryGetValue(name, out var layer)) return layer;
        if (content.Find($"art/{name}.svg") is { } path) return files[name] = FromFile(name, path);
        if (name.Length > 0) log.Missing("picture", name);
        return files[name] = new Picture(this, name, Vector2.Zero);
    }

    /// <summary>The picture of a recipe in a size, such as "button:gold". Other names are files, whatever the size.</summary>
    public Picture Find(string name, Vector2 size)
    {
        if (!IsRecipe(name)) return Find(name);
        var recipe = recipes.GetAlternateLookup<ReadOnlySpan<char>>()[RecipeName(name)];
        if (size == default) size = recipe.Size;
        return made.TryGetValue((name, size), out var known) ? known : made[(name, size)] = FromRecipe(name, size, recipe);
    }

    /// <summary>The layers of a figure, "girl/haru" for content/figures/girl/haru.svg, or none. Read once.</summary>
    public FigureArt? Figure(string name)
    {
        if (figures.TryGetValue(name, out var known)) return known;
        if (!content.Has($"figures/{name}.svg"))
        {
            if (name.Length > 0) log.Missing("figure", name);
            return figures[name] = null;
        }
        var figure = ReadFigure(name);
        var layers = new List<Picture>();
        foreach (var (layer, drawing) in figure.Pictures)
        {
            layers.Add(files[layer] = new Picture(this, layer, figure.Size)
            {
                Drawing = drawing, Detail = figure.Detail, OfScene = true, Companions = layers,
            });
        }
        return figures[name] = figure;
    }

    /// <summary>Reads the figures of some folders and their clips on another thread, so that no frame has to.</summary>
    /// <remarks>A damaged one is told of when it is asked for.</remarks>
    public void ReadAhead(params string[] folders)
    {
        if (!HasWindow) return;
        Task.Run(() =>
        {
            foreach (var name in Named("figures/", folders)) Clips(ReadFigure(name).Clips ?? name);
        });
    }

    /// <summary>
    /// Draws pictures and figures into the folder of finished ones while
    /// there is room to spare, one at a time and giving way to all others.
    /// </summary>
    /// <param name="names">As for <see cref="Install"/>; each is seen to once a run.</param>
    public void DrawAhead(params string[] names)
    {
        if (!HasWindow) return;
        var content = Install([.. names.Where(drawnAhead.Add)]);
        LongWork.Run(() => content.InstallWhile(MayGoOn));

        // Pictures that somebody waits for go first.
        bool MayGoOn()
        {
            while (loader.Busy && HasWindow) Thread.Sleep(20);
            return HasWindow;
        }
    }

    /// <summary>Brings pictures before they are first shown.</summary>
    public void Prepare(params ReadOnlySpan<string> names)
    {
        foreach (var name in names) Find(name).Prepare();
    }

    /// <summary>Makes one more of the pages that a full scene needs. In software that takes long: for a loading screen.</summary>
    public void Reserve()
    {
        if (HasWindow) ofScene.Reserve();
    }

    /// <summary>Makes a photo known that did not come with the game: PNG, JPEG or WebP.</summary>
    /// <returns>False when it cannot be read, or is too narrow or too large.</returns>
    public bool AddPhoto(string name, byte[] data, int leastWidth, int mostPixels)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(data));
        if (codec == null) return false;
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if (width < leastWidth || (long)width * height > mostPixels) return false;
        files[name] = new Picture(this, name, new(width, height))
        {
            OfScene = true,
            Drawing = Written(() => $"<svg viewBox=\"0 0 {width} {height}\">"
                + $"<image width=\"{width}\" height=\"{height}\" href=\"data:;base64,{Convert.ToBase64String(data)}\"/></svg>"),
        };
        return true;
    }

    /// <summary>Forgets a photo.</summary>
    public void Drop(string name) => files.Remove(name);

    /// <summary>Prepares pictures and figures for good; a name that ends with "/" stands for a whole folder.</summary>
    public Installation Install(params IEnumerable<string> names)
    {
        // Without a window nothing is ever drawn.
        string[] wanted = HasWindow ? [.. names] : [];
        var now = PixelsPerUnit;
        return new Installation(this, Find, cache);

        List<(Drawing, float)> Find() => [.. Named("art/", wanted).Select(Still), .. Named("figures/", wanted).SelectMany(Layers)];

        (Drawing, float) Still(string name)
        {
            var picture = FromFile(name, content.Find($"art/{name}.svg")!);
            return (picture.Drawing!, DensityOf(picture.Size, now, picture.Detail));
        }

        IEnumerable<(Drawing, float)> Layers(string name)
        {
            var figure = ReadFigure(name);
            return figure.Pictures.Values.Select(drawing => (drawing, DensityOf(figure.Size, now, figure.Detail)));
        }
    }

    public void Dispose()
    {
        loader.Dispose();
        CloseWindow();
    }

    /// <summary>Tells of a missing picture as soon as it is named: its asker is still known, and no window is needed.</summary>
    internal void Expect(string name)
    {
        if (name.Length > 0 && expected.Add(name) && !Has(name)) Find(name);
    }

    internal T Attend<T>(T work) where T : Task
    {
        Installing = Installing.IsCompleted ? work : Task.WhenAll(Installing, work);
        return work;
    }

    /// <summary>The clips of a file such as "slots/symbol". Read once; any thread may ask.</summary>
    internal Clips Clips(string name)
    {
        if (clipsRead.TryGetValue(name, out var known)) return known;
        var file = $"figures/{name}.json";
        return clipsRead.GetOrAdd(name, content.Has(file) ? Engine.Clips.Read(content.ReadText(file), file) : Engine.Clips.Nothing);
    }

    internal void Load(Picture picture)
    {
        picture.Loading = true;
        onlyHiddenLeft = false;
        Waiting++;
        foreach (var other in picture.Companions) other.Ask();
        var density = DensityOf(picture.Size, PixelsPerUnit, picture.Enlarged * picture.Detail);
        loader.Add(new Delivery(picture, density, IsSmall(picture.Size), Edition, scene), cache);
    }

    private IEnumerable<string> Named(string root, string[] names) => names
        .SelectMany(name => name.EndsWith('/') ? content.In(root + name) : [$"{root}{name}.svg"])
        .Where(file => file.EndsWith(".svg", StringComparison.Ordinal) && content.Has(file))
        .Select(file => file[root.Length..^".svg".Length]);

    private Picture FromFile(string name, string path)
    {
        var root = ReadRoot(path);
        return new Picture(this, name, root.ViewBox.Size)
        {
            Drawing = new(new(() => File.ReadAllBytes(path))),
            OfScene = !(name.IndexOf('/') is > 0 and var slash && lasting.Contains(name[..slash])),
            Detail = root.Number("data-detail"u8, 1),
        };
    }

    private Picture FromRecipe(string name, Vector2 size, KnownRecipe recipe) => new(this, name, size)
    {
        Drawing = size is { X: > 0, Y: > 0 } ? Written(() => recipe.Draw(name.Split(':')[1..], size.X, size.Y)) : null,
        OfScene = true,
    };

    private static bool IsSmall(Vector2 size) => Math.Max(size.X, size.Y) <= LargestWithHalves;

    // The step at or above the window's, but no finer than the picture still fits into a page.
    private static float DensityOf(Vector2 size, float window, float factor)
    {
        // A small picture that is shown large needs as much room as a large one.
        var steps = IsSmall(size * Math.Max(1, factor)) ? SmallDensities : LargeDensities;
        var step = 0;
        while (step + 1 < steps.Length && steps[step] < window - 0.01f) step++;
        return Math.Min(steps[step] * factor, (Page.Side - 2 * Patch.Ring - 4) / Math.Max(size.X, size.Y));
    }

    private static Drawing Written(Func<string> write) => new(new(() => Encoding.UTF8.GetBytes(write())));

    // Any thread may ask: what an installation has looked at, the game need not read again.
    private FigureArt ReadFigure(string name) =>
        figuresRead.GetOrAdd(name, _ => new(() => new(name, () => File.ReadAllBytes(content.Find($"figures/{name}.svg")!)))).Value;

    /// <summary>Makes pictures and glyphs fit a window of some pixels a unit.</summary>
    internal void OpenWindow(float pixelsPerUnit)
    {
        if (HasWindow && pixelsPerUnit == PixelsPerUnit) return;
        PixelsPerUnit = pixelsPerUnit;
        HasWindow = true;
        Renew();
    }

    internal void CloseWindow()
    {
        if (!HasWindow) return;
        Renew();
        FreeRetired();
        HasWindow = false;
    }

    // Each picture stays until its successor has arrived; then the old pages go.
    internal void Renew()
    {
        // Whoever drags the window's edge on and on would fill the memory with what nobody sees.
        if (onlyHiddenLeft) FreeRetired();
        onlyHiddenLeft = false;
        Edition++;
        retired.AddRange([ofRun, ofScene]);
        // The last page is half empty on average; in a small window a whole one would be a third of all pictures.
        var side = PixelsPerUnit <= 1.5f ? Page.Side / 2 : Page.Side;
        ofRun = new(side, side / 2);
        ofScene = new(Page.Side, side, Evict);
        Glyphs.Clear();
        MakeBlank();
    }

    /// <summary>Frees what belonged to the scene that ends.</summary>
    internal void EndScene()
    {
        scene++;
        foreach (var picture in All().Where(picture => picture.OfScene))
        {
            Forget(picture);
            picture.Enlarged = 1;
        }
        ofScene.Empty();
        Glyphs.Clear();
        if (HasWindow) Heaps.Sweep();
    }

    /// <summary>Brings finished pictures to the graphics card, a little each frame.</summary>
    internal void Step(double realTime)
    {
        foreach (var delivery in deliveries) delivery.Await();
        ofScene.Look(realTime);
        while (loader.TryTake(out var done)) Accept(done);
        for (var budget = Hurry ? HurriedBudget : UploadBudget; budget > 0 && deliveries.TryPeek(out var delivery);)
        {
            if (!Fits(delivery) || delivery.Upload(ref budget))
            {
                deliveries.Dequeue();
                Finish(delivery);
            }
        }
    }

    /// <summary>Room on the pages of the scene, for glyphs.</summary>
    internal Page Take(int width, int height, out int x, out int y) => ofScene.Take(width, height, out x, out y);

    private void Accept(Delivery delivery)
    {
        if (delivery.Error != null)
        {
            log.Error($"The picture {delivery.Picture.Name} cannot be drawn", delivery.Error);
            delivery.Picture.Broken = true;
            Forget(delivery.Picture);
            Finish(delivery);
            return;
        }
        if (delivery.Unkept != null) log.Warn($"The picture {delivery.Picture.Name} could not be kept: {delivery.Unkept.Message}");
        if (Fits(delivery)) delivery.Place(delivery.Picture.OfScene ? ofScene : ofRun);
        deliveries.Enqueue(delivery);
    }

    private bool Fits(Delivery delivery) => delivery.Edition == Edition && (delivery.Scene == scene || !delivery.Picture.OfScene);

    private void Finish(Delivery delivery)
    {
        var picture = delivery.Picture;
        picture.Loading = false;
        Waiting--;
        loader.Release(delivery);
        if (!Fits(delivery) || delivery.Error != null) return;
        picture.Patches = delivery.Patches;
        // One that was enlarged meanwhile is drawn again.
        picture.Edition = delivery.Enlarged == picture.Enlarged ? Edition : -1;
    }

    private IEnumerable<Picture> All() => files.Values.Concat(made.Values);

    private IEnumerable<Picture> Old => All().Where(picture => picture.Patches.Length > 0 && picture.Edition != Edition);

    // Whoever shows one of them again asks for it again.
    private void Evict(Page page)
    {
        foreach (var picture in All().Where(picture => picture.Patches.Any(patch => patch.Page == page))) Forget(picture);
        Glyphs.Drop(page);
    }

    /// <summary>
    /// After a frame: what is seen has asked for its successor by being drawn. What is hidden follows when there is nothing else to do, so
    /// that nobody has to wait for it later.
    /// </summary>
    internal void Replace()
    {
        if (retired.Count == 0 || Waiting > 0) return;
        var hidden = Old.Take(PictureLoader.Threads).ToList();
        foreach (var picture in hidden) picture.Ask();
        onlyHiddenLeft = true;
        if (hidden.Count == 0) FreeRetired();
    }

    private void FreeRetired()
    {
        foreach (var picture in Old) Forget(picture);
        foreach (var pages in retired) pages.Free();
        retired.Clear();
    }

    private static void Forget(Picture picture)
    {
        picture.Patches = [];
        picture.Edition = -1;
    }

    // One white block serves areas and lines; its empty ring gives lines their soft edges.
    private void MakeBlank()
    {
        const int side = 8;
        var delivery = new Delivery(Blank, side, false, Edition, scene);
        delivery.Take(Raster.White(side), default);
        delivery.Place(ofRun);
        var budget = int.MaxValue;
        if (HasWindow) delivery.Upload(ref budget);
        delivery.Release();
        Blank.Patches = delivery.Patches;
        Blank.Edition = Edition;
    }

    private bool IsRecipe(string name)
    {
        if (!recipes.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(RecipeName(name), out var recipe)) return false;
        var parts = name.AsSpan();
        var known = recipe.Arguments.GetAlternateLookup<ReadOnlySpan<char>>();
        foreach (var part in parts.Split(':'))
            if (part.Start.Value > 0 && !known.Contains(parts[part])) return false;
        return true;
    }

    private static ReadOnlySpan<char> RecipeName(ReadOnlySpan<char> name) => name.IndexOf(':') is > 0 and var colon ? name[..colon] : name;

    private static SvgElement ReadRoot(string path)
    {
        using var file = File.OpenHandle(path);
        var head = new byte[Artwork.HeadLength];
        RandomAccess.Read(file, head, 0);
        return SvgElement.Read(head);
    }

    private sealed record KnownRecipe(Recipe Draw, Vector2 Size, HashSet<string> Arguments);
}
