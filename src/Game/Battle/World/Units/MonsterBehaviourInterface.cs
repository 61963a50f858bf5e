using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>How a monster walks, fights and dies.</summary>
public interface MonsterBehaviourInterface : BehaviourInterfce, CollisionInterface
{
    void OnInit(MonsterCfg config, int entity, Attrs attributes);

    void OnUpdate(float dt, ref TransformComponent transform, ref RigBodyComponent rigbody);

    /// <summary>False once it has to be removed.</summary>
    bool IsEnable();

    void OnDie();

    /// <summary>Whether its death counts as the player's doing.</summary>
    void SetKillType(bool isPlayerKill);
}
