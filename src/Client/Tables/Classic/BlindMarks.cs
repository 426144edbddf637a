/*
 * Works out from the game state who is betting blind, and shows the marks and the warning
 * accordingly. Display runs on a change of game step and on player updates and removals, and
 * computes everything afresh; Open hides it all at once.
 */
using System.Numerics;

namespace Client.Tables;

/// <summary>While a room of Baduki bets on cards unseen: a mark at every player's seat, and a warning over the player's own button to give up.</summary>
public sealed class BlindMarks : Node
{
    private readonly CardGame table;
    private readonly UIBettingList bets;
    private readonly Node go = new("viewBlindWarning") { Active = false, Order = 20 };

    public BlindMarks(CardGame table, UIBettingList bets)
    {
        (this.table, this.bets) = (table, bets);
        var tf = new Label(LocalizingManager.GetStr("ingame_baduki_blind_warning")) { Name = "tf", FontSize = 13, Weight = Weight.Bold };
        Add(go);
        // The plate is added first, since Display reads its width as Children[0]. Text 151.2 wide
        // gives 152 + 30 = 182.
        go.Add(new Sprite("plate-dark") { Size = new(MathF.Ceiling(tf.PrintedSize.X) + 30, 28) });
        go.Add(tf);
        Listen(GameServerData.GetInstance().OnChangeGameStep, Display);
        Listen(PlayerInfoManager.GetInstance().OnUpdate, _ => Display());
        Listen(PlayerInfoManager.GetInstance().OnRemove, _ => Display());
    }

    /// <summary>The cards are seen.</summary>
    public void Open()
    {
        go.Active = false;
        foreach (var seat in table.Seats) seat.spr_blind.Active = false;
    }

    private void Display()
    {
        var (state, seats) = (GameServerData.GetInstance(), PlayerInfoManager.GetInstance());
        // The "or" belongs to the pattern, so blindBet is required for both steps.
        bool blind = state.blindBet && state.game_step is (int)BadukiGameStep.Start or (int)BadukiGameStep.Betting1;
        foreach (var seat in table.Seats) seat.spr_blind.Active = blind && seats.GetInfo(seat.index)?.State.HasFlag(PlayerState.Play) == true;
        go.Active = blind && seats.GetPlayerInfo(WebServerData.GetInstance().authData.userId) is { } me && !me.State.HasFlag(PlayerState.WaitGame);
        if (!go.Active || bets.GetBtnBetting(BettingType.Die) is not { } die) return;
        // Half the difference in width lines up the left edges of two centred boxes: 182 over 120
        // moves the warning 31 to the right.
        float half = go.Children[0].Size.X / 2 - die.Size.X / 2;
        go.WorldPosition = die.WorldPosition + new Vector2(half, 50);
    }
}
