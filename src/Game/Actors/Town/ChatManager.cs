using CManager;
using Newtonsoft.Json.Linq;
using static CManager.NetSturct;
using static CTools.EventEnum;

namespace Vexa.Game.Actors;

/// <summary>Sends what the player says, and keeps what others say by channel.</summary>
public sealed class ChatManager : Singleton<ChatManager>
{
    private readonly Dictionary<int, List<ChatInfo>> allChatDic = [];

    /// <summary>The lines of a channel in the order in which they came.</summary>
    public IReadOnlyList<ChatInfo> LinesOf(int channel) => allChatDic.GetValueOrDefault(channel) ?? [];

    public override void InitManager()
    {
        base.InitManager();
        NotifyManager.Instance.RegistNotify<CommonMsg>(E.GCChat, OnGCChat, this);
        NotifyManager.Instance.RegistNotify<CommonMsg>(E.CGChat, OnGCChat, this);
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        NotifyManager.Instance.RemoveNotify<CommonMsg>(E.GCChat, OnGCChat);
        NotifyManager.Instance.RemoveNotify<CommonMsg>(E.CGChat, OnGCChat);
    }

    /// <summary>Says something on a channel, or to one player. The text stays out of the log.</summary>
    public void SendMsg(int type, string msg, int targetUid)
    {
        var me = GameDataManager.Instance.PlayerModule;
        OutLogManager.Instance.Log(nameof(CMD.CGChat));
        ActorMessages.Send(CMD.CGChat, new JObject
        {
            ["playerUid"] = LoginManager.PlayerUid, ["icon"] = me.Icon, ["playerName"] = me.PlayerName, ["frame"] = me.Frame,
            ["type"] = type, ["msg"] = msg, ["targetUid"] = targetUid,
        });
    }

    /// <summary>Lets a service look over a text before it is sent. There is none: the text comes back as it is.</summary>
    public static void SendToSDk(string text, Action<string>? callback) => callback?.Invoke(text);

    public void OnGCChat(CommonMsg message)
    {
        var line = new ChatInfo(
            message.Number("playerUid"), message.Text("icon"), message.Text("playerName"), message.Number("frame"),
            message.Number("type"), message.Text("msg"), message.Number("targetUid"));
        if (!allChatDic.TryGetValue(line.type, out var lines))
            allChatDic.Add(line.type, lines = []);
        lines.Add(line);
    }

    /// <summary>A line, who said it and to whom. <c>icon</c> names his picture.</summary>
    public sealed record ChatInfo(int playerUid, string icon, string playerName, int frame, int type, string msg, int targetUid);
}
