using System.Globalization;

namespace Server;

/// <summary>Where everything comes from that a round leaves to chance, unless a developer forces it.</summary>
public sealed class SlotDraw(Random random, SlotForce? force = null)
{
    /// <summary>For what nobody needs to force.</summary>
    public Random Random => random;

    /// <summary>Draws by weight. An example forces it with the values under its name.</summary>
    public T Value<T>(string name, Dictionary<T, double> weights) where T : notnull
    {
        if (force?.NextValue(name) is not { } text)
            return weights.Draw(random);
        foreach (var value in weights.Keys)
            if (Text(value) == text)
                return value;
        force.Complain($"\"{name}\" cannot give {text}");
        return weights.Draw(random);
    }

    /// <summary>Whether something happens; forced by 1 or 0.</summary>
    public bool Chance(string name, double chance) => force?.NextValue(name) is { } text ? text != "0" : random.NextDouble() < chance;

    /// <summary>Takes one card out of a deck, each as likely as the others.</summary>
    public T Take<T>(string name, List<T> deck) where T : notnull
    {
        var text = force?.NextValue(name);
        var place = text is null ? -1 : deck.FindIndex(card => Text(card) == text);
        if (text is not null && place < 0)
            force!.Complain($"\"{name}\" has no {text} left");
        var taken = deck[place = place < 0 ? random.Next(deck.Count) : place];
        deck.RemoveAt(place);
        return taken;
    }

    /// <summary>The next forced window as it stands, for games that draw cells of their own; null when chance decides.</summary>
    public int[]?[]? ForcedCells() => NextWindow().Window;

    internal (int[]?[]? Window, int[]?[]? Wild) NextWindow() => force?.NextWindow() ?? default;

    internal void Complain(string what) => force?.Complain(what);

    private static string? Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture);
}
