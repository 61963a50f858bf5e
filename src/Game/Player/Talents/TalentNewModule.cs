using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>The talents: a few that gold raises all together, and many that luck raises one by one.</summary>
[Module(14)]
public sealed class TalentNewModule : ModuleBase<TalentDataNew>, IAttributeSource
{
    private const int LevelsForPlayerLevel = 5;
    private const int ResetStep = 20;
    private const int DearestReset = 200;

    public int AttributePlace => 2;

    private static GameDataManager Player => GameDataManager.Instance;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>What the next reset of the drawn talents costs in diamonds.</summary>
    public int ResetCost => Math.Min(ResetStep * (GetResetTimes() + 1), DearestReset);

    /// <summary>Nothing is left to buy for gold, whatever level the player reaches.</summary>
    public bool IsBaseTalentFull => GetBaseTalentLevel() >= GetMaxConfigLevel;

    private static int GetMaxConfigLevel => Rows.TbTalentBaseLevel.DataList[^1].ID;

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.PropChange, OnPropChange));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.PlayLvUpEvent, UpdateRedState));
    }

    public override void StartLogic() => UpdateRedState();

    public override void UpdateValue() => UpdateRedState();

    public int GetBaseTalentLevel() => LevelOf(data);

    /// <summary>How many levels the player may still buy; each level of his own brings five.</summary>
    public int GetBaseTalentUpgrateTimes() =>
        IsBaseTalentFull ? 0 : Math.Max(0, (int)Player.PlayerModule.Level.Value * LevelsForPlayerLevel - GetBaseTalentLevel());

    /// <summary>The gold that the next level costs.</summary>
    public int GetUpgradeBaseTalentCost() => Rows.TbTalentBaseLevel[GetBaseTalentLevel()].Cost;

    /// <summary>The medal that the talents raised by gold have earned, a row of TbTalentQuality.</summary>
    public int GetUpgradeBaseTalentQualityID() => QualityAt(GetBaseTalentLevel())?.ID ?? 1;

    public int GetResetTimes() => data.ResetTimes;

    public bool HasBaseTalentUpgrade() => GetBaseTalentUpgrateTimes() > 0 && Player.EnoughProp((int)PropDefine.GoldCoin, GetUpgradeBaseTalentCost());

    public bool HasExtraTalentUpgrade() => Player.EnoughProp((int)PropDefine.TalentPoint, 1)
        && GetExtraTalent().Any(static talent => talent.Level < Rows.TbTalentExtra[talent.ID].MaxLevel);

    /// <summary>Raises what gold raises. Who calls this has taken the price.</summary>
    public void UpgradeBaseTalentLevel()
    {
        data.BaseLalentLevel = Math.Min(GetBaseTalentLevel() + 1, GetMaxConfigLevel);
        Player.DataFieldModule.SetDataField(DataFieldName.TechImprove, data.BaseLalentLevel);
        TAMgr.Track(TAEventName.technology, (TAPropertyName.reason, "升级"), (TAPropertyName.technology_type, "Normal"), (TAPropertyName.technology_lv, data.BaseLalentLevel)); // not shown
        Player.AddDataField(DataFieldName.TechLevel, 1);
        SetDirty();
    }

    /// <summary>Raises a drawn talent. Who calls this has taken the price.</summary>
    public void UpgradeExtraTalent(int id)
    {
        data.ExtraLalentDic[id] = data.ExtraLalentDic.GetValueOrDefault(id) + 1;
        TAMgr.Track(TAEventName.technology, (TAPropertyName.reason, "升级"), (TAPropertyName.technology_type, "Vital"), (TAPropertyName.technology_id, id)); // not shown
        Player.AddDataField(DataFieldName.KeyTechImprove, 1);
        Player.AddDataField(DataFieldName.TechLevel, 1);
        SetDirty();
    }

    /// <summary>Forgets all drawn talents and gives their points back.</summary>
    public void ResetExtraTalent()
    {
        var points = data.ExtraLalentDic.Values.Sum();
        if (points == 0)
            return;
        Player.DataFieldModule.SetDataField(DataFieldName.KeyTechImprove, 0);
        data.ExtraLalentDic.Clear();
        data.ResetTimes++;
        TAMgr.Track(TAEventName.technology, (TAPropertyName.reason, "重置"), (TAPropertyName.technology_type, "Vital"), (TAPropertyName.technology_lv, data.ResetTimes)); // not shown
        // They were his before: no window shows them as a reward.
        Player.AddProp((int)PropDefine.TalentPoint, points, reason: ChangeReason.Refund);
        SetDirty();
    }

    public IEnumerable<Talent> GetBaseTalent() => BaseOf(data);

    /// <summary>All talents that can be drawn, also those of level 0.</summary>
    public IEnumerable<Talent> GetExtraTalent() => ExtraOf(data);

    public ModuleAttributeInfo GetAttributeInfo() => AttributesOf(data);

    internal static ModuleAttributeInfo AttributesOf(TalentDataNew talents) => new()
    {
        TalentDic = BaseOf(talents).Concat(ExtraOf(talents).Where(static talent => talent.Level > 0)).ToDictionary(static talent => talent.Entry, static talent => talent.Value),
    };

    private static int LevelOf(TalentDataNew talents) => Math.Clamp(talents.BaseLalentLevel, 0, GetMaxConfigLevel);

    private static TalentQuality? QualityAt(int level) => Rows.TbTalentQuality.DataList.LastOrDefault(row => level >= row.Region);

    private static IEnumerable<Talent> BaseOf(TalentDataNew talents)
    {
        var level = LevelOf(talents);
        var quality = QualityAt(level)?.QualityRes ?? 1;
        var row = Rows.TbTalentBaseLevel[level];
        return Rows.TbTalentBase.DataList.Select(talent => new Talent(talent.ID, level, quality, ValueOf(row, talent.ID), talent.Entry));
    }

    private static IEnumerable<Talent> ExtraOf(TalentDataNew talents) => Rows.TbTalentExtra.DataList.Select(row =>
    {
        var level = Math.Clamp(talents.ExtraLalentDic.GetValueOrDefault(row.ID), 0, row.MaxLevel);
        var quality = row.MinQuality + (row.MaxQuality - row.MinQuality) * level / Math.Max(row.MaxLevel, 1);
        return new Talent(row.ID, level, quality, row.BaseValue + new FixPointNum(row.UpgradeValue) * level, row.Entry);
    });

    private static float ValueOf(TalentBaseLevel level, int talent) => talent switch
    {
        1 => level.ValueA,
        2 => level.ValueB,
        3 => level.ValueC,
        _ => level.ValueD,
    };

    private void OnPropChange(int id, int count, int change)
    {
        if (GameDataManager.IsCurrencyProp(id))
            UpdateRedState();
    }

    private void UpdateRedState()
    {
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.TalenBase, HasBaseTalentUpgrade() ? 1 : 0);
        RedotMgr.Instance.SetRedNodeState(RedotMgr.RedPathType.TalenExtra, HasExtraTalentUpgrade() ? 1 : 0);
    }
}
