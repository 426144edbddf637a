/*
 * Builds the pictures and labels of a player's card once, in the constructor; Init then fills them
 * from a record and can be called again for the same player or another. A missing nickname becomes
 * an empty name, and an unknown costume becomes the default one. The time since the last visit is
 * put in words by a table that is searched from the longest span down.
 */
using Client.Lobby.Girls;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>The card of a player: his face, his partner, his name and level, what he has, and when he was last here.</summary>
public sealed class ViewFriendInfo : Node
{
    private const float Text = -166, Radius = 34;

    private static readonly Color Ring = Color.Hex("#C9D5FF");

    // Of a time since the last visit the first that it reaches.
    private static readonly (Func<TimeSpan, int> Count, int Least, string Text)[] Times =
    [
        (time => time.Days, 31, "firend_last_connection_30day"),
        (time => time.Days, 8, "firend_last_connection_7day"),
        (time => time.Days, 1, "firend_last_connection_day"),
        (time => time.Hours, 1, "firend_last_connection_hours"),
        (time => time.Minutes, 1, "firend_last_connection_minutes"),
    ];

    private readonly Sprite texture_avatar = new() { Size = new(2 * Radius) };
    private readonly Sprite texture_girl = new() { Name = "texture", Size = new(105, 140), Y = -26 };
    private readonly Sprite spr_membership = new() { Name = "spr_membership", Size = new(26, 26), Position = new(-200 - Radius, 26) };
    private readonly Label tf_name = Line("tf_name", 24, 17, Weight.ExtraBold), tf_time = Line("tf_time", -25, 13, Weight.Medium);
    private readonly Label tf_chip = Line("tf_chip", 0, 15, Weight.Bold, 20);

    public ViewFriendInfo()
    {
        Name = "viewFriendInfo";
        // She stands behind the row's lower edge.
        Add(new Node("girl") { Size = new(105, 93), X = 22, Clip = true, Children = { texture_girl } });
        var avatar = Add(new Node("avatar") { X = -222, Children = { texture_avatar } });
        avatar.Add(new Sprite("ring") { Size = new(2 * Radius + 6), Tint = Ring });
        Add(spr_membership);
        Add(tf_name);
        Add(new Sprite("icon/chip") { Size = new(18, 18), Position = new(Text + 8, 0) });
        Add(tf_chip);
        tf_time.Color = Ink.Hint;
        Add(tf_time);
    }

    /// <summary>How long ago someone was here, in words.</summary>
    public static string GetTimeShortString(TimeSpan time)
    {
        // The first match wins, so the table must run from long to short. 9 days fail 31 but reach
        // 8, giving the 7day text with 9; 3 hours 20 minutes have Days 0 and give the hours text
        // with 3. Hours and Minutes are parts, not totals, which works because they are reached
        // only when the larger parts are 0.
        foreach (var (count, least, text) in Times)
            if (count(time) >= least) return LocalizingManager.GetStr(text, count(time));
        return LocalizingManager.GetStr("firend_last_connection_seconds");
    }

    public void Init(FriendInfoData data)
    {
        var info = data.info;
        tf_name.Text = $"Lv.{info.level} {Markup.Escape(info.nickname ?? "")}";
        tf_chip.Text = StringUtil.ParseMoney(info.chip, Consts.ASSET_TYPE_CHIP);
        // Zero means that the server gave no time (active below 1), so the label is left blank
        // instead of reading as a few seconds ago.
        var away = data.GetLastConnectTime();
        tf_time.Text = away > TimeSpan.Zero ? GetTimeShortString(away) : "";
        spr_membership.Picture = Portraits.OfPlan(info.membership);
        texture_avatar.Picture = AddressableManager.ToPicture(ViewAvatarCircle.GetFile(info.avatar));
        // Both a missing id and one without a row in the costume table end at the default.
        var costume = CostumeItemManager.GetInstance().GetRowData(info.costume ?? "")?.ID ?? GirlCharInfoData.DEFAULT_COSTUME;
        texture_girl.Picture = AddressableManager.ToPicture(SlotCostume.GetFile(costume));
    }

    /// <summary>
    /// The pivot is at the left edge, and the indent is also taken off the width, so lines end at
    /// the same x: -166 + 150 and -146 + 130 are both -16.
    /// </summary>
    private static Label Line(string name, float y, float size, Weight weight, float indent = 0) =>
        new()
        {
            Name = name, FontSize = size, Weight = weight, Fit = true, Size = new(150 - indent, size * 1.5f),
            Align = Align.Left, Pivot = new(0, 0.5f), Position = new(Text + indent, y),
        };
}
