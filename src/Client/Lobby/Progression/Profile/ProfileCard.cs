using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>One field of the profile, with its title in the upper left corner.</summary>
public class ProfileCard : Node
{
    protected const float Padding = 18;

    /// <param name="place">Its upper left corner, counted from that of the page's room.</param>
    /// <param name="board">Without it the scenery is its ground.</param>
    protected ProfileCard(Vector2 place, Vector2 size, string title = "", bool board = true)
    {
        Name = GetType().Name;
        Size = size;
        this.Corner(place.X, place.Y);
        if (board) Add(new Sprite("board") { Size = size });
        // What it shows counts from its own upper left corner, like the page.
        Add(Inside);
        Inside.Position = new Vector2(-size.X, size.Y) / 2;
        if (title.Length > 0) Text("txt_title", Padding, 28, 16, Weight.Bold).Text = title;
    }

    protected Node Inside { get; } = new("inside");

    protected static WebServerData Data => WebServerData.GetInstance();

    /// <summary>Adds a text by its baseline; it gets smaller where its room ends.</summary>
    protected Label Text(string name, float x, float y, float size, Weight weight = Weight.SemiBold, Align align = Align.Left,
        float room = 0, Color? color = null)
    {
        var label = new Label { Name = name, FontSize = size, Weight = weight, Color = color ?? Color.White };
        if (room > 0)
        {
            label.Fit = true;
            label.Size = new(room, size * 1.5f);
        }
        return Inside.Add(label).Baseline(x, y, align);
    }
}
