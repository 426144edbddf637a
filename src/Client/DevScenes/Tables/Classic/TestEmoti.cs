using Client.Tables.Classic;

namespace Client.DevScenes.Tables.Classic;

/// <summary>Words and moods at each of the five seats, and the bar from which they are chosen.</summary>
public sealed class TestEmoti : BoardScene
{
    protected override IEnumerable<DevRow> Rows() => EmotiRows.For([.. Enumerable.Range(0, CardGame.MAX_USER)], 6, SetCaption);

    protected override void OnStart()
    {
        EmotiRows.ChooseAnyGirl();
        FillSeats();
    }
}
