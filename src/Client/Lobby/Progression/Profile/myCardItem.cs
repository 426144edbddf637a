using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>One pack of cards that the player owns, with the button that puts it to use.</summary>
public sealed class myCardItem : Node
{
    private readonly Sprite objSelected = new("icon/check") { Name = "objSelected", Size = new(34, 34), X = 190 };
    private readonly Label lbName = new() { Name = "lbName", FontSize = 18, Weight = Weight.Bold }, lbTime = new() { Name = "lbTime" };
    private readonly GameButton btnSelect;
    private string _currKey = "";

    public myCardItem()
    {
        Size = new(546, 88);
        Add(new Sprite("board") { Size = Size });
        Add(new Sprite("card/back") { Size = new(48, 67), X = -228 });
        Add(lbName).Baseline(-186, -6, Align.Left);
        lbTime.FontSize = 14;
        lbTime.Color = Ink.Hint;
        Add(lbTime).Baseline(-186, 20, Align.Left);
        Add(objSelected);
        btnSelect = Add(new GameButton("jade", LocalizingManager.GetStr("cardpack_apply"), new(128, 46), onclickApply)
        {
            Name = "btnSelect", X = 190,
        });
        initItem();
    }

    /// <summary>It is the pack in use.</summary>
    public bool IsSelected
    {
        get => objSelected.Active;
        set
        {
            objSelected.Active = value;
            btnSelect.Active = !value;
        }
    }

    /// <summary>How long a pack is still kept.</summary>
    public static string getTime(long sec) => StringUtil.GetTimeLargestUnit(sec);

    public void initItem()
    {
        lbName.Text = "";
        lbTime.Text = "";
        IsSelected = false;
    }

    /// <param name="key">The pack's id at the server.</param>
    public void SetData(string key, string name, long leftSec)
    {
        _currKey = key;
        lbName.Text = name;
        lbTime.Text = getTime(leftSec);
    }

    private void onclickApply() => WebServerManager.GetInstance().SendChangeSetting("CARDPACK", _currKey);
}
