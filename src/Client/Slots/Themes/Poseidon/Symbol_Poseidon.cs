namespace Client.Slots.Poseidon;

/// <summary>A symbol that steps back into deep water while a feature is awaited elsewhere.</summary>
public class Symbol_Poseidon(PoseidonSlot machine, int symbolId, int height = 0) : Symbol(machine, symbolId, height)
{
    /// <summary>BONUS or POWER.</summary>
    public bool IsFeature => symbol_id is Consts_Poseidon.BONUS or Consts_Poseidon.POWER;

    protected ConfigData_Poseidon Config => machine.Config;

    public void DimmedExtra() => Tint = Color.Hex(Config.DimmedBonusColor);
}
