using System.Diagnostics;
using System.Numerics;
using Client;
using Client.DevScenes.Engine;
using Client.Start;
using Client.Ui;
using SkiaSharp;

namespace Tests;

/// <summary>
/// Plays a scene in the real window by the system's own mouse and keyboard events. Beside all other tests some would come too late.
/// </summary>
[CollectionDefinition(nameof(WindowTests), DisableParallelization = true)]
[Collection(nameof(WindowTests))]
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
        for (var i = 0; i < 10; i++) window.Frame();
        Assert.True(Find("btn_jade").IsPressed);
        Tool("mouseup", "1");
        for (var i = 0; i < 10; i++) window.Frame();
        Assert.Equal(2, clicks);
        // Another window comes to the front while the button is held, and hears its release. The next press counts all the same.
        Tool("mousedown", "1");
        Until(() => Find("btn_jade").IsPressed);
        Tool("search", "--maxdepth", "0", ".*", "windowfocus");
        Until(() => !Find("btn_jade").IsPressed);
        Tool("mousemove", "2270", "1270", "mouseup", "1");
        for (var i = 0; i < 10; i++) window.Frame();
        Assert.Equal(2, clicks);
        // Clicks without length count where they fell, though the mouse is gone at once.
        Vector2 on = window.ToScreen(Find("btn_jade").WorldPosition), off = window.ToScreen(Vector2.Zero);
        string[] dart = ["mousemove", $"{on.X:0}", $"{on.Y:0}", "click", "1", "mousemove", $"{off.X:0}", $"{off.Y:0}"];
        Tool([.. Enumerable.Repeat(dart, 100).SelectMany(words => words)]);
        for (var i = 0; i < 10; i++) window.Frame();
        Assert.Equal(102, clicks);
        window.Settle();
        using var after = window.Picture();

        Assert.True(((Toggle)Find("switch")).On);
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
            for (var clock = Stopwatch.StartNew(); !test(); window.Frame())
                Assert.True(clock.Elapsed.TotalSeconds < 20, $"Heard only \"{Heard()}\".");
        }
    }

    [Fact]
    public void AFormHearsEachKeyOnceAndInItsOwnField()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var app = new App();
        using var window = new Window(app, 1138, 640, "test");
        var sent = 0;
        TextInput id = new("", new(300, 40)), password = new("", new(300, 40)) { Y = -100, Hidden = true };
        app.Scenes.Load(() => new Node("form") { Children = { id, password, new FormKeys([id, password], () => sent++) } });
        Point(window, id);
        id.Focused = true;
        // All three come within a frame.
        Tool("key", "--delay", "0", "a", "Tab", "b");
        Play(0);
        Assert.Equal(("a", "b"), (id.Text, password.Text));
        Tool("keydown", "Return");
        Play(2);
        Tool("keyup", "Return");
        Assert.Equal(1, sent);

        // On a busy machine a second has two frames, and the last key is heard in the third.
        void Play(double seconds)
        {
            var clock = Stopwatch.StartNew();
            for (var frames = 0; frames < 10 || clock.Elapsed.TotalSeconds < seconds; frames++) window.Frame();
        }
    }

    [Fact]
    public void AWindowThatLayOnAScreenWhichIsGoneOpensOnAnother()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var app = new App();
        app.Prefs.Set("window", "9000 9000 1138 640");
        using var window = new Window(app);
        var middle = window.ToScreen(Vector2.Zero);
        Assert.True(middle.X is > 0 and < 2276 && middle.Y is > 0 and < 1280, $"It lies round {middle}.");
    }

    [Fact]
    public void AWindowOpensAgainWhereItWasClosed()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var app = new App();
        app.Prefs.Set("window", "300 200 900 506");
        using (new Window(app)) app.Prefs.Set("window", "");
        Assert.Equal("300 200 900 506", app.Prefs.GetText("window"));
    }

    [Fact]
    public void AWindowThatGrowsKeepsEachPictureUntilItsSharperOneHasCome()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var app = new App();
        using var window = new Window(app, 1138, 640, "grows");
        Sprite seen = new("lobby/bg_light"), hidden = new("lobby/shade");
        app.Scenes.Load(() => new Node("pictures") { Children = { seen, hidden } });
        window.Settle();
        Page[] old = [.. window.Painter.Batches.Select(batch => batch.Page)];
        hidden.Active = false;
        Tool("search", "--class", "grows", "windowsize", "1920", "1080");
        // However slow the computer is: here each frame takes three seconds.
        for (var clock = Stopwatch.StartNew(); old.Any(page => page.Id != 0); Show()) Assert.True(clock.Elapsed.TotalSeconds < 20);
        hidden.Active = true;
        Show();

        void Show()
        {
            window.Show(3);
            Assert.Empty(window.Painter.Lacking.ToArray().Select(picture => picture.Name));
            Assert.DoesNotContain(window.Painter.Batches.ToArray(), batch => batch.Page.Id == 0);
        }
    }

    [Fact]
    public void AWindowWhoseSizeChangesTwiceKeepsAllThatIsSeen()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var app = new App();
        using var window = new Window(app, 1138, 640, "twice");
        var art = Path.Combine(new Content().Root, "art");
        var names = Directory.GetFiles(art, "*.svg", SearchOption.AllDirectories).Where(file => new FileInfo(file).Length > 3000).Order().Take(240)
            .Select(file => Path.GetRelativePath(art, file)[..^4]);
        app.Scenes.Load(() =>
        {
            var scene = new Node("pictures");
            foreach (var (place, name) in names.Index())
                scene.Add(new Sprite(name) { Position = new(place % 20 * 54 - 513, place / 20 * 50 - 275), Size = new(50, 46) });
            return scene;
        });
        window.Settle();
        foreach (var (width, height) in new[] { (1920, 1080), (1138, 640) })
        {
            Tool("search", "--class", "twice", "windowsize", $"{width}", $"{height}");
            for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < 1;)
            {
                window.Frame();
                Assert.Equal(0, window.Painter.Lacking.Length);
            }
        }
    }

    /// <summary>Types 카르멘 with the desktop's own input method, which keeps the last syllable open, and goes on at once.</summary>
    [Fact]
    public void AKoreanNameArrivesWhole()
    {
        using var method = InputMethod.Start();
        // It brings half a desktop with it, so ./test neither installs one nor starts it unasked.
        if (method == null) return;
        // It hangs while the window opens.
        method.Let("hang");
        Thread.Sleep(500);
        using var app = new App();
        using var window = new Window(app, 1138, 640, "test");
        method.Let("wake");
        Thread.Sleep(500);
        var sent = new List<string>();
        TextInput name = new("", new(300, 40)) { Submitted = sent.Add }, other = new("", new(300, 40)) { Y = -100, Hidden = true };
        var id = new TextInput("", new(300, 40)) { Y = -200, Plain = true, Submitted = sent.Add };
        var button = new Button(Pictures.White) { Size = new(100, 40), Y = 100, Clicked = () => sent.Add(name.Text) };
        var keys = new FormKeys([name, other], () => sent.Add(name.Text));
        app.Scenes.Load(() => new Node("form") { Children = { name, other, id, keys, button } });
        Point(window, button);
        name.Focused = true;
        BeginKorean();
        Write("BackSpace", "");
        for (var round = 0; round < 3; round++)
        {
            foreach (var end in new[] { "Return", "Tab", "click" })
            {
                name.Text = other.Text = "";
                name.Focused = true;
                sent.Clear();
                // A wrong letter is taken back from the last syllable.
                foreach (var step in "z ㅋ, k 카, f 칼, m 카르, a 카름, p 카르메, t 카르멧, BackSpace 카르메".Split(", "))
                    Write(step.Split(' ')[0], step.Split(' ')[1]);
                // The mouse is faster than the input method.
                if (end == "click") Tool("key", "s", "click", "1");
                else
                {
                    Write("s", "카르멘");
                    Tool("key", end);
                }
                Until(() => end == "Tab" ? other.Focused : sent.Count > 0);
                Assert.Equal((end, "카르멘"), (end, end == "Tab" ? name.Text : sent[0]));
                // Nothing of it comes again.
                for (var i = 0; i < 12; i++) window.Frame();
                Assert.Equal((end, "카르멘", ""), (end, name.Text, other.Text));
                if (end != "Tab") continue;
                // A field with dots takes the letters that stand on the keys.
                Tool("key", "k", "K", "1");
                Until(() => other.Text == "kK1");
            }
        }
        // Whoever copies or pastes in the middle of a syllable keeps it.
        name.Text = "";
        name.Focused = true;
        Write("z", "ㅋ");
        Write("k", "카");
        Tool("keydown", "Control_L");
        Until(() => name.Text == "카");
        Tool("keyup", "Control_L");
        sent.Clear();
        // An id takes the letters that stand on the keys. It hears its Enter, though the input method passes on the one before it after its
        // release.
        Tool("key", "Return");
        Until(() => sent.Count > 0);
        id.Focused = true;
        Tool("key", "k", "s");
        Until(() => id.Text == "ks");
        sent.Clear();
        Tool("key", "Return");
        Until(() => sent.Count > 0);
        name.Focused = true;
        // Programs that keep passwords or clippings press without length.
        app.Platform.Clipboard = "1234";
        for (var round = 0; round < 5; round++)
        {
            name.Text = "";
            Write("z", "ㅋ");
            Tool("key", "--delay", "0", "ctrl+a", "ctrl+v");
            Until(() => name.Text == "1234");
            for (var i = 0; i < 12; i++) window.Frame();
            Assert.Equal("1234", name.Text + app.Keyboard.Composing);
        }
        // In the middle of a syllable it hangs while the caret moves, ends in a long frame that moves it too, and comes again. Without it
        // the keys write their own letters.
        name.Text = "";
        Write("z", "ㅋ");
        method.Let("hang");
        Thread.Sleep(500);
        name.Text = "1";
        for (var i = 0; i < 4; i++) window.Frame();
        method.Let("end");
        Thread.Sleep(1000);
        name.Text = "12";
        Until(() => app.Keyboard.Composing == "");
        Write("a", "12ㅋa");
        other.Focused = true;
        window.Frame();
        name.Focused = true;
        Write("b", "12ㅋab");
        method.Let("begin");
        BeginKorean();

        void BeginKorean()
        {
            // It begins with Latin letters, and on a busy machine after a while, in which it loses some.
            var clock = Stopwatch.StartNew();
            do
            {
                Assert.True(clock.Elapsed.TotalSeconds < 60, $"The window hears no input method: a key wrote \"{name.Text}\" in place of ㅋ.");
                name.Text = "";
                Tool("key", "--delay", "100", "Hangul", "z");
                for (var i = 0; i < 120 && name.Text + app.Keyboard.Composing == ""; i++) window.Frame();
            }
            while (name.Text + app.Keyboard.Composing != "ㅋ");
        }

        void Write(string key, string seen)
        {
            Tool("key", key);
            Until(() => name.Text + app.Keyboard.Composing == seen);
        }

        void Until(Func<bool> test)
        {
            for (var clock = Stopwatch.StartNew(); !test(); window.Frame())
                Assert.True(clock.Elapsed.TotalSeconds < 20, $"There is only \"{name.Text}\", \"{app.Keyboard.Composing}\" and \"{other.Text}\".");
        }
    }

    private static void Point(Window window, Node node)
    {
        window.Frame();
        var at = window.ToScreen(node.WorldPosition);
        Tool("mousemove", $"{at.X:0}", $"{at.Y:0}");
    }

    private static bool IsGreen(SKBitmap picture, Node node, Vector2 beside)
    {
        var color = Pixel(picture, node.WorldPosition + beside);
        return color.Green > 120 && color.Green > color.Red + 40 && color.Green > color.Blue + 20;
    }

    private static int Brightest(SKBitmap picture, Node node)
    {
        var brightest = 0;
        for (var x = -110; x < 0; x++) brightest = Math.Max(brightest, (int)Pixel(picture, node.WorldPosition + new Vector2(x, 0)).Red);
        return brightest;
    }

    private static SKColor Pixel(SKBitmap picture, Vector2 at) => picture.GetPixel((int)(569 + at.X), (int)(320 - at.Y));

    private static void Tool(params string[] arguments)
    {
        using var tool = Process.Start("xdotool", arguments);
        tool.WaitForExit();
        Assert.Equal(0, tool.ExitCode);
    }
}
