namespace Client.Tables.Holdem;

/// <summary>A chip for each seat that slides into the pot and fades.</summary>
public sealed class HD_Chips : Node
{
    public const int MAX = HD_PlayerControl.MAX;

    private readonly ChipObject[] arrChip = new ChipObject[MAX];
    private readonly HD_PlayerControl players;
    private readonly Node root;

    /// <param name="players">The seats that chips come from.</param>
    /// <param name="root">Where they go.</param>
    public HD_Chips(HD_PlayerControl players, Node root)
    {
        Name = "HD_Chips";
        this.players = players;
        this.root = root;
        for (var i = 0; i < MAX; i++) arrChip[i] = Add(new ChipObject(0, false) { Name = $"spr_Chip{i + 1}", Active = false });
    }

    public void StartBet(int index)
    {
        var chip = arrChip[index];
        chip.CancelTweens();
        chip.Active = true;
        chip.Alpha = 1;
        chip.Position = ToLocal(players.Seats[index].GetPositionChip());
        chip.MoveTo(ToLocal(root.WorldPosition), HD_DataScriptable.ChipMoveTime);
        chip.FadeTo(0, HD_DataScriptable.ChipAlphTime).Then(() => chip.Active = false);
    }

    /// <summary>All of these who have a seat, at once.</summary>
    public void StartBet(IEnumerable<PlayerInfo> lstPlayerInfo)
    {
        foreach (var player in lstPlayerInfo)
        {
            if (players.GetUIPlayerOrNull(player.PlayerId) is { } seat) StartBet(seat.Index);
        }
    }
}
