using System.Numerics;
using Client.Net;

namespace Client.Tables.Rooms;

/// <summary>Where a room is: the landmark of its channel's card, whose colour runs on along the row, and the room's number.</summary>
public sealed class RoomChannel : Node
{
    private static readonly Vector2 Window = new(78, 58);

    // The part of a channel's card between its name and its chips.
    private static readonly Box Landmark = new(new(0.05f, 0.445f), new(0.95f, 0.76f));

    private static readonly Dictionary<string, string> Ramps = new()
    {
        ["seoul"] = "jade", ["jeju"] = "sky", ["macao"] = "violet", ["vegas"] = "pink", ["hongkong"] = "ruby",
        ["coin"] = "orange", ["coin-high"] = "ruby",
    };

    private readonly Sprite light, landmark, frame;
    private readonly Label tf_roomNum;

    /// <summary>Its origin is the middle of the row's left end.</summary>
    public RoomChannel(float rowHeight)
    {
        Name = "channel";
        light = Add(new Sprite { Size = new(620, rowHeight - 3), X = 311.5f });
        landmark = Add(new Sprite { Size = Window - new Vector2(6), Part = Landmark, X = 42 });
        frame = Add(new Sprite { Size = Window, X = 42 });
        var plate = Add(new Sprite("pill") { Size = new(46, 26), X = 109 });
        tf_roomNum = plate.Add(new Label { Name = "tf_roomNum", FontSize = 17, Weight = Weight.Black, Fit = true, Size = new(38, 24) });
    }

    public void Show(LoungeRoomData room)
    {
        string place = ChannelData.GetInstance().GetRes(room.channelName), ramp = Ramps.GetValueOrDefault(place, "navy");
        landmark.Picture = "channel/" + place;
        light.Picture = "room-light:" + ramp;
        frame.Picture = "room-frame:" + ramp;
        tf_roomNum.Text = $"{room.roomNum}";
    }
}
