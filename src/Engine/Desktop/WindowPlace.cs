using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Where a window stands: as the player left it, as far as today's screen has room for that, or as suits the screen.</summary>
internal sealed unsafe class WindowPlace(Prefs prefs, SDL_Window* window)
{
    public const int LeastWidth = 569, LeastHeight = 320;

    private const string PlaceKey = "window", FullKey = "window_full", MaximisedKey = "window_maximised";

    // What the system draws round a window is known only once it is shown.
    private const int TitleBar = 40;

    /// <summary>Moves the window there, before it is shown.</summary>
    public void Return()
    {
        var place = Kept() ?? default;
        SDL_Rect room;
        SDL_GetDisplayUsableBounds(place.w > 0 ? SDL_GetDisplayForRect(&place) : SDL_GetPrimaryDisplay(), &room);
        (room.y, room.h) = (room.y + TitleBar, room.h - TitleBar);
        if (place.w == 0) place = Suiting(room);
        place.w = Math.Min(place.w, room.w);
        place.h = Math.Min(place.h, room.h);
        SDL_SetWindowSize(window, place.w, place.h);
        SDL_SetWindowPosition(window,
            Math.Clamp(place.x, room.x, room.x + room.w - place.w), Math.Clamp(place.y, room.y, room.y + room.h - place.h));
        if (prefs.GetInt(MaximisedKey) != 0) SDL_MaximizeWindow(window);
        if (prefs.GetInt(FullKey) != 0) SDL_SetWindowFullscreen(window, true);
    }

    /// <summary>Remembers it for the next time; the window ends after this.</summary>
    public void Keep()
    {
        // Only a plain window tells its place. Where the desktop can, nobody sees it become one.
        SDL_SetWindowOpacity(window, 0);
        Leave(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);
        prefs.Set(FullKey, Leave(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) ? 1 : 0);
        prefs.Set(MaximisedKey, Leave(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) ? 1 : 0);
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        prefs.Set(PlaceKey, $"{x} {y} {width} {height}");
    }

    private bool Leave(SDL_WindowFlags state)
    {
        if (!SDL_GetWindowFlags(window).HasFlag(state)) return false;
        if (state == SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) SDL_SetWindowFullscreen(window, false);
        else SDL_RestoreWindow(window);
        SDL_SyncWindow(window);
        return true;
    }

    private SDL_Rect? Kept()
    {
        var place = prefs.GetText(PlaceKey).Split(' ').Select(part => int.TryParse(part, out var number) ? number : 0).ToArray();
        return place is [int x, int y, >= LeastWidth and int width, >= LeastHeight and int height]
            ? new SDL_Rect { x = x, y = y, w = width, h = height }
            : null;
    }

    private static SDL_Rect Suiting(SDL_Rect room)
    {
        int width = Math.Min(room.w, room.h * 8 / 10 * 16 / 9), height = width * 9 / 16;
        return new SDL_Rect { x = room.x + (room.w - width) / 2, y = room.y + (room.h - height) / 2, w = width, h = height };
    }
}
