namespace Vexa.Game.Online;

/// <summary>What every packet has: its kind and its code.</summary>
public class AbstractPacket(string packetType, int opCode)
{
    public string getPacketType() => packetType;
    public int getOpCode() => opCode;
}

/// <summary>A packet from the server with the body it came in.</summary>
public abstract class BaseServerPacket(ByteBuf buf, int opCode) : AbstractPacket("S", opCode)
{
    public byte[] readBuff() => buf.readBuff();
    public ByteBuf getByteBuf() => buf;
    public int getRemainingBytes() => buf.ReadableBytes();
}

/// <summary>The base of the packets that a server sends; each reads its fields from the body while it is made.</summary>
public abstract class AbstractServerPacket(ByteBuf buf, int opCode) : BaseServerPacket(buf, opCode)
{
    public virtual void run() { }
}
