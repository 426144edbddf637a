using System.Numerics;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>A tab with costumes of the girl on show: a row to choose from, and what can be done with the one in the middle.</summary>
public abstract class UICostumeInventory : Node
{
    /// <summary>The room of a tab below the row of tabs.</summary>
    public static readonly Vector2 Room = new(704, 486);

    private const float ButtonY = -52;

    // The costume to which the next opening returns, after the story or the full view.
    private string backup = "";

    protected UICostumeInventory()
    {
        Size = Room;
        Add(new Sprite("costume/rail") { Size = new(Room.X, 24), Y = control.Y + CostumeRow.RailY });
        Add(control);
        Add(tf_msg);
        Add(panel);
        panel.Add(tf_info);
        btn_select = Button("btn_select", "gold", "dating_change_costume", OnClickSelect);
        btn_fillView = Button("btn_fillView", "navy", "dating_fill_view", OnClickFillView);
        btn_shop = panel.Add(new PriceButton("gold", new(230, 56), OnClickBuy) { Name = "btn_shop", Y = ButtonY });
        control.Chosen = DisplayInfomation;
        var store = WebServerData.GetInstance();
        Listen(store.datingData.OnChange, OnChange);
        Listen(store.girlCharData.OnChange, OnChange);
        Listen(store.costumeData.OnChange, OnChange);
        Listen(store.settingData.OnChange, OnChange);
        Listen(store.shopDatas.OnChange, Redraw);
    }

    protected static string Girl => DatingManager.GetInstance().select?.id_girl ?? "";

    protected static Dictionary<string, P_Product> Products => WebServerData.GetInstance().shopDatas.girlchar;

    protected CostumeRow control { get; } = new() { Size = new(Room.X, 214), Y = 104 };

    protected Label tf_msg { get; } = new() { Name = "tf_msg", FontSize = 16, Weight = Weight.SemiBold, Y = Room.Y / 2 - 14 };

    /// <summary>What can be done with the chosen costume.</summary>
    protected Sprite panel { get; } = new("row") { Name = "panel", Size = new(Room.X, 204), Y = -126 };

    protected Label tf_info { get; } = new()
    {
        Name = "tf_info", FontSize = 17, Weight = Weight.SemiBold, Wrap = true, Width = Room.X - 80, Align = Align.Center,
        Y = 32,
    };

    protected GameButton btn_select { get; }

    protected GameButton btn_fillView { get; }

    protected PriceButton btn_shop { get; }

    /// <summary>The cell in the middle of the row, if there is any.</summary>
    public SlotCostume? GetSelectSlot() => control.SelectedSlot;

    /// <summary>The costumes of the row.</summary>
    protected abstract List<DatingInfoData> GetList();

    /// <summary>The place on which the tab opens.</summary>
    protected abstract int FirstIndex(List<DatingInfoData> costumes);

    /// <summary>Shows what can be done with a costume.</summary>
    protected abstract void Display(DatingInfoData costume);

    /// <summary>The product that brings a costume.</summary>
    protected abstract string ProductOf(DatingInfoData costume);

    protected GameButton Button(string name, string ramp, string text, Action clicked) =>
        panel.Add(new GameButton(ramp, LocalizingManager.GetStr(text), new(180, 56), clicked) { Name = name, Y = ButtonY });

    protected static int IndexOfWorn(List<DatingInfoData> costumes) =>
        costumes.FindIndex(costume => costume.id_costume == GirlCharManager.GetInstance().GetCostume(Girl));

    protected override void OnShow() => Open();

    /// <summary>A record has changed; the row stays where it is.</summary>
    protected virtual void OnChange() => Redraw();

    /// <summary>Lists the costumes and centres the one to begin with.</summary>
    protected void Open()
    {
        if (Girl.Length == 0) return;
        var costumes = GetList();
        control.Show(costumes);
        var last = costumes.FindIndex(costume => costume.id_costume == backup);
        backup = "";
        control.CenterOn(last >= 0 ? last : Math.Max(0, FirstIndex(costumes)), atOnce: true);
        DisplayInfomation();
    }

    /// <summary>The next opening comes back to the chosen costume.</summary>
    protected void Remember() => backup = control.Selected!.id_costume;

    /// <summary>Shows these buttons side by side, and no others.</summary>
    protected void ShowButtons(params GameButton[] buttons)
    {
        const float gap = 14;
        foreach (var button in panel.Children) if (button is GameButton) button.Active = false;
        var x = -(buttons.Sum(button => button.Size.X) + gap * (buttons.Length - 1)) / 2;
        foreach (var button in buttons)
        {
            button.Active = true;
            button.X = x + button.Size.X / 2;
            x += button.Size.X + gap;
        }
        Enable(btn_select, control.Selected is { } costume && !DatingManager.IsWorn(costume.id_girl, costume.id_costume));
    }

    /// <summary>Gold is for what can be pressed now.</summary>
    protected static void Enable(GameButton button, bool enabled)
    {
        button.Paint(enabled ? "gold" : "navy");
        button.Enabled = enabled;
        if (!enabled) button.Label.Color = Ink.Hint;
    }

    private void Redraw()
    {
        control.Show(GetList());
        DisplayInfomation();
    }

    private void DisplayInfomation()
    {
        panel.Active = tf_msg.Active = control.Selected != null;
        if (control.Selected is not { } costume) return;
        btn_shop.Show(Products.GetValueOrDefault(ProductOf(costume))?.price, " " + LocalizingManager.GetStr("btn_purchase"));
        Display(costume);
    }

    private void OnClickSelect()
    {
        var costume = control.Selected!;
        DatingManager.Choose(Girl, costume.id_costume);
        LogManager.GetInstance().Log(Girl, new() { ["key"] = costume.config.TYPE is { Length: > 0 } type ? type : costume.id_costume });
    }

    private void OnClickFillView()
    {
        var costume = control.Selected!;
        Remember();
        SceneTransition.GetInstance().Go(Consts.SCENE_DATING_FILLVIEW,
            then: page => ((SceneDatingFillView)page).SetGirlID(costume.id_girl, costume.id_costume));
    }

    private void OnClickBuy()
    {
        var id = ProductOf(control.Selected!);
        if (Products.TryGetValue(id, out var product)) ProductPopupManager.ShowProductInfoDirect(id, product, false);
    }
}
