using Server;

namespace Tests;

public class PotsTests
{
    /// <summary>Each player as "money:value", "-" for a folded hand; then what each gets back, "*" when some of it was won.</summary>
    [Theory]
    [InlineData("100:5 100:3", "200* 0")]
    [InlineData("100:5 100:5", "100* 100*")]
    [InlineData("100:5 100:- 1:-", "201* 0 0")]
    [InlineData("101:5 101:5 101:-", "152* 151* 0")]
    // All in for 30: wins 30 from each, the rest goes to the better of the others.
    [InlineData("30:9 100:5 100:3", "90* 140* 0")]
    [InlineData("30:9 100:3 100:-", "90* 140* 0")]
    // Nobody answered the last 50: they come back, but are no win.
    [InlineData("100:9 150:3", "200* 50")]
    [InlineData("10:9 20:8 30:7 40:6", "40* 30* 20* 10")]
    [InlineData("10:9 20:9 30:7 30:-", "20* 50* 20* 0")]
    // Who gave up had put in more than any hand still held.
    [InlineData("30:9 80:- 20:3", "130* 0 0")]
    public void MoneyGoesToWhoCanWinIt(string players, string expected)
    {
        var claims = players.Split(' ').Select(player => player.Split(':'))
            .Select(player => new Pots.Claim(long.Parse(player[0]), player[1] == "-" ? null : int.Parse(player[1]))).ToArray();
        Assert.Equal(expected, string.Join(' ', Pots.Share(claims).Select(share => share.Money + (share.Won ? "*" : ""))));
    }
}
