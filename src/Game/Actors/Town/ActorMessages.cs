using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static CManager.NetSturct;

namespace Vexa.Game.Actors;

/// <summary>What actors and the game server tell each other.</summary>
public static class ActorMessages
{
    private static readonly Action Forget = static () => line = null;
    private static Action<string>? line;

    /// <summary>Takes the messages instead of the socket.</summary>
    public static void SendTo(Action<string> other)
    {
        line = other;
        AutoResetHandler.AddAction(Forget);
    }

    public static void Send(CMD command, JObject data)
    {
        var text = JsonConvert.SerializeObject(new CommonMsg { cmd = command, data = data });
        (line ?? WebSocketManager.Instance.Send)(text);
    }

    /// <summary>Places and angles travel as whole hundredths.</summary>
    public static int ToHundredths(float value) => (int)MathF.Round(value * 100);

    public static float FromHundredths(int value) => value / 100f;

    /// <summary>A number of a message; 0 when it is missing.</summary>
    public static int Number(this CommonMsg message, string key) => (int?)message.data?[key] ?? 0;

    public static string Text(this CommonMsg message, string key) => (string?)message.data?[key] ?? "";
}
