using System.Globalization;
using System.Numerics;

namespace Client.Lobby.Progression;

/// <summary>The days of an attendance event, five in a row, with today's row on top.</summary>
public sealed class AttendCalendar : ScrollArea
{
    private const int MAX_ITEM = 31, Columns = 5;

    private static readonly Vector2 Gap = new(6, 6);

    private readonly List<ListItemAttend> attendItems = [];
    private readonly Grid grid = new() { Name = "grid", Columns = Columns, Gap = Gap, Pivot = new(0, 1) };

    /// <param name="stamped">Runs when today's stamp has come down, with the place of the reward.</param>
    public AttendCalendar(int rows, Action<Vector2> stamped)
    {
        Name = "rewards";
        Size = new Vector2(Columns, rows) * (ListItemAttend.Cell + Gap) - Gap + new Vector2(8, 8);
        Body.Add(grid);
        for (var i = 0; i < MAX_ITEM; i++)
        {
            var name = i.ToString(CultureInfo.InvariantCulture);
            attendItems.Add(grid.Add(new ListItemAttend { Name = name, Active = false, Stamped = stamped }));
        }
    }

    /// <param name="rewards">"D1=CHIP:100&amp;D2=RUBY:3".</param>
    /// <param name="label">The letters before the number of a day.</param>
    /// <param name="attendDay">The day of today.</param>
    public void Show(string rewards, int label, int attendDay, int fever)
    {
        var entries = rewards.Trim().Split('&');
        for (var i = 0; i < MAX_ITEM; i++)
        {
            var item = attendItems[i];
            item.Active = i < entries.Length;
            if (!item.Active) continue;
            var (day, reward) = entries[i].Split('=') is [var name, var value] ? (name, value) : ("", "");
            item.Init(day.Length > label && int.TryParse(day[label..], CultureInfo.InvariantCulture, out var number)
                ? number
                : 0, reward, attendDay, fever);
        }
        grid.Arrange();
        // A short campaign stands in the middle.
        grid.Position = new(4, -Math.Max(4, (Size.Y - grid.Size.Y) / 2));
        Length = grid.Size.Y + 8;
        SetScroll(Math.Min(attendDay - 1, entries.Length));
    }

    /// <summary>Brings the row of a day, counted from 0, to the top.</summary>
    public void SetScroll(int index) => Reset((ListItemAttend.Cell.Y + Gap.Y) * (Math.Max(index, 0) / Columns));
}
