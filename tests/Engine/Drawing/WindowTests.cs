/*
 * Sends events with xdotool, lets the window run frames until they have arrived, and compares
 * pictures taken before and after with the state of the nodes. Click, Until and Heard carry the
 * steps; IsGreen and Brightest read the pictures. The order matters: the input must be clicked
 * before text is typed, and each step waits for the label to report the one before.
 */
using System.Diagnostics;
using System.Numerics;
using Client;
using Client.DevScenes.Engine;
using Client.Start;
using SkiaSharp;

namespace Tests;

/// <summary>Plays a scene in the real window by the system's own mouse and keyboard events.</summary>
public class WindowTests
{
    [Fact]
    public void AScenePlaysInTheRealWindow()
    {
        // The events come from a tool of the X server; ./test brings both.
        if (!OperatingSystem.IsLinux()) return;
        using var app = new App();
        Game.Prepare(app, new ClientOptions());
        using var window = new Window(app, 1138, 640, "test");
        var scene = new TestWidgets();
        app.Scenes.Load(() => scene);
        // The first picture is the measure for the later one, so the scene has to come to rest
        // before it is taken.
        window.Settle();
        using var before = window.Picture();

        var clicks = 0;
        Find("btn_jade").Clicked += () => clicks++;
        Click(Find("switch"));
        Click(Find("input"));
        Tool("type", "1024");
        Until(() => Heard() == "typed 1024");
        Click(Find("btn_jade"));
        Until(() => Heard() == "clicked jade");
        // A slow click counts once too.
        Tool("mousedown", "1");
        // The event reaches the window on its own time, so several frames pass before the button
        // is looked at.
        for (var i = 0; i < 10; i++) window.Frame();
        Assert.True(Find("btn_jade").IsPressed);
        Tool("mouseup", "1");
        for (var i = 0; i < 10; i++) window.Frame();
        Assert.Equal(2, clicks);
        window.Settle();
        using var after = window.Picture();

        Assert.True(((Toggle)Find("switch")).On);
        // The button is green in both pictures and so proves that the right spot is read; the
        // switch turns green only once it is on.
        Assert.True(IsGreen(before, Find("btn_jade"), new(50, 0)) && IsGreen(after, Find("btn_jade"), new(50, 0)));
        Assert.True(!IsGreen(before, Find("switch"), new(-12, 0)) && IsGreen(after, Find("switch"), new(-12, 0)));
        // White letters stand in the dark well now.
        Assert.True(Brightest(before, Find("input")) < 200 && Brightest(after, Find("input")) > 240);
        Assert.Empty(app.Log.Errors);

        string Heard() => ((Label)Find("heard")).Text;

        Node Find(string name) => scene.All<Node>().First(node => node.Name == name);

        void Click(Node node)
        {
            var at = window.ToScreen(node.WorldPosition);
            // The whole click falls between two frames, as a tap on a touch pad does.
            Tool("mousemove", $"{at.X:0}", $"{at.Y:0}", "click", "1");
            for (var i = 0; i < 4; i++) window.Frame();
        }

        void Until(Func<bool> test)
        {
            // Tests before each frame and gives up after 20 seconds, naming what was heard last.
            for (var clock = Stopwatch.StartNew(); !test(); window.Frame())
                Assert.True(clock.Elapsed.TotalSeconds < 20, $"Heard only \"{Heard()}\".");
        }
    }

    private static bool IsGreen(SKBitmap picture, Node node, Vector2 beside)
    {
        var color = Pixel(picture, node.WorldPosition + beside);
        return color.Green > 120 && color.Green > color.Red + 40 && color.Green > color.Blue + 20;
    }

    private static int Brightest(SKBitmap picture, Node node)
    {
        var brightest = 0;
        // Scans the left 110 columns of the node's middle row. Red alone will do, as white is high
        // in every channel.
        for (var x = -110; x < 0; x++) brightest = Math.Max(brightest, (int)Pixel(picture, node.WorldPosition + new Vector2(x, 0)).Red);
        return brightest;
    }

    /// <summary>
    /// World positions count from the middle of the 1138 by 640 window with y upwards, pixels from
    /// the top left downwards: -12, 0 is pixel 557, 320.
    /// </summary>
    private static SKColor Pixel(SKBitmap picture, Vector2 at) => picture.GetPixel((int)(569 + at.X), (int)(320 - at.Y));

    private static void Tool(params string[] arguments)
    {
        using var tool = Process.Start("xdotool", arguments);
        tool.WaitForExit();
        Assert.Equal(0, tool.ExitCode);
    }
}
