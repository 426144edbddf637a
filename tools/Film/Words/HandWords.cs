/*
 * Turns script words into pointer and keyboard input. Aim finds the point for a name, text or
 * position, Feed hands the pointer's state to the app and plays one frame, and the other pointer
 * words are built on it. Hold can leave the pointer down, and then Release must follow.
 */
using System.Numerics;
using Engine;

namespace Work.Films;

[Words("Hands. All goes through the real pointer and keyboard.", 1)]
public static class HandWords
{
    [Word("waits up to 10 s for it, scrolls to it, presses; fails if it is covered or off", "press:btn_shop press:확인")]
    public static void Press(Film film, string what) => Tap(film, Aim.At(film, what));

    [Word("presses it if it can be pressed right now", "try:btn_close")]
    public static void Try(Film film, string what)
    {
        if (Aim.Now(film, what) is { } point) Tap(film, point);
    }

    [Word("keeps it pressed; without seconds until release", "hold:btn_spin:2.5")]
    public static void Hold(Film film, string what, double seconds = 0)
    {
        Feed(film, Aim.At(film, what), true);
        // Zero or less leaves the pointer down while the following words play.
        if (seconds <= 0) return;
        film.Game.For(seconds);
        Release(film);
    }

    [Word("lets go")]
    public static void Release(Film film) => Feed(film, film.App.Pointer.Position, false);

    [Word("drags from one WHAT to another", "drag:800,400:300,400")]
    public static void Drag(Film film, string from, string to, double seconds = 0.3)
    {
        var (start, end) = (Aim.At(film, from), Aim.At(film, to));
        // At least one step, so that even a drag of 0 seconds feeds both ends: frame 0 at the
        // start, frame 1 at the end. It also keeps the division below from being by zero.
        var frames = Math.Max(1, (int)(seconds / Film.Frame));
        for (var frame = 0; frame <= frames; frame++) Feed(film, Vector2.Lerp(start, end, (float)frame / frames), true);
        Release(film);
    }

    [Word("turns the wheel over it, down or, below 0, up", "scroll:569,400:5")]
    public static void Scroll(Film film, string what, float steps)
    {
        // The sign turns here: 5 steps down are fed as -5.
        Feed(film, Aim.At(film, what), false, -steps);
        film.Game.For(0.5);
    }

    [Word("writes into the input that has the keyboard", "press:tf_input type:민수")]
    public static void Type(Film film, string text)
    {
        film.Await(() => film.App.Stage.Drawn.Any(node => node is TextInput { Focused: true }), 5, () => "No input has the keyboard.");
        // One that has only just appeared hears nothing in its first frame.
        film.Game.For(Film.Frame);
        film.App.Keyboard.Type(text);
        film.Game.For(Film.Frame);
    }

    [Word("presses a key", "key:Enter key:Backspace:3")]
    public static void Key(Film film, Key key, int times = 1)
    {
        // Press and release get a frame each, so that repeated strokes stay separate: 3 times take
        // 6 frames.
        for (; times > 0; times--)
        {
            film.App.Keyboard.Press(key);
            film.Game.For(Film.Frame);
            film.App.Keyboard.Release(key);
            film.Game.For(Film.Frame);
        }
    }

    [Word("the back key, then half a second")]
    public static void Back(Film film)
    {
        // Written with its namespace, since plain Key would mean the method above.
        Key(film, Engine.Key.Escape);
        film.Game.For(0.5);
    }

    private static void Tap(Film film, Vector2 point)
    {
        // Down and up are fed in separate frames, so a press takes two.
        Feed(film, point, true);
        Feed(film, point, false);
    }

    private static void Feed(Film film, Vector2 point, bool down, float wheel = 0)
    {
        film.App.Pointer.Feed(point, down, wheel);
        film.Game.For(Film.Frame);
    }
}
