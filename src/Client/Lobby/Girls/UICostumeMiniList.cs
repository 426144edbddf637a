/*
 * Builds a scrolling column with one cell per costume of a girl. Open makes the cells anew, and
 * IsEnable decides for each whether it is bright and which callback a tap reaches. The list
 * changes no choice itself: the owner reacts in OnSelect or OnFail and calls Open again to move
 * the mark.
 */
namespace Client;

/// <summary>All costumes of a girl in a narrow list; those that cannot be worn are dark.</summary>
public sealed class UICostumeMiniList : ScrollArea
{
    private const float Step = 104, CellWidth = 140;

    private string id_girl = "";

    public UICostumeMiniList() => (Name, Size) = ("uiCuotumMiniList", new(CellWidth + 12, 540));

    /// <summary>A costume that can be worn was tapped.</summary>
    public Action<string>? OnSelect { get; set; }

    /// <summary>A costume that cannot be worn was tapped.</summary>
    public Action<string>? OnFail { get; set; }

    /// <summary>The player's girl can wear this costume.</summary>
    public static bool IsEnable(string id_girl, string id_costume)
    {
        var store = WebServerData.GetInstance();
        var row = CostumeItemManager.GetInstance().GetRowData(id_costume);
        // The order matters: a special costume must be owned itself, even if its ATTR is FREE or
        // DEFAULT.
        if (row?.SPECIAL == "Y") return store.costumeData.IsCostumeData(id_costume);
        if (row?.ATTR is "FREE" or "DEFAULT") return store.girlCharData.IsGirlChar(id_girl);
        // The rest hang on the date that gives them. A COMPLETE date is not enough: its reward
        // must have been received.
        int step = DatingManager.GetRowDatas(id_girl).FindIndex(date => date.COSTUME == id_costume);
        return DatingManager.GetDatingState(id_girl, step) is DatingInfoData.STATE.DEFUALT or DatingInfoData.STATE.RECEIVED;
    }

    /// <summary>Lists a girl's costumes and marks one.</summary>
    public void Open(string girl, string costume)
    {
        Body.Clear();
        // Cells hang down from the top by their centres: -52, -156, -260 and so on, at x 76.
        foreach (var (place, row) in CostumeItemManager.GetInstance().GetRowDatas(girl).Index()) Body.Add(Cell(row, row.ID == costume)).Position = new(Size.X / 2, -Step * (place + 0.5f));
        // Choosing a costume opens the list again for the same girl, and the scroll position
        // should then stay. Compare before id_girl is overwritten.
        if (id_girl != girl) Reset();
        id_girl = girl;
    }

    private Button Cell(TableRowCostumeItem row, bool selected)
    {
        // Fixed when the cell is built, so tint and tap agree; a change in what is owned needs
        // another Open.
        bool enabled = IsEnable(row.GIRLCHAR!, row.ID);
        var cell = new SoundButton("plate:" + (selected ? "pink" : row.SPECIAL == "Y" ? "orange" : "navy")) { Name = row.ID, Size = new(CellWidth, Step - 10), Clicked = () => OnClickSlot(row, enabled) };
        cell.Add(new Sprite(SlotCostume.PortraitOf(row.ID)) { Name = "texture", Size = new(64, 64), Y = 10, Tint = enabled ? Color.White : Color.Hex("#5A608F") });
        cell.Add(new Label(SlotCostume.NameOf(row.ID)) { Name = "tf", FontSize = 13.5f, Weight = Weight.Bold, Size = new(CellWidth - 16, 20), Fit = true, Y = -32 });
        return cell;
    }

    private void OnClickSlot(TableRowCostumeItem row, bool enabled)
    {
        if (enabled)
        {
            OnSelect?.Invoke(row.ID);
            return;
        }
        // An empty product leads to the toast. Otherwise the shop data must have an entry under
        // that key, or the lookup throws.
        string product = row.SPECIAL == "Y" ? UIDatingSpecialInventory.FindProduct(row.ID) : "";
        if (product.Length > 0) ProductPopupManager.ShowProductInfo(product, WebServerData.GetInstance().shopDatas.girlchar[product], false);
        else PopToast.Create(LocalizingManager.GetStr("pop_costume_msg"));
        OnFail?.Invoke(row.ID);
    }
}
