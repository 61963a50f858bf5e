using CManager;
using static Vexa.Game.Actors.KovraStructManager;
using HeroData = Vexa.Game.Actors.KovraStructManager.HeroData;

namespace Vexa.Game.Actors;

/// <summary>Makes the records from which actors are made.</summary>
public sealed class KovraPlayerInitManager : KovraBase
{
    /// <summary>What every hero can do.</summary>
    private const int HeroSkill = 1001;
    private const int FirstMonster = 10000;

    private int userIdOffset = FirstMonster;

    /// <summary>The heroes of the player's side; without any, the one that he plays.</summary>
    public List<int> PreHeroList { get; } = [];

    /// <summary>Lets the player's side enter, all at the same point.</summary>
    public void CreateOurSide()
    {
        if (PreHeroList.Count == 0)
            PreHeroList.Add(GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().ID);
        var point = RPG.SceneManager.Points?.formationDefPoint.FirstOrDefault() ?? new MapPoint { pos = RPG.SceneManager.SceneInitPos };
        foreach (var id in PreHeroList.ToArray())
        {
            // A hero who cannot enter has ended the stage.
            if (id != 0 && IsActivity)
                RPG.PlayerManager.InitPlayer(CreateOneSelfPlayer(id, RoleManager.Instance.FindHeroByUid(id), Station(point.angle, point.pos), CHARACTER_TYPE.MainPlayer));
        }
    }

    /// <summary>A hero, the player's own or another one's; nothing without a row for his job.</summary>
    public HeroData? CreateOneSelfPlayer(int uid, HeroData hero, SceneStationInfo station, CHARACTER_TYPE type)
    {
        if (TableManager.Instance.Config.TbJob.GetOrDefault(hero.configId) is not { } job)
        {
            OutLogManager.Instance.LogError("属性为空");
            return null;
        }
        return new HeroData
        {
            uid = uid, configId = job.ID, jobType = job.ID, character_type = type, heroAvatar = [.. job.AvatarCfg],
            equipSkillList = [new SkillInfo { skillConfigId = HeroSkill, cdTotalTime = 1 }], station = station, isA = true,
        };
    }

    /// <summary>A monster, or somebody whom a skill has called, on either side; nothing without a row.</summary>
    public HeroData? CreateMonsterOrCallChar(int monsterId, float angle, Vector2 pos, bool isA, int quality)
    {
        if (TableManager.Instance.Config.InMonster.GetOrDefault(monsterId) is not { } monster)
        {
            OutLogManager.Instance.LogError(" KovTableManager.Instance.GetKovMonsterConfigById(subMonster) is null. id:" + monsterId);
            return null;
        }
        return new HeroData
        {
            uid = ++userIdOffset, configId = monsterId, character_type = CHARACTER_TYPE.MONSTER, heroAvatar = [monster.ModelId],
            equipSkillList = [.. monster.Skills.Select(SkillOf).OfType<SkillInfo>()], station = Station(angle, pos), isA = isA, currQuality = quality,
        };
    }

    /// <summary>Takes over what a hero has learned since his actor was made.</summary>
    public void SyncOutHeroToRPG(HeroData hero)
    {
        if (RPG.PlayerManager.FindPlayerByUid(hero.uid) is not { PlayerData: { } own })
            return;
        var (learned, skills) = (hero.equipSkillList ?? [], own.equipSkillList ??= []);
        for (var i = 0; i < learned.Count; i++)
        {
            if (i == skills.Count)
                skills.Add(new SkillInfo());
            (skills[i].skillConfigId, skills[i].cdTime, skills[i].cdTotalTime) = (learned[i].skillConfigId, learned[i].cdTime, learned[i].cdTotalTime);
        }
        (own.level, own.currQuality) = (hero.level, hero.currQuality);
    }

    private static SceneStationInfo Station(float angle, Vector2 pos) => new() { angle = angle, pos = pos };

    private static SkillInfo? SkillOf(int id)
    {
        if (TableManager.Instance.Config.InBattleSkill.GetOrDefault(id) is { } skill)
            return new SkillInfo { skillConfigId = id, cdTotalTime = skill.Cd };
        OutLogManager.Instance.LogError("技能不存在，id：" + id);
        return null;
    }
}
