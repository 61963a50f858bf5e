namespace Vexa.Game.Online;

/// <summary>How far the handling of a packet is.</summary>
public enum GamePacketStatus { GPNone = 0, GPProcessing = 1, GPDone = 2 }

/// <summary>A received frame. While its handler calls it processing, those behind it wait.</summary>
public sealed class GamePacket
{
    public int opCode { get; set; }
    public ByteBuf? buf { get; set; }
    public GamePacketStatus status { get; private set; }
    public bool hasData => buf is not null;

    public void DoDone() => status = GamePacketStatus.GPDone;
    public void DoProcessing() => status = GamePacketStatus.GPProcessing;
}
