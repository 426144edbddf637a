/*
 * Takes pictures of the running game through the film's camera, singly or on contact sheets. Film
 * and Series share Repeat, which alternates a picture with some frames of play; Watch and Crop
 * only change settings that the camera applies to later pictures.
 */
using SkiaSharp;
using Work.Playing;

namespace Work.Films;

[Words("Pictures", 3)]
public static class PictureWords
{
    [Word("saves one picture", "shot shot:won")]
    public static void Shot(Film film, string name = "") => film.Camera.Shot(name);

    [Word("puts a picture on the contact sheet, which is saved when full (24) and at the end", "keep:before")]
    public static void Keep(Film film, string caption = "") => film.Camera.Keep(caption);

    [Word("saves the contact sheet and begins a new one")]
    public static void Sheet(Film film, string name = "") => film.Camera.SaveSheet(name);

    [Word("a sheet of its own, one picture every so many frames (60 a second)", "film:24:4")]
    public static void Film(Film film, int pictures, int frames = 1)
    {
        // Saves what was kept before, so that these pictures begin on a fresh sheet.
        film.Camera.SaveSheet();
        Repeat(film, pictures, frames, () => film.Camera.Keep(""));
        film.Camera.SaveSheet();
    }

    [Word("the same as single pictures", "series:6:10")]
    public static void Series(Film film, int pictures, int frames = 1) => Repeat(film, pictures, frames, () => film.Camera.Shot());

    [Word("keeps a picture every so many seconds during the words that follow; 0 ends it", "watch:0.5 spin idle watch:0")]
    public static void Watch(Film film, double seconds) => film.Camera.Watch(seconds);

    [Word("later pictures show only LEFT,TOP,WIDTH,HEIGHT; without a box all again", "crop:300,100,540,400")]
    public static void Crop(Film film, string box = "")
    {
        // The box comes in stage units and is cut down to whole pixels: at 2 pixels per unit,
        // 300,100,540,400 becomes 600,200,1080,800. Exactly four numbers are accepted, and width
        // and height must still be above 0 after the cut.
        var pixels = Array.ConvertAll(Aim.Numbers(box), units => (int)(units * film.App.Stage.PixelsPerUnit));
        film.Camera.Crop = box == "" ? null
            : pixels is [var left, var top, > 0 and var width, > 0 and var height] ? SKRectI.Create(left, top, width, height)
            : throw new PlayFailure("A box is LEFT,TOP,WIDTH,HEIGHT.");
    }

    private static void Repeat(Film film, int pictures, int frames, Action take)
    {
        for (; pictures > 0; pictures--)
        {
            // The picture comes before the time, so the first shows the present moment. With 6
            // pictures and 10 frames, 60 frames pass, the last 10 after the final picture.
            take();
            film.Game.For(frames * Films.Film.Frame);
        }
    }
}
