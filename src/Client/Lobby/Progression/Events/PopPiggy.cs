/*
 * Shows how much the bank holds against the goal of its current stage and lets the player open it,
 * for free or for a price. Init fills the popup: it runs on showing, on a change of the event data
 * and when the notice arrives, and it keeps what it read in currPiggyData. Press then acts on that
 * state: a free bank goes straight to Open, a paid one goes through Ask and its question, and
 * otherwise the popup closes.
 */
using System.Globalization;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;
using E_STATE = Client.Net.PiggyEventData.E_STATE;

namespace Client.Lobby.Progression;

/// <summary>The piggy bank: how full it is, and the way to open it.</summary>
[Popup("pop_piggy")]
public sealed class PopPiggy : PopupBase
{
    private const float Width0 = 680, BarWidth = 340;

    /// <summary>
    /// Init looks a state up by index, so one without an entry here would throw.
    /// </summary>
    private static readonly Dictionary<E_STATE, (string Title, string Button, string Ramp)> Panels = new()
    {
        [E_STATE.EMPTY] = ("event_bank_title_empty", "event_bank_popup_button_empty", "navy"),
        [E_STATE.FULL_PAY] = ("event_bank_title_full", "event_bank_popup_button_full_pay", "gold"),
        [E_STATE.FULL_FREE] = ("event_bank_title_full", "event_bank_popup_button_full_free", "gold"),
        [E_STATE.COMPLETE] = ("event_bank_title_complete", "event_bank_popup_button_complete", "navy"),
    };

    private readonly Label title, lbRcvCount, lbRemainTime, lbRcvAmount;
    private readonly PointList detail = new() { FontSize = 14.5f, Color = Ink.Second, Y = -17 };
    private readonly ProgressBar barRcv = new("well", "bar:gold", new(BarWidth, 30)) { Name = "progress" };
    private readonly Sprite piggy = new("popup/piggy") { Name = "piggy", Position = new(-186, -34) };
    private readonly PriceButton btn;
    /// <summary>
    /// Arrives after the popup is shown; Init writes it while the bank is not full.
    /// </summary>
    private string notice = "";
    private PiggyEventData? currPiggyData;

    public PopPiggy()
    {
        var frame = Body.Add(new PopupFrame(new(Width0, 410), LocalizingManager.GetStr("event_title_" + Consts.EVT_PIGGYBANK), Close));
        frame.Add(new Sprite("common/rays") { Size = new(330, 330), Tint = Ramp.Pink.Mid, Alpha = 0.22f, Position = new(-186, -24) });
        frame.Add(piggy);
        frame.Add(new Sprite("well")
        {
            Size = new(150, 34), Position = new(-248, 122),
            Children =
            {
                new Sprite("icon/clock") { Size = new(26, 26), X = -56 },
                (lbRemainTime = Line("remainTime", 15, Weight.Bold, 104, 10)),
            },
        });
        frame.Add(new Sprite("well")
        {
            Size = new(96, 34), Position = new(-112, 122), Children = { (lbRcvCount = Line("rcvCount", 15, Weight.Bold, 86)) },
        });
        var side = frame.Add(new Node("state") { X = 138 });
        side.Add(title = Line("title", 23, Weight.ExtraBold, BarWidth));
        title.Y = 104;
        side.Add(lbRcvAmount = Line("amount", 27, Weight.Black, BarWidth));
        lbRcvAmount.Y = 56;
        lbRcvAmount.Gradient = Ink.Money;
        lbRcvAmount.Outline = Ramp.Gold.Ink;
        side.Add(barRcv).Y = 10;
        side.Add(detail);
        btn = side.Add(new PriceButton("gold", new(260, 60), Press) { Name = "btnReceive", Y = -150 });
        Listen(Data.eventDatas.OnChange, Init);
    }

    private static WebServerData Data => WebServerData.GetInstance();

    protected override void OnShow()
    {
        base.OnShow();
        notice = "";
        // The popup is filled before the request, so it does not wait for the notice; the reply
        // fills it a second time.
        Init();
        if (Data.eventDatas.piggyEvent?.GetValueOrDefault("NOTICE") is { Length: > 0 } code)
            WebServerIO.GetInstance().Request(new ToS_EVENT_NOTICE { noticeCode = code }, true).OnComplete += reply =>
            {
                notice = ServerText.Plain(reply.noticeData);
                Init();
            };
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Wiggle starts itself anew at each end, so it has to be cancelled here, and the turn
        // undone in case it stopped half way.
        piggy.CancelTweens();
        piggy.Rotation = 0;
    }

