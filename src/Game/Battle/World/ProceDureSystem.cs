/*
 * Keeps one procedure object per state and a stack of open states, and updates the current one
 * each frame. Battle events ask for a change, a push, a pop or the way back to the main state.
 * Whatever changes the current state ends in SwitchProcedure, which leaves the old procedure,
 * enters the new one and then announces it. The top of the stack is meant to match Current and
 * currentDefine, so the stack must not be altered alone, except below the top.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>
/// Knows what a battle is doing. Windows over the fight are pushed on the state below them and popped again; a change drops
/// them all.
/// </summary>
public sealed class ProceDureSystem : IInitSystem, IRunSystem, IDestroySystem
{
    private readonly Dictionary<GameProcedureDefine, IBattleProcedure> dic = [];
    /// <summary>
    /// The lowest entry is the state that windows return to, and it is never popped.
    /// </summary>
    private readonly Stack<GameProcedureDefine> stack = [];

    /// <summary>None before the battle has started.</summary>
    public IBattleProcedure? Current { get; private set; }

    public GameProcedureDefine currentDefine { get; private set; }

    public void Init(SystemGroup systems)
    {
        // Goes before the marked classes, because the first procedure for a state wins: in defence
        // mode a marked one for Normal is then turned away.
        if (GameBattleSetting.Instance.IsDefenceMode)
            AddProcedure(GameProcedureDefine.Normal, new ProcedureNormalDefence());
        foreach (var (kind, type) in MarkedClasses<ProcedureAttribute, GameProcedureDefine>.All)
            AddProcedure(kind, (IBattleProcedure)Activator.CreateInstance(type)!);
        var events = GameEventMgr.Instance;
        events.AddEventListener(BattleEvent.BackMainProcedure, BackMainProcedure);
        events.AddEventListener(BattleEvent.ChangeProcedure, ChangeProcedure);
        events.AddEventListener(BattleEvent.PushProcedure, PushProcedure);
        events.AddEventListener(BattleEvent.PopProcedure, PopProcedure);
    }

    public void Run() => Current?.OnUpdate(GameState.DeltaTime);

    public void Destroy()
    {
        var events = GameEventMgr.Instance;
        events.RemoveEventListener(BattleEvent.BackMainProcedure, BackMainProcedure);
        events.RemoveEventListener(BattleEvent.ChangeProcedure, ChangeProcedure);
        events.RemoveEventListener(BattleEvent.PushProcedure, PushProcedure);
        events.RemoveEventListener(BattleEvent.PopProcedure, PopProcedure);
        // Every registered procedure is told, not just the current one, and the current one gets
        // no OnLeave first.
        foreach (var procedure in dic.Values)
            procedure.OnDestroy();
        dic.Clear();
        stack.Clear();
        (Current, currentDefine) = (null, GameProcedureDefine.None);
    }

    /// <summary>A battle that has its result keeps it, whatever closes or falls afterwards.</summary>
    private bool IsDecidedAgainst(GameProcedureDefine id) => currentDefine is GameProcedureDefine.Failed or GameProcedureDefine.Reward
        || ((GameState.IsWon || GameState.IsOver) && id != GameProcedureDefine.Reward);

    /// <summary>The first one for a state stays.</summary>
    internal void AddProcedure(GameProcedureDefine id, IBattleProcedure procedure)
    {
        // A procedure that is turned away never gets its OnInit.
        if (dic.TryAdd(id, procedure))
            procedure.OnInit();
    }

    /// <summary>A window that is open over the fight stays, and leads there when it closes.</summary>
    private void BackMainProcedure()
    {
        var main = GameBattleManager.Instance.SceService.OutSideAttributeInfo.EchoInfo.Type == WarType.DayChallenge
            ? GameProcedureDefine.DaliyChallenge
            : GameProcedureDefine.Normal;
        if (Current is not { IsAsking: true })
        {
            ChangeProcedure(main);
            return;
        }
        // The stack lists its top first, so the windows are reversed before they are pushed again.
        // With Boss, A and B from the bottom up, A and B asking, it becomes main, A, B. Current
        // stays B, so nothing is switched or announced until a pop.
        var open = stack.TakeWhile(id => dic[id].IsAsking).Reverse().ToArray();
        stack.Clear();
        stack.Push(main);
        foreach (var window in open)
            stack.Push(window);
    }

    private void ChangeProcedure(GameProcedureDefine id)
    {
        // Asked before the stack is cleared, so that a refused change leaves the open windows as
        // they are.
        if (IsDecidedAgainst(id))
            return;
        stack.Clear();
        PushProcedure(id);
    }

    private void PushProcedure(GameProcedureDefine id)
    {
        if (!dic.ContainsKey(id))
        {
            Log.Error($"There is no procedure {id}; the battle stays as it is.");
            return;
        }
        if (IsDecidedAgainst(id))
            return;
        stack.Push(id);
        SwitchProcedure(id);
    }

    private void PopProcedure()
    {
        // None is no real target here: it makes any decided battle refuse the pop, even one that
        // would lead back to Reward.
        if (stack.Count <= 1 || IsDecidedAgainst(GameProcedureDefine.None))
            return;
        stack.Pop();
        SwitchProcedure(stack.Peek());
    }

    private void SwitchProcedure(GameProcedureDefine id)
    {
        var next = dic[id];
        // The old procedure learns what comes next, the new one what came before. Both run while
        // Current still names the old one; the event goes last, so that its listeners find the new
        // state in place. Pushing the state that is already current leaves and enters it again.
        Current?.OnLeave(id);
        next.OnEnter(currentDefine);
        (Current, currentDefine) = (next, id);
        GameEventMgr.Instance.Send(BattleEvent.OnChangeProcedure, id);
    }
}
