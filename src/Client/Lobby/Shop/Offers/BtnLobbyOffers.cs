namespace Client;

/// <summary>Brings an offer back while it holds; the lobby shows one for each kind of offer that waits.</summary>
public sealed class BtnLobbyOffers : BtnLobbyAlertBase
{
    private readonly string _type;
    private readonly Label lbTime = new() { Name = "Label", FontSize = 13, Weight = Weight.Bold, Shadow = Ramp.Navy.Ink, Y = -36 };
    private P_Popup? popupData;
    private Routine? counting;

    /// <param name="type">The kind of offer, such as "PRDHEAL".</param>
    public BtnLobbyOffers(string type)
    {
        _type = type;
        (Name, Size) = ("btn_offer_" + type, new(60, 60));
        Add(new Sprite("lobby/tile"));
        Add(new Sprite("popup/gift") { Name = "Sprite", Size = new(46, 41) });
        Add(lbTime);
        Clicked = () =>
        {
            if (popupData != null) PopOfferProduct.Create(popupData);
        };
    }

    /// <summary>Looks whether there is an offer; true when it is shown.</summary>
    public bool Init()
    {
        counting?.Stop();
        popupData = SavePopupManager.GetInstance().GetSavedPopup(_type);
        Active = popupData != null;
        if (popupData != null) counting = Run(CountDown(SavePopupManager.EndOf(popupData)));
        return Active;
    }

    private IEnumerator<Wait> CountDown(DateTime end)
    {
        while (App.Clock.Now < end)
        {
            lbTime.Text = StringUtil.GetTimeComma(end - App.Clock.Now);
            yield return Wait.Seconds(1);
        }
        SavePopupManager.GetInstance().DeleteSavedPopup(_type);
    }
}

/// <summary>The offers that wait for the player, one below the other.</summary>
public sealed class LobbyOffers : Node
{
    private const float Step = 84;

    public LobbyOffers()
    {
        Name = "offers";
        foreach (string kind in SavePopupManager.Kinds) Add(new BtnLobbyOffers(kind) { Active = false });
        Listen(SavePopupManager.GetInstance().OnChangeSavePop, Arrange);
    }

    protected override void OnShow() => Arrange();

    private void Arrange()
    {
        float y = 0;
        foreach (var button in Children.OfType<BtnLobbyOffers>().ToList())
        {
            button.Y = y;
            if (button.Init()) y -= Step;
        }
    }
}
