/*
 * Turns one bought entry into a short staged scene. ShowGoods passes the goods to Dearest and, if
 * that finds an entry, hands it to Create, which opens the popup and calls Init. Init reads type
 * and id from the entry, hides both lights and both guests, fills the texts and starts Play with
 * the one matching pair of light and guest. Play then reveals them step by step on a timer, so
 * Init has to finish its choices first. The reward flight that ShowGoods attaches starts when this
 * popup closes.
 */
using System.Numerics;
using Client.Lobby.Girls;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>
/// Celebrates the dearest of what was bought: a partner whirls into view, in her new costume if it is one, and speaks; a plan shines.
/// </summary>
[Popup("pop_arrival")]
public sealed class PopArrival : PopupBase
{
    private const string COSTUME = "COSTUME";
    /// <summary>
    /// Seconds counted from the start of Play, not lengths of steps: the guest comes at 0.4, the
    /// title at 0.9.
    /// </summary>
    private const double Appears = 0.4, Speaks = 0.9;
    private const float BandHeight = 210, BandTop = -116;

    private readonly DatingPlace place = new();
    private readonly Radiance partnerLight = new("fx_partner", Ramp.Pink.Tint, 1250, Radiance.Rain("common/petal", 26),
        Radiance.Fountain("common/blossom", 30))
    { Y = 60 };
    private readonly Radiance planLight = new("fx_plan", Ramp.Gold.Mid, 1250, Radiance.Rain("common/star", 12),
        Radiance.Fountain("common/star", 40))
    { Y = 60 };
    private readonly InteractionCharacter girl = new()
    {
        Name = "girl", Size = new(420, 400), Y = 40, Place = GirlTextManager.TypeEvent.Lobby,
    };
    private readonly ClothEffect whirl = new("whirl") { Y = 30, Scale = new(0.86f) };
    private readonly Sprite plan = new() { Name = "plan", Y = 70 };
    /// <summary>
    /// Y is the centre, so the band reaches from -116 down to -326 and lies behind title, line and
    /// button.
    /// </summary>
    private readonly Sprite band = new(Pictures.White)
    {
        Name = "band", Size = new(Stage.MaxWidth, BandHeight), Y = BandTop - BandHeight / 2,
        Gradient = new(Ramp.Navy.Ink.WithAlpha(0), Ramp.Navy.Ink.WithAlpha(0.95f)),
    };
    private readonly Label title = new Label { Name = "title", FontSize = 46, Y = -178, Size = new(600, 62), Fit = true }
        .Golden(Weight.Black);
    private readonly Label line = new() { Name = "line", FontSize = 20, Weight = Weight.Bold, Y = -222, Size = new(600, 30), Fit = true };
    private readonly GameButton btn_ok;

    public PopArrival()
    {
        Grows = false;
        var bubble = girl.viewBubble;
        girl.spine_char.Scale = new(0.76f);
        girl.spine_char.Y = -58;
        bubble.isRight = true;
        bubble.rightPositionX = 110;
        bubble.Y = 130;
        bubble.MaxWidth = 260;
        btn_ok = new GameButton("gold", LocalizingManager.GetStr("ok"), new(220, 56), Close) { Name = "btn_ok", Y = -276 };
        Body.Children.Add([place, partnerLight, planLight, plan, girl, band, whirl, title, line, btn_ok]);
    }

    /// <summary>The one thing of a purchase that deserves it, such as "GIRLCHAR:GCR01*30"; none among chips and avatars.</summary>
    public static string? Dearest(IEnumerable<string> goods) => goods.SelectMany(list => list.Split(',')).FirstOrDefault(
        ware => ware.Split(':')[0] is Consts.PRD_CATEGORY_GIRLCHAR or COSTUME or Consts.PRD_CATEGORY_MEMBERSHIP);

