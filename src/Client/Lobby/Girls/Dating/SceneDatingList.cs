/*
 * Puts the girls in one row that scrolls sideways and leads from a tap to the girl's own page.
 * GetList picks them from the table, Display refreshes or rebuilds the slots, and Lay places them.
 * Changed data, a girl's timeout and each showing of the page end in Display. The chosen girl is
 * handed on through DatingManager's select, which is set before the scene changes.
 */
using System.Numerics;
using Client.Net;

namespace Client.Lobby.Girls;

/// <summary>All girls whom the player has or can meet, side by side.</summary>
[Page(Consts.SCENE_DATINGLIST, Pictures = ["costume/", "dating/", "partner/"])]
public sealed class SceneDatingList : LobbyPage
{
    /// <summary>
    /// From one card's centre to the next; with cards 258 wide this leaves a gap of 14.
    /// </summary>
    private const float Step = 272;

    // Where the girl stands in her cell, by the cell's place.
    private static readonly float[] lstCharPos = [13.9f, 15.23f, 3, 21, 0, 12];

    private readonly ScrollArea scrollView = new(horizontal: true) { Name = "scrollView" };
    private List<SlotDating> list_slot = [];

    public SceneDatingList()
        : base(LocalizingManager.GetStr("scene_tile_girlchar"), new DatingPlace("dating/palace") { Tint = Color.Hex("#7C7CB4") })
    {
        Content.Add(scrollView);
        var store = WebServerData.GetInstance();
        Listen(store.girlCharData.OnChange, OnChange);
        Listen(store.datingData.OnChange, OnChange);
        Listen(store.settingData.OnChange, OnChange);
        // The list is redrawn at once from what the client knows, and the server is asked a little
        // later.
        Listen(GirlCharInfoData.OnTimeoutGlobal, () =>
        {
            Display();
            After(1, GirlCharInfoData.SendRefresh);
        });
    }

    /// <summary>The girls of the list: those the player has, and those whom the shop introduces.</summary>
    public static List<GirlCharInfoData> GetList()
    {
        var store = WebServerData.GetInstance();
        // Keeps the order of the table. A row without a PID is looked up under the empty text,
        // since a dictionary throws on a null key.
        return [.. TableManager.GetInstance().TABLE_GIRL
            .Where(row => store.girlCharData.IsGirlChar(row.ID) || store.shopDatas.girlchar.ContainsKey(row.PID ?? ""))
            .Select(row => new GirlCharInfoData(row.ID))];
    }

    protected override void OnShow()
    {
        base.OnShow();
        GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.DatingLobby;
        // Drops a count left over from elsewhere, so that the next change of data is drawn at
        // once.
        DatingManager.GetInstance().changeCostume = 0;
        Display();
        scrollView.Reset();
    }

    protected override void Fit(float width, float height)
    {
        // Lay reads this size, so it has to be set first.
        scrollView.Size = new(width, height);
        Lay();
    }

    private static void Open(GirlCharInfoData girl)
    {
        DatingManager.GetInstance().select = girl;
        GameSceneManager.GetInstance().Go(Consts.SCENE_DATING);
    }

    // A change of costume has two replies; the list is drawn for the last.
    private void OnChange()
    {
        // With the count at 2, the first reply brings it to 1 and draws nothing, the second brings
        // it to 0 and draws. Starting from 0 it falls to -1, so any other change is drawn
        // directly.
        if (--DatingManager.GetInstance().changeCostume < 1) Display();
    }

    private void Display()
    {
        var girls = GetList();
        // The same girls in the same order keep their slots and only get new data; one more, one
        // less or another order rebuilds the row.
        if (girls.Select(girl => girl.id_girl).SequenceEqual(list_slot.Select(slot => slot.data.id_girl)))
        {
            foreach (var (slot, girl) in list_slot.Zip(girls)) slot.Init(girl);
            return;
        }
        scrollView.Body.Clear();
        list_slot = [.. girls.Select(girl => scrollView.Body.Add(new SlotDating(girl, Open)))];
        // Zip stops at the shorter list, so a girl beyond the sixth place gets no shift.
        foreach (var (slot, x) in list_slot.Zip(lstCharPos)) slot.SetGirlCharPosX(x);
        Lay();
    }

    // A few girls stand in the middle.
    private void Lay()
    {
        // The row has a gap at both ends: three girls give 3 * 272 + 14 = 830.
        var length = list_slot.Count * Step + Step - SlotDating.Card.X;
        // Centre of the first card. In an area 1280 wide, three girls give 225 + 272 - 129 = 368;
        // a row longer than the area starts at its left edge, with 143.
        var left = Math.Max(0, (scrollView.Size.X - length) / 2) + Step - SlotDating.Card.X / 2;
        scrollView.Length = length;
        foreach (var (place, slot) in list_slot.Index()) slot.Position = new Vector2(left + place * Step, -scrollView.Size.Y / 2);
    }
}
