/*
 * EffectSystem puts two separate questions to an effect, IsEnableUpdate before OnUpdate and
 * IsEnableExit before removal, and neither answer decides the other.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>What an effect does from its creation to its end.</summary>
public interface EffectBehaviourInterface : BehaviourInterfce
{
    void OnInit();

    void OnInit(int id, int casterEntity, int ownerEntity, int parent, float damageRatio, EffectParamsInterface[]? userParams);

    void OnInit(int id, int casterEntity, int ownerEntity, int parent, float damageRatio, EffectParamsInterface[]? userParams, EffetParam[] configParmas);

    void OnUpdate(float dt);

    bool IsEnableUpdate();

    bool IsEnableExit();
}
