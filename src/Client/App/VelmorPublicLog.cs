using System.Text.Encodings.Web;
using System.Text.Json;

namespace Client;

/// <summary>Reports malfunctions of the game, as records of texts. They stay on this machine, in the game's log.</summary>
public sealed class VelmorPublicLog : cSingletonObject<VelmorPublicLog>
{
    private static readonly JsonSerializerOptions Json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string GetServerString() => "REAL";

    /// <summary>Adds the kind of the record and the player, and reports it. A record that has them already is dropped.</summary>
    public void SendPublicLog(string type, Dictionary<string, string> logDic)
    {
        if (!logDic.TryAdd("type", type) || !logDic.TryAdd("userid", WebServerData.GetInstance().authData.userId)) return;
        App.Log.Info($"{GetServerString()}_{type} {JsonSerializer.Serialize(logDic, Json)}");
    }
}
