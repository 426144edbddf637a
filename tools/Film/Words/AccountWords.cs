/*
 * Gives scripts words that fill in the identity check, paste the clipboard and make advertisements
 * fail. Typing goes through HandWords and so needs an input that has the keyboard, while NoAds
 * provides the app with another service whose advertisements only report failure.
 */
using Client.Lobby.Shop;

namespace Work.Films;

[Words("Account and services")]
public static class AccountWords
{
    [Word("chooses phone or card and fills in the check as an adult, up to the field of the recovery code", "check:phone key:Enter")]
    public static void Check(Film film, string way)
    {
        HandWords.Press(film, "btn_" + way);
        foreach (var text in new[] { "김민수", "19900315", way == "phone" ? "01012345678" : "4321" })
        {
            HandWords.Type(film, text);
            // Tab moves the keyboard on, and the next Type waits for a focused input. The key
            // stays down for one frame so that the game can notice it.
            film.App.Keyboard.Press(Engine.Key.Tab);
            film.Game.For(Film.Frame);
            film.App.Keyboard.Release(Engine.Key.Tab);
        }
    }

    [Word("writes what was copied into the input that has the keyboard", "check:card paste")]
    public static void Paste(Film film) => HandWords.Type(film, film.App.Platform.Clipboard);

    [Word("no advertisement loads; it must stand before the place", "no-ads lobby")]
    public static void NoAds(Film film) => film.App.Provide<AdService>(new Nothing());

    private sealed class Nothing : AdService
    {
        public override IAd Create(bool rewarded, Action<AdEvent> tell) => new Missing(tell);
    }

    private sealed class Missing(Action<AdEvent> tell) : IAd
    {
        public bool IsLoaded => false;

        /// <summary>
        /// Failure is told inside the call, so the listener hears it before Load returns.
        /// </summary>
        public void Load() => tell(AdEvent.FailedToLoad);

        public void Show() => tell(AdEvent.FailedToShow);
    }
}
