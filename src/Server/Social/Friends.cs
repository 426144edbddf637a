/*
 * Settles, changes and reports the FriendBook of the player who calls. Signing in, entering the
 * lobby, listing and acting begin with Open, which first carries out what has fallen due, and end
 * with a write, in Tell or OnLobby, that keeps it. Search and the refresh of recommendations read
 * the book as it stands. A friendship between two players lies in both their books, and Change
 * brings the second into step. The server's people keep no book: their answers and return gifts
 * are times noted in the player's own.
 */
namespace Server;

/// <summary>Who knows whom: friend requests and their answers, gifts between friends, search and recommendations.</summary>
internal sealed class Friends(ServerContext context) : IServerPart
{
    private const string Friend = "FRIEND", Sent = "SENTREQ", Received = "RCVDREQ";
    private const string AllFriends = "ALL_FRIENDS", Gift = "CHIP:1000000";
    private const int MostFriends = 100, RequestsADay = 20, MostFound = 30, Recommended = 8, MostCallers = 3;
    private const int Minute = 60, Hour = 3_600, Day = 86_400;
    /// <summary>
    /// Each of these serves twice, as the exclusive upper end of a random delay and as the limit
    /// handed to Calendar.Left when that time is checked, so both uses must share one number.
    /// </summary>
    private const int LongestAnswer = 4 * Minute, LongestReturn = 3 * Hour, LongestCallerPause = 10 * Hour;
    private const int RecommendPause = 5_000;

