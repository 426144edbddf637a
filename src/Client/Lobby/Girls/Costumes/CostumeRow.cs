namespace Client.Lobby.Girls;

/// <summary>A row of costumes that comes to rest on one of them.</summary>
public sealed class CostumeRow : ScrollArea, IWheel
{
    /// <summary>The height above the row's middle at which costumes hang.</summary>
    public const float RailY = 70;

    // Five cards fit into the row whole.
    private const float Step = 143;

    // As many places as can be seen beside the costume in the middle.
    private const int MostBeside = 3;

    private const float HangerBelowRail = 43;

    private readonly List<SlotCostume> slots = [];
    private float before;

    public CostumeRow()
        : base(horizontal: true) => Name = "scrollView";

    /// <summary>Another costume is in the middle.</summary>
    public Action? Chosen { get; set; }

    /// <summary>The place of the costume in the middle.</summary>
    public int Index { get; private set; }

    /// <summary>The costume in the middle, if there is any.</summary>
    public DatingInfoData? Selected => SelectedSlot?.data;

    public SlotCostume? SelectedSlot => Index < slots.Count ? slots[Index] : null;

    /// <summary>Shows these costumes; the same ones are only drawn anew.</summary>
    public void Show(List<DatingInfoData> costumes)
    {
        if (slots.Select(slot => slot.data.id_costume).SequenceEqual(costumes.Select(costume => costume.id_costume)))
        {
            foreach (var slot in slots) slot.Display();
            return;
        }
        Body.Clear();
        slots.Clear();
        for (var place = 1; place <= MostBeside; place++)
        {
            AddHanger(-place);
            AddHanger(costumes.Count - 1 + place);
        }
        foreach (var (place, costume) in costumes.Index())
        {
            var slot = Body.Add(new SlotCostume(costume, place, index => CenterOn(index)));
            slot.Position = new(XOf(place), -Size.Y / 2);
            slots.Add(slot);
        }
        Length = Size.X + Math.Max(0, slots.Count - 1) * Step;
        CenterOn(0, atOnce: true);
    }

    /// <summary>Brings a costume into the middle.</summary>
    public void CenterOn(int index, bool atOnce = false)
    {
        index = Math.Clamp(index, 0, Math.Max(0, slots.Count - 1));
        if (!atOnce)
        {
            ScrollTo(index * Step);
            return;
        }
        Index = index;
        Reset(index * Step);
        Light();
    }

    void IWheel.Wheel(float steps) => CenterOn(Index - Math.Sign(steps));

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Offset == before && Offset != Index * Step && !App.Pointer.Down) ScrollTo(Index * Step);
        before = Offset;
    }

    protected override void OnMoved()
    {
        base.OnMoved();
        Light();
        var index = Math.Clamp((int)MathF.Round(Offset / Step), 0, Math.Max(0, slots.Count - 1));
        if (index == Index) return;
        Index = index;
        SoundManager.GetInstance().PlaySFXAddressable("Sys_Tap");
        Chosen?.Invoke();
    }

    private float XOf(int place) => Size.X / 2 + place * Step;

    // Beside the first and the last costume the row would be bare.
    private void AddHanger(int place) => Body.Add(new Sprite("costume/hanger")
    {
        Size = new(120, 110), Position = new(XOf(place), RailY - HangerBelowRail - Size.Y / 2),
    });

    private void Light()
    {
        foreach (var (place, slot) in slots.Index()) slot.fishEye.SetNearness(1 - Math.Clamp(Math.Abs(place - Offset / Step), 0, 1));
    }
}
