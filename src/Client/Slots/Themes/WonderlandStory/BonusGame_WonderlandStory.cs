using System.Numerics;
using static Shared.Consts_WonderlandStory;

namespace Client.Slots.WonderlandStory;

/// <summary>The table of cards. Two of a kind leave it and raise the pay or the multiplier; one card ends the game.</summary>
public sealed class BonusGame_WonderlandStory : SlotPart
{
    private const int Columns = 5;
    private const float LastCardStays = 0.6f, EndEffectTime = 4, BesideLastCard = 300;

    private static readonly Vector2 Pitch = new(128, 150);

    private readonly WonderlandStorySlot machine;
    private readonly List<Card_WonderlandStory> list_go = [];
    private readonly Figure BonusEndSfxGO = new(WonderlandStorySlot.Art("card-end"))
    {
        Active = false, Order = 200, PlaysWhenShown = "play",
    };
    private readonly Figure jackpot = new(WonderlandStorySlot.Art("card-jackpot"))
    {
        Name = "jackpot", Active = false, Order = 200, Scale = new(0.72f),
    };
    // Between the coin of the upper bar and the first row of cards.
    private readonly Banner invitation = new("slot_pick_WonderlandStory") { Name = "invitation", Y = 231, Scale = new(0.85f) };
    private Card_WonderlandStory? lastPicked;

    public BonusGame_WonderlandStory(WonderlandStorySlot machine)
        : base(machine)
    {
        this.machine = machine;
        Name = "BonusGame";
        Y = 30;
        Active = false;
        Add(new Sprite(WonderlandStorySlot.Art("card-table")));
        var rows = (machine.Odds.Cards + Columns - 1) / Columns;
        for (var place = 0; place < machine.Odds.Cards; place++)
        {
            var pick = place;
            var at = new Vector2(place % Columns - (Columns - 1) / 2f, (rows - 1) / 2f - place / Columns) * Pitch;
            list_go.Add(Add(new Card_WonderlandStory(machine)
            {
                Name = $"card{place}", Position = at, Clicked = () => OnClickCard(pick), YieldsToPanels = true,
            }));
        }
        BonusEndSfxGO.Layer("book")!.Add(new Figure(WonderlandStorySlot.Art("the-end")));
        Children.Add([invitation, BonusEndSfxGO, jackpot]);
        Listen(machine.Manager.OnWaitForPick, () => Invite(true));
    }

    public int Multiplier { get; private set; }

    /// <summary>The running pay, without the multiplier.</summary>
    public long WinPay { get; private set; }

    public bool isClickEnable => Machine.Manager.CanPick;

    /// <summary>Every card but the one that ends the game has been picked.</summary>
    public bool IsJackpot => GetOffCards().Count == 1 && lastPicked?.index != CARD_NUMBER_LOSE;

    /// <summary>The places of the cards that lie face down.</summary>
    public IReadOnlyList<int> GetOffCards() => [.. list_go.Index().Where(card => card.Item.IsBack).Select(card => card.Index)];

    /// <summary>Lays all cards face down, with what the wheel has brought.</summary>
    public void ResetCardStart()
    {
        Multiplier = (int)machine.Result.Option_bonus_bet_x;
        WinPay = machine.Result.Option_bonus_pay;
        BonusEndSfxGO.Active = jackpot.Active = false;
        foreach (var card in list_go) card.ResetCard();
        Invite(false);
    }

    /// <summary>Lays the table as the player left it: single cards open, pairs gone.</summary>
    public void PrevDisplay(HoodData hood)
    {
        Multiplier = hood.Picks[^1].Multiplier;
        WinPay = hood.Picks[^1].Pay;
        foreach (var pick in hood.Picks) list_go[pick.Card].OpenCard(pick.Value);
        foreach (var card in list_go.Where(card => !card.IsBack)) card.Active = Alike(card).Count() == 1;
    }

    /// <summary>The pay so far counts as shown: picks add to it.</summary>
    public void StartInitMoney() => Spin.FreeSpinTotalWinMoney = machine.Result.OldWinningCoin = WinPay;

