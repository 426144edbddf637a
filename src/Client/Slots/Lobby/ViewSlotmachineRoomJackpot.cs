/*
 * Completes the lobby card with either a jackpot plate or a light over the frame. The constructor
 * decides this once; afterwards only the amount changes, read again from the card's data at each
 * jackpot update.
 */
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>The same with the machine's jackpot. Where there is none, one of three lights runs over the frame.</summary>
public sealed class ViewSlotmachineRoomJackpot : ViewSlotmachineRoom
{
    private const int Lights = 3;

    private readonly Label tf_jackpot = new()
    {
        Name = "tf", FontSize = 16, Weight = Weight.ExtraBold, Gradient = Ink.Money, EvenDigits = true, Fit = true, Size = new(144, 24),
        X = 12,
    };

    public ViewSlotmachineRoomJackpot(int index, S_SlotMachineGameData data)
        : base(index, data)
    {
        // A coming machine already carries its tag at Foot, where the plate would go.
        var isJackpot = data.jackpot >= 1 && data.type != SlotType.CMS;
        if (!isJackpot)
        {
            // Index 4 gives 4 % 3 + 1 = 2, so picture "02" and name "bg2".
            var light = index % Lights + 1;
            Add(new SlotmachineRoomListSpine(index, $"0{light}") { Name = $"bg{light}" });
            return;
        }
        Add(new Sprite("jackpot")
        {
            Name = "jackpot", Size = new(186, 30), Position = Foot, Order = 1,
            Children = { new Sprite("icon/crown") { Size = new(24, 24), X = -76 }, tf_jackpot }
        });
        SetValue(data.jackpot);
        Listen(SlotLobby.GetInstance().OnUpdateJackpot, () => SetValue(data.jackpot));
    }

    public void SetValue(long num) => tf_jackpot.Text = StringUtil.GetComma(num);
}
