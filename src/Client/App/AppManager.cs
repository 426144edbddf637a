namespace Client;

/// <summary>The program as a whole.</summary>
public sealed class AppManager : cSingletonObject<AppManager>
{
    /// <summary>The coin features are on.</summary>
    public const bool is_coin_use = true;

    /// <summary>Leaves out heavy effects; no machine that runs this program is too weak for them.</summary>
    public bool IsLowQualityDevice => false;

    /// <summary>The id under which advertisers know the device; a desktop has none.</summary>
    public string ADID => "";

    public void Quit() => App.Quit();
}
