/*
 * Shows the shoe and its card count, driven from two sides: a BaccaratGame message sets the count
 * and the state of the shoe, and a card thrown by either hand, signalled by
 * BCR_HandBase.OnCardFull, plays a pull.
 */
using System.Globalization;

namespace Client.Tables.Baccarat;

/// <summary>The shoe, with the number of cards left in it. It shows the cut card before that comes.</summary>
public sealed class ViewCardDeck : BaccaratView
{
    private readonly Figure spine = new("baccarat/shoe") { Name = "spine", Position = new(31, 20), Scale = new(0.9f) };
    private readonly Label tf = new() { Name = "tf", FontSize = 14, Weight = Weight.ExtraBold, EvenDigits = true, X = 9 };

    public ViewCardDeck()
    {
        Name = "viewCardDeck";
        Position = BaccaratLayout.Shoe;
        Add(spine);
        Add(new Sprite("plate-dark") { Size = new(68, 24), Position = new(92, -32) })
            .Children.Add([new Sprite("icon/cards") { Size = new(18, 18), X = -19 }, tf]);
        Listen(Manager.OnBaccaratGame, OnBaccaratGame);
        Listen(BCR_HandBase.OnCardFull, type => spine.Play(type == CardType.Cut ? "gold_pull" : "normal_pull"));
    }

    private void OnBaccaratGame(BaccaratGame game)
    {
        tf.Text = game.LeftCardCnt.ToString(CultureInfo.InvariantCulture);
        // With a step time below zero only the count is renewed, and the shoe goes on with what it
        // was playing.
        if (game.LeftStepTime < 0) return;
        switch (game.Step, game.NextShoeCard)
        {
            case (BaccaratGameStep.START, CardType.Back):
                spine.Play("normal_shake");
                Sound("BACCART_CARD_SHUFFLE");
                break;
            case (BaccaratGameStep.READY, CardType.None):
                spine.Then("empty", loop: true);
                break;
            default:
                // START and READY come here too when the next card is not the one named above:
                // START with the cut card next plays gold_stop.
                spine.Play(game.NextShoeCard == CardType.Cut ? "gold_stop" : "normal_stop");
                break;
        }
    }
}
