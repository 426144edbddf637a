using Client.Tables;
using Client.Tables.Friends;
using Client.Ui;

namespace Client.DevScenes.Tables.Classic;

/// <summary>The record of the player at a seat, with and without a ticket to send him away.</summary>
public sealed class TestInGameKick : BoardScene
{
    private static KickManager Kicks => KickManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test0", "Ticket", Toggle),
        new("btn_test1", "Toast", () => PopToast.Create("[000417]3번 게임플레이를 하여 [D72253]강퇴 투표권[-]이 생성되었습니다.[-]")),
    ];

    protected override void OnStart()
    {
        FillSeats();
        foreach (var seat in Board.Seats) seat.Clicked = () => PopPlayerInfo.Create(seat.Index);
        Kicks.Init();
        Kicks.kickable = true;
    }

    private void Toggle()
    {
        Kicks.kickable = !Kicks.kickable;
        SetCaption("btn_test0", Kicks.kickable ? "On" : "Off");
    }
}
