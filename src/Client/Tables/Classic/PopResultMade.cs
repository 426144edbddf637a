using System.Numerics;

namespace Client.Tables;

/// <summary>Celebrates the end of a hand: the name of a rare winning hand, and what the player himself has won.</summary>
[Popup("pop_resultMade")]
public sealed class PopResultMade : PopupBase
{
    private static readonly Vector2 POS_MADE = new(0, 62), POS_NONE = new(0, 122);

    // The three best hands of each game with their sounds.
    private static readonly Dictionary<(GameType, int), string> Banners = new()
    {
        [(GameType.Poker7, (int)Poker7Hand.RoyalFlush)] = "SFX_MINIGAME_RESULT_1",
        [(GameType.Poker7, (int)Poker7Hand.StraightFlush)] = "SFX_MINIGAME_RESULT_2",
        [(GameType.Poker7, (int)Poker7Hand.FourOfAKind)] = "SFX_MINIGAME_RESULT_3",
        [(GameType.Baduki, (int)BadukiHand.Golf)] = "SFX_MINIGAME_RESULT_1",
        [(GameType.Baduki, (int)BadukiHand.Second)] = "SFX_MINIGAME_RESULT_2",
        [(GameType.Baduki, (int)BadukiHand.Third)] = "SFX_MINIGAME_RESULT_3",
    };

    private readonly Node made = new("made") { Y = 128 }, go_money = new("money"), fx_01 = new("fx_01"), fx_02 = new("fx_02");
    private readonly Label tf_made = new() { Name = "tf_made", FontSize = 62, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink };
    private readonly Label tf_money = new() { Name = "tf_money", FontSize = 34, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink };

    public PopResultMade()
        : base(darkens: false)
    {
        Grows = false;
        Deaf = true;
        Body.Add(made);
        var rays = new Sprite("common/rays") { Size = new(420, 420), Tint = Ramp.Gold.Mid, Alpha = 0.5f, Additive = true };
        fx_01.Add(rays);
        fx_01.Add(Sparks(60));
        fx_02.Add(Sparks(18));
        made.Children.Add([fx_01, fx_02, tf_made]);
        Body.Add(go_money);
        go_money.Add(new Sprite("common/glow") { Size = new(420, 110), Tint = Ramp.Gold.Ink, Alpha = 0.8f });
        go_money.Add(tf_money);
    }

    /// <summary>Shows the end of a hand as the player sees it.</summary>
    /// <param name="isRetire">The others gave up: no hand was shown.</param>
    public static void Init(GS2C_NOTI_GAME_END resp, bool isRetire)
    {
        if (resp.Winners.Length == 0) return;
        var winner = resp.PlayerInfos.FirstOrDefault(player => player.PlayerId == resp.Winners[0]);
        bool isMine = resp.Winners.Contains(WebServerData.GetInstance().authData.userId);
        var game = GameServerData.GetInstance().game_type;
        int hand = isRetire ? HandNames.GiveUp : winner?.Hand ?? 0;
        bool banner = Banners.ContainsKey((game, hand));
        // Another player's ordinary win is told at his seat.
        if (!isMine && !banner) return;
        PopupManager.GetInstance().Open<PopResultMade>().Display(game, hand, isMine ? winner?.ResultMoney ?? 0 : null);
    }

    public static void Reset() => PopupManager.GetInstance().Close<PopResultMade>();

    private void Display(GameType game, int hand, long? money)
    {
        bool mine = money != null;
        made.Active = Banners.TryGetValue((game, hand), out var sound);
        if (made.Active)
        {
            tf_made.Text = HandNames.HandToString(game, hand, LocalizingManager.GetStr);
            (fx_01.Active, fx_02.Active) = (mine, !mine);
            float size = mine ? 1 : 0.8f;
            made.CancelTweens();
            made.Scale = new(size * 1.8f);
            made.Alpha = 0;
            made.FadeTo(1, 0.15);
            made.ScaleTo(size, 0.35).With(Ease.OutBack);
            SoundManager.GetInstance().PlaySFXAddressable(sound!);
        }
        go_money.Active = mine;
        if (money is not { } won) return;
        go_money.Position = made.Active ? POS_MADE : POS_NONE;
        tf_money.Text = "+" + StringUtil.ParseMoney(won, ChannelData.GetInstance().GetCurrentAssetType());
        go_money.CancelTweens();
        go_money.Scale = new(0.6f);
        go_money.ScaleTo(1, 0.4).With(Ease.OutBack);
    }

    private static Emitter Sparks(int count) => new("common/sparkle")
    {
        BurstWhenShown = count, Rate = count / 3f, Life = (0.8f, 1.8f), Speed = (60, 240), Drag = 1.4f, Area = new(220, 30), StartScale = (0.2f, 0.5f),
        AlphaOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0)), Colors = [Ramp.Gold.Tint, Ramp.Gold.Mid], Additive = true,
    };
}
