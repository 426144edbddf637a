/*
 * Lays out six columns of controls that send requests to the web server, the game server and the
 * communication server. Column, Stack, Field and Buttons build the layout; Offer ties a node to a
 * condition, and OnFrame tests these conditions again in each frame, so controls come and go with
 * their connections. The sign-in column is on show from the start, because signing in is what
 * brings up the session the others wait for. Two game server messages fill list_card, from which
 * SendCard takes its cards.
 */
using System.Numerics;
using Client.Lobby.Shop;
using Client.Lobby.Social;
using Client.Net;

namespace Client.DevScenes.Net;

/// <summary>One button for each request of the three protocols, in columns that appear as their connections come up.</summary>
public sealed class TestServer : DevScene
{
    private const string IdKey = "idpUserId", GirlProduct = "g_girl_gcr03";
    private const int LongestText = 25;

    /// <summary>
    /// The step from one control to the next. Controls are 6 narrower and 4 lower, so a button of
    /// 180 by 34 leaves a gap on both sides.
    /// </summary>
    private static readonly Vector2 Cell = new(186, 38);

    /// <summary>
    /// The nodes with the condition under which each is shown; filled through Offer and read by
    /// OnFrame.
    /// </summary>
    private readonly List<(Node Control, Func<bool> IsOffered)> offers = [];
    /// <summary>
    /// The player's own cards in the order in which they arrived, which decides what SendCard
    /// sends.
    /// </summary>
    private readonly List<CardType> list_card = [];

    public TestServer()
    {
        View.X = 0;
        Login(Column(0, "", () => true));
        Web(Column(1, "Web", Session.IsConnected));
        Friends(Column(2, "Web-Friend", Session.IsConnected));
        Girls(Column(3, "Web-Girl", Session.IsConnected));
        Table(Column(4, "GameServer", Session.IsConnected));
        Communication(Column(5, "Communication Server", Session.IsConnected));
        var line = GameServerIO.GetInstance();
        // A game start replaces the hand, while a draw adds to it: three cards at the start and
        // one drawn make four. Both messages list several players, so the cards are filtered by
        // the player's id.
        Listen(line.On<GS2C_NOTI_GAME_START>(), start =>
        {
            list_card.Clear();
            Collect(start.PlayerInfos.Where(player => player.PlayerId == Me).SelectMany(player => player.Cards));
        });
        Listen(line.On<GS2C_NOTI_DRAW_CARD>(), draw =>
            Collect(draw.CardInfos.Where(hand => hand.PlayerId == Me).SelectMany(hand => hand.Cards)));
    }

    protected override bool ShowsPanel => false;

    private static WebServerManager Session => WebServerManager.GetInstance();
    /// <summary>
    /// Read anew at each use, since InitProcess can sign in another player while the scene stays
    /// open.
    /// </summary>
    private static string Me => WebServerData.GetInstance().authData.userId;

    protected override IEnumerable<DevRow> Rows() => [];

    protected override void OnFrame()
    {
        foreach (var (control, isOffered) in offers) control.Active = isOffered();
    }

    private static void Send<TReply>(IRequest<TReply> request) where TReply : WebReply => WebServerIO.GetInstance().Request(request, true);

    private static T Stack<T>(Node column, T control) where T : Node
    {
        // The row comes from the number of children before the new one is added: the first stands
        // at 0, the second at -38, the third at -76. Anything added to a column without Stack
        // would still take up a row in this count.
        control.Y = -Cell.Y * column.Children.Count;
        return column.Add(control);
    }

    private static TextInput Field(Node column, string name) =>
        Stack(column, new TextInput("input", Cell - new Vector2(6, 4)) { Name = name, Limit = LongestText });

    private static void Buttons(Node column, params (string Caption, Action Press)[] rows)
    {
        foreach (var (caption, press) in rows)
        {
            Stack(column, new Button("button:navy", caption)
            {
                Name = caption, Size = Cell - new Vector2(6, 4), Clicked = press,
                Label = { FontSize = 13, Width = Cell.X - 20, Fit = true },
            });
        }
    }

    /// <summary>
    /// Wraps an action so that the field is read at the press and not when the button is built.
    /// With an empty field the press does nothing.
    /// </summary>
    private static Action With(TextInput field, Action<string> action) => () =>
    {
        if (field.Text.Length > 0) action(field.Text);
    };

    private static void Nothing() { }

    private static void Web(Node column) => Buttons(
        column,
        ("Lobby", () => Send(new ToS_LOBBY())),
        ("PlayerInfo", () => Send(new ToS_PLAYER_INFO { type = "SELF" })),
        ("SendMessage", Nothing),
        ("MessageList", () => Send(new ToS_MESSAGE_DATA())),
        ("AcceptMessage", () => Send(new ToS_ACCEPT_MESSAGE { msgId = "" })),
        ("Event", () => Send(new ToS_EVENT { eventId = "", eventVal = "" })),
        ("CouponReward", () => Send(new ToS_COUPON { couponCode = "" })),
        ("DeleteAccount", () => Send(new ToS_DELETE_ACCOUNT())),
        ("Safebox", () => Send(new ToS_SAFEBOX { move = "COIN_TO_SAFE", amount = 100 })),
        ("ChangeProfile", () => Session.SendChangeSetting("NICKNAME", Me)),
        ("JackpotInfo", () => Send(new ToS_JACKPOT_INFO())),
        ("GetRouletteInfo", () => RouletteManager.GetInstance().GetRouletteInfo()),
        ("GetPlayRoulette(coin)", () => RouletteManager.GetInstance().GetPlayRoulette("COIN:100")),
        ("GetPlayRoulette(ruby)", () => RouletteManager.GetInstance().GetPlayRoulette("RUBY:100")));

