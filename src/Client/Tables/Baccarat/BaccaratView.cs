namespace Client.Tables.Baccarat;

/// <summary>A part of the Baccarat table. It draws from the table's state and holds no rule of its own.</summary>
public abstract class BaccaratView : Node
{
    protected static BCR_GameManager Manager => BCR_GameManager.GetInstance();

    protected static BCR_GameData Data => BCR_GameData.GetInstance();

    protected static BCR_PlayerDataManager Players => BCR_PlayerDataManager.GetInstance();

    /// <summary>Plays one of the table's own effects.</summary>
    protected static void Sound(string name) => SoundManager.GetInstance().PlaySFXAddressable(name);

    protected static void Click() => SoundManager.GetInstance().PlaySFX("Sys_Mouse_Click");
}
