using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window of a game: shows its stage and hears mouse and keyboard. One at a time in a process.</summary>
public sealed unsafe class Window : IDisposable
{
    // A changed size holds this long before pictures are made for it.
    private const double Settling = 0.2;

    private const double HiddenFrame = 0.1, Nap = 0.004;

    private readonly App app;
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* card;
    private readonly Screen screen;
    private readonly Painter painter = new();
    private readonly Action draw;
    private readonly long start = Stopwatch.GetTimestamp();
    private readonly WindowInput input;
    private readonly WindowPlace? place;
    private FramePace pace;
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
        if (!FindScreen()) throw new NoWindowException($"There is no screen to open the window on ({SDL_GetError()}).");
        // The name under which the system lists its windows and its sound.
        SDL_SetAppMetadata(title, null, title);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        if (SDL_GetCurrentVideoDriver() == "x11") XLibrary.XSetErrorHandler(&Bear);
        window = SDL_CreateWindow(title, width > 0 ? width : 1138, height > 0 ? height : 640, SDL_WindowFlags.SDL_WINDOW_OPENGL
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        card = window == null ? null : SDL_GL_CreateContext(window);
        if (card == null) throw new NoWindowException($"The graphics driver cannot open the window: it needs OpenGL 3.3 ({SDL_GetError()}).");
        SDL_SetWindowMinimumSize(window, WindowPlace.LeastWidth, WindowPlace.LeastHeight);
        place = width > 0 ? null : new WindowPlace(app.Prefs, window);
        place?.Return();
        SDL_ShowWindow(window);
        SDL_GL_SetSwapInterval(1);
        LoadCard();
        // Players' computers differ most in these.
        app.Log.Info($"Window: {SDL_GetRevision()}, {SDL_GetCurrentVideoDriver()}, {GraphicsDriver}, {RuntimeInformation.OSDescription}");
        pace = new FramePace(RefreshRate);
        input = new WindowInput(app, window);
        screen = new Screen();
        draw = Draw;
        app.Window = this;
        app.Pictures.OpenWindow(app.Stage.Density);
    }

    /// <summary>Asks for the screen; false when there is none.</summary>
    public static bool FindScreen()
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) != 0) return true;
        // Signals end the game in a way of its own.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // Wayland gives windows neither a place nor an icon of their own; its X server does. Asked in vain, it complains on the console.
        if (OperatingSystem.IsLinux())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") == null ? "x11" : "x11,wayland");
        WindowInput.Prepare();
        // On X11 the library gets no input method: see XInputMethod. SDL 3.5.0 would stand still at the first key after the end of its
        // server, as with XMODIFIERS=@im=nabi when nabi is ended. On Wayland it looks there for the player's choice.
        var choice = SDL_getenv_unsafe("XMODIFIERS"u8) ?? "";
        SDL_setenv_unsafe("XMODIFIERS", "@im=none" + choice, 1);
        var found = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_setenv_unsafe("XMODIFIERS", choice, 1);
        return found;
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
        input.Hear();
        var hidden = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;
        app.Minimise(hidden);
        // It may stand on another monitor by now.
        if (RefreshRate is var rate && rate != pace.RefreshRate) pace = new FramePace(rate);
        app.Step(pace.Even(begin - last), hidden ? null : draw);
        LongWork.FramesAreLate = !hidden && pace.IsLate(begin - last);
        last = begin;
        var worked = Now;
        Worked = worked - begin;
        Present();
        input.ShowCursor();
        for (var next = hidden ? begin + HiddenFrame : pace.Next(begin, worked, Now); next - Now > 0.001; input.Gather())
            SDL_DelayNS((ulong)(Math.Min(next - Now, Nap) * 1e9));
        return !app.QuitAsked;
    }

    /// <summary>Runs and shows one frame of a given length, and waits for nothing.</summary>
    internal void Show(double seconds)
    {
        app.Step(seconds, draw);
        Present();
        input.Ignore();
    }

    /// <summary>Shows what has been drawn.</summary>
    internal void Swap() => SDL_GL_SwapWindow(window);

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
        app.Stage.Draw(painter);
        Render();
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = (byte*)Rlgl.ReadScreenPixels(width, height);
        new ReadOnlySpan<byte>(pixels, width * height * 4).CopyTo(new Span<byte>((void*)bitmap.GetPixels(), width * height * 4));
        Raylib.MemFree(pixels);
        return bitmap;
    }

    /// <summary>The place on the monitor of a point of the plane.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        var (middle, unit) = input.View;
        int left, top;
        SDL_GetWindowPosition(window, &left, &top);
        return new Vector2(left, top) + middle + new Vector2(point.X, -point.Y) * unit;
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
                fixed (uint* data = pixels)
                {
                    var icon = SDL_CreateSurfaceFrom(64, 64, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)data, 64 * sizeof(uint));
                    SDL_SetWindowIcon(window, icon);
                    SDL_DestroySurface(icon);
                }
            });
        });
    }

    public void Dispose()
    {
        place?.Keep();
        app.Pictures.CloseWindow();
        app.Window = null;
        input.Dispose();
        Rlgl.GlClose();
        SDL_GL_DestroyContext(card);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private double Now => Stopwatch.GetElapsedTime(start).TotalSeconds;

    private static string GraphicsDriver
    {
        get
        {
            const uint GL_RENDERER = 0x1F01, GL_VERSION = 0x1F02;
            var glGetString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"u8);
            return $"{Marshal.PtrToStringUTF8(glGetString(GL_RENDERER))}, OpenGL {Marshal.PtrToStringUTF8(glGetString(GL_VERSION))}";
        }
    }

    private int RefreshRate
    {
        get
        {
            var mode = SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(window));
            return mode == null ? 0 : (int)mode->refresh_rate;
        }
    }

    private void Draw()
    {
        Resize();
        if (resizedAt + Settling < Now) app.Pictures.OpenWindow(app.Stage.Density);
        app.Pictures.Step(app.Clock.RealTime);
        app.Stage.Draw(painter);
        if (app.Stage.Held) return;
        shown = true;
        Render();
        app.Pictures.Replace();
    }

    // A frame that was not drawn leaves the last picture in the window.
    private void Present()
    {
        if (shown) Swap();
        shown = false;
    }

    private void Render()
    {
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        var plane = app.Stage.View;
        int wide = (int)MathF.Round(plane.X * app.Stage.PixelsPerUnit), high = (int)MathF.Round(plane.Y * app.Stage.PixelsPerUnit);
        screen.Draw(painter, plane, (width - wide) / 2, (height - high) / 2, wide, high);
        Rlgl.Viewport(0, 0, width, height);
    }

    private void Resize()
    {
        int wide, high;
        SDL_GetWindowSizeInPixels(window, &wide, &high);
        if (wide == width && high == height || wide < 1 || high < 1) return;
        (width, height) = (wide, high);
        resizedAt = Now;
        app.Stage.Resize(width, height);
    }

    private void LoadCard()
    {
        var library = NativeLibrary.Load("SDL3", typeof(SDL3).Assembly, null);
        Rlgl.LoadExtensions((void*)NativeLibrary.GetExport(library, nameof(SDL_GL_GetProcAddress)));
        Resize();
        Rlgl.GlInit(width, height);
    }

    // By itself the X library ends the game where a driver cannot be loaded or an input method has just ended, and nobody is told.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Bear(nint display, nint error) => 0;
}
