namespace Shared;

/// <summary>The account services that the server's provider plays, each below "provider/NAME/". A token of one opens no other.</summary>
public static class Realm
{
    public const string Google = "google", Firebase = "firebase", Naver = "naver";

    /// <summary>The login kind to which a realm's accounts belong.</summary>
    public static string KindOf(string realm) => realm == Naver ? "N" : "B";
}
