using System.Collections.Concurrent;
using System.Numerics;

namespace Vexa.Engine;

/// <summary>A track with the index of what it moves.</summary>
internal readonly record struct BoundTrack(int Target, ClipTrack Track)
{
    public void Apply(float time, TargetPose[] pose)
    {
        ref var target = ref pose[Target];
        switch (Track.Property)
        {
            case ClipProperty.Position:
                target.Move = Track.ValueAt(time).AsVector2();
                break;
            case ClipProperty.Turn:
                target.Turn = Track.ValueAt(time).X;
                break;
            case ClipProperty.Scale:
                target.Scale = Track.ValueAt(time).AsVector2();
                break;
            case ClipProperty.Colour:
                target.Colour = Track.ValueAt(time);
                break;
            case ClipProperty.Order:
                target.Order = MathF.Round(Track.ValueAt(time).X);
                break;
            case ClipProperty.Part:
                target.Part = Track.TextAt(time);
                break;
        }
    }
}

/// <summary>What clips can move: it finds the targets that their tracks name. Tracks for others are left out.</summary>
internal abstract class Stage
{
    private readonly ConcurrentDictionary<Clip, BoundTrack[]> bound = new(ReferenceEqualityComparer.Instance);

    public virtual BoundTrack[] Bind(Clip clip)
    {
        if (bound.TryGetValue(clip, out var known))
            return known;
        return bound[clip] = [.. clip.Tracks.Select(track => new BoundTrack(Find(track.Target, track.Property), track)).Where(static track => track.Target >= 0)];
    }

    /// <summary>The index of a target, -1 for none.</summary>
    protected abstract int Find(string target, ClipProperty property);
}
