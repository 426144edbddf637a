using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static Engine.XLibrary;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The desktop's input method on X11. When its server ends, the X library frees it, and tells only who asked to hear of that. The window
/// library does not ask, and would go on using it: so it gets none, and this one stands between the keys and it.
/// </summary>
internal sealed unsafe class XInputMethod : InputMethod
{
    // Milliseconds in which it has told what a key has written.
    private const int AnswerTime = 300;

    private static readonly XIMCallback* Answers = Prepare();

    // The X library may still call when the window is closed.
    private static XInputMethod? heard;

    private readonly SDL_Window* window;
    private readonly XPatience patience;
    private readonly nint display, view;
    // Of the events that nobody has read yet.
    private readonly Queue<string> texts = [];
    private readonly List<Rune> open = [];
    private nint method, context;
    private bool listens, focused;
    private long answerDue;
    private XPoint place;

    public XInputMethod(SDL_Window* window) : base(window)
    {
        this.window = window;
        var properties = SDL_GetWindowProperties(window);
        display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        view = (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        patience = new(display, view);
        heard = this;
        SDL_SetX11EventHook(&Hear, 0);
        // Open letters come as the player's locale writes them.
        setlocale(LC_CTYPE, "");
        if (Marshal.PtrToStringUTF8(nl_langinfo(CODESET)) != "UTF-8") setlocale(LC_CTYPE, "C.UTF-8");
        XSetLocaleModifiers("");
        // Tells of each that begins, and at once of one that is there.
        using var wait = patience.Begin();
        XRegisterIMInstantiateCallback(display, 0, 0, 0, &Come, 0);
    }

    public override bool Listens
    {
        get => listens && context != 0;
        set
        {
            listens = value;
            // One that was too slow before may answer by now.
            if (value && method == 0) Open("");
            // Without a server the X library itself puts accents on letters.
            if (value && method == 0) Open("@im=none");
            var hears = Listens && SDL_GetKeyboardFocus() == window;
            if (hears == focused) return;
            focused = hears;
            using var wait = patience.Begin();
            if (hears) XSetICFocus(context);
            else if (context != 0) XUnsetICFocus(context);
        }
    }

    public override void Place(SDL_Rect caret)
    {
        var below = new XPoint((short)caret.x, (short)(caret.y + caret.h));
        // Letters that come while libX11 1.8 waits for an answer are kept back by it until the next ones.
        if (below == place || !MayBeAsked() || Environment.TickCount64 < answerDue) return;
        place = below;
        var list = XVaCreateNestedList(0, Name("spotLocation"u8), &below, null, null, null, null, null, null, 0);
        using var wait = patience.Begin();
        XSetICValues(context, "preeditAttributes", list, 0);
        XFree(list);
    }

    public override void Forget()
    {
        using var wait = patience.Begin();
        var letters = MayBeAsked() ? Xutf8ResetIC(context) : 0;
        if (letters == 0) return;
        Edit(0, open.Count, "");
        Send(SDL_EventType.SDL_EVENT_TEXT_INPUT, Marshal.PtrToStringUTF8(letters)!);
        XFree(letters);
    }

    public override string TextOf(in SDL_Event next) => texts.Dequeue();

    public override void Ignore() => texts.Clear();

    public override void Dispose()
    {
        XUnregisterIMInstantiateCallback(display, 0, 0, 0, &Come, 0);
        SDL_SetX11EventHook(null, 0);
        heard = null;
        patience.Dispose();
    }

    /// <summary>
    /// Hears first what has come of it: the X library waits without end for one that has ended, and brings what was said before an answer
    /// in a wrong order.
    /// </summary>
    private bool MayBeAsked()
    {
        SDL_PumpEvents();
        return context != 0;
    }

    private void Open(string choice)
    {
        using var wait = patience.Begin();
        if (context != 0) XDestroyIC(context);
        if (method != 0) XCloseIM(method);
        Lose();
        XSetLocaleModifiers(choice);
        method = XOpenIM(display, 0, 0, 0);
        // The player's own choice holds for what comes later.
        XSetLocaleModifiers("");
        if (method == 0) return;
        XSetIMValues(method, "destroyCallback", &Answers[0], 0);
        var list = XVaCreateNestedList(0, Name("preeditStartCallback"u8), &Answers[1], Name("preeditCaretCallback"u8), &Answers[1],
            Name("preeditDrawCallback"u8), &Answers[2], Name("preeditDoneCallback"u8), &Answers[3], 0);
        context = XCreateIC(method, "clientWindow", view, "focusWindow", view, "inputStyle", XIMPreeditCallbacks | XIMStatusNothing,
            "preeditAttributes", list, 0);
        if (context == 0)
        {
            context = XCreateIC(method, "clientWindow", view, "focusWindow", view, "inputStyle", XIMPreeditNothing | XIMStatusNothing,
                null, 0, 0);
        }
        XFree(list);
    }

    private void Lose()
    {
        (method, context, focused, place) = (0, 0, false, default);
        if (open.Count == 0) return;
        // Nobody else writes what was open.
        var letters = string.Concat(open);
        Edit(0, open.Count, "");
        Send(SDL_EventType.SDL_EVENT_TEXT_INPUT, letters);
    }

    /// <summary>Whether the window library hears of an event too.</summary>
    private bool Passes(XKeyEvent* happened)
    {
        if (happened->Type == ButtonPress && happened->Keycode == 1) Release(happened);
        if (happened->Type is not (KeyPress or KeyRelease) || happened->Window != view || context == 0) return true;
        // Letters that an input method writes come as a key that does not exist.
        var written = happened->Keycode == 0;
        if (!listens && !written) return true;
        answerDue = Environment.TickCount64 + AnswerTime;
        using (patience.Begin())
            if (XFilterEvent(happened, 0) != 0) return false;
        if (happened->Type == KeyPress && (written || (happened->State & (ControlMask | Mod1Mask | Mod4Mask)) == 0)) Write(happened);
        if (!written) Hold(happened->State);
        return !written;
    }

    /// <summary>
    /// SDL 3.5.0 gives each key the modifiers that are held by now, and an input method may pass on a key after their release. Without
    /// this, AKoreanNameArrivesWhole loses its Ctrl+A.
    /// </summary>
    private static void Hold(uint modifiers)
    {
        var held = SDL_GetModState() & ~(SDL_Keymod.SDL_KMOD_SHIFT | SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI);
        if ((modifiers & ShiftMask) != 0) held |= SDL_Keymod.SDL_KMOD_LSHIFT;
        if ((modifiers & ControlMask) != 0) held |= SDL_Keymod.SDL_KMOD_LCTRL;
        if ((modifiers & Mod4Mask) != 0) held |= SDL_Keymod.SDL_KMOD_LGUI;
        SDL_SetModState(held);
    }

    /// <summary>
    /// Where the window lost the keyboard while a button was held, SDL 3.5.0 hears of no release, and then not of the next press. So it
    /// hears of the release before that. Without this, AScenePlaysInTheRealWindow misses a click.
    /// </summary>
    private void Release(XKeyEvent* press)
    {
        if ((SDL_GetMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) == 0) return;
        XPutBackEvent(display, press);
        press->Type = ButtonRelease;
    }

    private void Write(XKeyEvent* happened)
    {
        Span<byte> letters = stackalloc byte[64];
        var length = Look(letters);
        if (length > letters.Length) length = Look(letters = new byte[length]);
        if (length == 0 || char.IsControl((char)letters[0])) return;
        Send(SDL_EventType.SDL_EVENT_TEXT_INPUT, Encoding.UTF8.GetString(letters[..length]));

        int Look(Span<byte> room)
        {
            nint key;
            int state;
            fixed (byte* start = room) return Xutf8LookupString(context, happened, start, room.Length, &key, &state);
        }
    }

    private void Edit(int first, int length, string by)
    {
        first = Math.Clamp(first, 0, open.Count);
        open.RemoveRange(first, Math.Clamp(length, 0, open.Count - first));
        open.InsertRange(first, by.EnumerateRunes());
        Send(SDL_EventType.SDL_EVENT_TEXT_EDITING, string.Concat(open));
    }

    /// <summary>Puts letters among the window library's events, where they belong between the keys.</summary>
    private void Send(SDL_EventType type, string text)
    {
        var written = new SDL_Event { type = (uint)type };
        if (SDL_PushEvent(&written)) texts.Enqueue(text);
    }

    private static XIMCallback* Prepare()
    {
        var answers = (XIMCallback*)NativeMemory.Alloc(4, (nuint)sizeof(XIMCallback));
        answers[0] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, void>)&End);
        answers[1] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, int>)&Begin);
        answers[2] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, XIMPreeditDrawCallbackStruct*, void>)&Draw);
        answers[3] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, void>)&Clear);
        return answers;
    }

    // A text of the program's own lies still.
    private static byte* Name(ReadOnlySpan<byte> name) => (byte*)Unsafe.AsPointer(ref MemoryMarshal.GetReference(name));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Hear(nint data, nint happened) => heard?.Passes((XKeyEvent*)happened) ?? true;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Come(nint display, nint data, nint nothing) => heard?.Open("");

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void End(nint method, nint data, nint nothing) => heard?.Lose();

    // Any number of letters may be open. Where the caret stands among them is not shown.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Begin(nint context, nint data, nint nothing) => -1;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Draw(nint context, nint data, XIMPreeditDrawCallbackStruct* change)
    {
        var text = (XIMText*)change->Text;
        // Only their colours change.
        if (text != null && text->String == 0 && text->Length > 0) return;
        heard?.Edit(change->ChgFirst, change->ChgLength, text == null ? "" : Marshal.PtrToStringUTF8(text->String) ?? "");
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Clear(nint context, nint data, nint nothing) => heard?.Edit(0, int.MaxValue, "");
}
