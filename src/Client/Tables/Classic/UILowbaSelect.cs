using System.Numerics;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>
/// Chooses the cards to exchange in Baduki: a box on each card, a button to exchange the ticked ones, and one to stand pat.
/// </summary>
public sealed class UILowbaSelect : Node
{
    private const int Cards = 4;
    private const float BoxesY = -218, ButtonsX = 200, ButtonsY = -27;
    private static readonly Vector2 ButtonSize = new(150, 52);

    private readonly List<Button> list_btn = [];
    private readonly List<Sprite> arrows = [];
    private readonly HandData data;
    private bool isEnable;

    /// <param name="hand">The hand from which the player chooses; the boxes stand at the foot of its cards.</param>
    public UILowbaSelect(HandObject hand)
    {
        data = hand.data;
        Name = "select";
        Active = false;
        var first = -(hand.DIV_X * (Cards - 1) + HandObject.CARD_WIDTH) / 2 + hand.DIV_X / 2;
        for (var i = 0; i < Cards; i++)
        {
            var order = i;
            var place = new Vector2(first + hand.DIV_X * i, BoxesY);
            Add(new Sprite("plate-dark:round") { Size = new(44, 44), Position = place });
            Add(new Sprite("ring") { Size = new(46, 46), Position = place, Tint = Ramp.Gold.Mid });
            list_btn.Add(Add(new Button("check")
            {
                Name = $"btn_select{i + 1}", Size = new(30, 30), TouchMargin = 9, Position = place, TakesSecondPress = false,
                YieldsToPanels = true,
            }));
            arrows.Add(Add(new Sprite("icon/move") { Size = new(26, 26), Position = place }));
            list_btn[i].Clicked = () => OnClickSelect(order);
        }
        // Beside the name of the hand; the bets stay in sight below.
        btn_pass = Add(new GameButton("navy", LocalizingManager.GetStr("ingame_exchange_pass"), ButtonSize, OnClickPass)
        {
            Name = "btn_pass",
        });
        btn_submit = Add(new GameButton("gold", "", ButtonSize, OnClickSubmit) { Name = "btn_submit" });
        btn_pass.Position = new(-ButtonsX, ButtonsY);
        btn_submit.Position = new(ButtonsX, ButtonsY);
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
        for (var i = 0; i < Cards; i++)
        {
            var ticked = isEnable && data.IsSelect(i);
            list_btn[i].Picture = ticked ? "check:on" : "check";
            arrows[i].Alpha = ticked ? 0 : isEnable ? 0.7f : 0.25f;
            list_btn[i].Enabled = isEnable;
        }
        var count = data.Selected.Count;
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
