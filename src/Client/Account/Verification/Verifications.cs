using Client.Net;

namespace Client.Account;

/// <summary>The check that the server has asked for last, and who waits for how it ends.</summary>
public sealed class Verifications : cSingletonNative<Verifications>
{
    private string[] addresses = [];

    internal Signal<AgeverificationData> OnAgeverification { get; } = new();

    internal Signal OnCloseVerification { get; } = new();

    /// <summary>Notes the pages that the server has named for a check: no other may report a result.</summary>
    public void Expect(params string[] pages) => addresses = [.. pages.Where(page => page.Length > 0).Select(ServerAddress.Resolve)];

    /// <summary>Whether a result from this page counts; only the first one does.</summary>
    internal bool Take(string page)
    {
        if (!addresses.Contains(page)) return false;
        addresses = [];
        return true;
    }
}
