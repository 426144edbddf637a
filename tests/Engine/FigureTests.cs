/*
 * Plays clips read from JSON on a figure, step by step, and checks what it reports, at which
 * moment, and what the error for a faulty clip says.
 */
namespace Tests;

public class FigureTests
{
    private const string Json = """
        {
          "stop": { "length": 0 },
          "land": { "length": 0.24, "tracks": { "body": { "y": "0:8 0.24:0", "ease": "linear" } }, "events": { "thud": 0.1 } },
          "idle": { "length": 1, "loop": true, "tracks": { "body": { "x": "0:0 1:10", "ease": "linear" } }, "events": { "glint": 0.5 } }
        }
        """;

    [Fact]
    public void ClipsFollowEachOtherWithoutLosingTime()
    {
        using var app = new App();
        var figure = app.Root.Add(new Figure { Motions = Clips.Read(Json, "test") });
        var log = new List<string>();
        figure.Happened.Listen(name => log.Add(name));
        figure.Passed.Listen(name => log.Add($"{name} at {app.Clock.Moment:0.00}"));
        // "land" ends at 0.24, inside the third step, and "idle" begins there and not at 0.3, so
        // its rounds end at 1.24 and 2.24. After 2.6 seconds, 2.6 - 0.24 - 2 = 0.36 of the third
        // round has run.
        figure.Play("land").Then("idle");
        for (var i = 0; i < 26; i++) app.Step(0.1);
        Assert.Equal("thud, land at 0.24, glint, idle at 1.24, glint, idle at 2.24", string.Join(", ", log));
        Assert.Equal(0.36, figure.Time, 3);
        Assert.Equal(0.24f, Figure.Longest(app.Root, "land"));
    }

    [Fact]
    public void AWrongClipSaysWhatAndWhere()
    {
        var error = Assert.Throws<FormatException>(() =>
            Clips.Read("""{ "wave": { "tracks": { "arm": { "trun": "0:1" } } } }""", "girl.json"));
        Assert.Equal("girl.json, clip \"wave\": layer \"arm\" has no channel \"trun\"", error.Message);
    }
}
