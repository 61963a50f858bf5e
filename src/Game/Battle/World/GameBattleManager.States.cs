using Vexa.Engine.Entities;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Hit reactions that play before a pause of some seconds makes room for more.</summary>
    private const int MostHitsShown = 2;
    private const float HitPause = 5;

    private static readonly Vector2 OverHead = new(0, 1);

    /// <summary>Puts a unit into a state: until that time, or for a cast with the skill's id.</summary>
    public void SetState(int entity, State state, float time)
    {
        ref var states = ref EcsCache.StateComponentCache.GetOrAdd(entity);
        (states.state ??= [])[(int)state] = time;
    }

    public void RemoveState(int entity, State state) => GetAllState(entity)?.Remove((int)state);

    public Dictionary<int, float>? GetAllState(int entity) =>
        EcsCache.StateComponentCache.Has(entity) ? EcsCache.StateComponentCache.Get(entity).state : null;

    public bool IsIn(int entity, State state) => GetAllState(entity)?.ContainsKey((int)state) == true;

    /// <summary>Stunned, frozen, asleep or stiff; a mere wince stops nobody.</summary>
    public bool IsHeld(int entity) => GetAllState(entity) is { Count: > 0 } states && (IsAway(states) || states.ContainsKey((int)State.STIFFNESS));

    /// <summary>Stunned, frozen or asleep.</summary>
    public static bool IsAway(Dictionary<int, float> states) =>
        states.ContainsKey((int)State.DIZZINESS) || states.ContainsKey((int)State.FREEZE) || states.ContainsKey((int)State.SLEEP);

    public void AddOrRemoveDizziness(int entity, int showId, bool isAdd, float time) =>
        AddOrRemove(EcsCache.DizzinessComponentCache, State.DIZZINESS, "Dizziness", OverHead, entity, showId, isAdd, time);

    public void AddOrRemoveFreeze(int entity, int showId, bool isAdd, float time) =>
        AddOrRemove(EcsCache.FreezeComponentCache, State.FREEZE, "Freeze", Vector2.Zero, entity, showId, isAdd, time);

    public void AddOrRemoveSleep(int entity, int showId, bool isAdd, float time) =>
        AddOrRemove(EcsCache.SleepComponentCache, State.SLEEP, "Sleep", OverHead, entity, showId, isAdd, time);

    public void AddOrRemoveStiffness(int entity, int showId, bool isAdd, float time) =>
        AddOrRemove(EcsCache.StiffnessComponentCache, State.STIFFNESS, "Stiffness", OverHead, entity, showId, isAdd, time);

    /// <summary>Lets a unit wince, unless it is casting; only so often in a row.</summary>
    public void AddOrRemoveAnimHit(int entity, int showId, bool isAdd, float time)
    {
        if (GetAllState(entity) is not { } states || states.ContainsKey((int)State.DO_SKILL) || !(AttributesOf(entity)?.GetValue(AttrType.HP) > 0))
            return;
        var hits = EcsCache.AnimHitComponentCache;
        if (isAdd)
            ShowHit(entity, showId, time);
        else if (hits.Has(entity) && hits.Get(entity).id == showId)
        {
            RemoveState(entity, State.ANIM_HIT);
            if (ActorOf(entity) is { } actor)
                actor.StopLayer(1);
        }
    }

    /// <summary>The unit can wince again.</summary>
    public void ResetAnimHit(int entity)
    {
        if (EcsCache.AnimHitComponentCache.Has(entity))
            EcsCache.AnimHitComponentCache.Get(entity).count = 0;
    }

    /// <summary>The attributes of a unit; none for what is no unit.</summary>
    public Attrs? AttributesOf(int entity) => EcsCache.CasterCache.Has(entity) ? EcsCache.CasterCache.Get(entity).attributes : null;

    /// <summary>The link to the clips of a unit whose art is a template.</summary>
    public AnimatorEvent? ActorOf(int entity) =>
        NodeOf(entity) is { } node && node.Get<Animator>() is not null ? node.GetOrAdd<AnimatorEvent>() : null;

    public Node? NodeOf(int entity) => EcsCache.SceneObjectCache.Has(entity) ? EcsCache.SceneObjectCache.Get(entity).sceneObject.OrNone() : null;

    private void ShowHit(int entity, int showId, float time)
    {
        var isFirst = !EcsCache.AnimHitComponentCache.Has(entity);
        ref var hit = ref EcsCache.AnimHitComponentCache.GetOrAdd(entity);
        if (!isFirst && GameState.Now - hit.endTime > HitPause)
            hit.count = 0;
        else if (hit.count >= MostHitsShown)
            return;
        (hit.endTime, hit.id, hit.count) = (time, showId, hit.count + 1);
        if (ActorOf(entity) is { } actor)
        {
            actor.SetAnimScale(1, 1);
            actor.Get<Animator>()!.Play("hit", 1, 0);
        }
        if (isFirst)
            SetState(entity, State.ANIM_HIT, time);
    }

    /// <summary>Of several effects that bring one state, the one that ends last owns it and alone can take it back.</summary>
    private void AddOrRemove<T>(Pool<T> pool, State state, string template, Vector2 offset, int entity, int showId, bool isAdd, float time)
        where T : struct, IControlState
    {
        if (!isAdd)
        {
            if (!pool.TryGet(entity, out var owned) || owned.id != showId)
                return;
            pool.Remove(entity);
            Delete(owned.showEntity);
            RemoveState(entity, state);
            return;
        }
        var isNew = !pool.Has(entity);
        ref var held = ref pool.GetOrAdd(entity);
        if (isNew)
        {
            held.showEntity = CreateResContent(ResourceType.TEMPLATE, template, ResPath.State, PlaceOf(entity), out _);
            Attach(held.showEntity, entity, offset);
        }
        else if (time <= held.endTime)
        {
            return;
        }
        (held.endTime, held.id) = (time, showId);
        SetState(entity, state, time);
    }
}
