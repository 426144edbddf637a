/*
 * Shows the stakes on one betting area and moves coins whenever they change. Stake reports enter
 * through OnChange, which compares them with the last amount in dic and lets only the difference
 * fly in. Round results start a Settle routine per seat, which sweeps a lost bet to the dealer or
 * pays a won one and sends it home. Flying coins are separate short-lived stacks; those on the
 * felt are kept and redrawn.
 */
using System.Numerics;

namespace Client.Tables.Baccarat;

/// <summary>The seven stacks of an area, and the coins that fly between them, the seats and the dealer.</summary>
public sealed class BCR_ViewCoins : BaccaratView
{
    /// <summary>A flight; the wait before winnings come; their flight; their rest on the area.</summary>
    public const double TW_SPEED = 0.5, TW_RESULT = 0.5, TW_SLOW = 1, TW_TERM = 0.5;

    /// <summary>When a bet that has won leaves its area.</summary>
    public const double PaidTime = TW_RESULT + TW_SLOW + TW_TERM;

    private const double TIME_ALPHA_DELAY = 0.25, TIME_ALPHA = 0.25;
    private const int FlightOrder = 10;

    private readonly BaccaratBettingType type;
    private readonly Sprite fx = new("baccarat/chip-mine") { Name = "fx", Active = false };
    private readonly BCR_ViewCoinObject[] list_view;
    /// <summary>The stake that was last seen at each seat.</summary>
    private readonly long[] dic = new long[BaccaratLayout.Seats + 1];
    /// <summary>
    /// The running payment of each seat, kept so that OnChange can stop it. Like dic it is indexed
    /// by seat number, so slot 0 stays empty.
    /// </summary>
    private readonly Routine?[] settling = new Routine?[BaccaratLayout.Seats + 1];
    private bool isFirst = true;

    public BCR_ViewCoins(AreaShape shape)
    {
        Name = "coins_" + shape.Key;
        type = shape.Type;
        list_view =
            [.. BaccaratLayout.SeatNumbers.Select(seat => new BCR_ViewCoinObject { Position = shape.Stack(seat), useShadow = true })];
        Add(fx);
        // Only the children are sorted by height; list_view keeps the order of the seats, on which
        // StackOf relies.
        Children.Add(list_view.OrderByDescending(stack => stack.Y));
        Listen(Players.OnChange, OnChange);
        Listen(Manager.OnGC, RemoveMyBetFX);
        Listen(BCR_CardGameFX.OnResultBetAreaCoin, bet =>
        {
            if (bet.Area != type || !IsSeat(bet.Seat)) return;
            // Noted before the payment is shown, so that a later report of this same amount does
            // not count as a raise and send coins flying again.
            dic[bet.Seat] = bet.Returned;
            settling[bet.Seat] = Run(Settle(bet.Seat, bet.Stake, bet.Returned));
        });
    }

    public BCR_ViewCoinObject StackOf(int seat) => list_view[seat - 1];

    private static bool IsSeat(int seat) => seat is >= 1 and <= BaccaratLayout.Seats;

    private void OnChange(int seat)
    {
        if (!IsSeat(seat)) return;
        long stake = Players.GetBetting(seat, type), before = dic[seat];
        dic[seat] = stake;
        // A round that is still being paid when the next one begins would sweep the new bets away.
        if (Data.step != BaccaratGameStep.GAMERESULT) settling[seat]?.Stop();
        // A raise from 100 to 250 sends 150 flying towards a stack that will show 250. An equal or
        // lower stake above zero redraws nothing, and zero clears the stack.
        if (stake > before && !isFirst)
        {
            AddCoinFX(seat, stake, stake - before);
            return;
        }
        if (isFirst || stake == 0) StackOf(seat).Init(stake);
        isFirst = false;
        SetMyBetFX(seat);
    }

