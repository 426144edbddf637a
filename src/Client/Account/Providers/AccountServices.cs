namespace Client.Account;

/// <summary>The account services of this device.</summary>
public sealed class AccountServices : cSingletonObject<AccountServices>
{
    public AccountServices()
    {
        var store = new SecretStore(App.Data);
        Google = Add(new AccountService(Realm.Google, store));
        Firebase = Add(new AccountService(Realm.Firebase, store));
        Naver = Add(new AccountService(Realm.Naver, store));
        Server = new KnownServer(store);
        TakeOver("SIGNIN_" + PlatformLoginManager.TYPE_FIREBASE, Google, Firebase);
        TakeOver("SIGNIN_" + PlatformLoginManager.TYPE_NAVER, Naver);
    }

    public AccountService Google { get; }

    public AccountService Firebase { get; }

    public AccountService Naver { get; }

    /// <summary>Keeps the own accounts; no service stands between it and the player.</summary>
    public KnownServer Server { get; }

    // Older games kept only the name of who was signed in. He stays so.
    private void TakeOver(string key, params AccountService[] services)
    {
        if (!App.Prefs.Has(key)) return;
        foreach (var service in services) service.Keep(new(App.Prefs.GetText(key)));
        App.Prefs.Delete(key);
    }
}
