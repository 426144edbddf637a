using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The desktop's input method, as the window library passes it on: it makes letters of keys, and may keep the last ones open.</summary>
internal unsafe class InputMethod(SDL_Window* window) : IDisposable
{
    /// <summary>Whether it hears the keys.</summary>
    public virtual bool Listens
    {
        get => SDL_TextInputActive(window);
        set
        {
            if (value == Listens) return;
            if (value) SDL_StartTextInput(window);
            else SDL_StopTextInput(window);
        }
    }

    /// <summary>Where the letters are written: lists of further ones open there.</summary>
    public virtual void Place(SDL_Rect caret) => SDL_SetTextInputArea(window, &caret, 0);

    /// <summary>Makes it let go of the open letters. It answers by writing them, but not always.</summary>
    public virtual void Forget()
    {
        SDL_StopTextInput(window);
        SDL_StartTextInput(window);
    }

    /// <summary>The letters of an event that brings some.</summary>
    public virtual string TextOf(in SDL_Event next) =>
        next.Type == SDL_EventType.SDL_EVENT_TEXT_INPUT ? next.text.GetText() ?? "" : next.edit.GetText() ?? "";

    /// <summary>Forgets the letters that have come: their events are gone.</summary>
    public virtual void Ignore() { }

    public virtual void Dispose() { }
}
