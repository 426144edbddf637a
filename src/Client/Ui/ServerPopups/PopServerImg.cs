/*
 * Puts one picture into the frame of PopServerBase, which supplies title, buttons and the queue's
 * progress; a gift stands in until the loader reports success, and stays if it does not.
 */
namespace Client.Ui;

/// <summary>A product's picture with the server's buttons.</summary>
[Popup("pop_serverImg")]
public sealed class PopServerImg : PopServerBase
{
    private const string PRD_IMG = "PRD_IMG";

    private readonly ImageLoader imgLoader1 = new() { Name = "imgLoader" };
    private readonly Sprite image_notFound1 = new("popup/gift") { Name = "imgRecommended" };

    public PopServerImg()
        : base(new(680, 430))
    {
        Frame.Add(image_notFound1);
        Frame.Add(imgLoader1);
        imgLoader1.OnComplete = () => image_notFound1.Active = false;
    }

    public override void Init(P_Popup data)
    {
        base.Init(data);
        if (data.type != Consts.POPUP_IMG)
        {
            Active = false;
            return;
        }
        Resize(new(680, 430));
        image_notFound1.Active = true;
        // Room is computed from the frame's size, caption and grid, so base.Init and Resize have
        // to run first.
        imgLoader1.Position = image_notFound1.Position = Room.Middle;
        imgLoader1.Room = Room.Size;
        imgLoader1.Load(data.options?.GetValueOrDefault(PRD_IMG));
    }
}
