using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>The window of a game: shows its stage and hears mouse and keyboard. One at a time in a process.</summary>
public sealed unsafe class Window : IDisposable
{
    // A changed size holds this long before pictures are made for it.
    private const double Settling = 0.2;

    private const string PlaceKey = "window", FullKey = "window_full";

    private static readonly TimeSpan HiddenFrame = TimeSpan.FromSeconds(0.1);

    private readonly App app;
    private readonly Screen screen;
    private readonly Painter painter = new();
    private readonly Action draw;
    private readonly long start = Stopwatch.GetTimestamp();
    private readonly WindowInput input;
    private readonly FramePace pace;
    private readonly bool remembers;
    private double last, resizedAt;
    private int width, height;
    private bool shown;

    /// <param name="app">The game to show.</param>
    /// <param name="width">The picture's width on the screen; 0 for what suits the screen.</param>
    /// <param name="height">Its height.</param>
    /// <param name="title">What stands above it.</param>
    public Window(App app, int width = 0, int height = 0, string title = "")
    {
        this.app = app;
        Heaps.KeepSmall();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width > 0 ? width : 1138, height > 0 ? height : 640, title);
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("No window could be opened: there is no screen, or its driver has no OpenGL 3.3.");
        var monitor = Raylib.GetCurrentMonitor();
        remembers = width == 0;
        if (remembers && !Return()) SuitMonitor(monitor);
        Raylib.SetWindowMinSize(569, 320);
        if (remembers && app.Prefs.GetInt(FullKey) != 0) Raylib.ToggleBorderlessWindowed();
        // Escape belongs to the game.
        Raylib.SetExitKey(KeyboardKey.Null);
        pace = new FramePace(Raylib.GetMonitorRefreshRate(monitor));
        input = new WindowInput(app);
        screen = new Screen();
        draw = Draw;
        Resize();
        app.Pictures.OpenWindow(app.Stage.Density);
    }

    /// <summary>Plays a game in a window of its own until it ends.</summary>
    public static void Run(App app, int width = 0, int height = 0, string title = "")
    {
        using var window = new Window(app, width, height, title);
        while (window.Frame()) { }
    }

    /// <summary>Seconds of the engine's and the game's own work in the last frame, without the graphics card's.</summary>
    internal double Worked { get; private set; }

    /// <summary>The quads of the last frame.</summary>
    internal Painter Painter => painter;

    /// <summary>Runs and shows one frame, then waits until the next is due; false once the game ends.</summary>
    public bool Frame()
    {
        var begin = Now;
        bool hidden = Raylib.IsWindowMinimized();
        app.Minimise(hidden);
        app.Step(pace.Even(begin - last), hidden ? null : draw);
        LongWork.FramesAreLate = !hidden && pace.IsLate(begin - last);
        last = begin;
        var worked = Now;
        Worked = worked - begin;
        Present();
        input.Hear();
        input.ShowCursor();
        if (hidden) Thread.Sleep(HiddenFrame);
        else Wait(pace.Next(begin, worked, Now));
        if (Raylib.WindowShouldClose()) app.Quit();
        return !app.QuitAsked;
    }

    /// <summary>Runs and shows one frame of a given length, and waits for nothing.</summary>
    internal void Show(double seconds)
    {
        app.Step(seconds, draw);
        Present();
    }

    /// <summary>Runs frames until all pictures that are seen have arrived.</summary>
    public void Settle()
    {
        // The first frames ask for pictures, and labels take two to find their pixels.
        for (var quiet = 0; quiet < 12; quiet = app.Pictures.Waiting == 0 ? quiet + 1 : 0) Frame();
    }

    /// <summary>For whoever steps the game by hand: asks for all that is seen and waits for it, without the cost of showing it.</summary>
    public void Gather(TimeSpan atMost)
    {
        var end = Now + atMost.TotalSeconds;
        app.Stage.Draw(painter);
        while (app.Pictures.Waiting > 0)
        {
            if (Now > end) throw new TimeoutException($"{app.Pictures.Waiting} pictures have not come in {atMost.TotalSeconds} s.");
            var before = app.Pictures.Waiting;
            app.Pictures.Step(app.Clock.RealTime);
            if (app.Pictures.Waiting == before) Thread.Sleep(1);
            // What has arrived may be wanted larger.
            if (app.Pictures.Waiting == 0) app.Stage.Draw(painter);
        }
    }

    /// <summary>Saves what the window shows as a PNG file.</summary>
    public void Save(string path)
    {
        using var picture = Picture();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    /// <summary>What the window shows, pixel by pixel.</summary>
    public SKBitmap Picture()
    {
        Raylib.BeginDrawing();
        app.Stage.Draw(painter);
        Render();
        Rlgl.DrawRenderBatchActive();
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = (byte*)Rlgl.ReadScreenPixels(width, height);
        new ReadOnlySpan<byte>(pixels, width * height * 4).CopyTo(new Span<byte>((void*)bitmap.GetPixels(), width * height * 4));
        Raylib.MemFree(pixels);
        Raylib.EndDrawing();
        return bitmap;
    }

    /// <summary>The place on the monitor of a point of the plane.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        var (middle, unit) = input.View;
        return Raylib.GetWindowPosition() + middle + new Vector2(point.X, -point.Y) * unit;
    }

    /// <summary>Gives the window its picture in the system's lists, from a file of the content's art.</summary>
    public void SetIcon(string picture)
    {
        if (app.Content.Find($"art/{picture}.svg") is not { } path) return;
        Task.Run(() =>
        {
            var artwork = new Artwork(() => File.ReadAllBytes(path));
            using var raster = Raster.Draw(new(artwork), 64 / artwork.View.Size.Y);
            var pixels = new uint[64 * 64];
            for (var y = 0; y < Math.Min(raster.Height, 64 - raster.Top); y++)
                raster.Row(y)[..Math.Min(raster.Width, 64 - raster.Left)].CopyTo(pixels.AsSpan((y + raster.Top) * 64 + raster.Left));
            app.Post(() =>
            {
                fixed (uint* data = pixels) Raylib.SetWindowIcon(new Image
                {
                    Data = data, Width = 64, Height = 64, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
                });
            });
        });
    }

    public void Dispose()
    {
        if (remembers) KeepPlace();
        app.Pictures.CloseWindow();
        input.Dispose();
        Raylib.CloseWindow();
    }

    private double Now => Stopwatch.GetElapsedTime(start).TotalSeconds;

    private void Draw()
    {
        Resize();
        if (resizedAt + Settling < Now) app.Pictures.OpenWindow(app.Stage.Density);
        app.Pictures.Step(app.Clock.RealTime);
        app.Stage.Draw(painter);
        if (app.Stage.Held) return;
        shown = true;
        Raylib.BeginDrawing();
        Render();
    }

    // A frame that was not drawn leaves the last picture in the window.
    private void Present()
    {
        if (shown) Raylib.EndDrawing();
        else Raylib.PollInputEvents();
        shown = false;
    }

    private void Render()
    {
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        var plane = app.Stage.View;
        int wide = (int)MathF.Round(plane.X * app.Stage.PixelsPerUnit), high = (int)MathF.Round(plane.Y * app.Stage.PixelsPerUnit);
        screen.Draw(painter, plane, (width - wide) / 2, (height - high) / 2, wide, high);
        Rlgl.Viewport(0, 0, width, height);
    }

    private void Resize()
    {
        int wide = Raylib.GetRenderWidth(), high = Raylib.GetRenderHeight();
        if (wide == width && high == height || wide < 1 || high < 1) return;
        (width, height) = (wide, high);
        resizedAt = Now;
        app.Stage.Resize(width, height);
    }

    // Short clicks are kept: mouse and keys are asked every millisecond, not once a frame.
    private void Wait(double until)
    {
        while (until - Now > 0.001)
        {
            Thread.Sleep(1);
            // Each poll forgets a wish to close that the one before has heard.
            if (Raylib.WindowShouldClose()) app.Quit();
            Raylib.PollInputEvents();
            input.Hear();
        }
    }

    // Where the player left it, if a monitor is still there.
    private bool Return()
    {
        var place = app.Prefs.GetText(PlaceKey).Split(' ').Select(part => int.TryParse(part, out var number) ? number : 0).ToArray();
        if (place is not [int x, int y, >= 569 and int wide, >= 320 and int high]) return false;
        for (var i = 0; i < Raylib.GetMonitorCount(); i++)
        {
            var corner = Raylib.GetMonitorPosition(i);
            if (!new Box(corner, corner + new Vector2(Raylib.GetMonitorWidth(i), Raylib.GetMonitorHeight(i)))
                .Contains(new Vector2(x + wide / 2, y + high / 2))) continue;
            Raylib.SetWindowSize(wide, high);
            Raylib.SetWindowPosition(x, y);
            return true;
        }
        return false;
    }

    private void KeepPlace()
    {
        bool full = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        app.Prefs.Set(FullKey, full ? 1 : 0);
        if (full || Raylib.IsWindowMinimized()) return;
        var at = Raylib.GetWindowPosition();
        app.Prefs.Set(PlaceKey, $"{at.X:0} {at.Y:0} {Raylib.GetScreenWidth()} {Raylib.GetScreenHeight()}");
    }

    private static void SuitMonitor(int monitor)
    {
        int height = (int)(Raylib.GetMonitorHeight(monitor) * 0.8f), width = height * 16 / 9;
        if (width > Raylib.GetMonitorWidth(monitor))
            (width, height) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorWidth(monitor) * 9 / 16);
        if (height < 320) return;
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((Raylib.GetMonitorWidth(monitor) - width) / 2, (Raylib.GetMonitorHeight(monitor) - height) / 2);
    }
}
