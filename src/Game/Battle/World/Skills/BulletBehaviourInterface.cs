/*
 * BulletSystem asks IsEnable each frame, then either passes the transform by reference to
 * OnUpdate, which can move the bullet directly, or removes it.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>How a bullet flies, hits and ends.</summary>
public interface BulletBehaviourInterface : BehaviourInterfce, CollisionInterface
{
    void OnInit(BulletCfg config, int casterEntity, int entity, int ownerEntity, int parent, float damageRatio, BulletAttr attributes);

    void OnUpdate(float dt, ref TransformComponent transform);

    bool IsEnable();

    void OnCasterAttrChange(int attribute, float value);
}
