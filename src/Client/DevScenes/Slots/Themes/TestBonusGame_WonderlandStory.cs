/*
 * Opens the wonderland_story machine and plays the "cards-lost" example once the machine reports
 * Opened. From then on a press of btn_test parses one stored round and writes its place, sub-game
 * key and reel count into the read label. The rounds are only read and described, never handed to
 * the machine to be played.
 */
using Client.Slots.WonderlandStory;
using Client.Ui;

namespace Client.DevScenes.Slots;

/// <summary>The game of cards, with a button that reads stored rounds while the cards wait for a pick.</summary>
public sealed class TestBonusGame_WonderlandStory : MachineScene
{
    private static readonly string[] list_json =
    [
        """{"spinResult":{"subGameKey":"free_hood_bonus","bet":100000,"hood":{"list":["3:0|0:2|0:150000"],"user":"4","Complete":false}}}""",
        """{"spinResult":{"subGameKey":"base","bet":100000,"spin":{"window":[[4,12,5,6,7],[4,5,6,7,0],[1,2,12,4,5],[4,5,6,7,0],[3,4,5,12,6]]}}}""",
        """{"spinResult":{"subGameKey":"free_hood_bonus","bet":100000,"hood":{"list":["-1:0|0:1|0:100000"],"user":"9","Complete":true}}}""",
    ];

    private readonly Label read = new() { Name = "text_read", FontSize = 16, Weight = Weight.Bold, Y = -48 };
    private int count = 1;

    public TestBonusGame_WonderlandStory()
        : base("wonderland_story")
    {
        var btn_test = new GameButton("steel", "Read a round", new(150, 40), OnClickTest) { Name = "btn_test", Children = { read } };
        Add(new Node("Slot_UI") { Position = new(470, 190), Order = 1, Children = { btn_test } });
        Listen(Machine.Opened, () => new SlotExamples(Machine).Play("cards-lost"));
    }

    private void OnClickTest()
    {
        // A press while the cards take no click is dropped here, before count moves, so no stored
        // round is skipped.
        if (!((WonderlandStorySlot)Machine).BonusGame.isClickEnable) return;
        // count starts at 1 and rises after use, so the presses read places 1, 2, 0, 1 and so on.
        var place = count++ % list_json.Length;
        var round = SlotJson.Read<SlotResultData>(list_json[place]).spinResult!;
        read.Text = $"{place}: {round.subGameKey}, {Machine.Result.View(round.spin).windowTrim.Count} reels";
    }
}
