using System.Globalization;
using Client.Lobby.Social;
using Client.Net;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables.Classic;

/// <summary>The friends as a table lists them, and an invitation from one.</summary>
public sealed class TestPlayareaFriend : BoardScene
{
    public TestPlayareaFriend() => GameServerData.GetInstance().room_idx = 55555;

    private static FriendCommunicationManager Friends => FriendCommunicationManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Away", () => AddFriend("OFF")),
        ("In the lobby", () => AddFriend("LB")),
        ("At a table", () => AddFriend("GR")),
        ("None", Friends.RemoveAll),
        ("Invitation", () => PopInviteNotice.Create(GetRandomID(), ChipChannel, RandomNumber(), "AVT00", Nickname)),
    ]);

    private int RandomNumber() => App.Random.Next(1, 10_001);

    private string GetRandomID() => RandomNumber().ToString(CultureInfo.InvariantCulture);

    // The press on a control has sent the list away, and a list that opens forgets everybody.
    private void AddFriend(string status) => After(0.7, () =>
    {
        PopInGameFriendList.Create();
        Friends.Add(new() { PlayerId = GetRandomID(), Status = status, Nickname = Nickname });
    });
}
