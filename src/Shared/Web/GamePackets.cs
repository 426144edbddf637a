namespace Shared;

public sealed class ToS_ENTER_GAME : ToS_PACKETBASE, IRequest<ToC_ENTER_GAME>
{
    public string? type, data;
}

public sealed class ToC_ENTER_GAME : ToC_PACKETBASE
{
    public P_ConnectGame? connectGame;
}

public sealed class ToS_ROOM_DATA : ToS_PACKETBASE, IRequest<ToC_ROOM_DATA>
{
    public int gameType;
}

public sealed class ToC_ROOM_DATA : ToC_PACKETBASE
{
    /// <summary>Rooms by room id.</summary>
    public Dictionary<string, P_RoomData>? roomData;
}

public sealed class ToS_SLOTMACHINE_LIST : ToS_PACKETBASE, IRequest<ToC_SLOTMACHINE_LIST>;

public sealed class ToC_SLOTMACHINE_LIST : ToC_PACKETBASE
{
    public List<P_SlotMachineGameData>? gameList;
    public long credit, rakeback;
    public List<P_SlotMachineMegaWinData>? megaWinList;
}

public sealed class ToS_SLOTMACHINE_INFO : ToS_PACKETBASE, IRequest<ToC_SLOTMACHINE_INFO>
{
    public string? gameId;
}

public sealed class ToC_SLOTMACHINE_INFO : ToC_PACKETBASE
{
    /// <summary>The machine's rules, JSON text.</summary>
    public string? data;
    public string? betPerLines;
    public long credit;
    public Dictionary<string, long>? accumProgJackpotData;
}

public sealed class ToS_SLOTMACHINE_SPIN : ToS_PACKETBASE, IRequest<ToC_SLOTMACHINE_SPIN>
{
    public int betPerLine;
    public long autoSpin, buyFreeSpins;
    public int buyFreeSpinsMethod;
    public Dictionary<string, string>? options;
}

public sealed class ToC_SLOTMACHINE_SPIN : ToC_PACKETBASE
{
    /// <summary>The round, JSON text.</summary>
    public string? data;
    public Dictionary<string, long>? winProgJackpotData;
    public P_Popup? maxLimitAlert;
    public long credit;
    public Dictionary<string, long>? accumProgJackpotData;

    private SlotResultData? round;

    /// <summary>The round, read; a FormatException says where its text is wrong. Every caller gets one of his own.</summary>
    public SlotResultData TakeRound() => Interlocked.Exchange(ref round, null) ?? SlotJson.Read<SlotResultData>(data ?? "");

    // A round of thousands of ways takes longer to read than a frame lasts.
    public override void ReadAhead()
    {
        try
        {
            round = TakeRound();
        }
        catch (FormatException)
        {
            // The rest of the reply is sound; whoever takes the round is told.
        }
    }
}

public sealed class ToS_JACKPOT_INFO : ToS_PACKETBASE, IRequest<ToC_JACKPOT_INFO>;

public sealed class ToC_JACKPOT_INFO : ToC_PACKETBASE
{
    public long ydChip;
    public int ydPlayer;
    public List<P_Jackpot>? ydRank, topRank;
}

/// <summary>The way to a card table on the game server.</summary>
public sealed class P_ConnectGame
{
    public string? host, port, key, chnl;
}

public sealed class P_RoomData
{
    public string? channel;
    public int roomNo, playerCnt, maxPlayer;
    public string? options;
    public bool enterable;
}

public sealed class P_SlotMachineGameData
{
    public string? gameId, type;
    public int order;
    public long jackpot;
    public string? playableMinVersion;
}

public sealed class P_SlotMachineMegaWinData
{
    public string? gameId, playerNickname;
    public long betCoin, winCoin;
}

public sealed class P_Jackpot
{
    public int gameType;
    public string? winNicks, secNicks;
    public long chip;
}
