namespace Client.Slots.Lobby;

/// <summary>What is special about a machine: new, played a lot, or not open yet.</summary>
public enum SlotType { NONE, NEW, HOT, CMS }

/// <summary>A machine of the slot lobby.</summary>
public sealed class S_SlotMachineGameData(P_SlotMachineGameData row)
{
    public string gameId { get; } = row.gameId ?? "";

    /// <summary>Read by its name or number; anything else is nothing special.</summary>
    public SlotType type { get; } = Enum.TryParse(row.type, out SlotType read) && Enum.IsDefined(read) ? read : SlotType.NONE;

    public int order { get; } = row.order;

    public long jackpot { get; set; } = row.jackpot;

    /// <summary>This program is new enough for it.</summary>
    public bool isEnablePlay { get; } = GameUtils.CheckSlotDownloadVersion(row.playableMinVersion);

    /// <summary>False for a machine that is played on a web page.</summary>
    public bool isNativeSlotmachine { get; init; } = true;

    /// <summary>Its content is on this device or can come here.</summary>
    public bool HasContent => isNativeSlotmachine && type != SlotType.CMS;

    /// <summary>The machine's name as the player reads it.</summary>
    public string Title => LocalizingManager.GetStr("slot_name_" + gameId);
}
