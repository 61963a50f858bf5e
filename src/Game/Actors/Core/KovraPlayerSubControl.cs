namespace Vexa.Game.Actors;

/// <summary>One concern of an actor.</summary>
public abstract class KovraPlayerSubControl : KovraBase
{
    /// <summary>The actor.</summary>
    public KovraPlayerControl Player { get; private set; } = null!;

    /// <summary>Seconds of game time.</summary>
    protected static float Now => (float)GameRun.Scene.Clocks.Engine.Now;

    /// <summary>Called by the actor, whose earlier controls are there by now and whose later ones are not.</summary>
    public virtual void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        InitManager(rpg);
        Player = player;
    }
}
