using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Vexa.Engine;

/// <summary>What nodes and components have in common: a number of their own, and an end.</summary>
public abstract class SceneObject
{
    private static int lastId;

    /// <summary>Unique in a run, from 1 upward.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>Set from the call that destroys it on; use <see cref="SceneObjects.Exists"/> to ask.</summary>
    internal bool Gone { get; set; }

    /// <summary>Guards a setter: a destroyed object keeps its last values.</summary>
    protected bool Refuses([CallerMemberName] string what = "")
    {
        if (!Gone)
            return false;
        if (!Scene.IsTearingDown)
            EngineLog.Warning($"{this} is destroyed; setting its {what} does nothing.");
        return true;
    }
}

/// <summary>The one test for "is there such an object?".</summary>
public static class SceneObjects
{
    /// <summary>True for an object that is neither missing nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? item) => item is { Gone: false };

    /// <summary>The object itself, or none when it is destroyed: makes <c>?.</c> safe.</summary>
    public static T? OrNone<T>(this T? item) where T : SceneObject => item is { Gone: false } ? item : null;
}
