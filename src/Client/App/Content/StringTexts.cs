namespace Client;

/// <summary>The texts of <see cref="StringUtil"/> that need the player's language or this program's version.</summary>
public static class StringTexts
{
    private static readonly Dictionary<int, string> GameNames = new()
    {
        [0] = "game_name_7poker",
        [1] = "game_name_baduki",
        [2] = "game_name_holdem",
        [9] = "game_name_baccarat",
    };

    extension(StringUtil)
    {
        /// <summary>Money with the name of what it is: "1만 칩".</summary>
        public static string ParseMoney(long num, string? assetType) =>
            $"{StringUtil.ParseMoney(num)} {StringUtil.ParseAsset(assetType)}".TrimEnd();

        /// <summary>The name of an asset type, or nothing.</summary>
        public static string ParseAsset(string? assetType) =>
            assetType is Consts.ASSET_TYPE_CHIP or Consts.ASSET_TYPE_COIN or Consts.ASSET_TYPE_RUBY or Consts.ASSET_TYPE_CASH
                ? LocalizingManager.GetStr("asset_format_" + assetType.ToLowerInvariant())
                : "";

        /// <summary>The name of a card game by the number of its type, or nothing.</summary>
        public static string ParseGameType(int gameType) =>
            GameNames.TryGetValue(gameType, out var key) ? LocalizingManager.GetStr(key) : "";

        /// <summary>The version without its last part, as the server knows it.</summary>
        public static string GetShortVersion()
        {
            var version = App.Current.Service<ClientOptions>().Version;
            return version[..version.LastIndexOf('.')];
        }
    }
}
