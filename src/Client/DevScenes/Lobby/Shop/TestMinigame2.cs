/*
 * Plays the number roulette by calling the callbacks of RouletteManager directly with results
 * written here. The four rows and the page's start button all go through PlayRoullette, which
 * loads the wheels and prices on its first call and delivers a result on later ones.
 */
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.DevScenes.Lobby.Shop;

/// <summary>The roulette of numbers with results of its own. The first press gets it ready.</summary>
public sealed class TestMinigame2 : DevScene
{
    private const string Price = "COIN:100";

    private bool isInit;

    public TestMinigame2()
    {
        WebServerData.GetInstance().settingData.Init(new() { ["GIRLCHAR"] = "GCR00" });
        var scene = AddScreen(new SceneMiniGame { Name = "scene" });
        // Assigning, not adding, puts this handler in place of the page's own, so the start button
        // gives the first result too.
        scene.All<GameButton>().First(button => button.Name == "btn_start").Clicked = () => PlayRoullette("G1", "1,2,5,8");
    }

    /// <summary>
    /// Against the numbers 1, 2, 5, 8 the four results agree in four, three, two and one places,
    /// which is what sets grades G1 to G4 apart.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test1", "First", () => PlayRoullette("G1", "1,2,5,8")),
        new("btn_test2", "Second", () => PlayRoullette("G2", "1,3,5,8")),
        new("btn_test3", "Third", () => PlayRoullette("G3", "1,3,6,8")),
        new("btn_test4", "Fourth", () => PlayRoullette("G4", "1,3,6,9")),
    ];

    /// <summary>
    /// The first call only prepares and returns without a result, whatever the arguments. Later
    /// calls are dropped while a round is still playing, so a quick second press can't disturb it.
    /// </summary>
    private void PlayRoullette(string grade, string numbers)
    {
        var roulette = RouletteManager.GetInstance();
        if (!isInit)
        {
            isInit = true;
            App.Prefs.Delete("R_INFO");
            roulette.CallbackRouletteInfo(new()
            {
                numbers = [1, 2, 5, 8],
                wheels = new() { ["R0"] = [2, 3, 7, 9], ["R1"] = [1, 4, 5, 6, 8], ["R2"] = [1, 3, 4, 6, 8, 9] },
                prices = [Price, "RUBY:10"],
                rewards = new()
                {
                    [Price] = new() { ["G1"] = 3_000_000_000, ["G2"] = 150_000_000, ["G3"] = 20_000_000, ["G4"] = 5_000_000 },
                },
            });
            var wallet = WebServerData.GetInstance().playerData;
            wallet.chip = 11111;
            wallet.coin = 22222;
            wallet.ruby = 33333;
            roulette.CheckInfoExpired();
        }
        else if (!roulette.isPlaying)
        {
            // The price has to be the one that the rewards are listed under, as RUBY:10 has no
            // rewards here; hence the shared constant.
            roulette.CallbackPlayRoulette(new() { result = "success", price = Price, grade = grade, resultNumber = numbers });
        }
    }
}
