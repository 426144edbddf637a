using System.Numerics;

namespace Client.Slots;

/// <summary>One set of reels: a machine has one for its base game, and may have another one for free spins.</summary>
public class ReelMachine_Base : SlotPart, IReadOnlyList<ReelController_Base>
{
    /// <summary>Where a record names no order of its own: the more a stop promises, the earlier it stands.</summary>
    private static readonly string[] ar_reelStopSound =
    [
        .. Enumerable.Range(1, 6).Reverse().Select(count => $"EffectSymbolScatterWaiting{count}"),
        .. Enumerable.Range(1, 3).Reverse().Select(count => $"EffectSymbolWildFreespinsWaiting{count}"),
        "EffectReelStop",
    ];

    private readonly List<ReelController_Base> reelControllList = [];
    private readonly List<ReelFocus> listReelFx = [];
    private readonly List<string> stopSounds = [];

    public ReelMachine_Base(SlotMachine machine, bool isFreeSpin)
        : base(machine)
    {
        Name = isFreeSpin ? "freeReels" : "baseReels";
        IsFreeSpin = isFreeSpin;
        Layout = machine.ClientData.Of(isFreeSpin ? SlotPlay.Free : SlotPlay.Base);
        Layer = new(this);
        // Its point is the middle of the window's upper edge.
        Y = Layout.windowMiddle + Layout.WindowHeight / 2;
        for (var index = 0; index < ReelCount; index++)
        {
            var controller = CreateReel(index);
            var layout = controller.Reel.Layout;
            var size = new Vector2(layout.symbolWidth, layout.WindowHeight);
            var window = Add(new Node($"reel{index + 1}") { Position = Place(index), Size = size, Pivot = new(0.5f, 1), Clip = true });
            window.Add(controller.Reel);
            reelControllList.Add(controller);
            listReelFx.Add(Add(new ReelFocus(window.Size) { Position = window.Position - new Vector2(0, window.Height / 2) }));
        }
    }

    public bool IsFreeSpin { get; }

    /// <summary>Rows, sizes and depths of these reels.</summary>
    public SlotClientData Layout { get; }

    /// <summary>Symbols that stay, slide or grow over these reels.</summary>
    public SymbolLayer Layer { get; }

    /// <summary>The spin that these reels show when the player comes back to the machine, if there is one.</summary>
    public virtual S_SlotSpinData? LastSpin
    {
        get
        {
            var open = Rules.SlotRuleData.prevResult?.spin;
            var last = Rules.SlotRuleData.prevWindow?.spin;
            // Behind free spins on reels of their own, the base game keeps the spin that won them.
            var waits = !IsFreeSpin && Machine.FreeReels != null;
            S_SlotSpinData?[] spins = waits ? [last, open] : [open, last];
            return Array.Find(spins, spin => spin?.window?.Length == Count);
        }
    }

    /// <summary>The symbols in the window, reel by reel, then those of the layer.</summary>
    public IEnumerable<Symbol> Seen =>
        reelControllList.SelectMany(controller => controller.Reel.Seen).Concat(Layer.Symbols.Where(symbol => symbol.Active));

    /// <summary>A reel, counted from the left.</summary>
    public ReelController_Base this[int index] => reelControllList[index];

    public int Count => reelControllList.Count;

    /// <summary>All reels turn while the server answers.</summary>
    public virtual State GetFakeSpinState() =>
        new SequencialState([.. reelControllList.Where(reel => reel.Reel.OnStage).Select(reel => new Row(0, reel.GetPreSpinState()))]);

    /// <summary>The reels land one after another; what comes then is shown in full, even if the player stopped them.</summary>
    public virtual State GetSpinState() => new SequencialState(
        [.. reelControllList.Where(reel => reel.Reel.OnStage).Select(reel => new Row(0, reel.GetSpinState())), new(1, ChangeSpinState)]);

    /// <summary>Between two rounds.</summary>
    public virtual void ResetReelMachine() { }

    /// <summary>Shows or hides the light on a reel that turns on because a feature is near.</summary>
    public virtual void ReelFxOnOff(int index, bool isOn)
    {
        if (index < listReelFx.Count) listReelFx[index].Active = isOn;
    }

