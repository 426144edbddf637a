/*
 * Checks the partner figures: that the costumes in the table have their clips, skins and pictures,
 * that emoticons change a figure's features, and that the lobby's figure follows the settings and
 * answers presses. The client is entered as far as the lobby first, and figures are then created
 * inside Do, bare or on the overlay. What a figure shows is read from its spine: the picture's
 * name, the clip playing and the layers on stage.
 */
using Client;
using Client.Lobby.Girls;
using Client.Net;
using Client.Tables;
using Client.Ui;

namespace Tests;

public class GirlsTests
{
    [Fact]
    public void EveryCostumeHasItsFigureWithFourExpressionsAndItsPictures()
    {
        using var game = new Played().EnterLobby();
        game.Do(() =>
        {
            // One figure serves all costumes in turn, so Init also has to replace what the
            // previous costume left behind.
            var girl = new SpineCharacter();
            foreach (var costume in TableManager.GetInstance().TABLE_COSTUME_ITEM)
            {
                girl.Init(costume.GIRLCHAR!, costume.ID);
                Assert.Equal("partner/" + costume.SPINE, girl.GetSpine().Picture);
                Assert.All(["idle", "greet", "smile", "surprise", "joy"], clip => Assert.True(girl.GetSpine().Has(clip), clip));
                // Skins 01 and 02 must be accepted and 03 refused.
                Assert.True(girl.SetSkin("02") && girl.SetSkin("01") && !girl.SetSkin("03"));
                string[] pictures = [AddressableManager.ToPicture(SlotCostume.GetFile(costume.ID)), Portraits.OfCostume(costume.ID)];
                Assert.All(pictures, picture => Assert.True(picture.EndsWith(costume.ID) && game.App.Pictures.Has(picture), picture));
            }
        });
    }

    [Fact]
    public void EveryPartnerActsEveryEmoticon()
    {
        using var game = new Played().EnterLobby();
        var seat = default(ViewGirlEmoti)!;
        game.Do(() => seat = game.App.Overlay.Add(new ViewGirlEmoti(0)));
        foreach (var girl in new[] { "GCR00", "GCR01", "GCR02", "GCR03" })
        {
            for (var mood = 0; mood < 8; mood++)
            {
                game.Do(() => seat.InitSpine(girl, ViewEmoti.IndexToType(mood, false)));
                var first = Features();
                game.For(1.6);
                // The lists of layer names are compared by content. After 1.6 seconds another set
                // of layers must be on stage, so a figure that merely moves does not pass.
                Assert.NotEqual(first, Features());
            }
        }

        // The last figure is read, because the seat may still hold the one from the mood before.
        string[] Features() => [.. seat.All<Figure>().Last().All<Sprite>().Where(layer => layer.OnStage).Select(layer => layer.Name)];
    }

    [Fact]
    public void TheLobbysGirlFollowsTheSettingsAndSpeaksAlone()
    {
        using var game = new Played().EnterLobby();
        LobbyInteractionCharacter girl = null!;
        InteractionCharacter other = null!;
        game.Do(() =>
        {
            GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.Lobby;
            game.App.Overlay.Add(girl = new LobbyInteractionCharacter());
            game.App.Overlay.Add(other = new InteractionCharacter());
            other.Init("GCR02", "CTEGCR02A");
        });
        Assert.Equal("partner/GCR00A", girl.spine_char.GetSpine().Picture);
        Assert.Equal("idle", girl.spine_char.GetSpine().Playing);

        // The costume is stored before the setting selects the girl. Choosing GCR01 with costume
        // CTEGCR01C then has to give the spine GCR01C.
        game.Do(() => WebServerData.GetInstance().girlCharData.Init(new() { ["GCR01"] = new P_GirlChar { costume = "CTEGCR01C" } }));
        game.Do(() => WebServerData.GetInstance().settingData.Init(new() { ["GIRLCHAR"] = "GCR01" }));
        Assert.Equal(("partner/GCR01C", "GCR01C"), (girl.spine_char.GetSpine().Picture, girl.spine_char.spineName));

        var said = new HashSet<int>();
        for (var i = 0; i < 12; i++)
        {
            var before = girl.animIndex;
            // The other figure speaks first, so each round also proves that a press on the lobby's
            // girl closes the other's bubble.
            game.Do(other.OnClickChar);
            game.Do(girl.OnClickChar);
            Assert.True(girl.viewBubble.IsShown && !other.viewBubble.IsShown);
            Assert.Matches("^(greet|smile|surprise|joy)$", girl.spine_char.GetSpine().Playing);
            said.Add(girl.animIndex);
            // The same reaction may not come twice running; over twelve presses more than two
            // different ones must appear.
            Assert.NotEqual(before, girl.animIndex);
        }
        Assert.True(said.Count > 2);
        game.For(3.1);
        Assert.False(girl.viewBubble.IsShown);
        Assert.Equal("idle", girl.spine_char.GetSpine().Playing);
    }

    /// <summary>
    /// The numbers do not follow the ids: GCR01 gives 2 and GCR02 gives 1. An unknown id falls back
    /// to 0, the number of GCR00.
    /// </summary>
    [Theory]
    [InlineData("GCR00", 0)]
    [InlineData("GCR01", 2)]
    [InlineData("GCR02", 1)]
    [InlineData("GCR03", 3)]
    [InlineData("GCRxx", 0)]
    public void AGirlsNumberInPictures(string id, int number) => Assert.Equal(number, GirlCharManager.IdToIndex(id));
}
