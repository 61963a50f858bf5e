/*
 * Gives each sound clip a source of its own on the player's node, made before the timeline moves,
 * started on entry and stopped on leaving. That node is the stage's, so MovieStage.Hold reaches
 * the source when the film pauses.
 */
using Vexa.Engine.Sound;

namespace Vexa.Engine;

/// <summary>A sound, from the clip's beginning to its end; a clip that is only a moment lets it play out.</summary>
public sealed class MovieSoundAsset : TimelineClipAsset
{
    [Setting] public SoundClip? Sound { get; set; }

    [Setting] public float Volume { get; set; } = 1;

    [Setting] public bool Looping { get; set; }

    [Setting] public string Group { get; set; } = "Sound";

    protected internal override TimelineClip Create() => new Voice { Asset = this };

    private sealed class Voice : TimelineClip
    {
        private SoundSource source = null!;

        public required MovieSoundAsset Asset { get; init; }

        protected internal override void OnGraphStart()
        {
            source = Player.Node.Add<SoundSource>();
            (source.Clip, source.Volume, source.Loops, source.GroupName) = (Asset.Sound, Asset.Volume, Asset.Looping, Asset.Group);
        }

        protected internal override void OnEnter() => source.Play();

        protected internal override void OnLeave()
        {
            // A clip from 3 to 5 s is cut off at 5; one without an end after its start skips the
            // stop.
            if (End > Start)
                source.Stop();
        }
    }
}
