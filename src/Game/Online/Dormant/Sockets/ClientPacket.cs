namespace Vexa.Game.Online;

/// <summary>A packet to the server that says everything by its code. There is one for each code, used again and again.</summary>
public class AbstractClientPacket
{
    private uint opCode;

    public uint GetOpCode() => opCode;
    public void setOpCode(int code) => opCode = (uint)code;

    public virtual void ClearMessage() { }

    /// <summary>Puts the packet's body into the reference, when it has one.</summary>
    public virtual void Write(ref ByteBuf? body) { }
}

/// <summary>A packet to the server with a body.</summary>
public class AbstractClientBytePacket : AbstractClientPacket
{
    public byte[]? message;

    public override void ClearMessage() => message = null;

    public override void Write(ref ByteBuf? body)
    {
        if (message is null)
            return;
        body = new ByteBuf(message.Length);
        body.WriteBytes(message);
    }
}
