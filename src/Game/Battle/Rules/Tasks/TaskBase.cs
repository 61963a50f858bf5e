using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Rules;

/// <summary>Something that a chapter asks for besides a victory. It listens to the fight until it is done.</summary>
public abstract class TaskBase
{
    private Action? forget;
    private int progress;
    private bool isInit;

    public InnerTask Config { get; private set; } = null!;

    /// <summary>Its place in the chapter's list.</summary>
    public int Index { get; private set; }

    /// <summary>How much is asked for; 0 where there is nothing to count.</summary>
    public int ProgressTarget { get; protected set; }

    public int Progress
    {
        get => progress;
        protected set
        {
            if (IsFinish)
                return;
            progress = value;
            GameEventMgr.Instance.Send(BattleEvent.OnTaskProgressChange, Index, progress, ProgressTarget);
        }
    }

    public bool IsFinish { get; private set; }

    /// <summary>In this battle it cannot be done any more.</summary>
    public bool IsMissed => !IsFinish && IsOutOfReach;

    protected virtual bool IsOutOfReach => false;

    protected static ServiceCenter Services => GameBattleManager.Instance.SceService;

    protected int[] target => Config.Target;

    /// <summary>Begins, or goes on where an interrupted battle has left it.</summary>
    public void Init(int index, InnerTask config, int progress, bool isFinish)
    {
        (Index, Config, isInit) = (index, config, true);
        OnInit();
        Progress = progress;
        if (isFinish)
            Finish();
        isInit = false;
    }

    /// <summary>Stops listening.</summary>
    public void Exit()
    {
        forget?.Invoke();
        forget = null;
    }

    protected abstract void OnInit();

    protected void Hear<T>(EventId<T> news, Action<T> call)
    {
        GameEventMgr.Instance.AddEventListener(news, call);
        forget += () => GameEventMgr.Instance.RemoveEventListener(news, call);
    }

    /// <summary>The level is won; the task is done if this holds then.</summary>
    protected void JudgeAtTheEnd(Func<bool> isMet)
    {
        GameEventMgr.Instance.AddEventListener(BattleEvent.OnPassLevel, Judge);
        forget += () => GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnPassLevel, Judge);

        void Judge()
        {
            if (isMet())
                Finish();
        }
    }

    protected void Reach(int value)
    {
        Progress = value;
        if (value >= ProgressTarget)
            Finish();
    }

    protected void Finish()
    {
        if (IsFinish)
            return;
        IsFinish = true;
        GameEventMgr.Instance.Send(BattleEvent.OnTaskFinish, Index, isInit);
        Exit();
    }
}
