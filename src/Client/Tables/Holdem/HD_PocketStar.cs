/*
 * Shows a grade as a row of five stars, each a filling sprite laid over an unlit one. SetStar
 * resets the row and starts FillStars, which fills star after star, makes each swell and ends with
 * a burst of sparkles on the last.
 */
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>How good the player's first two cards are: stars that fill one after the other and swell.</summary>
public sealed class HD_PocketStar : Node
{
    private const int MAX = 5;
    private const float StarSize = 24, Step = 26;

    private readonly List<Sprite> lst_Star = [];
    private readonly Emitter fxStar = Sparkles.Burst(16, 46);
    private Routine? onStarUpdate;

    public HD_PocketStar()
    {
        Name = "HD_PocketStar";
        Active = false;
        Add(new Sprite("plate-dark") { Size = new(MAX * Step + 18, 32) });
        for (var i = 0; i < MAX; i++)
        {
            // Centres the row on the node: for five stars 26 apart, x runs -52, -26, 0, 26, 52.
            var x = (i - (MAX - 1) / 2f) * Step;
            Add(new Sprite("common/star-off") { Size = new(StarSize), X = x });
            lst_Star.Add(Add(new Sprite("common/star")
            {
                Name = $"spr_star{i + 1}", Size = new(StarSize), X = x, FillAmount = 0, Order = 1,
            }));
        }
        Add(fxStar);
    }

    /// <summary>Shows a grade in halves of stars; 0 hides it.</summary>
    public void SetStar(float star)
    {
        // A fill still running must stop before the reset, or it would go on filling stars for the
        // old grade.
        onStarUpdate?.Stop();
        foreach (var sprite in lst_Star) sprite.FillAmount = 0;
        fxStar.Active = false;
        Active = star > 0;
        if (Active) onStarUpdate = Run(FillStars(star));
    }

    private IEnumerator<Wait> FillStars(float star)
    {
        foreach (var sprite in lst_Star)
        {
            // With 2.5 the caps are 1, 1 and 0.5, and the third star ends the run. Dividing the
            // cap by the speed lets a half star take half the time. A grade above 5 runs out of
            // stars and ends without sparkles.
            var cap = star < 1 ? 0.5f : 1;
            yield return Wait.For(sprite.FillTo(cap, cap / HD_DataScriptable.PocKetSpeed));
            star--;
            sprite.ScaleTo(2, HD_DataScriptable.PocKetStarScaleTime).Then(() => sprite.ScaleTo(1, HD_DataScriptable.PocKetStarScaleTime));
            if (star > 0) continue;
            fxStar.X = sprite.X;
            fxStar.Active = true;
            yield break;
        }
    }
}
