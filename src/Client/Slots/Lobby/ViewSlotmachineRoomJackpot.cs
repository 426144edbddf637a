using System.Numerics;

namespace Client.Slots;

/// <summary>The same with the machine's jackpot in a golden frame; machines without one take turns with three other frames.</summary>
public sealed class ViewSlotmachineRoomJackpot : ViewSlotmachineRoom
{
    private const int Frames = 3;

    private readonly Label tf_jackpot = new() { Name = "tf", FontSize = 17, Weight = Weight.ExtraBold, Gradient = Ink.Money, EvenDigits = true, Fit = true, Size = new(152, 24), X = 12 };

    public ViewSlotmachineRoomJackpot(int index, S_SlotMachineGameData data)
        : base(index, data)
    {
        bool isJackpot = data.jackpot >= 1 && data.type != SlotType.CMS;
        if (isJackpot)
        {
            Ground.Add(new Sprite("slots/lobby/frame-jackpot") { Name = "bg_jackpot" });
            go_name.Y = -56;
            Add(new Sprite("well") { Name = "jackpot", Size = new(194, 30), Y = -89, Children = { new Sprite("icon/crown") { Size = new(24, 24), X = -80 }, tf_jackpot } });
            SetValue(data.jackpot);
            Listen(SlotLobby.GetInstance().OnUpdateJackpot, () => SetValue(data.jackpot));
        }
        else
        {
            int look = index % Frames + 1;
            Ground.Add(new Sprite($"slots/lobby/frame-{look}") { Name = $"bg{look}", Children = { new SlotmachineRoomListSpine(index, $"0{look}") } });
        }
    }

    public void SetValue(long num) => tf_jackpot.Text = SlotStringUtil.GetComma(num);
}
