using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Finds clicks that began and ended between two looks at the mouse: the window's library only tells the button's last state.
/// </summary>
/// <remarks>
/// It hears the X server's own events beside the window. Other systems have no such ear yet; there the mouse is asked every millisecond.
/// </remarks>
internal sealed unsafe partial class ShortClicks : IDisposable
{
    private const int GenericEvent = 35, RawButtonPress = 15, AllMasterDevices = 1, LeftButton = 1;

    private readonly nint display;
    private int heard, due, seen, quiet;
    private bool wasDown;

    public ShortClicks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            display = XOpenDisplay(0);
            if (display == 0) return;
            int major = 2, minor = 1;
            var mask = stackalloc byte[4];
            mask[RawButtonPress >> 3] = 1 << (RawButtonPress & 7);
            var events = new EventMask { Device = AllMasterDevices, Length = 4, Bits = mask };
            if (XIQueryVersion(display, ref major, ref minor) == 0) _ = XISelectEvents(display, XDefaultRootWindow(display), &events, 1);
        }
        catch (DllNotFoundException)
        {
            // Without these libraries there is no such ear either.
        }
    }

    /// <summary>How many whole clicks the window's library has missed. Ask after each look at the mouse.</summary>
    /// <param name="down">The button's state as the library tells it.</param>
    /// <param name="over">The pointer lies in the window.</param>
    public int Missed(bool down, bool over)
    {
        if (display == 0) return 0;
        if (down && !wasDown) seen++;
        wasDown = down;
        // What was heard before the last look must have been seen in it.
        var missed = down ? 0 : Math.Max(due - seen, 0);
        seen += missed;
        // Both ears agree again once the button has been up for a while: one of them may count presses at the window's edge.
        quiet = down ? 0 : quiet + 1;
        if (quiet > 20) seen = heard;
        Listen(over);
        due = heard;
        return missed;
    }

    public void Dispose()
    {
        if (display != 0) _ = XCloseDisplay(display);
    }

    private void Listen(bool over)
    {
        var data = stackalloc byte[192];
        while (XPending(display) > 0)
        {
            _ = XNextEvent(display, data);
            var cookie = (EventCookie*)data;
            if (cookie->Type != GenericEvent || XGetEventData(display, cookie) == 0) continue;
            if (over && cookie->Kind == RawButtonPress && ((RawEvent*)cookie->Data)->Detail == LeftButton) heard++;
            XFreeEventData(display, cookie);
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device, Length;
        public byte* Bits;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventCookie
    {
        public int Type;
        public nuint Serial;
        public int Sent;
        public nint Display;
        public int Extension, Kind;
        public uint Number;
        public void* Data;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct RawEvent
    {
        public int Type;
        public nuint Serial;
        public int Sent;
        public nint Display;
        public int Extension, Kind;
        public nuint Time;
        public int Device, Source, Detail;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, void* data);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, EventCookie* cookie);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, EventCookie* cookie);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
