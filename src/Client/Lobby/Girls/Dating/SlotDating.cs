/*
 * Draws one card of the list of girls. The constructor builds the nodes once and ends with Init,
 * which fills them from a girl's data and can be called again to refresh the same card. How she
 * looks depends on whether she is active, which costume she wears and whether she is the chosen
 * partner. A tap passes the card's current data to the callback given by the list.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>One girl of the list: her figure, her name and how long she stays. A tap leads to her.</summary>
public sealed class SlotDating : Node
{
    /// <summary>
    /// Public because the list works out its gaps and centres from it.
    /// </summary>
    public static readonly Vector2 Card = new(258, 520);

    private static readonly Color Away = Color.Hex("#ACAFCB"), Dim = Color.Hex("#B4B8DC");

    // The name plate: for a girl who is there, and for one who is not.
    private static readonly Color PlateHere = Color.Hex("#B719A3"), PlateAway = Color.Hex("#4A4E6D");

    /// <summary>
    /// Clear at the top, solid from 0.6 on: over the 134 units of its sprite it fades for about 80,
    /// so the name below stands on plain dark.
    /// </summary>
    private static readonly Gradient Dusk = new((0, Ramp.Navy.Ink.WithAlpha(0)), (0.6f, Ramp.Navy.Ink), (1, Ramp.Navy.Ink));

    private readonly Sprite place = new() { Name = "place", Size = new(Stage.MaxWidth * 0.8f, Stage.Height * 0.8f) };
    private readonly Sprite spr_collaboration = new() { Name = "spr_collaboration", Position = new(-70, 180) };
    private readonly BtnCostumeMini btn_costume = new() { Position = new(88, -130), Active = false };
    private readonly ViewCostumeChangeEffect viewCostumeChangeEffect;
    private readonly Sprite back = new("plate:navy") { Size = Card };
    private readonly Sprite spr_title = new("bar:steel") { Name = "spr_title", Size = new(Card.X - 44, 42), Y = -190 };
    private readonly GirlName title = new() { Y = -190 };
    private readonly ViewDatingLeftSec viewDatingLeftSec = new() { Y = -230 };
    private readonly InteractionCharacter interactionChar = new() { Name = "interactionGirlChar", Size = Card };
    private readonly Node selectGirl = new("Select") { Position = new(0, Card.Y / 2 - 26) };
    /// <summary>
    /// Ten units in from the card's upper right corner, which is (119, 250). The order keeps it
    /// above its neighbours.
    /// </summary>
    private readonly Badge alert = new() { Name = "spr_alert", Position = Card / 2 - new Vector2(10, 10), Order = 1 };
    private readonly Action<GirlCharInfoData> clicked;

    public SlotDating(GirlCharInfoData girl, Action<GirlCharInfoData> clicked)
    {
        // Set before listening begins, because DisplayAlert reads the girl's id.
        data = girl;
        this.clicked = clicked;
        Name = girl.id_girl;
        Size = Card;
        Add(back);
        // Smaller by 14, which leaves a rim of 7 around it. Clipping is needed since the place is
        // far larger than the card.
        var window = Add(new Node("window") { Size = Card - new Vector2(14, 14), Clip = true, Children = { place, interactionChar } });
        viewCostumeChangeEffect = window.Add(new ViewCostumeChangeEffect(interactionChar));
        interactionChar.spine_char.Scale = new(0.46f);
        interactionChar.spine_char.Y = -20;
        Add(new Sprite(Pictures.White) { Size = new(Card.X - 8, 134), Y = -187, Gradient = Dusk });
        Add(spr_title);
        Add(title);
        Add(viewDatingLeftSec);
        var mark = selectGirl.Add(new Sprite("pill") { Size = new(140, 32) });
        mark.Add(new Sprite("icon/heart") { Size = new(22, 22), X = -50 });
        mark.Add(new Label(LocalizingManager.GetStr("dating_partner"))
        {
            FontSize = 15, Weight = Weight.ExtraBold, Color = Ramp.Pink.Tint, X = 12,
        });
        // The mark sits at 260 - 26 = 234, so -234 brings the glitter back to the card's centre
        // and spreads it over the whole card.
        selectGirl.Add(Sparkles.Glitter(Card * 0.85f, 7)).Y = -selectGirl.Y;
        Add(selectGirl);
        Children.Add([spr_collaboration, btn_costume, alert]);
        // Only the alert is renewed here; for the rest the list calls Init.
        Listen(WebServerData.GetInstance().costumeData.OnChange, DisplayAlert);
        Init(girl);
    }

    public GirlCharInfoData data { get; private set; }

    public void Init(GirlCharInfoData girl)
    {
        data = girl;
        viewDatingLeftSec.Init(girl);
        btn_costume.Init(girl);
        viewCostumeChangeEffect.Init(girl);
        // Both her figure and the place behind her follow from the costume she wears.
        var costume = GirlCharManager.GetInstance().GetCostume(girl.id_girl);
        interactionChar.Init(girl.id_girl, costume);
        place.Picture = DatingPlace.Of(costume);
        // A girl without a label gets an empty picture name, and the next line hides the sprite.
        spr_collaboration.Picture = girl.config.LABEL ?? "";
        spr_collaboration.Active = spr_collaboration.Picture.Length > 0;
        // One flag decides the whole look: a girl who is not active gets dimmed colours and the
        // grey plate, but keeps her tap.
        var here = girl.IsActive();
        interactionChar.Tint = place.Tint = here ? Color.White : Dim;
        back.Picture = here ? "plate:violet" : "plate:navy";
        spr_title.Tint = here ? PlateHere : PlateAway;
        title.Init(girl.config, here ? Color.White : Away);
        // The partner is the girl named in the player's settings, so one card at most carries the
        // mark for a given id.
        selectGirl.Active = WebServerData.GetInstance().settingData.girlchar == girl.id_girl;
        DisplayAlert();
    }

    public void SetGirlCharPosX(float x) => interactionChar.spine_char.X = x;

    // She forgets it with the tap that leads away.
    protected override void OnShow() => interactionChar.SetClickEvent(() => clicked(data));

    private void DisplayAlert() =>
        alert.Active = DatingManager.IsComplete(data.id_girl) || DatingManager.IsAlertSeasonCostume(data.id_girl);
}
