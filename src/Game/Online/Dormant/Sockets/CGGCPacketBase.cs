namespace Vexa.Game.Online;

/// <summary>Knows the packets of one protocol and registers them with the managers.</summary>
public abstract class CGGCPacketBase
{
    public abstract void InitServer();
    public abstract void InitByteServer();
    public abstract void InitClient();
    public abstract void InitByteClient();
    public abstract void ResetData();
}