    private void AddCoinFX(int seat, long total, long added)
    {
        var stack = StackOf(seat);
        // Read before SetData, which replaces the coins that GetLenght counts; the flight must aim
        // at the top of the stack still seen.
        var lying = stack.GetLenght();
        stack.SetData(total);
        var coins = CreateCoins(added, BaccaratLayout.Seat(seat));
        Sound("BACCART_COIN_BETTING");
        coins.MoveTo(GetBetPosition(seat, lying), TW_SPEED).With(Ease.OutExpo).Then(coins.Destroy);
        if (lying > 0) coins.FadeTo(0, TIME_ALPHA).Delay(TIME_ALPHA_DELAY);
        // On an empty place the stack appears when the flight lands, after 0.5 seconds. On a lying
        // stack it is redrawn after 0.25, with its coins dropping in while the flying ones fade.
        After(lying > 0 ? TIME_ALPHA_DELAY : TW_SPEED, () =>
        {
            SetMyBetFX(seat);
            stack.Display(isTween: lying > 0);
            Sound("BACCART_COIN_BETTING_STACK");
        });
    }

    /// <summary>
    /// A stake of 100 that returns 200 gets 100 from the dealer after 0.5 seconds, shows 200 at
    /// 1.5, leaves at 2 and raises OnFX at 2.5. A return equal to the stake keeps the same timing
    /// without winnings or OnFX; a smaller one is swept off at once.
    /// </summary>
    private IEnumerator<Wait> Settle(int seat, long stake, long returned)
    {
        if (returned < stake)
        {
            Sweep(seat, stake, BaccaratLayout.Dealer);
            yield break;
        }
        yield return Wait.Seconds(TW_RESULT);
        if (returned > stake) RewardCoinFX(seat, returned - stake);
        yield return Wait.Seconds(TW_SLOW);
        if (returned > stake) StackOf(seat).Init(returned);
        SetMyBetFX(seat);
        yield return Wait.Seconds(TW_TERM);
        Sweep(seat, returned, BaccaratLayout.Seat(seat));
        Sound("BACCART_COIN_GET");
        yield return Wait.Seconds(TW_SPEED);
        if (returned > stake) BCR_ViewResult.OnFX.Raise(seat);
    }

    private void RewardCoinFX(int seat, long winnings)
    {
        var coins = CreateCoins(winnings, BaccaratLayout.Dealer);
        coins.MoveTo(GetBetPosition(seat, StackOf(seat).GetLenght()), TW_SLOW).With(Ease.OutExpo).Then(coins.Destroy);
    }

    /// <summary>Takes a stack off the felt, to the dealer or home to its seat.</summary>
    private void Sweep(int seat, long amount, Vector2 to)
    {
        // The stack empties as its flying copy starts, so the amount has to come in as an
        // argument.
        StackOf(seat).Init(0);
        if (seat == Data.mySeatIndex) RemoveMyBetFX();
        var coins = CreateCoins(amount, GetBetPosition(seat, 0));
        coins.MoveTo(to, TW_SPEED).With(Ease.InExpo).Then(coins.Destroy);
    }

    private BCR_ViewCoinObject CreateCoins(long amount, Vector2 from)
    {
        // The caller owns the flight and must destroy it when it lands.
        var coins = Add(new BCR_ViewCoinObject { Name = "flight", Position = from, Order = FlightOrder });
        coins.SetData(amount);
        coins.Display(isTween: false);
        return coins;
    }

    /// <summary>The top of a seat's stack of so many coins.</summary>
    private Vector2 GetBetPosition(int seat, int coins) =>
        StackOf(seat).Position + new Vector2(0, coins * BCR_ViewCoinObject.Step * BCR_ViewCoinObject.OnFelt);

    private void SetMyBetFX(int seat)
    {
        // Someone without a seat has no mark, whichever seat reported; news of another player's
        // seat leaves the mark alone.
        if (!Data.IsSeat()) RemoveMyBetFX();
        else if (seat == Data.mySeatIndex)
        {
            fx.Active = Players.GetBetting(seat, type) > 0;
            fx.Position = StackOf(seat).Position;
        }
    }

    private void RemoveMyBetFX() => fx.Active = false;
}