    private static void Friends(Node column)
    {
        var friend_id = Field(column, "friend_id");
        var friends = FriendManager.GetInstance();
        // Act("REQUEST") gives a press that calls FriendAction with "REQUEST" and the id typed at
        // that moment; all these buttons share the one field.
        Action Act(string action) => With(friend_id, id => friends.FriendAction(action, id));
        Buttons(
            column,
            ("Friend Info", () => friends.FriendInfo()),
            ("Friend Invite(id)", Act("REQUEST")),
            ("Friend Invite Cancel(id)", Act("CANCEL")),
            ("Friend Accept(id)", Act("ACCEPT")),
            ("Friend Reject(id)", Act("REFUSE")),
            ("Friend Delete(id)", Act("DELETE")),
            ("Friend Gift(id)", Act("SENDGIFT")),
            ("Friend Search(id)", With(friend_id, friends.FriendSearch)));
    }

    private static void Girls(Node column)
    {
        Field(column, "girl_id");
        Buttons(column, ("Buy", Buy), ("DatingAction(Try)", Nothing), ("DatingAction(Reset)", Nothing));

        static void Buy()
        {
            // Price and options are taken from the loaded shop data, so the press sends nothing
            // while the product is not among them.
            if (WebServerData.GetInstance().shopDatas.girlchar.GetValueOrDefault(GirlProduct) is not { } girl) return;
            Send(new ToS_PURCHASE_PRODUCT { productType = "GIRLCHAR", productId = GirlProduct, price = girl.price, options = girl.opts });
        }
    }

    private void Login(Node column)
    {
        var idpUserId = Field(column, IdKey);
        idpUserId.Text = App.Prefs.GetText(IdKey, "");
        Buttons(
            column,
            ("Check", () => Send(new ToS_HELLO { store = "playstore", version = "1.0" })),
            ("InitProcess", With(idpUserId, id =>
            {
                // Stored before the sign-in starts, so the id is offered again next time even if
                // the sign-in fails. An empty field never gets here and cannot overwrite it.
                App.Prefs.Set(IdKey, id);
                DevSignIn.Run(id);
            })));
    }

    private void Table(Node column)
    {
        var table = GameServerManager.GetInstance();
        Buttons(column, ("(Web)EnterGame-Connect", Nothing));
        // The senders sit in a node of their own, because they depend on the game server's
        // connection while the column depends on the web session. Inside it Stack counts from 0
        // again, below the button above.
        Buttons(
            Offer(Stack(column, new Node("senders")), () => GameServerIO.GetInstance().IsConnected),
            ("SendEnterGame", table.SendEnterGame),
            ("SendExitGame", () => table.SendAction(ActionType.ExitGame)),
            ("SendStartGame", () => table.SendAction(ActionType.DecideStartGame)),
            ("SendCard", SendCard),
            ("SendBetting:Check", () => table.SendBetting(BettingType.Check)),
            ("SendBetting:Half", () => table.SendBetting(BettingType.Half)),
            ("SendBetting:Call", () => table.SendBetting(BettingType.Call)),
            ("SendBetting:Die", () => table.SendBetting(BettingType.Die)),
            ("SendEmotion:HurryUp", () => table.SendEmotion(EmotiType.TXT_4)),
            ("SendEmotion:Thank", () => table.SendEmotion(EmotiType.TXT_1)),
            ("SendEmotion:Angry", () => table.SendEmotion(EmotiType.TXT_7)),
            ("Close", table.Close));

        void SendCard()
        {
            // Needs at least two cards, otherwise nothing is sent. From a hand of A, B, C the call
            // gets A as drop and B as open.
            if (list_card is [var drop, var open, ..]) table.SendCard(drop, open);
        }
    }

    private void Communication(Node column)
    {
        var line = CommunicationServerIO.GetInstance();
        var friends = CommunicationServerManager.GetInstance();
        // Both nodes stand at the same spot and have opposite conditions, so the connect button
        // gives way to the senders once the line is up, and returns when it is lost.
        var place = Stack(column, new Node());
        Buttons(Offer(place.Add(new Node("down")), () => !line.IsConnected), ("Connect", friends.Connect));
        var senders = Offer(place.Add(new Node("up")), () => line.IsConnected);
        var invite_id = Field(senders, "invite_id");
        Buttons(
            senders,
            ("Login", friends.SendLogin),
            ("UpdateStatus(LB)", () => friends.SendUpdateStatus("LB")),
            ("UpdateStatus(GR)", () => friends.SendUpdateStatus("GR")),
            ("GetFriendStatus", friends.SendGetFriendStatus),
            ("InviteGame", With(invite_id, id => friends.SendInviteGame(id, "CNL1", 10000))),
            ("HeartBeat", friends.SendHeartBeat),
            ("Close", friends.Close));
    }

    private Node Column(int index, string title, Func<bool> isOffered)
    {
        // Centres the six columns on the view: index 0 lies at -465, index 5 at 465.
        var column = View.Add(new Node($"column{index}") { Position = new((index - 2.5f) * Cell.X, 252) });
        Stack(column, new Label(title) { FontSize = 14 });
        return Offer(column, isOffered);
    }

    private Node Offer(Node control, Func<bool> isOffered)
    {
        offers.Add((control, isOffered));
        // Set at once, so the node is right before the first frame.
        control.Active = isOffered();
        return control;
    }

    private void Collect(IEnumerable<CardInfo> cards) => list_card.AddRange(cards.Select(card => card.Card));
}
