using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Deletes skills, effects and bullets that are marked for it, as soon as nothing that they have set going runs any more.</summary>
internal static class Retirement
{
    public static void Run<T>(Filter<T, DirtyComponent> dying) where T : struct, IRunningComponent
    {
        foreach (var entity in dying)
        {
            if (dying.Second(entity).refCount >= 1)
                continue;
            GameBattleManager.Instance.RemoveRef(dying.First(entity).Parent, entity);
            dying.First(entity).Leave();
            GameBattleManager.Instance.Delete(entity);
        }
    }
}
