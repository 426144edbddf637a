/*
 * Lays out a string from left to right, with a sprite for each digit or listed character and a
 * text label for any other, and centres the whole on this node. Init may be called again with a
 * new string: it hands the old sprites back to the pool, from which Digit draws before it makes
 * new ones, and drops the labels.
 */
namespace Client.Ui;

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

    private readonly ObjectPool<Sprite> pool = new();
    private readonly string folder;

    /// <param name="folder">Where the pictures "num0" to "num9" and "num_a1" to "num_a5" lie.</param>
    public ViewImageFont(string folder = "font/gold")
    {
        Name = "viewImageFont";
        this.folder = folder;
        area = Add(new Node("area"));
    }

    public Node area { get; }

    /// <summary>What it reads.</summary>
    public string str { get; private set; } = "";

    public void Init(string str)
    {
        this.str = str;
        // ToList takes a copy, since Remove changes the list being walked. Sprites must leave
        // before Clear, as the pool keeps them for later strings.
        foreach (var sprite in area.Children.OfType<Sprite>().ToList())
        {
            area.Remove(sprite);
            pool.ReleaseObject(sprite);
        }
        area.Clear();
        float pen = 0, width = 0;
        foreach (var character in str)
        {
            if (character == ' ')
            {
                pen += SpaceWidth;
                continue;
            }
            var (picture, advance) = char.IsAsciiDigit(character)
                ? ($"num{character}", 26)
                : Pictures.GetValueOrDefault(character, ("", OtherWidth));
            Node drawn = picture.Length > 0 ? Digit(picture) : Letter(character);
            drawn.X = pen;
            area.Add(drawn);
            // The right edge of the last character drawn, as X is a node's middle; spaces at the
            // end do not count.
            width = pen + drawn.Size.X / 2;
            pen += advance;
        }
        // Two digits of equal width w stand at 0 and 26: first is -w/2, width is 26 + w/2, and
        // area.X becomes -13.
        var first = area.Children.Count > 0 ? -area.Children[0].Size.X / 2 : 0;
        area.X = -(first + width) / 2;
    }

    private Sprite Digit(string picture)
    {
        var sprite = pool.GetObject() ?? new Sprite();
        sprite.Picture = $"{folder}/{picture}";
        sprite.SetNaturalSize();
        return sprite;
    }

    private static Label Letter(char character) => new(character.ToString())
    {
        FontSize = char.IsAscii(character) ? 34 : 24, Weight = Weight.Black, Markup = false, Y = char.IsAscii(character) ? 0 : -4,
        Gradient = Ink.Money, Outline = Ramp.Gold.Ink, OutlineWidth = 0.2f, Shadow = Ramp.Gold.Ink,
    };
}
