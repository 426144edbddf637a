using System.Text.RegularExpressions;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The machine behind a window: adds its clipboard and its notices.</summary>
public class DesktopPlatform : Platform
{
    private readonly DesktopNotices notices = new();

    public override void Notify(Notice notice) => notices.Show(notice, App.Current.Log);

    public override void WithdrawNotices() => notices.Withdraw(App.Current.Log);

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Tells something in a box of the system's own, with or without a window, and waits until it is closed.</summary>
    /// <returns>False where there is no screen.</returns>
    public static unsafe bool Tell(string title, string text) =>
        Window.FindScreen() && SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title,
            // Not every system breaks lines by itself.
            Regex.Replace(text, "(.{50,}?) ", "$1\n"), null);
}
