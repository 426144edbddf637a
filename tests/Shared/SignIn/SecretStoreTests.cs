namespace Tests;

public sealed class SecretStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("")]
    [InlineData("{\"google\": \"12")]
    [InlineData("\0\0\0\0")]
    public void ADamagedFileLocksNobodyOut(string left)
    {
        var file = Path.Combine(folder, "signin.json");
        var secret = new SecretStore(folder).SecretOf("google");
        File.WriteAllText(file, left);
        Assert.Equal(secret, new SecretStore(folder).SecretOf("google"));
        // What was left of it can still be looked at, and the next damage is mended too.
        Assert.Equal(left, File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "*.damaged-*"))));
        File.Delete(file + ".copy");
        Assert.Equal(secret, new SecretStore(folder).SecretOf("google"));
    }
}
