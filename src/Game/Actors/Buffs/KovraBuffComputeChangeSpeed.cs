/*
 * Adds the row's one number to the speed factor when the buff begins and subtracts it again when
 * it ends. With 0.5 read, a factor of 1 becomes 1.5 until then.
 */
using CManager;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>Adds to the factor of its bearer's speed.</summary>
public sealed class KovraBuffComputeChangeSpeed : KovraBuffCompute
{
    /// <summary>How fast the legs go meanwhile, whatever the factor.</summary>
    private const float Legs = 0.5f;

    private float speedMagnification;

    public override void InitManager(KovraManager rpg, BuffInfo buffInfo, KovraPlayerControl player, string[] param)
    {
        base.InitManager(rpg, buffInfo, player, param);
        // Without exactly one readable number the speed is left alone, but the buff stays on the
        // actor with its effects.
        if (param.Length != 1 || !AuthoredNumber.TryRead(param[0], out speedMagnification))
        {
            OutLogManager.Instance.LogError("buff参数不正确，需要检查，严重错误。");
            return;
        }
        player.PlayerNavControl.SpeedMagnification += speedMagnification;
        player.Player2DAnimControl.ChangeMoveAnimSpeed(Legs);
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        Player.PlayerNavControl.SpeedMagnification -= speedMagnification;
        Player.Player2DAnimControl.ChangeMoveAnimSpeed(1);
    }
}
