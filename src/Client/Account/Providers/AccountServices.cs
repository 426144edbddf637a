/*
 * Creates one AccountService each for Google, Firebase and Naver when first built. All three share
 * one SecretStore over the app's data, and differ only by their realm.
 */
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
    }

    public AccountService Google { get; }

    public AccountService Firebase { get; }

    public AccountService Naver { get; }
}