    public void UpdateBottoUIMultiAndBet()
    {
        machine.BottomUI.SetTextBonusBet(machine.Result.Bet);
        machine.BottomUI.SetTextMBonusulti($"X{Multiplier}");
    }

    /// <summary>Lets the cards that lie face down look as if they can be picked, or not.</summary>
    public void Invite(bool clickable)
    {
        invitation.Active = clickable;
        foreach (var card in list_go) card.Invite(clickable);
    }

    /// <summary>Opens what was picked; a pair then leaves the table, and its gain flies to the bar.</summary>
    public IEnumerator<Wait> Display(HoodData hood)
    {
        var last = hood.Picks[^1];
        var savedMultiplier = Multiplier;
        Multiplier = last.Multiplier;
        WinPay = last.Pay;
        lastPicked = list_go[last.Card];
        var opening = hood.Picks.Where(pick => list_go[pick.Card].IsBack)
            .Select(pick => Run(list_go[pick.Card].OpenPhaseState(pick.Value))).ToList();
        foreach (var card in opening) yield return Wait.For(card);
        if (Alike(lastPicked).Where(card => card.Active).OrderBy(card => card.X).ToList() is not [var left, var right]) yield break;
        Run(right.DirClearCard(Directing.RightCard));
        yield return Wait.For(left.DirClearCard(Directing.LeftCard));
        Machine.Sounds.PlaySFX(last.Value == CARD_NUMBER_WILD ? "EffectBonusCardSelectWinJackpot" : "EffectBonusCardSelectWinNormal");
        if (Result.CreditChange != 0)
            yield return Wait.For(FlyGain(Directing.BonusPrize, Numeral.Large(SlotStringUtil.GetLastSize(Result.CreditChange, 28))));
        else if (Multiplier != savedMultiplier)
            yield return Wait.For(FlyGain(Directing.BonusMulti, Numeral.Multiplier(Multiplier - savedMultiplier, adds: true)));
    }

    /// <summary>The game is over: won whole, or the last card blows the others away.</summary>
    public IEnumerator<Wait> State_CompleteEndSfx()
    {
        Machine.Sounds.StopBGM();
        if (IsJackpot)
        {
            // The card that was never picked stays in sight.
            var last = list_go.Find(card => card.IsBack)!.X;
            jackpot.X = last + (last > 0 ? -BesideLastCard : BesideLastCard);
            jackpot.Active = true;
            jackpot.Play("open").Then("hold");
            Machine.Sounds.PlaySFX("EffectBonusComplete");
            yield break;
        }
        foreach (var card in list_go.Where(card => card.Active && card.index != CARD_NUMBER_LOSE)) card.Dissolve();
        BonusEndSfxGO.Position = lastPicked?.Position ?? default;
        BonusEndSfxGO.Active = true;
        Machine.Sounds.PlaySFX("EffectBonusCardSelectFail");
        After(LastCardStays, () => lastPicked?.Active = false);
        yield return Wait.Seconds(EndEffectTime);
        BonusEndSfxGO.Active = false;
    }

    /// <summary>The total is about to stand where the show of the whole table does.</summary>
    public void HideJackpot() => jackpot.Active = false;

    private void OnClickCard(int place)
    {
        if (Machine.Manager.PressPick(place)) Machine.Sounds.PlaySFX("EffectBonusCardSelect");
    }

    private IEnumerable<Card_WonderlandStory> Alike(Card_WonderlandStory card) => list_go.Where(other => other.index == card.index);

    private Tween FlyGain(Directing key, Numeral gain)
    {
        var config = machine.Config;
        var flight = machine.DM.GetDirectingData(key) with
        {
            time = config.duringClear_GainTime,
            delayTime = config.delayCardMatching_GainTime,
            isBezierPath = false,
        };
        return DirectingManager.PlayDirectingData(flight, machine.DM.Create(gain, WorldPosition).StandOut())
            .AtStart(() => Machine.Sounds.PlaySFX("EffectBonusPrizeMove"));
    }
}
