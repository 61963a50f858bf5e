/*
 * When the clip ends, asks the map for the wave at data.index, unless HasNextWave refuses it. The
 * message goes out before the wave is requested, and isNotDoRecord is handed on reversed as
 * record.
 */
namespace Vexa.Game.Battle;

/// <summary>Brings a wave; the level goes on when it is beaten.</summary>
public sealed class GenWaveMonsterAsset : TimelineClipAsset
{
    [Setting] public GenWaveMonsterData data { get; init; } = new();

    protected override TimelineClip Create() => new GenWaveMonsterBehaviour { data = data };
}

public sealed class GenWaveMonsterBehaviour : LevelClip
{
    public required GenWaveMonsterData data { get; init; }

    protected override void OnLeave()
    {
        if (!Services.MapService.HasNextWave(data.index))
            return;
        Tell(TimeLineEvent.WaveMonster, data);
        Services.MapService.GenWaveMonster(data, record: !data.isNotDoRecord);
    }
}
