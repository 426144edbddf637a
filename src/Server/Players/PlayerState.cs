namespace Server;

/// <summary>Writes what a player holds and owns into the state fields of replies.</summary>
internal static class PlayerState
{
    /// <summary>Slot credit and coins are one number: a coin is a thousand.</summary>
    public const long Coin = 1000;

    // Each text is written from what the player holds and from the most that he may hold.
    private static readonly (string Key, Asset[] Assets, Func<Func<Asset, long>, Func<Asset, long>, string> Text)[] money =
    [
        ("CHIP", [Asset.Chip, Asset.ChipSafe], (of, most) => Limited(of(Asset.Chip), of(Asset.ChipSafe), most(Asset.Chip))),
        ("COIN", [Asset.Coin, Asset.CoinSafe], (of, most) =>
            Limited(of(Asset.Coin) / Coin, of(Asset.CoinSafe) / Coin, most(Asset.Coin) / Coin)),
        ("RUBY", [Asset.RubyPaid, Asset.RubyFree], (of, _) => $"PAID:{of(Asset.RubyPaid)},FREE:{of(Asset.RubyFree)}"),
        ("RAKEBACK", [Asset.Rakeback], (of, _) => Passbook(of(Asset.Rakeback) / Coin)),
        ("KICKOUTTICKET", [Asset.KickOutTicket], (of, _) => $"CNT:{of(Asset.KickOutTicket)}"),
        ("EXP", [Asset.Experience], (of, _) => Experience(of(Asset.Experience))),
    ];

    /// <summary>The wallet's texts: all of them, or those that these assets changed.</summary>
    public static Dictionary<string, string> Wallet(Ledger ledger, string player, IReadOnlySet<Asset>? changed = null) => money
        .Where(row => changed is null || row.Assets.Any(changed.Contains))
        .ToDictionary(row => row.Key, row => row.Text(asset => ledger[player, asset], asset => HoldingLimit.Of(ledger, player, asset)));

    public static Dictionary<string, string> Settings(Profile profile) => new()
    {
        ["NICKNAME"] = profile.Nickname,
        ["AVATAR"] = profile.Avatar,
        ["CARDPACK"] = profile.CardPack,
        ["GIRLCHAR"] = profile.GirlChar,
    };

    /// <summary>Writes all that the player owns besides money.</summary>
    public static void WriteOwned(ToC_PACKETBASE reply, Profile profile, long now)
    {
        reply.C_SettingData = Settings(profile);
        reply.C_AvatarData =
            profile.Avatars.ToDictionary(avatar => avatar.Key, avatar => new P_Avatar { leftSec = Left(avatar.Value, now, -1) });
        reply.C_GirlCharData = profile.Girls.ToDictionary(girl => girl.Key,
            girl => new P_GirlChar { leftSec = Left(girl.Value.Until, now, 0), costume = girl.Value.Costume });
        reply.C_CostumeData = profile.Costumes.ToDictionary(costume => costume, _ => new P_Costume());
        reply.C_MembershipPlan = new P_Membership
        {
            type = profile.Membership,
            leftSec = profile.Membership == "NONE" ? null : Left(profile.MembershipUntil, now, 0),
            renewSec = profile.NextGift == 0 ? null : Left(profile.NextGift, now, 0),
        };
    }

    private static string Limited(long game, long safe, long most) => $"GAME:{game},SAFE:{safe},MAX:{most},MAX_SAFE:{most}";

    private static string Passbook(long coins) => FormattableString.Invariant($"COIN:{coins},ACCUM_RATE:{Ledger.RakebackShare / 10.0}");

    private static long Left(long until, long now, long endless) => until == 0 ? endless : Math.Max(0, until - now);

    private static string Experience(long experience)
    {
        var level = Level.Of(experience);
        return $"LV:{level},EXP:{experience},MIN:{Level.Begin(level)},MAX:{Level.Begin(level + 1)}";
    }
}
