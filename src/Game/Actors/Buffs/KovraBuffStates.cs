/*
 * Buffs that set one PlayerState on their bearer when they begin and take it away when they end.
 * The base class fixes the order, and the kinds that also touch walking or animation do so in
 * Begin, after the state is set, and in End, after it is removed.
 */
using static Common.ANIMTION_TYPE;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>Holds its bearer in a state for as long as it lasts.</summary>
public abstract class KovraBuffState(PlayerState state) : KovraBuffCompute
{
    /// <summary>
    /// Runs as the buff is put on, before any GenBuffInfo, so the state doesn't wait for the row's
    /// interval.
    /// </summary>
    public override void InitManager(KovraManager rpg, BuffInfo buffInfo, KovraPlayerControl player, string[] param)
    {
        base.InitManager(rpg, buffInfo, player, param);
        player.PlayerStateControl.AddState(state);
        Begin();
    }

    public override void RecoverManager()
    {
        // This clears RPG, so End must work through Player, which stays set.
        base.RecoverManager();
        Player.PlayerStateControl.RemoveState(state);
        End();
    }

    protected virtual void Begin() { }

    protected virtual void End() { }
}

/// <summary>Can't cast.</summary>
public sealed class KovraBuffComputeSilent() : KovraBuffState(PlayerState.CHENGMO);

/// <summary>Can't be harmed.</summary>
public sealed class KovraBuffComputeInvincible() : KovraBuffState(PlayerState.WUDI);

/// <summary>Can't walk.</summary>
public sealed class KovraBuffComputeFixedBody() : KovraBuffState(PlayerState.DINGSHENG)
{
    protected override void Begin() => Player.PlayerNavControl.StopMove();
}

/// <summary>Stands like ice.</summary>
public sealed class KovraBuffComputeFrozen() : KovraBuffState(PlayerState.BINGDONG)
{
    protected override void Begin()
    {
        Player.PlayerNavControl.StopMove();
        Player.Player2DAnimControl.Stop();
    }

    /// <summary>Another buff may still hold it.</summary>
    protected override void End()
    {
        if (Player.PlayerStateControl.CheckHaveState(PlayerState.BINGDONG))
            return;
        // Takes back the Stop from Begin. A dead bearer gets only this, since Play passes over the
        // dead.
        Player.Player2DAnimControl.Continue();
        Play(BATTLE_IDLE);
    }
}

/// <summary>Sleeps.</summary>
public sealed class KovraBuffComputeLethargy() : KovraBuffState(PlayerState.HUNSHUI)
{
    protected override void Begin() => Play(SLEEP);

    protected override void End() => Play(BATTLE_IDLE);
}

/// <summary>Is dizzy.</summary>
public sealed class KovraBuffComputeVertigo() : KovraBuffState(PlayerState.XUANYUN)
{
    protected override void Begin()
    {
        Player.PlayerNavControl.StopMove();
        Play(DIZZINESS);
    }

    protected override void End() => Play(BATTLE_IDLE);
}
