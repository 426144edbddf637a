/*
 * Plays the show of the largest jackpot on a popup that can be opened again. Open blanks the
 * amount, activates the popup and runs Show, whose course is the Ending that the caller gets. Show
 * starts sound, light and coin together, waits for the count, then for a pause and a fade, and
 * closes the popup itself. OnHide ends what a show may leave running: the counting loop, the
 * turning rays and the storm.
 */
using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>The largest jackpot: its coin turns up out of a storm of light and its amount counts up. It closes by itself.</summary>
public sealed class PopMegaJackpot : PopSlotBase
{
    private const string CountStart = "CoWinCoinCountBiggerwinStart", CountStop = "CoWinCoinCountBiggerwinStop";

    private readonly PrairieWolfSlot machine;
    private readonly Node storms = new("storm");
    private readonly Sprite rays = new("common/rays") { Name = "rays", Size = new(1000, 1000), Y = 66, Tint = Ramp.Gold.Mid, Alpha = 0.5f, Additive = true };
    private readonly Figure coin;
    private readonly Label title = new("JACKPOT") { Name = "Title", FontSize = 74, Weight = Weight.Black, Gradient = new(Color.White, Ramp.Violet.Tint), Outline = Ramp.Violet.Ink, Shadow = Ramp.Violet.Ink, Y = -112 };
    private readonly Label textTotalMoneyJackpot = new()
    {
        Name = "textTotalMoney", FontSize = 96, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, EvenDigits = true, Y = -212, Size = new(900, 130), Fit = true,
    };

    public PopMegaJackpot(PrairieWolfSlot machine)
        : base(machine)
    {
        this.machine = machine;
        Grows = false;
        coin = new Figure($"slots/{machine.Entry.Theme}/cash-mega") { Name = "Mega", Y = 100 };
        Body.Children.Add([rays, storms, coin, title, textTotalMoneyJackpot]);
    }

    /// <summary>Shows the jackpot; ends when the show is over.</summary>
    public Ending Open(long amount)
    {
        // Without this the amount of the last show would stand here until the count writes its
        // first value.
        textTotalMoneyJackpot.Text = "";
        Active = true;
        return Run(Show(amount));
    }

    // Nothing cuts this moment short.
    protected override void OnBack() { }

    protected override void OnHide()
    {
        base.OnHide();
        // Show stops this loop only after the count, so a hide in the middle of it needs its own
        // stop.
        Machine.Sounds.StopSFX(CountStart);
        rays.CancelTweens();
        storms.Clear();
    }

    private IEnumerator<Wait> Show(long amount)
    {
        var config = machine.Config;
        PlaySFX("EffectPopupJackpotMega");
        machine.Scenery.Howl();
        var storm = storms.Add(new WinStorm(5, Ramp.Violet));
        // The end of a show fades the body to 0; the next one would stay invisible without this.
        Body.Alpha = 1;
        rays.TurnTo(rays.Rotation + 360, 14).Repeat();
        coin.Play("win");
        (coin.Scale, coin.Rotation) = (new(0.1f), -200);
        coin.ScaleTo(2.1f, 0.7).With(Ease.OutBack);
        coin.TurnTo(0, 0.7).With(Ease.OutCubic);
        title.Scale = Vector2.Zero;
        title.ScaleTo(1, 0.4).Delay(0.45).With(Ease.OutBack);
        textTotalMoneyJackpot.Scale = new(0.6f);
        // Grows for exactly as long as the count below runs, so both end together before the bump.
        textTotalMoneyJackpot.ScaleTo(0.92f, config.DurationMegaJackPotCount);

        Machine.Sounds.PlaySFX(CountStart, isLoop: true);
        yield return Wait.For(SlotMoneyCountCallback.MoneyCount(amount, config.DurationMegaJackPotCount, (value, _) => textTotalMoneyJackpot.Text = SlotStringUtil.GetLastSize(value, 70)));
        Machine.Sounds.StopSFX(CountStart);
        PlaySFX(CountStop);
        storm.Land();
        SlotTopUI.Bump(textTotalMoneyJackpot, 1.3f);
        Machine.Shake(0.5, 16);
        yield return Wait.Seconds(1 + config.DurationCloseMegajackpot);
        storm.Calm();
        Body.FadeTo(0, 0.3);
        // As long as the fade, so the popup closes only once nothing of it can be seen.
        yield return Wait.Seconds(0.3);
        Close();
    }
}
