using Raylib_cs;

namespace Engine;

/// <summary>The machine behind a window: adds its clipboard.</summary>
public class DesktopPlatform : Platform
{
    public override string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
