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
        // What was left of it can still be looked at.
        Assert.Equal(left, File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "*.damaged-*"))));
        // The copy may be gone or damaged itself: whoever reads the file has a whole one from then on.
        foreach (var copy in new[] { null, left })
        {
            File.Delete(file + ".copy");
            if (copy != null) File.WriteAllText(file + ".copy", copy);
            Assert.Equal(secret, new SecretStore(folder).Find("google"));
            File.Delete(file);
            Assert.Equal(secret, new SecretStore(folder).Find("google"));
        }
    }
}
