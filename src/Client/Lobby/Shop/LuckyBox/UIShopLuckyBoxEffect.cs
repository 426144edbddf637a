using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The capsule that comes down, rattles and bursts open.</summary>
public sealed class UIShopLuckyBoxEffect : Node
{
    public enum E_SKIN { AVATAR, SPADE }

    private const string START = "start", OPEN = "open";

    private readonly Figure capsule = new("shop/capsule") { Name = "capsule", Scale = new(1.2f) };

    /// <param name="burst">Begins anew whenever a capsule bursts.</param>
    public UIShopLuckyBoxEffect(Node burst)
    {
        Name = "Progress";
        Children.Add([capsule, new SpineEventFx(capsule, ("burst", burst))]);
    }

    /// <summary>What flies out of a capsule.</summary>
    public static Node Burst() =>
        new("burst") { Deaf = true, Children = { Sparkles.Burst(70, 330), Radiance.Fountain("common/star", 16) } };

    public void SetSkin(E_SKIN skin) => capsule.Skin = skin.ToString();

    /// <summary>The capsule comes down.</summary>
    public Ending Init() => capsule.Play(START).EndOfPass();

    /// <summary>The capsule rattles and bursts.</summary>
    public Ending Open() => capsule.Play(OPEN).EndOfPass();
}
