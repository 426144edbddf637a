using static Engine.XLibrary;

namespace Engine;

/// <summary>
/// The X library waits without end for an input method that hangs, or ends before it answers. It takes an empty answer from anybody, and
/// reads it as a failure: so one comes when the game has stood still for too long.
/// </summary>
internal sealed unsafe class XPatience : IDisposable
{
    // Milliseconds. One that is only slow answers within that time.
    private const int Longest = 3000;

    private readonly nint address;
    private readonly XClientMessageEvent empty;
    private readonly Timer timer;
    private int questions;

    public XPatience(nint display, nint window)
    {
        address = XDisplayString(display);
        // It tells of letters that lie under a name where there are none.
        var name = XInternAtom(display, "_XIM_PROTOCOL", 0);
        empty = new(ClientMessage, 0, 0, 0, window, name, 32, 1, name);
        timer = new(_ => Answer());
    }

    /// <summary>Begins a question; others may come within it. What it gives back ends it.</summary>
    public Question Begin()
    {
        if (questions++ == 0) timer.Change(Longest, Longest);
        return new(this);
    }

    public void Dispose()
    {
        using var ended = new ManualResetEvent(false);
        if (timer.Dispose(ended)) ended.WaitOne();
    }

    private void Answer()
    {
        // The window's own connection is the one that waits.
        var display = XOpenDisplay(address);
        if (display == 0) return;
        fixed (XClientMessageEvent* message = &empty) XSendEvent(display, empty.Window, 0, 0, message);
        Refuse(display);
        XCloseDisplay(display);
    }

    /// <summary>
    /// Before an input method is opened, the library asks it for its languages, in the name of a window that only the library knows. So
    /// the game hears for each window on the screen that there are none.
    /// </summary>
    private void Refuse(nint display)
    {
        nint root, parent;
        nint* windows;
        uint count;
        if (XQueryTree(display, XDefaultRootWindow(display), &root, &parent, &windows, &count) == 0) return;
        for (var i = 0; i < count; i++)
        {
            // Without a target, the window library would take it for something that is dropped here.
            var none = new XSelectionEvent(SelectionNotify, 0, 0, 0, windows[i], 0, 1, 0, 0);
            XSendEvent(display, empty.Window, 0, 0, &none);
        }
        if (windows != null) XFree((nint)windows);
    }

    public readonly struct Question(XPatience patience) : IDisposable
    {
        public void Dispose()
        {
            if (--patience.questions == 0) patience.timer.Change(Timeout.Infinite, Timeout.Infinite);
        }
    }
}
