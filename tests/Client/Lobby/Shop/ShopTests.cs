/*
 * Plays purchases through the real shop pages and compares the client's store, popups and drawn
 * cards with what the server booked. Buy taps a card and stops at the confirmation, so a test
 * presses btn_Buy itself and waits with Until for the server's answer. A player starts with 100
 * rubies; tests that need more write them into the server's accounts and then send ToS_LOBBY,
 * which brings the client's copy up to date.
 */
using Client;
using Client.Lobby.Girls;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;
using Server;

namespace Tests;

public class ShopTests
{
    [Fact]
    public void EveryProductHasAPictureThatNoOtherOfItsTabHas()
    {
        using var game = new Played().OpenPage("SceneShop");
        var shop = game.Store.shopDatas;
        game.Do(() => Assert.All([shop.recommendation, shop.avatar, shop.girlchar, shop.ruby, shop.first], tab =>
        {
            // The tab is compared as a whole, so a new product that reuses a picture of its
            // neighbour fails here even if the picture exists.
            string[] pictures = [.. tab.Select(product => ProductPicture.ReferenceOf(product.Key, product.Value))];
            // A partner is offered on more than one occasion.
            Assert.Distinct(pictures.Where(picture => tab != shop.first || !picture.StartsWith(ProductPicture.Costume)));
            // Splitting at the costume prefix gives an empty text and the costume's id only when
            // the reference begins with the prefix and holds it once. Those are looked up in the
            // costume table; other references must be among the app's pictures.
            Assert.All(pictures, picture => Assert.True(picture.Split(ProductPicture.Costume) is ["", var costume]
                ? CostumeItemManager.GetInstance().GetRowData(costume) != null
                : game.App.Pictures.Has(picture), picture));
        }));
    }

    /// <summary>
    /// The price equals the whole balance, 100 of 100 rubies, so this guards the edge where a
    /// comparison with "less than or equal" would wrongly turn the player away.
    /// </summary>
    [Fact]
    public void AProductIsPaidWithTheLastRubiesAndArrivesInTheWallet()
    {
        using var game = new Played().OpenPage("SceneShop");
        var before = game.Store.playerData.chip;
        Buy(game, "prd_chip_2");
        game.Press("btn_Buy");
        game.Until(() => game.Store.playerData.chip == before + 3_200_000_000);
        Assert.Equal(0, game.Store.playerData.ruby);
    }

    /// <summary>
    /// Coins have no goods of their own here: their plus leads to the same card as that of the
    /// chips.
    /// </summary>
    [Theory]
    [InlineData("ViewChip", "prd_chip_1")]
    [InlineData("ViewCoin", "prd_chip_1")]
    [InlineData("ViewRuby", "g_ov_ruby_50")]
    public void ThePlusBesideMoneyLeadsToWhereItIsSold(string money, string product)
    {
        using var game = new Played().OpenPage("SceneLobby");
        game.For(1);
        game.CloseAll();
        game.Press(money + "/btn_plus");
        game.Until(() => game.App.Stage.Drawn.OfType<ListItemShopBase>().Any(card => card.id_product == product));
    }

    [Fact]
    public void AProductThatTheServerOffersStaysWhileItIsBoughtAndWhatComesNextWaits()
    {
        using var game = new Played().OpenPage("SceneShop");
        var next = false;
        game.Do(() =>
        {
            var server = ServerPopupManager.GetInstance();
            server.SystemPopAddList([new()
            {
                type = "PRD", options = new() { ["PRD_ID"] = "prd_chip_1", ["PRD_PRC"] = "RUBY:30", ["PRD_NAME"] = "칩 한 줌" },
            }]);
            // The action queues behind the product, so it may run only when that popup closes. The
            // purchase alone, which takes 100 rubies down to 70, must not let the queue move on.
            server.SystemPopAddAction(() => next = true);
            server.SystemPopNext();
        });
        game.For(0.5);
        game.Press("btnPurchase");
        game.For(0.5);
        // The confirmation lies over the offer instead of replacing it, which is why the offer is
        // still there to be closed at the end.
        Assert.Equal(["pop_infoProduct", "pop_confirmPurchase"], game.Popups);
        game.Press("btn_Buy");
        game.Until(() => game.Store.playerData.ruby == 70);
        Assert.False(next);
        game.Press("pop_infoProduct/btn_close");
        Assert.True(next);
    }

    [Fact]
    public void WhatFollowsAPurchaseFollowsNoLaterOne()
    {
        using var game = new Played().OpenPage("SceneShop");
        var followed = 0;
        // Set once, before two purchases of 30 rubies each (100 to 70 to 40). The first must use
        // the callback up; if it stayed, the count would be 2.
        game.Do(() => ProductPopupManager.OnComplete = () => followed++);
        foreach (var left in (long[])[70, 40])
        {
            Buy(game, "prd_chip_1");
            game.Press("btn_Buy");
            game.Until(() => game.Store.playerData.ruby == left);
            // Leaves time for a late callback to be counted, and for the popups to settle, since
            // Buy insists that the confirmation is the only one open.
            game.For(0.5);
        }
        Assert.Equal(1, followed);
    }

