using System.Numerics;

namespace Client.Slots;

/// <summary>Restarts effects when a symbol's figure tells an event of its clips.</summary>
public sealed class SlotSpineEventFx : Node
{
    /// <summary>One effect; with <paramref name="once"/> it plays at the first event only, until it is armed again.</summary>
    public readonly record struct Rule(string eventName, Node fx, bool once = false);

    private static readonly Dictionary<string, Func<Node>> Usual = new()
    {
        ["coins"] = static () => new CoinCloud
        {
            BurstWhenShown = 8, Y = 40, Area = new(60, 10), Speed = (220, 420), Direction = (40, 140), Life = (0.6f, 0.9f),
            StartScale = (0.24f, 0.36f),
        },
        ["stars"] = static () => new Twinkles(new Vector2(90)) { BurstWhenShown = 18 },
    };

    private readonly Rule[] list;
    private readonly bool[] listPlayOnces;

    public SlotSpineEventFx(Figure figure, params Rule[] list)
    {
        this.list = list;
        listPlayOnces = new bool[list.Length];
        Listen(figure.Happened, OnEvent);
    }

    /// <summary>The effects of every machine, "coins" and "stars", that a figure's clips ask for; none when they ask for none.</summary>
    public static SlotSpineEventFx? Of(Figure figure)
    {
        var rules = Usual.Where(effect => figure.Tells(effect.Key)).Select(effect => new Rule(effect.Key, effect.Value())).ToArray();
        if (rules.Length == 0) return null;
        var switcher = new SlotSpineEventFx(figure, rules);
        switcher.Children.Add(rules.Select(rule => rule.fx));
        return switcher;
    }

    public void ForcedAllOffFX()
    {
        foreach (var rule in list) rule.fx.Active = false;
    }

    /// <summary>Arms the first rule of an event again.</summary>
    public void ForcedResetOnce(string eventName)
    {
        var index = Array.FindIndex(list, rule => rule.eventName == eventName);
        if (index >= 0) listPlayOnces[index] = list[index].once;
    }

    protected override void OnShow()
    {
        for (var i = 0; i < list.Length; i++) listPlayOnces[i] = list[i].once;
        ForcedAllOffFX();
    }

    private void OnEvent(string name)
    {
        for (var i = 0; i < list.Length; i++)
        {
            if (list[i].eventName != name) continue;
            list[i].fx.Active = false;
            if (list[i].once && !listPlayOnces[i]) continue;
            listPlayOnces[i] = false;
            list[i].fx.Active = true;
        }
    }
}
