using System.Collections;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Gives plain objects routines and calls of the frame, by way of one lasting node.</summary>
public static class FrameUtility
{
    private static MainBehaviour? _behaviour;

    internal static MainBehaviour Behaviour
    {
        get
        {
            if (_behaviour.Exists())
                return _behaviour;
            var entity = GameRun.Scene.Add(nameof(FrameUtility));
            entity.SurvivesSceneChange = true;
            _behaviour = entity.Add<MainBehaviour>();
            return _behaviour;
        }
    }

    /// <summary>Starts a routine that outlives windows; its first stretch runs inside this call.</summary>
    public static Routine? StartCoroutine(IEnumerator? routine) => routine is null ? null : Behaviour.Start(routine);

    public static void StopCoroutine(Routine? routine) => routine?.Stop();

    /// <summary>Stops the routines of all who use this host.</summary>
    public static void StopAllCoroutines()
    {
        if (_behaviour.Exists())
            _behaviour.StopRoutines();
    }

    public static void AddUpdateListener(Action callback) => Behaviour.UpdateEvent += callback;
    public static void AddFixedUpdateListener(Action callback) => Behaviour.FixedUpdateEvent += callback;
    public static void AddLateUpdateListener(Action callback) => Behaviour.LateUpdateEvent += callback;
    public static void RemoveUpdateListener(Action callback) => Behaviour.UpdateEvent -= callback;
    public static void RemoveFixedUpdateListener(Action callback) => Behaviour.FixedUpdateEvent -= callback;
    public static void RemoveLateUpdateListener(Action callback) => Behaviour.LateUpdateEvent -= callback;
}
