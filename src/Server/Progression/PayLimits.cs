namespace Server;

/// <summary>How much a player may spend in a month.</summary>
internal static class PayLimits
{
    private const long Most = 500_000;

    /// <summary>What was paid in a month, in won. Remembered under the name "payments".</summary>
    private sealed class Payments
    {
        public string Month = "";
        public long Total;
    }

    /// <summary>This month's payments and their limit, as a profile shows them.</summary>
    public static Dictionary<string, string> Show(ServerContext context, WebCall call) =>
        new() { ["TOTAL"] = $"{Read(context, call).Total}", ["LIMIT"] = StringUtil.ParseMoney(Most) + " 원" };

    /// <summary>Notes a payment in won; refuses one that would go beyond the limit.</summary>
    public static void Pay(ServerContext context, WebCall call, long won)
    {
        var payments = Read(context, call);
        if (won > Most - payments.Total)
            throw Links.Refusal("이번 달 결제 한도를 초과하여 구매하실 수 없습니다.", "고객센터", "SUPPORT");
        payments.Total += won;
        call.Write("payments", payments);
    }

    private static Payments Read(ServerContext context, WebCall call)
    {
        var payments = call.Read<Payments>("payments");
        var today = Calendar.Today(context);
        return Calendar.IsNewMonth(payments.Month, today) ? new() { Month = Calendar.MonthName(today) } : payments;
    }
}
