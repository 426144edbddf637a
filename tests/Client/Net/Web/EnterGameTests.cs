/*
 * Checks two guards of the session: a second wish for a table gives null while the first is still
 * under way, and a price is compared with the wallet before anything is bought.
 */
using Client.Lobby.Shop;
using Client.Net;

namespace Tests;

public class EnterGameTests
{
    [Theory]
    [InlineData("CPP10K", -1, "", "CPP10K")]
    [InlineData("", 12, "", "00012")]
    [InlineData("", -1, "Normal", "Normal")]
    [InlineData("", -1, "", "")]
    public void OneWishForATableAtATime(string channel, int room, string text, string data)
    {
        using var game = new Played().EnterLobby().ShowPopups();
        RequestObject<ToC_ENTER_GAME>? first = null;
        game.Do(() =>
        {
            first = game.Session.EnterGame("CHANNEL", channel, room, text);
            Assert.Null(game.Session.EnterGame("CHANNEL", "CPP5K"));
        });
        // The data is the channel if given, else the room padded to five digits, as 12 becomes
        // 00012, else the text.
        Assert.Equal(data, ((ToS_ENTER_GAME)first!.data).data);
        game.Until(() => first.Ended);
        game.Do(() => Assert.NotNull(game.Session.EnterGame("CHANNEL", "CPP5K")));
        // Turning back gives up the pending wish, so the next is accepted without waiting for its
        // end.
        game.Do(game.Session.TurnBack);
        game.Do(() => Assert.NotNull(game.Session.EnterGame("CHANNEL", "CPP10K")));
    }

    /// <summary>
    /// A price too high opens a popup, while an unknown kind or a missing amount is refused
    /// silently.
    /// </summary>
    [Theory]
    [InlineData("FREE:0", true, "")]
    [InlineData("CHIP:100", true, "")]
    [InlineData("RUBY:999999", false, "pop_common")]
    [InlineData("GOLD:1", false, "")]
    [InlineData("RUBY", false, "")]
    [InlineData(null, false, "")]
    public void APriceIsComparedWithTheWallet(string? price, bool enough, string popup)
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.Do(() => Assert.Equal(enough, game.Session.CheckAssets(price, true)));
        Assert.Equal(popup, string.Join(',', game.Popups));
    }
}
