namespace Client.Ui;

/// <summary>What happens when a clip begins, and when it has played through.</summary>
public sealed record SpineExtraData(string aniName, Action? onStartEvent = null, Action? onEndEvent = null);

/// <summary>Runs actions at the start and at the end of a figure's clips; the first record of a name counts.</summary>
public sealed class SpineExtraEvent : Node
{
    private readonly SpineExtraData[] listSpineExtraData;

    public SpineExtraEvent(Figure figure, params SpineExtraData[] list)
    {
        listSpineExtraData = list;
        Listen(figure.Began, clip => Of(clip)?.onStartEvent?.Invoke());
        Listen(figure.Passed, clip => Of(clip)?.onEndEvent?.Invoke());
    }

    private SpineExtraData? Of(string clip)
    {
        foreach (var data in listSpineExtraData)
            if (data.aniName == clip) return data;
        return null;
    }
}
