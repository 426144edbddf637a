namespace Tests;

/// <summary>Plays every machine that players can enter.</summary>
public sealed class SlotPlayTests
{
    // SLOT_ROUNDS=5000 plays longer than every test run needs.
    internal static readonly int Rounds = int.TryParse(Environment.GetEnvironmentVariable("SLOT_ROUNDS"), out int rounds) ? rounds : 150;

    [Theory]
    [MemberData(nameof(SlotRecordTests.Open), MemberType = typeof(SlotRecordTests))]
    public void Whatever_is_pressed_the_machine_comes_to_rest_with_the_servers_credit_and_window(string id)
    {
        using var run = new SlotRun(id);
        run.Play(Rounds);
    }
}
