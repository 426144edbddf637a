using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Hands the window's mouse and keyboard to the game.</summary>
internal sealed class WindowInput(App app) : IDisposable
{
    private static readonly (KeyboardKey From, Key To)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Space, Key.Space), (KeyboardKey.Enter, Key.Enter),
        (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up),
        (KeyboardKey.Down, Key.Down), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End), (KeyboardKey.A, Key.A),
        (KeyboardKey.C, Key.C), (KeyboardKey.V, Key.V),
        (KeyboardKey.X, Key.X), (KeyboardKey.F1, Key.F1), (KeyboardKey.F3, Key.F3),
    ];

    private readonly ShortClicks clicks = new();
    private (Vector2 At, bool Down) mouse;
    private MouseCursor cursor = MouseCursor.Default;

    /// <summary>The middle of the window in its own measure, and that measure for one unit of the plane.</summary>
    public (Vector2 Middle, float Unit) View => (new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()) / 2,
        app.Stage.PixelsPerUnit * Raylib.GetScreenHeight() / Raylib.GetRenderHeight());

    /// <summary>Passes on what has happened since the events were last asked for.</summary>
    public void Hear()
    {
        var (middle, unit) = View;
        var at = (Raylib.GetMousePosition() - middle) / unit;
        var now = (new Vector2(at.X, -at.Y), (bool)Raylib.IsMouseButtonDown(MouseButton.Left));
        var wheel = Raylib.GetMouseWheelMove();
        if (now != mouse || wheel != 0) app.Pointer.Feed(now.Item1, now.Item2, wheel);
        mouse = now;
        for (var missed = clicks.Missed(now.Item2, Raylib.IsCursorOnScreen()); missed > 0; missed--)
        {
            app.Pointer.Feed(now.Item1, true);
            app.Pointer.Feed(now.Item1, false);
        }

        var keyboard = app.Keyboard;
        keyboard.Shift = Raylib.IsKeyDown(KeyboardKey.LeftShift) || Raylib.IsKeyDown(KeyboardKey.RightShift);
        keyboard.Control = Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl)
            || Raylib.IsKeyDown(KeyboardKey.LeftSuper) || Raylib.IsKeyDown(KeyboardKey.RightSuper);
        // The queue also has keys that are up again by now.
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            foreach (var (from, to) in Keys)
            {
                if ((int)from != pressed) continue;
                keyboard.Press(to);
                if (!Raylib.IsKeyDown(from)) keyboard.Release(to);
            }
        }
        foreach (var (from, to) in Keys)
        {
            // A held Enter would send a form, close its answer and send it again; a held Escape would take back the exit it reserved.
            if (to is not (Key.Enter or Key.Escape) && Raylib.IsKeyPressedRepeat(from)) keyboard.Press(to);
            if (Raylib.IsKeyReleased(from)) keyboard.Release(to);
        }
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            keyboard.Type(char.ConvertFromUtf32(letter));
        if (Raylib.IsKeyPressed(KeyboardKey.F11)) Raylib.ToggleBorderlessWindowed();
    }

    /// <summary>Shows a hand over what can be pressed.</summary>
    public void ShowCursor()
    {
        var wanted = app.Pointer.Hovered switch
        {
            null => MouseCursor.Default,
            TextInput => MouseCursor.IBeam,
            _ => MouseCursor.PointingHand,
        };
        if (wanted == cursor) return;
        cursor = wanted;
        Raylib.SetMouseCursor(wanted);
    }

    public void Dispose() => clicks.Dispose();
}
