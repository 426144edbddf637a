/*
 * Offers three prizes as cards, each with its own button, below a line with the number of unused
 * tickets. The constructor builds the cards once and keeps their changing parts in prizes; Display
 * then refills all three by index, whatever the length of the server's lists. A card without a
 * prize shows a lucky box and no amount.
 */
using System.Globalization;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The draw: each ticket is an entry for one of three prizes.</summary>
[Popup("pop_luckyentryevent")]
public sealed class PopLuckyEntryEvent : EventPopup
{
    private const int MAX_REWARD = 3;
    private const float CardWidth = 158, CardHeight = 338, Gap = 13;

    private readonly Label lblCurEntryCount;
    /// <summary>
    /// The index is the card's place and also the index into the prize and count lists, so the
    /// order must stay the same in all three.
    /// </summary>
    private readonly (Sprite Icon, Label Amount, Label Count, BtnEventReward Button)[] prizes =
        new (Sprite, Label, Label, BtnEventReward)[MAX_REWARD];

    public PopLuckyEntryEvent()
    {
        var well = Room.Add(new Sprite("well") { Size = new(RoomWidth, 56) }.Corner(0, 0));
        well.Add(new Sprite("icon/ticket") { Size = new(42, 42), X = 40 - RoomWidth / 2 });
        well.Add(new Label(LocalizingManager.GetStr("event_tickets"))
        {
            FontSize = 17, Weight = Weight.SemiBold, Color = Ink.Second, Pivot = new(0, 0.5f), X = 72 - RoomWidth / 2,
        });
        lblCurEntryCount = well.Add(new Label
        {
            Name = "lblEntryCount", FontSize = 28, Weight = Weight.Black, Pivot = new(1, 0.5f), X = RoomWidth / 2 - 28,
        });
        for (var i = 0; i < MAX_REWARD; i++)
        {
            // The cards start at 0, 171 and 342 and end at 500, with their lower edges on the
            // bottom of the room.
            var card = Room.Add(new Sprite("row")
            {
                Name = $"{i}", Size = new(CardWidth, CardHeight),
            }.Corner(i * (CardWidth + Gap), RoomHeight - CardHeight));
            card.Add(new Sprite("common/rays") { Size = new(150, 150), Tint = Ramp.Gold.Mid, Alpha = 0.2f, Y = 78 });
            card.Add(new Sprite("common/ground") { Size = new(104, 24), Y = 36 });
            // The icon gets no size here because that depends on the picture that Display picks.
            prizes[i] = (card.Add(new Sprite { Y = 80 }),
                card.Add(new Label
                {
                    Name = "amount", FontSize = 22, Weight = Weight.Black, Gradient = Ink.Money, Fit = true,
                    Size = new(CardWidth - 20, 32), Y = 4
                }),
                card.Add(new Label
                {
                    Name = "count", FontSize = 14.5f, Weight = Weight.SemiBold, Color = Ink.Second, Fit = true,
                    Size = new(CardWidth - 20, 22), Y = -52
                }),
                card.Add(new BtnEventReward(new(CardWidth - 24, 54))
                {
                    Text = LocalizingManager.GetStr("event_enter"), Y = 41 - CardHeight / 2,
                }));
        }
    }

    protected override string EventId => Consts.EVT_SELECTPRIZE;

    protected override P_Event? Record => Data.eventDatas.luckEntry;

    protected override void Display(P_Event record)
    {
        var eventData = new PlayLuckEntryEventData(record);
        ShowImage(eventData.ImageUrl);
        // Cur_Ticket still includes the used ones: 5 with 3 used leaves 2.
        var tickets = eventData.Cur_Ticket - eventData.Used_Ticket;
        lblCurEntryCount.Text = tickets.ToString(CultureInfo.InvariantCulture);
        for (var i = 0; i < MAX_REWARD; i++)
        {
            var prize = eventData.list_prize.GetSafe(i) ?? "";
            var (icon, amount, count, button) = prizes[i];
            var ware = Ware.Read(prize).FirstOrDefault();
            // The name is the type in lower case with an s, so a type "CHIP" gives
            // "popup/chips-4"; rubies have a case of their own for their irregular plural.
            icon.Picture = ware == null
                ? "popup/luckybox"
                : $"popup/{(ware.Type == Consts.ASSET_TYPE_RUBY ? "rubies" : ware.Type.ToLowerInvariant() + "s")}-4";
            // NaturalSize follows the picture, so it has to be read after the picture is set.
            icon.Size = icon.NaturalSize;
            amount.Text = ware == null ? "" : $"{ware.Amount} {ware.Name}";
            count.Text = LocalizingManager.GetStr("event_entries", eventData.list_prizecount.GetSafe(i));
            // The server decides whether a ticket is left.
            button.SetData(EventId, prize.Length > 0, prize, false, "");
            // SetData is told only whether there is a prize; having no tickets left leads to
            // nothing but this call.
            if (tickets <= 0) button.Calm();
        }
    }
}
