/*
 * Shows one girl at full length on a stage turned upright, where she can be zoomed, given one of
 * four faces and dressed in costumes. SetGirlID is the way in: it stores the two ids, then sets
 * the figure, the place behind her and the costume list from them. A choice in that list and a
 * change in the girl, costume or setting data run through it again. OnShow turns the stage upright
 * and OnHide turns it back; in between, OnLateFrame makes the backdrop and the shadow follow her.
 */
using System.Numerics;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>One girl on the upright plane: the wheel brings her closer, a tap makes her speak, and she tries on her costumes.</summary>
[Page(Consts.SCENE_DATING_FILLVIEW)]
public sealed class SceneDatingFillView : LobbyPage
{
    private const int Expressions = 4;
    /// <summary>
    /// The backdrop takes on a tenth of her movement and zoom. Hips is the height at which her
    /// figure ends, and Dusk is laid at that same height.
    /// </summary>
    private const float Parallax = 0.1f, Large = 1.75f, Hips = -850;

    /// <summary>
    /// The stage's height comes first, as the width, because the stage is turned while this page
    /// shows.
    /// </summary>
    private static readonly Vector2 Plane = new(Stage.Height, Stage.MinWidth), ExpressionButton = new(112, 54);

    private readonly InteractionCharacter interactionCharacter = new() { Name = "interactionGirlChar", Size = new(784, 1000) };
    private readonly Node posMiddle = new("posMiddle1"), fx_PartnerFull_PokerSymbol_BG;
    private readonly DatingPlace place = new() { Scale = new(2.3f), Tint = Color.Hex("#C4C4E4") };
    private readonly Sprite panelShadow = new("common/glow")
    {
        Name = "panlShadow", Size = new(820, 1300), Tint = Color.Black, Alpha = 0.5f,
    };
    private readonly Sprite fx_Partner_Expression = new("glow:pink") { Name = "Fx_Partner_Expression", Size = ExpressionButton };
    private readonly ClothEffect fx_Partner_fullShot_Change_Cloth = new("Fx_Partner_fullShot_Change_Cloth") { Scale = new(1.6f) };
    private readonly UICostumeMiniList uiList = new(rows: 5) { IsAutoClose = false };
    private readonly List<GameButton> btnExpression = [];
    private readonly ZoomView zoomInOut;
    private string id_girl = "", id_costume = "";

    /// <summary>
    /// The base class and a field both need the same node, so it is made here once and handed to
    /// the private constructor.
    /// </summary>
    public SceneDatingFillView()
        : this(new Node("fx_PartnerFull_PokerSymbol_BG")) { }

    private SceneDatingFillView(Node decoration)
        : base(LocalizingManager.GetStr("dating_fill_view"), decoration, new ViewRuby(136))
    {
        fx_PartnerFull_PokerSymbol_BG = decoration;
        decoration.Add(place);
        interactionCharacter.spine_char.Scale = new(Large);
        // A point 400 units below her own origin lands on Hips at any scale: -850 + 400 * 1.75 =
        // -150.
        interactionCharacter.spine_char.Y = Hips + 400 * Large;
        // All three hang on the node that ZoomView moves, so the darkness and the costume effect
        // keep their place on her.
        posMiddle.Children.Add([interactionCharacter, Dusk(), fx_Partner_fullShot_Change_Cloth]);
        Content.Add(panelShadow);
        zoomInOut = Content.Add(new ZoomView(posMiddle, Plane));
        AddCostumes();
        AddExpressions();
        Listen(Store.girlCharData.OnChange, OnChange);
        Listen(Store.costumeData.OnChange, OnChange);
        Listen(Store.settingData.OnChange, OnChange);
    }

    private static WebServerData Store => WebServerData.GetInstance();

    /// <summary>Shows a girl in a costume; without one in what she wears.</summary>
    public void SetGirlID(string girl, string costume)
    {
        id_girl = girl;
        // The costume found is stored, not the empty text, so that a later OnChange shows the same
        // one again.
        id_costume = costume.Length > 0 ? costume : GirlCharManager.GetInstance().GetCostume(girl);
        interactionCharacter.Init(id_girl, id_costume);
        interactionCharacter.SetFillView_EMO(0);
        place.Show(DatingPlace.Of(id_costume));
        uiList.Open(id_girl, id_costume);
    }

    /// <summary>Turns the plane upright, or back.</summary>
    public void ChangeOrientation() => App.Stage.Upright = !App.Stage.Upright;

    /// <summary>0 shows her as she is, 1 as a black shape.</summary>
    public void SetFillPhase(int fillPhase) => interactionCharacter.spine_char.Fill = fillPhase == 0 ? Fill.None : Fill.Black;

    protected override void Back() => SceneTransition.GetInstance().Go(Consts.SCENE_DATING);

    protected override void OnShow()
    {
        // The stage's direction is shared by the whole client, so what is set here has to be
        // undone in OnHide.
        App.Stage.Upright = true;
        base.OnShow();
        // The page is kept in a known state for each visit: first face lit, no costume effect, her
        // own colours.
        Highlight(0);
        fx_Partner_fullShot_Change_Cloth.Active = false;
        SetFillPhase(0);
    }

    // Here and not at the close button: an invitation or a lost connection leads away too.
    protected override void OnHide()
    {
        App.Stage.Upright = false;
        // The callback is static and would outlive the visit: a purchase made elsewhere would then
        // call Wear on this hidden page.
        ProductPopupManager.OnComplete = null;
        uiList.Close();
        base.OnHide();
    }

