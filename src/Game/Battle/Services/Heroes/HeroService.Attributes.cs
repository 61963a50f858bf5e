/*
 * Builds the attribute sets of the hero and of what he may have to defend, and passes their
 * changes on to screens, conditions and bullets in flight. NewAttributes has to run first, since
 * the defence set, RefreshPlayer and both health listeners read HeroAttributes. BaseOf makes a
 * plain set from the player's module attributes; NewAttributes keeps and extends it, while
 * RefreshPlayer only copies from it. Once DefenceAttributes is set, userData.hpPorgress follows
 * the defended health instead of the hero's.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class HeroService
{
    private const float Danger = 0.2f;

    /// <summary>
    /// Either health listener sets it on a loss, and it stays set until CountQuietSeconds has read
    /// and cleared it, so a loss between two frames still restarts that count.
    /// </summary>
    private bool hasHpCost;

    /// <summary>The hero's attributes, made from what the player has at the first call.</summary>
    public Attrs NewAttributes()
    {
        // Later calls get the same set, so formulas and listeners are attached once.
        if (HeroAttributes is { } known)
            return known;
        var set = HeroAttributes = BaseOf(Services.OutSideAttributeInfo.ModuleAttr);
        set.AddAttribute(AttrType.IS_CTRL_ENABLE, true);
        set.AddAttribute(AttrType.IS_DAMAGE_PROTECTED, true, CharAttrFormula.AttrIsDamageProtected);
        set.AddAttribute(AttrType.DIRECTION, MathCommonFunction.up2);
        set.AddAttribute(AttrType.JOYSTK_DIRECTION, MathCommonFunction.up2);
        set.AddAttribute(AttrType.BULLET_SIZE, 1f, CharAttrFormula.AttrCaculateBulletSize);
        set.AddAttribute(AttrType.BULLET_SPEED, 1f, CharAttrFormula.AttrCaculateBulletSpeed);
        set.AddAttribute(AttrType.REVIVE_TIMES, 1f);
        set.AddAttribute(AttrType.EXT_REVIVE_TIMES, 0f);
        set.AddAttribute(AttrType.TotalDAMAGE, set.GetValue(AttrType.BASE_DAMAGE), CharAttrFormula.AttrCalculateDamage);
        set.AddAttribute(AttrType.ARMOR, set.GetValue(AttrType.BASE_ARMOR), CharAttrFormula.AttrCalculateArmor);
        set.AddFormula(AttrType.REDUCE_HURT, CharAttrFormula.AttrCalculateReduceHurt);
        set.AddFormula(AttrType.MOVE_SPEED, CharAttrFormula.AttrCalculateMoveSpeed);
        set.AddFormula(AttrType.PICK_RANGE, CharAttrFormula.AttrCalculatePickRange);
        set.AddFormula(AttrType.CRIT_RATE, CharAttrFormula.AttrCalculaterCritRate);
        set.AddFormula(AttrType.CRIT_DAMAGE, CharAttrFormula.AttrCalculateCritRateDamage);
        // UpdateValue runs the formula now, because the starting health below reads MAX_HP.
        set.AddAttribute(AttrType.MAX_HP, set.GetValue(AttrType.BASE_HP), CharAttrFormula.AttrCalculateMaxHp).UpdateValue();
        var lastHp = Services.OutSideAttributeInfo.LastHp;
        // Health brought along counts from 1 upwards: 35 starts him with 35, 0 with the full
        // MAX_HP.
        set.AddAttribute(AttrType.HP, lastHp >= 1 ? lastHp : set.GetValue(AttrType.MAX_HP));
        set.AddAttribute(AttrType.IS_LIVE, true, CharAttrFormula.AttrIsLive);
        // MAX_HP is worked out again whenever this bonus changes. The bonus isn't added in this
        // method, so it has to come with the module attributes, as does EXT_PRE_SKILL_KEEP_TIME
        // below.
        set.GetAttribute(AttrType.EXT_PRE_HP)!.AddChangeListener((_, _, _) => set.UpdateValue(AttrType.MAX_HP));
        set.AddFormula(new DoResumeHP5(Cure));
        set.AddFormula(DoDamageProtectedDecre.Shared);

        set.GetAttribute(AttrType.HP)!.AddChangeListener(OnChangeHP);
        set.GetAttribute(AttrType.EXT_PRE_SKILL_KEEP_TIME)!.AddChangeListener((value, _, _) => TellBullets(AttrType.EXT_PRE_SKILL_KEEP_TIME, value));
        set.GetAttribute(AttrType.BULLET_SPEED)!.AddChangeListener((value, _, _) => TellBullets(AttrType.BULLET_SPEED, value));
        set.GetAttribute(AttrType.BULLET_SIZE)!.AddChangeListener((value, _, _) => TellBullets(AttrType.BULLET_SIZE, value));
        set.GetAttribute<Vector2>(AttrType.DIRECTION)!.AddChangeListener((value, _, _) => aim.OrNone()?.SetDir(value));
        return set;
    }

    /// <summary>What is defended is as strong as the hero.</summary>
    public Attrs NewDefenceAttributes()
    {
        // Copies the hero's figures as they stand at this call. Later changes of his MAX_HP arrive
        // only through TellMostHealth, which sets the maximum before the health, so that the
        // listener divides by the new one.
        var set = DefenceAttributes = Attrs.New();
        set.AddAttribute(AttrType.BASE_HP, HeroAttributes.GetValue(AttrType.BASE_HP));
        set.AddAttribute(AttrType.MAX_HP, HeroAttributes.GetValue(AttrType.MAX_HP));
        set.AddAttribute(AttrType.HP, HeroAttributes.GetValue(AttrType.HP)).AddChangeListener(OnChangeDefenceHP);
        set.AddAttribute(AttrType.IS_LIVE, true, CharAttrFormula.AttrIsLive);
        return set;
    }

    /// <summary>Takes in what the player has changed about his hero during the battle; health and what was spent stay.</summary>
    public void RefreshPlayer()
    {
        // Serves only as a source of values and is released below; HeroAttributes stays the same
        // object, so its listeners and formulas live on.
        var fresh = BaseOf(Services.OutSideAttributeInfo.ModuleAttr);
        foreach (var type in Enum.GetValues<GameConfig.Enum.Attribute>())
        {
            // These belong to the battle, which has added to them.
            if (type is not (GameConfig.Enum.Attribute.REVIVE_TIMES or GameConfig.Enum.Attribute.EXT_REVIVE_TIMES or GameConfig.Enum.Attribute.EXT_SKILL_START))
                HeroAttributes.SetValue(type, fresh.GetValue(type));
        }
        // MAX_HP starts again from the plain BASE_HP, just as NewAttributes first adds it.
        HeroAttributes.SetValue(AttrType.MAX_HP, fresh.GetValue(AttrType.BASE_HP));
        HeroAttributes.UpdateValue(AttrType.TotalDAMAGE);
        fresh.Release();
        Dress();
        InitOutsideEffect();
        // What is given anew for much health asks how much he has.
        Services.EffectService.TrackCondition(EffectConditionType.SELF_HP, HeroAttributes, heroEntity);
    }

    private static Attrs BaseOf(ModuleAttributeInfo given)
    {
        var set = Attrs.New();
        foreach (var (type, value) in given.AttrDic)
            set.AddAttribute(type, value);
        // The factor meets a newly filled set each time, so repeated refreshes don't multiply it
        // up.
        set.SetValue(AttrType.PICK_RANGE, set.GetValue(AttrType.PICK_RANGE) * Player.GameDataManager.Instance.MonthlyCardModule.GetPickRange());
        return set;
    }

    private void TellBullets(int slot, float value)
    {
        foreach (var entity in Battle.EcsCache.BulletCache.All)
        {
            // Skips bullets without a behaviour and those of other casters.
            if (Battle.EcsCache.BulletCache.Get(entity) is { behaviour: { } bullet, casterEntity: var caster } && caster == heroEntity)
                bullet.OnCasterAttrChange(slot, value);
        }
    }

    /// <summary>
    /// TellMostHealth also calls this when only the maximum has changed, with equal old and new
    /// health, so that no loss is noted.
    /// </summary>
    private void OnChangeHP(float hp, float old, int reason)
    {
        var share = hp / HeroAttributes.GetValue(AttrType.MAX_HP);
        if (isHpChange && DefenceAttributes is null)
            userData.hpPorgress = share;
        GameEventMgr.Instance.Send(BattleEvent.OnHeroHPChange, share, hp, old);
        Services.EffectService.TrackCondition(EffectConditionType.SELF_HP, HeroAttributes, heroEntity);
        hasHpCost |= hp < old;
        // The flag is true from a share of 0.2 upwards: 30 of 200 is 0.15 and sends false, 40
        // sends true.
        GameEventMgr.Instance.Send(BattleEvent.ShowScreenEffectLoop, ScreenEffect.HeroFlushLoop, share >= Danger);
    }

    private void OnChangeDefenceHP(float hp, float old, int reason)
    {
        var most = DefenceAttributes!.GetValue(AttrType.MAX_HP);
        if (isHpChange)
            userData.hpPorgress = hp / most;
        // Sends the stored share, which without isHpChange is still the last one kept, while hp
        // and most are current.
        GameEventMgr.Instance.Send(BattleEvent.OnDefenceHPChange, userData.hpPorgress, hp, most);
        Services.EffectService.TrackCondition(EffectConditionType.SELF_HP, HeroAttributes, -1);
        // A loss here also restarts the hero's own count of seconds without hurt.
        hasHpCost |= hp < old;
    }
}
