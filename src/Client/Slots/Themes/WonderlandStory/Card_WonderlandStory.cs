using System.Numerics;

namespace Client.Slots.WonderlandStory;

/// <summary>A card of the table. It opens in two stages: its back turns away, then its face turns in.</summary>
public sealed class Card_WonderlandStory : Node
{
    private const int FaceDown = -99, OpeningOrder = 100;
    private const float spineOpenSpeed = 2.2f, spineIdleSpeed = 1.3f, TurnInTime = 0.3f;

    private readonly WonderlandStorySlot machine;
    private readonly Figure spineBack = new(WonderlandStorySlot.Art("card")) { Name = "Spine_Back" };
    private readonly Node posMaskGO = new("PosMask");

    public Card_WonderlandStory(WonderlandStorySlot machine)
    {
        this.machine = machine;
        Size = new(114, 146);
        Group = true;
        Children.Add([spineBack, posMaskGO]);
    }

    /// <summary>Its value once it is open.</summary>
    public int index { get; private set; } = FaceDown;

    public bool IsBack => index == FaceDown;

    public void ResetCard()
    {
        posMaskGO.Clear();
        index = FaceDown;
        Active = true;
        spineBack.Active = true;
        Order = 0;
        spineBack.Play("stop");
    }

    /// <summary>A card that lies face down shows whether it can be picked.</summary>
    public void Invite(bool clickable)
    {
        if (IsBack) spineBack.Play(clickable ? "stop" : "off");
    }

    public IEnumerator<Wait> OpenPhaseState(int value)
    {
        index = value;
        Order = OpeningOrder;
        spineBack.Play(CardFace.GetPlayBackAniName(value)).Speed = spineOpenSpeed;
        yield return Wait.For(spineBack.EndOfPass());
        spineBack.Speed = 1;
        var face = ShowFace();
        TurnIn(0);
        yield return Wait.For(posMaskGO.Animate(TurnInTime, TurnIn).With(Ease.OutQuart));
        face.Play(loop: true, spineIdleSpeed);
        Order = 0;
    }

    /// <summary>Face up at once, as the player left it.</summary>
    public void OpenCard(int value)
    {
        index = value;
        ShowFace().Play(loop: true, spineIdleSpeed);
        TurnIn(1);
    }

    /// <summary>Its face leaves the table for a mark beside the middle, and meets the other one there.</summary>
    public IEnumerator<Wait> DirClearCard(Directing side)
    {
        var face = CreateFace();
        var copy = machine.DM.Create(face, WorldPosition).StandOut(1.3f);
        face.Play(loop: false);
        Active = false;
        yield return Wait.For(DirectingManager.StartDirecting(machine.DM.GetDirectingData(side), copy));
        yield return Wait.For(machine.DM.PlayDirectingKey(Directing.CenterCard, copy));
    }

    /// <summary>It falls to sparks: the game is over.</summary>
    public void Dissolve()
    {
        spineBack.Active = false;
        posMaskGO.Clear();
        posMaskGO.Add(Flyer.Burst(14));
        TurnIn(1);
    }

    private CardFace ShowFace()
    {
        spineBack.Active = false;
        return posMaskGO.Add(CreateFace());
    }

    private CardFace CreateFace() => new(index, machine.Odds, bets => SlotStringUtil.GetLastSize(bets * machine.Result.Bet, 16));

    private void TurnIn(float share)
    {
        var place = machine.Config.cardOffsetPos;
        var turn = machine.Config.cardOffsetRot;
        var left = 1 - share;
        posMaskGO.Position = new Vector2(place[0], place[1]) * left;
        posMaskGO.Scale = new(float.CosPi(turn[0] * left / 180), 1);
        posMaskGO.Rotation = turn[1] * left;
    }
}
