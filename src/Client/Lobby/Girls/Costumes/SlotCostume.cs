/*
 * Builds one card of the costume row once and afterwards only switches its marks. The constructor
 * lays out the picture, the name strip and the glow layer, then ends in Display, which asks
 * DatingManager for the state of the date and for what the partner wears. Display does not run by
 * itself when the stores change, so whoever holds the card calls it again.
 */
using System.Numerics;
using Client.Net;

namespace Client.Lobby.Girls;

/// <summary>
/// One costume in a row of costumes: the girl, the costume's name, and whether its date is done or locked, or she wears it.
/// </summary>
public sealed class SlotCostume : Node
{
    public static readonly Vector2 Card = new(140, 196);

    private static readonly string[] Ramps = ["violet", "sky", "orange", "jade", "pink", "navy"];

    /// <summary>
    /// Places are measured from the card's middle, so this is (70 - 20, 98 - 20) = (50, 78). The
    /// check and the lock share it, and Display shows at most one of them.
    /// </summary>
    private static readonly Vector2 Corner = Card / 2 - new Vector2(20);

    private readonly Sprite spr_clear = new("icon/check") { Name = "spr_clear", Size = new(30, 30), Position = Corner };
    private readonly Sprite spr_lock = new("icon/lock") { Name = "spr_lock", Size = new(28, 28), Position = Corner };
    private readonly Sprite texture = new() { Name = "texture", Size = new(132, 176), Y = 6 };
    private readonly int index;

    public SlotCostume(DatingInfoData costume, int index, Action<int> clicked)
    {
        data = costume;
        this.index = index;
        Name = costume.id_costume;
        Size = Card;
        // Must be a direct child of the card, because its SetNearness scales its parent.
        fishEye = Add(new FishEyeScrollView());
        // The colours repeat after six cards: index 5 is navy and index 6 is violet again.
        Add(new Sprite("plate:" + Ramps[index % Ramps.Length]) { Size = Card });
        Add(texture).Picture = AddressableManager.ToPicture(GetFile(costume.id_costume));
        Add(new Sprite("plate-dark") { Size = new(Card.X - 8, 30), Y = 22 - Card.Y / 2 });
        Add(new Label(NameOf(costume.id_costume))
        {
            Name = "tf", FontSize = 15, Weight = Weight.Bold, Size = new(Card.X - 20, 24),
            Fit = true, Y = 22 - Card.Y / 2
        });
        Children.Add([spr_clear, spr_lock]);
        Touchable = true;
        Clicked = () => clicked(this.index);
        Display();
    }

    public DatingInfoData data { get; }

    public FishEyeScrollView fishEye { get; }

    /// <summary>The content key of a costume's picture: the girl in it, down to her hips.</summary>
    public static string GetFile(string id_costume) => $"Assets/AssetBundle/texture/character/{id_costume}.png";

    public static string NameOf(string id_costume) =>
        CostumeItemManager.GetInstance().GetRowData(id_costume)?.NAME is { } key ? LocalizingManager.GetStr(key) : "";

    public void Display()
    {
        // A costume that no date gives has an empty step ID. Its index must not be looked up, or a
        // season costume at place 0 would show the state of the girl's first step.
        var state = data.config.ID.Length > 0 ? DatingManager.GetDatingState(data.id_girl, index) : DatingInfoData.STATE.NULL;
        spr_clear.Active = fishEye.IsComplete = state is DatingInfoData.STATE.COMPLETE or DatingInfoData.STATE.RECEIVED;
        spr_lock.Active = state == DatingInfoData.STATE.DISABLED;
        fishEye.IsWorn = DatingManager.IsWorn(data.id_girl, data.id_costume);
    }
}
