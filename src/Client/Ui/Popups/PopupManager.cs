namespace Client.Ui;

/// <summary>The popups of one scene: each is built at its first opening and kept; the newest lies on top.</summary>
public sealed class PopupManager : cSingletonDestroyObject<PopupManager>
{
    /// <summary>Above everything that belongs to the scene itself.</summary>
    private const int OrderInScene = 10_000;

    private readonly Dictionary<string, PopupBase> dic = new(StringComparer.Ordinal);
    private readonly List<PopupBase> list = [];
    private readonly DimmedArea fading;

    public PopupManager()
    {
        Order = OrderInScene;
        Group = true;
        fading = Add(new DimmedArea { Name = "fading", Touchable = false, Active = false });
    }

    /// <summary>The open popups, lowest first.</summary>
    public IReadOnlyList<PopupBase> Opened => list;

    /// <summary>The popups that greet the player in the lobby, while they come one after the other.</summary>
    internal Routine? Greeting { get; set; }

    public int GetShowPopupCount() => list.Count;

    /// <summary>Nothing below the popups can be pressed.</summary>
    public bool Covers => list.Exists(static popup => popup.Covers);

    /// <summary>The popup of a name, built when it is new; none for an unknown name.</summary>
    public PopupBase? Get(string name)
    {
        if (dic.TryGetValue(name, out var known)) return known;
        if (PopupAttribute.Find(name) is not { } type) return null;
        return dic[name] = Keep(name, (PopupBase)Activator.CreateInstance(type)!);
    }

    /// <summary>Puts a scene's own kind of a popup in its place, unless the scene has that popup already.</summary>
    public void Provide<T>(Func<T> popup) where T : PopupBase
    {
        var name = PopupAttribute.NameOf(typeof(T));
        if (!IsReady(name)) dic[name] = Keep(name, popup());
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

    /// <summary>Drops what has not greeted the player yet.</summary>
    public void Claen()
    {
        TakePopKick();
        Greeting?.Stop();
    }

    /// <summary>Keeps a message of a table that sent the player away for the next entry to the lobby.</summary>
    public static void SetPopKick(P_Popup? popup) => ServerPopupManager.GetInstance().pop_kick = popup;

    /// <summary>Keeps the player from pressing while a request runs.</summary>
    public static void ShowDimmed() => GetInstance().Open<PopDimmed>();

    public static void HideDimmed() => GetInstance().Close<PopDimmed>();

    // What may be needed at any moment must not keep anyone waiting.
    protected override void OnStart()
    {
        Get<PopCommon>().Prepare();
        Get<PopToast>().Prepare();
    }

    internal void OnOpen(PopupBase popup)
    {
        list.Remove(popup);
        popup.Order = list.Count == 0 ? 1 : list[^1].Order + 1;
        list.Add(popup);
        if (!popup.StaysInFront && list.FindLast(open => open.StaysInFront) is { } question) question.ComeToFront();
        Darken();
        if (popup.DimmedArea == null) return;
        if (list.Count == 1) popup.DimmedArea.TweenColor(fading.Active ? fading.Alpha : 0);
        fading.Active = false;
    }

    internal void OnClose(PopupBase popup)
    {
        var darkness = popup.DimmedArea is { Active: true } area ? area.Alpha : 0;
        list.Remove(popup);
        Darken();
        if (darkness == 0 || list.Exists(open => open.DimmedArea != null)) return;
        fading.Order = popup.Order;
        fading.FadeAway(darkness);
    }

    private PopupBase Keep(string name, PopupBase popup)
    {
        popup.Name = name;
        popup.Active = false;
        return Add(popup);
    }

    // Only the topmost popup that darkens the screen does so.
    private void Darken()
    {
        var top = list.FindLast(popup => popup.DimmedArea != null);
        foreach (var popup in list)
            if (popup.DimmedArea is { } area) area.Active = popup == top;
    }

    internal static P_Popup? TakePopKick()
    {
        var kick = ServerPopupManager.GetInstance().pop_kick;
        SetPopKick(null);
        return kick;
    }
}
