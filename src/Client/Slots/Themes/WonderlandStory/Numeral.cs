namespace Client.Slots.WonderlandStory;

/// <summary>A value of a wheel or a pair: a drawn number, or plain figures where none was drawn for it, as for all amounts.</summary>
public sealed class Numeral : Node
{
    private readonly Label? text;

    private Numeral(string picture, string words, float fontSize = 46, float width = 130)
    {
        Name = picture;
        var art = WonderlandStorySlot.Art(picture);
        Add<Node>(App.Pictures.Has(art) ? new Sprite(art) : text = new WinAmount("text", fontSize, new(width, 64)) { Text = words });
    }

    /// <param name="multi">Its value.</param>
    /// <param name="adds">It is added to one that stands already.</param>
    public static Numeral Multiplier(long multi, bool adds = false) => new Numeral($"times-{multi}", $"x{multi}").Plus(adds, 15, 12);

    public static Numeral Spins(long spins, bool adds = false) => new Numeral($"spins-{spins}", $"{spins}").Plus(adds, -2, 0);

    /// <summary>An amount on a piece of a ring.</summary>
    public static Numeral Prize(long amount) => new("prize", SlotStringUtil.GetLastSize(amount, 28), 40, 124);

    /// <summary>Words on their flight, which have all the room they need.</summary>
    public static Numeral Large(string words, float fontSize = 52) => new("large", words, fontSize, 400);

    /// <summary>Writes plain figures anew.</summary>
    public void Rewrite(string words) => text?.Text = words;

    private Numeral Plus(bool adds, float fromLeft, float y)
    {
        if (adds) Add(new Sprite(WonderlandStorySlot.Art("plus")) { Position = new(fromLeft - Children[0].Width / 2, y) });
        return this;
    }
}
