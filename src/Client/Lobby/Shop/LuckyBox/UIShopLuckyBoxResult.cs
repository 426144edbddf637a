/*
 * Plays the opening of a bought draw. Draw sends the purchase and lets the caller start the view,
 * which Init does: it queues the entries and runs Begin, where the capsule comes down. Open bursts
 * it and ShowEntry takes one entry from the queue; Next or the timer in OnFrame leads back to Open
 * until none is left and the buttons to leave or buy again appear. Skip cuts this short, for one
 * entry or for all, depending on their number.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>Opens the boxes of a draw one after the other, or shows all at once, and offers to draw again.</summary>
public sealed class UIShopLuckyBoxResult : Node
{
    private const double timeSkip = 1, FirstSound = 0.2;
    /// <summary>
    /// With fewer entries than this, Skip reveals just the current box; from three on it shows all
    /// at once.
    /// </summary>
    private const int FewEntries = 3;

    private readonly Node body = new("body");
    private readonly Radiance fx_CapsuleOpen_01 = new("fx_CapsuleOpen_01", Ramp.Gold.Mid, 900) { Y = 40 };
    private readonly Node burst = UIShopLuckyBoxEffect.Burst();
    private readonly UIShopLuckyBoxEffect progress;
    private readonly Node resultUi = new("ResultUi");
    private readonly ListItemSkipReward panel1 = new() { Name = "SingleLockBoxRewardPanel1", Y = 40 };
    private readonly ListItemSkipReward panel2 = new() { Name = "SingleLockBoxRewardPanel2", Y = 40 };
    private readonly UIShopSkipReward shopSkipReward = new() { Y = 30, Active = false };
    private readonly Label remainCount = new() { Name = "remainCount", FontSize = 20, Weight = Weight.Bold, Y = 262 };
    private readonly PageNote info = new("info", "") { Y = -166 };
    private readonly Grid btns = new() { Name = "btns", Gap = new(20, 0), Y = -236 };
    private readonly GameButton ok, next, btnSkip;
    private readonly PriceButton[] buys;
    /// <summary>
    /// Holds what is still unopened, while resultDatas keeps all; comparing the two counts tells
    /// how far the opening has come.
    /// </summary>
    private readonly Queue<string> q_Data = new();
    private List<string> resultDatas = [];
    private KeyValuePair<string, P_Product>[] shopData = [];
    /// <summary>
    /// The clock time at which the current entry appeared, or -1 while nothing is to open by
    /// itself.
    /// </summary>
    private double timeTimerOn = -1;
    private Routine? opening, prizes;

    public UIShopLuckyBoxResult()
    {
        Name = "result";
        Order = 500;
        Group = true;
        Active = false;
        progress = new(burst) { Y = 20 };
        Add(new Figure("shop/clouds") { PlaysWhenShown = "idle", Touchable = true });
        Add(body).Children.Add([fx_CapsuleOpen_01, progress, burst, resultUi]);
        Add(new Anchor(1, 1)).Add(new ViewRuby(136)).Corner(-152, 14);
        resultUi.Children.Add([panel1, panel2, shopSkipReward, remainCount, info, btns]);
        ok = btns.Add(new GameButton("navy", LocalizingManager.GetStr("ok"), new(190, 60), Ok) { Name = "Ok" });
        buys = [Buy("btnBuy1", 0), Buy("btnBuy10", 1)];
        // Who taps on and on to hurry must never meet a price there.
        var corner = body.Add(new Anchor(1, -1));
        next = corner.Add(new GameButton("jade", LocalizingManager.GetStr("next"), new(170, 60), Open) { Name = "Next" });
        btnSkip = corner.Add(new GameButton("navy", LocalizingManager.GetStr("skip"), new(170, 60), Skip) { Name = "btnSkip" });
        // Both share one place and take turns: Open hides Next and shows Skip, ShowEntry does the
        // reverse while entries remain.
        next.Position = btnSkip.Position = new(-110, 84);
    }

    /// <summary>Buys once more: a product's id and the product.</summary>
    public Action<string, P_Product>? onBuy { get; set; }

    /// <summary>Buys something to open; the view stays as it is until the reply brings something.</summary>
    /// <param name="again">Buys it once more.</param>
    /// <param name="show">Begins the view with the reply.</param>
    public void Draw(string key, P_Product product, Action<string, P_Product> again, Action<ToC_PURCHASE_PRODUCT> show)
    {
        var session = WebServerManager.GetInstance();
        if (!session.CheckAssets(product.price, true, ProductPopupManager.GoRubyShop)) return;
        // Without a request there is no reply to wait for, and onBuy keeps its former action.
        if (session.PurchaseProduct(key, product, true, true, false) is not { } request) return;
        request.OnComplete += reply =>
        {
            if (reply.resultData is not { Count: > 0 }) return;
            onBuy = again;
            Active = true;
            show(reply);
        };
    }

    /// <summary>Begins with the first box.</summary>
    /// <param name="results">One entry a box, each with one reward or two.</param>
    /// <param name="again">What can be bought again: one product, or one draw and ten.</param>
    public void Init(List<string>? results, Dictionary<string, P_Product> again)
    {
        // A routine left from the last draw could otherwise take an entry from the new queue.
        StopRoutines();
        resultDatas = results ?? [];
        q_Data.Clear();
        body.Active = resultDatas.Count > 0;
        if (!body.Active) return;
        prizes = MoneyOnTheWay.GetInstance().Hold(this, resultDatas);
        foreach (var entry in resultDatas) q_Data.Enqueue(entry);
        shopData = [.. again];
        // One avatar among the entries is enough to give the whole draw its skin and its note.
        var avatar = resultDatas.Exists(entry => entry.Contains(Consts.PRD_CATEGORY_AVATAR));
        progress.SetSkin(avatar ? UIShopLuckyBoxEffect.E_SKIN.AVATAR : UIShopLuckyBoxEffect.E_SKIN.SPADE);
        info.Text = LocalizingManager.GetStr(avatar ? "pick_avatar_info" : "luckybox_result_info_guide");
        foreach (var (place, (_, product)) in shopData.Take(buys.Length).Index())
        {
            // A single product shows its price alone; of two, the first stands for one draw and
            // the second for ten.
            if (shopData.Length == 1) buys[place].Show(product.price);
            else buys[place].ShowDraws(product.price, place == 0 ? 1 : 10);
        }
        Run(Begin());
    }

    protected override void OnShow() => BackManager.GetInstance().AddEvent(this, OnBack);

    protected override void OnHide()
    {
        BackManager.GetInstance().RemoveEvent(this);
        // The rewards reach the displays when the player has seen them.
        if (prizes is { Ended: false }) RewardFlight.Start(resultDatas, new(0, 40));
    }

    protected override void OnFrame()
    {
        // Open sets the timer back to -1, so it fires once for an entry.
        if (timeTimerOn >= 0 && App.Clock.Time - timeTimerOn > timeSkip) Open();
    }

    private PriceButton Buy(string name, int place) =>
        btns.Add(new PriceButton("gold", new(210, 60), () => BuyAgain(place)) { Name = name });

    private IEnumerator<Wait> Begin()
    {
        timeTimerOn = -1;
        progress.Active = true;
        fx_CapsuleOpen_01.Active = burst.Active = resultUi.Active = btnSkip.Active = next.Active = false;
        // All rewards have their pictures by the time the first box is down.
        shopSkipReward.Init(resultDatas);
        shopSkipReward.Prepare();
        After(FirstSound, () => SoundManager.GetInstance().PlaySFXAddressable("SFX_LUCKYBOX_FIRST"));
        // Skip is hidden until the capsule is down; only Open brings it up.
        yield return Wait.For(progress.Init());
        Open();
    }

    private void Open()
    {
        timeTimerOn = -1;
        fx_CapsuleOpen_01.Active = resultUi.Active = next.Active = false;
        // Ends here when nothing is left, so ShowEntry can count on an entry to take.
        if (q_Data.Count == 0) return;
        fx_CapsuleOpen_01.Active = progress.Active = btnSkip.Active = true;
        // Silent for the first box, whose sound Begin has started: the queue is still full then.
        if (q_Data.Count < resultDatas.Count) SoundManager.GetInstance().PlaySFXAddressable("SFX_LUCKYBOX_AFTER");
        opening = Run(Show(progress.Open()));
    }

    private IEnumerator<Wait> Show(Ending lid)
    {
        yield return Wait.For(lid);
        // Who skipped has seen it already.
        if (progress.Active) ShowEntry();
    }

    private void ShowEntry()
    {
        progress.Active = btnSkip.Active = shopSkipReward.Active = false;
        // Taken out before the counting below, so the first of three boxes reports 2 left of 3.
        var rewards = LuckyBoxRewardData.ParsEntry(q_Data.Dequeue());
        panel1.Active = true;
        panel2.Active = rewards.Count > 1;
        // A single reward stands in the middle, two stand 200 to either side.
        panel1.X = panel2.Active ? -200 : 0;
        panel2.X = 200;
        panel1.SetReward(rewards[0], false);
        if (panel2.Active) panel2.SetReward(rewards[1], false);
        foreach (var panel in new[] { panel1, panel2 })
        {
            // A panel may still be growing from the entry before; that tween must not go on beside
            // the new one.
            panel.CancelTweens();
            panel.Scale = new(0.5f);
            panel.ScaleTo(1.2f, 0.3).With(Ease.OutBack);
        }
        remainCount.Active = resultDatas.Count > 1;
        remainCount.Text = LocalizingManager.GetStr("luckybox_remain", q_Data.Count, resultDatas.Count);
        ShowButtons(q_Data.Count > 0);
        // The last entry starts no timer, so it stays until the player leaves or buys again.
        timeTimerOn = q_Data.Count > 0 ? App.Clock.Time : -1;
        resultUi.Active = true;
    }

    private void ShowButtons(bool more)
    {
        next.Active = more;
        ok.Active = !more;
        // One product shows the first button, two show both, and more than two show none.
        foreach (var (place, button) in buys.Index()) button.Active = !more && place < shopData.Length && shopData.Length <= buys.Length;
        // Only the larger draw is the main action.
        buys[0].Paint(shopData.Length == 2 ? "jade" : "gold");
    }

    private void Skip()
    {
        var sounds = SoundManager.GetInstance();
        sounds.StopAddressableSFX("SFX_LUCKYBOX_FIRST");
        sounds.StopAddressableSFX("SFX_LUCKYBOX_AFTER");
        sounds.PlaySFXAddressable("SFX_LUCKYBOX_SKIP");
        // Stops the wait for the lid, which could otherwise reveal a second entry after this one.
        opening?.Stop();
        fx_CapsuleOpen_01.Active = false;
        if (resultDatas.Count < FewEntries)
        {
            ShowEntry();
            return;
        }
        // Everything counts as opened now; the overview was already filled in Begin.
        q_Data.Clear();
        timeTimerOn = -1;
        progress.Active = btnSkip.Active = panel1.Active = panel2.Active = remainCount.Active = false;
        resultUi.Active = shopSkipReward.Active = true;
        ShowButtons(false);
    }

    /// <summary>
    /// Hiding the view leads to OnHide, where the rewards set off.
    /// </summary>
    private void Ok() => Active = false;

    private void BuyAgain(int place)
    {
        shopSkipReward.Active = false;
        if (place < shopData.Length) onBuy?.Invoke(shopData[place].Key, shopData[place].Value);
    }

    private void OnBack()
    {
        // Going back works only once the last result stands; while a capsule opens or the timer
        // runs, it is ignored.
        if (resultUi.Active && timeTimerOn < 0) Ok();
    }
}
