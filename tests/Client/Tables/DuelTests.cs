/*
 * Opens the popup for duels with different purses and reads which stakes can be touched and which
 * one is chosen. The choice of the first opening is carried into the second, where the purse may
 * be too small for it.
 */
using Client.Net;
using Client.Tables.Rooms;
using Client.Ui;
using Server;

namespace Tests;

public class DuelTests
{
    /// <summary>A choice that the player can no longer pay gives way to the highest that he can.</summary>
    [Theory]
    [InlineData(650_000_000, "10만 100만", "100만")]
    [InlineData(20_000_000, "10만", "10만")]
    [InlineData(6_000_000, "", "10만")]
    public void OnlyStakesThatThePurseCanPayAreOffered(long chips, string offered, string chosen)
    {
        using var game = new Played().EnterLobby().OpenPage("SceneLobby");
        var me = game.Store.authData.userId;
        Open(3_000_000_000);
        game.Press("seed2");
        // A look at the other kind of money changes nothing.
        game.Press("tap_coin");
        game.Press("tap_chip");
        Assert.Equal("1000만", Texts(seed => seed.On));
        game.Back();
        Open(chips);
        // The choice was 1000만. With 20,000,000 chips it falls to 10만, and with 6,000,000 the
        // lowest stays chosen though none can be touched.
        Assert.Equal((offered, chosen), (Texts(seed => seed.Touchable), Texts(seed => seed.On)));

        void Open(long chips)
        {
            // The ledger takes a difference, so the present balance is subtracted to land exactly
            // on the wanted sum.
            game.Server.Context.Accounts.Commit(ledger => ledger.Change(me, Asset.Chip, chips - ledger[me, Asset.Chip], "test"));
            game.Ask(new ToS_LOBBY());
            game.Do(() => PopupManager.GetInstance().Open<PopVS>());
            game.For(0.5);
        }

        string Texts(Func<ChoiceToggle, bool> which) => string.Join(' ', game.App.Stage.Drawn.OfType<ChoiceToggle>()
            .Where(toggle => toggle.Name.StartsWith("seed") && which(toggle)).Select(seed => seed.Label.Text));
    }
}
