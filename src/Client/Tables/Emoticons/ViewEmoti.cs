namespace Client.Tables;

/// <summary>What a player at a seat says: a line in a bubble, or his partner's face that pops up and goes.</summary>
public sealed class ViewEmoti : Node
{
    private const double TextTime = 2, PopTime = 0.25, FaceTime = 1.8;
    private const int Images = (int)EmotiType.IMG_0, Variants = 3;
    private const float Sink = 50;

    private readonly int tableIdx;
    private readonly ViewBubble viewBubble;
    private readonly Sprite viewGirlEmoti = new() { Name = "viewGirlEmoti", Active = false };
    private Routine? clearing;

    /// <param name="tableIdx">The screen seat.</param>
    /// <param name="isRight">Its bubble opens to the left.</param>
    /// <param name="isCenter">Its bubble hangs below.</param>
    public ViewEmoti(int tableIdx, bool isRight, bool isCenter = false)
    {
        this.tableIdx = tableIdx;
        Name = $"ViewEmoti{tableIdx + 1}";
        viewBubble = Add(new ViewBubble { isRight = isRight, isCenter = isCenter, MaxWidth = 200 });
        Add(viewGirlEmoti);
        Listen(OnData, said =>
        {
            if (said.Seat == tableIdx) Show(said.Type, said.Girl);
        });
        Listen(PlayerInfoManager.GetInstance().OnRemove, change =>
        {
            if (change.Seat == tableIdx) Remove();
        });
    }

    private static Signal<(int Seat, EmotiType Type, string Girl)> OnData => App.Current.Service<Said>().Data;

    /// <summary>Shows what players have said, each at his seat.</summary>
    public static void Init(IEnumerable<EmotiInfo> said)
    {
        var seats = PlayerInfoManager.GetInstance();
        foreach (var info in said)
            if (seats.GetPlayerInfo(info.PlayerId) is { } player) OnData.Raise((seats.GetIdToIndex(info.PlayerId), info.Emotion, GirlOf(player)));
    }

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
            return;
        }
        viewGirlEmoti.Picture = PictureOf(girl, TypeToIndex(type));
        float scale = tableIdx == 0 ? 1 : 25 / 30f;
        (viewGirlEmoti.Active, viewGirlEmoti.Y, viewGirlEmoti.Scale) = (true, -Sink, new(1.5f * scale, 0));
        viewGirlEmoti.MoveYTo(0, PopTime).With(Ease.OutBack);
        viewGirlEmoti.ScaleTo(scale, PopTime).With(Ease.OutBack).Then(() => viewGirlEmoti.TurnTo(5, FaceTime / 6).With(Ease.InOutSine).PingPong(6));
        clearing = After(PopTime + FaceTime, () =>
        {
            viewGirlEmoti.MoveYTo(-Sink, PopTime).With(Ease.InBack);
            viewGirlEmoti.ScaleTo(new System.Numerics.Vector2(1.5f * scale, 0), PopTime).With(Ease.InBack).Then(Remove);
        });
    }

    private void Remove()
    {
        clearing?.Stop();
        viewBubble.Remove();
        viewGirlEmoti.CancelTweens();
        (viewGirlEmoti.Active, viewGirlEmoti.Rotation) = (false, 0);
    }

    private sealed class Said
    {
        public Signal<(int, EmotiType, string)> Data { get; } = new();
    }
}
