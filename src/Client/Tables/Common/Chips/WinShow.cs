using Client.Ui;

namespace Client.Tables;

/// <summary>
/// What happens behind a win: light for every one, rays for a good hand, and a fountain of chips for a rare hand or a big pot.
/// </summary>
public sealed class WinShow : Node
{
    private const double PourTime = 1.4;

    private readonly Sprite rays = new("common/rays") { Name = "rays", Tint = Ramp.Gold.Mid, Additive = true };
    private readonly Emitter sparks = Sparkles.Burst(0, 220);
    private readonly Emitter fountain = new("common/sparkle")
    {
        Name = "fountain", Emitting = false, Rate = 46, Life = (1.3f, 1.8f),
        Speed = (330, 560), Direction = (42, 138), Gravity = new(0, -760),
        Area = new(160, 10), StartScale = (0.5f, 0.85f), StartTurn = (-40, 40), Spin = (-240, 240),
        AlphaOverLife = Curve.Lines((0, 0), (0.08f, 1), (0.75f, 1), (1, 0)),
    };

    public WinShow()
    {
        Name = "winShow";
        Children.Add([rays, fountain, sparks]);
        Add(Sparkles.Glitter(new(380, 90), 14));
    }

    /// <summary>The class of a winning hand. Hold'em has the grades of seven-card poker.</summary>
    public static PlayareaState LookOf(GameType game, int hand)
    {
        if (game == GameType.Holdem) game = GameType.Poker7;
        return HandNames.IsHighWin(game, hand) ? PlayareaState.Winner_high
            : HandNames.IsMiddleWin(game, hand) ? PlayareaState.Winner_middle
            : PlayareaState.Winner_low;
    }

    /// <summary>Begins the show.</summary>
    /// <param name="look">The class of the winning hand.</param>
    /// <param name="pot">What was played for.</param>
    /// <param name="isMine">The player himself has won; the others' wins are shown more quietly.</param>
    public void Play(PlayareaState look, long pot, bool isMine)
    {
        bool great = look == PlayareaState.Winner_high || ViewPot.IsBig(pot), good = great || look == PlayareaState.Winner_middle;
        rays.CancelTweens();
        rays.Active = good;
        rays.Size = new(great ? 620 : 440);
        rays.Alpha = isMine ? 0.36f : 0.2f;
        rays.Scale = new(0.3f);
        rays.ScaleTo(1, 0.5).With(Ease.OutCubic);
        rays.TurnTo(rays.Rotation - 360, 18).Repeat();
        sparks.Burst(!isMine ? 14 : great ? 80 : 36);
        fountain.Empty();
        fountain.Emitting = isMine && good;
        if (!fountain.Emitting) return;
        fountain.Picture = ChipObject.GetSpriteName(ChipObject.Split(pot).FirstOrDefault().Power);
        fountain.StopAfter(great ? PourTime : PourTime / 4);
    }
}
