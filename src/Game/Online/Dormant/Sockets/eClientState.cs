/*
 * TcpClient goes from none to connecting, then to connected or failed; abort follows only
 * connected.
 */
namespace Vexa.Game.Online;

/// <summary>How far a connection is.</summary>
public enum eClientState
{
    eCLIENT_STATE_NONE = 0, eClient_STATE_CONNECTING = 1, eClient_STATE_CONNECTED = 2, eClient_STATE_CONNECT_FAIL = 3,
    eClient_STATE_ABORT = 4, eClient_STATE_DISCONNECT = 5,
}
