namespace Client;

/// <summary>The program as a whole.</summary>
public sealed class AppManager : cSingletonObject<AppManager>
{
    /// <summary>The coin features are on.</summary>
    public const bool is_coin_use = true;

    /// <summary>Leaves out heavy effects; no machine that runs this program is too weak for them.</summary>
    public bool IsLowQualityDevice => false;

    /// <summary>
    /// The id by which the server tells this device from others. Advertisers
    /// have none for a desktop, so it is a random one of the data folder.
    /// </summary>
    public string ADID { get; } = new SecretStore(App.Current.Data).SecretOf("device");

    public void Quit() => App.Quit();
}
