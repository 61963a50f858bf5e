using System.Numerics;
using Vexa.Engine.UI;

namespace Vexa.Engine;

/// <summary>Something that a film shows for a while. Places count from the middle of the stage, 1440 units wide.</summary>
public abstract class MovieClipAsset : TimelineClipAsset
{
    [Setting] public Vector2 From { get; set; }

    /// <summary>Left out, it stays where it begins.</summary>
    [Setting] public Vector2? To { get; set; }

    [Setting] public float Scale { get; set; } = 1;

    [Setting] public float? ToScale { get; set; }

    /// <summary>Degrees, counterclockwise.</summary>
    [Setting] public float Turn { get; set; }

    [Setting] public Ease Ease { get; set; } = Ease.Linear;

    /// <summary>Seconds in which it appears.</summary>
    [Setting] public float FadeIn { get; set; }

    [Setting] public float FadeOut { get; set; }

    /// <summary>Puts onto an empty panel what the film shows there.</summary>
    protected internal abstract void Furnish(Panel panel);

    /// <summary>Stands still in front, or in the world that the camera looks at.</summary>
    protected internal virtual bool IsInFront => false;

    protected internal override TimelineClip Create() => new MovieClip(this);

    internal void Place(Panel panel, PanelGroup group, double time)
    {
        var length = End - Start;
        var share = Ease.At(length > 0 ? (float)(time / length) : 1);
        panel.AnchoredPosition = Vector2.Lerp(From, To ?? From, share);
        panel.Scale = new Vector2(float.Lerp(Scale, ToScale ?? Scale, share));
        group.Alpha = Math.Min(FadeIn > 0 ? (float)time / FadeIn : 1, FadeOut > 0 ? (float)(length - time) / FadeOut : 1);
    }
}

/// <summary>Shows its thing from the clip's beginning to its end.</summary>
internal sealed class MovieClip(MovieClipAsset asset) : TimelineClip
{
    private Panel panel = null!;
    private PanelGroup group = null!;

    protected internal override void OnGraphStart()
    {
        var stage = Player.Get<MovieStage>()!;
        panel = new Panel(asset.GetType().Name, asset.IsInFront ? stage.Front : stage.World) { Active = false, Turn = asset.Turn };
        group = panel.Add<PanelGroup>();
        asset.Furnish(panel);
    }

    protected internal override void OnEnter()
    {
        asset.Place(panel, group, 0);
        panel.Active = true;
    }

    protected internal override void OnFrame() => asset.Place(panel, group, Player.Time - Start);

    protected internal override void OnLeave() => panel.Active = false;
}
