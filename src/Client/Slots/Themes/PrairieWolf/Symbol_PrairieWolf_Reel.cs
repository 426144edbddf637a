namespace Client.Slots.PrairieWolf;

/// <summary>A cell of the respin grid that still spins: a small reel of its own, on which paws and coins rush past until it lands on one of them.</summary>
public sealed class Symbol_PrairieWolf_Reel : SlotPart
{
    private readonly ConfigData_PrairieWolf config;
    private readonly PrairieWolfSlot machine;
    private readonly float height;
    private readonly Look[] looks;
    private float place;
    private int entered, resultAt, decoyAt;
    private string? result;
    private bool slow;

    public Symbol_PrairieWolf_Reel(PrairieWolfSlot machine)
        : base(machine)
    {
        (this.machine, config, height) = (machine, machine.Config, machine.BaseReels.Layout.itemHeight);
        (Size, Clip) = (new(machine.BaseReels.Layout.symbolWidth, height), true);
        looks = [Add(new Look(machine)), Add(new Look(machine))];
        Rest();
    }

    private enum Shows { Paw, PawRushing, CoinRushing, Coin, Result }

    /// <summary>How fast the last strips run, in cells a second.</summary>
    private float SlowVelocity => config.CountLastRespinSymbol / config.TimeLastDirectingRespin;

    /// <summary>Shows a paw, ready for the next respin.</summary>
    public void Rest()
    {
        CancelTweens();
        (place, entered, resultAt, decoyAt, result, slow) = (0, 1, -1, -1, null, false);
        looks[0].Show(Shows.Paw, null);
        looks[1].Show(Shows.Paw, null);
        MoveTo(0);
    }

    /// <summary>Turns until the answer is there, and for as long as other strips take their turn.</summary>
    public void StartFakeSymbolReel()
    {
        Rest();
        Scroll(config.reelVelocity * config.reelDuration, config.reelDuration).Repeat();
    }

    /// <summary>Lands after a number of cells; with a label it lands on a coin.</summary>
    public IEnumerator<Wait> Land(string? label, int cells)
    {
        CancelTweens();
        Aim(label, cells, false);
        yield return Wait.For(Scroll(resultAt - place, (resultAt - place) / config.reelVelocity));
        float over = config.reelLastUpOffset / height;
        yield return Wait.For(Scroll(over, config.reelLastUpDuration[0]).With(Clips.Easing(config.lastTweenType[0])));
        yield return Wait.For(Scroll(-over, config.reelLastUpDuration[^1]).With(Clips.Easing(config.lastTweenType[^1])));
    }

    /// <summary>Lands slowly: it stops, lets the next cell be seen for a moment, and goes on to it or back.</summary>
    public IEnumerator<Wait> LandSlowly(string? label)
    {
        CancelTweens();
        slow = true;
        bool goesOn = App.Random.Next(2) == 0;
        Aim(label, config.CountLastRespinSymbol + 2, goesOn);
        int stop = Math.Min(resultAt, decoyAt);
        yield return Wait.For(Scroll(stop - place, (stop - place) / SlowVelocity));
        float seen = config.RatioLastSymbolView, left = goesOn ? 1 - seen : -seen;
        string[] eases = goesOn ? config.LastSymbolDownTweenType : config.LastSymbolUpTweenType;
        yield return Wait.For(Scroll(seen, seen / (config.RatioTimeSlowSymbol * SlowVelocity)).With(Clips.Easing(eases[0])));
        yield return Wait.Seconds(config.TimeLastSymbolView);
        yield return Wait.For(Scroll(left, Math.Abs(left) / (config.RatioTimeSlowSymbolBack * SlowVelocity)).With(label != null ? Ease.Linear : Clips.Easing(eases[^1])));
    }

    /// <summary>Hands over the coin on which the strip has landed.</summary>
    public Symbol_PrairieWolf_Cash? TakeCoin() => looks[resultAt & 1].TakeCoin();

    // The cell before or after the outcome shows the opposite, so that the last look deceives.
    private void Aim(string? label, int cells, bool decoyFirst)
    {
        result = label;
        resultAt = entered + cells + (decoyFirst ? 1 : 0);
        decoyAt = decoyFirst ? resultAt - 1 : resultAt + 1;
    }

    private Tween Scroll(float cells, double seconds)
    {
        float from = place;
        return Animate(seconds, share => MoveTo(from + cells * share));
    }

    // Two cells are enough: the one that leaves below and the one that enters above.
    private void MoveTo(float at)
    {
        // A new round of endless turning goes on from the cell in which the last one ended.
        place = at;
        int lower = (int)MathF.Floor(at);
        if (lower + 1 < entered - 1) entered = lower;
        while (entered < lower + 1) Enter(++entered);
        looks[lower & 1].Y = (lower - at) * height;
        looks[(lower + 1) & 1].Y = (lower + 1 - at) * height;
    }

    private void Enter(int cell)
    {
        var shows = cell == resultAt ? result != null ? Shows.Result : Shows.Paw
            : cell == decoyAt ? result != null ? Shows.Paw : Shows.Coin
            : App.Random.Next(2) == 0 ? slow ? Shows.Paw : Shows.PawRushing : slow ? Shows.Coin : Shows.CoinRushing;
        looks[cell & 1].Show(shows, result);
    }

    /// <summary>One cell of the strip.</summary>
    private sealed class Look : Node
    {
        private readonly PrairieWolfSlot machine;
        private readonly string night, dawn;
        private readonly Sprite paw, rushing, coin;
        private Symbol_PrairieWolf_Cash? result;

        public Look(PrairieWolfSlot machine)
        {
            this.machine = machine;
            string art = $"slots/{machine.Entry.Theme}/";
            float scale = machine.BaseReels.Layout.symbolScale;
            var figure = App.Pictures.Figure(art + "cash")!;
            (night, dawn) = (art + "cell", art + "cell-free");
            paw = Add(new Sprite());
            rushing = Add(new Sprite(SymbolBlur.Of(art + "cash")) { Size = figure.Size, Scale = new(scale) });
            coin = Add(new Sprite(figure.Layers.First(layer => layer.Name == "coin").Picture) { Scale = new(scale) });
        }

        public void Show(Shows shows, string? label)
        {
            if (result != null) machine.Symbols.ReleaseSymbol(result);
            result = null;
            paw.Picture = machine.Respin.IsFree ? dawn : night;
            (paw.Active, paw.Alpha) = (shows is Shows.Paw or Shows.PawRushing, shows == Shows.Paw ? 1 : 0.6f);
            rushing.Active = shows == Shows.CoinRushing;
            coin.Active = shows == Shows.Coin;
            if (shows == Shows.Result) result = (Symbol_PrairieWolf_Cash?)machine.Lay(machine.Config.GoldId, this, default, label!);
        }

        public Symbol_PrairieWolf_Cash? TakeCoin()
        {
            var taken = result;
            result = null;
            return taken;
        }
    }
}
