namespace Vexa.Game.Battle;

public sealed partial class GameBattleManager
{
    /// <summary>Makes a companion that keeps beside its owner and casts on behalf of the caster; a skill that was refused reads -1.</summary>
    public int CreateFollower(int id, Vector2 position, int casterEntity, int ownerEntity, int parent, out int[] skills)
    {
        var row = Rows.InFollower.Get(id);
        var entity = CreateResContent(row.Res, ResPath.Follower, position, out _);
        EcsCache.CasterCache.Add(entity).parent = parent;
        ref var follow = ref EcsCache.FollowCache.Add(entity);
        (follow.target, follow.offset, follow.speed) = (ownerEntity, row.Offset, row.Speed);
        EcsCache.TransformCache.Get(entity).scale = new Vector2(SizeOr1(row.Scale));
        skills = Array.ConvertAll(row.Skills, skill => AddSkill(skill, casterEntity, entity));
        AddRef(parent, entity);
        return entity;
    }
}
