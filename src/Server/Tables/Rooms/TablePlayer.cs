namespace Server;

/// <summary>Someone in a room, with a seat or watching: a person behind a connection, or a bot.</summary>
public sealed class TablePlayer(string id, Purse purse)
{
    public string Id => id;
    public Purse Purse => purse;
    public required string Nickname { get; init; }
    public string Avatar { get; init; } = "";
    public string Costume { get; init; } = "";
    public string Membership { get; init; } = "";
    public VoiceType Voice { get; set; }
    public required PlayerRecords Records { get; set; }

    /// <summary>The line to a person; none while it is broken, and for bots.</summary>
    public ITableConnection? Connection { get; set; }
    /// <summary>What makes a bot play.</summary>
    public BotMind? Mind { get; init; }
    public bool IsBot => Mind != null;

    /// <summary>The seat, -1 for who watches.</summary>
    public int Seat { get; set; } = -1;
    /// <summary>Whether the player leaves when the hand is over.</summary>
    public bool Leaving { get; set; }
    /// <summary>Who had the player sent away; that happens when the hand is over.</summary>
    public string? SentAwayBy { get; set; }
    /// <summary>How many bets in a row he has let pass.</summary>
    public int Missed { get; set; }
    /// <summary>When the others last heard of an emoticon, and of another voice.</summary>
    public long Emoted { get; set; }
    public long Voiced { get; set; }
    /// <summary>Wins, losses and money change since entering this room.</summary>
    public (int Win, int Lose, long Change) Here { get; set; }

    /// <summary>Tells him something in one line, and covers nothing: the game goes on below it.</summary>
    public void Tell(string text) => Connection?.Send(new GS2C_NOTI_GAME_ERROR
    {
        Message = new() { Type = "TOAST", Message = text.Replace('\n', ' ') },
    });

    /// <summary>The person behind a connection, as his account has him.</summary>
    public static TablePlayer Of(ITableConnection connection, Accounts accounts, RoomSetup room)
    {
        var id = connection.Player;
        var (profile, records, now) = accounts.Commit(ledger =>
            (ledger.Read<Profile>(id, "profile"), ledger.Read<PlayerRecords>(id, PlayerRecords.Name(room.Game)), ledger.Now));
        records.TurnTo(now);
        return new(id, new AccountPurse(accounts, id, room.Asset))
        {
            Nickname = profile.Nickname,
            Avatar = profile.Avatar,
            Costume = profile.Costume,
            Membership = profile.Membership == "NONE" ? "" : profile.Membership,
            Connection = connection,
            Records = records,
        };
    }
}
