using System.Numerics;
using Client.Lobby.Girls;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>A product's picture, as large as its room allows. A costume is shown on the partner who wears it.</summary>
public class ProductPicture : Node
{
    /// <summary>What the reference of a costume begins with; its id follows.</summary>
    public const string Costume = "costume/";

    private const float MostGrowth = 1.5f, ShownOfPartner = 510, AboveHerHead = 20;

    private readonly ImageLoader imageLoader = new() { Name = "imageLoader" };
    private readonly Sprite image_notFound = new("popup/gift") { Name = "image_notFound", Active = false };
    private readonly WaitingFlower loading = new() { Active = false };
    private readonly Node window = new("costume") { Clip = true, Active = false };
    private readonly SpineCharacter partner = new();

    public ProductPicture(Vector2 room)
    {
        Name = "picture";
        Size = window.Size = imageLoader.Room = room;
        Children.Add([image_notFound, imageLoader, window, loading]);
        window.Add(partner);
        image_notFound.Scale = new(Math.Min(1, room.Y / 220));
        imageLoader.OnComplete = ShowLoaded;
        imageLoader.OnFail = ShowNotFound;
    }

    /// <summary>What was loaded last.</summary>
    public string Reference { get; private set; } = "";

    /// <summary>The picture that the catalogue gives a product.</summary>
    public static string ReferenceOf(string key, P_Product data) => data.opts?.GetValueOrDefault(ProductOption.IMG) ?? "shop/" + key;

    /// <summary>Shows a picture, and a turning flower while it is on its way.</summary>
    public void Load(string reference)
    {
        Reference = reference;
        image_notFound.Active = false;
        window.Active = reference.StartsWith(Costume, StringComparison.Ordinal);
        imageLoader.Active = loading.Active = !window.Active;
        if (window.Active)
        {
            ShowCostume(reference[Costume.Length..]);
            return;
        }
        imageLoader.Load(reference);
        // The game's own pictures are there before a flower could be noticed.
        loading.Active = imageLoader.Picture.Length == 0;
    }

    /// <summary>Shows that there is no picture.</summary>
    public void ShowNotFound()
    {
        image_notFound.Active = true;
        imageLoader.Active = false;
        loading.Active = false;
        window.Active = false;
    }

    private void ShowLoaded()
    {
        loading.Active = false;
        imageLoader.Scale = new(Math.Min(MostGrowth, Math.Min(Size.X / imageLoader.Size.X, Size.Y / imageLoader.Size.Y)));
    }

    // She fills a narrow room from side to side, a wide one from her hair to her hands.
    private void ShowCostume(string id)
    {
        partner.Init("", id);
        partner.SetAnimation("idle", true);
        float height = partner.GetSpine().Size.Y, scale = Math.Min(Size.X / ShownOfPartner, Size.Y / (height * 0.8f));
        scale = Math.Max(scale, Size.Y / (height - AboveHerHead));
        partner.Scale = new(scale);
        partner.Y = Size.Y / 2 - (height / 2 - AboveHerHead) * scale;
    }
}
