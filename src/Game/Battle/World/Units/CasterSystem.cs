using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

/// <summary>Keeps the attributes and buffs of all units up to date, and deletes units that are done.</summary>
public sealed class CasterSystem : IRunSystem
{
    private readonly Filter<CasterComponent> units = new Filter<CasterComponent>().Without<DirtyComponent>();
    private readonly Filter<CasterComponent, DirtyComponent> dying = new();
    private readonly List<Buff> running = [];
    private readonly List<Buff> ended = [];

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void Run()
    {
        var dt = GameState.DeltaTime;
        LayToRest(dt);
        ended.Clear();
        foreach (var entity in units)
        {
            try
            {
                Update(entity, dt);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
        foreach (var buff in ended)
        {
            // The end of another one may have taken it off, and it may have begun anew since.
            if (buff.IsEnableExit())
                Guarded.Exit(buff);
        }
    }

    private void Update(int entity, float dt)
    {
        ref var unit = ref units.First(entity);
        if (unit.isVirtual)
        {
            unit.destroyTime -= dt;
            if (unit.destroyTime <= 0)
                Battle.RemoveCaster(entity);
            return;
        }
        if (!unit.IsLive)
            return;
        unit.attributes!.Update(dt);
        if (unit.buffCount > 0)
            Update(unit.buffs!, dt);
    }

    private void LayToRest(float dt)
    {
        foreach (var entity in dying)
        {
            ref var unit = ref dying.First(entity);
            unit.destroyTime -= dt;
            if (unit.destroyTime > 0 || dying.Second(entity).refCount >= 1)
                continue;
            Battle.RemoveRef(unit.parent, entity);
            Battle.Delete(entity);
        }
    }

    /// <summary>Walks a copy: what a buff does may give or take others.</summary>
    private void Update(Dictionary<int, List<Buff>> buffs, float dt)
    {
        running.Clear();
        foreach (var (_, stacks) in buffs)
            running.AddRange(stacks);
        foreach (var buff in running)
        {
            if (buff.IsEnableExit())
                ended.Add(buff);
            else
                buff.Update(dt);
        }
    }
}
