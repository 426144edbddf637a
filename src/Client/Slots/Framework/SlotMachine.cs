namespace Client.Slots;

/// <summary>
/// A slot machine: one scene that builds its parts and hands them to each other. A theme derives from it and gives back its own class
/// for the parts it changes; everything else comes from its record.
/// </summary>
public class SlotMachine : Node
{
    /// <summary>Where things lie between the background and the popups. Symbols move between these layers.</summary>
    public const int FrameOrder = 150, LineOrder = 290, BoxOrder = 600, BarOrder = 1000, PopupOrder = 2000;

    /// <param name="entry">The machine as the lobby lists it.</param>
    /// <param name="theme">Its record; by default the one of the catalogue.</param>
    public SlotMachine(SlotEntry entry, SlotTheme? theme = null)
    {
        Entry = entry;
        Theme = theme ?? SlotTheme.Load(entry);
        Name = entry.Scene;
        Group = true;
        SymbolBlur.AddTo(App.Pictures, Theme, entry.Theme);
        SpinState = new();
        ClientData = new(this);
        Sounds = Add(new SlotSoundManager { Name = nameof(SlotSoundManager), Machine = entry.Theme });
        Rules = Part(CreateRules());
        Result = Part(CreateResult());
        Symbols = Part(new SymbolPoolManager(this));
        Scenery = Part(CreateScenery());
        BaseReels = Part(CreateReels(false));
        FreeReels = CreateFreeReels() is { } free ? Part(free) : null;
        FreeReels?.Active = false;
        PayLines = Part(CreatePayLines());
        Sequence = Part(CreateSequence());
        network = Part(CreateNetwork());
        Manager = Part(CreateManager());
        BottomUI = Part(CreateBottomUI());
        TopUI = Part(CreateTopUI());
        Popups = Part(CreatePopups());
    }

    /// <summary>The machine's id and theme.</summary>
    public SlotEntry Entry { get; }

    /// <summary>The machine as data: symbols, lines, pays, looks, sounds.</summary>
    public SlotTheme Theme { get; }

    /// <summary>The kind of spin in progress: button state, auto, free, turbo and bought play.</summary>
    public SlotSpinStateManager SpinState { get; }

    /// <summary>The tuning of the present kind of play.</summary>
    public SlotClientDataManager ClientData { get; }

    /// <summary>The rules and the bet.</summary>
    public SlotRuleManager Rules { get; }

    /// <summary>The last round.</summary>
    public SlotResultManager Result { get; }

    /// <summary>The road of a spin, and the credit.</summary>
    public SlotManager_Base Manager { get; }

    /// <summary>The steps of a round.</summary>
    public SubGameStateManager_Base Sequence { get; }

    /// <summary>What goes to the server and comes back. Another server can take its place before the machine is shown.</summary>
    public SlotNetworkManager Network
    {
        get => network;
        set
        {
            network.Destroy();
            network = Part(value);
        }
    }
    private SlotNetworkManager network;

    public ReelMachine_Base BaseReels { get; }

    /// <summary>The reels of free spins, on machines that have others for them.</summary>
    public ReelMachine_Base? FreeReels { get; }

    /// <summary>The reels in use.</summary>
    public ReelMachine_Base Reels => Manager.GetReelMachine;

    public SymbolPoolManager Symbols { get; }
    public SlotPayLineManager PayLines { get; }
    public SlotSoundManager Sounds { get; }
    public SlotTopUI TopUI { get; }
    public SlotBottomUI BottomUI { get; }
    public SlotPopupManager Popups { get; }

    /// <summary>Everything behind the reels, and the frame around them.</summary>
    public SlotScenery Scenery { get; }

    /// <summary>The rules are read and the pictures are there: whoever covers the machine can let it be seen.</summary>
    public Signal Opened { get; } = new();

    /// <summary>Ends in that moment, for routines that must not run unseen.</summary>
    public Ending Uncovered { get; } = new();

    /// <summary>Set by whoever opened the machine: leads back.</summary>
    public Action? Left { get; set; }

    /// <summary>Set by a developer's panel: while it is shown a touch of the reels starts nothing.</summary>
    public Func<bool>? IsCheatShown { get; set; }

    /// <summary>
    /// The ids that the resting reels show, as the server writes a window but without hidden rows. Tests compare the two.
    /// </summary>
    public virtual IEnumerable<int[]> ShownWindow() => Result.spinInfo.windowTrim.Select((column, reel) =>
        column.Select((_, row) => Reels.GetSymbolTrim(new(reel, row))?.symbol_id ?? -1).ToArray());

    /// <summary>The name of a figure: the machine's own, else the one that all machines share.</summary>
    public string FigureOf(string name) =>
        App.Content.Has($"figures/slots/{Entry.Theme}/{name}.svg") ? $"slots/{Entry.Theme}/{name}" : $"slots/common/{name}";

    // Whatever first moves or lights up in the middle of a round must be there by then; what only a feature brings comes later.
    protected override void OnCreate()
    {
        foreach (var id in Theme.Symbols.Keys) Symbols.PreCachedPoolSymbol(id, 2 * BaseReels.Count);
        foreach (var symbol in Symbols.All<Symbol>().Where(symbol => Theme.IsBasic(symbol.symbol_id))) symbol.Prepare();
        Scenery.Prepare();
        BaseReels.Prepare();
        App.Pictures.Prepare("common/sparkle", "slots/common/win-cell");
    }

    protected override void OnStart() => Run(Open());

    protected virtual SlotRuleManager CreateRules() => new(this);
    protected virtual SlotResultManager CreateResult() => new(this);
    protected virtual SlotScenery CreateScenery() => new(this);
    protected virtual ReelMachine_Base CreateReels(bool free) => new(this, free);
    protected virtual ReelMachine_Base? CreateFreeReels() =>
        Theme.FreeSpins != null || Theme.Reels.ContainsKey(GAME_TYPE_FREE_BASIC) ? CreateReels(true) : null;
    protected internal virtual Symbol CreateSymbol(int id) => new(this, id);
    protected virtual SlotPayLineManager CreatePayLines() => new(this);
    protected virtual SubGameStateManager_Base CreateSequence() => new(this);
    protected virtual SlotNetworkManager CreateNetwork() => new(this);
    protected virtual SlotManager_Base CreateManager() => new(this);
    protected virtual SlotBottomUI CreateBottomUI() => new(this);
    protected virtual SlotTopUI CreateTopUI() => new(this);
    protected virtual SlotPopupManager CreatePopups() => new(this);
    protected internal virtual PopFreeSpin CreateFreeSpinPopup() => new(this);
    protected internal virtual PopFreeSpinWin CreateFreeSpinWin() => new(this);
    protected internal virtual PopJackpot CreateJackpotPopup() => new(this);
    protected internal virtual PopBuyFeature CreateBuyFeature() => new(this);
    protected internal virtual PayTablePages CreatePayTablePages() => new(this);

    private IEnumerator<Wait> Open()
    {
        yield return Wait.Until(() => Rules.Ready);
        // This frame also asks for the pictures of a feature into which the player comes back.
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => App.Pictures.Waiting == 0);
        yield return Wait.For(App.Stage.UntilWhole());
        Opened.Raise();
        Uncovered.End();
        // Features, popups and gauges open whole too; their pictures may come while the player looks round.
        this.Prepare();
    }

    private T Part<T>(T part) where T : Node
    {
        if (part.Name.Length == 0) part.Name = part.GetType().Name;
        return Add(part);
    }
}
