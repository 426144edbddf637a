/*
 * Draws a string as a row of sprites, with text labels for characters that have no picture. Each
 * Init call rebuilds the row from left to right, then shifts its parent node to centre it.
 */
namespace Client;

/// <summary>An amount or hand name written with pictures.</summary>
public class ViewImageFont : Node
{
    private const float SpaceWidth = 10, OtherWidth = 22;

    // Picture and the pen's way to the next character.
    private static readonly Dictionary<char, (string Picture, float Advance)> Pictures = new()
    {
        ['억'] = ("num_a1", 30),
        ['만'] = ("num_a2", 30),
        ['돌'] = ("num_a3", 35),
        ['파'] = ("num_a4", 35),
        ['!'] = ("num_a5", 20),
    };

    private readonly string folder;

    /// <param name="folder">Where the pictures "num0" to "num9" and "num_a1" to "num_a5" lie.</param>
    public ViewImageFont(string folder)
    {
        this.folder = folder;
        area = Add(new Node("area"));
    }

    public Node area { get; }

    public void Init(string str)
    {
        area.Clear();
        float pen = 0, width = 0;
        foreach (char character in str)
        {
            if (character == ' ')
            {
                pen += SpaceWidth;
                continue;
            }
            // An empty picture name marks a character without a sprite, which becomes a label
            // below.
            var (picture, advance) = char.IsAsciiDigit(character) ? ($"num{character}", 26) : Pictures.GetValueOrDefault(character, ("", OtherWidth));
            Node drawn = picture.Length > 0 ? new Sprite($"{folder}/{picture}") : new Label(character.ToString()) { FontSize = 30, Weight = Weight.Black };
            drawn.X = pen;
            area.Add(drawn);
            // Right edge of the latest glyph; spaces skip this, so trailing ones don't affect
            // centring.
            width = pen + drawn.Size.X / 2;
            pen += advance;
        }
        float first = area.Children.Count > 0 ? -area.Children[0].Size.X / 2 : 0;
        // For "12" with glyphs of equal width w, the edges are -w/2 and 26 + w/2, giving -13.
        area.X = -(first + width) / 2;
    }
}
