namespace Client.Net;

public enum MEMBERSHIP_GRADE
{
    NONE,
    GOLD,
    PREMIUM,
}

/// <summary>The player's membership plan and when it ends.</summary>
public sealed class MembershipPlanData : IClearable
{
    private readonly Clock clock = App.Current.Clock;

    private bool askedAtItsEnd;

    public Signal OnChange { get; } = new();

    public MEMBERSHIP_GRADE membership { get; private set; }
    public DateTime DateTime_membershipEnd { get; private set; }
    public DateTime DateTime_membership_RenewSec { get; private set; }
    public P_Membership? data { get; private set; }

    public void Init(P_Membership? plan)
    {
        if (plan == null) return;
        data = plan;
        membership = Enum.GetValues<MEMBERSHIP_GRADE>().FirstOrDefault(grade => grade.ToString() == plan.type);
        DateTime_membershipEnd = In(plan.leftSec);
        DateTime_membership_RenewSec = In(plan.renewSec);
        if (GetTimeSpan() > TimeSpan.Zero) askedAtItsEnd = false;
        OnChange.Raise();
    }

    public void Clear()
    {
        membership = MEMBERSHIP_GRADE.NONE;
        data = null;
        DateTime_membershipEnd = DateTime.MinValue;
    }

    public bool IsNormal() => membership == MEMBERSHIP_GRADE.NONE;

    /// <summary>The time that the plan still runs; long past when it has no end.</summary>
    public TimeSpan GetTimeSpan() => DateTime_membershipEnd - clock.Now;

    public TimeSpan GetRenewTimeSpan() => DateTime_membership_RenewSec - clock.Now;

    /// <summary>The first product that sells a grade, or nothing.</summary>
    public string GetProductKey(MEMBERSHIP_GRADE grade)
    {
        var name = grade.ToString().ToLowerInvariant();
        return WebServerData.GetInstance().shopDatas.membership.Keys.FirstOrDefault(id => id.Contains(name)) ?? "";
    }

    /// <summary>Asks the server about the plan at a time, also one at which the machine slept, if a node is still shown then.</summary>
    /// <remarks>Of a time that is over it asks only once: the answer may be the same plan again.</remarks>
    public Routine RefreshAt(Node owner, DateTime time, Action? then = null)
    {
        var isOver = time <= clock.Now;
        return owner.When(() => time <= clock.Now, () =>
        {
            if (IsNormal() || askedAtItsEnd && isOver) return;
            askedAtItsEnd = true;
            SendMembershipRefresh().OnComplete += _ => then?.Invoke();
        });
    }

    /// <summary>The reply brings the plan as it is now.</summary>
    public static RequestObject<ToC_REFRESH_EXPIRED_ITEM> SendMembershipRefresh() =>
        WebServerIO.GetInstance().Request(new ToS_REFRESH_EXPIRED_ITEM { itemType = Consts.REFRESH_EXPIRED_MEMBERSHIP }, true);

    private DateTime In(long? seconds) => seconds is { } left ? clock.Now.AddSeconds(left) : DateTime.MinValue;
}
