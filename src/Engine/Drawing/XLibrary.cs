/*
 * Binds functions of libX11 and libc with the constants and structs they need, so that typed text
 * can come through an input method. It keeps no state and checks no result: handles travel as
 * nint, and callers test for zero themselves. The locale and its modifiers must be set before
 * XOpenIM, whose handle XCreateIC then needs. Events go through XFilterEvent before
 * Xutf8LookupString turns key presses into letters. Contexts are destroyed before their method is
 * closed.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What of the X library the window library leaves to us: input methods and errors. The names are the library's own.</summary>
internal static unsafe class XLibrary
{
    /// <summary>Kinds of events.</summary>
    public const int KeyDown = 2, KeyUp = 3, ButtonDown = 4, ButtonUp = 5, Handed = 31, Told = 33;

    /// <summary>The keys that make a command of a letter: Control, Alt and the system's own.</summary>
    public const uint Commands = 1 << 2 | 1 << 3 | 1 << 6;

    /// <summary>Who shows the letters that are still open.</summary>
    public const nint We = 0x0002 | 0x0400, Nobody = 0x0008 | 0x0400;

    /// <summary>What of a locale is asked for or set.</summary>
    public const int Writing = 0, NameOfWriting = 14;

    private const string X = "libX11.so.6";

    public readonly record struct Answer(nint Data, nint Call);

    public readonly record struct Change(int Caret, int First, int Length, nint Text);

    /// <summary>
    /// Length counts characters, not bytes, whichever form Letters points to; Wide tells which one
    /// that is.
    /// </summary>
    public readonly record struct Text(ushort Length, nint Colours, int Wide, nint Letters);

    public readonly record struct Spot(short X, short Y);

    /// <summary>
    /// The native side reads and writes these fields by their offsets, so neither order nor widths
    /// may change. nuint stands where C has an unsigned long.
    /// </summary>
    public record struct Happening(int Type, nuint Serial, int Sent, nint Display, nint Window, nint Root, nint Below, nuint Time,
        int X, int Y, int RootX, int RootY, uint State, uint Key);

    /// <summary>A program's message to another. The library reads as much as its longest event has.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    public readonly record struct Message(int Type, nuint Serial, int Sent, nint Display, nint Window, nint Name, int Format, nint First,
        nint Second);

    /// <summary>
    /// The handler counts for the whole process, and the one before it is returned. No exception
    /// may leave it, as its caller is native code.
    /// </summary>
    [DllImport(X)]
    public static extern nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [DllImport(X)]
    public static extern nint XSetLocaleModifiers(string choice);

    [DllImport(X)]
    public static extern int XRegisterIMInstantiateCallback(nint display, nint data, nint name, nint kind,
        delegate* unmanaged[Cdecl]<nint, nint, nint, void> come, nint with);

    /// <summary>
    /// Takes off only what was registered with the same function and the same "with", so keep both.
    /// </summary>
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

    /// <summary>
    /// Returns zero on success, otherwise the name of the first value that was not set.
    /// </summary>
    [DllImport(X)]
    public static extern nint XSetIMValues(nint method, string name, void* value, nint end);

    /// <summary>
    /// A null name4 arrives as a zero pointer and ends the list there, which makes the fourth pair
    /// optional.
    /// </summary>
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

    /// <summary>
    /// The text returned belongs to the caller, who frees it with XFree; zero means there was none.
    /// </summary>
    [DllImport(X)]
    public static extern nint Xutf8ResetIC(nint context);

    /// <summary>
    /// Returns the number of bytes. If room is too small, state says so and the result is the size
    /// needed for a second call with the same event.
    /// </summary>
    [DllImport(X)]
    public static extern int Xutf8LookupString(nint context, Happening* happened, byte* letters, int room, nint* key, int* state);

    /// <summary>
    /// Anything but zero means the input method has taken the event, and the caller must drop it.
    /// </summary>
    [DllImport(X)]
    public static extern int XFilterEvent(Happening* happened, nint window);

    [DllImport(X)]
    public static extern int XPutBackEvent(nint display, Happening* happened);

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

    /// <summary>
    /// The list put into windows is the library's memory and goes back through XFree, unless it is
    /// zero.
    /// </summary>
    [DllImport(X)]
    public static extern int XQueryTree(nint display, nint window, nint* root, nint* parent, nint** windows, uint* count);

    [DllImport(X)]
    public static extern int XSendEvent(nint display, nint window, int passesOn, nint kinds, Message* message);

    [DllImport(X)]
    public static extern int XFree(nint memory);

    [DllImport("libc")]
    public static extern nint setlocale(int kind, string locale);

    /// <summary>
    /// The pointer leads into memory of the C library: copy the text before another setlocale or
    /// nl_langinfo, and don't free it.
    /// </summary>
    [DllImport("libc")]
    public static extern nint nl_langinfo(int kind);
}
