using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

/// <summary>
/// All conditions that wait for one kind of happening. Each looks at it before the first one answers, and answers that
/// bring, end or set off others of them can't make one answer twice or for somebody who has left.
/// </summary>
internal sealed class ConditionWatch
{
    private readonly List<EffectConditionInterface> waiting = [];
    private readonly List<EffectConditionInterface?> answering = [];
    private readonly Queue<(object? Data, int Entity)> news = new();
    private readonly Dictionary<int, EffectModifyConditionParamCfg> changes = [];
    private bool isTelling;

    public bool IsWaitedFor => waiting.Count > 0;

    public void Add(EffectConditionInterface condition) => waiting.Add(condition);

    public void Remove(EffectConditionInterface condition)
    {
        if (!waiting.Remove(condition))
            return;
        // Released, it may come back from the pool for somebody else before its turn.
        if (answering.IndexOf(condition) is var turn and >= 0)
            answering[turn] = null;
        condition.Release();
    }

    /// <summary>Changes how conditions of that row answer from now on; nothing takes the change back.</summary>
    public void Modify(int id, EffectModifyConditionParamCfg? change)
    {
        if (change is null)
            changes.Remove(id);
        else
            changes[id] = change;
    }

    public void Tell(object? data, int entity)
    {
        if (!IsWaitedFor)
            return;
        news.Enqueue((data, entity));
        if (isTelling)
            return;
        isTelling = true;
        try
        {
            while (news.TryDequeue(out var next))
                Ask(next.Data, next.Entity);
        }
        finally
        {
            news.Clear();
            answering.Clear();
            isTelling = false;
        }
    }

    public void Clear()
    {
        foreach (var condition in waiting)
            condition.Release();
        waiting.Clear();
        changes.Clear();
    }

    private void Ask(object? data, int entity)
    {
        foreach (var condition in waiting)
        {
            condition.OnTrack(data, entity);
            if (condition.IsTrigger())
                answering.Add(condition);
        }
        for (var i = 0; i < answering.Count; i++)
        {
            if (answering[i] is not { } condition)
                continue;
            condition.ModifyParam(changes.GetValueOrDefault(condition.GetId()));
            Guarded.Answer(condition);
        }
        answering.Clear();
    }
}
