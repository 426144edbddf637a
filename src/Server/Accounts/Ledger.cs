using System.Text.Encodings.Web;
using System.Text.Json;

namespace Server;

/// <summary>The open books: what can be read and written inside one commit of <see cref="Accounts"/>.</summary>
public sealed class Ledger
{
    /// <summary>So many thousandths of every bet in coins go to the passbook.</summary>
    public const long RakebackShare = 5;

    /// <summary>Rounds that paid at least so many times their bet have an index of their own.</summary>
    private const long Great = 10;

    private static readonly JsonSerializerOptions json = new()
    {
        IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };
    private static readonly string[] names = Enum.GetNames<Asset>();

    private readonly Database database;
    private readonly TimeProvider time;
    private readonly HashSet<(string Player, Asset Asset)> changed = [];
    private readonly HashSet<(string Player, string Name)> written = [];
    private readonly List<Action> afterwards = [];

    internal Ledger(Database database, TimeProvider time)
    {
        this.database = database;
        this.time = time;
    }

    /// <summary>The server's local time.</summary>
    public DateTimeOffset Now => time.GetLocalNow();

    /// <summary>What a player holds.</summary>
    public long this[string player, Asset asset] =>
        (long?)database.Value("SELECT amount FROM balance WHERE player = $1 AND asset = $2", player, names[(int)asset]) ?? 0;

    /// <summary>
    /// Gives (above 0) or takes (below 0), and notes why. Throws <see cref="ShortBalanceException"/> when there is not enough, and
    /// <see cref="WebError"/> when some of it is at stake.
    /// </summary>
    public void Change(string player, Asset asset, long amount, string reason) => Change(player, asset, amount, reason, hand: "");

    private void Change(string player, Asset asset, long amount, string reason, string hand)
    {
        if (amount == 0)
            return;
        // Whoever could put the rest elsewhere, be it into another hand, would see the showdown for less.
        if (amount < 0 && Staked(player, asset, besides: hand) > 0)
            throw StillPlaying;
        var balance = this[player, asset];
        var after = checked(balance + amount);
        if (after < 0)
            throw new ShortBalanceException(player, asset, balance, amount);
        database.Run("INSERT INTO balance VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET amount = excluded.amount",
            player, names[(int)asset], after);
        database.Run("INSERT INTO change (time, player, asset, amount, reason) VALUES ($1, $2, $3, $4, $5)",
            Milliseconds, player, names[(int)asset], amount, reason);
        changed.Add((player, asset));
    }

