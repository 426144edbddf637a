/*
 * Asks for a coupon code in a popup with one input. The button and the form's keys both end in
 * Submit, which sends the code and closes the popup at once, without waiting for an answer.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>Takes the number of a coupon; the server tells what it was worth.</summary>
[Popup("pop_coupon")]
public sealed class PopCoupon : PopupBase
{
    private readonly TextInput input = new("input", new(380, 48), LocalizingManager.GetStr("pop_coupon_msg")) { Y = 14, Plain = true };

    public PopCoupon()
    {
        var frame = Body.Add(new PopupFrame(new(480, 272), LocalizingManager.GetStr("pop_coupon_title"), Close));
        frame.Add(input);
        frame.Add(new GameButton("gold", LocalizingManager.GetStr("ok"), new(190, 54), Submit) { Name = "btn_submit", Y = -81 });
        Add(new FormKeys([input], Submit));
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Clears what an earlier showing may have left.
        input.Text = "";
        input.Focused = true;
    }

    private void Submit()
    {
        // With nothing typed, the popup stays open and nothing is sent.
        if (input.Text.Length == 0) return;
        WebServerManager.GetInstance().SendCouponCode(input.Text);
        Close();
    }
}
