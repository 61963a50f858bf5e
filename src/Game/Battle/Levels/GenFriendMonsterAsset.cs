/*
 * Makes the monster monsterCfgId a second after the clip ends, or after the graph starts when a
 * battle resumes behind it; only the clip's end also sends InBattleCallFriend.
 */
namespace Vexa.Game.Battle;

/// <summary>Calls a friend.</summary>
public sealed class GenFriendMonsterAsset : TimelineClipAsset
{
    [Setting] public GenFriendData data { get; init; } = new();

    protected override TimelineClip Create() => new GenFriendMonsterBehaviour { data = data };
}

public sealed class GenFriendMonsterBehaviour : LevelClip
{
    private const float Delay = 1;

    public required GenFriendData data { get; init; }

    protected override void Restore() => Call();

    protected override void OnLeave()
    {
        Tell(TimeLineEvent.InBattleCallFriend, data);
        Call();
    }

    /// <summary>
    /// The hero's position is read when the delay is over, not when it begins.
    /// </summary>
    private void Call() => Battle.DelayExe(() => Battle.CreateMonster(
        data.UseWorldPos ? new Vector2(data.Pos.X, data.Pos.Y) : Services.HeroService.HeroPosition, data.monsterCfgId, null), Delay);
}
