/*
 * Stacks the wins of a round as rows in a clipped, scrolling list and keeps their running sum and
 * multiplier. CreateRoundInfoItem drops rows and adds to the sum, SetTotalWildMulti gathers
 * multipliers, and WildMultiAction then multiplies the sum by them. Refresh has to come between
 * rounds, since nothing else here sets the sum and the multiplier back to zero. Rows go round in a
 * circle: out of the queue list_item into the list rows, and back through Rest.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots.Cascade;

/// <summary>
/// The panel beside the reels: every win of a spin drops in as a row, the newest on top; above them stand their sum and the multiplier
/// that will strike it. Its point is the middle of its upper edge.
/// </summary>
public sealed class RoundWinBox : Node
{
    /// <summary>
    /// RoundWinItem centres its contents on half of this, so another height moves both the stack
    /// and what stands in a row.
    /// </summary>
    public const int ITEM_HEIGHT = 36;

    /// <summary>
    /// MAX_ITEM is how many rows are made at a time, not a limit: DropRows makes ten more whenever
    /// the queue is empty.
    /// </summary>
    private const int MAX_ITEM = 10, SlidingRows = 5;
    private const float ListTop = -122, ListWidth = 180, ScrollTime = 0.4f;

    private readonly CascadeSlot slot;
    private readonly RoundBoxLook look;
    private readonly int scrollRows;
    private readonly string rowPlate;
    private readonly Node content = new("Content");
    private readonly Queue<RoundWinItem> list_item = [];
    /// <summary>
    /// The rows on show, lowest first. A row's index times ITEM_HEIGHT gives its place, so the
    /// order must stay that of arrival.
    /// </summary>
    private readonly List<RoundWinItem> rows = [];
    private readonly WinAmount text_win_coin = new("RoundWinNum", 29, new(164, 40));
    private readonly MultiplierText text_wild_multi = new(28) { Name = "textWildMulti", Active = false, Order = 2 };
    private readonly Label text_round_win = new("ROUND WIN")
    {
        Name = "ImgText", FontSize = 15, Weight = Weight.ExtraBold, Color = Ink.Second, LetterSpacing = 1,
    };
    private readonly Flash strike;
    private readonly Flash? edge_upper_fx, edga_low_fx;

    public RoundWinBox(CascadeSlot slot, bool is_freespin)
    {
        this.slot = slot;
        look = slot.Profile.round_box;
        Name = slot.Entry.Theme + "_RoundWinBox";
        var hour = is_freespin ? "-free" : "";
        scrollRows = is_freespin ? look.scroll_rows_free : look.scroll_rows;
        rowPlate = slot.Art("row" + hour);
        var height = scrollRows * ITEM_HEIGHT + look.min_content_pos;
        Add(new Sprite(slot.Art("box" + hour)) { Pivot = new(0.5f, 1) });
        Add(new Node("Scroll View")
        {
            Y = ListTop - height, Size = new(ListWidth, height), Pivot = new(0.5f, 0), Clip = true, Children = { content },
        });
        if (look.has_edge_fx)
        {
            edge_upper_fx = Add(new Flash(slot.Art("box-edge")) { Y = ListTop });
            edga_low_fx = Add(new Flash(slot.Art("box-edge")) { Y = ListTop - height });
        }
        strike = Add(new Flash(slot.Art("strike")));
        text_win_coin.Y = look.origin_win_coin;
        text_round_win.Y = text_wild_multi.Y = look.origin_wild_multi;
        Children.Add([text_round_win, text_win_coin, text_wild_multi]);
        InitItemPool();
    }

    /// <summary>What the round has won so far.</summary>
    public long round_total_coin { get; private set; }

    /// <summary>The sum of the multipliers that have arrived in this spin.</summary>
    public int TotalWildMulti { get; private set; }

    /// <summary>Where multipliers fly to.</summary>
    public Vector2 GetWinCoinPos => text_wild_multi.WorldPosition;

    /// <summary>Lets a row drop in for each win, and adds them to the sum.</summary>
    public void CreateRoundInfoItem(IReadOnlyList<WinPayLineData> list_win_pay)
    {
        // Without this an empty list could still scroll the content and flash the upper edge in
        // DropRows.
        if (list_win_pay.Count == 0) return;
        DropRows(list_win_pay, 0);
        round_total_coin += list_win_pay.Sum(win => win.Earning);
        text_win_coin.Text = look.sum_size.Write(round_total_coin);
    }

    /// <summary>For a developer's scene: one to three rows that have won nothing drop in, after a delay.</summary>
    public void Test1(float delay)
    {
        DropRows([.. Enumerable.Repeat(new WinPayLineData { Symbol = 4, Num = 4 }, App.Random.Next(1, 4))], delay);
        text_win_coin.Text = SlotStringUtil.GetLastSize(round_total_coin, 25);
    }

    /// <summary>A multiplier has arrived.</summary>
    public void SetTotalWildMulti(int multi)
    {
        // Adds, whatever the name says: after a 2 and a 3 the text reads "x 5". The sum is
        // untouched until WildMultiAction.
        TotalWildMulti += multi;
        text_round_win.Active = false;
        text_wild_multi.Active = true;
        text_wild_multi.Text = $"x {TotalWildMulti}";
        MultiplierText.Punch(text_wild_multi, 1.7f, 0.05);
        Strike(look.origin_wild_multi, 0.6f);
    }

    /// <summary>The collected multipliers strike the sum.</summary>
    public void WildMultiAction() => text_wild_multi.MoveYTo(look.origin_win_coin, 0.2).Then(() =>
    {
        text_wild_multi.Active = false;
        text_wild_multi.Y = look.origin_wild_multi;
        // Read only after the flight of 0.2 seconds, so a multiplier that arrives meanwhile counts
        // too. At least one must have arrived, as a total of 0 would turn the sum into 0.
        CalcMultiRoundCoin(TotalWildMulti);
    });

    /// <summary>Multiplies the sum.</summary>
    public void CalcMultiRoundCoin(int multi)
    {
        round_total_coin *= multi;
        text_win_coin.Text = look.product_size.Write(round_total_coin);
        edga_low_fx?.Replay();
        MultiplierText.Punch(text_win_coin, 1.3f, 0.1);
        Strike(look.origin_win_coin, 1);
        slot.Sounds.PlaySFX("EffectRoundBoxStrike");
    }

    /// <summary>Empties it for the next round; the lowest rows slide out below.</summary>
    public void Refresh()
    {
        content.CancelTweens();
        content.Y = 0;
        foreach (var (index, row) in rows.Index())
        {
            row.CancelTweens();
            // The five lowest start 0.03 seconds apart, the fifth after 0.12, and join the queue
            // only once they are out, so no new row can take one that still slides.
            if (index < SlidingRows) row.MoveYTo(row.Y - 200, 0.35).Delay(index * 0.03).Then(() => Rest(row));
            else Rest(row);
        }
        // Rows still sliding no longer count, so the next round's first row gets the lowest place
        // at once.
        rows.Clear();
        text_wild_multi.CancelTweens();
        TotalWildMulti = 0;
        round_total_coin = 0;
        text_win_coin.Text = "";
        text_round_win.Active = true;
        text_wild_multi.Active = false;
        text_wild_multi.Y = look.origin_wild_multi;
    }

    private void DropRows(IReadOnlyList<WinPayLineData> list_win_pay, float delay)
    {
        var count = rows.Count + list_win_pay.Count;
        // Keeps the top of the stack level with the top of the view. Say scrollRows is 6 and
        // min_content_pos is -10: the view is 6 * 36 - 10 = 206 high. With 8 rows the content goes
        // to -10 - 2 * 36 = -82, and the eighth row ends at 8 * 36 - 82 = 206.
        if (count >= scrollRows) content.MoveYTo(look.min_content_pos - (count - scrollRows) * ITEM_HEIGHT, ScrollTime);
        foreach (var win in list_win_pay)
        {
            if (list_item.Count == 0) InitItemPool();
            var row = list_item.Dequeue();
            row.Init(win.Symbol, win.Num, win.Earning);
            row.Active = true;
            // The count already holds the whole batch, so its rows all start at one height; they
            // part on the way because each has a goal 36 above the last.
            row.Y = count * look.content_offset + look.new_item_pos_offset;
            row.MoveYTo(rows.Count * ITEM_HEIGHT + look.item_lift, look.round_drop_time)
                .With(Clips.Easing(look.round_drop_type)).Delay(delay);
            rows.Add(row);
        }
        if (edge_upper_fx != null) After(ScrollTime, edge_upper_fx.Replay);
    }

    private void InitItemPool()
    {
        for (var index = 0; index < MAX_ITEM; index++) Rest(content.Add(new RoundWinItem(slot, rowPlate)));
    }

    private void Rest(RoundWinItem row)
    {
        row.Active = false;
        list_item.Enqueue(row);
    }

    /// <summary>
    /// One flash serves both the arrival of a multiplier and the blow on the sum, so a second call
    /// takes it away from the first.
    /// </summary>
    private void Strike(float y, float size)
    {
        strike.Y = y;
        strike.Scale = new(size);
        strike.Replay();
    }
}
