/*
 * Shows how much a jackpot paid and, when the message has both a winner and a second, the two
 * hands against each other. Init is the way in: it drops a game end without a jackpot, opens the
 * popup through the popup manager, lets Display fill it and starts the sounds; Reset closes it.
 * The constructor builds only what is the same for each jackpot, and what depends on the message
 * is written by Display into the labels and the plate kept as fields.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>A jackpot was won at this table: how much, and by which hands.</summary>
[Popup("pop_resultJackpot")]
public sealed class PopResultJackpot : PopupBase
{
    private static readonly Color Night = Color.Hex("#05061A");

    private readonly ViewImageFont viewImageFont = new() { Scale = new(1.3f), Y = 40 };
    private readonly Label tf_win = Row("tf_win", -92, Ramp.Gold.Mid), tf_lose = Row("tf_lose", 92, Ink.Second);
    private readonly Sprite plate = new("plate-dark") { Size = new(372, 48), Y = -32 };

    // Only the middle is darkened: the crowns at the seats say whose it is.
    public PopResultJackpot()
        : base(darkens: false)
    {
        Deaf = true;
        // Two glows around the same centre overlap, so the dark is deeper within 1000 x 800 than
        // out to 1500 x 1100.
        Body.Add(new Sprite("common/glow") { Size = new(1500, 1100), Tint = Night, Y = 40 });
        Body.Add(new Sprite("common/glow") { Size = new(1000, 800), Tint = Night, Y = 40 });
        Body.Add(new Sprite("common/rays") { Size = new(760, 760), Tint = Ramp.Gold.Mid, Alpha = 0.35f, Additive = true, Y = 110 });
        Body.Add(new Emitter("common/petal")
        {
            BurstWhenShown = 60, Rate = 26, Life = (1.6f, 3), Speed = (40, 260), Gravity = new(0, -160), Area = new(500, 60),
            StartScale = (0.4f, 1), StartTurn = (0, 360), Spin = (-180, 180), AlphaOverLife = Curve.Lines((0, 1), (0.8f, 1), (1, 0)),
            Colors = [Ramp.Gold.Mid, Ramp.Gold.Tint, Ramp.Ruby.Mid],
        });
        Body.Add(new Sprite("icon/crown") { Size = new(110, 110), Y = 232 });
        var title = Body.Add(Shining("tf_title", 72, Weight.Display));
        title.Text = LocalizingManager.GetStr("jackpot");
        title.Y = 142;
        Body.Add(new Sprite("table/banner") { Y = 36, Scale = new(1.15f) });
        Body.Add(plate).Children.Add([tf_win, new Label("VS") { FontSize = 15, Weight = Weight.Black, Color = Ink.Hint }, tf_lose]);
        Body.Add(viewImageFont);
    }

    /// <summary>What the jackpot paid to the first player who got of it; 0 for none.</summary>
    public static long GetJackpotMoney(GS2C_NOTI_GAME_END resp) =>
        resp.PlayerInfos.FirstOrDefault(player => player.JackpotMoney > 0)?.JackpotMoney ?? 0;

    /// <summary>
    /// GetJackpotMoney passes over amounts that are not above zero, so anything but 0 means that a
    /// player was paid.
    /// </summary>
    public static bool IsEnable(GS2C_NOTI_GAME_END resp) => GetJackpotMoney(resp) != 0;

    public static void Init(GS2C_NOTI_GAME_END resp)
    {
        if (!IsEnable(resp)) return;
        PopupManager.GetInstance().Open<PopResultJackpot>().Display(resp);
        SoundManager.GetInstance().PlaySFXAddressable("BGM_Jackpot");
        SoundManager.GetInstance().PlaySFXAddressable("SFX_MINIGAME_RESULT_1");
    }

    public static void Reset() => PopupManager.GetInstance().Close<PopResultJackpot>();

    private void Display(GS2C_NOTI_GAME_END resp)
    {
        // Both sides are needed for a comparison: with an empty Winners or Seconds the plate is
        // hidden, and the amount stands alone.
        var named = resp.Winners.Length > 0 && resp.Seconds.Length > 0;
        (tf_win.Text, tf_lose.Text) = named ? (Hand(resp, resp.Winners[0]), Hand(resp, resp.Seconds[0])) : ("", "");
        plate.Active = named;
        // The amount comes from the same lookup that IsEnable used, so after Init it is above zero
        // here.
        viewImageFont.Init("+" + StringUtil.ParseMoney(GetJackpotMoney(resp), ChannelData.GetInstance().GetCurrentAssetType()));
    }

    /// <summary>
    /// An id that is not among the players gives an empty text. The plate stays up even then, since
    /// it depends only on the two id lists.
    /// </summary>
    private static string Hand(GS2C_NOTI_GAME_END resp, string id) =>
        resp.PlayerInfos.FirstOrDefault(player => player.PlayerId == id) is { } player
        ? HandNames.HandToString(GameServerData.GetInstance().game_type, player.Hand, LocalizingManager.GetStr)
        : "";

    private static Label Shining(string name, float size, Weight weight) =>
        new() { Name = name, FontSize = size, Weight = weight, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink };

    private static Label Row(string name, float x, Color color) =>
        new() { Name = name, FontSize = 21, Weight = Weight.ExtraBold, Fit = true, Size = new(150, 30), X = x, Color = color };
}
