/*
 * Sends the player's name and secret words to the address given to Init, and goes on by the
 * answer. Page collects the two texts and hands them to Ask, which runs as a routine and waits for
 * the reply. On success the reply's message is the token that is stored and passed to the next
 * account step; otherwise it is the text shown to the player. Init must come before a submit, as
 * it sets the address.
 */
using System.Text;
using System.Text.Json;

namespace Client;

/// <summary>Lets the player prove who he is, by his name and words that only he knows, before he joins or finds his account again.</summary>
[Popup("pop_verification")]
public sealed class PopVerification : PopupBase
{
    private readonly Page page;
    private string address = "";
    private Routine? asking;

    public PopVerification() => page = Body.Add(new Page { OnPopClose = Close, OnSubmit = data => asking = Run(Ask(data)) });

    /// <param name="url">Where the proof is judged.</param>
    public void Init(string url)
    {
        address = url;
        // An answer still awaited from an earlier use must not close this one or replace the
        // token.
        asking?.Stop();
        asking = null;
        page.Display();
    }

    private IEnumerator<Wait> Ask(string data)
    {
        page.Deaf = true;
        // Escaping leaves only ASCII: the name Ann with the word blue is sent as data=Ann%0Ablue.
        var body = Encoding.ASCII.GetBytes("data=" + Uri.EscapeDataString(data));
        var answer = WebTransport.GetInstance().Post(address, body, static text => JsonSerializer.Deserialize<Dictionary<string, string>>(text), "application/x-www-form-urlencoded");
        yield return Wait.For(answer);
        // Cleared before the outcome is looked at, so that after an error or a refusal the player
        // can try again on the same page.
        page.Deaf = false;
        if (!answer.IsCompletedSuccessfully || answer.Result is not { } result)
        {
            PopCommon.Create(LocalizingManager.GetStr("pop_networkerror_title"), LocalizingManager.GetStr("pop_networkerror_msg"));
            yield break;
        }
        string message = result.GetValueOrDefault("message", "");
        // A reply without a result counts as a refusal too.
        if (result.GetValueOrDefault("result") != "success")
        {
            PopCommon.Create(LocalizingManager.GetStr("pop_verification_title"), ServerText.Plain(message), useClose: true);
            yield break;
        }
        Close();
        // Stored as well as passed on, because the pages of PopOrvantaLogin read it from here for
        // their later requests.
        OrvantaLoginData.GetInstance().ovVerificationToken = message;
        if (result.GetValueOrDefault("action") == P_ORVANTA_ACCOUNT.JOIN_ORVANTA_ACCOUNT) OrvantaAccount.OrvantaLogin(OVLoginNtType.JoinAble, message);
        else OrvantaAccount.OrvantaChange(OVLoginNtType.IDs, message);
    }

    private sealed class Page : PopupForm
    {
        private readonly TextInput name, words;

        public Page()
            : base("Page", "pop_verification_title")
        {
            Tell(LocalizingManager.GetStr("pop_verification_guide"));
            name = Ask("input_name", "pop_verification_name", "pop_verification_name_hint", limit: 20, hidden: false);
            words = Ask("input_words", "pop_verification_words", "pop_verification_guide1", limit: 40);
            words.Submitted = _ => Submit();
            End(Choice("navy", "btn_cancel", "cancel", OnClickClose), Choice("gold", "btn_verify", "ok", Submit));
        }

        public Action<string>? OnSubmit { get; set; }

        /// <summary>
        /// The line break divides name from words in the single field that is sent.
        /// </summary>
        private void Submit() => OnSubmit?.Invoke($"{name.Text}\n{words.Text}");
    }
}
