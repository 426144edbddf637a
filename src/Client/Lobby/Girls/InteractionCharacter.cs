using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>A girl whom the player can tap: she moves, says a line in her bubble and speaks.</summary>
public class InteractionCharacter : Node
{
    /// <summary>What a tap does: a line with its voice, only a voice, or only the click.</summary>
    public enum CLICK_TYPE { TEXT_VOICE, ONLY_VOICE, UI_SOUND }

    private const int MostRedraws = 5;
    private const string Idle = "idle00";

    private static readonly string[] IdleNames = [Idle, "idle01", "idle"];

    private int _backupAnimIndex = -1;

    public InteractionCharacter()
    {
        Add(spine_char);
        Add(viewBubble);
        Clicked = OnClickChar;
        Listen(spine_char.OnInit, () => Array.Find(IdleNames, name => spine_char.SetAnimation(name, true)));
        Listen(OnStartVoice, () => viewBubble.Init(""));
    }

    /// <summary>Raised whenever any girl begins to speak: the others fall silent.</summary>
    public static Signal OnStartVoice => App.Current.SignalOf<InteractionCharacter>();

    public SpineCharacter spine_char { get; } = new();

    public ViewBubble viewBubble { get; } = new();

    public string id_girl { get; private set; } = "";

    public string id_costume { get; private set; } = "";

    /// <summary>The line used last, or -1.</summary>
    public int animIndex => _backupAnimIndex;

    public CLICK_TYPE clickType { get; set; }

    /// <summary>The place whose lines she says; none means the page on which she stands.</summary>
    public GirlTextManager.TypeEvent? Place { get; init; }

    /// <summary>The expression for <see cref="CLICK_TYPE.ONLY_VOICE"/>.</summary>
    public int indexEMO { get; set; }

    /// <summary>Runs at the next tap, once.</summary>
    public Action? onClick { get; set; }

    public void Init(string girl, string costume)
    {
        id_girl = girl;
        id_costume = costume;
        if (costume.Length > 0) spine_char.Init(girl, costume);
    }

    /// <summary>Does what a tap does.</summary>
    public void OnClickChar()
    {
        var once = onClick;
        onClick = null;
        once?.Invoke();
        if (clickType == CLICK_TYPE.UI_SOUND)
        {
            SoundManager.GetInstance().PlaySFX("Sys_Mouse_Click");
            return;
        }
        var texts = GirlTextManager.GetInstance();
        var silent = clickType == CLICK_TYPE.ONLY_VOICE;
        var line = Choose(silent
            ? texts.GetRowDatas_EMO(id_girl, indexEMO, "")
            : texts.GetRowDatas(id_girl, Place ?? texts.type_event, id_costume));
        if (line == null) return;
        if (spine_char.SetAnimation($"action0{line.EMO}", false)) spine_char.AddAnimation(Idle, true);
        OnStartVoice.Raise();
        if (!silent) viewBubble.Init(line.TXT ?? "");
        PlayRandomVoice(line);
    }

    public void SetFillView_EMO(int index)
    {
        clickType = CLICK_TYPE.ONLY_VOICE;
        indexEMO = index;
    }

    public void SetClickEvent(Action action)
    {
        clickType = CLICK_TYPE.UI_SOUND;
        onClick = action;
    }

    public void PlayAnim(int index)
    {
        spine_char.SetAnimation($"action0{index}", true);
        spine_char.AddAnimation(Idle, true);
    }

    protected override void OnShow() => _backupAnimIndex = -1;

    // The same line twice in a row sounds like a machine.
    private TableRowGirlText? Choose(List<TableRowGirlText> lines)
    {
        var texts = GirlTextManager.GetInstance();
        var line = texts.Any(lines);
        for (var redraws = 0; lines.Count > 1 && line!.ID == _backupAnimIndex && redraws < MostRedraws; redraws++) line = texts.Any(lines);
        if (line != null) _backupAnimIndex = line.ID;
        return line;
    }

    private void PlayRandomVoice(TableRowGirlText line)
    {
        if (string.IsNullOrEmpty(line.FILE_NAME)) return;
        var voices = line.FILE_NAME.Split(':');
        SoundManager.GetInstance().PlayBeautyVoice(voices[App.Random.Next(voices.Length)]);
    }
}

/// <summary>The girl in the lobby: whom the player has chosen, in what she wears now.</summary>
public sealed class LobbyInteractionCharacter : InteractionCharacter
{
    public LobbyInteractionCharacter() => Listen(WebServerData.GetInstance().settingData.OnChange, OnChangeData);

    protected override void OnShow()
    {
        base.OnShow();
        OnChangeData();
    }

    private void OnChangeData()
    {
        var girl = WebServerData.GetInstance().settingData.girlchar;
        if (girl.Length > 0) Init(girl, GirlCharManager.GetInstance().GetCostume(girl));
    }
}

/// <summary>Can be pulled with the finger and glides back.</summary>
public sealed class DragGirl : Node, IDraggable
{
    private const float Return = 10;

    private Vector2 rest;
    private bool isPress;

    /// <summary>How far she follows the finger on each axis.</summary>
    public Vector2 movement { get; set; } = Vector2.One;

    protected override void OnCreate() => rest = Position;

    protected override void OnFrame()
    {
        if (!isPress) Position += Math.Min(1, App.Clock.Delta * Return) * (rest - Position);
    }

    bool IDraggable.DragBegin(Vector2 at, Vector2 direction) => isPress = true;

    void IDraggable.Drag(Vector2 at, Vector2 delta) => Position += delta * movement;

    void IDraggable.DragEnd(Vector2 at) => isPress = false;
}
