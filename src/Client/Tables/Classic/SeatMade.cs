using System.Numerics;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>The name of a seat's hand over its cards. A new good hand is celebrated, a winning one gets a plate of its own.</summary>
public sealed class SeatMade : Node
{
    private const double CelebrationTime = 5;
    private static readonly Color Pale = new(1, 232 / 255f, 134 / 255f);

    // The plate of a winner's hand and the colour of its name.
    private static readonly Dictionary<PlayareaState, (string Plate, Color Text)> Winners = new()
    {
        [PlayareaState.Winner_high] = ("plate-win:high", Color.Black),
        [PlayareaState.Winner_middle] = ("plate-win:middle", Pale),
        [PlayareaState.Winner_low] = ("plate-win:low", Pale),
    };

    // From which grade on a new hand is celebrated, and from which it is a rare one.
    private static readonly Dictionary<GameType, (int Good, int Rare)> Celebrated = new()
    {
        [GameType.Baduki] = ((int)BadukiHand.Made13, (int)BadukiHand.Third),
        [GameType.Poker7] = ((int)Poker7Hand.ThreeOfAKind, (int)Poker7Hand.FourOfAKind),
    };

    private readonly Node made = new("made") { Active = false }, winner = new("winner") { Active = false },
        fx_made = new("fx_made") { Active = false };
    private readonly Sprite spr_win_bg = new() { Name = "spr_bg" }, fx_made_Glow_03 = new("glow:gold") { Name = "fx_made_Glow_03" };
    private readonly Label tf_made1, tf_made2;
    private int shown;
    private Routine? fx_hide;

    /// <param name="size">Of the plate; a winner's is a little larger.</param>
    public SeatMade(Vector2 size, float fontSize)
    {
        fx_made_Glow_03.Size = size + new Vector2(16, 10);
        spr_win_bg.Size = size + new Vector2(10, 4);
        tf_made1 = new()
        {
            Name = "tf", FontSize = fontSize, Weight = Weight.ExtraBold, Gradient = Ink.Money, Fit = true, Size = size - new Vector2(34, 6),
        };
        tf_made2 = new()
        {
            Name = "tf_made", FontSize = fontSize + 1, Weight = Weight.ExtraBold, Fit = true, Size = size - new Vector2(24, 4),
        };
        Children.Add([fx_made, made, winner]);
        fx_made.Add(fx_made_Glow_03);
        fx_made.Add(new Emitter("common/petal")
        {
            BurstWhenShown = 26, Life = (0.8f, 1.6f), Speed = (60, 190), Gravity = new(0, -120), Area = new(size.X, 20),
            StartScale = (0.3f, 0.7f), StartTurn = (0, 360), Spin = (-160, 160),
            AlphaOverLife = Curve.Lines((0, 1), (0.6f, 1), (1, 0)), Colors = [Ramp.Gold.Mid, Ramp.Gold.Tint, Ramp.Pink.Mid],
        });
        made.Children.Add([new Sprite("plate-made") { Name = "bg", Size = size }, tf_made1]);
        winner.Children.Add([spr_win_bg, tf_made2]);
    }

    /// <summary>Names the hand; a new good one is celebrated.</summary>
    public void DisplayMade(GameType gameType, int hand, IReadOnlyList<CardType> hand_cards)
    {
        if (hand < 0 || hand_cards.Count == 0)
        {
            ResetMade();
            return;
        }
        if (hand != shown)
        {
            FxMade(gameType, hand);
            made.Scale = new(0.8f);
            made.ScaleTo(1, 0.25).With(Ease.OutBack);
        }
        shown = hand;
        tf_made1.Text = tf_made2.Text = HandNames.GetHandString(gameType, hand, hand_cards, LocalizingManager.GetStr);
        made.Active = true;
    }

    public void ResetMade()
    {
        shown = -1;
        tf_made1.Text = tf_made2.Text = "";
        made.Active = false;
        HideEffect();
    }

    /// <summary>Gives the hand the plate of a winner; without one it is an ordinary hand again.</summary>
    public void Win(PlayareaState? look)
    {
        winner.Active = look != null;
        if (look is not { } won) return;
        made.Active = false;
        HideEffect();
        // Who wins because the others gave up shows no hand.
        if (tf_made2.Text.Length == 0) tf_made2.Text = LocalizingManager.GetStr("ingame_winbygiveup");
        (spr_win_bg.Picture, tf_made2.Color) = Winners[won];
        winner.Scale = new(0.7f);
        winner.ScaleTo(1, 0.3).With(Ease.OutBack);
    }

    private void FxMade(GameType gameType, int hand)
    {
        var good = Celebrated.TryGetValue(gameType, out var grades) && hand >= grades.Good;
        // Only a better hand begins the effect anew; under a worse one it goes on.
        if (!good || hand > shown) HideEffect();
        if (!good) return;
        var rare = hand >= grades.Rare;
        fx_made.Active = true;
        fx_made_Glow_03.Active = rare;
        SoundManager.GetInstance().PlaySFXAddressable(rare ? "INGAME_MADE_1" : "INGAME_MADE_2");
        fx_hide?.Stop();
        fx_hide = After(CelebrationTime, HideEffect);
    }

    private void HideEffect()
    {
        fx_hide?.Stop();
        fx_made.Active = false;
    }
}
