using Client.Ui;

namespace Client.Lobby;

/// <summary>A white piece of the lobby that takes the colour of the chosen tab. Its name says which of the four colours.</summary>
public sealed class LobbyColorChanger : Sprite
{
    private const double FadeTime = 0.3;

    private static readonly string[] Families = ["blue", "red", "holdem", "purple"];

    private double duration;

    public LobbyColorChanger(string name, string picture)
        : base(picture)
    {
        Name = name;
        Listen(ChannelTabs.GetInstance().OnChangeTab, OnChange);
    }

    /// <summary>The first change is seen at once, later ones glide.</summary>
    public void OnChange(int index_type)
    {
        Display(index_type);
        duration = FadeTime;
    }

    public void Display(int index_type)
    {
        if (!Families.ValidIndex(index_type) || ColorOf(Family.All[Families[index_type]]) is not { } color) return;
        CancelTweens();
        if (duration > 0) TintTo(color, duration).With(Ease.OutQuad);
        else Tint = color;
    }

    private Color? ColorOf(Family family) => Name switch
    {
        "bg" => family.Background,
        "bg_light" => family.Light,
        "spr_line" => family.Line,
        "spr_glow" => family.Glow,
        _ => null,
    };
}
