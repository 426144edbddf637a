using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What of the X library the window library leaves to us: input methods and errors. The names are the library's own.</summary>
internal static unsafe class XLibrary
{
    /// <summary>Kinds of events.</summary>
    public const int KeyPress = 2, KeyRelease = 3, ButtonPress = 4, ButtonRelease = 5, SelectionNotify = 31, ClientMessage = 33;

    /// <summary>Keys that are held: Alt and the system's own are the first and the fourth modifier.</summary>
    public const uint ShiftMask = 1 << 0, ControlMask = 1 << 2, Mod1Mask = 1 << 3, Mod4Mask = 1 << 6;

    /// <summary>Who shows the letters that are still open, and what the input method has to tell.</summary>
    public const nint XIMPreeditCallbacks = 0x0002, XIMPreeditNothing = 0x0008, XIMStatusNothing = 0x0400;

    /// <summary>What of a locale is asked for or set.</summary>
    public const int LC_CTYPE = 0, CODESET = 14;

    private const string X = "libX11.so.6";

    // The library reads as much as its longest event has.
    private const int EventSize = 192;

    public readonly record struct XIMCallback(nint ClientData, nint Callback);

    public readonly record struct XIMPreeditDrawCallbackStruct(int Caret, int ChgFirst, int ChgLength, nint Text);

    public readonly record struct XIMText(ushort Length, nint Feedback, int EncodingIsWchar, nint String);

    public readonly record struct XPoint(short X, short Y);

    /// <summary>The event of a mouse button has the same parts.</summary>
    public record struct XKeyEvent(int Type, nuint Serial, int SendEvent, nint Display, nint Window, nint Root, nint Subwindow, nuint Time,
        int X, int Y, int XRoot, int YRoot, uint State, uint Keycode);

    /// <summary>A program's message to another.</summary>
    [StructLayout(LayoutKind.Sequential, Size = EventSize)]
    public readonly record struct XClientMessageEvent(int Type, nuint Serial, int SendEvent, nint Display, nint Window, nint MessageType,
        int Format, nint First, nint Second);

    /// <summary>The answer to who asked for a selection. Without a property there is none.</summary>
    [StructLayout(LayoutKind.Sequential, Size = EventSize)]
    public readonly record struct XSelectionEvent(int Type, nuint Serial, int SendEvent, nint Display, nint Requestor, nint Selection,
        nint Target, nint Property, nuint Time);

    [DllImport(X)]
    public static extern nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [DllImport(X)]
    public static extern nint XSetLocaleModifiers(string choice);

    [DllImport(X)]
    public static extern int XRegisterIMInstantiateCallback(nint display, nint data, nint name, nint kind,
        delegate* unmanaged[Cdecl]<nint, nint, nint, void> come, nint with);

    [DllImport(X)]
    public static extern int XUnregisterIMInstantiateCallback(nint display, nint data, nint name, nint kind,
        delegate* unmanaged[Cdecl]<nint, nint, nint, void> come, nint with);

    [DllImport(X)]
    public static extern nint XOpenIM(nint display, nint data, nint name, nint kind);

    [DllImport(X)]
    public static extern int XCloseIM(nint method);

    // These four take any number of names, each with its value, up to a zero.
    [DllImport(X)]
    public static extern nint XVaCreateNestedList(int unused, byte* name1, void* value1, byte* name2, void* value2, byte* name3, void* value3,
        byte* name4, void* value4, nint end);

    [DllImport(X)]
    public static extern nint XSetIMValues(nint method, string name, void* value, nint end);

    [DllImport(X)]
    public static extern nint XCreateIC(nint method, string name1, nint value1, string name2, nint value2, string name3, nint value3,
        string? name4, nint value4, nint end);

    [DllImport(X)]
    public static extern nint XSetICValues(nint context, string name, nint value, nint end);

    [DllImport(X)]
    public static extern void XDestroyIC(nint context);

    [DllImport(X)]
    public static extern void XSetICFocus(nint context);

    [DllImport(X)]
    public static extern void XUnsetICFocus(nint context);

    [DllImport(X)]
    public static extern nint Xutf8ResetIC(nint context);

    [DllImport(X)]
    public static extern int Xutf8LookupString(nint context, XKeyEvent* happened, byte* letters, int room, nint* key, int* state);

    [DllImport(X)]
    public static extern int XFilterEvent(XKeyEvent* happened, nint window);

    [DllImport(X)]
    public static extern int XPutBackEvent(nint display, XKeyEvent* happened);

    [DllImport(X)]
    public static extern nint XOpenDisplay(nint name);

    [DllImport(X)]
    public static extern int XCloseDisplay(nint display);

    [DllImport(X)]
    public static extern nint XDisplayString(nint display);

    [DllImport(X)]
    public static extern nint XInternAtom(nint display, string name, int onlyIfThere);

    [DllImport(X)]
    public static extern nint XDefaultRootWindow(nint display);

    [DllImport(X)]
    public static extern int XQueryTree(nint display, nint window, nint* root, nint* parent, nint** windows, uint* count);

    [DllImport(X)]
    public static extern int XSendEvent(nint display, nint window, int passesOn, nint kinds, void* message);

    [DllImport(X)]
    public static extern int XFree(nint memory);

    [DllImport("libc")]
    public static extern nint setlocale(int kind, string locale);

    [DllImport("libc")]
    public static extern nint nl_langinfo(int kind);
}
