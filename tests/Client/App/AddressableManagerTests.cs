/*
 * Checks how content keys become picture names, and how a download is reported. The second test
 * listens to the three events of the manager, asks twice for the same content and steps the App
 * until the reports have come in.
 */
using Client;
using Client.Net;

namespace Tests;

public class AddressableManagerTests
{
    /// <summary>
    /// Folder and extension fall away, and both profile folders lead to avatar. A key that is
    /// already short stays as it is.
    /// </summary>
    [Theory]
    [InlineData("Assets/AssetBundle/texture/profile/AVT03.png", "avatar/AVT03")]
    [InlineData("Assets/AssetBundle/texture/profile_circle/AVT00.png", "avatar/AVT00")]
    [InlineData("Assets/AssetBundle/texture/banner/attend.png", "banner/attend")]
    [InlineData("icon/shop", "icon/shop")]
    public void AContentKeyStandsForAPicture(string key, string picture)
    {
        Assert.Equal(picture, AddressableManager.ToPicture(key));
        Assert.True(new Content().Has($"art/{picture}.svg"));
    }

    [Fact]
    public void AnInstallationIsToldOnceHoweverOftenItIsAskedFor()
    {
        using var app = new App();
        app.Provide(new ClientOptions());
        var content = app.Service<AddressableManager>();
        var told = new List<string>();
        content.OnStartDownload.Listen(key => told.Add("start " + key));
        content.OnSuccessDownload.Listen(key => told.Add("done " + key));
        content.OnChangeInstalled.Listen(state => told.Add($"{state.Key} {state.Installed}"));
        Assert.False(content.GetInstalled("Zovo"));
        content.SlotDownload("Zovo");
        content.SlotDownload("Zovo");
        // The work is done on other threads, in real time.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Stepping delivers the reports here, on the test's thread. It gives up after 20
            // seconds.
            app.Step(1 / 60.0);
            return told.Count == 3;
        }, 20_000));
        Assert.Equal(["start Zovo", "done Zovo", "Zovo True"], told);
    }
}
