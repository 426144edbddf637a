/*
 * Compares parsed CSV with cells joined by | and rows by /; the fifth case loses its blank,
 * single-cell and keyless rows and the _x000D_ mark.
 */
namespace Tests;

public class CSVParserTests
{
    [Theory]
    [InlineData("a,b", "a|b")]
    [InlineData("a,b\r\nc,d\n", "a|b/c|d")]
    [InlineData("a,\"b,\"\"c\"\"\"", "a|b,\"c\"")]
    [InlineData("a,\"1\n2\",x\nb,3", "a|1\n2|x/b|3")]
    [InlineData("a, b _x000D_,\n\nalone\n,keyless\n", "a| b |")]
    [InlineData("", "")]
    public void RowsAndCells(string text, string rows) =>
        Assert.Equal(rows, string.Join('/', CSVParser.Parser(text).Select(row => string.Join('|', row))));
}
