using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>Celebrates the end of a hand: the name of a rare winning hand, and what the player himself has won.</summary>
[Popup("pop_resultMade")]
public sealed class PopResultMade : PopupBase
{
    private const float scale_my = 1, scale_other = 0.8f, ShowY = 122, DuelScale = 0.86f;
    private static readonly Vector2 POS_MADE = new(0, 84), POS_NONE = new(0, 76);

    /// <summary>In a duel the opponent sits above the pot, and the left of the table is free.</summary>
    private static readonly Vector2 BesideDuel = new(-330, -80);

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

    private readonly Node made = new("made") { Y = 196 }, go_money = new("money");
    private readonly WinShow show = new();
    private readonly Sprite crown = new("table/win") { Name = "spr_win", Y = 70, Scale = new(0.9f) };
    private readonly Label tf_made = new()
    {
        Name = "tf_made", FontSize = 56, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink,
    };
    private readonly ViewImageFont viewImageFont = new() { Scale = new(1.2f) };

    public PopResultMade()
        : base(darkens: false)
    {
        Grows = false;
        Deaf = true;
        show.Insert(0, new Sprite("common/glow") { Size = new(640, 280), Tint = Color.Hex("#05061A"), Alpha = 0.8f });
        Body.Children.Add([show, made, go_money]);
        made.Add(new Sprite("table/banner") { Name = "bg" });
        made.Add(tf_made).Y = 4;
        go_money.Children.Add([crown, viewImageFont]);
    }

    /// <summary>Shows the end of a hand as the player sees it.</summary>
    /// <param name="isRetire">The others gave up: no hand was shown.</param>
    public static void Init(GS2C_NOTI_GAME_END resp, bool isRetire)
    {
        if (resp.Winners.Length == 0) return;
        var winner = resp.PlayerInfos.FirstOrDefault(player => player.PlayerId == resp.Winners[0]);
        var me = WebServerData.GetInstance().authData.userId;
        var isMine = resp.Winners.Contains(me);
        var game = GameServerData.GetInstance().game_type;
        var hand = isRetire ? HandNames.GiveUp : winner?.Hand ?? 0;
        var banner = Banners.ContainsKey((game, hand));
        // Another player's ordinary win is told at his seat.
        if (!isMine && !banner) return;
        var popup = PopupManager.GetInstance().Open<PopResultMade>();
        var duel = GameServerData.GetInstance().SeatCount == 2;
        (popup.Body.Position, popup.Body.Scale) = duel ? (BesideDuel, new Vector2(DuelScale)) : (default, Vector2.One);
        // With a side pot he has won another amount than the first winner.
        var won = resp.PlayerInfos.FirstOrDefault(player => player.PlayerId == me)?.ResultMoney ?? 0;
        popup.Display(game, hand, isMine ? won : null);
        popup.show.Play(WinShow.LookOf(game, hand), resp.PotMoney, isMine);
    }

    public static void Reset() => PopupManager.GetInstance().Close<PopResultMade>();

    private void Display(GameType game, int hand, long? money)
    {
        var mine = money != null;
        made.Active = Banners.TryGetValue((game, hand), out var sound);
        if (made.Active)
        {
            tf_made.Text = HandNames.HandToString(game, hand, LocalizingManager.GetStr);
            var size = mine ? scale_my : scale_other;
            made.CancelTweens();
            made.Scale = new(size * 1.8f);
            made.Alpha = 0;
            made.FadeTo(1, 0.15);
            made.ScaleTo(size, 0.35).With(Ease.OutBack);
            SoundManager.GetInstance().PlaySFXAddressable(sound!);
        }
        // Without an amount below it, the light belongs behind the banner.
        go_money.Active = mine;
        show.Y = mine ? ShowY : made.Y;
        if (money is not { } won) return;
        go_money.Position = made.Active ? POS_MADE : POS_NONE;
        crown.Active = !made.Active;
        viewImageFont.Init("+" + StringUtil.ParseMoney(won, ChannelData.GetInstance().GetCurrentAssetType()));
        go_money.CancelTweens();
        go_money.Scale = new(0.6f);
        go_money.ScaleTo(1, 0.4).With(Ease.OutBack);
    }
}
