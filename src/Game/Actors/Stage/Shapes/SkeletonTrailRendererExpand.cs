using Vexa.Engine.Drawing;

namespace Vexa.Game.Actors;

/// <summary>Lets weapons draw their trails only during the animations that want them.</summary>
public sealed class SkeletonTrailRendererExpand : Component
{
    [Setting] public List<TrailRenderExpand> allTrailList { get; set; } = [];

    public void ChangeAnim(string animName)
    {
        foreach (var entry in allTrailList)
        {
            foreach (var trail in entry.trailObjList)
            {
                trail.On = entry.animName == animName;
                trail.Clear();
            }
        }
    }
}

/// <summary>The trails of an animation.</summary>
public sealed class TrailRenderExpand
{
    [Setting] public string animName { get; set; } = "";

    [Setting] public List<Trail> trailObjList { get; set; } = [];
}
