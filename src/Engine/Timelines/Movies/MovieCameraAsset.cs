using System.Numerics;

namespace Vexa.Engine;

/// <summary>Moves the film's camera from one place to another, nearer or farther; it stays there afterwards.</summary>
public sealed class MovieCameraAsset : TimelineClipAsset
{
    [Setting] public Vector2 From { get; set; }

    [Setting] public Vector2? To { get; set; }

    /// <summary>2 shows everything twice as large.</summary>
    [Setting] public float Zoom { get; set; } = 1;

    [Setting] public float? ToZoom { get; set; }

    [Setting] public Ease Ease { get; set; } = Ease.InOutQuad;

    protected internal override TimelineClip Create() => new Move { Asset = this };

    private sealed class Move : TimelineClip
    {
        public required MovieCameraAsset Asset { get; init; }

        protected internal override void OnEnter() => Look(0);

        protected internal override void OnFrame() => Look(Asset.Ease.At((float)((Player.Time - Start) / (End - Start))));

        protected internal override void OnLeave() => Look(1);

        private void Look(float share) => Player.Get<MovieStage>()!.Look(
            Vector2.Lerp(Asset.From, Asset.To ?? Asset.From, share), float.Lerp(Asset.Zoom, Asset.ToZoom ?? Asset.Zoom, share));
    }
}