    /// <param name="ware">As <see cref="Dearest"/> finds it.</param>
    public static PopArrival Create(string ware)
    {
        var popup = PopupManager.GetInstance().Open<PopArrival>();
        popup.Init(ware);
        return popup;
    }

    protected override bool FitsPlane => true;

    protected override void OnAcknowledge() => Close();

    private void Init(string ware)
    {
        // Expects exactly one ware: Single throws on none or several. Dearest ensures a single
        // entry by splitting each list at its commas.
        var shown = Ware.Read(ware).Single();
        // "GIRLCHAR:GCR01*30" splits into "GIRLCHAR", "GCR01" and "30"; the id is the second part.
        var id = ware.Split(':', '*')[1];
        partnerLight.Active = false;
        planLight.Active = false;
        girl.Active = false;
        plan.Active = false;
        if (shown.Type == Consts.PRD_CATEGORY_MEMBERSHIP)
        {
            plan.Picture = "shop/plan-" + id.ToLowerInvariant();
            // NaturalSize belongs to the picture, so the picture is set first.
            plan.Size = plan.NaturalSize * 1.5f;
            place.Show("");
            Write(shown.Name, LocalizingManager.GetStr("arrival_plan", shown.Amount));
            Run(Play(planLight, plan));
            return;
        }
        var costume = shown.Type == COSTUME;
        // A costume's id names the garment, so its wearer is looked up in the costume table; a
        // partner's id is already the owner.
        var owner = costume ? CostumeItemManager.GetInstance().GetRowData(id)?.GIRLCHAR ?? "" : id;
        var name = GirlCharManager.GetInstance().GetRowData(owner).NAME ?? "";
        girl.Init(owner, costume ? id : GirlCharManager.GetInstance().GetCostume(owner));
        // Reads the costume from the girl, so it has to follow her Init.
        place.Show(DatingPlace.Of(girl.id_costume));
        if (costume) Write(shown.Name, LocalizingManager.GetStr("arrival_costume", name));
        else Write(StringUtilKR.ReplaceJosa(LocalizingManager.GetStr("arrival_partner", name)),
            LocalizingManager.GetStr("arrival_days", shown.Amount));
        Run(Play(partnerLight, girl));
    }

    private void Write(string name, string about)
    {
        title.Text = name;
        line.Text = about;
    }

    private IEnumerator<Wait> Play(Radiance light, Node guest)
    {
        FitPlane();
        whirl.Active = false;
        // A fade still running would overwrite the zero set next.
        place.CancelTweens();
        place.Alpha = 0;
        // Waits for Ready on its own; the timed steps below go on meanwhile.
        When(() => Ready, () => place.FadeTo(1, Appears));
        foreach (var words in (Node[])[title, line, btn_ok]) words.Alpha = 0;
        btn_ok.Deaf = true;
        light.Active = true;
        SoundManager.GetInstance().PlaySFXAddressable("DATING_CLEAR");
        if (guest == girl) whirl.Restart();
        yield return Wait.Seconds(Appears);
        guest.Active = true;
        guest.CancelTweens();
        guest.Scale = new(0.6f);
        guest.ScaleTo(1, 0.5).With(Ease.OutBack);
        if (guest == girl) girl.spine_char.WhiteOut();
        // Only the rest is waited for: 0.9 - 0.4 = 0.5 seconds.
        yield return Wait.Seconds(Speaks - Appears);
        title.CancelTweens();
        title.Alpha = 1;
        title.Scale = new(0.3f);
        title.ScaleTo(1, 0.4).With(Ease.OutBack);
        line.FadeTo(1, 0.3).Delay(0.2);
        btn_ok.FadeTo(1, 0.3).Delay(0.4);
        if (guest == girl) girl.OnClickChar();
        yield return Wait.Seconds(0.4);
        // Comes 1.3 seconds after the start, just as the button's delayed fade begins; until then
        // a press on it is ignored.
        btn_ok.Deaf = false;
    }
}
