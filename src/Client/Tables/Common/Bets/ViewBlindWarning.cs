/*
 * Shows a small mark above the button to give up while the player's own hand is at a blind step.
 * Each change of step runs Display, which decides through IsBlind and then places the mark by the
 * button's present position. IsBlindStep holds the rule for the table alone and also serves the
 * marks at the seats.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>Warns the player, over his button to give up, that he bets on cards unseen.</summary>
public sealed class ViewBlindWarning : Node
{
    // The button for emoticons keeps the left edge.
    private const float Above = 45, LeftMargin = 76;

    private readonly UIBettingList uiBettingList;
    private readonly Sprite go = new("mark:violet") { Name = "go", Active = false };

    public ViewBlindWarning(UIBettingList uiBettingList)
    {
        Name = "viewBlindWarning";
        Order = 20;
        this.uiBettingList = uiBettingList;
        // Chosen once, so the table's game type must be known before this node is made.
        var text = Table.game_type == GameType.Baduki ? "ingame_baduki_blind_warning" : "ingame_holdem_blind_warning";
        var tf = Add(go).Add(new Label(LocalizingManager.GetStr(text)) { Name = "tf", FontSize = 13 });
        GameButton.Style(tf, "violet");
        go.Size = new(MathF.Ceiling(tf.PrintedSize.X) + 24, 22);
        Listen(Table.OnChangeGameStep, Display);
        Listen(GameServerIO.GetInstance().On<GS2C_CHECK_PLAYER_CARDS>(), _ => go.Active = false);
    }

    private static GameServerData Table => GameServerData.GetInstance();

    /// <summary>The room bets blind at this step of the hand.</summary>
    public static bool IsBlindStep() => Table.game_type switch
    {
        GameType.Baduki => Table.blindBet && (BadukiGameStep)Table.game_step is BadukiGameStep.Start or BadukiGameStep.Betting1,
        GameType.Holdem => Table.hdRule == "B" && (HoldemGameStep)Table.game_step is HoldemGameStep.Start or HoldemGameStep.Betting1,
        _ => false,
    };

    /// <summary>
    /// A player without a seat, or one still waiting for a game, is not warned even when the table
    /// is at a blind step.
    /// </summary>
    private static bool IsBlind() => IsBlindStep()
        && PlayerInfoManager.GetInstance().GetPlayerInfo(WebServerData.GetInstance().authData.userId) is { } me
        && !me.State.HasFlag(PlayerState.WaitGame);

    private void Display()
    {
        go.Active = IsBlind();
        if (!go.Active || uiBettingList.GetBtnBetting(BettingType.Die) is not { } die) return;
        // The furthest the mark's centre may lie from the middle of the stage: 540 for a stage of
        // 1280 and a mark of 200. The left limit is then 76 - 540 = -464. Clamp throws if the
        // limits cross, so the stage must be at least 76 wider than the mark.
        var reach = (App.Stage.Width - go.Size.X) / 2;
        go.WorldPosition = new(Math.Clamp(die.WorldPosition.X, LeftMargin - reach, reach), die.WorldPosition.Y + Above);
    }
}
