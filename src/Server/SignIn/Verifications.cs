namespace Server;

/// <summary>
/// The check of who a player is. A step that needs it is refused with the addresses of two pages; they are a ticket for that one step,
/// and passing leaves a proof that the step uses up.
/// </summary>
internal sealed class Verifications(ServerContext context) : IServerPart
{
    private const int MostMistakes = 8;

    private static readonly TimeSpan life = TimeSpan.FromMinutes(30);

    private readonly Expiring<Ticket> tickets = new(context.Time, life);
    private readonly Expiring<Proof> proofs = new(context.Time, life);
    private readonly UserQuota strangers = new(context.Time, context.Options.NewPlayersAMinute);

    /// <summary>Without it nobody can tell where a player's ticket lies.</summary>
    private readonly string secret = SecretStore.NewSecret();

    /// <summary>A passed check.</summary>
    /// <param name="Person">The key of who passed it.</param>
    public sealed record Proof(string Person)
    {
        /// <summary>The request that has used it; only that one may come again, for its answer may have been lost.</summary>
        public string? UsedBy;
    }

    private sealed record Ticket(string Action, string Player)
    {
        public int Mistakes;

        /// <summary>The recovery code that the page shows, until the player says that he has kept it.</summary>
        public string? NewCode;

        /// <summary>How the check ended. Who opens the page again is told again, for that answer may have been lost.</summary>
        public RouteAnswer? Result;
    }

    public static Verifications Of(ServerContext context) => context.Parts.OfType<Verifications>().Single();

    public void AddHandlers(WebHandlers handlers) => handlers.AddRoute("verification", Answer);

    /// <summary>
    /// The refusal that sends a player to the check. However often he asks, he has one ticket for each step: until it is decided, its page
    /// goes on where he left it.
    /// </summary>
    /// <param name="text">Says why; without one, who cancels is signed out.</param>
    public WebError Demand(string action, string player, string text = "")
    {
        var key = SecretStore.KeyOf(secret, $"{action}/{player}");
        tickets.Put(key, tickets.Find(key) is { Result: null } begun ? begun : new(action, player));
        return Refusal(key, text);
    }

    /// <summary>The same for the steps of the own account, for which nobody is a player yet.</summary>
    public WebError Demand(string action, Caller caller) => strangers.Take(caller, SecretStore.NewSecret())
        ? Refusal(tickets.Add(new(action, "")), "")
        // Each ticket can make a person, and anybody may ask for one.
        : new WebError("지금은 인증하시는 분이 많습니다.\n잠시 후 다시 시도해 주세요.");

    private WebError Refusal(string ticket, string text)
    {
        var pages = $"{context.Address}verification/{ticket}/";
        var error = new WebError(text, Consts.POPUP_VERIFYADULT);
        error.Popup.options = new() { [VerificationAction.PHONE] = pages + "phone", [VerificationAction.CARD] = pages + "card" };
        return error;
    }

    /// <param name="holder">The player, or the token that the page gave to a stranger.</param>
    public Proof? Find(string action, string holder) => proofs.Find($"{action}/{holder}");

    /// <summary>Uses a player's proof up; false when he has none.</summary>
    public bool Use(string action, string player) => proofs.Take($"{action}/{player}") is not null;

    private RouteAnswer Answer(RouteCall call)
    {
        if (call.Path is not [var key, var way] || !VerificationPages.Has(way))
            return RouteAnswer.NotFound;
        if (tickets.Find(key) is not { } ticket)
            return call.Method == "GET" ? VerificationPages.Expired : Result("fail", "", VerificationPages.ExpiredText);
        lock (ticket)
            return call.Method == "GET" ? Open(ticket, way, call) : Judge(ticket, way, call);
    }

    private static RouteAnswer Open(Ticket ticket, string way, RouteCall call) =>
        ticket.Result ?? (ticket.NewCode is { } code ? VerificationPages.Code(code) : VerificationPages.Questions(way, ticket.Action, call));

    private RouteAnswer Judge(Ticket ticket, string way, RouteCall form)
    {
        if (ticket.Result is not null)
            return Result("fail", "", VerificationPages.ExpiredText);
        // Only the page with the code sends it back: whoever fills in the questions again has not seen it.
        if (ticket.NewCode is { } code)
            return form["code"] == code ? Pass(ticket, Person.KeyOf(code)) : VerificationPages.Code(code);
        RouteAnswer Again(string mistake) => ++ticket.Mistakes < MostMistakes
            ? VerificationPages.Questions(way, ticket.Action, form, mistake)
            : Fail(ticket, "입력하신 정보를 확인할 수 없습니다.\n처음부터 다시 인증해 주세요.");

        var today = DateOnly.FromDateTime(context.Time.GetLocalNow().DateTime);
        if (VerificationPages.Mistake(way, form, today) is { } mistake)
            return Again(mistake);
        if (!VerificationPages.IsAdult(form, today))
            return Fail(ticket, "만 19세 이상의 성인만 이용하실 수 있습니다.");

        var own = ticket.Player == "" ? "" : Identity.Of(context, ticket.Player).Person;
        if (!VerificationPages.NeedsCode(ticket.Action) && (own != "" || form["code"].Trim() == ""))
            return own != "" ? Pass(ticket, own) : VerificationPages.Code(ticket.NewCode = Person.NewCode());
        var claimed = Person.KeyOf(form["code"]);
        var person = context.Accounts.Commit(ledger => Person.Read(ledger, claimed));
        if (ticket.Player == "" ? !person.Known : claimed != own)
            return Again(form["code"].Trim() == "" ? "복구 코드를 입력해 주세요." : "복구 코드가 맞지 않습니다.");
        return ticket.Action == VerificationAction.JOIN_ORVANTA_ACCOUNT && person.Ids.Count >= Person.MostIds
            ? Fail(ticket, OwnAccounts.TooManyIds)
            : Pass(ticket, claimed);
    }

    private RouteAnswer Pass(Ticket ticket, string person)
    {
        if (ticket.NewCode is not null && !context.Accounts.Commit(ledger => Enrol(ledger, ticket.Player, person)))
            return Fail(ticket, VerificationPages.ExpiredText);
        var holder = ticket.Player == "" ? SecretStore.NewSecret() : ticket.Player;
        proofs.Put($"{ticket.Action}/{holder}", new(person));
        return ticket.Result = Result(VerificationAction.Success, ticket.Action, ticket.Player == "" ? holder : "인증 성공");
    }

    // An older ticket must not give a second code to a player who has got one since, or is no more.
    private static bool Enrol(Ledger ledger, string player, string person)
    {
        if (player != "")
        {
            var identity = ledger.Read<Identity>(player, Identity.Name);
            if (identity.Person != "" || ledger.Read<Profile>(player, "profile").Nickname == "")
                return false;
            identity.Person = person;
            ledger.Write(player, Identity.Name, identity);
        }
        Person.Change(ledger, person, known => known.Known = true);
        return true;
    }

    private static RouteAnswer Fail(Ticket ticket, string message) => ticket.Result = Result("fail", ticket.Action, message);

    private static RouteAnswer Result(string result, string action, string message) =>
        RouteAnswer.Json(new { type = VerificationAction.Type, result, action, message });
}
