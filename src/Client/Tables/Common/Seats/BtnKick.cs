/*
 * Offers to send a seated player away, or to withdraw that. Init must run first: it stores the
 * seat and its kick state, from which the label, the enabling and the later click follow. Where a
 * host rules, a kick during a hand is only noted in KickManager; elsewhere the request goes
 * straight to the server.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>Has the player whose record is shown sent away from the table, or takes that back.</summary>
public sealed class BtnKick : GameButton
{
    private int index;
    private KickManager.STATE state;

    public BtnKick()
        : base("ruby", "", new(140, 42))
    {
        Name = "btn_kick";
        Label.FontSize = 16;
        Clicked = OnClickBtn;
    }

    private static KickManager Kicks => KickManager.GetInstance();

    private static LoungeGameManager Lounge => LoungeGameManager.GetInstance();

    private static int Tickets => WebServerData.GetInstance().playerData.kickOutTicket;

    /// <param name="index">The screen seat of the player.</param>
    public void Init(int index)
    {
        this.index = index;
        state = Kicks.GetState(index);
        // Withdrawing is always open. A kick without a host needs only the state KICK; with one,
        // the player must be host and hold a ticket.
        Enabled = state == KickManager.STATE.CANCEL_KICK
            || state == KickManager.STATE.KICK && (!KickManager.ByHost || Lounge.isMineMaster && Tickets > 0);
        Label.Text = state == KickManager.STATE.CANCEL_KICK ? GetTextBanCancel() : GetTextBan();
    }

    private void OnClickBtn()
    {
        // Decided by the state that Init stored, while the seat's player is looked up only now.
        var cancel = state == KickManager.STATE.CANCEL_KICK;
        if (!KickManager.ByHost)
        {
            if (cancel) KickManager.CancelKick(index);
            else KickManager.Kick(index);
        }
        else if (cancel) Kicks.RemoveReserveKick(index);
        else if (Lounge.ingameLoungePlaying) Kicks.AddReserveKick(index);
        else KickManager.Kick(index);
    }

    private static string GetTextBan() =>
        KickManager.ByHost ? LocalizingManager.GetStr("lounge_force_kick_count", Tickets)
        : LocalizingManager.GetStr(KickManager.IsVS ? "kick_vs_btn_submit" : "kick_btn_submit");

    /// <summary>
    /// Tickets left once the noted kicks are paid: 3 tickets and 1 noted kick show 2.
    /// </summary>
    private static string GetTextBanCancel() =>
        KickManager.ByHost ? LocalizingManager.GetStr("lounge_force_kick_cancel_count", Tickets - Kicks.GetReserveCount())
        : LocalizingManager.GetStr(KickManager.IsVS ? "kick_vs_btn_cancel" : "kick_btn_cancel");
}
