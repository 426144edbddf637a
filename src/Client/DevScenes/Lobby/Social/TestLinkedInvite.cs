/*
 * Loads one of three invitation records into the shared event data at each press, for the
 * invitation view to show. The manager is initialised before the view is created, and no record is
 * loaded until a row is pressed.
 */
using Client.Lobby.Social;
using Client.Net;

namespace Client.DevScenes.Lobby.Social;

/// <summary>The invitation by link with events of three kinds; only the first has the form that is read.</summary>
public sealed class TestLinkedInvite : DevScene
{
    /// <summary>
    /// The first has a count of 3 against goals 1 to 4 and nothing received. In the second, 9
    /// passes the goals 1 and 7, but only R0 is marked as received. In the third, 80 passes them
    /// all and R3 alone is still open.
    /// </summary>
    private static readonly P_Event[] Records =
    [
        new()
        {
            ["ID"] = "FQQI21874NT3Z0C0", ["CODE"] = "45CE0ED4", ["RCVD"] = "", ["COUNT"] = "3", ["RWD_LIST"] = "R1,R2,R3,R4",
            ["R1"] = "1=COIN:100", ["R2"] = "2=COIN:200", ["R3"] = "3=COIN:300", ["R4"] = "4=COIN:400",
        },
        new()
        {
            ["ID"] = "FQQI21874NT3Z0C0", ["INFO"] = "R0=1:RUBY:10,R1=7:RUBY:20,R2=10:RUBY:30,R3=20:RUBY:40", ["CODE"] = "45CE0ED4",
            ["RCVD"] = "R0:1,R1:0,R2:0,R3:0", ["COUNT"] = "9",
        },
        new()
        {
            ["ID"] = "FQQI21874NT3Z0C0", ["INFO"] = "R0=1:COIN:50000000,R1=7:COIN:200000000,R2=10:COIN:3000000000,R3=20:COIN:10000000000",
            ["CODE"] = "45CE0ED4", ["RCVD"] = "R0:1,R1:1,R2:1,R3:0", ["COUNT"] = "80",
        },
    ];

    public TestLinkedInvite()
    {
        LinkedInviteManager.GetInstance().Init();
        View.Add(new UILinkedInvite { Scale = new(0.82f) });
    }

    protected override IEnumerable<DevRow> Rows() => Records.Select((record, place) =>
        new DevRow($"btn_test{place + 1}", $"Record {place + 1}", () => WebServerData.GetInstance().eventDatas.Init(new()
        {
            [Consts.EVT_LINKEDINVITE] = record,
        })));
}
