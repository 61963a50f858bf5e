namespace Vexa.Game.Battle;

/// <summary>Links the clips of an actor with the game: skills hear when the blow falls, the battle chooses what the body plays.</summary>
public sealed class AnimatorEvent : Component
{
    private const double Mix = 0.2;
    private const double EndMix = 0.3;

    [NotCopied] private readonly Dictionary<string, Action> actionCached = [];
    [NotCopied] private readonly Dictionary<string, FigurePart> allSlotCatch = [];
    [NotCopied] private Figure? figure;

    /// <summary>The moments of a cast, by number; -1 stands for all of them.</summary>
    public event Action<int>? OnCast;

    public event Action? OnCastOver;

    public event Action? OnCanInterrupt;

    private ClipPlayer? Skeleton => (figure.Exists() ? figure : figure = Node.GetBelow<Figure>())?.Player;

    /// <summary>Runs an action once, when a state of that name has come so far.</summary>
    public static void AddEvent(Animator animator, string state, string name, float time, Action action) =>
        animator.Node.GetOrAdd<AnimatorEvent>().RegistEvent(state, name, time, action);

    public void ClearEvent() => (OnCast, OnCastOver, OnCanInterrupt) = (null, null, null);

    public void DoCast(int index) => OnCast?.Invoke(index);

    public void DoCastAll() => OnCast?.Invoke(-1);

    public void CanInterrupt() => OnCanInterrupt?.Invoke();

    public void CastOver() => OnCastOver?.Invoke();

    /// <summary>Marks a moment that only artists care about.</summary>
    public void DoNothing() { }

    public void PlayOneShotSound(string name) => Log.Debug("动画事件-播放音效:" + name);

    public void OnRecieve(string name)
    {
        if (actionCached.Remove(name, out var action))
            action();
    }

    /// <summary>Plays once from the start, also when it runs already.</summary>
    public void PlaySkeletonNotLoop(string name) => Skeleton?.Play(name, 0, 0, loops: false, mix: Mix);

    /// <summary>Loops, and goes on when it runs already.</summary>
    public void PlaySkeleton(string name) => Skeleton?.Play(name, 0, loops: true, mix: 0);

    public void PlaySkeletonNotLoopLayer1(string name) => Skeleton?.Play(name, 1, 0, loops: false);

    /// <summary>Plays once over what the body does otherwise, which then goes on.</summary>
    public void PlayOver(string name) => Skeleton?.Play(name, 1, 0, loops: false, then: () => StopLayer(1));

    public void PlaySkeletonNotLoopLayer1NotFinishEvent(string name) => PlaySkeletonNotLoopLayer1(name);

    public void PlaySkeletonNotLoopLayer2(string name) => Skeleton?.Play(name, 2, 0, loops: false);

    public void PlaySkeletonLoopLayer1(string name) => Skeleton?.Play(name, 1, loops: true);

    public void StopLayer(int track) => Skeleton?.Empty(track, EndMix);

    public void StopLayerNoCross(int track) => Skeleton?.Empty(track);

    /// <summary>The speed of the whole body, whatever the track.</summary>
    public void SetAnimScale(int track, float scale)
    {
        if (Skeleton is { } player)
            player.Speed = scale;
    }

    public void HideSkeletonSlotSprite(string slot)
    {
        if (Skeleton is null || !figure!.HasSlot(slot))
        {
            Log.Error("未找到名为 " + slot + " 的槽位！");
            return;
        }
        if (figure.PartIn(slot) is { } part)
            allSlotCatch[slot] = part;
        figure.PutIn(slot, null);
    }

    public void ShowSkeletonSlotSprite(string slot)
    {
        if (Skeleton is not null && figure!.HasSlot(slot) && allSlotCatch.TryGetValue(slot, out var part))
            figure.PutIn(slot, part);
        else
            Log.Error("未找到名为 " + slot + " 的槽位！");
    }

    private void RegistEvent(string state, string name, float time, Action action)
    {
        actionCached[name] = action;
        var player = Get<Animator>()!.Player;
        if (player.Clips.FirstOrDefault(clip => clip.Name.EndsWith(state, StringComparison.Ordinal)) is { } found)
            player.AddEvent(found, new ClipEvent(found.Length * time, nameof(OnRecieve), Text: name));
    }
}
