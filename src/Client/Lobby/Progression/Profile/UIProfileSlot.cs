/*
 * Shows the slot machine record on two cards side by side, one for today and one for all time.
 * Each SlotCard is told at construction which keys of the record it shows, and keeps their labels.
 * OnShow writes what is already known, then requests the record and writes again when it comes.
 * Both cards read from the same dictionary.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The player's record at the slot machines.</summary>
public sealed class UIProfileSlot : Node
{
    /// <summary>
    /// The record's amounts are divided by this before they are shown as coins.
    /// </summary>
    private const long Coin = 1000;

    private readonly SlotCard today, total;

    public UIProfileSlot()
    {
        Name = "UIProfileSlot";
        // Today has two amounts, the best win and the total; the other card has only the best win.
        // The keys must match those of the record, or the amount reads as zero.
        today = Add(new SlotCard("today", 0, "TODAY_SPIN_COUNT", ("TODAY_MAX_WIN_SLOTCOIN", "scene_profile_slotmachine_today_best"),
            ("TODAY_TOTAL_SLOTCOIN", "scene_profile_slotmachine_today_get")));
        total = Add(new SlotCard("total", 1, "TOTAL_SPIN_COUNT", ("MAX_WIN_SLOTCOIN", "scene_profile_slotmachine_total_best")));
    }

    protected override void OnShow()
    {
        Display();
        PlayerGameInfo.GetInstance().reqPlayerGameInfo(P_GAME_INFOTYPE.SLOTMACHINE, Display);
    }

    private void Display()
    {
        // Before a record is there the dictionary may be null; an empty one makes every number
        // zero.
        var numbers = PlayerGameInfo.GetInstance().Get(P_GAME_INFOTYPE.SLOTMACHINE).slotMachine ?? [];
        today.Show(numbers);
        total.Show(numbers);
    }

    private sealed class SlotCard : ProfileCard
    {
        private const float Width0 = 532;

        /// <summary>
        /// The key of this card's spin count, looked up anew in each Show.
        /// </summary>
        private readonly string spins;
        private readonly Label val;
        /// <summary>
        /// Pairs each amount's key with its label, in the order given, so that Show can handle any
        /// number of them.
        /// </summary>
        private readonly List<(string Key, Label Label)> coins = [];

        /// <summary>
        /// Place 0 starts at 0 and place 1 at 532 + 14 = 546, so both cards end at 1078, the width
        /// of the page's room.
        /// </summary>
        public SlotCard(string name, int place, string spins, params (string Key, string Title)[] amounts)
            : base(new(place * (Width0 + 14), 0), new(Width0, ScenePlayerProfile.RoomHeight), LocalizingManager.GetStr("profile_" + name))
        {
            Name = name;
            this.spins = spins;
            Inside.Add(new Sprite("common/flower") { Size = new(260, 260), Alpha = 0.06f }).Middle(Width0 / 2, 160);
            Inside.Add(new Sprite("common/ground") { Size = new(180, 40) }).Middle(Width0 / 2, 240);
            Inside.Add(new Sprite(place == 0 ? "icon/game-slot" : "icon/trophy") { Size = new(160, 160) })
                .Middle(Width0 / 2, 160);
            val = Text("val", Width0 / 2, 306, 30, Weight.Black, Align.Center, Width0 - 60);
            // The amounts stand in rows 54 apart, the first at 374 and a second at 428.
            float y = 374;
            foreach (var (key, title) in amounts)
            {
                Inside.Add(new Sprite("icon/coin") { Size = new(38, 38) }).Middle(56, y);
                Text("txt_" + key, 86, y + 5, 16, Weight.Medium, color: Ink.Second).Text = LocalizingManager.GetStr(title);
                var label = Text(key, Width0 - 36, y + 7, 20, Weight.ExtraBold, Align.Right, 260);
                label.Gradient = Ink.Money;
                coins.Add((key, label));
                y += 54;
            }
        }

        public void Show(Dictionary<string, long> numbers)
        {
            val.Text = LocalizingManager.GetStr("scene_profile_slotmachine_spin", StringUtil.GetComma(numbers.GetValueOrDefault(spins)));
            // A missing key shows zero. Whole-number division drops the remainder: 1999 is shown
            // as 1 coin.
            foreach (var (key, label) in coins)
                label.Text = StringUtil.ParseMoney(numbers.GetValueOrDefault(key) / Coin, Consts.ASSET_TYPE_COIN);
        }
    }
}
