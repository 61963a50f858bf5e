/*
 * Numbers the framework's own notifications from -14 to -1 without gaps, so a new one needs a
 * number below -14 to stay negative and distinct.
 */
namespace CTools;

/// <summary>Notifications of the framework itself.</summary>
public static class CoreEventEnum
{
    /// <summary>All below 0.</summary>
    public enum E
    {
        CloseUI = -14, OpenUI = -13, CLICK_ONE_UI = -12, BYTE_NET_CONNNECT_SUCCESS = -11, BYTE_NET_CONNNECT_FAID = -10,
        BYTE_NET_PLAYER_KICK_OUT_CALLBACK = -9, LOCALIZATION_GEN = -8, NETWORK_SERVER_ERROR = -7, PRELOAD_FINISH = -6,
        PERFORMANCE_TYPE_CHANGE = -5, SEND_CLIENT_LOG = -4, CONNNECT_SUCCESS = -3, CONNNECT_FAID = -2,
        PLAYER_KICK_OUT_CALLBACK = -1,
    }
}
