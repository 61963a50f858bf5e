using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>When a skill is cast, and what that sets off.</summary>
public interface SkillBehaviourInterface : BehaviourInterfce
{
    void OnInit(SkillCfg config, int caster, int entity, int ownerEntity, SkillParamsInterface? skillParams);

    void OnUpdate(float dt);

    bool IsEnable();

    void OnCast();
}
