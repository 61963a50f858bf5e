/*
 * Turns a monster's table row into its attribute set and ties its death to the progress of the
 * fight. NewAttributes lays down base values, multiplies them by the spawner's and the run's
 * factors, and only then derives health and total damage from the result. For a real monster it
 * also hangs listeners on health and life: one reports health changes, the other leads to
 * CountOut. That lowers BossCount, raised here, or WaveMonsterCount, which MapService sets for the
 * whole wave before its monsters are created.
 */
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class MonsterService
{
    /// <summary>By then it has landed, and can be had.</summary>
    private const float SecondsToTreasure = 1.7f;

    /// <summary>So much more hurts what the bestiary calls somebody's weakness.</summary>
    private const float Weakness = 0.25f;

    /// <summary>
    /// A monster's attributes: its row's, as the map, its spawner and the run change them. Only a real monster counts
    /// among the living.
    /// </summary>
    public Attrs NewAttributes(MonsterCfg row, AttrRatio[]? attrRatio, int entityId, bool isRealCreateMonser)
    {
        var isBoss = row.Type is >= MonsterType.BOSS1 and <= MonsterType.BOSS3;
        var world = Battle.SceService.GlobalService.Attributes;
        var set = Attrs.New();
        AddBaseValues(set, row, isBoss);
        foreach (var ratio in attrRatio ?? [])
            Scale(set, ratio.attribute, ratio.ratio);
        // Must come before the health below is derived, which takes over the scaled value as both
        // current and highest health.
        Scale(set, Attribute.HP, world.GetValue(AttributeGlobal.PRE_MONSTER_HP));
        Scale(set, Attribute.MOVE_SPEED, world.GetValue(AttributeGlobal.PRE_MONSTER_SPEED));

        set.AddAttribute(AttrType.ID, entityId);
        // The run's factor goes into the total only: DAMAGE 20 with a factor of 1.5 gives a total
        // of 30, while DAMAGE stays 20.
        set.AddAttribute(AttrType.TotalDAMAGE, set.GetValue(Attribute.DAMAGE) * world.GetValue(AttributeGlobal.PRE_MONSTER_DAMAGE));
        set.AddAttribute(AttrType.DIRECTION, Vector2.Zero);
        set.AddFormula(Attribute.MOVE_SPEED, CharAttrFormula.AttrCalculateMoveSpeed);
        var health = set.AddAttribute(AttrType.HP, set.GetValue(Attribute.HP));
        set.AddAttribute(AttrType.MAX_HP, health.BaseValue);
        var isAlive = set.AddAttribute(AttrType.IS_LIVE, true, CharAttrFormula.AttrIsLive);
        set.AddAttribute(AttrType.IS_SPECIAL_MONSTER, isBoss || row.Type == MonsterType.ELITE);
        set.AddAttribute(AttrType.IMMUNE_CTRL, isBoss || row.Type == MonsterType.NEUTRAL);
        // Without the listeners below, its health is not reported and its death moves no count.
        if (!isRealCreateMonser)
            return set;
        // Compares the whole flag value, so a map that combines several flags does not match, and
        // shows health for its bosses only.
        if (isBoss || GameBattleSetting.Instance.SceneCfg.MapFlag is ChapterFlag.ALL or ChapterFlag.AREA_CHAPTER)
            ShowHealth(row, entityId, isBoss, health);
        CountIn(row, isBoss, isAlive);
        return set;
    }

    private static void AddBaseValues(Attrs set, MonsterCfg row, bool isBoss)
    {
        var record = Battle.SceService.OutSideAttributeInfo;
        if (record.EchoInfo.Type == WarType.PVP)
        {
            // The opponent's attributes replace the row's; map factors and weaknesses are left
            // out, but the caller's scaling still applies.
            foreach (var (type, value) in record.pvpSideBModuleAttr.AttrDic)
                set.AddAttribute(type, value);
            return;
        }
        var map = GameBattleSetting.Instance.SceneCfg;
        foreach (var attribute in row.Attributes)
        {
            var factor = attribute.Type switch
            {
                Attribute.HP => isBoss ? map.BossHpMul : map.MonsterHpMul,
                Attribute.DAMAGE => isBoss ? map.BossAtkMul : map.MonsterAtkMul,
                Attribute.MOVE_SPEED => isBoss ? map.BossSpeedMul : map.MonsterSpeedMul,
                _ => 1,
            };
            set.AddAttribute(attribute.Type, attribute.Value * factor);
        }
        // A monster without a card simply has no weakness.
        foreach (var element in TableManager.Instance.Config.InMonsterCard.GetOrDefault(row.CardId)?.Weakness ?? [])
            set.AddAttribute(CharAttrFormula.WeaknessTo(element), Weakness);
    }

    /// <summary>
    /// Works on the value as it stands, so factors for one attribute compound: 100 with 1.2 and
    /// then 1.5 gives 180.
    /// </summary>
    private static void Scale(Attrs set, Attribute type, float factor) => set.AddAttribute(type, set.GetValue(type) * factor);

    private static void ShowHealth(MonsterCfg row, int entity, bool isBoss, Attr<float> health)
    {
        var name = isBoss || row.Type == MonsterType.NEUTRAL ? NameOf(row) : "";
        // Taken once, so later reports keep measuring against the health it started with.
        var most = health.BaseValue;
        health.AddChangeListener((value, _, _) => TellHealth(row, entity, name, most, value));
        TellHealth(row, entity, name, most, most);
        if (row.Type is MonsterType.NEUTRAL or MonsterType.FRIEND)
            Battle.EcsCache.FriendCache.GetOrAdd(entity);
    }

    private void CountIn(MonsterCfg row, bool isBoss, Attr<bool> isAlive)
    {
        // Everyone gets this listener, but only bosses are added up here; CountOut sorts out who
        // matters to a wave.
        isAlive.AddChangeListener((value, _, _) =>
        {
            if (!value)
                CountOut(row, isBoss);
        });
        if (!isBoss)
            return;
        BossCount++;
        Battle.SceService.StatisticsService.BossKillTime = 0;
    }

    private static string NameOf(MonsterCfg row)
    {
        foreach (var card in TableManager.Instance.Config.InMonsterCard.DataList)
        {
            // Matches by art, not by the row's CardId; the first card with the same art gives the
            // name.
            if (card.Res.ID == row.Res.ID)
                return LocalizationMgr.Instance.GetText(card.Name, TextSheet.Common);
        }
        return "";
    }

    private static void TellHealth(MonsterCfg row, int entity, string name, float most, float current)
    {
        if (row.Type == MonsterType.FRIEND)
            return;
        var isBoss = row.Type is >= MonsterType.BOSS1 and <= MonsterType.BOSS3;
        GameEventMgr.Instance.Send(BattleEvent.OnBossOrAreaMonsterHPChange,
            new BossHPChange(most, current, entity, name, isBoss, row.Type == MonsterType.NEUTRAL));
    }

    /// <summary>Nobody has time to walk to what the boss leaves: the fight is won a moment later. Gear comes along without a hand.</summary>
    private static void DrawTreasure() =>
        Battle.SceService.HeroService.HeroAttributes.SetValue(AttrType.MAGNET, (float)(int)(InItemType.EXP | InItemType.COIN | InItemType.HAND));

    private void CountOut(MonsterCfg row, bool isBoss)
    {
        if (isBoss)
        {
            // With two bosses, the first death leaves 1 and stops here; the second reaches 0 and
            // ends the fight.
            if (--BossCount > 0)
                return;
            GameEventMgr.Instance.Send(BattleEvent.BackMainProcedure);
            IsSeckill = true;
            Battle.SceService.StatisticsService.BossProgress++;
            Battle.SceService.MapService.RemoveAirBounds();
            Battle.DelayExe(DrawTreasure, SecondsToTreasure);
            return;
        }
        // The order matters: those GenWaveMonster left out of the count, and deaths while no wave
        // is counted, must return before the decrement. A count of 2 drops to 1 and returns; 1
        // drops to 0 and settles the wave.
        if (row.Type == MonsterType.FRIEND || row.NoCountRecord || WaveMonsterCount <= 0 || --WaveMonsterCount > 0)
            return;
        // Set before the events go out, so that a new count set by a listener is not overwritten.
        WaveMonsterCount = -1;
        GameEventMgr.Instance.Send(BattleEvent.OnWaveSettle);
        GameEventMgr.Instance.Send(BattleEvent.BackMainProcedure);
    }
}
