using System.Net;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>
/// Writes the server's pages. The game draws headings, paragraphs, tables and forms of them by itself; browsers need the style.
/// </summary>
internal static partial class Html
{
    /// <summary>A page holds what is its own: the frame around it is the same for all.</summary>
    public static string Page(string body) => $$"""
        <!doctype html>
        <html lang="ko">
        <meta charset="utf-8">
        <meta name="viewport" content="width=device-width, initial-scale=1">
        <meta name="referrer" content="same-origin">
        <title>{{Heading().Match(body).Groups[1].Value}}</title>
        <style>
          body { margin: 0; background: #0e1142; color: #b9c6ff; font: 17px/1.6 Pretendard, "Noto Sans KR", sans-serif; }
          main { max-width: 720px; margin: 0 auto; padding: 32px 24px 64px; }
          h1, h2, b { color: #fff; } h1 { font-size: 26px; } h2 { font-size: 19px; margin-top: 2em; }
          .note { font-size: 14px; color: #93a0dc; } .error { color: #ffb3c6; }
          table { border-collapse: collapse; width: 100%; } td + td, th + th { text-align: right; }
          th, td { padding: 8px 12px; border-bottom: 1px solid #20298a; text-align: left; }
          label, input { display: block; margin: 8px 0; color: #fff; }
          input, pre { padding: 12px 16px; border: 0; border-radius: 13px; background: #05051c; color: #fff; font: inherit; }
          button { padding: 12px 48px; border: 0; border-radius: 16px; background: #ffc93a; color: #4a1d00; font: inherit; }
        </style>
        <main>
        {{body}}
        </main>
        </html>
        """;

    public static string Text(string text) => WebUtility.HtmlEncode(text);

    /// <summary>A form that is sent to the address of its page.</summary>
    public static string Form(string button, params IEnumerable<string> fields) =>
        $"""<form method="post">{string.Concat(fields)}<button>{button}</button></form>""";

    public static string Field(string name, string caption, string hint, int limit, string type = "text", string value = "") =>
        $"""<label>{caption}<input name="{name}" type="{type}" placeholder="{hint}" maxlength="{limit}" value="{Text(value)}"></label>""";

    public static string Hidden(string name, string value) => $"""<input type="hidden" name="{Text(name)}" value="{Text(value)}">""";

    [GeneratedRegex("<h1>(.*?)</h1>")]
    private static partial Regex Heading();
}
