/*
 * Works out which actors of the running stage a skill touches. GetSelectList splits by target type
 * into friends and enemies; each side filters the stage's actors into a new list, then tests them
 * against an area or picks them by a fixed kind. As the lists are new, Draw and the forced target
 * can change them without touching the stage. Nothing is kept between calls.
 */
using Common;
using static Common.CommonEnum;
using static Vexa.Game.Actors.KovraStructManager;
using static Vexa.Game.Actors.KovraStructManager.SELECT_FIXED_TYPE;

namespace Vexa.Game.Actors;

/// <summary>Finds whom a skill affects.</summary>
public sealed class KovraAreaCheckManager : KovraBase
{
    /// <summary>Enemies this near to the aimed place are hit, whatever the shape.</summary>
    private const float Beside = 1.2f;

    /// <summary>The actors that a skill affects, friends or enemies by its row.</summary>
    /// <param name="targetPos">Where the skill is aimed.</param>
    /// <param name="checkPos">The middle of its area.</param>
    /// <param name="mustTarget">Takes the target in even when the area misses it.</param>
    public List<KovraPlayerControl> GetSelectList(
        KovraPlayerControl player, BattleSkillCfg skill, KovraPlayerControl? target, Vector2 targetPos, Vector2 checkPos, bool mustTarget)
    {
        switch ((USE_SKILL_TARGET_TYPE)skill.UseSkillTargetType)
        {
            case USE_SKILL_TARGET_TYPE.OUR:
                return SelectFriends(player, skill, target, checkPos);
            case USE_SKILL_TARGET_TYPE.ENEMY_CELL:
                var enemies = SelectEnemies(player, skill, target, targetPos, checkPos);
                // Comes after the screen test and the count limit, so a limit of 3 can return 4
                // actors. Contains keeps the target from being listed twice.
                if (mustTarget && target is not null && !enemies.Contains(target))
                    enemies.Add(target);
                return enemies;
            default:
                return [];
        }
    }

    private List<KovraPlayerControl> SelectFriends(KovraPlayerControl player, BattleSkillCfg skill, KovraPlayerControl? target, Vector2 checkPos)
    {
        // Towers drop out before the choice, so neither an area nor a draw can return one; SELF
        // bypasses this list.
        var friends = RPG.PlayerManager.AllPlayerDic.Values
            .Where(other => !player.IsEnemyOf(other) && other.PlayerData.character_type != CHARACTER_TYPE.TOWER).ToList();
        if ((SELECT_TYPE)skill.SelectType == SELECT_TYPE.SELECT_AREA)
            return friends.FindAll(AreaOf(player, skill, checkPos));
        // SELF gives the target passed in, not the caster. A null kind matches no range and ends
        // in the empty list.
        return FixedKind(skill) switch
        {
            SELF => target is null ? [] : [target],
            OUR_ALL => friends,
            >= OUR_RANDOM_1 and <= OUR_RANDOM_3 and var kind => Draw(friends, kind - OUR_RANDOM_1 + 1),
            _ => [],
        };
    }

    private List<KovraPlayerControl> SelectEnemies(
        KovraPlayerControl player, BattleSkillCfg skill, KovraPlayerControl? target, Vector2 targetPos, Vector2 checkPos)
    {
        // Screen test first, so random draws and the count limit are not spent on enemies out of
        // view.
        var enemies = RPG.PlayerManager.AllPlayerDic.Values.Where(other => player.IsEnemyOf(other) && IsSeen(other)).ToList();
        if ((SELECT_TYPE)skill.SelectType == SELECT_TYPE.SELECT_AREA)
        {
            var isAhead = (SELECT_AREA_TYPE)skill.SelectAreaType == SELECT_AREA_TYPE.FORWORD_SECTOR;
            // Moves the centre half a radius backwards while the facing stays: with radius 4 and X
            // 10 it becomes 8 looking right, 12 looking left. Must precede AreaOf, which captures
            // the centre.
            if (isAhead && skill.QuadrilateralIgnoreFace)
                checkPos.X += (player.LooksRight ? -skill.Radius : skill.Radius) / 2;
            var area = AreaOf(player, skill, checkPos);
            // The nearness to the aimed place counts only for the forward sector; a circle relies
            // on its radius alone.
            var hit = enemies.Where(enemy => area(enemy) || isAhead && Vector2.Distance(enemy.Place, targetPos) < Beside);
            // A negative count means no limit and 0 hits nobody. Otherwise the earliest to enter
            // the stage are taken, not the nearest.
            return [.. skill.UseSkillCheckCount < 0 ? hit : hit.Take(skill.UseSkillCheckCount)];
        }
        // ENEMY_TARGET checks only that the target is active, not its side or whether it is on
        // screen. The random kinds need consecutive enum values, as the distance from the first
        // gives the number drawn.
        return FixedKind(skill) switch
        {
            ENEMY_TARGET => target is { IsActivity: true } ? [target] : [],
            ENEMY_ALL => enemies,
            >= ENEMY_RANDOM_1 and <= ENEMY_RANDOM_3 and var kind => Draw(enemies, kind - ENEMY_RANDOM_1 + 1),
            _ => [],
        };
    }

    /// <summary>Which actors a row names; none when it says nothing of how it chooses.</summary>
    private static SELECT_FIXED_TYPE? FixedKind(BattleSkillCfg skill) =>
        (SELECT_TYPE)skill.SelectType == SELECT_TYPE.SELECT_FIXED ? (SELECT_FIXED_TYPE)skill.SelectFixedType : null;

    /// <summary>The test for the shape of a skill round a place.</summary>
    private static Predicate<KovraPlayerControl> AreaOf(KovraPlayerControl player, BattleSkillCfg skill, Vector2 centre)
    {
        // Facing is fixed here for all actors tested. The circle measures to the middle of the
        // figure and excludes its exact rim; the sector uses the actor's place.
        var looksRight = player.LooksRight;
        return (SELECT_AREA_TYPE)skill.SelectAreaType switch
        {
            SELECT_AREA_TYPE.CIRCULAR => other => Vector2.Distance(other.PlayerModelControl.GetModelPointPos(ModelPoint.Center), centre) < skill.Radius,
            SELECT_AREA_TYPE.FORWORD_SECTOR => other =>
                CommonFun.CheckPointIsInSector(new Vector3(centre, 0), looksRight, skill.Radius, new Vector3(other.Place, 0), skill.QuadrilateralY),
            _ => static _ => false,
        };
    }

    /// <summary>Nobody is hit beyond the edge of the screen; without a camera there is no edge.</summary>
    private bool IsSeen(KovraPlayerControl player)
    {
        if (RPG.CameraManager._3DCamera.OrNone() is not { } camera)
            return true;
        // Screen parts run from 0 to 1, edges included; the actor's place decides, not the extent
        // of its figure.
        var part = camera.WorldToPart(player.Place);
        return part is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };
    }

    /// <summary>
    /// Draws without repeats by removing each pick from the list passed in, so that list is used
    /// up. Asking for 3 of 2 candidates returns both.
    /// </summary>
    private List<KovraPlayerControl> Draw(List<KovraPlayerControl> candidates, int count)
    {
        var drawn = new List<KovraPlayerControl>();
        while (drawn.Count < count && candidates.Count > 0)
        {
            var place = RPG.Chance.Below(candidates.Count);
            drawn.Add(candidates[place]);
            candidates.RemoveAt(place);
        }
        return drawn;
    }
}