    public virtual void AllSymbolLight()
    {
        foreach (var controller in reelControllList) controller.Reel.SymbolLight();
        foreach (var symbol in Layer.Symbols) symbol.Light();
    }

    public virtual void AllSymbolDimmed()
    {
        foreach (var controller in reelControllList) controller.Reel.SymbolDimmed();
        foreach (var symbol in Layer.Symbols) symbol.Dimmed();
    }

    /// <summary>Dims all symbols before the winners are lit together, on a machine that does so.</summary>
    public void DimForAllWins()
    {
        if (Tuning.allWinSymbolDimmedUse) AllSymbolDimmed();
    }

    /// <summary>Sorts the landed symbols; with overflow, large ones reach over the frame.</summary>
    public void SetDepthResult(bool isOverflow)
    {
        foreach (var controller in reelControllList) controller.Reel.SetDepthResult(isOverflow);
        foreach (var symbol in Layer.Symbols) symbol.SetDepthType(Symbol.TypeDepth.UNDER_FRAME);
    }

    /// <summary>The symbol in a visible cell, or none.</summary>
    public virtual Symbol? GetSymbolTrim(Cell cell) =>
        cell.col >= 0 && cell.col < Count ? Layer.At(cell) ?? this[cell.col].Reel.GetSymbolTrim(cell.row) : null;

    /// <summary>
    /// Asks for the sound of a stopping reel. Of all that are asked for in one frame only the first of the machine's list plays.
    /// </summary>
    public void ReelStopSound(string sound)
    {
        stopSounds.Add(sound);
        if (stopSounds.Count > 1) return;
        App.AtEndOfFrame(() =>
        {
            var order = Machine.Theme.ReelStopSounds is [_, ..] own ? own : ar_reelStopSound;
            Machine.Sounds.PlaySFX(Array.Find(order, stopSounds.Contains) ?? stopSounds[0]);
            stopSounds.Clear();
        });
    }

    /// <summary>The middle of a cell on the plane.</summary>
    public Vector2 Middle(Cell cell) => ToWorld(Place(cell.col) - new Vector2(0, this[cell.col].Reel.DepthOfRow(cell.row)));

    public IEnumerator<ReelController_Base> GetEnumerator() => reelControllList.GetEnumerator();

    System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The light of a reel that turns on because a feature is near.</summary>
    protected ReelFocus FocusOf(int index) => listReelFx[index];

    protected virtual int ReelCount => Record.Length;

    /// <summary>These reels as the machine's record has them.</summary>
    protected SlotReel[] Record => Machine.Theme.ReelsOf(IsFreeSpin ? GAME_TYPE_FREE_BASIC : GAME_TYPE_BASE);

    /// <summary>The middle of a reel's upper edge.</summary>
    protected virtual Vector2 Place(int index) =>
        new((index - (ReelCount - 1) / 2f) * (Layout.windowWidth - Layout.symbolWidth) / (ReelCount - 1), 0);

    protected virtual ReelController_Base CreateReel(int index) => new(this, CreateStrip(index), new ReelSpinBehaviors(Machine));

    protected virtual Reel_Base CreateStrip(int index) => Record[index].Heights is { } heights
        ? new ChangingReel(this, index, heights.Keys.Min(), heights.Keys.Max())
        : new Reel_Base(this, index);

    protected override void OnShow() => Run(ComeAlive());

    // Now and then one symbol of the resting reels stirs.
    private IEnumerator<Wait> ComeAlive()
    {
        while (true)
        {
            yield return Wait.Seconds(4 + 3 * App.Random.NextDouble());
            var reel = App.Random.Next(Count);
            var symbol = GetSymbolTrim(new(reel, App.Random.Next(this[reel].Reel.VisibleRows)));
            if (Machine.Manager.TakesBets && symbol is { IsResting: true })
                symbol.SetAnimation(Consts_Common.MOTION_IDLE, false);
        }
    }

    /// <summary>All reels have landed.</summary>
    protected virtual void ChangeSpinState()
    {
        Machine.Manager.StateSkip(false);
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
    }
}
