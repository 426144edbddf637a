using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Hands the window's mouse and keyboard to the game, each event in its order and with its place.</summary>
internal sealed unsafe class WindowInput(App app, SDL_Window* window) : IDisposable
{
    private static readonly Dictionary<SDL_Keycode, Key> Keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_A] = Key.A,
        [SDL_Keycode.SDLK_C] = Key.C,
        [SDL_Keycode.SDLK_V] = Key.V,
        [SDL_Keycode.SDLK_X] = Key.X,
        [SDL_Keycode.SDLK_F1] = Key.F1,
        [SDL_Keycode.SDLK_F3] = Key.F3,
    };

    // Milliseconds in which an input method answers.
    private const int AnswerTime = 200;

    // Nanoseconds. No system waits longer before it repeats a held key.
    private const ulong RepeatTime = 1_200_000_000;

    private readonly Dictionary<SDL_SystemCursor, nint> cursors = [];
    private readonly InputMethod method = SDL_GetCurrentVideoDriver() == "x11" ? new XInputMethod(window) : new InputMethod(window);
    private readonly List<(SDL_Event Event, string Text)> waiting = [];
    private SDL_SystemCursor cursor = SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT;
    private Vector2 mouse;
    private bool down, asked;
    private string composed = "", answer = "", unwritten = "";
    private long answerDue;
    private (SDL_Keycode Key, ulong At) last;

    /// <summary>The middle of the window in its own measure, and that measure for one unit of the plane.</summary>
    public (Vector2 Middle, float Unit) View
    {
        get
        {
            int width, height;
            SDL_GetWindowSize(window, &width, &height);
            return (new Vector2(width, height) / 2, app.Stage.PixelsPerUnit / SDL_GetWindowPixelDensity(window));
        }
    }

    /// <summary>To be said before the screen is asked for.</summary>
    public static void Prepare()
    {
        // Else SDL 3.5.0 counts a short click twice where the window manager holds clicks back to raise windows: with xfwm4 in front of
        // another window, "xdotool mousedown 1 mouseup 1".
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        // A click that also brings the window to the front counts.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // The field shows the syllable that is being composed.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        // Letters by what stands on them, also where the layout is not Latin, and digits from either side.
        SDL_SetHint(SDL_HINT_KEYCODE_OPTIONS, "hide_numpad,latin_letters,french_numbers"u8);
    }

    /// <summary>Forgets what has happened: another hand steps the game.</summary>
    public void Ignore()
    {
        SDL_PumpEvents();
        SDL_FlushEvents(SDL_EventType.SDL_EVENT_FIRST, SDL_EventType.SDL_EVENT_LAST);
        method.Ignore();
    }

    /// <summary>Fetches events, so that an input method has its answers soon: many of them at once come in a wrong order.</summary>
    public void Gather()
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened)) waiting.Add((happened, TextOf(happened)));
    }

    /// <summary>Passes on what has happened since the last frame.</summary>
    public void Hear()
    {
        Serve(app.Keyboard.Field);
        Gather();
        // What is typed belongs to the field of its moment. So what may lead to another one ends what a frame hears of the keyboard.
        for (var led = false; waiting.Count > 0;)
        {
            var (next, text) = waiting[0];
            if (IsPress(next) && AwaitsLetters()) break;
            var leads = Leads(next);
            if (leads) app.Keyboard.Complete();
            if (IsPress(next) && app.Keyboard.Strokes.Count > 0 || led && IsTyped(next)) break;
            waiting.RemoveAt(0);
            Take(next, text);
            led |= leads;
        }
        // A resting mouse is told of too: something else may have come below it.
        if (!down && SDL_GetMouseFocus() == window) Feed(mouse);
    }

    /// <summary>Shows a hand over what can be pressed.</summary>
    public void ShowCursor()
    {
        var wanted = app.Pointer.Hovered switch
        {
            TextInput => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
            { Answers: true } => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
            _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
        };
        if (wanted == cursor) return;
        cursor = wanted;
        if (!cursors.TryGetValue(wanted, out var shape)) cursors[wanted] = shape = (nint)SDL_CreateSystemCursor(wanted);
        SDL_SetCursor((SDL_Cursor*)shape);
    }

    public void Dispose()
    {
        method.Dispose();
        foreach (var shape in cursors.Values) SDL_DestroyCursor((SDL_Cursor*)shape);
    }

    private static bool IsPress(in SDL_Event next) => next.Type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN;

    private static bool IsText(in SDL_Event next) =>
        next.Type is SDL_EventType.SDL_EVENT_TEXT_INPUT or SDL_EventType.SDL_EVENT_TEXT_EDITING;

    private static bool IsTyped(in SDL_Event next) => IsText(next) || next.Type == SDL_EventType.SDL_EVENT_KEY_DOWN;

    // A command counts too: it ends the open syllable, and the input method may write that only after it.
    private static bool Leads(in SDL_Event next) => IsPress(next) || next.Type == SDL_EventType.SDL_EVENT_KEY_DOWN
        && Keys.TryGetValue(next.key.key, out var key) && (IsCommand(next.key) || Keyboard.EndsLetters(key));

    private static bool IsCommand(in SDL_KeyboardEvent pressed) =>
        (pressed.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;

    private void Take(in SDL_Event next, string text)
    {
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                app.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                app.Keyboard.Complete();
                // Whoever comes to the front may hear the release of a held button in our place.
                down = false;
                app.Pointer.Lose();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Feed(new(next.motion.x, next.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                if (next.button.Button != SDLButton.SDL_BUTTON_LEFT) break;
                down = next.button.down;
                Feed(new(next.button.x, next.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // A row of tiles also moves by a wheel that is turned or swept sideways.
                var (aside, ahead) = (-next.wheel.x, next.wheel.y);
                Feed(new(next.wheel.mouse_x, next.wheel.mouse_y), MathF.Abs(aside) > MathF.Abs(ahead) ? aside : ahead);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                Take(next.key);
                if (text.Length > 0) app.Keyboard.Type(text);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                app.Keyboard.Composing = composed = text;
                if (text.Length > 0) (answer, unwritten) = ("", text);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                if (text != answer) app.Keyboard.Type(text);
                answer = unwritten = "";
                break;
        }
    }

    private void Feed(Vector2 place, float wheel = 0)
    {
        mouse = place;
        var (middle, unit) = View;
        var at = (place - middle) / unit;
        app.Pointer.Feed(new(at.X, -at.Y), down, wheel);
    }

    private void Take(in SDL_KeyboardEvent pressed)
    {
        var keyboard = app.Keyboard;
        keyboard.Shift = (pressed.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0;
        keyboard.Control = IsCommand(pressed);
        // An input method may pass on a key after its release. Then SDL 3.5.0 takes the next press for one that is still held: without
        // this, AKoreanNameArrivesWhole waits for its second Enter.
        var repeats = pressed.repeat && pressed.key == last.Key && pressed.timestamp < last.At + RepeatTime;
        if (pressed.down) last = (pressed.key, pressed.timestamp);
        if (pressed.key == SDL_Keycode.SDLK_F11 && pressed.down && !repeats) ToggleFull();
        if (!Keys.TryGetValue(pressed.key, out var key)) return;
        if (!pressed.down) keyboard.Release(key);
        // A held Enter would send a form, close its answer and send it again; a held Escape would take back the exit it reserved; a held
        // space would begin to spin after a feature that has ended its hold.
        else if (!repeats || key is not (Key.Enter or Key.Escape or Key.Space)) keyboard.Press(key);
    }

    /// <summary>
    /// The mouse is faster than an input method: letters that were struck before a press may come after it. So a press in the middle of a
    /// syllable asks for the rest, and waits for it.
    /// </summary>
    private bool AwaitsLetters()
    {
        if (!asked)
        {
            if (app.Keyboard.Composing.Length == 0) return false;
            asked = true;
            Forget();
        }
        while (waiting.FindIndex(happened => IsText(happened.Event)) is >= 0 and var place)
        {
            var (next, text) = waiting[place];
            waiting.RemoveAt(place);
            Take(next, text);
        }
        if (unwritten.Length > 0 && Environment.TickCount64 < answerDue) return true;
        asked = false;
        answerDue = 0;
        if (unwritten.Length > 0) app.Keyboard.Type(unwritten);
        (answer, unwritten) = (unwritten, "");
        app.Keyboard.Composing = composed = "";
        return false;
    }

    /// <summary>Makes the input method let go of the open letters, and gives it time to answer.</summary>
    private void Forget()
    {
        answerDue = Environment.TickCount64 + AnswerTime;
        method.Forget();
    }

    private void ToggleFull() =>
        SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    /// <summary>Gives the field that has the keyboard an input method, unless it hides its text or takes plain letters.</summary>
    private void Serve(TextInput? field)
    {
        if (composed != app.Keyboard.Composing)
        {
            // The game has written the letters, or let them go. The input method still has them, and writes them too. Whoever stops
            // listening before that loses the next letter.
            (answer, composed, unwritten) = (composed, "", "");
            Forget();
        }
        if (field is not { Hidden: false, Plain: false })
        {
            if (Environment.TickCount64 > answerDue) method.Listens = false;
            return;
        }
        method.Listens = true;
        // Lists of the input method open there.
        var (middle, unit) = View;
        var at = middle + new Vector2(field.Caret.X, -field.Caret.Y) * unit;
        var high = TextInput.CaretSize.Y * unit;
        var area = new SDL_Rect { x = (int)at.X, y = (int)(at.Y - high / 2), w = 1, h = (int)high };
        method.Place(area);
    }

    /// <summary>What an event writes. Where no input method listens, each key writes the letter that stands on it.</summary>
    private string TextOf(in SDL_Event next) => next.Type switch
    {
        SDL_EventType.SDL_EVENT_TEXT_INPUT or SDL_EventType.SDL_EVENT_TEXT_EDITING => method.TextOf(next),
        SDL_EventType.SDL_EVENT_KEY_DOWN when !method.Listens => LetterOf(next.key),
        _ => "",
    };

    private static string LetterOf(in SDL_KeyboardEvent pressed)
    {
        if ((pressed.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_GUI)) != 0) return "";
        var letter = SDL_GetKeyFromScancode(pressed.scancode, pressed.mod, false);
        // The keys of the number pad have numbers of their own.
        if (letter >= SDL_Keycode.SDLK_SCANCODE_MASK) letter = pressed.key;
        return letter is >= SDL_Keycode.SDLK_SPACE and < SDL_Keycode.SDLK_EXTENDED_MASK and not SDL_Keycode.SDLK_DELETE
            ? char.ConvertFromUtf32((int)letter)
            : "";
    }
}
