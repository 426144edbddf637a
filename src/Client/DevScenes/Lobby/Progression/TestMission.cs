/*
 * Loads a thirty-day attendance and a fourteen-day special one into the shared event data, then
 * opens their popups on demand. The constructor writes both records once; each press moves the day
 * in the live record forward and creates the popup, which thus finds the new day already there.
 */
using System.Globalization;
using Client.Lobby.Progression;
using Client.Net;

namespace Client.DevScenes.Lobby.Progression;

/// <summary>Both attendance popups; every press is a day later.</summary>
public sealed class TestMission : DevScene
{
    // The last day of each stretch, and the chips for every day of it.
    private static readonly (int Last, long Chips)[] Stretches =
    [
        (2, 750_000_000), (4, 800_000_000), (5, 5_000_000_000), (7, 900_000_000), (9, 1_000_000_000), (10, 5_000_000_000),
        (14, 1_000_000_000), (15, 5_000_000_000), (19, 1_500_000_000), (20, 10_000_000_000), (24, 2_000_000_000),
        (25, 10_000_000_000), (29, 2_000_000_000), (30, 10_000_000_000),
    ];

    private static readonly string[] Special =
    [
        "COIN:5000", "COIN:5000", "COIN:10000", "AVATAR:AVT11*7", "RUBY:5", "COIN:15000", "CHIP:50000000000",
        "COIN:20000", "COIN:25000", "AVATAR:AVT07*7", "COIN:30000", "CHIP:50000000000", "COIN:50000", "RUBY:10",
    ];

    private readonly EventData events = WebServerData.GetInstance().eventDatas;
    /// <summary>
    /// The first count continues from the 3 in the record, so the first press shows day 4. The
    /// second starts at 0, so its first press shows day 1.
    /// </summary>
    private int count1 = 3, count2;

    /// <summary>
    /// Each day takes the first stretch whose last day is not before it: day 3 falls to (4,
    /// 800,000,000), day 5 to (5, 5,000,000,000). The stretches must therefore stay in ascending
    /// order and reach day 30, or First picks wrongly or throws. The special rewards are numbered
    /// from RWD_1, as the index starts at 0.
    /// </summary>
    public TestMission() => events.Init(new()
    {
        [Consts.EVT_ATTENDANCE] = new()
        {
            ["REWARDS"] = string.Join('&',
                Enumerable.Range(1, 30).Select(day => $"D{day}=CHIP:{Stretches.First(stretch => day <= stretch.Last).Chips}")),
            ["DAYS"] = "3",
            ["FEVER"] = "3",
            ["POPUP"] = "Y",
        },
        [Consts.EVT_SPECIALREWARD] = new()
        {
            ["DAYS"] = "3",
            ["IMAGE"] = "/poker/spe_attendevt1_bg.png",
            ["REWARDS"] = string.Join('&', Special.Select((reward, day) => $"RWD_{day + 1}={reward}")),
            ["LEFTSEC"] = "270985007",
            ["POPUP"] = "Y",
        },
    });

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test1", "Attendance", () =>
        {
            // FEVER moves along with DAYS. The record exists because the constructor has loaded
            // it.
            events.attenance!["DAYS"] = events.attenance["FEVER"] = (++count1).ToString(CultureInfo.InvariantCulture);
            PopupAttendance.Create();
        }),
        new("btn_test2", "Special attendance", () =>
        {
            events.evt_SpecialAttend!["DAYS"] = (++count2).ToString(CultureInfo.InvariantCulture);
            PopupAttendanceSpecial.Create();
        }),
    ];
}