    [Fact]
    public void APartnerIsGreetedAndHerCardTellsHowLongSheStays()
    {
        using var game = new Played().OpenPage("SceneShop");
        // Written straight into the server's ledger, so the client knows nothing of the 500 rubies
        // until the lobby request that follows.
        game.Server.Context.Accounts.Commit(ledger => ledger.Change(game.Store.authData.userId, Asset.RubyFree, 500, "test"));
        game.Ask(new ToS_LOBBY());
        game.Do(() => GameSceneManager.GetInstance().Go(Consts.SCENE_SHOP, Consts.PRD_CATEGORY_GIRLCHAR));
        game.For(0.5);
        Buy(game, "g_girl_gcr01");
        // Set between the tap and the payment, and read again two seconds into the arrival popup:
        // the greeting must leave this value standing.
        game.Do(() => GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.DatingCostume);
        game.Press("btn_Buy");
        game.Until(() => game.Popups is ["pop_arrival"]);
        game.For(2);
        game.Do(() => Assert.Equal(GirlTextManager.TypeEvent.DatingCostume, GirlTextManager.GetInstance().type_event));
        Assert.True(game.Sight.Shows("유나와 데이트하실 수 있습니다!"));
        game.Press("btn_ok");
        // The time is cut down, not rounded: a few seconds after thirty days began, 29 days and 23
        // hours are shown.
        Assert.True(game.Sight.Shows("29일 23시간 남음"));
        // Shortens her stay to one second on the client alone, so the card has to drop its "owned"
        // mark by its own clock, without word from the server.
        game.Do(() => game.Store.girlCharData.dic["GCR01"].leftSec = 1);
        game.For(2);
        Assert.False(game.Sight.Shows("보유 중"));
    }

    [Fact]
    public void TheShopTellsHowLongAnAvatarStillLasts()
    {
        using var game = new Played().EnterLobby();
        // Seven days are given on the server, and some moments pass before the shop is read, hence
        // 6 days and 23 hours below.
        game.Server.Context.Accounts.Commit(ledger => Reward.GiveDrawn(new(game.Store.authData.userId, ledger), "AVATAR:AVT03*7", "test"));
        game.Ask(new ToS_LOBBY());
        game.OpenPage("SceneShop");
        game.Do(() => GameSceneManager.GetInstance().Go(Consts.SCENE_SHOP, Consts.PRD_CATEGORY_AVATAR));
        game.For(0.5);
        Assert.True(game.Sight.Shows("6일 23시간 남음"));
    }

    [Fact]
    public void WhoHasTooFewRubiesIsLedToWhereTheyAreSold()
    {
        using var game = new Played().OpenPage("SceneShop");
        Buy(game, "prd_moon_chest");
        game.Press("btn_Buy");
        Assert.Equal(["pop_common"], game.Popups);
        // The client itself sees that the rubies fall short: no purchase request may go out, and
        // the popup's button leads to the ruby cards instead.
        Assert.DoesNotContain(game.Line.Sent, sent => sent.StartsWith(nameof(ToS_PURCHASE_PRODUCT)));
        game.For(0.5);
        game.Press("btn_submit");
        game.For(1);
        Assert.Contains(game.App.Stage.Drawn.OfType<ListItemShopBase>(), card => card.id_product == "g_ov_ruby_50");
    }

    [Theory]
    [InlineData("prd_daily_gift", 1)]
    [InlineData("prd_moon_chest", 7)]
    public void WhatIsSoldOnceADayOrAWeekComesBackAfterIt(string product, int days)
    {
        using var game = new Played().OpenPage("SceneShop");
        game.Server.Context.Accounts.Commit(ledger => ledger.Change(game.Store.authData.userId, Asset.RubyFree, 1000, "test"));
        game.Ask(new ToS_LOBBY());
        Buy(game, product);
        game.Press("btn_Buy");
        // The card vanishes with the purchase. The direct request after it shows that the server
        // refuses a second one too, not merely that the client hides it.
        game.Until(() => !game.Store.shopDatas.recommendation.ContainsKey(product));
        Assert.NotNull(game.Ask(new ToS_PURCHASE_PRODUCT { productId = product }).Error);
        // Moves on by the full period, 86,400 seconds for the daily gift and 604,800 for the
        // weekly chest. The product returns with the next lobby answer.
        game.Stay(days * 86_400);
        game.Ask(new ToS_LOBBY());
        Assert.Contains(product, game.Store.shopDatas.recommendation.Keys);
    }

    // The price is the server's, whatever the request says; won are only taken by the payment step.
    [Theory]
    [InlineData("prd_chip_3", "RUBY:1")]
    [InlineData("prd_chip_3", "FREE:0")]
    [InlineData("g_ov_ruby_6000", "CASH:110000")]
    [InlineData("no such thing", "FREE:0")]
    public void ARequestCannotNameItsPrice(string product, string price)
    {
        using var game = new Played().EnterLobby();
        Assert.NotNull(game.Ask(new ToS_PURCHASE_PRODUCT { productId = product, price = price }).Error);
        // Read from the server's books and not from the client's store, to show that the refused
        // request took none of the 100 rubies.
        Assert.Equal(100, game.Server.Context.Accounts.Balance(game.Store.authData.userId, Asset.RubyFree));
    }

    /// <summary>
    /// Taps the purchase button on the first drawn card of the product and returns with the
    /// confirmation open and nothing paid yet. The card must be on the current tab, or First
    /// throws, and no other popup may be open.
    /// </summary>
    private static void Buy(Played game, string product)
    {
        var card = game.App.Stage.Drawn.OfType<ListItemShopBase>().First(card => card.id_product == product);
        game.Do(() => game.App.Pointer.Tap(card.Find("btnPurchase")!));
        game.For(0.4);
        Assert.Equal(["pop_confirmPurchase"], game.Popups);
    }
}
