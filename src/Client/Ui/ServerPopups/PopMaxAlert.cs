/*
 * Shows the server's message about a reached limit, with the player's amount and the limit below
 * it. Create opens the kept popup and Init fills it from the record, whose options also decide
 * whether the join button appears. Both buttons close the popup; joining then leads to the
 * membership shop.
 */
using System.Globalization;
using System.Numerics;

namespace Client.Ui;

/// <summary>Tells that the player holds as much as he may, and how a membership raises the limit.</summary>
[Popup("pop_maxAlert")]
public sealed class PopMaxAlert : PopupBase
{
    private readonly MessageText tf_msg = new(new(470, 120)) { Name = "tf_msg", Y = 46 };
    private readonly Label tf_asset = new() { Name = "tf_asset", FontSize = 19, Weight = Weight.Bold, Size = new(440, 30), Fit = true };
    private readonly Grid grid = new() { Name = "grid", Gap = new(20, 0), Y = -117 };
    private readonly GameButton btn_ok, btn_join;

    public PopMaxAlert()
    {
        var frame = Body.Add(new PopupFrame(new(540, 344), LocalizingManager.GetStr("pop_maxalert_title"), Close));
        frame.Add(tf_msg);
        frame.Add(new Sprite("well") { Size = new(480, 42), Y = -50, Children = { tf_asset } });
        frame.Add(grid);
        btn_ok = grid.Add(new GameButton("navy", LocalizingManager.GetStr("ok"), new(190, 54), Close) { Name = "btn_ok" });
        btn_join = grid.Add(
            new GameButton("gold", LocalizingManager.GetStr("pop_maxalert_btn_join"), new Vector2(190, 54), Join) { Name = "btn_join" });
    }

    public static PopMaxAlert Create(P_Popup data)
    {
        var popup = PopupManager.GetInstance().Open<PopMaxAlert>();
        popup.Init(data);
        return popup;
    }

    /// <summary>
    /// Sets the texts, the join button and the colour of the OK button on each call, since the same
    /// popup serves later records too.
    /// </summary>
    public void Init(P_Popup data)
    {
        tf_msg.Text = ServerText.Plain(data.text);
        tf_asset.Text = LocalizingManager.GetStr("pop_maxalert_asset", StringUtil.ParseMoney(Amount(data, "ASSET")),
            StringUtil.ParseMoney(Amount(data, "LIMIT")));
        // A MEMBERSHIP option with any content hides the join button; a missing or empty one shows
        // it.
        btn_join.Active = string.IsNullOrEmpty(data.options?.GetValueOrDefault("MEMBERSHIP"));
        // Gold marks the main choice: joining when it is offered, otherwise OK, which then stands
        // alone.
        btn_ok.Paint(btn_join.Active ? "navy" : "gold");
    }

    /// <summary>
    /// Options arrive as text; a missing or unreadable number counts as 0, so the line can still be
    /// printed.
    /// </summary>
    private static long Amount(P_Popup data, string key) =>
        long.TryParse(data.options?.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var amount) ? amount : 0;

    private void Join()
    {
        Close();
        ServerPopupManager.GetInstance().ActionGameUI(GAME_UI.SHOP_MEMBERSHIP);
    }
}
