/*
 * Adds the account's requests to the session as extension methods. The settings go through the
 * session's own ChangeSettings, while the second password and the deletion are sent through
 * WebServerIO. Those two attach their follow-up to OnComplete before they return the request, so a
 * caller can add a handler of its own behind it.
 */
using Client.Lobby.Progression;
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>What the account asks of the session.</summary>
public static class AccountRequests
{
    extension(WebServerManager session)
    {
        /// <summary>Tells what the player allows to be sent to him.</summary>
        public RequestObject<ToC_CHANGE_SETTING>? SendChangeSettingPush()
        {
            // The settings are filled into an empty collection first; the device token is set
            // afterwards and so wins over an entry with the same key.
            var changes = PlayerSettingData.GetInstance().InitParameter([]);
            changes[FirebaseCloudMessage.DEVICETOKEN] = FirebaseCloudMessage.GetInstance().token;
            return session.ChangeSettings(changes);
        }

        /// <summary>Asks for, changes or removes the second password; an empty part is not sent.</summary>
        public RequestObject<ToC_SECOND_PASSWORD> SendSecondPassword(
            string action, string curPasswd = "", string encPasswd = "", string chkPasswd = "")
        {
            // These two flags decide which passwords travel: an update may carry all three, a
            // removal only the current one, and any other action none, even if the caller passed
            // some.
            bool update = action == P_PASSWORD_ACTION.UPDATE, remove = action == P_PASSWORD_ACTION.REMOVE;
            var request = WebServerIO.GetInstance().Request(new ToS_SECOND_PASSWORD
            {
                action = action,
                curPasswd = (update || remove) && curPasswd.Length > 0 ? curPasswd : null,
                encPasswd = update && encPasswd.Length > 0 ? encPasswd : null,
                chkPasswd = update && chkPasswd.Length > 0 ? chkPasswd : null,
            }, true);
            request.OnComplete += reply =>
            {
                // The answer that no second password exists leads straight to the page that
                // registers one.
                if (action == P_PASSWORD_ACTION.STATUS && reply.result == P_PASSWORD_ACTION.EMPTY)
                    PopupManager.GetInstance().Open<PopSecondPassword>().Init(PopSecondPassword.PopType.Register);
                // Only an accepted update or removal goes on; a status query or a refusal leaves
                // the popup open and the player's record unchanged.
                if (!(update || remove) || reply.result != P_ORVANTA_ACCOUNT.OK) return;
                if (PopupManager.GetInstance().Get<PopSecondPassword>() is { Active: true } popup) popup.Close();
                // An update without a current password counts as the first one: curPasswd "" gives
                // "second_password_set", "1234" gives "second_password_changed". A removal has its
                // own text either way.
                OverlayNotice.Show(LocalizingManager.GetStr(
                    remove ? "second_password_removed" : curPasswd.Length > 0 ? "second_password_changed" : "second_password_set"));
                // An open profile shows the change at once.
                if (!PlayerGameInfo.GetInstance().dicGameInfo.TryGetValue(P_GAME_INFOTYPE.COMMON, out var info)) return;
                // The record is changed before the event is raised, so listeners already read the
                // new state. Without a COMMON record there is nothing to change, and no event is
                // raised.
                info.secondPasswdStatus = update ? P_PASSWORD_ACTION.USING : P_PASSWORD_ACTION.EMPTY;
                EventBus.GetInstance().Raise(EventBus.SECOND_PASSWORD);
            };
            return request;
        }

        /// <summary>Ends the player's account for good and begins anew.</summary>
        public RequestObject<ToC_DELETE_ACCOUNT> DeleteAccount(string code = "")
        {
            var request = WebServerIO.GetInstance().Request(new ToS_DELETE_ACCOUNT { code = code.Length > 0 ? code : null }, true);
            request.OnComplete += _ =>
            {
                // The order matters: Logout closes the session, so it has to come before Restart
                // begins a new one, and the notice comes last.
                PlatformLoginManager.GetInstance().ForgetAccount();
                PlatformLoginManager.GetInstance().Logout();
                session.Restart();
                OverlayNotice.Show(LocalizingManager.GetStr("withdrawal_done"), stays: 4);
            };
            return request;
        }
    }
}
