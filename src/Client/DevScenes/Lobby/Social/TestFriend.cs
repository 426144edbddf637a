/*
 * Edits FriendManager's dictionary directly and raises OnChange, so the friends' page follows
 * without a server. One dictionary holds the people of all five lists, and the status in a
 * person's data says which list he is in.
 */
using System.Globalization;
using Client.DevScenes.Tables;
using Client.Lobby.Social;

namespace Client.DevScenes.Lobby.Social;

/// <summary>The friends' page without a server: people come and go in every list.</summary>
public sealed class TestFriend : DevScene
{
    private static readonly TYPE_STATUS[] Lists =
        [TYPE_STATUS.FRIEND, TYPE_STATUS.RCVDREQ, TYPE_STATUS.SENTREQ, TYPE_STATUS.RECOMMEND, TYPE_STATUS.SEARCH];

    private readonly FriendManager friends = FriendManager.GetInstance();

    public TestFriend() => AddScreen(new SceneFriend { Name = "SceneFriend" });

    /// <summary>
    /// Each list takes two numbers: the first has btn_test1 and btn_test2, the fifth btn_test9 and
    /// btn_test10. Removing from an empty list does nothing.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() => Lists.SelectMany((list, place) => new DevRow[]
    {
        new($"btn_test{2 * place + 1}", $"More: {list}", () => AddTo(list)),
        new($"btn_test{2 * place + 2}", $"Less: {list}", () =>
        {
            if (friends.GetList(list).FirstOrDefault() is not { } first) return;
            friends.dic.Remove(first.pid);
            friends.OnChange.Raise();
        }),
    });

    private void AddTo(TYPE_STATUS list)
    {
        string pid;
        // Draws from 1 to 10,000 until the number is free, so a new person never replaces one
        // already there, whatever his list.
        do pid = App.Random.Next(1, 10_001).ToString(CultureInfo.InvariantCulture);
        while (friends.dic.ContainsKey(pid));
        var data = new P_FriendData { level = App.Random.Next(1, 9), chip = TableSamples.RandomMoney(0), status = list.ToString() };
        friends.dic[pid] = new FriendInfoData(pid, data);
        friends.OnChange.Raise();
    }
}
