namespace Server;

/// <summary>What a player plays with. A bet leaves it at once; winnings come back when the hand is settled.</summary>
public abstract class Purse
{
    /// <summary>The money left, as last seen.</summary>
    public long Money { get; protected set; }

    /// <summary>Looks again: a player may buy and spend while seated. At cards never in the middle of a hand.</summary>
    public virtual void Refresh() { }

    /// <summary>Puts money into a hand; false when it is not there, or bound elsewhere.</summary>
    public abstract bool Stake(string hand, long amount);

    /// <summary>What was put into a hand is lost, and binds nobody any more.</summary>
    public virtual void GiveUp(string hand) { }

    /// <summary>Takes back all that was put into a hand, where the rules allow it.</summary>
    public abstract void TakeBack(string hand, long amount);
}

/// <summary>The money of a bot: it lives only at the tables.</summary>
public sealed class BotPurse : Purse
{
    public BotPurse(long money) => Money = money;

    public override bool Stake(string hand, long amount)
    {
        if (amount > Money) return false;
        Money -= amount;
        return true;
    }

    public override void TakeBack(string hand, long amount) => Pay(amount);

    /// <summary>Adds winnings.</summary>
    public void Pay(long amount) => Money += amount;
}

/// <summary>The wallet of a player's account. Stakes are kept there until the hand is settled, so that a crash gives them back.</summary>
public sealed class AccountPurse : Purse
{
    private readonly Accounts accounts;
    private readonly string player;

    /// <param name="accounts">The accounts.</param>
    /// <param name="player">The player's id.</param>
    /// <param name="asset">What the table plays for.</param>
    public AccountPurse(Accounts accounts, string player, Asset asset)
    {
        this.accounts = accounts;
        this.player = player;
        Asset = asset;
        Refresh();
    }

    public Asset Asset { get; }

    /// <summary>How the account counts one of the table's coins or chips.</summary>
    public long Unit => UnitOf(Asset);

    /// <summary>How an account counts one coin or chip.</summary>
    public static long UnitOf(Asset asset) => asset == Asset.Coin ? PlayerState.Coin : 1;

    public override void Refresh() => Money = accounts.Balance(player, Asset) / Unit;

    public override bool Stake(string hand, long amount)
    {
        try
        {
            var left = accounts.Commit(ledger =>
            {
                ledger.Stake(hand, player, Asset, amount * Unit);
                return ledger[player, Asset] / Unit;
            });
            // What he has bought since the hand began counts from the next one.
            Money = Math.Min(Money - amount, left);
            return true;
        }
        catch (Exception refusal) when (refusal is ShortBalanceException or WebError)
        {
            return false;
        }
    }

    public override void GiveUp(string hand) => accounts.Commit(ledger => ledger.GiveUp(hand, player));

    public override void TakeBack(string hand, long amount)
    {
        accounts.Commit(ledger =>
        {
            ledger.Settle(hand);
            ledger.Change(player, Asset, amount * Unit, "stake taken back");
        });
        Refresh();
    }
}
