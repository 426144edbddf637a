using Client.Lobby.Progression;
using Client.Ui;

namespace Client.Lobby;

/// <summary>What greets the player at the entry to the lobby.</summary>
public static class LobbyGreeting
{
    private const double PatienceForPictures = 5;

    extension(PopupManager manager)
    {
        /// <summary>One after the other: why he was sent away from a table, the attendance, the notices, the server's popups.</summary>
        public void InitStartLobbyPopup() =>
            manager.Greeting = manager.Run(Greet(PopupManager.TakePopKick(), PopupAttendance.CheckOpen, PopupAttendanceSpecial.CheckOpen));

        /// <summary>Brings the pictures of the attendance, so that it opens whole; what does not come in time is not waited for.</summary>
        public static IEnumerator<Wait> ProcessChacheTexture()
        {
            var popups = new List<AttendancePopup>();
            if (PopupAttendance.CheckOpen) popups.Add(PopupManager.GetInstance().Get<PopupAttendance>());
            if (PopupAttendanceSpecial.CheckOpen) popups.Add(PopupManager.GetInstance().Get<PopupAttendanceSpecial>());
            foreach (var popup in popups) popup.Prepare();
            var latest = App.Current.Clock.RealTime + PatienceForPictures;
            yield return Wait.Until(() => popups.TrueForAll(popup => popup.Ready) || App.Current.Clock.RealTime > latest);
        }
    }

    private static IEnumerator<Wait> Greet(P_Popup? kick, bool attendance, bool special)
    {
        if (kick != null)
        {
            var answered = new Ending();
            // A table colours the key word of its notices, and quotes no player in them.
            PopCommon.Create(kick.title ?? "", kick.text ?? "", useClose: true).OnPopupClose += answered.End;
            yield return Wait.For(answered);
        }
        if (attendance) yield return Wait.For(Seen(PopupAttendance.Create));
        if (special) yield return Wait.For(Seen(PopupAttendanceSpecial.Create));
        var server = ServerPopupManager.GetInstance();
        // With notices to show, the last of them starts the rest.
        server.CheckEnterLobbyPopup(server.SystemPopNext);
    }

    private static Ending Seen(Func<Action, PopupBase> create)
    {
        var seen = new Ending();
        create(seen.End);
        return seen;
    }
}
