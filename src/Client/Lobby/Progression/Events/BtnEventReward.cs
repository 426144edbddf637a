using System.Numerics;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>Takes one reward of an event. It looks as if it could be pressed only while it can, and shows what is taken.</summary>
public sealed class BtnEventReward : Node
{
    // The colour of each kind of event. All others pay for reaching a goal.
    private static readonly Dictionary<string, string> Faces = new()
    {
        [Consts.EVT_GOALRWD_ALLINWIN] = "ruby", [Consts.EVT_SPECIALMISSION] = "pink", [Consts.EVT_REWARDLEVELUP] = "orange",
        [Consts.EVT_REWARD10DAYS] = "orange",
    };

    private readonly GameButton btnReward;
    private readonly Sprite effect;
    private readonly Node taken;
    private string evtType = "", goalValue = "", reward = "";

    public BtnEventReward(Vector2 size)
    {
        Size = size;
        effect = Add(new Sprite { Name = "effect", Size = size + new Vector2(6), Active = false });
        btnReward = Add(new GameButton("jade", LocalizingManager.GetStr("receive"), size, OnClickReward) { Name = "btnReward" });
        taken = Add(new Node("complete"));
        var sign = Math.Min(30, size.Y * 0.62f);
        var wide = size.X > 100;
        taken.Add(new Sprite("icon/check") { Size = new(sign), X = wide ? -sign : 0 });
        if (wide)
            taken.Add(new Label(LocalizingManager.GetStr("complete"))
            {
                FontSize = 16, Weight = Weight.Bold, Color = Ramp.Jade.Tint, X = sign / 2 + 2,
            });
    }

    /// <summary>What stands on it while the reward is not taken.</summary>
    public string Text { get => btnReward.Label.Text; set => btnReward.Label.Text = value; }

    /// <summary>Steps back, though it can be pressed.</summary>
    public void Calm() => btnReward.Paint("navy");

    /// <param name="type">The event.</param>
    /// <param name="isReceive">It can be taken now.</param>
    /// <param name="goal">What the server is told; without it a press does nothing.</param>
    /// <param name="complete">It is taken.</param>
    /// <param name="reward">What then flies to the player's money; nothing for an entry in a draw.</param>
    public void SetData(string type, bool isReceive, string goal, bool complete, string reward)
    {
        // Each press on the same text may take another one, and spend another ticket.
        App.Pointer.Forget(this);
        evtType = type;
        goalValue = goal;
        this.reward = reward;
        taken.Active = complete;
        btnReward.Active = !complete;
        btnReward.Enabled = isReceive;
        var face = Faces.GetValueOrDefault(type, "jade");
        btnReward.Paint(face);
        effect.Picture = "glow:" + face;
        effect.Active = isReceive && !complete && type != Consts.EVT_SELECTPRIZE;
    }

    private void OnClickReward()
    {
        if (goalValue.Length == 0) return;
        var request = WebServerIO.GetInstance().Request(new ToS_EVENT { eventId = evtType, eventVal = goalValue }, true);
        request.OnComplete += _ => LogManager.GetInstance().Log("event_success");
        if (reward.Length > 0) RewardFlight.OnReply(request, reward, WorldPosition);
    }
}
