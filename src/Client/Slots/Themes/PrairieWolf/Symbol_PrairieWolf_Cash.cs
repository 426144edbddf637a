using System.Globalization;
using System.Numerics;
using Client.Ui;
using static Shared.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <summary>A coin that carries an amount in total bets, or the name of a jackpot. The large one is worth nine small ones.</summary>
public sealed class Symbol_PrairieWolf_Cash : Symbol_PrairieWolf
{
    private const int BIG_MULTIPLY = 9, LABEL_NOMAL_SIZE = 22, LABEL_BIG_SIZE = 44, MostBets = 20;

    private readonly string plain;
    private readonly Sprite glow = new("common/glow") { Size = new(190, 190), Tint = Color.Hex("#FF9A2E"), Additive = true };
    private readonly Node effect = new("Fx_S09_Cash_01") { Active = false };
    private readonly Label txtCash = new()
    {
        Name = "Label_Cash", Weight = Weight.Black, Gradient = Ink.Money, Outline = Color.Hex("#3E040A"), OutlineWidth = 0.13f,
        LineSpacing = 0.76f, Fit = true,
    };

    public Symbol_PrairieWolf_Cash(PrairieWolfSlot machine, int symbolId)
        : base(machine, symbolId)
    {
        plain = Figure!.Picture;
        txtCash.FontSize = 28 * Span;
        txtCash.Size = new Vector2(86, 64) * Span;
        Figure.Layer("value")!.Add(txtCash);
        effect.Scale = new(Span);
        effect.Children.Add([glow, new Twinkles(new(104, 104)) { Rate = 3, Speed = (2, 12), StartScale = (0.2f, 0.5f), Order = 1 }]);
        Body.Insert(0, effect);
        // Also while it waits in the pool or on hidden reels: it must be right when it is seen.
        ListenAlways(Rules.OnChangeTotalBet, ChangeTextCash);
    }

    public bool IsBigCash => IsBigSymbol(symbol_id);

    /// <summary>A number of total bets, or the name of a jackpot.</summary>
    public string Multi { get; private set; } = "";

    /// <summary>What the whole coin pays at the present bet.</summary>
    public long Worth => WorthOf(Machine, Multi) * (IsBigCash ? BIG_MULTIPLY : 1);

    /// <summary>What a label pays at the present bet.</summary>
    public static long WorthOf(SlotMachine machine, string multi) => machine.Rules.TotalBet
        * (long.TryParse(multi, CultureInfo.InvariantCulture, out var bets) ? bets : machine.Theme.Jackpots.GetValueOrDefault(multi));

    /// <summary>Gives the coin its label; an empty one stands for any that could be there.</summary>
    public void SetCashText(string multi)
    {
        Multi = multi.Length > 0 ? multi : SetCashDummy();
        Wear(Machine.Theme.Jackpots.ContainsKey(Multi) ? $"{plain}-{Multi.ToLowerInvariant()}" : plain);
        ChangeTextCash();
    }

    /// <summary>The glow and the stars of a coin that counts.</summary>
    public void OnOffEffectCashSymbol(bool isActive)
    {
        StopRoutines();
        glow.CancelTweens();
        effect.Active = isActive;
        glow.Alpha = 0.45f;
        if (isActive) glow.FadeTo(0.9f, 0.8).With(Ease.InOutSine).PingPong();
    }

    /// <summary>The same after a while.</summary>
    public void SetOnOffEffectCashSymbol(bool isActive, float delay) => After(delay, () => OnOffEffectCashSymbol(isActive));

    /// <summary>The coin celebrates, and says for how long.</summary>
    public float PlayAnimationWin() => Perform(Consts_Common.MOTION_WIN);

    /// <summary>The amount leaves the coin.</summary>
    public void PlayFinished()
    {
        OnOffEffectCashSymbol(false);
        SetAnimation("collected", false);
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        OnOffEffectCashSymbol(false);
    }

    private void ChangeTextCash() => txtCash.Text = SlotStringUtil.GetLastSize(Worth, IsBigCash ? LABEL_BIG_SIZE : LABEL_NOMAL_SIZE, true);

    // Never the largest jackpot: only a full grid wins that.
    private string SetCashDummy() => App.Random.Next(1, MostBets + 3) switch
    {
        MostBets + 1 => MINI,
        MostBets + 2 => MAJOR,
        var bets => bets.ToString(CultureInfo.InvariantCulture),
    };
}
