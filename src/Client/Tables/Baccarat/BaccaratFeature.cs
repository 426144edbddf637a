/*
 * Plugs Baccarat into the app's shared registries: its pictures, its entrance from the web server
 * and its own kind of seat. Join wires these up; later Enter passes control to BCR_GameManager,
 * and Seat reads the current table state at each call.
 */
using Client.Lobby;
using Client.Net;

namespace Client.Tables.Baccarat;

/// <summary>Baccarat has a way of its own to its table, and seats of its own.</summary>
public sealed class BaccaratFeature : IFeature
{
    public void Join(App app)
    {
        BaccaratRecipes.AddTo(app.Pictures);
        app.Service<WebServerManager>().Entrances[GameType.Baccarat] = Enter;
        var seats = app.Service<OwnSeats>();
        seats.Special[GameType.Baccarat] = new Seat();
        // Raised at every assignment of the seat, even an unchanged one.
        app.Service<BCR_GameData>().OnChangeMySeatIndex.Listen(seats.OnChange.Raise);
    }

    private static void Enter(bool isReconnect)
    {
        var tab = ChannelTabs.GetInstance().loungeSelect;
        // Other tabs leave exitGame as it was.
        if (tab is LOUNGE_ENTER_TYPE.BACCARAT or LOUNGE_ENTER_TYPE.BACCARAT_SUPER_SIX) LoungeGameManager.GetInstance().exitGame = tab;
        BCR_GameManager.GetInstance().Connect(isReconnect);
    }

    private sealed class Seat : OwnSeat
    {
        public override bool Offered => BCR_GameData.GetInstance().IsSeat();

        public override bool Watches => false;

        /// <summary>
        /// Without a record the default costume is used; a record without a costume gives an empty
        /// string.
        /// </summary>
        public override string Costume =>
            BCR_PlayerDataManager.GetInstance().Mine is { } seat ? seat.Costume ?? "" : GirlCharInfoData.DEFAULT_COSTUME;

        public override void Say(EmotiType type) => BCR_GameManager.GetInstance().SendBaccaratAction(BaccaratActionType.Emotion, (int)type);
    }
}
