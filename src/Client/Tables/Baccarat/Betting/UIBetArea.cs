/*
 * Draws one betting area, takes clicks on it and lights it for betting or for a win. Logic decides
 * from the game step and the player's own bets whether it is open; once the result is out, the
 * events of BCR_CardGameFX decide instead. Both go through Display, which sets IsEnable and
 * switches the picture layers, and Betting sends a coin only while IsEnable holds.
 * ViewSuperSixBanker supplies the odds line of the BW area.
 */
using Area = Shared.BaccaratBettingType;

namespace Client.Tables.Baccarat;

/// <summary>One of the five areas of the felt: lit while it takes coins, and again when it has won.</summary>
public sealed class UIBetArea : BaccaratView
{
    private const float Resting = 0.72f;

    private readonly Area type;
    private readonly Sprite on, hover, fx_active, fx_result;
    private readonly Node print = new("print") { Alpha = Resting };

    public UIBetArea(AreaShape shape)
    {
        type = shape.Type;
        Name = "area_" + shape.Key;
        Position = shape.At(0, 0);
        Rotation = shape.Turn;
        // Must be set before the layers are made, since Layer gives each sprite this size.
        Size = shape.Size;
        Layer("off", "").Active = true;
        on = Layer("on", ":on");
        fx_active = Layer("fx_active", ":line");
        fx_result = Layer("fx_result", ":won");
        hover = Layer("hover", ":on");
        hover.Additive = true;
        hover.Alpha = 0;
        // Both pulses run without end; Display only switches their layers on and off.
        fx_active.Animate(0.15f, 0.8f, 1, alpha => fx_active.Alpha = alpha).With(Ease.InOutSine).PingPong();
        fx_result.Animate(1, 0.45f, 0.5, alpha => fx_result.Alpha = alpha).With(Ease.InOutSine).PingPong();
        Add(print).Add(new Label(shape.Title)
        {
            Name = "tf_title",
            FontSize = shape.IsSide ? 34 : 25,
            Weight = Weight.Black,
            Gradient = new(Color.White, shape.Ramp.Tint),
            Shadow = shape.Ramp.Ink.WithAlpha(0.7f),
            Y = 61,
        });
        print.Add<Node>(type == Area.BW ? new ViewSuperSixBanker(shape) : Odds("tf_odds", shape.Odds, shape));
        // At the outer corner, clear of the timer.
        Add(new BCR_ViewPrevBet(type) { X = Math.Sign(shape.Turn) * (Size.X / 2 - 44), Y = Size.Y / 2 });
        Clicked = Betting;
        YieldsToPanels = true;

        Listen(Manager.OnBaccaratGame, _ => Logic());
        Listen(Players.OnChange, _ => Logic());
        // These three results exclude each other, so each one also puts out the areas that it does
        // not name.
        Listen(BCR_CardGameFX.OnPW, () => Display(type == Area.PW));
        Listen(BCR_CardGameFX.OnTie, () => Display(type == Area.TIE));
        Listen(BCR_CardGameFX.OnBW, () => Display(type == Area.BW));
        // A pair comes on top of the main result: IsEnable keeps lit what has already won. After
        // OnBW and then OnPP, both BW and PP shine, so the main result has to be raised first.
        Listen(BCR_CardGameFX.OnPP, () => Display(IsEnable || type == Area.PP));
        Listen(BCR_CardGameFX.OnBP, () => Display(IsEnable || type == Area.BP));

        Sprite Layer(string name, string look) =>
            Add(new Sprite($"baccarat-area:{shape.Key}{look}") { Name = name, Size = Size, Active = false });
    }

    public bool IsEnable { get; private set; }

    /// <summary>The line under an area's name that says what it pays.</summary>
    public static Label Odds(string name, string text, AreaShape shape) =>
        new(text) { Name = name, FontSize = 15, Weight = Weight.Bold, Shadow = shape.Ramp.Ink.WithAlpha(0.7f), Y = 35 };

    protected override void OnHover(bool over)
    {
        // Changes only the strength of the light; whether the layer is seen at all is up to
        // Display.
        hover.CancelTweens();
        hover.FadeTo(over ? 0.22f : 0, 0.12);
    }

    private void Betting()
    {
        if (IsEnable && Data.IsSeat()) Manager.SendCoin(type);
    }

    private void Logic()
    {
        // The light of the result stays.
        if (Data.step == BaccaratGameStep.GAMERESULT) return;
        // The pattern covers PW and BW before the && applies: a bet on one of them closes the
        // other to that player. Other areas are not affected.
        var againstOwnBet = type is Area.PW or Area.BW && Players.GetBetting(Data.mySeatIndex, type == Area.PW ? Area.BW : Area.PW) > 0;
        Display(Data.step == BaccaratGameStep.BETTING && !againstOwnBet);
    }

    private void Display(bool enable)
    {
        // The same flag means open during betting and won during the result, so the step chooses
        // which light it turns on.
        var result = Data.step == BaccaratGameStep.GAMERESULT;
        IsEnable = enable;
        on.Active = enable;
        fx_active.Active = enable && !result;
        fx_result.Active = enable && result;
        // The pointer's light needs a seat and unfinished betting as well, so watchers see the
        // area lit but get no answer to the pointer.
        hover.Active = fx_active.Active && Data.IsSeat() && !Data.isBetDone;
        print.Alpha = enable ? 1 : Resting;
    }
}

/// <summary>What the banker's area pays under the rule of this table.</summary>
public sealed class ViewSuperSixBanker : BaccaratView
{
    private readonly Label normal, superSix;

    public ViewSuperSixBanker(AreaShape shape)
    {
        normal = Add(UIBetArea.Odds("normal", shape.Odds, shape));
        superSix = Add(UIBetArea.Odds("superSix", $"1 : 1 · {LocalizingManager.GetStr("baccarat_rule_supersix")}", shape));
    }

    protected override void OnShow()
    {
        // Both labels lie in the same place, and the rule is read each time the view is shown, not
        // when it is built.
        normal.Active = Data.rule == BaccaratRuleType.Normal;
        superSix.Active = Data.rule == BaccaratRuleType.Super6;
    }
}
