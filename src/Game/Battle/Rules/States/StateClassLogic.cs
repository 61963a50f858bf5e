namespace Vexa.Game.Battle.Rules;

/// <summary>States by key, one of them current.</summary>
public class StateClassLogic<T, U> where U : StateBase<T>
{
    private readonly OrderedDictionary<int, U> states = [];

    public U? Current { get; private set; }

    public void AddState(int key, U state, bool isStart)
    {
        states.Add(key, state);
        if (!isStart)
            return;
        state.OnEnter();
        Current = state;
    }

    /// <summary>Leaves the current state, and enters the other one if it is known.</summary>
    public void ChangeState(int key)
    {
        Current?.OnExit();
        if (!states.TryGetValue(key, out var next))
            return;
        Current = next;
        next.OnEnter();
    }

    public virtual void Clear()
    {
        foreach (var state in states.Values)
            state.OnClear();
        states.Clear();
        Current = null;
    }
}
