using System.Text.Json;
using System.Text.Json.Nodes;
using Client.Net;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>Stands open while a slot machine is played on a web page, and is that page's way to the server.</summary>
[Popup("pop_webViewSlotmachine")]
public sealed class PopWebViewSlotmachine : PopupBase
{
    // What the page has asked of the server, in the order of the answers to come.
    private readonly List<Question> questions = [];

    public PopWebViewSlotmachine()
    {
        var frame = Body.Add(new PopupFrame(new(480, 272), LocalizingManager.GetStr("game_name_slotmachine")));
        frame.Add(new Label(LocalizingManager.GetStr("slotmachine_web_msg")) { FontSize = 19, Weight = Weight.Bold, Y = 16 });
        frame.Add(new GameButton("gold", LocalizingManager.GetStr("slotmachine_web_close"), new(220, 54), Close)
        {
            Name = "btn_close", Y = -80,
        });
        Listen(Bridge.OnWebviewError, Close);
        Listen(WebServerIO.GetInstance().OnError, _ => IsRefused = true);
        Listen(WebServerIO.GetInstance().OnErrorNetworkSlot, OnErrorNetworkSlot);
    }

    /// <summary>The server has refused something while the page was open.</summary>
    public bool IsRefused { get; private set; }

    private static SlotmachineBridge Bridge => SlotmachineBridge.GetInstance();

    public static PopWebViewSlotmachine Create(string url)
    {
        var popup = PopupManager.GetInstance().Open<PopWebViewSlotmachine>();
        popup.IsRefused = false;
        popup.questions.Clear();
        Bridge.StartWeb(url, popup.OnRequest);
        return popup;
    }

    /// <summary>The page of a machine, with the minutes played so far.</summary>
    public static string AddressOf(string gameId)
    {
        var pages = App.Current.Service<SlotPages>();
        var developer = pages.Developers.Contains(WebServerData.GetInstance().authData.userId);
        var playtime = GameTimeMsgManager.GetInstance().GetPlaytime();
        return $"{(developer ? pages.DeveloperAddress : pages.Address)}?&directslot={gameId}&playtime={playtime}";
    }

    public override void Close()
    {
        Bridge.Close();
        base.Close();
    }

    // Heard only while a machine runs; else the common message box opens, and the page presses that.
    private void OnErrorNetworkSlot(Action sendAgain)
    {
        if (questions is [var pending, ..]) pending.Answer("""{"isNetworkError":true}""");
    }

    // The page knows what the key means.
    protected override void OnBack() { }

    private void OnRequest(string command, string data, Action<string> answer)
    {
        switch (command)
        {
            case "exit":
                Close();
                break;
            case "network_error_retry":
                Retry(answer);
                break;
            case "pingpong":
                answer(data);
                break;
            case "info":
                if (Read(data) is { } info) Ask(new ToS_SLOTMACHINE_INFO { gameId = Text(info["gameId"]) }, reply => reply.credit, answer);
                break;
            case "spin":
                if (Read(data) is { } spin) Ask(Spin(spin), reply => reply.credit, answer);
                break;
            default:
                answer("{}");
                break;
        }
    }

    // The message box lies behind the page. The request that failed then answers this message in place of its own.
    private void Retry(Action<string> answer)
    {
        if (questions.Count == 0 || PopupManager.GetInstance().Get<PopCommon>() is not { OnStage: true } message) return;
        questions[0].Answer = answer;
        message.Submit();
    }

    private void Ask<TReply>(IRequest<TReply> record, Func<TReply, long> credit, Action<string> answer) where TReply : WebReply
    {
        var question = new Question { Answer = answer };
        questions.Add(question);
        var request = WebServerIO.GetInstance().Request(record, false);
        request.OnComplete += reply =>
        {
            WebServerData.GetInstance().playerData.credit = credit(reply);
            Tell(question, reply);
        };
        request.OnTocError += error => Tell(question, error);
    }

    private void Tell(Question question, WebReply reply)
    {
        questions.Remove(question);
        question.Answer(JsonSerializer.Serialize(reply, reply.GetType(), WebCodec.Json));
    }

    private static ToS_SLOTMACHINE_SPIN Spin(JsonObject data) => new()
    {
        betPerLine = int.TryParse(Text(data["betPerLine"]), out var bet) ? bet : 0,
        autoSpin = long.TryParse(Text(data["autoSpin"]), out var spins) ? spins : 0,
        options = new[] { "intParams", "cheatKey" }.Where(data.ContainsKey).ToDictionary(name => name, name => Text(data[name])),
    };

    private static string Text(JsonNode? value) =>
        value is JsonValue text && text.TryGetValue(out string? plain) ? plain : value?.ToJsonString() ?? "";

    private static JsonObject? Read(string text)
    {
        try
        {
            return JsonNode.Parse(text) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private sealed class Question
    {
        public required Action<string> Answer { get; set; }
    }
}
