/*
 * Draws one girl as a cell with her picture, name, remaining time and either a check mark or a
 * button. SetData fills or empties the cell and ends with checkSelectedGirl, which compares the
 * girl's key with the one in the settings. The button only sends the setting to the server, so the
 * mark moves when checkSelectedGirl or SetData is called again. The time is written once per
 * SetData and does not count down.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>One girl whom the player has, with the time that she had left when it was filled and a button to choose her.</summary>
public sealed class mygirlItem : Node
{
    private const float PictureWidth = 260;

    private readonly Figure imgGirl = new() { Name = "imgGirl", Y = 66 };
    private readonly Label lbName = new() { Name = "lbName", FontSize = 21, Weight = Weight.ExtraBold, Y = -128 };
    private readonly Label lbRemainTime = new() { Name = "lbRemainTime", FontSize = 17, Weight = Weight.Bold, Y = -156 };
    private readonly Sprite objSelected = new("icon/check") { Name = "objSelected", Size = new(40, 40), Y = -200 };
    private readonly GameButton btnApply;
    private string _girlKey = "";

    public mygirlItem()
    {
        Size = new(PictureWidth + 24, 490);
        btnApply = new("jade", LocalizingManager.GetStr("avatar_wear"), new(150, 50), onClickApply) { Name = "btnApply", Y = -200 };
        Children.Add([new Sprite("row") { Size = Size }, imgGirl, lbName, lbRemainTime, objSelected, btnApply]);
        SetData("", null);
    }

    /// <summary>
    /// Keeps the mark and the button opposite to each other, as both sit at the same place in the
    /// cell.
    /// </summary>
    public bool isSelected
    {
        get => objSelected.Active;
        set
        {
            objSelected.Active = value;
            btnApply.Active = !value;
        }
    }

    /// <summary>How long a girl still stays.</summary>
    public static string GetLeftTime(long sec) => StringUtil.GetTimeLargestUnit(sec);

    /// <summary>Shows a girl; without her id or her record the cell is empty.</summary>
    public void SetData(string key, P_GirlChar? data)
    {
        // A missing record also clears the key, so a non-empty _girlKey proves that data is there.
        // The lines below rely on this when they read data without a null check.
        lbName.Text = _girlKey = data == null ? "" : key;
        imgGirl.Active = _girlKey.Length > 0;
        lbRemainTime.Text = imgGirl.Active ? GetLeftTime(data!.leftSec) : "";
        if (imgGirl.Active)
        {
            // The picture is chosen by the last two characters of the key: one ending in "07"
            // gives "partner/GCR07A". A shorter key is used whole.
            imgGirl.Picture = $"partner/GCR{key[Math.Max(0, key.Length - 2)..]}A";
            // Brings each picture to the same width, so it must follow the assignment of Picture:
            // one 520 wide is scaled by 0.5. The lower bound of 1 prevents a division by zero.
            imgGirl.Scale = new(PictureWidth / Math.Max(1, imgGirl.Width));
        }
        checkSelectedGirl();
    }

    /// <summary>
    /// The test for a filled cell keeps an empty one from matching a setting that is empty too.
    /// </summary>
    public void checkSelectedGirl() => isSelected = imgGirl.Active && _girlKey == WebServerData.GetInstance().settingData.girlchar;

    private void onClickApply() =>
        WebServerIO.GetInstance().Request(new ToS_CHANGE_SETTING { changeSettingData = new() { ["GIRLCHAR"] = _girlKey } }, true);
}
