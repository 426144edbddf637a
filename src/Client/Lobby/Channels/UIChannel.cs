using System.Numerics;
using Client.Net;
using Client.Tables.Rooms;
using Client.Ui;

namespace Client.Lobby;

/// <summary>Where the player chooses what to play: a tab for each card game and one for the lounge, and a row of cards below.</summary>
/// <remarks>Its origin is the upper left corner of the lobby.</remarks>
public sealed class UIChannel : Node
{
    /// <summary>The tabs; those of card games have the game's number.</summary>
    public enum ChannelTabType { POKER7, BADUKI, HOLDEM, LOUNGE }

    private const float Left = 334, Top = 184, Foot = 530, Margin = 16, TabWidth = 112, FirstTab = 64;
    private const float CardStep = 162, LoungeStep = 197;

    // The marker covers this share of its way in a sixtieth of a second.
    private const float Slide = 0.3f;

    private static readonly string[] TabNames = ["btn_7poker", "btn_Baduki", "btn_Holdem", "btn_Lounge"],
        TabTexts = ["game_name_7poker", "game_name_baduki", "game_name_holdem", "lobby_lounge"];

    private readonly Node go_select = new("go_select");
    private readonly AutoAlign autoAlign = new() { Name = "tabs", anchor = AutoAlign.MODE.LEFT, div = 0 };
    private readonly List<BtnEnable> list_tab = [];
    private readonly ScrollArea panel = new(horizontal: true) { Name = "panel" };
    private readonly ChannelTabs tabs = ChannelTabs.GetInstance();
    private readonly TabFlash fx = new(new(TabWidth + 8, 42));
    private readonly SideMask[] arrFx_LobbySideMask = [new(atRight: false), new(atRight: true)];
    private List<string> shown = [];
    private int firstShown;

    public UIChannel()
    {
        Name = "UIChannel";
        // It runs out of the screen at the right.
        var side = new Border(20, 8, 0, 0);
        var room = Stage.MaxWidth - Left + 8;
        Add(new Sprite("lobby/panel") { Name = "panel_bg", Border = new(20), Size = new(room, 346) }.Corner(Left, Top));
        Add(new LobbyColorChanger("spr_glow", "lobby/panel-glow") { Border = side, Size = new(room, 346) }.Corner(Left, Top));
        Add(new LobbyColorChanger("spr_line", "lobby/panel-line") { Border = side, Size = new(room, 348) }.Corner(Left, Top - 1));
        var ends = new Border(18, 18, 0, 0);
        var marker = new Vector2(TabWidth + 8, 42);
        var count = AppManager.is_coin_use ? TabNames.Length - 1 : TabNames.Length;
        Add(new Sprite("lobby/tabs") { Border = ends, Size = new(count * TabWidth + 16, 46) }).Corner(Left, 138);
        go_select.Add(new LobbyColorChanger("spr_glow", "lobby/tab") { Border = ends, Size = marker });
        go_select.Add(new Sprite("lobby/tab-light") { Border = ends, Size = marker });
        go_select.Add(new LobbyColorChanger("spr_line", "lobby/tab-line") { Border = ends, Size = marker });
        Add(go_select).Middle(Left + FirstTab, 163);
        Add(autoAlign).Middle(Left + FirstTab - TabWidth / 2, 162.6f);
        for (var i = 0; i < TabNames.Length; i++)
        {
            var index = i;
            var text = LocalizingManager.GetStr(TabTexts[i]);
            list_tab.Add(autoAlign.Add(new TabButton(text, () => ClickTab(index)) { Name = TabNames[i] }));
        }
        // Coin players find it in the lounge.
        list_tab[(int)ChannelTabType.HOLDEM].Active = !AppManager.is_coin_use;
        Add(panel);
        Add(fx).Y = go_select.Y;
        Children.Add(arrFx_LobbySideMask);
        Listen(WebServerData.GetInstance().playerData.OnChangeData, Refresh);
        Listen(WebServerData.GetInstance().channelData.OnChange, Refresh);
    }

    /// <summary>The player wants to enter a channel.</summary>
    public Action<string>? OnSelect { get; set; }

    /// <summary>The player wants to enter a game of the lounge.</summary>
    public Action<LOUNGE_ENTER_TYPE>? OnLoungeSelect { get; set; }

    /// <summary>The cards of the row, first one first.</summary>
    public IReadOnlyList<Node> Cards => panel.Body.Children;

    /// <summary>The games that the lounge offers.</summary>
    public static List<LOUNGE_ENTER_TYPE> GetLoungeEnterList()
    {
        List<LOUNGE_ENTER_TYPE> games = WebServerData.GetInstance().channelData.isEnter("SLOTMACHINE")
            ? [LOUNGE_ENTER_TYPE.SLOTMACHINE]
            : [];
        if (AppManager.is_coin_use) games.Add(LOUNGE_ENTER_TYPE.HOLDEM);
        games.Add(LOUNGE_ENTER_TYPE.BACCARAT);
        if (AppManager.is_coin_use) games.Add(LOUNGE_ENTER_TYPE.BADUKI);
        return games;
    }

    /// <summary>The next lobby opens on the lounge.</summary>
    public static void SaveDataByBadukiFriend() => ChannelTabs.GetInstance().index_type = ChannelTabType.LOUNGE;

