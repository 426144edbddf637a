/*
 * Plays the results of a purchase as boxes and ends with buttons to close or to buy again. Init
 * queues the entries and starts Begin, which drops the first box; Open bursts a box, Show waits
 * for that, and ShowEntry takes one entry off the queue and shows its rewards. While entries
 * remain, a timer or the next button leads back to Open; Skip cuts this short. Land starts the
 * reward flight once for a draw, when the view hides or a new draw replaces the old.
 */
using System.Globalization;
using System.Numerics;

namespace Client;

/// <summary>Opens the boxes of a draw one after the other, or shows all at once, and offers to draw again.</summary>
public sealed class UIShopLuckyBoxResult : Node
{
    private const double timeSkip = 1, FirstSound = 0.2;
    private const int FewEntries = 3;

    private readonly Node body = new("body");
    private readonly UIShopLuckyBoxEffect progress = new() { Y = 20 };
    private readonly Node resultUi = new("ResultUi");
    private readonly ListItemSkipReward panel1 = new() { Name = "SingleLockBoxRewardPanel1", Y = 40 }, panel2 = new() { Name = "SingleLockBoxRewardPanel2", Y = 40 };
    private readonly UIShopSkipReward shopSkipReward = new() { Y = 30, Active = false };
    private readonly Label remainCount = new() { Name = "remainCount", FontSize = 20, Weight = Weight.Bold, Y = 262 };
    private readonly Label info = new() { Name = "info", FontSize = 16, Color = Ink.Second, Y = -156 };
    private readonly Grid btns = new() { Name = "btns", Gap = new(20, 0), Y = -222 };
    private readonly GameButton ok, next, btnSkip;
    private readonly PriceButton[] buys;
    private readonly Queue<string> q_Data = new();
    private List<string> resultDatas = [];
    private KeyValuePair<string, P_Product>[] shopData = [];
    /// <summary>
    /// Clock time at which the shown entry appeared, while more wait; below zero the timer is off.
    /// </summary>
    private double timeTimerOn = -1;
    /// <summary>
    /// True while no draw is owed its reward flight; it starts so, and the first Init sends
    /// nothing.
    /// </summary>
    private bool landed = true;

    public UIShopLuckyBoxResult()
    {
        (Name, Order, Group, Active) = ("result", 500, true, false);
        Add(new Sprite(Pictures.White) { Size = new(Stage.MaxWidth, Stage.Height + 8), Tint = Color.Hex("#04041A"), Alpha = 0.9f, Touchable = true });
        Add(body);
        body.Add(progress);
        body.Add(resultUi);
        Node[] parts = [panel1, panel2, shopSkipReward, remainCount, info, btns];
        foreach (var part in parts) resultUi.Add(part);
        ok = btns.Add(new GameButton("navy", LocalizingManager.GetStr("ok"), new(190, 60), Ok) { Name = "Ok" });
        buys = [.. new[] { "btnBuy1", "btnBuy10" }.Select((name, place) => btns.Add(new PriceButton("gold", new(210, 60), () => BuyAgain(place)) { Name = name }))];
        next = btns.Add(new GameButton("jade", LocalizingManager.GetStr("next"), new(190, 60), Open) { Name = "Next" });
        btnSkip = body.Add(new GameButton("navy", LocalizingManager.GetStr("skip"), new(150, 48), Skip) { Name = "btnSkip", Y = -222 });
    }

    /// <summary>Buys once more: a product's id and the product.</summary>
    public Action<string, P_Product>? onBuy { get; set; }

    /// <summary>Begins with the first box.</summary>
    /// <param name="results">One entry a box, each with one reward or two.</param>
    /// <param name="again">What can be bought again: one product, or one draw and ten.</param>
    public void Init(List<string>? results, Dictionary<string, P_Product> again)
    {
        // Must come before resultDatas is replaced: buying again calls Init while the view is
        // still open, and the former draw would miss its flight.
        Land();
        resultDatas = results ?? [];
        q_Data.Clear();
        body.Active = resultDatas.Count > 0;
        if (!body.Active) return;
        landed = false;
        foreach (string entry in resultDatas) q_Data.Enqueue(entry);
        shopData = [.. again];
        bool avatar = resultDatas.Exists(entry => entry.Contains(Consts.PRD_CATEGORY_AVATAR));
        progress.HoldsAvatar = avatar;
        info.Text = LocalizingManager.GetStr(avatar ? "pick_avatar_info" : "luckybox_result_info_guide");
        foreach (var (place, button) in buys.Index())
            if (place < shopData.Length) button.Show(shopData[place].Value.price, shopData.Length == 1 ? "" : " · " + LocalizingManager.GetStr("count", place == 0 ? "1" : "10"));
        // Ends an opening that still runs; its ShowEntry would take an entry from the new queue.
        StopRoutines();
        Run(Begin());
    }