    protected override void OnLateFrame()
    {
        panelShadow.WorldPosition = interactionCharacter.spine_char.WorldPosition;
        // Dragging her by 100 moves the backdrop by 10, which makes it seem far away.
        fx_PartnerFull_PokerSymbol_BG.Position = Parallax * posMiddle.Position;
        // Zoom 1 leaves the scale at 1, and zoom 2 makes it 1.1. The place's own scale of 2.3 is
        // multiplied on top.
        fx_PartnerFull_PokerSymbol_BG.Scale = new(1 + Parallax * (zoomInOut.Zoom - 1));
    }

    // Her figure ends at the hips: there she sinks into a darkness that goes with her wherever she is dragged.
    private static Node Dusk()
    {
        var ink = Ramp.Navy.Ink;
        // Four times the plane's width, so that the sides of the darkness stay out of sight when
        // she is dragged sideways.
        var wide = 4 * Plane.X;
        // Centred at 110 and 200 high, the fading part ends 10 above the hips, while the solid
        // part below begins at 11. The overlap of 1 leaves no seam between them.
        var fading = new Sprite(Pictures.White) { Size = new(wide, 200), Y = 110, Gradient = new(ink.WithAlpha(0), ink) };
        var below = new Sprite(Pictures.White) { Size = new(wide, Plane.Y), Y = 11 - Plane.Y / 2, Tint = ink };
        return new Node("dusk") { Y = Hips, Children = { fading, below } };
    }

    /// <summary>
    /// The texts count from 1 and the faces from 0: face 0 reads dating_fill_view_emoticon1.
    /// </summary>
    private static string WordOf(int expression) => LocalizingManager.GetStr($"dating_fill_view_emoticon{expression + 1}");

    private void AddCostumes()
    {
        var panel = Add(new SlidingPanel("costume", -1, -950, "btn_toggleCostume", LocalizingManager.GetStr("dating_costume")));
        // A node is placed by its centre, so half the height is added to rest the list's lower
        // edge on the panel's foot.
        panel.Move.Add(uiList).Y = SlidingPanel.Foot + uiList.Height / 2;
        panel.Move.Add(new ScrollThumb(uiList));
        uiList.OnSelect = OnCustumeSelect;
        uiList.OnFail = OnFailCustumeSelect;
    }

    private void AddExpressions()
    {
        var panel = Add(new SlidingPanel("buttons", 1, -450, "btn_toggleEMO", LocalizingManager.GetStr("dating_fill_view_face")));
        // The glow is the first child and thus lies behind the buttons added after it.
        var column = panel.Move.Add(new Node("column") { Y = SlidingPanel.Foot, Children = { fx_Partner_Expression } });
        foreach (var index in Enumerable.Range(0, Expressions))
        {
            var button = new GameButton("navy", WordOf(index), ExpressionButton, () => Express(index)) { Name = $"btn0{index + 1}" };
            // The first button stands on top: index 0 gives 3.5 * 64 = 224, index 3 gives 32.
            column.Add(button).Y = (Expressions - index - 0.5f) * 64;
            btnExpression.Add(button);
        }
    }

    private void Express(int expression)
    {
        interactionCharacter.PlayAnim(expression);
        PopToast.Create(LocalizingManager.GetStr("body_face_change_txt", WordOf(expression)));
        interactionCharacter.SetFillView_EMO(expression);
        Highlight(expression);
    }

    /// <summary>
    /// Needs an index from 0 to 3, since it looks up the button directly. The glow and the buttons
    /// share one parent, so the position can be copied as it is.
    /// </summary>
    private void Highlight(int expression)
    {
        foreach (var (index, button) in btnExpression.Index()) button.Paint(index == expression ? "gold" : "navy");
        fx_Partner_Expression.Position = btnExpression[expression].Position;
    }

    private void OnCustumeSelect(string costume)
    {
        // Comes before Wear, which takes the costume from the stored id.
        SetGirlID(id_girl, costume);
        // A girl whom the player does not have is only shown in the costume; the choice is not
        // passed on.
        if (Store.girlCharData.IsGirlChar(id_girl)) Wear();
    }

    // Who buys it on the spot sees her put it on.
    private void OnFailCustumeSelect(string costume)
    {
        SetGirlID(id_girl, costume);
        // She stays a black shape until Wear, run by the completed purchase, gives her back her
        // colours.
        SetFillPhase(1);
        fx_Partner_fullShot_Change_Cloth.Restart();
        ProductPopupManager.OnComplete = Wear;
    }

    /// <summary>
    /// Has no parameters and uses the ids stored by the last SetGirlID, which lets it serve as the
    /// purchase callback too.
    /// </summary>
    private void Wear()
    {
        DatingManager.Choose(id_girl, id_costume);
        SetFillPhase(0);
        fx_Partner_fullShot_Change_Cloth.Restart();
        SoundManager.GetInstance().PlaySFXAddressable("ETC_CHANGE_CUSTUME");
    }

    private void OnChange()
    {
        // Data can change before a girl has been set; the empty id then stops the redraw. Passing
        // the costume along keeps one that she is only trying on.
        if (id_girl.Length > 0) SetGirlID(id_girl, id_costume);
    }
}
