/*
 * Builds three lamps in the constructor and afterwards changes only their light, text colour and
 * scale. SetRound does all the switching and keeps the last round in index_prev, so that the swell
 * and the sound come when the round changes and not on each call. VisibleOff goes through it too,
 * so the next round shown counts as new.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>Three lamps: which of the exchanges of Baduki the table has reached.</summary>
public sealed class ViewBadukiStep : Node
{
    private const int Rounds = 3;

    private readonly List<(Sprite On, Label Text)> list_anim = [];
    private int index_prev;

    public ViewBadukiStep()
    {
        Name = "viewBadukiStep";
        Active = false;
        Add(new Sprite("plate-dark") { Size = new(246, 32) });
        for (var i = 0; i < Rounds; i++)
        {
            var lamp = Add(new Node($"bet{i + 1}") { X = (i - 1) * 80 });
            var on = lamp.Add(new Sprite("bar:orange") { Name = "on", Size = new(76, 24), Alpha = 0 });
            list_anim.Add((on, lamp.Add(new Label(LocalizingManager.GetStr($"ingame_baduki_step{i + 1}"))
            {
                FontSize = 14, Weight = Weight.ExtraBold, Color = Ink.Hint, Y = 0.5f,
            })));
        }
    }

    /// <summary>Lights the lamp of a round, or none for 0.</summary>
    public void SetRound(int index)
    {
        Active = true;
        for (var i = 0; i < Rounds; i++)
        {
            var (on, text) = list_anim[i];
            // Rounds count from 1 and lamps from 0: index 2 lights the middle lamp, and 0 matches
            // none.
            var lit = index == i + 1;
            on.FadeTo(lit ? 1 : 0, 0.25);
            text.Color = lit ? Color.White : Ink.Hint;
            if (!lit || index == index_prev) continue;
            on.Parent!.Scale = new Vector2(1.25f);
            on.Parent.ScaleTo(1, 0.3).With(Ease.OutBack);
        }
        if (index != 0 && index != index_prev) SoundManager.GetInstance().PlaySFXAddressable("SFX_CARDCHANGE");
        index_prev = index;
    }

    public void VisibleOff()
    {
        // Must come before hiding, since SetRound sets Active to true.
        SetRound(0);
        Active = false;
    }
}
