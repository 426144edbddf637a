/*
 * Asks the player to confirm a purchase, with a picture per offer, a line on what the chosen one
 * brings, its price, and buttons for no and yes. The constructor builds all nodes once;
 * OpenPurchase then sets Chosen, lets Display bring the nodes in line with it and makes the popup
 * active. Pressing a picture runs through OpenPurchase again, so Chosen is the one state that
 * caption, text, price, marks and rays follow.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>Asks whether to buy an offer at its price. Where one button stands for several offers, the player chooses here.</summary>
public sealed class PopBuyFeaturePurchase : PopSlotBase
{
    private const float ChoiceStep = 226;

    private static readonly Color NotChosen = Color.Hex("#6A6F94");

    private readonly PopupFrame frame;
    private readonly List<Node> choices = [];
    private readonly Sprite rays = new("common/rays")
    {
        Size = new(300, 300), Y = 86, Tint = Ramp.Violet.Mid, Alpha = 0.4f, Additive = true,
    };
    private readonly WinAmount text_win_money = new("textTotalWinMoney", 66, new(430, 84)) { Y = -76 };
    private readonly Label about = new()
    {
        Name = "about", FontSize = 20, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink, Y = -18, Size = new(470, 30), Fit = true,
    };

    /// <param name="machine">What sells.</param>
    /// <param name="arts">The picture of each offer.</param>
    /// <param name="buy">Runs with the offer when the player agrees.</param>
    public PopBuyFeaturePurchase(SlotMachine machine, IEnumerable<Node> arts, Action<int> buy)
        : base(machine)
    {
        frame = Body.Add(new PopupFrame(new(520, 468), "", OnClickCancel) { Name = "purchase" });
        // OnClickCancel plays the click itself, because the back key takes the same path; with its
        // own sound the button would be heard twice.
        frame.CloseButton.HasSound = false;
        frame.Add(rays);
        // The position of a picture is its offer number, so the pictures must come in the order of
        // Theme.Offers.
        foreach (var (offer, art) in arts.Index()) choices.Add(frame.Add(Choice(offer, art)));
        frame.Add(about);
        frame.Add(text_win_money);
        frame.Add(new Label(LocalizingManager.GetStr("slot_buy_ask")) { FontSize = 17, Color = Ink.Second, Y = -128 });
        frame.Add(Answer("btnNo", "navy", SlotTextData.cancel, -105, Close));
        // Chosen is read at the press, so the offer on show is bought, even after the player has
        // switched.
        frame.Add(Answer("btnYes", "gold", SlotTextData.confirm, 105, () => buy(Chosen)));
    }

    /// <summary>The offer that is asked about.</summary>
    public int Chosen { get; private set; }

    /// <summary>Shows the picture of an offer as the chosen one, or as one of the others.</summary>
    public Action<Node, bool> Mark { get; set; } = static (art, chosen) =>
    {
        art.Tint = chosen ? Color.White : NotChosen;
        art.Scale = new(chosen ? 1 : 0.8f);
    };

    private bool Chooses => Machine.ClientData.Base.buyChoiceInQuestion;

    public void OpenPurchase(int offer)
    {
        Chosen = offer;
        Display();
        Active = true;
    }

    /// <summary>Shows the chosen offer at the present bet.</summary>
    public void Display()
    {
        var manager = Machine.Manager;
        frame.Caption = LocalizingManager.GetStr(Machine.Theme.Offers[Chosen].Text);
        about.Text = About(Machine.Theme.Offers[Chosen]);
        var price = manager.PriceOf(Chosen);
        text_win_money.Text = manager.EventVoucher ? SlotStringUtil.GetComma(price) : SlotStringUtil.GetLastSize(price, 55);
        foreach (var (index, choice) in choices.Index())
        {
            var chosen = index == Chosen;
            // Without a choice all pictures stand on the same spot, so only the chosen one may be
            // active.
            choice.Active = chosen || Chooses;
            // The first child is the art that Choice put in; marking it leaves the scale of the
            // node around it alone.
            Mark(choice.Children[0], chosen);
        }
        rays.X = choices[Chosen].X;
    }

    /// <summary>What an offer brings, in one line.</summary>
    public string About(SlotOffer offer)
    {
        // A theme without free spins gives an empty list, and the number put into the text is then
        // 0. With awards of 8, 12 and 20 the text is the "least" one, with 8.
        int[] spins = [.. Machine.Theme.FreeSpins?.Award.Values.AsEnumerable() ?? []];
        var text = offer.About ?? (spins.Length > 1 ? "slot_about_spins_least" : "slot_about_spins");
        return LocalizingManager.GetStr(text, spins.DefaultIfEmpty().Min());
    }

    protected override void OnClickBackKey() => OnClickCancel();

    private Node Choice(int offer, Node art)
    {
        var choice = new Node($"offer{offer + 1}") { Y = 90, Children = { art } };
        if (!Chooses) return choice;
        // Centres the row on 0: three offers stand at -226, 0 and 226, two at -113 and 113.
        choice.X = (offer - (Machine.Theme.Offers.Length - 1) / 2f) * ChoiceStep;
        choice.Size = new Vector2(210, 160);
        choice.Clicked = () =>
        {
            PlaySFX("CoBaseButton");
            OpenPurchase(offer);
            choice.Bump();
        };
        return choice;
    }

    private SlotButton Answer(string name, string ramp, string caption, float x, Action clicked) =>
        new(Machine, ramp, caption, new(190, 54), clicked) { Name = name, Position = new(x, -186) };

    private void OnClickCancel()
    {
        PlaySFX("CoBaseButton");
        Close();
    }
}
