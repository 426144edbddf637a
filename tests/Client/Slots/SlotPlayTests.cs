namespace Tests;

public sealed class SlotPlayTests
{
    // SLOT_ROUNDS=5000 plays longer than every test run needs.
    private static readonly int Rounds = int.TryParse(Environment.GetEnvironmentVariable("SLOT_ROUNDS"), out int rounds) ? rounds : 150;

    [Theory]
    [InlineData("prairie_wolf")]
    [InlineData("vevud_odor_izo")]
    public void Whatever_is_pressed_the_machine_comes_to_rest_with_the_servers_credit_and_all_its_symbols(string id)
    {
        using var run = new SlotRun(id);
        run.Play(Rounds);
    }
}
