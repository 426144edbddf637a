/*
 * Builds a small costume button and works out whether the costume can be worn. Display sets
 * isEnable from the stores, and UICostumeMiniList reads that stored answer on a tap to choose
 * between selecting and offering. The slot listens to no store, so the list calls Display again
 * when it is opened for the girl it already shows. Select only moves the mark and does not touch
 * isEnable.
 */
using System.Globalization;
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>One costume of the narrow list: the upper part of its picture, grey while it cannot be worn.</summary>
public sealed class SlotCostumeMini : SoundButton
{
    public static readonly Vector2 Cell = new(112, 88);

    private readonly Sprite sp_select = new("plate:gold") { Name = "slotLight", Size = Cell + new Vector2(10, 8), Active = false };
    private readonly Emitter fx_Slot_SelectedLight_01 = Sparkles.Burst(14, 70);
    private readonly Sprite texture = new() { Name = "texture", Size = new(104, 76), Y = 2 };
    private readonly Sprite spr_lock = new("icon/lock") { Size = new(22, 22), Position = new(40, 28) };
    private readonly TableRowCostumeItem row;

    public SlotCostumeMini(TableRowCostumeItem costume)
        : base("")
    {
        row = costume;
        Name = costume.ID;
        Size = Cell;
        fx_Slot_SelectedLight_01.Name = "fx_Slot_SelectedLight_01";
        fx_Slot_SelectedLight_01.Active = false;
        // A UV of "0.1-0.8-0.5-0.4" gives the box from (0.1, 0.5) to (0.9, 0.9). A share that is
        // no number counts as 0, and a dash always separates, so no share can be negative. Without
        // four shares the slot keeps its plate and name but gets no picture.
        if (ParseUV(row.UV) is { } part)
        {
            texture.Picture = AddressableManager.ToPicture(SlotCostume.GetFile(row.ID));
            texture.Part = part;
        }
        Children.Add([sp_select, new Sprite(row.SPECIAL == "Y" ? "plate:orange" : "plate:violet") { Name = "spr", Size = Cell }, texture]);
        Add(new Sprite("plate-dark") { Size = new(Cell.X - 4, 24), Y = -30 }).Add(new Label(SlotCostume.NameOf(row.ID))
        {
            Name = "tf", FontSize = 16, Weight = Weight.Bold, Size = new(Cell.X - 12, 22), Fit = true,
        });
        Children.Add([spr_lock, fx_Slot_SelectedLight_01]);
        Display();
    }

    public string id_costume => row.ID;

    /// <summary>The player's girl can wear it.</summary>
    public bool isEnable { get; private set; }

    /// <summary>A part of a picture, written as left, width, bottom and height between dashes; none unless there are four.</summary>
    public static Box? ParseUV(string? text) =>
        text?.Split('-').Select(part => float.TryParse(part, CultureInfo.InvariantCulture, out var share) ? share : 0).ToArray()
            is [var x, var width, var y, var height] ? new Box(new(x, y), new(x + width, y + height)) : null;

    public void Display()
    {
        var store = WebServerData.GetInstance();
        var girl = row.GIRLCHAR ?? "";
        // SPECIAL is asked first and outweighs ATTR: such a costume must be owned itself. A FREE
        // or DEFAULT one needs only the girl, and the rest must have come from her dates.
        isEnable = row.SPECIAL == "Y" ? store.costumeData.IsCostumeData(row.ID)
            : row.ATTR is "FREE" or "DEFAULT" ? store.girlCharData.IsGirlChar(girl)
            : DatingManager.GetReceivedCostumes(girl).Contains(row.ID);
        texture.Tint = isEnable ? Color.White : new(0.5f, 0.5f, 0.5f);
        spr_lock.Active = !isEnable;
    }

    public void Select(bool on)
    {
        // The burst starts only on marking. Unmarking hides the gold plate and leaves a burst that
        // is still running alone.
        if (on) fx_Slot_SelectedLight_01.Restart();
        sp_select.Active = on;
    }
}
