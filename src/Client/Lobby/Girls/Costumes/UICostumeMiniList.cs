using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>All costumes of a girl in a narrow list. One that the player lacks is offered, or he is told so.</summary>
public sealed class UICostumeMiniList : ScrollArea
{
    private const float Step = 94;

    private readonly List<SlotCostumeMini> slots = [];
    private string id_girl = "";

    /// <param name="rows">How many costumes are seen at once.</param>
    public UICostumeMiniList(int rows)
    {
        Name = "uiCuotumMiniList";
        Size = new(SlotCostumeMini.Cell.X + 20, rows * Step);
    }

    /// <summary>A costume that can be worn was tapped.</summary>
    public Action<string>? OnSelect { get; set; }

    /// <summary>A costume that cannot be worn was tapped.</summary>
    public Action<string>? OnFail { get; set; }

    public Action? OnClose { get; set; }

    /// <summary>Any tap on a costume closes the list.</summary>
    public bool IsAutoClose { get; set; } = true;

    public bool isOpend => id_girl.Length > 0;

    /// <summary>Lists a girl's costumes and marks one; without one, what she wears. A list that shows her keeps its mark.</summary>
    public void Open(string girl, string costume)
    {
        if (girl == id_girl)
        {
            foreach (var slot in slots) slot.Display();
            return;
        }
        if (isOpend) Close();
        id_girl = girl;
        InitList();
        Mark(costume.Length > 0 ? costume : GirlCharManager.GetInstance().GetCostume(girl));
    }

    public void Close()
    {
        Body.Clear();
        slots.Clear();
        id_girl = "";
        OnClose?.Invoke();
    }

    private void InitList()
    {
        foreach (var (place, row) in CostumeItemManager.GetInstance().GetRowDatas(id_girl).Index())
        {
            var slot = Body.Add(new SlotCostumeMini(row) { Position = new(Size.X / 2, -Step * (place + 0.5f)) });
            slot.Clicked = () => OnClickSlot(slot, row.SPECIAL == "Y");
            slots.Add(slot);
        }
        Length = slots.Count * Step;
        Reset();
    }

    private void Mark(string costume)
    {
        foreach (var slot in slots) slot.Select(slot.id_costume == costume);
    }

    private void OnClickSlot(SlotCostumeMini slot, bool sold)
    {
        if (!slot.isEnable) Offer(slot.id_costume, sold);
        (slot.isEnable ? OnSelect : OnFail)?.Invoke(slot.id_costume);
        if (IsAutoClose) Close();
        Mark(slot.id_costume);
    }

    private static void Offer(string costume, bool sold)
    {
        if (!sold)
            PopToast.Create(LocalizingManager.GetStr("pop_costume_msg"));
        else if (UIDatingSpecialInventory.FindProduct(costume) is { Length: > 0 } product)
            ProductPopupManager.ShowProductInfo(product, WebServerData.GetInstance().shopDatas.girlchar[product], false);
    }
}
