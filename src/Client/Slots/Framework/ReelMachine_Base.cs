using System.Numerics;

namespace Client.Slots;

/// <summary>One set of reels: a machine has one for its base game, and may have another one for free spins.</summary>
public class ReelMachine_Base : SlotPart, IReadOnlyList<ReelController_Base>
{
    /// <summary>The window of the standard screen; its point is the middle of the upper edge.</summary>
    private const float WindowWidth = 692, WindowTop = 204;

    private readonly List<ReelController_Base> reelControllList = [];
    private readonly List<ReelFocus> listReelFx = [];
    private readonly List<string> stopSounds = [];

    public ReelMachine_Base(SlotMachine machine, bool isFreeSpin)
        : base(machine)
    {
        (Name, Y, IsFreeSpin) = (isFreeSpin ? "freeReels" : "baseReels", WindowTop, isFreeSpin);
        Layout = machine.ClientData.Of(isFreeSpin ? SlotPlay.Free : SlotPlay.Base);
        for (int index = 0; index < ReelCount; index++)
        {
            var controller = CreateReel(index);
            var layout = controller.Reel.Layout;
            var window = Add(new Node($"reel{index + 1}") { Position = Place(index), Size = new(layout.symbolWidth, layout.visibleRow * layout.itemHeight), Pivot = new(0.5f, 1), Clip = true });
            window.Add(controller.Reel);
            reelControllList.Add(controller);
            listReelFx.Add(Add(new ReelFocus(window.Size) { Position = window.Position - new Vector2(0, window.Height / 2) }));
        }
    }

    public bool IsFreeSpin { get; }

    /// <summary>Rows, sizes and depths of these reels.</summary>
    public SlotClientData Layout { get; }

    /// <summary>The spin that these reels showed when the player left the machine, if there is one.</summary>
    public S_SlotSpinData? LastSpin =>
        Array.Find([Rules.SlotRuleData.prevResult?.spin, Rules.SlotRuleData.prevWindow?.spin], spin => spin?.window?.Length == Count);

    /// <summary>A reel, counted from the left.</summary>
    public ReelController_Base this[int index] => reelControllList[index];

    public int Count => reelControllList.Count;

    /// <summary>All reels turn while the server answers.</summary>
    public virtual State GetFakeSpinState() => new SequencialState([.. reelControllList.Where(reel => reel.Reel.OnStage).Select(reel => new Row(0, reel.GetPreSpinState()))]);

    /// <summary>The reels land one after another; what comes then is shown in full, even if the player stopped them.</summary>
    public virtual State GetSpinState() => new SequencialState(
        [.. reelControllList.Where(reel => reel.Reel.OnStage).Select(reel => new Row(0, reel.GetSpinState())), new(1, ChangeSpinState)]);

    /// <summary>Between two rounds.</summary>
    public virtual void ResetReelMachine() { }

    /// <summary>Shows or hides the light on a reel that turns on because a feature is near.</summary>
    public virtual void ReelFxOnOff(int index, bool isOn) => listReelFx[index].Active = isOn;

    public void AllSymbolLight()
    {
        foreach (var controller in reelControllList) controller.Reel.SymbolLight();
    }

    public void AllSymbolDimmed()
    {
        foreach (var controller in reelControllList) controller.Reel.SymbolDimmed();
    }

    /// <summary>Sorts the landed symbols; with overflow, large ones reach over the frame.</summary>
    public void SetDepthResult(bool isOverflow)
    {
        foreach (var controller in reelControllList) controller.Reel.SetDepthResult(isOverflow);
    }

    /// <summary>The symbol in a visible cell, or none.</summary>
    public virtual Symbol? GetSymbolTrim(Cell cell) => cell.col >= 0 && cell.col < Count ? this[cell.col].Reel.GetSymbolTrim(cell.row) : null;

    /// <summary>Asks for the sound of a stopping reel. Of all that are asked for in one frame only the first of the machine's list plays.</summary>
    public void ReelStopSound(string sound)
    {
        stopSounds.Add(sound);
        if (stopSounds.Count > 1) return;
        App.AtEndOfFrame(() =>
        {
            if (Array.Find(Machine.Theme.ReelStopSounds, stopSounds.Contains) is { } first) Machine.Sounds.PlaySFX(first);
            stopSounds.Clear();
        });
    }

    /// <summary>The middle of a cell on the plane.</summary>
    public Vector2 Middle(Cell cell) => ToWorld(Place(cell.col) - new Vector2(0, (cell.row + 0.5f) * Layout.itemHeight));

    public IEnumerator<ReelController_Base> GetEnumerator() => reelControllList.GetEnumerator();

    System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();

    protected virtual int ReelCount => Machine.Theme.Reels[IsFreeSpin ? GAME_TYPE_FREE_BASIC : GAME_TYPE_BASE].Length;

    /// <summary>The middle of a reel's upper edge.</summary>
    protected virtual Vector2 Place(int index) => new((index - (ReelCount - 1) / 2f) * (WindowWidth - Layout.symbolWidth) / (ReelCount - 1), 0);

    protected virtual ReelController_Base CreateReel(int index) => new(this, new Reel_Base(this, index), new ReelSpinBehaviors(Machine));

    protected override void OnShow() => Run(ComeAlive());

    // Now and then one symbol of the resting reels stirs.
    private IEnumerator<Wait> ComeAlive()
    {
        while (true)
        {
            yield return Wait.Seconds(4 + 3 * App.Random.NextDouble());
            var cell = new Cell(App.Random.Next(Count), App.Random.Next(Layout.visibleRow));
            if (Machine.Manager.ManagerState == SlotManagerState.Waiting && GetSymbolTrim(cell) is { IsResting: true } symbol) symbol.SetAnimation(Consts_Common.MOTION_IDLE, false);
        }
    }

    /// <summary>All reels have landed.</summary>
    protected virtual void ChangeSpinState()
    {
        Machine.Manager.StateSkip(false);
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
    }
}
