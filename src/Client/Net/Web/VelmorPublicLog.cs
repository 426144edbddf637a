using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Client.Net;

/// <summary>Reports malfunctions of the game to the log service, as records of texts. A record that does not arrive is lost.</summary>
public sealed class VelmorPublicLog : cSingletonObject<VelmorPublicLog>
{
    private static readonly JsonSerializerOptions Json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string GetServerString() => "REAL";

    /// <summary>Adds the kind of the record and the player, and reports it. A record that has them already is dropped.</summary>
    public void SendPublicLog(string type, Dictionary<string, string> logDic)
    {
        if (logDic.TryAdd("type", type) && logDic.TryAdd("userid", WebServerData.GetInstance().authData.userId))
            SendPublicLogProcess(type, JsonSerializer.Serialize(logDic, Json));
    }

    /// <summary>Reports a record that is a text already.</summary>
    public void SendPublicLogProcess(string uri, string log)
    {
        var address = $"{ServerAddress.Resolve(LocalizingManager.GetStr("public_log_url"))}{GetServerString()}_{uri}";
        WebTransport.GetInstance()
            .Send(HttpMethod.Put, address, new StringContent(log, Encoding.UTF8, "application/json"), static _ => true);
    }
}
