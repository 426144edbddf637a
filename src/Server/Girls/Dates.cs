namespace Server;

/// <summary>Dates with the girls: who reaches a step's goal gets its costume and its chips, once.</summary>
internal sealed class Dates(ServerContext context) : IServerPart
{
    /// <summary>The step that everybody has from the beginning.</summary>
    private const string First = "A";

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_DATING_REWARD, ToC_DATING_REWARD>(Pay);
        handlers.Add<ToS_COMPLETE_DATING, ToC_COMPLETE_DATING>(Buy);
    }

    public void OnLobby(WebCall call, ToC_LOBBY reply) => reply.C_DatingData = DateBook.Read(call).Progress(context, call);

    /// <summary>A new girl begins with her first date, and coins count for a goal as soon as they come.</summary>
    public void OnReply(WebCall call, ToC_PACKETBASE reply)
    {
        if (call.ItemsChanged || DateBook.HasMoreCoinsThanEver(call))
            reply.C_DatingData ??= DateBook.Read(call).Progress(context, call);
    }

    private ToC_DATING_REWARD Pay(WebCall call, ToS_DATING_REWARD request)
    {
        var (book, date, progress) = Find(call, request.datingId);
        if (progress.prog < date.GOAL)
            throw new WebError("아직 목표를 달성하지 못했습니다.");
        book.Received.Add(date.ID);
        Reward.Give(call, $"CHIP:{date.CHIP},COSTUME:{date.COSTUME}", $"date {date.ID}");
        var reply = new ToC_DATING_REWARD { datingId = date.ID, C_DatingData = book.Progress(context, call) };
        Deeds.Note(context, call, "DATING");
        return reply;
    }

    private ToC_COMPLETE_DATING Buy(WebCall call, ToS_COMPLETE_DATING request)
    {
        var (book, date, progress) = Find(call, request.datingId);
        if (progress.prog >= date.GOAL || string.IsNullOrEmpty(date.COMPLETEPRICE))
            throw new WebError("이미 달성한 목표입니다.");
        Price.Pay(call, date.COMPLETEPRICE, $"date {date.ID}");
        book.Bought.Add(date.ID);
        return new() { datingId = date.ID, price = request.price, C_DatingData = book.Progress(context, call) };
    }

    /// <summary>A step that is still to be rewarded.</summary>
    private (DateBook Book, TableRowDating Date, P_Dating Progress) Find(WebCall call, string? id)
    {
        var book = DateBook.Read(call);
        if (context.Tables.Dates.FirstOrDefault(row => row.ID == id && row.TYPE != First) is not { } date
            || !book.Progress(context, call).TryGetValue(date.ID, out var progress))
            throw new WebError("진행 중인 데이트가 아닙니다.");
        if (progress.rcvd == 1 || call.Read<Profile>("profile").Costumes.Contains(date.COSTUME!))
            throw new WebError("이미 받은 보상입니다.");
        return (book, date, progress);
    }
}
