/*
 * Keeps the registered singletons and passes the host's frame calls on to them. RegSingleton
 * queues one, the next OnUpdate starts it, and from then on it sits in the update list, plus the
 * late and fixed lists if it asks for them. UnRegSingleton takes it out of the lists and calls its
 * Destroy. CheckInstance has to add this system to the host, or the hooks are not driven from
 * there.
 */
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Runs the behaviour singletons: each is started in the first frame after its making, then called every frame.</summary>
public sealed class BehaviourSingleSystem : BaseLogicSys<BehaviourSingleSystem>
{
    /// <summary>
    /// Holds singletons from registration on, so pause, resume, gizmo and destroy calls also reach
    /// those not yet started.
    /// </summary>
    private readonly List<BaseBehaviourSingleton> all = [];
    private readonly List<BaseBehaviourSingleton> toStart = [];
    private readonly List<BaseBehaviourSingleton> toUpdate = [];
    private readonly List<BaseBehaviourSingleton> toLateUpdate = [];
    private readonly List<BaseBehaviourSingleton> toFixedUpdate = [];
    private bool _hadInstance;

    /// <summary>Makes sure that the host calls this system.</summary>
    public bool CheckInstance()
    {
        if (_hadInstance)
            return true;
        // Set before the host is touched, so a call that comes back here meanwhile returns at
        // once.
        _hadInstance = true;
        var host = VexaAOTCore.Instance;
        if (!host.ContainLogicSys(this))
            host.AddLogicSys(this);
        return true;
    }

    public void RegSingleton(BaseBehaviourSingleton singleton)
    {
        // Start is not called here; it waits in the queue for OnUpdate.
        all.Add(singleton);
        toStart.Add(singleton);
    }

    public void UnRegSingleton(BaseBehaviourSingleton? singleton)
    {
        if (singleton is null)
        {
            Log.Error("BaseBehaviourSingleton Is Null");
            return;
        }
        all.Remove(singleton);
        toStart.Remove(singleton);
        toUpdate.Remove(singleton);
        toLateUpdate.Remove(singleton);
        toFixedUpdate.Remove(singleton);
        // Comes after the removals, so the singleton is out of the lists by the time it cleans up.
        singleton.Destroy();
    }

    public override void OnUpdate()
    {
        // Checks the count anew on each round, so a singleton registered by another one's Start is
        // started in the same frame.
        while (toStart.Count > 0)
        {
            var next = toStart[0];
            toStart.RemoveAt(0);
            StartOne(next);
        }
        // Includes those started just above, so their first Update follows Start in the same
        // frame.
        Call(toUpdate, static singleton => singleton.Update());
    }

    public override void OnLateUpdate() => Call(toLateUpdate, static singleton => singleton.LateUpdate());

    public override void OnFixedUpdate() => Call(toFixedUpdate, static singleton => singleton.FixedUpdate());

    public override void OnDestroy()
    {
        // Counts by index because a hook may register another singleton, and a foreach would throw
        // once the list changed. Unlike in Call, an exception here ends the loop.
        for (var i = 0; i < all.Count; i++)
            all[i].Destroy();
    }

    public override void OnPause()
    {
        for (var i = 0; i < all.Count; i++)
            all[i].OnPause();
    }

    public override void OnResume()
    {
        for (var i = 0; i < all.Count; i++)
            all[i].OnResume();
    }

    public override void OnDrawGizmos()
    {
        for (var i = 0; i < all.Count; i++)
            all[i].OnDrawGizmos();
    }

    /// <summary>Calls those that are there now; one that fails does not hold up the others.</summary>
    private static void Call(List<BaseBehaviourSingleton> singletons, Action<BaseBehaviourSingleton> hook)
    {
        // Fixes the number at the beginning: with three entries, a fourth added by a hook waits
        // for the next pass. The second bound in the loop keeps the index valid if a hook removes
        // entries.
        var count = singletons.Count;
        for (var i = 0; i < count && i < singletons.Count; i++)
        {
            try
            {
                hook(singletons[i]);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }

    private void StartOne(BaseBehaviourSingleton singleton)
    {
        // Set before the hook runs, so Start itself already sees IsStart as true.
        singleton.IsStart = true;
        Action start = singleton.Start;
        start.Raise();
        toUpdate.Add(singleton);
        // Asked once, after Start, so Start can still decide the answer; a later change has no
        // effect.
        if (singleton.IsHaveLateUpdate())
            toLateUpdate.Add(singleton);
        if (singleton.IsHaveFixedUpdate())
            toFixedUpdate.Add(singleton);
    }
}
