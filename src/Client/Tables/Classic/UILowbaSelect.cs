namespace Client.Tables;

/// <summary>Chooses the cards to exchange in Baduki: a box below each card, a button to exchange the ticked ones, and one to stand pat.</summary>
public sealed class UILowbaSelect : Node
{
    private const int Cards = 4;

    private readonly List<Button> list_btn = [];
    private readonly HandData data;
    private bool isEnable;

    /// <param name="hand">The hand from which the player chooses; the boxes stand below its cards.</param>
    public UILowbaSelect(HandObject hand)
    {
        data = hand.data;
        (Name, Active) = ("select", false);
        Add(new Sprite("panel") { Size = new(306, 56) });
        float first = -(hand.DIV_X * (Cards - 1) + HandObject.CARD_WIDTH) / 2 + hand.DIV_X / 2;
        for (int i = 0; i < Cards; i++)
        {
            int order = i;
            list_btn.Add(Add(new Button("check") { Name = $"btn_select{i + 1}", Size = new(34, 34), TouchMargin = 9, X = first + hand.DIV_X * i + (i == Cards - 1 ? (HandObject.CARD_WIDTH - hand.DIV_X) / 2 : 0), Clicked = () => OnClickSelect(order) }));
        }
        btn_pass = Add(new GameButton("navy", LocalizingManager.GetStr("ingame_exchange_pass"), new(168, 60), OnClickPass) { Name = "btn_pass", X = -256 });
        btn_submit = Add(new GameButton("gold", LocalizingManager.GetStr("ingame_exchange_submit"), new(168, 60), OnClickSubmit) { Name = "btn_submit", X = 256 });
        Listen(data.OnSelect, _ => UpdateUI());
        Listen(data.OnAlign, UpdateUI);
    }

    public GameButton btn_pass { get; }

    public GameButton btn_submit { get; }

    /// <summary>The player exchanges what he has chosen.</summary>
    public Action? OnSubmit { get; set; }

    /// <summary>The player keeps his cards.</summary>
    public Action? OnPass { get; set; }

    public bool IsEnable
    {
        get => isEnable;
        set
        {
            isEnable = value;
            UpdateUI();
        }
    }

    protected override void OnShow() => UpdateUI();

    private void UpdateUI()
    {
        for (int i = 0; i < Cards; i++)
        {
            list_btn[i].Picture = data.IsSelect(i) ? "check:on" : "check";
            list_btn[i].Enabled = isEnable;
        }
        int count = data.Selected.Count;
        btn_pass.Enabled = isEnable;
        btn_submit.Enabled = isEnable && count > 0;
        btn_submit.Label.Text = LocalizingManager.GetStr("ingame_exchange_submit", count);
    }

    private void OnClickSelect(int order)
    {
        if (isEnable) data.Select(order, !data.IsSelect(order));
    }

    private void OnClickSubmit()
    {
        IsEnable = false;
        OnSubmit?.Invoke();
    }

    private void OnClickPass()
    {
        IsEnable = false;
        OnPass?.Invoke();
        data.UnselectAll();
    }
}
