using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Server;

/// <summary>
/// Nobody vouches for an address of this machine: games know the server again by its key. It lies among the accounts, since whoever has
/// one there finds it by that key.
/// </summary>
internal static class ServerCertificate
{
    private const string Owner = "server", Name = "certificate";

    private sealed class Kept
    {
        public string Pfx = "";
    }

    public static X509Certificate2 Of(Accounts accounts) => accounts.Commit(ledger =>
    {
        var kept = ledger.Read<Kept>(Owner, Name);
        if (kept.Pfx == "")
            ledger.Write(Owner, Name, kept = new() { Pfx = Convert.ToBase64String(Make()) });
        // Windows serves with no key that was only made in memory.
        return X509CertificateLoader.LoadPkcs12(Convert.FromBase64String(kept.Pfx), null);
    });

    private static byte[] Make()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.MaxValue);
        return certificate.Export(X509ContentType.Pfx);
    }
}
