using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class HeroService
{
    private readonly List<int> skillList = [];
    private readonly List<int> allSkillExtAddEffectList = [];

    /// <summary>What they were made from.</summary>
    private readonly Dictionary<int, (EffetInfo Effect, float Ratio, EffectParamsInterface? Told)> origins = [];

    /// <summary>Those that he had until now, while he is given all anew.</summary>
    private readonly List<int> former = [];

    /// <summary>Skills that came with the shape of a monster, and go with it.</summary>
    private int[] borrowed = [];

    /// <summary>What he has learned, as far as it suits his weapon.</summary>
    private List<int> learned = [];

    /// <summary>
    /// Puts all on the hero that the player has given him: entries, talents, skills, cards. What he had and still has goes
    /// on, for it may have counted, waited or called somebody; the rest of it goes.
    /// </summary>
    public void InitOutsideEffect()
    {
        var record = Services.OutSideAttributeInfo;
        former.AddRange(allSkillExtAddEffectList);
        allSkillExtAddEffectList.Clear();
        foreach (var entry in record.ModuleAttr.EntryArr)
            Keep(AddSkillExt(entry, 0));
        foreach (var buff in userData.skillBuffs)
            Keep(AddSkillBuff(buff));
        foreach (var (talent, value) in record.ModuleAttr.TalentDic)
            Keep(AddTalent(talent, value));
        RenewSkills(record);
        AddCards();
        foreach (var effect in former)
        {
            Battle.RemoveEffect(effect);
            origins.Remove(effect);
        }
        former.Clear();
    }

    /// <summary>Puts an entry on the hero; answers with its effects.</summary>
    /// <param name="card">The magic card that brings it.</param>
    public List<int> AddSkillExt(int id, int level, int card = 0)
    {
        var row = Rows.InSkillExt[id];
        return Services.MapService.CheckChapterFlag(row.ChapterFlag)
            ? Add(row.Effect, row.ExtraEffects, row.DamageRatio, new EffectParmas.LevelInfo(level, card, BlowOf(id)))
            : [];
    }

    /// <summary>The weapon's skill, if the weapon brings this entry: its damage counts as the weapon's own.</summary>
    private int BlowOf(int entry)
    {
        var weapon = Services.OutSideAttributeInfo.WeaponsID;
        return Rows.TbEquipmentSkill.GetOrDefault(weapon) is { } lines && Array.Exists(lines.EntryArray, line => line.Entry == entry) ? Rows.InWeapon[weapon].SkilGroup : 0;
    }

    /// <summary>Gives the hero something for the rest of the battle.</summary>
    public void TakeSkillBuff(int id)
    {
        userData.skillBuffs.Add(id);
        Keep(AddSkillBuff(id));
        Services.SaveBelongings();
    }

    /// <summary>Puts on the hero what he has bought in this battle.</summary>
    public List<int> AddSkillBuff(int id)
    {
        var row = Rows.InSkillBuff[id];
        var effects = Add(row.Effect, row.ExtraEffects, row.DamageRatio, null);
        GameEventMgr.Instance.Send(BattleEvent.OnGetSkillBuff, userData.skillBuffs.Count);
        return effects;
    }

    public List<int> AddTalent(int id, float value)
    {
        var row = Rows.InSkillTalent[id];
        return Services.MapService.CheckChapterFlag(row.ChapterFlag)
            ? Add(row.Effect, row.ExtraEffects, 1, new EffectParmas.ValueInfo(value))
            : [];
    }

    public void AddActiveSKill(int skillId)
    {
        if (skillList.Contains(skillId))
            return;
        skillList.Add(skillId);
        Battle.AddHeroSkill(skillId);
    }

    private void Keep(List<int> effects) => allSkillExtAddEffectList.AddRange(effects);

    private List<int> Add(EffetInfo first, EffetInfo[] others, float ratio, EffectParamsInterface? told)
    {
        var made = new List<int>();
        foreach (var effect in others.Prepend(first))
            made.Add(Give((effect, ratio > 0 ? ratio : 1, told)));
        return made;
    }

    private int Give((EffetInfo Effect, float Ratio, EffectParamsInterface? Told) origin)
    {
        var place = former.FindIndex(effect => !Battle.IsDirty(effect) && origins.GetValueOrDefault(effect).Equals(origin));
        if (place < 0)
        {
            var made = Battle.CreateEffect(origin.Effect, heroEntity, heroEntity, heroEntity, origin.Ratio, origin.Told is null ? null : [origin.Told]);
            origins[made] = origin;
            return made;
        }
        var kept = former[place];
        former.RemoveAt(place);
        return kept;
    }

    /// <summary>
    /// Basic attacks are made anew, since the weapon may be another; what was learned stays, unless it asks for the former one.
    /// What he can do by himself is among the record's entries.
    /// </summary>
    private void RenewSkills(OutSideAttributeInfo record)
    {
        var heroes = GameDataManager.Instance.HeroModule;
        var suited = heroes.GetHeroAllActiveSkills();
        int[] gone = [.. borrowed, .. learned.Except(suited)];
        learned = suited;
        for (var i = skillList.Count - 1; i >= 0; i--)
        {
            if (Rows.InSkill[skillList[i]].SubType is not (SkillDoBySubType.DEF or SkillDoBySubType.REMOTE_DEF) && !gone.Contains(skillList[i]))
                continue;
            Battle.RemoveHeroByIDSkill(skillList[i]);
            skillList.RemoveAt(i);
        }
        borrowed = [.. record.TransformSkillIDs.Except(skillList)];
        var isHimself = record.TransformSkinID is not { Length: > 0 };
        if (isHimself && GameBattleSetting.Instance.PlayerHasActiveSkill)
            heroes.GetCurrentHeroSkills(HeroSkillType.COMMON | HeroSkillType.ACTIVE).ForEach(AddActiveSKill);
        if (isHimself && !Services.IsFirstBattle)
            learned.ForEach(AddActiveSKill);
        foreach (var entry in heroes.GetHeroAllActiveExtSkills())
            Keep(AddSkillExt(entry, 0));
        if (!isHimself)
        {
            Array.ForEach(record.TransformSkillIDs, AddActiveSKill);
            return;
        }
        if (Rows.InWeapon.GetOrDefault(record.WeaponsID) is { SkilGroup: > 0 } weapon)
            AddActiveSKill(weapon.SkilGroup);
        if (!Services.IsFirstBattle && Rows.TbHeroSkin[record.SkinID].SkinActvieSkill is > 0 and var own)
            AddActiveSKill(own);
    }

    private void AddCards()
    {
        var cards = Services.MagicCardService.ActiveCardList;
        foreach (var (id, star) in cards)
        {
            var row = Rows.TbMagicCardList[id];
            int[] entries = star switch { 0 => row.Star0SkillExt, 1 => row.Star1SkillExt, 2 => row.Star2SkillExt, _ => row.Star3SkillExt };
            foreach (var entry in entries)
                Keep(AddSkillExt(entry, star, id));
        }
        foreach (var row in Rows.TbMagicCardList.DataList)
        {
            if (row.ActiveLimit.Length == 0 || !row.ActiveLimit.All(cards.ContainsKey))
                continue;
            foreach (var entry in row.Star0SkillExt)
                Keep(AddSkillExt(entry, 0, row.ID));
        }
    }
}
