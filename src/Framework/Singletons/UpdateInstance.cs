using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Calls every scene singleton once a frame, those of higher priority first.</summary>
public sealed class UpdateInstance : BehaviourSingleton<UpdateInstance>
{
    private readonly List<IUpdateSystem> updateSystems = [];
    private readonly List<IUpdateSystem> walked = [];

    public IReadOnlyList<IUpdateSystem> UpdateSystems => updateSystems;

    public void Retain(IUpdateSystem system)
    {
        if (updateSystems.Contains(system))
        {
            Log.Fatal($"Repeat Retain SceneSingleton{system}");
            return;
        }
        var priority = system.GetPriority();
        var place = updateSystems.Count;
        while (place > 0 && updateSystems[place - 1].GetPriority() < priority)
            place--;
        updateSystems.Insert(place, system);
    }

    public void Release(IUpdateSystem system) => updateSystems.Remove(system);

    public void ReleaseAll() => updateSystems.Clear();

    /// <summary>
    /// Whoever joins during the pass waits for the next frame, whoever is destroyed is called no more, and one that fails
    /// does not hold up the others.
    /// </summary>
    public override void Update()
    {
        var clocks = GameRun.Scene.Clocks;
        walked.AddRange(updateSystems);
        foreach (var system in walked)
        {
            if (system is SceneObject item && !item.Exists())
                continue;
            try
            {
                system.OnUpdate(clocks.Engine.Step, clocks.Real.Step);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
        walked.Clear();
    }
}
