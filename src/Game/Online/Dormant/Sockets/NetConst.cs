namespace Vexa.Game.Online;

/// <summary>Where a list of servers would stand.</summary>
public static class NetConst
{
    public const int SERVER_LIST_ID = 2;
    public const string SERVER_LIST_FILE = "server_list.txt";
}
