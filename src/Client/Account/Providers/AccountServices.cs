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
    }

    public AccountService Google { get; }

    public AccountService Firebase { get; }

    public AccountService Naver { get; }

    /// <summary>Keeps the own accounts; no service stands between it and the player.</summary>
    public KnownServer Server { get; }
}
