namespace Server;

/// <summary>Says where the code behind a message's button leads.</summary>
internal sealed class Links(ServerContext context) : IServerPart
{
    private static readonly Dictionary<string, string> pages = new() { ["TERMS"] = "terms", ["SUPPORT"] = "support" };

    /// <summary>A refusal with a second button that leads to a page which explains it.</summary>
    public static WebError Refusal(string text, string label, string code)
    {
        var error = new WebError(text, button: $"{label}=COLLABOLINK&확인=CLOSE");
        error.Popup.link = code;
        return error;
    }

    public void AddHandlers(WebHandlers handlers) => handlers.Add<ToS_COLLABOLINK, ToC_COLLABOLINK>((_, request) =>
        pages.TryGetValue(request.code ?? "", out var page)
            ? new() { method = "WEBPAGE", linkUrl = $"{context.Address}pages/{page}" }
            : throw new WebError("연결할 수 없는 페이지입니다."));
}
