/*
 * Turns the entries of a draw into rewards and lays them out column by column in a view that
 * scrolls sideways. Init keeps the item nodes of earlier draws, adds new ones only when there are
 * too few, and hides those left over. OnShow then lets them pop up one after another.
 */
using System.Numerics;

namespace Client.Lobby.Shop;

/// <summary>All rewards of a draw at once, in two rows.</summary>
public sealed class UIShopSkipReward : Node
{
    private const int Rows = 2, Odd = 10;
    private static readonly Vector2 Cell = new(158, 162);

    private readonly ScrollArea scrollView = new(horizontal: true) { Name = "Scroll View" };
    private readonly List<ListItemSkipReward> lstItems = [];

    public UIShopSkipReward()
    {
        Name = "UIShopSkipReward";
        Add(scrollView);
    }

    /// <summary>Holds every reward of every entry; an entry of more than two shows nothing.</summary>
    public void Init(List<string> entries)
    {
        var lstReward = entries.Where(entry => entry.Count(letter => letter == ',') < 2).SelectMany(LuckyBoxRewardData.ParsEntry).ToList();
        while (lstItems.Count < lstReward.Count)
            lstItems.Add(scrollView.Body.Add(new ListItemSkipReward { Name = $"ItemSlot{lstItems.Count + 1}" }));
        // Rounded up, so that 11 rewards get (11 + 1) / 2 = 6 columns.
        var columns = (lstReward.Count + Rows - 1) / Rows;
        scrollView.Size = new(Math.Min(columns * Cell.X, App.Stage.Width - 32), Rows * Cell.Y + 20);
        foreach (var (place, item) in lstItems.Index())
        {
            item.Active = place < lstReward.Count;
            if (!item.Active) continue;
            item.SetReward(lstReward[place], true);
            // The one beyond ten stands between the rows.
            var row = place == Odd ? 0.5f : place % Rows;
            // The whole-number division picks the column: place 10 gives column 5, so x = 5.5 *
            // 158 = 869 and, between the rows, y = -10 - 162 = -172.
            item.Position = new((place / Rows + 0.5f) * Cell.X, -10 - (row + 0.5f) * Cell.Y);
        }
        scrollView.Length = columns * Cell.X;
        scrollView.Reset();
    }

    protected override void OnShow()
    {
        foreach (var (place, item) in lstItems.Index())
        {
            item.Scale = default;
            item.ScaleTo(1, 0.22).Delay(place * 0.04).With(Ease.OutBack);
        }
    }
}
