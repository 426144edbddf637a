using System.Globalization;

namespace Server;

/// <summary>What the shop hands out, as its tables write it: "CHIP:1000,AVATAR:AVT03*30". A "*" stands before the days for which it is lent.</summary>
internal static class Goods
{
    private const long Day = 86_400;

    private static readonly HashSet<string> owned = ["AVATAR", "GIRLCHAR", "COSTUME", "MEMBERSHIP"];

    /// <summary>Gives everything in the list and notes why. What is owned already for some time is lent longer; the reply tells what the player owns then.</summary>
    public static void Give(ServerContext context, WebCall call, ToC_PACKETBASE reply, string goods, string reason)
    {
        var profile = call.Read<Profile>("profile");
        var changed = false;
        foreach (var item in goods.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var (kind, what) = item.Split(':', 2) is [var first, var second] ? (first, second) : throw new FormatException($"Expected \"KIND:what\", found \"{item}\".");
            if (!owned.Contains(kind))
            {
                Reward.Give(call, item, reason);
                continue;
            }
            var (id, days) = what.Split('*') is [var lent, var time] ? (lent, long.Parse(time, CultureInfo.InvariantCulture)) : (what, 0);
            Lend(context, profile, kind, id, days);
            changed = true;
        }
        if (!changed)
            return;
        call.Write("profile", profile);
        PlayerState.WriteOwned(reply, profile, context.Now);
        // A new girl begins with her first date.
        reply.C_DatingData = DateBook.Read(call).Progress(context, call);
    }

    private static void Lend(ServerContext context, Profile profile, string kind, string id, long days)
    {
        profile.DropExpired(context.Now);
        // An end of 0 is none: what belongs to the player for good stays his.
        long Until(long? before) => before == 0 || days == 0 ? 0 : Math.Max(before ?? 0, context.Now) + days * Day;
        switch (kind)
        {
            case "AVATAR":
                profile.Avatars[id] = Until(profile.Avatars.TryGetValue(id, out var end) ? end : null);
                break;
            case "GIRLCHAR":
                var first = context.Tables.Costumes.First(costume => costume.GIRLCHAR == id).ID;
                profile.Costumes.Add(first);
                if (!profile.Girls.TryGetValue(id, out var girl))
                    profile.Girls[id] = girl = new() { Costume = first, Until = -1 };
                girl.Until = Until(girl.Until == -1 ? null : girl.Until);
                break;
            case "COSTUME":
                profile.Costumes.Add(id);
                break;
            case "MEMBERSHIP":
                if (profile.Membership == "PREMIUM" && id != "PREMIUM")
                    throw new WebError("이미 더 높은 등급의 멤버십을 이용하고 계십니다.");
                // Who moves up keeps the days that he has paid for.
                (profile.Membership, profile.MembershipUntil) = (id, Math.Max(profile.Membership == "NONE" ? 0 : profile.MembershipUntil, context.Now) + days * Day);
                break;
        }
    }
}
