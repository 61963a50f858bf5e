using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Lets weapons draw their trails only during the animations that want them.</summary>
public sealed class SkeletonTrailRendererExpand : Component
{
    /// <summary>The layer on which a body strikes.</summary>
    private const int Casts = 1;

    [NotCopied] private Figure? figure;
    [NotCopied] private string playing = "";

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

    protected override void OnFrame()
    {
        var clip = (figure.Exists() ? figure : figure = Node.GetBelow<Figure>())?.Player.ClipOn(Casts)?.Name ?? "";
        if (clip != playing)
            ChangeAnim(playing = clip);
    }
}

/// <summary>The trails of an animation.</summary>
public sealed class TrailRenderExpand
{
    [Setting] public string animName { get; set; } = "";

    [Setting] public List<Trail> trailObjList { get; set; } = [];
}