    /// <summary>Fits the row into a lobby of some width.</summary>
    public void Fit(float width)
    {
        panel.Size = new(width - Left, Foot - Top);
        panel.Corner(Left, Top);
        LayRow();
        panel.Reset(panel.Offset);
        arrFx_LobbySideMask[0].Corner(Left + 1, Top + 1);
        arrFx_LobbySideMask[1].Corner(width - SideMask.Measure.X, Top + 1);
    }

    /// <summary>Brings the pictures of all tabs, so that each opens whole.</summary>
    public void PrepareTabs()
    {
        foreach (var tab in Enum.GetValues<ChannelTabType>())
            foreach (var id in GetList(tab)) Card(tab, id).Prepare();
    }

    protected override void OnShow()
    {
        autoAlign.Align();
        DrawTabs();
        FillRow(false);
        go_select.X = Goal;
    }

    protected override void OnFrame()
    {
        // Nothing is cut off at the left while the row stands at its start.
        arrFx_LobbySideMask[0].Alpha = Math.Clamp(panel.Offset % CardStep / Margin, 0, 1);
        var way = Goal - go_select.X;
        if (Math.Abs(way) > 0.01f) go_select.X += way * (1 - MathF.Pow(1 - Slide, App.Clock.Delta * 60));
    }

    private float Step => tabs.index_type == ChannelTabType.LOUNGE ? LoungeStep : CardStep;

    private float Goal => autoAlign.X + list_tab[(int)tabs.index_type].X;

    private void ClickTab(int index)
    {
        if (index == (int)tabs.index_type) return;
        SoundManager.GetInstance().PlaySFX("Sys_Tap");
        tabs.index_type = (ChannelTabType)index;
        DrawTabs();
        FillRow(true);
        fx.X = Goal;
        fx.Play();
    }

    private void DrawTabs()
    {
        for (var i = 0; i < list_tab.Count; i++) list_tab[i].IsEnable = i == (int)tabs.index_type;
        foreach (var mask in arrFx_LobbySideMask) mask.Show(tabs.index_type);
        tabs.OnChangeTab.Raise((int)tabs.index_type);
    }

    private void Refresh()
    {
        if (OnStage) FillRow(false);
    }

    // The row stays as it is while the same cards are in it: the player may just be pressing one.
    private void FillRow(bool moving)
    {
        var channels = ChannelData.GetInstance();
        var ids = GetList(tabs.index_type);
        var first = tabs.index_type == ChannelTabType.LOUNGE ? 0 : Math.Max(0, ids.FindIndex(channels.IsActive));
        if (ids.SequenceEqual(shown) && first == firstShown && !moving && panel.Body.Children.Count > 0)
        {
            foreach (var card in panel.Body.Children) (card as BtnChannel)?.Display();
            return;
        }
        shown = ids;
        firstShown = first;
        panel.Body.Clear();
        foreach (var id in ids) panel.Body.Add(Card(tabs.index_type, id));
        LayRow();
        if (moving)
            foreach (var (place, card) in Cards.Index()) Enter(card, place);
        // What the player can afford stands first.
        panel.Reset(Step * first);
    }

    private static List<string> GetList(ChannelTabType tab) => tab == ChannelTabType.LOUNGE
        ? GetLoungeEnterList().ConvertAll(game => game.ToString())
        : ChannelData.GetInstance().GetList((int)tab, false);

    private Node Card(ChannelTabType tab, string id)
    {
        Node card = tab switch
        {
            ChannelTabType.LOUNGE => new BtnChannelLounge(Enum.Parse<LOUNGE_ENTER_TYPE>(id), game => OnLoungeSelect?.Invoke(game)),
            ChannelTabType.HOLDEM => new BtnChannelHoldem(id),
            _ => new BtnChannel(id, ChannelData.GetInstance().IsDoor(id), channel => OnSelect?.Invoke(channel)),
        };
        card.Name = id;
        return card;
    }

    // Cards that leave room over share it evenly.
    private void LayRow()
    {
        panel.Length = Margin + Step * Cards.Count + 4;
        var gap = Math.Max(0, panel.Width - panel.Length.Value) / (Cards.Count + 1);
        foreach (var (place, card) in Cards.Index()) card.Corner(Margin + gap + (Step + gap) * place, Margin);
    }

    private static void Enter(Node card, int place)
    {
        var rest = card.Position;
        card.Alpha = 0;
        card.Position += new Vector2(36, 0);
        card.FadeTo(1, 0.2).Delay(0.03 * place);
        card.MoveTo(rest, 0.3).Delay(0.03 * place).With(Ease.OutQuad);
    }

    private sealed class TabButton : BtnEnable
    {
        public TabButton(string text, Action clicked)
            : base(Face(text, 21, Weight.ExtraBold, Color.White, Color.Hex("#0C0C34").WithAlpha(0.6f)),
                Face(text, 19, Weight.SemiBold, Color.Hex("#A9B4EA"), null)) => Clicked = clicked;

        private static Node Face(string text, float size, Weight weight, Color color, Color? shadow) => new()
        {
            Size = new(TabWidth, 46),
            Children = { new Label(text) { Name = "tf", FontSize = size, Weight = weight, Color = color, Shadow = shadow } },
        };
    }
}
