using System.Net.Sockets;

namespace Vexa.Game.Online;

/// <summary>Finds out by which family of addresses a server is reached.</summary>
public static class NetWorkHelper
{
    private const string Separator = "&&";

    public static string GetIp_v6(string host) => host + Separator + "ipv4";

    /// <summary>An address that ends in "&amp;&amp;ipv6" is reached without that ending; any other as it stands, by the older family.</summary>
    public static void GetIPType(string serverIp, out string newServerIp, out AddressFamily family)
    {
        var parts = GetIp_v6(serverIp).Split(Separator);
        (newServerIp, family) = parts[1] == "ipv6" ? (parts[0], AddressFamily.InterNetworkV6) : (serverIp, AddressFamily.InterNetwork);
    }
}
