/*
 * Builds the HTML pages of the identity check and judges the typed fields, keeping no state of its
 * own. Verifications asks Has before anything else, shows Questions on a GET, and on a post calls
 * Mistake and then IsAdult. A mistake leads back to Questions with the same form, so good fields
 * stay filled in. The recovery code is only asked for here; Verifications compares it.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>The pages of the check by phone and by card, and what their fields may hold.</summary>
internal static class VerificationPages
{
    public const string ExpiredText = "인증 시간이 지났습니다. 다시 인증해 주세요.";

    /// <summary>
    /// The texts of the question page and of the refusal in Verifications spell this age out, so
    /// they must change with it.
    /// </summary>
    private const int AdultAge = 19;

    private sealed record Way(string Title, string Caption, string Hint, int Digits, string Pattern);

    /// <summary>
    /// The pattern decides what is accepted: 01 and 8 or 9 more digits make a phone number of 10 or
    /// 11. Unlike $, \z also refuses a trailing line break.
    /// </summary>
    private static readonly Dictionary<string, Way> ways = new()
    {
        ["phone"] = new("휴대폰 인증", "휴대폰 번호", "숫자만 입력 (예: 01012345678)", 11, @"^01[0-9]{8,9}\z"),
        ["card"] = new("카드 인증", "카드 끝 4자리", "카드 번호의 마지막 네 자리", 4, @"^[0-9]{4}\z"),
    };

    public static RouteAnswer Expired => RouteAnswer.Page($"<h1>본인 인증</h1><p>{ExpiredText}</p>");

    /// <summary>
    /// Questions and Mistake index the table directly and would throw for an unknown way.
    /// </summary>
    public static bool Has(string way) => ways.ContainsKey(way);

    /// <summary>Whoever may replace a password must be the same person as before.</summary>
    public static bool NeedsCode(string action) =>
        action is VerificationAction.RESET_SECOND_PASSWORD or VerificationAction.RESET_ORVANTA_ACCOUNT;

    /// <param name="form">What was typed before; it need not be typed again.</param>
    public static RouteAnswer Questions(string way, string action, RouteCall form, string? mistake = null)
    {
        var (title, caption, hint, digits, _) = ways[way];
        List<string> fields =
        [
            Html.Field("name", "이름", "이름을 입력해 주세요", 20, value: form["name"]),
            Html.Field("birth", "생년월일", "8자리 (예: 19900315)", 8, "tel", form["birth"]),
            Html.Field("number", caption, hint, digits, "tel", form["number"]),
        ];
        if (NeedsCode(action) || action == VerificationAction.JOIN_ORVANTA_ACCOUNT)
            fields.Add(Html.Field("code", "복구 코드", NeedsCode(action) ? "처음 인증하실 때 받으신 코드" : "처음이시면 비워 두세요",
                Person.WrittenLength));
        return RouteAnswer.Page($"""
            <h1>{title}</h1>
            {(mistake is null ? "<p>만 19세 이상의 성인인지 확인합니다.</p>" : $"<p class=\"error\">{mistake}</p>")}
            {Html.Form("인증하기", fields)}
            <p class="note">입력하신 내용은 저장되지 않으며, 이 컴퓨터 밖으로 나가지 않습니다.</p>
            """);
    }

    public static RouteAnswer Code(string code) => RouteAnswer.Page($"""
        <h1>복구 코드</h1>
        <p>인증되었습니다. 비밀번호를 잊으셨을 때 <b>이 코드가 꼭 필요합니다.</b></p>
        <pre>{code}</pre>
        <p class="note">다시 보여 드릴 수 없으니 안전한 곳에 적어 두세요.</p>
        {Html.Form("적어 두었습니다", Html.Hidden("code", code))}
        """);

    /// <summary>
    /// What is wrong with a form, or nothing. The wrong field is emptied, and so gets the keyboard when it is asked again.
    /// </summary>
    public static string? Mistake(string way, RouteCall form, DateOnly today)
    {
        (string Field, bool Good, string Text)[] checks =
        [
            ("name", form["name"].Trim() != "", "이름을 입력해 주세요."),
            ("birth", Birth(form) is { Year: >= 1900 } birth && birth <= today, "생년월일 8자리를 확인해 주세요."),
            ("number", Regex.IsMatch(form["number"], ways[way].Pattern), $"{ways[way].Caption}를 확인해 주세요."),
        ];
        // Only the first failing check is reported, in the order of the array.
        foreach (var (field, _, text) in checks.Where(check => !check.Good))
        {
            form.Fields.Remove(field);
            return text;
        }
        return null;
    }

    /// <summary>
    /// The birthday itself counts: 20000315 passes from 2019-03-15 on. An unreadable date compares
    /// as false. Mistake must run first, since AddYears throws for a year near 9999.
    /// </summary>
    public static bool IsAdult(RouteCall form, DateOnly today) => Birth(form)?.AddYears(AdultAge) <= today;

    private static DateOnly? Birth(RouteCall form) =>
        DateOnly.TryParseExact(form["birth"], "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null;
}
