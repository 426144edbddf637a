/*
 * Draws one lounge game as a pressable card and reports the press. The constructor takes picture,
 * colours and text keys from one table by game, so a game without an entry there throws before
 * anything is built. UIChannel makes these cards for its lounge tab and passes in the callback
 * that OnClick ends with.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby;

/// <summary>The card of a game in the lounge.</summary>
public sealed class BtnChannelLounge : SoundButton
{
    private sealed record Look(string Picture, string Ramp, string Name, string Sub = "");

    /// <summary>
    /// Sub may be left out: only the two baccarat entries share a name key, and their second line
    /// tells them apart.
    /// </summary>
    private static readonly Dictionary<LOUNGE_ENTER_TYPE, Look> Looks = new()
    {
        [LOUNGE_ENTER_TYPE.SLOTMACHINE] = new("game/slot", "orange", "game_name_slotmachine"),
        [LOUNGE_ENTER_TYPE.HOLDEM] = new("game/holdem", "jade", "game_name_holdem"),
        [LOUNGE_ENTER_TYPE.BACCARAT] = new("game/baccarat", "ruby", "game_name_baccarat", "lounge_baccarat_classic"),
        [LOUNGE_ENTER_TYPE.BACCARAT_SUPER_SIX] = new("game/baccarat-six", "orange", "game_name_baccarat", "lounge_baccarat_supersix"),
        [LOUNGE_ENTER_TYPE.BADUKI] = new("game/baduki", "pink", "lounge_baduki"),
    };

    private readonly Action<LOUNGE_ENTER_TYPE> onLoungeSelect;

    public BtnChannelLounge(LOUNGE_ENTER_TYPE type, Action<LOUNGE_ENTER_TYPE> onLoungeSelect)
        : base(Looks[type].Picture)
    {
        channelType = type;
        this.onLoungeSelect = onLoungeSelect;
        var look = Looks[type];
        var ramp = Ramp.All[look.Ramp];
        Insert(0, new Sprite("shadow") { Size = Size });
        var card = Add(new Node("card"));
        // Moves the origin from the button's middle to its upper left corner, from which the
        // baselines below are measured.
        card.Corner(-Size.X / 2, -Size.Y / 2);
        if (type == LOUNGE_ENTER_TYPE.SLOTMACHINE) Add(new SpineFiger("lobby/slot-lights") { Name = "slot_ani" });
        card.Add(new Label(LocalizingManager.GetStr(look.Name))
        {
            Name = "tf_name", FontSize = 34, Weight = Weight.Display, Outline = ramp.Ink, OutlineWidth = 0.16f, Shadow = ramp.Ink,
        }).Baseline(92, 280);
        if (look.Sub.Length > 0)
            card.Add(new Label(LocalizingManager.GetStr(look.Sub))
            {
                Name = "tf_namesub", FontSize = 14.5f, Weight = Weight.Bold, Color = ramp.Tint, Shadow = ramp.Ink.WithAlpha(0.6f),
            }).Baseline(92, 299);
    }

    public LOUNGE_ENTER_TYPE channelType { get; }

    protected override void OnClick()
    {
        base.OnClick();
        // Stored before the callback runs, so whatever it opens already reads this game from
        // ChannelTabs.
        ChannelTabs.GetInstance().loungeSelect = channelType;
        onLoungeSelect(channelType);
    }
}
