/*
 * Opens the safe box popup on its chip, coin and passbook sides and sends its moves straight to
 * the server. The constructor loads sample balances, so the popups have something to show before
 * anyone signs in; the moves go out as requests with the amount typed into the input field.
 */
using System.Globalization;
using Client.Lobby.Shop;
using Client.Net;

namespace Client.DevScenes.Lobby.Shop;

/// <summary>The safe box, opened for each kind of money, and its moves by themselves.</summary>
public sealed class TestSafebox : DevScene
{
    private readonly TextInput player_id = new("input", new(300, 46), "5555") { Name = "player_id", Y = 240, Text = "5555", Limit = 15 };
    private readonly TextInput inputVal = new("input", new(300, 46), "0") { Name = "inputVal", Y = 180 };

    public TestSafebox()
    {
        View.Add(player_id);
        View.Add(inputVal);
        // Without a session there is something to see too.
        WebServerData.GetInstance().playerData.Init(new()
        {
            ["CHIP"] = "GAME:123456789000,SAFE:99999999999,MAX:100000000000,MAX_SAFE:500000000000",
            ["COIN"] = "GAME:38760000,SAFE:1200,MAX:99999999,MAX_SAFE:99999999",
            ["RAKEBACK"] = "COIN:4321,ACCUM_RATE:0.5",
        });
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_auth", "Auth", () => DevSignIn.Run(player_id.Text)),
        new("btn_chip", "Open Chip SafeBox", () => PopSafebox.Open(PopSafebox.E_TYPE.Chip)),
        new("btn_coin", "Open Gold SafeBox", () => PopSafebox.Open(PopSafebox.E_TYPE.Coin)),
        new("btn_passbook", "Open passbook", () => PopSafebox.Open(PopSafebox.E_TYPE.Passbook)),
        Move("입금-칩", "CHIP_TO_SAFE"), Move("입금-코인", "COIN_TO_SAFE"), Move("출금-칩", "CHIP_TO_GAME"), Move("출금-코인", "COIN_TO_GAME"),
    ];

    /// <summary>
    /// RowButtons[0] is the Auth button, so it has to remain the first row.
    /// </summary>
    protected override void OnFrame() => RowButtons[0].Active = !WebServerManager.GetInstance().IsConnected();

    /// <summary>
    /// The move's code serves as the button's name and as the request's field.
    /// </summary>
    private DevRow Move(string caption, string move) => new("btn_" + move, caption, () =>
    {
        // Text that is not a plain whole number, including one with separators such as 1,000,
        // leaves the amount at 0, and the request is sent all the same.
        long.TryParse(inputVal.Text, CultureInfo.InvariantCulture, out var amount);
        WebServerIO.GetInstance().Request(new ToS_SAFEBOX { move = move, amount = amount }, true);
    });
}
