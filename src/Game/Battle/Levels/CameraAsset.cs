namespace Vexa.Game.Battle;

/// <summary>Widens or narrows the view as long as it lasts.</summary>
public sealed class CameraAsset : TimelineClipAsset
{
    /// <summary>How much the view grows in a second.</summary>
    [Setting] public float sizeSpeed { get; init; }

    protected override TimelineClip Create() => new CameraBehaviour { sizeSpeed = sizeSpeed };
}

public sealed class CameraBehaviour : LevelClip
{
    private double seen;

    public required float sizeSpeed { get; init; }

    /// <summary>The map sets the view first.</summary>
    protected override void Restore() => Battle.DelayExe(() => Services.CameraService.Size += (float)(End - Start) * sizeSpeed, 0);

    protected override void OnEnter() => seen = Start;

    /// <summary>The level may stand still meanwhile.</summary>
    protected override void OnFrame()
    {
        var now = Math.Min(Player.Time, End);
        Services.CameraService.Size += (float)(now - seen) * sizeSpeed;
        seen = now;
    }

    protected override void OnLeave() => OnFrame();
}
