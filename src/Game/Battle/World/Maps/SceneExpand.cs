/*
 * Keeps decorations standing only at those places of a map that lie in or near the camera's view,
 * and reuses a pool of template copies for them. OnCreated files places and scales by template
 * name, makes the copies and fills the view at once; while the component is shown, a routine
 * waits, fills places a few per frame and then puts away what has left the view. activePositions
 * and activeObjects describe the same standing decorations, so Spawn and CheckAndRecycleObjects
 * must change both together.
 */
using System.Collections;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Decorates a large map with few objects: those in view stand at their places, the others wait.</summary>
public sealed class SceneExpand : Component
{
    private const int CopiesAtFirst = 10;
    private const int PlacesAStep = 5;

    [NotCopied] private readonly Dictionary<string, List<Vector3>> allTemplatePos = [];
    [NotCopied] private readonly Dictionary<string, List<Vector3>> allTemplatescale = [];
    [NotCopied] private readonly Dictionary<string, List<Node>> catachedTemplates = [];
    [NotCopied] private readonly Dictionary<(string Name, int Index), Node> activePositions = [];
    [NotCopied] private readonly List<Node> activeObjects = [];
    [NotCopied] private IReadOnlyList<Node> tempTemplates = [];
    [NotCopied] private Camera? mainCamera;

    /// <summary>Holds the decorations; left out, they belong to nobody.</summary>
    [Setting] public Node? parentObject { get; set; }

    [Setting] public List<TemplatePositionEntry> templatePositionEntries { get; set; } = [];
    [Setting] public List<TemplateScaleEntry> templateScaleEntries { get; set; } = [];

    /// <summary>Seconds between two looks.</summary>
    [Setting] public float checkInterval { get; set; } = 1;

    /// <summary>How much farther than the view decorations stand, in shares of its size.</summary>
    [Setting] public float leftOffset { get; set; } = 0.5f;
    [Setting] public float rightOffset { get; set; } = 0.5f;
    [Setting] public float topOffset { get; set; } = 0.5f;
    [Setting] public float bottomOffset { get; set; } = 0.5f;

    /// <summary>Fills all places in view at once: after a jump nothing pops up late.</summary>
    public void CheckAndSpawnObjectsAll()
    {
        foreach (var (name, places) in allTemplatePos)
        {
            for (var i = 0; i < places.Count; i++)
                Spawn(name, i, places[i]);
        }
    }

    protected override void OnCreated()
    {
        mainCamera = Scene.System<SceneRenderer>().MainCamera;
        tempTemplates = Node.Find("Temp") is var samples && samples.Exists() ? [.. samples.Children] : [];
        // The lists are shared with the entries, not copied, and a name entered twice keeps its
        // last list.
        foreach (var entry in templatePositionEntries)
            allTemplatePos[entry.templateName] = entry.positions;
        foreach (var entry in templateScaleEntries)
            allTemplatescale[entry.templateName] = entry.scales;
        foreach (var template in tempTemplates)
            catachedTemplates[template.Name] = [.. Enumerable.Range(0, CopiesAtFirst).Select(_ => Copy(template))];
        // Needs the tables and copies filled above; the routine's own first look comes only after
        // checkInterval.
        CheckAndSpawnObjectsAll();
    }

    protected override void OnShown() => Start(CheckAndManageObjects());

    protected override void OnHidden() => StopRoutines();

    private IEnumerator CheckAndManageObjects()
    {
        while (true)
        {
            yield return Wait.Seconds(checkInterval);
            yield return CheckAndSpawnObjectsFrameByFrame();
            CheckAndRecycleObjects();
        }
    }

    private IEnumerator CheckAndSpawnObjectsFrameByFrame()
    {
        foreach (var (name, places) in allTemplatePos)
        {
            for (var i = 0; i < places.Count; i++)
            {
                Spawn(name, i, places[i]);
                // Counts places looked at, not spawned, and afresh for each template: 12 places
                // pause after the 5th and the 10th.
                if ((i + 1) % PlacesAStep == 0)
                    yield return null;
            }
        }
    }

    private void CheckAndRecycleObjects()
    {
        // Runs backwards, since RemoveAt moves the later entries down and a forward loop would
        // skip one.
        for (var i = activeObjects.Count - 1; i >= 0; i--)
        {
            var decoration = activeObjects[i];
            if (IsPositionInCameraBounds(decoration.Position))
                continue;
            var info = decoration.GetOrAdd<TemplatePositionInfo>();
            // What Spawn wrote into the info leads back to the key; were the key left in, Spawn
            // would take the place for filled and never fill it again.
            activePositions.Remove((info.templateName, info.positionIndex));
            decoration.Active = false;
            activeObjects.RemoveAt(i);
        }
    }

    private void Spawn(string name, int index, Vector3 place)
    {
        if (activePositions.ContainsKey((name, index)) || !IsPositionInCameraBounds(place))
            return;
        var decoration = GetCachedObject(name);
        if (!decoration.Exists())
            return;
        var info = decoration.GetOrAdd<TemplatePositionInfo>();
        (info.templateName, info.positionIndex) = (name, index);
        // Scales pair with places by index: the name must have a scale list at least as long as
        // its places, or this throws.
        var scale = allTemplatescale[name][index];
        (decoration.Position, decoration.Scale) = (place, scale.AsVector2());
        // GetCachedObject takes an inactive copy for a free one, so this also marks it as taken.
        decoration.Active = true;
        activeObjects.Add(decoration);
        activePositions[(name, index)] = decoration;
    }

    private Node? GetCachedObject(string name)
    {
        if (!catachedTemplates.TryGetValue(name, out var copies))
            return null;
        var free = copies.Find(static copy => !copy.Active);
        if (free.Exists())
            return free;
        // With no copy free the pool grows by one, which stays in it for reuse.
        var another = Copy(tempTemplates.First(template => template.Name == name));
        copies.Add(another);
        return another;
    }

    private Node Copy(Node template)
    {
        var copy = parentObject.Exists() ? template.Copy(parentObject) : template.CopyInto(Scene);
        copy.Active = false;
        return copy;
    }

    private bool IsPositionInCameraBounds(Vector3 place)
    {
        // Without a camera the place counts as out of view for this call; one found here serves
        // the next.
        if (!mainCamera.Exists())
        {
            mainCamera = Scene.System<SceneRenderer>().MainCamera;
            return false;
        }
        // With offsets of 0.5, parts from -0.5 to 1.5 pass on both axes, ends included.
        var seen = mainCamera.WorldToPart(place.AsVector2());
        return seen.X >= -leftOffset && seen.X <= 1 + rightOffset && seen.Y >= -bottomOffset && seen.Y <= 1 + topOffset;
    }
}
