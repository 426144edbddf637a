using System.Globalization;

namespace Server;

/// <summary>
/// What a player is given, as tables write it: "CHIP:1000,RUBY:5,AVATAR:AVT03*30".
/// Coins are whole here; a "*" stands before the days for which something is lent.
/// </summary>
internal static class Reward
{
    private static readonly Dictionary<string, (Asset Asset, long Unit, string Name)> money = new()
    {
        ["CHIP"] = (Asset.Chip, 1, "칩"),
        ["COIN"] = (Asset.Coin, PlayerState.Coin, "코인"),
        ["RUBY"] = (Asset.RubyFree, 1, "루비"),
    };

    private static readonly Dictionary<string, (Action<Profile, string, long, long> Lend, string Name)> items = new()
    {
        ["AVATAR"] = ((profile, id, days, now) => profile.LendAvatar(id, days, now), "아바타"),
        ["GIRLCHAR"] = ((profile, id, days, now) => profile.LendGirl(id, days, now), "파트너"),
        ["COSTUME"] = ((profile, id, _, _) => profile.Costumes.Add(id), "의상"),
        ["MEMBERSHIP"] = ((profile, id, days, now) => profile.Join(id, days, now), "멤버십"),
    };

    /// <summary>Gives what the player asked for and notes why; refuses when it is more than he may hold.</summary>
    public static void Give(WebCall call, string reward, string reason)
    {
        var before = HoldingLimit.Held(call);
        GiveDrawn(call, reward, reason);
        HoldingLimit.RefuseExcess(call, before);
    }

    /// <summary>Gives a prize whatever its size: refusing the large ones would change the odds.</summary>
    public static void GiveDrawn(WebCall call, string reward, string reason)
    {
        foreach (var (kind, what, days) in Read(reward))
        {
            if (money.TryGetValue(kind, out var held))
            {
                call.Change(held.Asset, Number(what) * held.Unit, reason);
                continue;
            }
            var profile = call.Read<Profile>("profile");
            items[kind].Lend(profile, what, days, call.Ledger.Now.ToUnixTimeSeconds());
            call.Write("profile", profile);
            call.ItemsChanged = true;
        }
    }

    /// <summary>Gives what comes by itself; what does not fit waits in the inbox. Returns the words for it, and whether it fits.</summary>
    /// <param name="title">What the inbox calls it.</param>
    public static (string Words, bool Fits) Present(WebCall call, string reward, string reason, string title)
    {
        var fits = Read(reward).All(part => !money.TryGetValue(part.Kind, out var held)
            || HoldingLimit.Fits(call, held.Asset, Number(part.What) * held.Unit));
        if (fits)
            GiveDrawn(call, reward, reason);
        else
            Mailbox.Send(call.Ledger, call.Player, new() { Sender = reason, Text = title, Reward = reward });
        var told = fits ? "(을)를 받았습니다." : "(을)를 가방으로 보내 드렸습니다.";
        return (StringUtilKR.ReplaceJosa(Describe(reward) + told), fits);
    }

    /// <summary>A reward as a player reads it: "1억 칩, 5 루비, 아바타 30일".</summary>
    public static string Describe(string reward) => string.Join(", ", Read(reward).Select(part => money.TryGetValue(part.Kind, out var held)
        ? $"{StringUtil.ParseMoney(Number(part.What))} {held.Name}"
        : items[part.Kind].Name + (part.Days > 0 ? $" {part.Days}일" : "")));

    /// <summary>The parts of a reward: an amount or an id each, with 0 days for what stays.</summary>
    public static IEnumerable<(string Kind, string What, long Days)> Read(string reward) =>
        reward.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(part => part.Split(':', '*') switch
        {
            [var kind, var what] => (kind, what, 0),
            [var kind, var what, var days] => (kind, what, Number(days)),
            _ => throw new FormatException($"Expected \"KIND:what\", found \"{part}\"."),
        });

    private static long Number(string text) => long.Parse(text, CultureInfo.InvariantCulture);
}
