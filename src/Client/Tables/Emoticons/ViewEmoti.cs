using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>What a player at a seat says: a line in a bubble, or his partner's face that pops up and goes.</summary>
public sealed class ViewEmoti : Node
{
    private const double TextTime = 2;
    private const int Images = (int)EmotiType.IMG_0, Variants = 3;

    // Words must be read whole. The partner stays at the order of this view, below the seat's cards and marks.
    private const int OrderOfBubble = 60;

    private readonly int tableIdx;
    private readonly ViewBubble viewBubble;
    private readonly ViewGirlEmoti viewGirlEmoti;
    private Routine? clearing;

    /// <param name="tableIdx">The screen seat.</param>
    /// <param name="isRight">Its bubble opens to the right, else to the left.</param>
    /// <param name="mouth">From the middle of the face up to the point of the bubble; below 0 the bubble lies below the face.</param>
    /// <param name="girlZoom">Below 1 for a small face, so that the partner stays inside the window and off the cards.</param>
    public ViewEmoti(int tableIdx, bool isRight, float mouth, float girlZoom = 1)
    {
        this.tableIdx = tableIdx;
        Name = $"ViewEmoti{tableIdx + 1}";
        // Slim, so that it finds room between a seat and its neighbour.
        viewBubble = Add(new ViewBubble
        {
            isRight = isRight, rightPositionX = 0, OpensDown = mouth < 0, Y = mouth, Order = OrderOfBubble,
            FontSize = 15, spaceWidth = 12, SpaceHeight = 5,
        });
        viewGirlEmoti = Add(new ViewGirlEmoti(tableIdx, girlZoom));
        Listen(OnData, said =>
        {
            if (said.Seat == tableIdx) Show(said.Type, said.Girl);
        });
        Listen(PlayerInfoManager.GetInstance().OnRemove, change =>
        {
            if (change.Seat == tableIdx) Remove();
        });
    }

    /// <summary>The face whose place the partner takes.</summary>
    public Node Portrait { init => viewGirlEmoti.Portrait = value; }

    private static Signal<(int Seat, EmotiType Type, string Girl)> OnData =>
        App.Current.SignalOf<ViewEmoti, (int Seat, EmotiType Type, string Girl)>();

    /// <summary>Shows what players have said, each at his seat.</summary>
    public static void Init(IEnumerable<EmotiInfo> said)
    {
        var seats = PlayerInfoManager.GetInstance();
        foreach (var info in said)
            if (seats.GetPlayerInfo(info.PlayerId) is { } player)
                OnData.Raise((seats.GetIdToIndex(info.PlayerId), info.Emotion, GirlOf(player)));
    }

    /// <summary>Shows what was said at one seat.</summary>
    public static void Init(int seat, EmotiType type, string id_girl) => OnData.Raise((seat, type, id_girl));

    /// <summary>The partner of a player, by his costume.</summary>
    public static string GirlOf(PlayerInfo? player) =>
        CostumeItemManager.GetInstance().GetGirl(string.IsNullOrEmpty(player?.Costume) ? GirlCharInfoData.DEFAULT_COSTUME : player.Costume);

    public static EmotiType IndexToType(int index, bool isText) => (EmotiType)((isText ? (int)EmotiType.TXT_0 : Images) + index);

    public static int TypeToIndex(EmotiType type) => (int)type - (IsText(type) ? (int)EmotiType.TXT_0 : Images);

    public static bool IsText(EmotiType type) => type is >= EmotiType.TXT_0 and <= EmotiType.TXT_7;

    /// <summary>The picture of a partner's mood.</summary>
    public static string PictureOf(string girl, int index) => $"emoticon/emo_{GirlCharManager.IdToIndex(girl):D2}_{index:D2}";

    private void Show(EmotiType type, string girl)
    {
        if (!PlayerSettingData.GetInstance().isEnableEmoti) return;
        Remove();
        if (IsText(type))
        {
            viewBubble.Init(LocalizingManager.GetStr($"ingame_emoti_{TypeToIndex(type)}_text_{App.Random.Next(Variants)}"));
            clearing = After(TextTime, viewBubble.Remove);
        }
        else if (type is >= EmotiType.IMG_0 and <= EmotiType.IMG_7) viewGirlEmoti.InitSpine(girl, type);
    }

    private void Remove()
    {
        clearing?.Stop();
        viewBubble.Remove();
        viewGirlEmoti.Remove();
    }
}
