/*
 * Lets a player uncover a card by a click or a pull to the right. Click, a long pull and the end
 * of any pull all lead to Open, where isOpen makes sure that OnOpen runs once per showing. OnShow
 * puts the cover back for the next card.
 */
using System.Numerics;

namespace Client.Tables.Classic;

/// <summary>Covers the last card until its player wants to know it: pressed, or pulled aside little by little.</summary>
public sealed class HiddenCard : Node, IDraggable
{
    private const float OpensAfter = 35, Way = 70;
    private const double OpenTime = 0.5;

    private readonly Sprite spr = new("card/back") { Name = "spr" };
    private readonly SeatMark go_open = new("go_open", "ingame_hidden_open", "gold", 17) { Active = true, Y = -52 };
    private readonly Vector2 pos_init;
    private bool isOpen;

    public HiddenCard(Vector2 place)
    {
        Name = "hidden_card";
        Active = false;
        Position = place;
        pos_init = place;
        Size = spr.Size;
        Touchable = true;
        Add(spr);
        Add(go_open);
    }

    /// <summary>The player looks at the card.</summary>
    public Action? OnOpen { get; set; }

    public void Open()
    {
        if (isOpen) return;
        isOpen = true;
        // Called before the fade starts, while the cover still hides what lies below.
        OnOpen?.Invoke();
        MoveXTo(pos_init.X + Way, OpenTime).With(Ease.OutQuad);
        spr.FadeTo(0, OpenTime).Then(() => Active = false);
        SoundManager.GetInstance().PlaySFXAddressable("Card_Fly_3");
    }

    bool IDraggable.DragBegin(Vector2 at, Vector2 direction) => !isOpen;

    void IDraggable.Drag(Vector2 at, Vector2 delta)
    {
        if (isOpen) return;
        // Measured before the move: 30 already pulled plus 6 is 36 and opens, exactly 35 does not.
        // Pulling left stops at the starting place.
        var far = X + delta.X - pos_init.X > OpensAfter;
        X = Math.Max(pos_init.X, X + delta.X);
        if (far) Open();
    }

    void IDraggable.DragEnd(Vector2 at) => Open();

    protected override void OnShow()
    {
        CancelTweens();
        // The slide runs on the node and the fade on the sprite, so both must be cancelled, or an
        // old fade could hide the new cover.
        spr.CancelTweens();
        Position = pos_init;
        spr.Alpha = 1;
        isOpen = false;
        go_open.Active = true;
    }

    protected override bool Answers => true;

    protected override void OnPress(bool down)
    {
        if (down) go_open.Active = false;
    }

    protected override void OnClick() => Open();
}
