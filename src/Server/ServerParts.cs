/*
 * Builds a server's parts in one list, handing those that need it the context through which they
 * share accounts, clock and options.
 */
namespace Server;

/// <summary>All parts of the server. A new part is one line here.</summary>
internal static class ServerParts
{
    /// <summary>
    /// Constructors may read the context at once, as JackpotGuests does with Tables, so it must be
    /// filled before this call. Each call makes new parts with their own state: two UsageLogs would
    /// guard one file with separate locks.
    /// </summary>
    public static IServerPart[] Create(ServerContext context) =>
    [
        new Advertising(context),
        new Attendance(context),
        new CardRooms(context),
        new CommunicationServer(context),
        new Coupons(context),
        new Dates(context),
        new Events(context),
        new Friends(context),
        new HoldingLimit(context),
        new JackpotHistory(context),
        new JackpotGuests(context),
        new LevelRewards(context),
        new Links(context),
        new Lobby(context),
        new LossLimits(context),
        new Memberships(context),
        new Missions(context),
        new PlayerProfiles(context),
        new PlayerSettings(context),
        new PostOffice(context),
        new Provider(context),
        new PushTokens(),
        new Refills(context),
        new Roulette(context),
        new SafeBox(),
        new SecondPasswords(context),
        new OwnAccounts(context),
        new Shop(context),
        new ShortLinks(context),
        new SignIn(context),
        new Slots(context),
        new UsageLog(context),
        new Verifications(context),
    ];
}
