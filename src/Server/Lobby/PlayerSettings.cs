/*
 * Changes the stored profile at a player's request and keeps the client's list of possessions in
 * step with it. OnRequest removes what has run out and raises call.ItemsChanged; OnReply sees that
 * flag and writes the possessions into the reply. The handlers load the profile, check the wish
 * against what the player owns, and store it only when nothing was refused. A new nickname must
 * also pass the list that all players share.
 */
namespace Server;

/// <summary>What a player chooses for himself: name, avatar, girl, costumes; and what of it runs out.</summary>
internal sealed class PlayerSettings : IServerPart
{
    private readonly ServerContext context;
    /// <summary>
    /// Setters by the key that the client sends. Each edits the loaded profile in place or throws a
    /// WebError; storing is left to ChangeSetting.
    /// </summary>
    private readonly Dictionary<string, Action<Profile, string>> settings;

    public PlayerSettings(ServerContext context)
    {
        this.context = context;
        settings = new()
        {
            ["NICKNAME"] = (profile, value) =>
                profile.Nickname = Nicknames.Clean(value) ?? throw new WebError("닉네임은 2자 이상 8자 이하로 입력해 주세요."),
            ["AVATAR"] = (profile, value) =>
                profile.Avatar = Owned(value, value == Profile.DefaultAvatar || profile.Avatars.ContainsKey(value)),
            ["CARDPACK"] = (profile, value) => profile.CardPack = Owned(value, value == ""),
            ["GIRLCHAR"] = (profile, value) => profile.GirlChar = Owned(value, profile.Girls.ContainsKey(value)),
            ["ALLOW_PUSH"] = (profile, value) => profile.AllowPush = value == "Y",
            ["NIGHT_PUSH"] = (profile, value) => profile.NightPush = value == "Y",
            // It is no part of the profile.
            ["DEVICETOKEN"] = (_, _) => { },
        };
    }

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_CHANGE_SETTING, ToC_CHANGE_SETTING>(ChangeSetting);
        handlers.Add<ToS_CHANGE_COSTUME, ToC_CHANGE_COSTUME>(ChangeCostume);
        handlers.Add<ToS_REFRESH_EXPIRED_ITEM, ToC_REFRESH_EXPIRED_ITEM>(Refresh);
    }

    /// <summary>Nothing that has run out counts for any request.</summary>
    public void OnRequest(WebCall call, ToS_PACKETBASE request)
    {
        var profile = call.Read<Profile>("profile");
        // Expire tells whether anything was removed, so a request that finds nothing run out
        // writes nothing.
        if (!profile.Expire(context.Now))
            return;
        call.Write("profile", profile);
        call.ItemsChanged = true;
    }

    public void OnReply(WebCall call, ToC_PACKETBASE reply)
    {
        // The profile is read again here, so the reply shows it as the handler left it.
        if (call.ItemsChanged)
            PlayerState.WriteOwned(reply, call.Read<Profile>("profile"), context.Now);
    }

    private ToC_CHANGE_SETTING ChangeSetting(WebCall call, ToS_CHANGE_SETTING request)
    {
        // One request may carry several settings. An unknown key or a refused value throws before
        // call.Write is reached, so the others in the request are not stored either. A null value
        // counts as "", which for CARDPACK is the one value accepted.
        var profile = call.Read<Profile>("profile");
        foreach (var (key, value) in request.changeSettingData ?? [])
            (settings.GetValueOrDefault(key) ?? throw new WebError("변경할 수 없는 설정입니다."))(profile, value ?? "");
        if (request.changeSettingData?.ContainsKey("NICKNAME") == true)
        {
            // The player himself is left out of the search, so sending his present name again is
            // not refused as taken.
            if (context.Nicknames.Has(profile.Nickname, besides: call.Player))
                throw new WebError("이미 사용 중인 닉네임입니다.");
            if (!NicknameRule.IsLegible(profile.Nickname))
                throw new WebError("닉네임에 쓸 수 없는 글자가 있습니다.");
        }
        // This runs for every change of settings, with the name unchanged if none was sent. The
        // shared list takes it over only after the commit, so a request that fails does not occupy
        // a name.
        context.Nicknames.Set(call.Ledger, call.Player, profile.Nickname);
        call.Write("profile", profile);
        PushTokens.Note(call, request.changeSettingData?.GetValueOrDefault("DEVICETOKEN"));
        if (request.changeSettingData?.ContainsKey("NICKNAME") == true)
            Deeds.Note(context, call, "NICKNAME");
        return new() { C_SettingData = PlayerState.Settings(profile) };
    }

    private ToC_CHANGE_COSTUME ChangeCostume(WebCall call, ToS_CHANGE_COSTUME request)
    {
        var profile = call.Read<Profile>("profile");
        // The costume must belong to the girl named in the request; the row found here is null
        // otherwise, and that is tested before its fields are used.
        var costume = context.Tables.Costumes.FirstOrDefault(row => row.ID == request.costumeId && row.GIRLCHAR == request.girlCharId);
        if (costume is null || !profile.Costumes.Contains(costume.ID) || !profile.Girls.TryGetValue(costume.GIRLCHAR!, out var girl))
            throw new WebError("보유하지 않은 의상입니다.");
        // The choice is kept with the girl, so each girl has a costume of her own.
        girl.Costume = costume.ID;
        call.Write("profile", profile);
        var reply = new ToC_CHANGE_COSTUME { girlCharId = request.girlCharId, costumeId = request.costumeId };
        PlayerState.WriteOwned(reply, profile, context.Now);
        return reply;
    }

    /// <summary>
    /// Changes nothing itself: raising the flag makes OnReply send the current possessions.
    /// </summary>
    private static ToC_REFRESH_EXPIRED_ITEM Refresh(WebCall call, ToS_REFRESH_EXPIRED_ITEM request)
    {
        // Another request may have found it expired already.
        call.ItemsChanged = true;
        return new() { itemType = request.itemType };
    }

    private static string Owned(string value, bool owned) => owned ? value : throw new WebError("보유하지 않은 아이템입니다.");
}
