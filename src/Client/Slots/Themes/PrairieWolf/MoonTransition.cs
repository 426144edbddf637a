using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>The moon rises over the machine, the wolf howls before it, and three claws tear the night open: behind it another game has begun.</summary>
public sealed class MoonTransition : Node
{
    private readonly PrairieWolfSlot machine;
    private readonly Dictionary<string, Figure> figures = [];

    public MoonTransition(PrairieWolfSlot machine)
    {
        this.machine = machine;
        (Active, Order, Size, Touchable) = (false, SlotMachine.PopupOrder - 1, new Vector2(Stage.MaxWidth, Stage.Height), true);
        foreach (var name in new[] { "transition", "transition-dawn" }) figures[name] = Add(new Figure($"slots/{machine.Entry.Theme}/{name}") { Scale = new(1.035f), Active = false });
    }

    /// <summary>Plays once; the action changes what lies below in the moment when it is hidden.</summary>
    public IEnumerator<Wait> Play(bool dawn, Action change)
    {
        Active = true;
        var figure = figures[dawn ? "transition-dawn" : "transition"];
        figure.Active = true;
        using var hearing = figure.Happened.Listen(what =>
        {
            if (what == "howl") machine.Sounds.PlaySFX("EffectWolfHowl");
            else change();
        });
        yield return Wait.For(figure.Play("play").EndOfPass());
        figure.Active = Active = false;
    }
}
