namespace Client;

/// <summary>Stands for a provider that cannot be reached: the player says who he is, and that name is his token.</summary>
/// <param name="kind">The provider's letter, see <see cref="PlatformLoginManager"/>.</param>
/// <param name="providerId">What the provider calls itself.</param>
public sealed class LocalSignIn(string kind, string providerId) : ISignInProvider
{
    private const char Separator = '\n';

    private readonly Prefs prefs = App.Current.Prefs;

    public string ProviderId => providerId;

    public bool HasSession => prefs.Has(SessionKey);

    private string SessionKey => "SIGNIN_" + kind;

    /// <summary>Who has signed in on this machine, the last one first.</summary>
    public IReadOnlyList<string> Names => prefs.GetText(NamesKey).Split(Separator, StringSplitOptions.RemoveEmptyEntries);

    private string NamesKey => "SIGNIN_NAMES_" + kind;

    public string Renew() => prefs.GetText(SessionKey);

    public void SignIn(Action<string> onEnd) => PopupManager.GetInstance().Open<PopLocalSignIn>().Init(Names, name =>
    {
        if (name.Length > 0)
        {
            prefs.Set(SessionKey, name);
            prefs.Set(NamesKey, string.Join(Separator, Names.Where(known => known != name).Prepend(name).Take(PopLocalSignIn.MostNames)));
        }
        onEnd(name);
    });

    public void SignOut() => prefs.Delete(SessionKey);
}
