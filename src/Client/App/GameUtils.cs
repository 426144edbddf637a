namespace Client;

/// <summary>Small questions about this program and its store page.</summary>
public static class GameUtils
{
    /// <summary>Whether this program is new enough for a machine; a version that cannot be read asks for nothing.</summary>
    public static bool CheckSlotDownloadVersion(string? ver) =>
        !Version.TryParse(ver, out var needed) || Version.Parse(StringUtil.GetShortVersion()) >= needed;

    public static string GetMarketUrl() => ServerAddress.Resolve(LocalizingManager.GetStr("store_url_aos"));
}
