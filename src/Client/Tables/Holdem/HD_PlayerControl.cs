using System.Numerics;
using Client.Net;
using static Client.Tables.Holdem.HD_DataScriptable;

namespace Client.Tables.Holdem;

/// <summary>The nine seats of a Hold'em table, whatever the size of the room.</summary>
public sealed class HD_PlayerControl : Node
{
    public const int MAX = 9;

    // At a table for six the upper side belongs to three seats, from this one on; in a duel to the middle one of them.
    private const int FirstAbove = 3, Opposite = 4;

    private const float EndsOfSix = 20;

    private static readonly Vector2[] Places =
    [
        new(-319, -174), new(-481, -89), new(-481, 92),
        new(-307, 202), new(-102, 220), new(102, 220), new(307, 202),
        new(481, 92), new(481, -89),
    ];

    private readonly HD_Playarea[] arrUIPlayer = new HD_Playarea[MAX];

    /// <param name="deck">Where cards come from.</param>
    /// <param name="pot">What chips are thrown at.</param>
    public HD_PlayerControl(Node deck, Node pot)
    {
        Name = "HD_PlayerControl";
        for (var i = 0; i < MAX; i++) arrUIPlayer[i] = Add(new HD_Playarea(i, deck, pot) { Position = Places[i] });
        Add(new HD_ViewBoss(this));
    }

    public IReadOnlyList<HD_Playarea> Seats => arrUIPlayer;

    private static PlayerInfoManager Registry => PlayerInfoManager.GetInstance();

    /// <summary>The seat of a player, or none.</summary>
    public HD_Playarea? GetUIPlayerOrNull(string? pid) => GetUIPlayerIdxOrNull(Registry.GetIdToIndex(pid));

    public HD_Playarea? GetUIPlayerIdxOrNull(int index) => index is >= 0 and < MAX ? arrUIPlayer[index] : null;

    /// <summary>Spreads the room's seats round the table, the player's own below.</summary>
    /// <param name="own">His seat as the server counts.</param>
    /// <param name="maxPlayer">How many the room has.</param>
    public void InitSeats(int own, int maxPlayer)
    {
        var table = GameServerData.GetInstance();
        if (maxPlayer == 2) table.InitTableIndex(own, [0, Opposite]);
        else if (maxPlayer == 6) table.InitTableIndexJ_HoldemSixPeople(own);
        else table.InitTableIndex(own, MAX);
        foreach (var seat in arrUIPlayer)
        {
            seat.Position =
                Places[seat.Index] + (maxPlayer is 2 or 6 ? PosMaxPlayer6.ElementAtOrDefault(seat.Index - FirstAbove) : default);
            // With no seats below them, those at the ends of the table move to its middle.
            if (maxPlayer == 6 && seat.Index is 2 or 7) seat.Y = EndsOfSix;
            seat.Exists = table.ToTableIndex(seat.Index) >= 0;
        }
    }

    /// <summary>Draws everybody anew, as the seat registry has them.</summary>
    public void InitPlayersInfo()
    {
        foreach (var seat in arrUIPlayer) seat.UpdatePlayerInfo();
    }

    /// <summary>Shows whose turn it is.</summary>
    public void SetTurn(string? pid)
    {
        var turn = GetUIPlayerOrNull(pid);
        foreach (var seat in arrUIPlayer)
        {
            if (seat == turn) seat.InitPlayareaState(PlayareaState.Turn);
            else if (seat.State == PlayareaState.Turn) seat.InitPlayareaState(PlayareaState.None);
        }
    }

    /// <summary>No hand runs.</summary>
    public void WaitingAll()
    {
        foreach (var seat in arrUIPlayer) seat.InitPlayareaState(PlayareaState.Wait);
    }

    /// <summary>Marks the host of the room; one without a seat changes nothing.</summary>
    public void MasterPlayer(string? pid)
    {
        if (GetUIPlayerOrNull(pid) is not { } host) return;
        foreach (var seat in arrUIPlayer) seat.SetMaster(seat == host);
    }

    /// <summary>Names the best hand of everybody who plays, as far as it is known.</summary>
    public void ShowHandMade()
    {
        foreach (var seat in arrUIPlayer)
        {
            if (Registry.GetInfo(seat.Index) is not { Betting: not BettingType.Die } player) continue;
            if (player.State.HasFlag(PlayerState.Play)) seat.DisplayMade(player.Hand, player.HandCards);
        }
    }

    /// <summary>Nobody bets any more.</summary>
    public void GameEnd()
    {
        foreach (var seat in arrUIPlayer) seat.GameEnd();
    }

    public void BreakTimeAllPlayarea()
    {
        foreach (var seat in arrUIPlayer) seat.BreakTime();
    }
}
