/*
 * Shows the betting limits and the room number on one plate, alternating between two pairs of
 * limits. Turn runs as an endless routine from OnShow and flips isBet; Display writes the text for
 * its current value and also runs on game news, without disturbing the rhythm.
 */
namespace Client.Tables.Baccarat;

/// <summary>The plate with the table's limits and the room's number. It turns over between the sides' limits and the others.</summary>
public sealed class BCR_ViewMinMax : BaccaratView
{
    private const double ShownTime = 4, TurnTime = 0.2;

    private readonly Sprite go = new("plate-dark") { Name = "go", Size = new(360, 30) };
    private readonly Label tf = new() { Name = "tf", FontSize = 15, Weight = Weight.Bold, Size = new(336, 24), Fit = true };
    private bool isBet = true;

    public BCR_ViewMinMax()
    {
        Name = "viewBaccaratMinMax";
        Add(go).Add(tf);
        Listen(Manager.OnBaccaratGame, _ => Display());
    }

    protected override void OnShow()
    {
        Display();
        Run(Turn());
    }

    private IEnumerator<Wait> Turn()
    {
        Tween? going = null, coming = null;
        while (true)
        {
            yield return Wait.Seconds(ShownTime);
            // The first pass creates the fade and later ones replay it. The text is changed
            // between fading out and fading in, while it cannot be seen.
            yield return Wait.For(going = going?.Again(TurnTime) ?? tf.FadeTo(0, TurnTime));
            isBet = !isBet;
            Display();
            yield return Wait.For(coming = coming?.Again(TurnTime) ?? tf.FadeTo(1, TurnTime));
        }
    }

    private void Display()
    {
        // The text carries bracketed colour codes, so the room number is escaped to keep its own
        // characters from being read as such.
        var (title, least, most) = isBet ? ("Min/Max", Data.min_bet, Data.max_bet) : ("Tie/Pair", Data.min_tie, Data.max_tie);
        tf.Text = $"[EF4359]{title} :[-] [CC868F]{StringUtil.ParseMoney(least)} ~ {StringUtil.ParseMoney(most)}[-]"
            + $"   [EF4359]{LocalizingManager.GetStr("holdem_lobby_room_num")}:  [-][CC868F]{Markup.Escape(Manager.RoomNumber)}[-]";
    }
}
