/*
 * Lets a script wait for things and print what a player could read or press. The waits run the
 * game until Sight agrees or the time is up, and the printing words only look, without letting
 * time pass. Buttons and Texts share Print, whose points are written by Aim.
 */
using Engine;
using Work.Playing;

namespace Work.Films;

[Words("Waiting and reading", 2)]
public static class EyeWords
{
    [Word("lets time pass", "run:1.5")]
    public static void Run(Film film, double seconds) => film.Game.For(seconds);

    [Word("waits until it is in view, by default up to 60 s", "seen:pop_common")]
    public static void Seen(Film film, string what, double seconds = 60) =>
        film.Await(() => film.Sight.Shows(what), seconds, () => $"No {what} is seen.");

    /// <summary>
    /// Succeeds at once if it was not in view to begin with, so a script should see it first.
    /// </summary>
    [Word("waits until it is no longer in view", "gone:pop_common:5")]
    public static void Gone(Film film, string what, double seconds = 60) =>
        film.Await(() => !film.Sight.Shows(what), seconds, () => $"{what} stays.");

    [Word("prints what can be pressed: point, name, caption")]
    public static void Buttons(Film film)
    {
        // Groups each text under the nearest node at or above it that takes presses. A button
        // without texts gets an empty group, not an error.
        var texts = film.Sight.Texts.ToLookup(Sight.Control);
        foreach (var node in film.Sight.Pressable)
        {
            var caption = string.Join(" | ", texts[node].Take(4).Select(Sight.Read));
            Print(film, node, node is Button { Enabled: false } ? caption + " (off)" : caption);
        }
    }

    [Word("prints the texts in view; with a name only those below that node", "texts texts:pop_common")]
    public static void Texts(Film film, string below = "")
    {
        var wanted = film.Sight.Texts;
        // Intersect keeps the order of the texts in view. A name that matches nothing leaves
        // nothing to print and is no failure.
        if (below != "") wanted = wanted.Intersect(film.Sight.Find(below).SelectMany(node => node.All<Label>()));
        foreach (var label in wanted) Print(film, label, Sight.Read(label));
    }

    [Word("prints the scene, the open popups and the requests so far")]
    public static void Where(Film film) => Console.WriteLine($"{film.Sight}\nSent: {string.Join(", ", film.Game.Line.Sent)}.");

    private static void Print(Film film, Node node, string text)
    {
        // The node must have a parent, whose name helps to tell apart nodes that are called the
        // same.
        var name = $"{Sight.NameOf(node.Parent!)}/{Sight.NameOf(node)}";
        Console.WriteLine($"{Aim.Write(film, node.ToWorld(node.Bounds.Middle)),9}  {name,-40} {text}".TrimEnd());
    }
}
