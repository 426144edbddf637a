using Client;

namespace Tests;

public class GirlsTests
{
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
        Assert.Equal("girl-1", girl.spine_char.GetSpine().Picture);
        Assert.Equal("idle", girl.spine_char.GetSpine().Playing);

        // A costume that is not drawn yet wears the girl's first one.
        game.Do(() => WebServerData.GetInstance().girlCharData.Init(new() { ["GCR01"] = new P_GirlChar { costume = "CTEGCR01C" } }));
        game.Do(() => WebServerData.GetInstance().settingData.Init(new() { ["GIRLCHAR"] = "GCR01" }));
        Assert.Equal(("girl-3", "GCR01C"), (girl.spine_char.GetSpine().Picture, girl.spine_char.spineName));

        var said = new HashSet<int>();
        for (int i = 0; i < 12; i++)
        {
            int before = girl.animIndex;
            game.Do(other.OnClickChar);
            game.Do(girl.OnClickChar);
            Assert.True(girl.viewBubble.IsShown && !other.viewBubble.IsShown);
            Assert.StartsWith("say-", girl.spine_char.GetSpine().Playing);
            said.Add(girl.animIndex);
            Assert.NotEqual(before, girl.animIndex);
        }
        Assert.True(said.Count > 2);
        game.For(3.1);
        Assert.False(girl.viewBubble.IsShown);
        Assert.Equal("idle", girl.spine_char.GetSpine().Playing);
    }

    [Theory]
    [InlineData("GCR00", 0)]
    [InlineData("GCR01", 2)]
    [InlineData("GCR02", 1)]
    [InlineData("GCR03", 3)]
    [InlineData("GCRxx", 0)]
    public void AGirlsNumberInPictures(string id, int number) => Assert.Equal(number, GirlCharManager.IdToIndex(id));
}