    /// <summary>
    /// Takes a bet out of the wallet and keeps it for a running hand. It comes back by itself when the server ends before the hand.
    /// Until the hand is settled or given up, nothing else can be done with what is left in the wallet.
    /// </summary>
    public void Stake(string hand, string player, Asset asset, long amount, string reason = "stake")
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        // Nothing would ever settle it.
        if (amount == 0)
            return;
        Change(player, asset, -amount, reason, hand);
        database.Run("INSERT INTO stake (hand, player, asset, amount) VALUES ($1, $2, $3, $4)"
            + " ON CONFLICT DO UPDATE SET amount = amount + excluded.amount", hand, player, names[(int)asset], amount);
    }

    /// <summary>A player gives up a hand: his stake stays in it, and he is free to go on elsewhere.</summary>
    public void GiveUp(string hand, string player) =>
        database.Run("UPDATE stake SET given_up = TRUE WHERE hand = $1 AND player = $2", hand, player);

    /// <summary>Whether a player has money in a hand that he can still win.</summary>
    public bool HasStake(string player) =>
        database.Value("SELECT 1 FROM stake WHERE player = $1 AND NOT given_up", player) is not null;

    /// <summary>What a player has in hands that he can still win.</summary>
    /// <param name="besides">A hand that does not count.</param>
    public long Staked(string player, Asset asset, string besides = "") => (long?)database.Value(
        "SELECT SUM(amount) FROM stake WHERE player = $1 AND asset = $2 AND hand <> $3 AND NOT given_up",
        player, names[(int)asset], besides) ?? 0;

    /// <summary>Ends a hand: its stakes are spent. Pay the winners with <see cref="Change"/> in the same commit.</summary>
    public void Settle(string hand) => database.Run("DELETE FROM stake WHERE hand = $1", hand);

    /// <summary>Adds a round that has been paid to the play log; the player gains experience by it, and by coins his rake-back.</summary>
    public void Log(Play play)
    {
        database.Run(
            "INSERT INTO play (time, player, game, place, asset, bet, win, outcome, hand, allin) VALUES ($1, $2, $3, $4, $5, $6, $7, $8, $9, $10)",
            Milliseconds, play.Player, play.Game, play.Place, names[(int)play.Asset],
            play.Bet, play.Win, play.Outcome, play.Hand, play.AllIn);
        // A spin takes three seconds, a hand of cards a minute.
        Change(play.Player, Asset.Experience, play.Game == "SLOTMACHINE" ? 1 : 10, "played");
        if (play.Asset == Asset.Coin)
            Change(play.Player, Asset.Rakeback, play.Raked * RakebackShare / 1000, "played");
        HoldingLimit.Count(this, play);
        LossLimits.Count(this, play);
    }

    /// <summary>Rounds of the play log, the latest first.</summary>
    public List<Play> Plays(PlayFilter filter) => database.Rows(
        row => new Play(row.GetString(1), row.GetString(2), row.GetString(3), Enum.Parse<Asset>(row.GetString(4)), row.GetInt64(5),
            row.GetInt64(6), row.GetString(7), row.GetString(8), row.GetBoolean(9))
        { Time = DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(0)) },
        "SELECT time, player, game, place, asset, bet, win, outcome, hand, allin FROM play WHERE time >= $1 AND win >= bet * $2"
            + (filter.Multiple >= Great ? $" AND win >= bet * {Great}" : "")
            + (filter.Player is null ? "" : " AND player = $4") + (filter.Game is null ? ""
            : " AND game = $5") + " ORDER BY id DESC LIMIT $3",
        filter.Since.ToUnixTimeMilliseconds(), filter.Multiple, filter.Count, filter.Player, filter.Game);

    /// <summary>Adds up a player's rounds by day and kind: those that ended at a time or later, and after a place in the log.</summary>
    public List<PlaySum> Sums(string player, DateTimeOffset since = default, long after = 0) => database.Rows(
        row => new PlaySum
        {
            Game = row.GetString(0), Asset = Enum.Parse<Asset>(row.GetString(1)), Outcome = row.GetString(2),
            Hand = row.GetString(3), AllIn = row.GetBoolean(4),
            Won = row.GetBoolean(5), Big = row.GetBoolean(6), Day = row.GetInt64(7), Count = row.GetInt64(8),
            Bet = row.GetInt64(9), Win = row.GetInt64(10),
            MostWin = row.GetInt64(11), MostGain = row.GetInt64(12), Last = row.GetInt64(13),
        },
        "SELECT game, asset, outcome, hand, allin, win > 0, win > 0 AND win >= bet * $4, (time + $5) / 86400000,"
            + " COUNT(*), SUM(bet), SUM(win), MAX(win), MAX(win - bet), MAX(id) FROM play"
            + (since == default ? " INDEXED BY play_by_player" : " INDEXED BY play_by_time")
            + " WHERE player = $1 AND id > $3 AND time >= $2 GROUP BY 1, 2, 3, 4, 5, 6, 7, 8",
        player, since.ToUnixTimeMilliseconds(), after, PlaySum.BigWin, (long)time.GetLocalNow().Offset.TotalMilliseconds);

    /// <summary>
    /// What a part of the server remembers of a player under a name of its own, such as "machine/zovo"; a new one when there is nothing.
    /// </summary>
    public T Read<T>(string player, string name) where T : new() =>
        database.Value("SELECT json FROM record WHERE player = $1 AND name = $2", player, name) is string text
            ? JsonSerializer.Deserialize<T>(text, json)! : new T();

    /// <summary>Remembers a plain record of a player under a name; null forgets it.</summary>
    public void Write<T>(string player, string name, T? record)
    {
        written.Add((player, name));
        if (record is null)
            database.Run("DELETE FROM record WHERE player = $1 AND name = $2", player, name);
        else
            database.Run("INSERT INTO record VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET json = excluded.json",
                player, name, JsonSerializer.Serialize(record, json));
    }

    /// <summary>All players for whom something is remembered under this name.</summary>
    public List<string> Players(string name) =>
        database.Rows(row => row.GetString(0), "SELECT player FROM record WHERE name = $1", name);

    /// <summary>Refuses while a hand runs that will be noted in a player's books, be it one that he has given up.</summary>
    public void DemandNoHand(string player)
    {
        if (database.Value("SELECT 1 FROM stake WHERE player = $1", player) is not null)
            throw StillPlaying;
    }

    /// <summary>Removes all that is known of a player.</summary>
    public void Forget(string player)
    {
        foreach (var table in new[] { "balance", "change", "stake", "play", "record", "reply" })
            database.Run($"DELETE FROM {table} WHERE player = $1", player);
    }

    /// <summary>
    /// The reply that this very request got before, or null. A request older
    /// than one already answered gets an error: its sender has gone on.
    /// </summary>
    internal string? Reply(string player, string request, int seq)
    {
        if (database.Value("SELECT text FROM reply WHERE player = $1 AND request = $2 AND seq = $3", player, request, seq) is string text)
            return text;
        if ((long?)database.Value("SELECT MAX(seq) FROM reply WHERE player = $1", player) > seq)
            throw new WebError("이미 처리된 요청입니다.");
        return null;
    }

    /// <summary>Keeps a reply for the case that it gets lost on its way.</summary>
    internal void KeepReply(string player, string request, int seq, string text) =>
        database.Run("INSERT INTO reply VALUES ($1, $2, $3, $4) ON CONFLICT DO UPDATE SET seq = excluded.seq, text = excluded.text",
            player, request, seq, text);

    /// <summary>Forgets a player's replies: the numbers of his requests start anew.</summary>
    internal void DropReplies(string player) => database.Run("DELETE FROM reply WHERE player = $1", player);

    /// <summary>Forgets a player's replies when there are any but those to this request.</summary>
    internal void RestartReplies(string player, string request) => database.Run(
        "DELETE FROM reply WHERE player = $1 AND EXISTS (SELECT 1 FROM reply WHERE player = $1 AND request <> $2)", player, request);

    /// <summary>What of a player's money changed in this commit so far.</summary>
    internal HashSet<Asset> Changed(string player) => [.. changed.Where(change => change.Player == player).Select(change => change.Asset)];

    /// <summary>Whether a record of a player was written in this commit so far.</summary>
    internal bool Wrote(string player, string name) => written.Contains((player, name));

    /// <summary>Changes what is kept in memory, once all that belongs to it is written.</summary>
    internal void Afterwards(Action change) => afterwards.Add(change);

    internal void Begin()
    {
        changed.Clear();
        written.Clear();
        afterwards.Clear();
    }

    internal void End() => afterwards.ForEach(change => change());

    private static WebError StillPlaying => new("진행 중인 게임이 끝난 후 이용하실 수 있습니다.");

    private long Milliseconds => time.GetUtcNow().ToUnixTimeMilliseconds();

    internal void ReturnStakes()
    {
        var stakes = database.Rows(row => (Player: row.GetString(0), Asset: Enum.Parse<Asset>(row.GetString(1)), Amount: row.GetInt64(2)),
            "SELECT player, asset, amount FROM stake");
        foreach (var stake in stakes)
            Change(stake.Player, stake.Asset, stake.Amount, "interrupted hand");
        database.Run("DELETE FROM stake");
    }
}
