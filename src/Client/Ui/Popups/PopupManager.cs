namespace Client;

/// <summary>The popups of one scene: each is built at its first opening and kept; the newest lies on top.</summary>
public sealed partial class PopupManager : cSingletonDestroyObject<PopupManager>
{
    /// <summary>Above everything that belongs to the scene itself.</summary>
    private const int OrderInScene = 10_000;

    private readonly Dictionary<string, PopupBase> dic = new(StringComparer.Ordinal);
    private readonly List<PopupBase> list = [];

    public PopupManager()
    {
        Order = OrderInScene;
        Group = true;
    }

    /// <summary>The open popups, lowest first.</summary>
    public IReadOnlyList<PopupBase> Opened => list;

    public int GetShowPopupCount() => list.Count;

    /// <summary>The popup of a name, built when it is new; none for an unknown name.</summary>
    public PopupBase? Get(string name)
    {
        if (dic.TryGetValue(name, out var known)) return known;
        if (PopupAttribute.Find(name) is not { } type) return null;
        var popup = (PopupBase)Activator.CreateInstance(type)!;
        popup.Name = name;
        popup.Active = false;
        return dic[name] = Add(popup);
    }

    /// <summary>Opens a popup, or lifts it to the top and begins it anew when it is open.</summary>
    public PopupBase? Open(string name)
    {
        if (Get(name) is not { } popup) return null;
        popup.Active = false;
        popup.Active = true;
        return popup;
    }

    public void Close(string name)
    {
        if (dic.TryGetValue(name, out var popup)) popup.Active = false;
    }

    /// <summary>The popup has been built in this scene.</summary>
    public bool IsReady(string name) => dic.ContainsKey(name);

    public T Get<T>() where T : PopupBase => (T)Get(PopupAttribute.NameOf(typeof(T)))!;

    public T Open<T>() where T : PopupBase => (T)Open(PopupAttribute.NameOf(typeof(T)))!;

    public void Close<T>() where T : PopupBase => Close(PopupAttribute.NameOf(typeof(T)));

    public bool IsReady<T>() where T : PopupBase => IsReady(PopupAttribute.NameOf(typeof(T)));

    internal void OnOpen(PopupBase popup)
    {
        list.Remove(popup);
        popup.Order = list.Count == 0 ? 1 : list[^1].Order + 1;
        list.Add(popup);
        Darken();
        if (list.Count == 1) popup.DimmedArea?.TweenColor();
    }

    internal void OnClose(PopupBase popup)
    {
        list.Remove(popup);
        Darken();
    }

    // Only the topmost popup that darkens the screen does so.
    private void Darken()
    {
        var top = list.FindLast(popup => popup.DimmedArea != null);
        foreach (var popup in list)
            if (popup.DimmedArea is { } area) area.Active = popup == top;
    }
}
