using Client.Tables.Baccarat;

namespace Client.DevScenes.Tables.Baccarat;

/// <summary>Words and moods at each of the seven seats, for every partner, and the bar of emoticons.</summary>
public sealed class TestBaccaratEmoti : BaccaratDevScene
{
    protected override IEnumerable<DevRow> Rows() => EmotiRows.For([.. BaccaratLayout.SeatNumbers], 4, SetCaption);

    protected override void OnStart()
    {
        EmotiRows.ChooseAnyGirl();
        ForEachSeat(seat => Players.SetData(seat, RandomPlayer(seat)));
    }
}
