namespace Client.Slots;

/// <summary>The clips that the symbols of all machines have.</summary>
public static class Consts_Common
{
    public const string
        MOTION_WAITING = "waiting",
        MOTION_WAITING1 = "waiting1",
        MOTION_WIN = "win",
        MOTION_WIN1 = "win1",
        MOTION_STOP = "stop",
        MOTION_LAND = "land",
        MOTION_LAND_SPECIAL = "land-special",
        MOTION_IDLE = "idle";
}
