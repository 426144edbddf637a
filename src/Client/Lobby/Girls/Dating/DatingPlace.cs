using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>The place behind a girl, with whatever drifts and twinkles there.</summary>
public sealed class DatingPlace : Node
{
    private const string Folder = "dating/", Prefix = "dating_", Garden = "garden";

    // Where each girl is met while she wears nothing that a date has brought.
    private static readonly Dictionary<string, string> Homes = new()
    {
        ["GCR00"] = Garden,
        ["GCR01"] = "theatre",
        ["GCR02"] = "seaside",
        ["GCR03"] = "palace",
    };

    private readonly Sprite texture = new() { Name = "Texture", Size = new(Stage.MaxWidth, Stage.Height) };
    private readonly Figure life = new() { Name = "life" };
    private readonly Emitter petals = new("common/petal")
    {
        Rate = 3, Area = new(Stage.MaxWidth, Stage.Height), Life = (4, 7), Speed = (24, 50), Direction = (290, 330),
        StartScale = (0.4f, 0.8f), StartTurn = (0, 360), Spin = (-60, 60),
        AlphaOverLife = Curve.Lines((0, 0), (0.2f, 1), (0.8f, 1), (1, 0)),
    };

    public DatingPlace(string picture = "")
    {
        Name = "background";
        Children.Add([new Night(), texture, life, petals, Sparkles.Glitter(texture.Size, 8)]);
        Show(picture);
    }

    /// <summary>The place of the date that brings a costume; empty for one that no date brings.</summary>
    public static string OfDate(string id_costume) =>
        DatingManager.GetRowDataFrom(id_costume)?.DATING_BACKGROUND is { } name ? Folder + name.Replace(Prefix, "") : "";

    /// <summary>Where a girl is seen in a costume.</summary>
    public static string Of(string id_costume) => DatingManager.GetRowDataFrom(id_costume)?.GOAL > 0
        ? OfDate(id_costume)
        : Folder + Homes.GetValueOrDefault(CostumeItemManager.GetInstance().GetGirl(id_costume), Garden);

    public void Show(string picture)
    {
        if (picture == texture.Picture && picture.Length > 0) return;
        texture.Picture = picture;
        petals.Active = picture == Folder + Garden;
        life.Active = picture.Length > 0;
        if (!life.Active) return;
        life.Picture = picture + "-life";
        life.Play("idle");
    }
}
