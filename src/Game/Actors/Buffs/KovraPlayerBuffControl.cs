using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>The buffs that an actor carries.</summary>
public sealed class KovraPlayerBuffControl : KovraPlayerSubControl
{
    public List<BuffInfo> AllBuffList { get; set; } = [];

    public void ClearAllBuff() => AllBuffList.Clear();
}
