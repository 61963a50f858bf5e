using Newtonsoft.Json.Linq;

namespace CManager;

/// <summary>The form of socket messages.</summary>
public static class NetSturct
{
    /// <summary>Commands: CG goes from the client to the server, GC the other way.</summary>
    public enum CMD
    {
        CGPlayerMove = 1001, CGLogin = 1002, CGLoginOut = 1003, CGApplyTeamUp = 1004, GCApplyTeamUpReview = 1005,
        GCTeamUpResult = 1006, CGLeaveTeam = 1007, GCLeaveTeamResult = 1008, CGPlayerReviewTeamApply = 1009,
        GCPlayerMoveNotify = 1010, CGMonsterAync = 1011, CGEnterMap = 1012, CGEnterMapFinish = 1013,
        GCNotifyEnterMap = 1014, GCNotifyEnterMapFinish = 1015, GCPlayerEnterLobby = 1016, GCPlayerLeaveLobby = 1017,
        GCPlayerMove = 1018, CGChat = 1019, GCChat = 1020,
    }

    public enum NetErrorCode { Success = 0, NotCMD = 1 }

    /// <summary>What became of a command.</summary>
    public struct Ret
    {
        public NetErrorCode code;
        public string? msg;
    }

    /// <summary>A message in either direction.</summary>
    public struct CommonMsg
    {
        public CMD cmd;
        public Ret ret;
        public JObject? data;
    }
}