    protected override void OnShow() => BackManager.GetInstance().AddEvent(this, OnBack);

    protected override void OnHide()
    {
        BackManager.GetInstance().RemoveEvent(this);
        Land();
    }

    protected override void OnFrame()
    {
        if (timeTimerOn >= 0 && App.Clock.Time - timeTimerOn > timeSkip) Open();
    }

    private IEnumerator<Wait> Begin()
    {
        timeTimerOn = -1;
        (progress.Active, resultUi.Active, btnSkip.Active) = (true, false, false);
        // The card is drawn while the box comes down.
        panel1.SetReward(LuckyBoxRewardData.ParsEntry(resultDatas[0])[0], false);
        foreach (var picture in panel1.All<Sprite>()) _ = picture.Ready;
        After(FirstSound, () => SoundManager.GetInstance().PlaySFXAddressable("SFX_LUCKYBOX_FIRST"));
        yield return Wait.For(progress.Init());
        Open();
    }

    /// <summary>
    /// Reached from Begin, from the timer and from the next button. Stopping the timer and hiding
    /// the results at once keeps the same box from being opened twice.
    /// </summary>
    private void Open()
    {
        timeTimerOn = -1;
        resultUi.Active = false;
        if (q_Data.Count == 0) return;
        progress.Active = btnSkip.Active = true;
        // For the first box the queue is still full, 10 of 10, and its sound came with the fall;
        // from the second on, 9 of 10, this one plays.
        if (q_Data.Count < resultDatas.Count) SoundManager.GetInstance().PlaySFXAddressable("SFX_LUCKYBOX_AFTER");
        Run(Show(progress.Open()));
    }

    private IEnumerator<Wait> Show(Tween opening)
    {
        yield return Wait.For(opening);
        // Who skipped has seen it already.
        if (progress.Active) ShowEntry();
    }

    private void ShowEntry()
    {
        progress.Active = btnSkip.Active = shopSkipReward.Active = false;
        // Dequeued before the counts below are read: after the first of 10 boxes the label says
        // 9/10, and after the last the queue is empty, so the timer stays off and the final
        // buttons come.
        var rewards = LuckyBoxRewardData.ParsEntry(q_Data.Dequeue());
        panel1.Active = true;
        panel2.Active = rewards.Count > 1;
        panel1.X = panel2.Active ? -200 : 0;
        panel2.X = 200;
        panel1.SetReward(rewards[0], false);
        if (panel2.Active) panel2.SetReward(rewards[1], false);
        foreach (var panel in new[] { panel1, panel2 })
        {
            panel.CancelTweens();
            panel.Scale = new(0.5f);
            panel.ScaleTo(1, 0.3).With(Ease.OutBack);
        }
        remainCount.Active = resultDatas.Count > 1;
        remainCount.Text = string.Format(CultureInfo.InvariantCulture, "남은 결과:{0}/{1}", q_Data.Count, resultDatas.Count);
        ShowButtons(q_Data.Count > 0);
        timeTimerOn = q_Data.Count > 0 ? App.Clock.Time : -1;
        resultUi.Active = true;
    }

    private void ShowButtons(bool more)
    {
        next.Active = more;
        ok.Active = !more;
        // Buying again waits for the last entry. Button and product share their place: one product
        // shows the first button, two show both, three or more show none.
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
        StopRoutines();
        // With one or two entries, skipping only cuts the current box short, and a second box
        // still opens by itself. From three on the queue is emptied and all results stand
        // together, those already seen too.
        if (resultDatas.Count < FewEntries)
        {
            ShowEntry();
            return;
        }
        q_Data.Clear();
        timeTimerOn = -1;
        progress.Active = btnSkip.Active = panel1.Active = panel2.Active = remainCount.Active = false;
        resultUi.Active = shopSkipReward.Active = true;
        shopSkipReward.Init(resultDatas);
        ShowButtons(false);
    }

    private void Ok() => Active = false;

    private void BuyAgain(int place)
    {
        if (place < shopData.Length) onBuy?.Invoke(shopData[place].Key, shopData[place].Value);
    }

    private void OnBack()
    {
        // Back closes the view only at the end, with results in sight and the timer off. While a
        // box opens or more entries wait, it does nothing here.
        if (resultUi.Active && timeTimerOn < 0) Ok();
    }

    // The rewards reach the wallet when the player has seen them.
    private void Land()
    {
        if (landed) return;
        landed = true;
        RewardFlight.Start(resultDatas, new(0, 40));
    }
}
