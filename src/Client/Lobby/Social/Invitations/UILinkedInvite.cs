/*
 * Shows the progress of inviting people by link and a row of rewards, each with its own button.
 * LinkedInviteManager holds the state; Display copies it into the labels, the bar and the slots,
 * both on show and whenever the manager raises OnChange. Each SlotLinkedInvite keeps the reward of
 * its last Init, asks the manager whether it can be taken, and sends its key when pressed. The
 * share button hands over to the manager's CreateShortLink.
 */
using System.Numerics;
using Client.Lobby.Shop;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>The invitation by link: how many have come, what each number brings, and the button that shares the link.</summary>
public sealed class UILinkedInvite : Node
{
    /// <summary>
    /// Rewards beyond this number are not shown, because Display pairs rewards with slots.
    /// </summary>
    private const int Slots = 4;

    private readonly List<SlotLinkedInvite> list_slot = [];
    private readonly Label tf_count_max = new()
    {
        Name = "tf_count_max", FontSize = 19, Weight = Weight.ExtraBold, Align = Align.Right, Pivot = new(1, 0.5f),
        Position = new(528, 180),
    };
    private readonly Label tf_count = new() { Name = "tf_count", FontSize = 24, Weight = Weight.Black, X = 58 };
    private readonly ProgressBar bar = new("well", "bar:sky", new(760, 24)) { Name = "bar", Position = new(34, 180) };

    public UILinkedInvite()
    {
        Name = nameof(UILinkedInvite);
        Add(new Sprite("board") { Size = new(1104, 60), Y = 180 });
        Add(new Sprite("icon/friend") { Size = new(44, 44), Position = new(-514, 181) });
        Add(new Label(LocalizingManager.GetStr("linked_joined"))
        {
            FontSize = 16, Weight = Weight.Bold, Align = Align.Left, Pivot = new(0, 0.5f), Position = new(-482, 180),
        });
        Children.Add([bar, tf_count_max]);
        // Centres the row around 0. With four slots of width 267 and a gap of 12, the step is 279
        // and X runs -418.5, -139.5, 139.5, 418.5.
        for (var i = 0; i < Slots; i++)
            list_slot.Add(Add(new SlotLinkedInvite(i) { X = (i - (Slots - 1) / 2f) * (SlotLinkedInvite.Measure.X + 12), Y = -34 }));
        Add(new PageNote("tf_info", LocalizingManager.GetStr("linked_info"), Align.Left) { Position = new(-552, -251) });
        var bottom = Add(new Sprite("board") { Name = "bottom", Size = new(200, 50), Position = new(208, -250) });
        bottom.Add(new Label(LocalizingManager.GetStr("linked_count")) { FontSize = 15, Color = Ink.Second, X = -30 });
        bottom.Add(tf_count);
        Add(new GameButton("gold", LocalizingManager.GetStr("linked_share"), new(230, 54), Invite.CreateShortLink)
        {
            Name = "btn_link",
            Position = new(437, -250),
        });
        Listen(Invite.OnChange, Display);
    }

    private static LinkedInviteManager Invite => LinkedInviteManager.GetInstance();

    protected override void OnShow() => Display();

    /// <summary>
    /// Reads everything anew from the manager, so it can run at any time and any number of times.
    /// </summary>
    private void Display()
    {
        tf_count_max.Text = LocalizingManager.GetStr("linked_count_max", Invite.COUNT, Invite.COUNT_MAX);
        tf_count.Text = $"{Invite.COUNT}";
        // The zero test keeps NaN or infinity out of the bar, for instance before a maximum is
        // known. The cast makes the division fractional: 3 of 12 gives 0.25.
        bar.Value = Invite.COUNT_MAX == 0 ? 0 : (float)Invite.COUNT / Invite.COUNT_MAX;
        // Zip pairs by position and stops at the shorter list, so the order of the rewards decides
        // their places, and a slot that has never had a reward stays hidden.
        foreach (var (slot, reward) in list_slot.Zip(Invite.rewards)) slot.Init(reward);
    }
}

/// <summary>One reward for inviting people.</summary>
public sealed class SlotLinkedInvite : Node
{
    public static readonly Vector2 Measure = new(267, 344);

    // A heap for each currency; it grows with the place.
    private static readonly Dictionary<string, string> Heaps = new()
    {
        [Consts.ASSET_TYPE_CHIP] = "popup/chips-", [Consts.ASSET_TYPE_COIN] = "popup/coins-", [Consts.ASSET_TYPE_RUBY] = "popup/rubies-",
    };

    /// <summary>
    /// The place in the row, counted from 0. It chooses the size of the heap and, plus one, the
    /// name of the node.
    /// </summary>
    private readonly int index;
    private readonly Label tf_count = new()
    {
        Name = "tf_count", FontSize = 20, Weight = Weight.ExtraBold, Y = 138, Shadow = Ramp.Violet.Ink.WithAlpha(0.6f),
    };
    private readonly Label tf_reward = new()
    {
        Name = "tf_reward", FontSize = 24, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Fit = true,
        Size = new(230, 34), Y = -70,
    };
    private readonly Sprite texture = new() { Name = "texture", Size = new(180, 138), Y = 30 };
    private readonly GameButton btn;
    /// <summary>
    /// Null until the first Init; Take does nothing as long as it is.
    /// </summary>
    private LinkedReward? reward;

    public SlotLinkedInvite(int index)
    {
        this.index = index;
        Name = $"slot{index + 1}";
        Size = Measure;
        // Hidden until Init brings a reward, so a slot without one leaves no empty plate.
        Active = false;
        Add(new Sprite("plate:violet") { Size = Measure });
        Children.Add([tf_count, texture, tf_reward]);
        btn = Add(new GameButton("jade", "", new(200, 50), Take) { Name = "btn", Y = -130 });
    }

    /// <summary>
    /// Can be called again with the same or another reward: it sets every part that depends on the
    /// reward.
    /// </summary>
    public void Init(LinkedReward reward)
    {
        this.reward = reward;
        Active = true;
        var ready = LinkedInviteManager.GetInstance().CanTake(reward);
        tf_count.Text = LocalizingManager.GetStr("linked_goal", reward.goal);
        tf_reward.Text = StringUtil.ParseMoney(reward.amount, reward.type);
        // Places 0 to 3 take heaps 2 to 5, so the first chip reward shows "popup/chips-2"; Min
        // holds any further place at 5. A type without a heap shows the gift.
        texture.Picture = Heaps.TryGetValue(reward.type, out var heap) ? heap + Math.Min(index + 2, 5) : "popup/gift";
        // Its text brings its own grey.
        btn.Enabled = ready;
        btn.Label.Alpha = 1;
        var text = LocalizingManager.GetStr(reward.received ? "linked_paid" : "linked_take");
        // Three cases: a received reward says it is paid and one that is ready says it can be
        // taken, both in the button's own colour; one not yet reached has the same words as a
        // ready one, but in grey markup.
        btn.Label.Text = reward.received || ready ? text : $"[858BAB]{text}[-]";
    }

    private void Take()
    {
        // SendEvent may return null instead of a request, and then no flight is set up. Otherwise
        // RewardFlight gets the request, the reward as type and amount joined by a colon, and the
        // picture's position in the world.
        if (reward is { } taken && LinkedInviteManager.SendEvent(taken.key) is { } request)
            RewardFlight.OnReply(request, $"{taken.type}:{taken.amount}", texture.WorldPosition);
    }
}
