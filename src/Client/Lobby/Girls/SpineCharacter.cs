using Client.Net;

namespace Client.Lobby.Girls;

/// <summary>Holds the moving picture of a girl in one of her costumes.</summary>
public sealed class SpineCharacter : Node
{
    /// <summary>The skin in which every figure is drawn.</summary>
    public const string OwnSkin = "01";

    private const float WhiteTime = 1;

    // The names under which the lines of the table ask for expressions.
    private static readonly Dictionary<string, string> Clips = new()
    {
        ["idle"] = "idle",
        ["idle00"] = "idle",
        ["idle03"] = "idle",
        ["action"] = "greet",
        ["action00"] = "greet",
        ["action01"] = "smile",
        ["action02"] = "surprise",
        ["action03"] = "joy",
    };

    private readonly Figure figure = new() { Name = "anim" };
    private readonly Figure white = new() { Name = "white", Fill = Fill.White, Alpha = 0, Active = false };

    public SpineCharacter()
    {
        Name = "spineCharacter";
        Add(figure);
        Add(white);
    }

    /// <summary>The costume that is shown; empty before the first.</summary>
    public string spineName { get; private set; } = "";

    /// <summary>A costume was asked for, and is shown if there is such a picture.</summary>
    public Signal OnInit { get; } = new();

    /// <summary>Raised with the name of a clip each time it has played through.</summary>
    public Signal<string> OnComplete => figure.Passed;

    public Figure GetSpine() => figure;

    public void Init(string id_girl, string id_costume) => InitSpine(GirlCharManager.GetInstance().GetSpineFildName(id_costume));

    /// <summary>Shows a costume by the name of its picture; nothing happens when it is there already.</summary>
    public void InitSpine(string name)
    {
        if (name == spineName) return;
        // She wears the old costume until the new one can be seen.
        if (spineName.Length > 0) App.Stage.Hold();
        Unload();
        if (CostumeItemManager.GetInstance().GetRowDatas_SpineName(name) != null)
        {
            spineName = name;
            figure.Picture = "partner/" + name;
            figure.Active = true;
        }
        OnInit.Raise();
        // A flash that has begun goes on in the new costume.
        if (white.Active) white.Picture = figure.Picture;
    }

    /// <summary>Takes her away, until a costume is asked for again.</summary>
    public void Unload()
    {
        figure.Stop();
        spineName = "";
        figure.Active = false;
    }

    /// <summary>Changes the pictures of her layers; false when she has no such skin.</summary>
    public bool SetSkin(string name)
    {
        if (spineName.Length == 0 || name != OwnSkin && !figure.HasSkin(name)) return false;
        figure.Skin = name == OwnSkin ? "" : name;
        return true;
    }

    /// <summary>Plays an animation in place of the one on show; false when she has none of that name.</summary>
    public bool SetAnimation(string name, bool loop)
    {
        if (spineName.Length == 0 || !Clips.TryGetValue(name, out var clip) || !figure.Has(clip)) return false;
        figure.Play(clip, loop);
        return true;
    }

    /// <summary>Plays an animation after the one on show.</summary>
    public void AddAnimation(string name, bool loop)
    {
        if (spineName.Length > 0 && Clips.TryGetValue(name, out var clip)) figure.Then(clip, loop);
    }

    /// <summary>Makes her flash white and come back.</summary>
    public void WhiteOut()
    {
        white.Picture = figure.Picture;
        white.Play(figure.Playing);
        white.Active = true;
        white.Alpha = 1;
        white.CancelTweens();
        white.FadeTo(0, WhiteTime).Then(RemoveWhiteOut);
    }

    public void RemoveWhiteOut()
    {
        white.CancelTweens();
        white.Active = false;
    }

    protected override void OnHide() => RemoveWhiteOut();
}
