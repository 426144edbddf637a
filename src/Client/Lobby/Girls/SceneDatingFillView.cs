/*
 * Shows one girl in a zoomable view between a costume list on the left and expression buttons on
 * the right. SetGirlID is the way in, and selections, failed selections and data changes lead back
 * through it, so figure, list and tint are renewed together. A costume that cannot be worn can
 * still be looked at; OnCustumeSelect alone passes a choice on to DatingManager.
 */
namespace Client;

/// <summary>One girl as large as the window: wheel and finger bring her closer, a tap makes her speak, and she tries on her costumes.</summary>
public sealed class SceneDatingFillView : LobbyPage
{
    private const int Expressions = 4;

    private readonly InteractionCharacter interactionCharacter = new() { Name = "interactionGirlChar", Size = new(560, 578) };
    private readonly Anchor costume = new(-1, 0) { Name = "costume" }, buttons = new(1, 0) { Name = "buttons" };
    private readonly Sprite fx_Partner_Expression = new("glow:pink") { Name = "fx_Partner_Expression", Size = new(150, 54) };
    private readonly UICostumeMiniList uiList;
    private string id_girl = "", id_costume = "";

    public SceneDatingFillView()
        : base(LocalizingManager.GetStr("dating_fill_view"))
    {
        interactionCharacter.spine_char.Scale = new(0.8f);
        interactionCharacter.spine_char.Y = -40;
        Content.Add(new Sprite("common/flower") { Name = "fx_PartnerFull_PokerSymbol_BG", Size = new(620, 620), Alpha = 0.07f });
        Content.Add(new ZoomView(interactionCharacter, new(720, 578)));
        Add(costume).Add(uiList = new UICostumeMiniList { Position = new(92, -31), OnSelect = OnCustumeSelect, OnFail = OnFailCustumeSelect });
        Add(buttons).Add(fx_Partner_Expression);
        for (int i = 1; i <= Expressions; i++)
        {
            // The loop has a single i for all its rounds, so a button that captured it would later
            // ask for expression 5. The copy keeps 1 to 4 apart.
            int index = i;
            buttons.Add(new GameButton("navy", LocalizingManager.GetStr("dating_fill_view_emoticon" + i), new(150, 54), () => Express(index)) { Name = $"btn0{i}", X = -95, Y = PlaceOf(i) });
        }
        Listen(WebServerData.GetInstance().girlCharData.OnChange, OnChange);
        Listen(WebServerData.GetInstance().costumeData.OnChange, OnChange);
        Listen(WebServerData.GetInstance().settingData.OnChange, OnChange);
    }

    /// <summary>Shows a girl in a costume; without one in what she wears.</summary>
    public void SetGirlID(string girl, string costume)
    {
        (id_girl, id_costume) = (girl, costume.Length > 0 ? costume : GirlCharManager.GetInstance().GetCostume(girl));
        interactionCharacter.Init(id_girl, id_costume);
        uiList.Open(id_girl, id_costume);
        // Who has no such costume sees only its outline.
        interactionCharacter.spine_char.Tint = UICostumeMiniList.IsEnable(id_girl, id_costume) || !WebServerData.GetInstance().girlCharData.IsGirlChar(id_girl) ? Color.White : Color.Black;
    }

    protected override void Back() => SceneTransition.GetInstance().Run(() => GameSceneManager.GetInstance().Go("SceneDating"));

    protected override void OnShow()
    {
        base.OnShow();
        // Marks the first expression and puts taps into voice-only mode, without playing its
        // animation or showing a toast as Express does.
        Select(1);
    }

    protected override void OnHide()
    {
        // The callback is static and would outlive the page: a later purchase could then still
        // dress the girl here.
        ProductPopupManager.OnComplete = null;
        base.OnHide();
    }

    /// <summary>
    /// Buttons and glow share these heights: 80, 12, -56 and -124 for expressions 1 to 4.
    /// </summary>
    private static float PlaceOf(int expression) => 80 - (expression - 1) * 68;

    private void Select(int expression)
    {
        interactionCharacter.SetFillView_EMO(expression);
        fx_Partner_Expression.Position = new(-95, PlaceOf(expression));
    }

    private void Express(int expression)
    {
        interactionCharacter.PlayAnim(expression);
        PopToast.Create(StringUtilKR.ReplaceJosa(LocalizingManager.GetStr("body_face_change_txt", LocalizingManager.GetStr("dating_fill_view_emoticon" + expression))));
        Select(expression);
    }

    private void OnCustumeSelect(string costume)
    {
        SetGirlID(id_girl, costume);
        interactionCharacter.spine_char.WhiteOut();
        SoundManager.GetInstance().PlaySFXAddressable("ETC_CHANGE_CUSTUME");
        // For a girl whom the player does not have, the costume is just a preview and no choice is
        // made.
        if (WebServerData.GetInstance().girlCharData.IsGirlChar(id_girl)) DatingManager.Choose(id_girl, costume);
    }

    // Who buys it on the spot sees her put it on.
    private void OnFailCustumeSelect(string costume)
    {
        // Shown first, so that she stands in the costume while the player decides. The list has
        // already opened the product popup or the toast when it calls this.
        SetGirlID(id_girl, costume);
        ProductPopupManager.OnComplete = () => OnCustumeSelect(costume);
    }

    private void OnChange()
    {
        // Before the first SetGirlID there is nobody to draw. The costume on view is passed along,
        // so a preview survives the refresh, and its outline gives way to colour once it can be
        // worn.
        if (id_girl.Length > 0) SetGirlID(id_girl, id_costume);
    }
}
