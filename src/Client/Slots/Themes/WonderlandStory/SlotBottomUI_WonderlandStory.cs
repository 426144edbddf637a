/*
 * Lays a group for the game of cards over the ordinary bottom bar and switches between the two.
 * The group is built once and stays hidden until SetActiveBonusGameUI; SetOffBonusUIAndOnBaseUI
 * brings the ordinary controls back. The feature states write bet and multiplier into it, and read
 * the places of its texts as ends or starts of flights.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots.WonderlandStory;

/// <summary>
/// The bottom bar, with a second layout for the game of cards: its bet on the left, its multiplier where the spin button was.
/// </summary>
public sealed class SlotBottomUI_WonderlandStory : SlotBottomUI
{
    private readonly SlotRuleManager_WonderlandStory rules;
    private readonly Node bonusGameGO = new("bonus_game") { Active = false };
    private readonly Label bonusText_Bet = new WinAmount("text_bonus_bet", 27, new(230, 32)) { Y = -8 };
    private readonly Label bonusText_Multi = new WinAmount("text_bonus_multi", 58, new(100, 64));

    public SlotBottomUI_WonderlandStory(WonderlandStorySlot machine)
        : base(machine)
    {
        rules = machine.Rules;
        var caption = new Label(SlotTextData.total_bet) { FontSize = 12, Weight = Weight.Bold, LetterSpacing = 1, Y = 16 };
        var bet = new Sprite(WonderlandStorySlot.Art("bet"))
        {
            Name = "total_bet", Position = new(220, -272), Children = { caption, bonusText_Bet },
        };
        var sign = new Figure(WonderlandStorySlot.Art("multiplier-heart"))
        {
            Name = "multiplier", Position = new(-112, -240), PlaysWhenShown = "idle",
        };
        sign.Add(bonusText_Multi);
        // Both positions are offsets from their anchors: the bet lies 220 to the right of the left
        // one, the multiplier 112 to the left of the right one.
        bonusGameGO.Children.Add([new Anchor(-1, 0) { Children = { bet } }, new Anchor(1, 0) { Children = { sign } }]);
        Add(bonusGameGO);
    }

    /// <summary>Where the count of free spins stands on the plane.</summary>
    public Vector2 CountPlace => textCount.WorldPosition;

    public Vector2 BonusMultiPlace => bonusText_Multi.WorldPosition;

    /// <summary>
    /// Also holds in the round that ends the cards, when the current game is still the pick and the
    /// next one is the base game.
    /// </summary>
    protected override bool KeepsText => base.KeepsText || rules.StartBaseSpinModeFromBonus;

    public void SetTextBonusBet(long bet) => bonusText_Bet.Text = SlotStringUtil.GetLastSize(bet, 22);

    public void SetTextMBonusulti(string text)
    {
        // Compared before the text is replaced, so only a new value bumps: "x3" written over "x3"
        // stays still, "x5" does not.
        if (text != bonusText_Multi.Text) bonusText_Multi.Bump(1.5f);
        bonusText_Multi.Text = text;
    }

    public void SetEmptyTextCount() => textCount.Text = "";

    public void SetActiveBonusGameUI() => ShowBonusLayout(true);

    public void SetOffBonusUIAndOnBaseUI() => ShowBonusLayout(false);

    private void ShowBonusLayout(bool bonus)
    {
        bonusGameGO.Active = bonus;
        // One flag drives both layouts, so the controls for bet and spin are never active together
        // with the bonus group.
        BetControls.Active = SpinControls.Active = FrameTouch.Active = !bonus;
        FreeSpinState();
    }
}
