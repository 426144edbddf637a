namespace Client.Account;

/// <summary>The second place to which every event is handed. It is switched off.</summary>
public static class FirebaseAnalytics
{
    public static void Log(string eventName, Dictionary<string, string> param) { }
}
