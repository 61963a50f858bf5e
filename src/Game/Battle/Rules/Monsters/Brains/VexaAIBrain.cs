namespace Vexa.Game.Battle.Rules;

/// <summary>The brain of a monster: knows its goal, its target and its skills, and tells it where to go and what to cast.</summary>
public sealed class VexaAIBrain : AIBrain
{
    /// <summary>Seconds for which a cast holds it when the skill doesn't say.</summary>
    private const float UsualSkillTime = 2;

    /// <summary>Seconds without a cast after which it turns to its next skill.</summary>
    private const float Patience = 3;

    private readonly Dictionary<int, int> allSkillCastCountDic = [];
    private int[] skillList = [];
    private float lastSkillUseTime;

    /// <summary>Whether to move, where to, its target, and whether to look there.</summary>
    public event Action<bool, Vector2, int, bool>? moveAction;

    /// <summary>A skill and its target.</summary>
    public event Action<int, int>? useSkillAction;

    public BarinAIMonster ai { get; set; } = null!;

    public int entity { get; set; }

    public MonsterType entityType { get; set; } = MonsterType.BOSS1;

    public Vector2 bornPos { get; set; }

    public Vector2 moveToPos { get; set; }

    /// <summary>-1 for none.</summary>
    public int targetEntity { get; set; } = -1;

    /// <summary>Its next skill.</summary>
    public int currSkillIndex { get; private set; }

    /// <summary>Battle times at which its skills are ready again.</summary>
    public float[] skillsCDArr { get; private set; } = [];

    /// <summary>Seconds for which its last cast holds it.</summary>
    public float skillTime { get; private set; }

    public Vector2 Place => Battle.PlaceOf(entity);

    private static GameBattleManager Battle => GameBattleManager.Instance;

    public void SetEnable(bool isOn)
    {
        Leave();
        (targetEntity, currSkillIndex, skillTime, lastSkillUseTime) = (-1, 0, 0, GameState.Now);
        allSkillCastCountDic.Clear();
        Node.Active = isOn;
    }

    public void RefreshSkills(int[] skills) => (skillList, skillsCDArr) = (skills, new float[skills.Length]);

    public void ChangeMoveAction(bool isMoving, Vector2 place, bool isFacing)
    {
        if (targetEntity > 0 && targetEntity != Battle.SceService.HeroService.heroEntity && !Battle.CheackHaveMomonster(targetEntity))
            targetEntity = -1;
        moveAction?.Invoke(isMoving, place, targetEntity, isFacing);
    }

    /// <summary>Casts its next skill, and chooses another one when that has to rest.</summary>
    public void UseSkillAction()
    {
        if (skillList.Length == 0)
        {
            Log.Error("此怪物没有技能");
            return;
        }
        var row = TableManager.Instance.Config.InSkill[skillList[currSkillIndex]];
        useSkillAction?.Invoke(row.ID, targetEntity);
        (skillTime, lastSkillUseTime) = (row.SkillLimitTime > 0 ? row.SkillLimitTime : UsualSkillTime, GameState.Now);
        var casts = allSkillCastCountDic.GetValueOrDefault(currSkillIndex) + 1;
        allSkillCastCountDic[currSkillIndex] = casts < row.ChargeTimes ? casts : 0;
        if (casts < row.ChargeTimes)
            return;
        skillsCDArr[currSkillIndex] = GameState.Now + row.CD;
        int[] ready = [.. Enumerable.Range(0, skillList.Length).Where(index => GameState.Now > skillsCDArr[index])];
        if (ready.Length > 0)
            currSkillIndex = ready[MathCommonFunction.General.Below(ready.Length)];
    }

    public override void Step(float dt)
    {
        base.Step(dt);
        if (skillList.Length == 0 || GameState.Now - lastSkillUseTime <= Patience)
            return;
        (currSkillIndex, lastSkillUseTime) = ((currSkillIndex + 1) % skillList.Length, GameState.Now);
    }
}