    private readonly Random chance = context.Chance("friends");

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_FRIEND_INFO, ToC_FRIEND_INFO>(List);
        handlers.Add<ToS_FRIEND_ACTION, ToC_FRIEND_ACTION>((call, request) => Act(call, request.action ?? "", request.targetId ?? ""));
        handlers.Add<ToS_REQUEST_FRIEND_IN_GAME, ToC_FRIEND_ACTION>((call, request) =>
            Act(call, P_SOCIAL_ACT.REQUEST, request.targetId ?? ""));
        handlers.Add<ToS_FRIEND_SEARCH, ToC_FRIEND_SEARCH>(Search);
        handlers.Add<ToS_RECOMMENDED_FRIENDS, ToC_RECOMMENDED_FRIENDS>(Recommend);
    }

    public void OnInit(WebCall call, ToC_INIT reply)
    {
        var book = Open(call);
        reply.friendData = Tell(call, book);
    }

    public void OnLobby(WebCall call, ToC_LOBBY reply)
    {
        var book = Open(call);
        // Open only changes the book in memory, and without Tell it has to be written here.
        // HasNews stays set until List clears it.
        call.Write(FriendBook.Name, book);
        reply.C_PlayerData!["FRIEND"] = book.HasNews ? "NEW:Y" : "NEW:N";
    }

    private ToC_FRIEND_INFO List(WebCall call, ToS_FRIEND_INFO request)
    {
        var book = Open(call);
        book.HasNews = false;
        // All is true for an empty list too, so a book without recommendations gets some. This
        // must come before Tell, which writes the new picks.
        if (book.Recommended.All(book.Status.ContainsKey))
            Recommend(book);
        var reply = new ToC_FRIEND_INFO
        {
            updatedFriendData = Tell(call, book),
            friendGift = Gift,
            todayLeftRequestCount = book.RequestsLeft(RequestsADay, Today),
            C_PlayerData = new() { ["FRIEND"] = "NEW:N" },
        };
        // Comes after Tell on purpose of order: one who has just left the book may still be
        // recommended, and his null record is then replaced by a real one.
        foreach (var (id, stranger) in Recommendations(call, book))
            reply.updatedFriendData[id] = stranger;
        return reply;
    }

    private ToC_FRIEND_ACTION Act(WebCall call, string action, string target)
    {
        var book = Open(call);
        var status = book.Status.GetValueOrDefault(target);
        string? done = null;
        // The cases for requests and friendships also demand the status they start from, so a
        // button pressed on an old list changes nothing: CANCEL after the other side said yes
        // finds FRIEND, not SENTREQ, and ends in the default.
        switch (action)
        {
            case P_SOCIAL_ACT.REQUEST when status is null:
                Ask(call, book, target);
                done = "친구 요청을 보냈습니다.";
                break;
            // Who asks the one who has asked him says yes.
            case P_SOCIAL_ACT.REQUEST or P_SOCIAL_ACT.ACCEPT when status is Received:
                // The one to be accepted is still RCVDREQ and not counted: 99 friends and sent
                // requests leave room for him, 100 do not.
                DemandRoom(book);
                book.Status[target] = Friend;
                // The other player's room needs no check, as his SENTREQ has held a place since he
                // asked.
                Change(call, target, other =>
                {
                    other.Status[call.Player] = Friend;
                    other.HasNews = true;
                });
                break;
            case P_SOCIAL_ACT.REFUSE when status is Received:
            case P_SOCIAL_ACT.CANCEL when status is Sent:
            case P_SOCIAL_ACT.DELETE when status is Friend:
                // Forget leaves Gifts alone, so one who is deleted and befriended again still
                // waits out his pause. Requests does not go down either: a cancelled request has
                // used up one of the day's 20.
                book.Forget(target);
                Change(call, target, other => other.Forget(call.Player));
                break;
            case P_SOCIAL_ACT.SENDGIFT:
                foreach (var friend in book.Friends.Where(friend =>
                    (target == AllFriends || friend == target) && book.GiftWait(friend, context.Now) == 0).ToList())
                    GiveGift(call, book, friend);
                done = "선물을 보냈습니다.";
                break;
            default:
                throw new WebError("이미 처리된 요청입니다. 친구 목록을 다시 확인해 주세요.");
        }
        var reply = new ToC_FRIEND_ACTION
        {
            action = action,
            targetId = target,
            updatedFriendData = Tell(call, book),
            todayLeftRequestCount = book.RequestsLeft(RequestsADay, Today),
            C_PopupList = done == null ? null : [new() { type = Consts.POPUP_TOAST_TOP, text = done }],
        };
        return reply;
    }

    private void Ask(WebCall call, FriendBook book, string target)
    {
        // Describe doubles as the test for existence: it gives null for an id that is neither one
        // of the server's people nor a player with a nickname. The checks all precede the first
        // change, so a refused request does not count.
        if (target == call.Player || Describe(call.Ledger, target, Sent) is null)
            throw new WebError("존재하지 않는 회원입니다.");
        if (book.RequestsLeft(RequestsADay, Today) == 0)
            throw new WebError("오늘 보내실 수 있는 친구 요청을 모두 보내셨습니다.");
        DemandRoom(book);
        if (call.Ledger.Read<FriendBook>(target, FriendBook.Name).Status.Values.Count(status => status == Received) >= MostFriends)
            throw new WebError("상대방이 받은 친구 요청이 너무 많습니다.\n나중에 다시 시도해 주세요.");
        // Relies on Open having set the count to 0 on a new day. The twentieth request leaves 0,
        // and the next one throws.
        book.Requests++;
        book.Status[target] = Sent;
        // One of the server's people only gets a time, 15 to 239 seconds ahead, which Open turns
        // into his answer once it has come.
        if (context.Neighbours.Find(target) != null)
            book.Answers[target] = context.Now + chance.Next(15, LongestAnswer);
        else
            Change(call, target, other =>
            {
                other.Status[call.Player] = Received;
                other.HasNews = true;
            });
    }

    // A request that was sent keeps its place: the other side may say yes at any time.
    private static void DemandRoom(FriendBook book)
    {
        if (book.Status.Values.Count(status => status != Received) >= MostFriends)
            throw new WebError($"친구는 보낸 요청을 포함해 {MostFriends}명까지 등록하실 수 있습니다.");
    }

    private void GiveGift(WebCall call, FriendBook book, string friend)
    {
        book.Gifts[friend] = context.Now + FriendBook.GiftPause;
        // One of the server's people gets no mail, but a time 60 to 10,799 seconds ahead at which
        // Open sends his gift in return. TryAdd keeps a time already set, so another gift does not
        // put it off.
        if (context.Neighbours.Find(friend) != null)
            book.Returns.TryAdd(friend, context.Now + chance.Next(Minute, LongestReturn));
        else
            SendGift(call.Ledger, friend, call.Player, call.Read<Profile>("profile").Nickname);
    }

    private void SendGift(Ledger ledger, string to, string from, string nickname) =>
        Mailbox.Send(ledger, to, new() { Sender = from, Text = $"{nickname}님이 보낸 선물", Reward = Gift, Until = context.Now + 7 * Day });

    private ToC_FRIEND_SEARCH Search(WebCall call, ToS_FRIEND_SEARCH request)
    {
        var book = call.Read<FriendBook>(FriendBook.Name);
        var wanted = request.searchNick?.Trim() ?? "";
        // Whoever has a status, even an open request, is left out. Shorter names come nearer to
        // what was typed and go first; OrderBy is stable, so among equal lengths the server's
        // people stay ahead of players.
        var found = wanted == "" ? [] : context.Neighbours.All.Select(person => (person.Id, Name: person.Nickname))
            .Where(person => person.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase)).Concat(context.Nicknames.Find(wanted))
            .Where(person => person.Id != call.Player && !book.Status.ContainsKey(person.Id))
            .OrderBy(person => person.Name.Length).Take(MostFound).Select(person => person.Id);
        return new() { searchList = found.ToDictionary(id => id, id => Describe(call.Ledger, id, "SEARCH")!) };
    }

    private ToC_RECOMMENDED_FRIENDS Recommend(WebCall call, ToS_RECOMMENDED_FRIENDS request)
    {
        var book = call.Read<FriendBook>(FriendBook.Name);
        Recommend(book);
        call.Write(FriendBook.Name, book);
        return new() { recommendedList = Recommendations(call, book), refreshCoolTime = RecommendPause };
    }

    private void Recommend(FriendBook book) => book.Recommended = [.. Strangers(book).Take(Recommended).Select(person => person.Id)];

    /// <summary>
    /// Filters once more, because someone picked earlier may have become known since. The picks
    /// come from Strangers, so Describe finds them among the server's people.
    /// </summary>
    private Dictionary<string, P_FriendData> Recommendations(WebCall call, FriendBook book) =>
        book.Recommended.Where(id => !book.Status.ContainsKey(id)).ToDictionary(id => id, id => Describe(call.Ledger, id, "RECOMMEND")!);

    /// <summary>People whom the player does not know, in a new order; those who came by lately first.</summary>
    private IEnumerable<Neighbour> Strangers(FriendBook book)
    {
        var strangers = context.Neighbours.All.Where(person => !book.Status.ContainsKey(person.Id)).ToArray();
        chance.Shuffle(strangers);
        // False sorts before true, so those away for a day or less lead. The sort is stable and
        // keeps the shuffled order within both groups.
        return strangers.OrderBy(person => person.Away(context.Now) > Day);
    }

    /// <summary>
    /// Opens a player's book and lets happen what the server's people have done
    /// since: they answer requests, return gifts and ask the player themselves.
    /// </summary>
    private FriendBook Open(WebCall call)
    {
        var book = call.Read<FriendBook>(FriendBook.Name);
        var now = context.Now;
        book.Seen = now;
        if (Calendar.IsNewDay(book.Day, Today))
        {
            book.Day = Calendar.Name(Today);
            book.Requests = 0;
        }
        // No check for room is needed, since SENTREQ already holds a place. After a refusal Told
        // still has the id, and so Tell can send the client a null record for it.
        foreach (var id in Due(book.Answers, now, LongestAnswer))
        {
            // Few refuse; who does just never appears in the list.
            if (chance.Next(10) == 0) book.Forget(id);
            else book.Status[id] = Friend;
            book.HasNews = true;
        }
        foreach (var id in Due(book.Returns, now, LongestReturn))
            SendGift(call.Ledger, call.Player, id, context.Neighbours.Find(id)?.Nickname ?? "");
        // One opening brings at most one caller, however long the player was away, and none while
        // three requests wait. The next time is set even if nobody asked, from 3 to just under 10
        // hours ahead.
        if (Calendar.Left(book.NextCaller, now, LongestCallerPause) == 0)
        {
            if (book.Status.Values.Count(status => status == Received) < MostCallers && Strangers(book).FirstOrDefault() is { } caller)
            {
                book.Status[caller.Id] = Received;
                book.HasNews = true;
            }
            book.NextCaller = now + chance.Next(3 * Hour, LongestCallerPause);
        }
        return book;
    }

    private static List<string> Due(Dictionary<string, long> times, long now, long longest)
    {
        // ToList fixes the ids first, as the lazy query would find nothing if it ran after the
        // removal. Removal lets each event happen once, provided the caller writes the book.
        var due = times.Where(entry => Calendar.Left(entry.Value, now, longest) == 0).Select(entry => entry.Key).ToList();
        due.ForEach(id => times.Remove(id));
        return due;
    }

    /// <summary>Changes the book of another player; the server's people keep none.</summary>
    private void Change(WebCall call, string player, Action<FriendBook> change)
    {
        // The other book does not go through Open, so whatever is due in it waits until its owner
        // comes.
        if (context.Neighbours.Find(player) != null) return;
        var book = call.Ledger.Read<FriendBook>(player, FriendBook.Name);
        change(book);
        call.Ledger.Write(player, FriendBook.Name, book);
    }

    /// <summary>
    /// The records of all whom the player knows; those whom his client still lists although he does not know them any more have none.
    /// </summary>
    private Dictionary<string, P_FriendData> Tell(WebCall call, FriendBook book)
    {
        // Must be taken before Told is replaced. With A and B in Told and B and C in Status, the
        // reply holds records for B and C and null for A, and Told becomes B and C.
        var gone = book.Told.Except(book.Status.Keys).ToList();
        book.Told = [.. book.Status.Keys];
        call.Write(FriendBook.Name, book);
        var records = book.Status.ToDictionary(entry => entry.Key, entry =>
            Describe(call.Ledger, entry.Key, entry.Value, book.GiftWait(entry.Key, context.Now))!);
        gone.ForEach(id => records[id] = null!);
        return records;
    }

    private P_FriendData? Describe(Ledger ledger, string id, string status, long giftWait = 0)
    {
        if (context.Neighbours.Find(id) is { } person)
        {
            return new()
            {
                level = person.Level,
                avatar = person.Avatar,
                nickname = person.Nickname,
                costume = person.Costume,
                membership = person.Membership,
                chip = person.Chip,
                active = person.Away(context.Now),
                status = status,
                msgLeftSec = giftWait,
            };
        }
        var profile = ledger.Read<Profile>(id, "profile");
        if (profile.Nickname == "") return null;
        // For a player, active is the seconds since Seen plus 1, so one seen this very second
        // gives 1, as with Neighbour.Away; 0 is left for a book without a visit.
        return new()
        {
            level = Level.Of(ledger[id, Asset.Experience]),
            avatar = profile.Avatar,
            nickname = profile.Nickname,
            costume = profile.Costume,
            membership = profile.Membership,
            chip = ledger[id, Asset.Chip] + ledger[id, Asset.ChipSafe],
            active = ledger.Read<FriendBook>(id, FriendBook.Name).Seen is > 0 and var seen ? context.Now - seen + 1 : 0,
            status = status,
            msgLeftSec = giftWait,
        };
    }

    private DateTimeOffset Today => Calendar.Today(context);
}
