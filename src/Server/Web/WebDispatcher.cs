using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Answers one request after the other: who asks, was it asked before, which function answers, what is stored.</summary>
internal sealed class WebDispatcher(ServerContext context, WebHandlers handlers)
{
    /// <summary>The answer to a request: the reply's class name, "|" and its fields. Errors are answers too.</summary>
    /// <exception cref="BadHttpRequestException">The body cannot be read.</exception>
    /// <exception cref="OperationCanceledException">The caller has hung up.</exception>
    public async Task<string> Answer(string name, string session, ReadOnlyMemory<byte> body, Caller caller)
    {
        try
        {
            var handler = handlers.Find(name);
            if (handler.AnswerStranger is { } answerStranger)
                return WebCodec.WriteReply(await answerStranger(caller, Read(body.Span, handler.Request)));
            var request = (ToS_PACKETBASE)Read(body.Span, handler.Request ?? typeof(UnknownRequest));
            var player = context.Sessions.Check(session, request.accessToken);
            if (handler.Answer is null)
                throw new WebError("처리할 수 없는 요청입니다.");
            var answer = await handler.Answer(player, request, caller);
            return await context.Requests.Run(caller, () => context.Accounts.Commit(ledger =>
            {
                // Another device may have signed in while the answer was prepared.
                context.Sessions.Check(session, request.accessToken);
                return AnswerPlayer(name, request, answer, player, ledger);
            }));
        }
        catch (WebError error)
        {
            return WebCodec.WriteReply(new ToC_ERROR { errorPopup = error.Popup });
        }
        catch (ShortBalanceException error)
        {
            context.Log.Write($"{name}: {error.Message}");
            return WebCodec.WriteReply(new ToC_ERROR { errorPopup = new WebError("보유하신 재화가 부족합니다.").Popup });
        }
        catch (Exception error) when (error is not (BadHttpRequestException or OperationCanceledException))
        {
            context.Log.Write($"{name}: {error}");
            return WebCodec.WriteReply(new ToC_ERROR { errorPopup = new WebError("일시적인 오류가 발생했습니다. 잠시 후 다시 시도해 주세요.").Popup });
        }
    }

    private string AnswerPlayer(string name, ToS_PACKETBASE request, Func<WebCall, ToC_PACKETBASE> answer, string player, Ledger ledger)
    {
        // The first request of a session counts from one again, unless it is itself a repeated one.
        if (request is ToS_INIT)
            ledger.RestartReplies(player, name);
        if (ledger.Reply(player, name, request.seq) is { } before)
            return before;
        var call = new WebCall(player, ledger);
        foreach (var part in context.Parts)
            part.OnRequest(call, request);
        var reply = answer(call);
        foreach (var part in context.Parts)
            part.OnReply(call, reply);
        // Another plan brings other limits.
        if (ledger.Changed(player) is var changed && (changed.Count > 0 || call.ItemsChanged))
            foreach (var (key, text) in PlayerState.Wallet(ledger, player, call.ItemsChanged ? null : changed))
                (reply.C_PlayerData ??= [])[key] = text;
        var line = WebCodec.WriteReply(reply);
        ledger.KeepReply(player, name, request.seq, line);
        return line;
    }

    private static object Read(ReadOnlySpan<byte> body, Type type)
    {
        try
        {
            return JsonSerializer.Deserialize(body, type, WebCodec.Json) ?? throw new JsonException();
        }
        catch (JsonException)
        {
            throw new BadHttpRequestException($"The body is no {type.Name}.");
        }
    }

    /// <summary>A request that nobody answers yet: its sender is checked all the same.</summary>
    private sealed class UnknownRequest : ToS_PACKETBASE;
}
