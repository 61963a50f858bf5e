namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Has the entity's animator play a state from its start.</summary>
    public void ChangeAnimatorState(int entity, string state)
    {
        EcsCache.AnimeNewStateCache.GetOrAdd(entity).state = state;
        EcsCache.AnimCache.GetOrAdd(entity);
    }

    /// <summary>Has the entity show another frame clip.</summary>
    public void ChangeFrameState(int entity, int state) => EcsCache.SpriteNewStateCache.GetOrAdd(entity).state = state;
}