    private static Label Line(string name, float size, Weight weight, float width, float x = 0) =>
        new() { Name = name, FontSize = size, Weight = weight, Fit = true, Size = new(width, size * 1.5f), X = x };

    private void Init()
    {
        // A change of data or a late reply can come while the popup is hidden.
        if (!OnStage) return;
        if (!Data.eventDatas.CheckOpenPiggy)
        {
            Close();
            return;
        }
        var data = currPiggyData = new PiggyEventData(Data.eventDatas.piggyEvent!);
        var state = data.GetState();
        // A stage without a goal gives 0, which is why the division below uses at least 1.
        var goal = data.dic_Goal.GetValueOrDefault(data.GetStage());
        var full = data.IsFull;
        lbRemainTime.Text = StringUtil.GetTimeShortString(Data.eventDatas.TimeLeft(Consts.EVT_PIGGYBANK));
        lbRcvCount.Text = LocalizingManager.GetStr("event_bank_receive_count", data.Rcvd, data.StepCount);
        title.Text = LocalizingManager.GetStr(Panels[state].Title);
        lbRcvAmount.Text = full
            ? LocalizingManager.GetStr("event_bank_ready", StringUtil.ParseMoney(goal, Consts.ASSET_TYPE_CHIP))
            : state == E_STATE.COMPLETE ? "" : StringUtil.ParseMoney(data.Prog);
        // A full bank fills the bar whatever Prog says and a completed one empties it; otherwise
        // 250 of 1000 gives 0.25.
        barRcv.Value = full ? 1 : state == E_STATE.COMPLETE ? 0 : data.Prog / (float)Math.Max(1, goal);
        barRcv.Label.Text = state == E_STATE.EMPTY ? $"{StringUtil.ParseMoney(data.Prog)} / {StringUtil.ParseMoney(goal)}" : "";
        detail.Write(full ? LocalizingManager.GetStr("event_bank_get_info_guide") : notice, BarWidth - 16);
        btn.Paint(Panels[state].Ramp);
        var text = LocalizingManager.GetStr(Panels[state].Button);
        if (state == E_STATE.FULL_PAY) btn.Show(data.dic_Price[data.GetStage()], " " + text);
        else btn.Write("", text);
        // Without this, each Init on a full bank would start a further wiggle beside the running
        // one.
        piggy.CancelTweens();
        piggy.Rotation = 0;
        // Wiggle makes two full swings of 4 either way in the first fifth of its run, with the
        // first peak at a share of 0.025, and rests for the remainder.
        if (full) Wiggle();
    }

    // A full bank cannot keep still.
    private void Wiggle() =>
        piggy.Animate(3, share => piggy.Rotation = share < 0.2f ? MathF.Sin(share / 0.2f * MathF.Tau * 2) * 4 : 0).Then(Wiggle);

    private void Press()
    {
        var state = currPiggyData?.GetState();
        if (state is E_STATE.FULL_FREE) Open();
        else if (state is E_STATE.FULL_PAY) Ask(currPiggyData!.dic_Price[currPiggyData.GetStage()]);
        else Close();
    }

    private void Ask(string price)
    {
        // A price that fails the check of assets or cannot be parsed ends here, before a question
        // is shown.
        if (!WebServerManager.GetInstance().CheckAssets(price, true) || MoneyData.Parse(price) is not { } money) return;
        var question = PopConfirmPurchase.Create(piggy.Picture);
        // Open reads currPiggyData when the player confirms, so it uses the data of the latest
        // Init.
        question.OnConfirm = Open;
        question.Init(LocalizingManager.GetStr("event_bank_get_goods_alert_info"),
            LocalizingManager.GetStr("event_bank_get_goods_alert_info_title"), money.value.ToString(CultureInfo.InvariantCulture),
            Ware.IconOf(money.type));
    }

    private void Open()
    {
        // The data is there by now, because both ways to this method start from a state that Press
        // read from it.
        var stage = currPiggyData!.GetStage();
        // The reward is put together as type:amount from the goal of the stage, for the flight
        // from the piggy; the request carries only the event and the stage.
        var reward = $"{Consts.ASSET_TYPE_CHIP}:{currPiggyData.dic_Goal[stage]}";
        var request = new ToS_EVENT { eventId = Consts.EVT_PIGGYBANK, eventVal = stage.ToString(CultureInfo.InvariantCulture) };
        RewardFlight.OnReply(WebServerIO.GetInstance().Request(request, true), reward, piggy.WorldPosition);
    }
}
