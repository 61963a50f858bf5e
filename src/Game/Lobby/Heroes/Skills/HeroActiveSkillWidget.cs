/*
 * Paints one skill for one hero and carries out the two things that can be done with it. Show is
 * the entry point: it stores the skill's configuration and the hero ID, then derives everything
 * from the skill's level, where 0 means not learned. ShowFacts writes the kind, cooldown, element
 * and weapons, and ShowLevels compares two neighbouring levels through Describe. The click
 * handlers rely on the stored pair, so Show has to run before them; a successful upgrade calls it
 * again.
 */
namespace Vexa.Game.Lobby;

/// <summary>All about one skill that a hero can learn: what it does now and a level later, and the buttons that learn it and take it into battle.</summary>
public sealed partial class HeroActiveSkillWidget : UIWindowWidget
{
    private HeroActiveSkillCfg cfg = null!;
    private int heroId;

    private static HeroModule Heroes => GameDataManager.Instance.HeroModule;

    private static Tables Rows => TableManager.Instance.Config;

    public void Show(int skillId, int heroId)
    {
        (cfg, this.heroId) = (Rows.TbHeroActiveSkill[skillId], heroId);
        var hero = Heroes.GetHeroInfo(heroId);
        // Gives 0 both for a hero who has not joined and for a skill he has not learned.
        var level = hero?.activeSkillDic.GetValueOrDefault(skillId) ?? 0;
        var isReached = GameDataManager.Instance.PlayerModule.Level.Value >= cfg.UnlockLimitPlayerLv;
        m_img_SkillIcon.Sprite = IconMgr.Instance.SkillArt.Get(cfg.IconID);
        m_img_SkillIcon.Material = level == 0 ? ButtonExtension.GetGrayMat() : null;
        // The cast prevents integer division, which would give 0 for each level below the maximum.
        m_img_SkillLv.FillAmount = (float)level / HeroModule.MaxSkillLevel;
        m_text_skill_title.SetLocalText(cfg.Name);
        ShowFacts(level);
        ShowLevels(level);
        // This and the next line are exact opposites: either the buttons show or the reason why
        // they don't. A missing hero is named as the reason before a player level that is too low.
        m_go_EquipAndUpContent.Active = hero is not null && isReached;
        m_text_LimitText.Node.Active = hero is null || !isReached;
        if (hero is null)
            m_text_LimitText.SetLocalText("英雄解锁后才可操作");
        else if (!isReached)
            m_text_LimitText.SetLocalTextFormat("玩家等级{0}解锁", TextSheet.Common, cfg.UnlockLimitPlayerLv);
        m_btn_Equip.Node.Active = level > 0;
        m_text_EquipText.SetLocalText(hero?.equipActiveSkills.ContainsValue(skillId) == true ? "卸下" : "装备");
        m_btn_UnLockBtn.Node.Active = level < HeroModule.MaxSkillLevel;
        m_text_unlockText.SetLocalText(level == 0 ? "激活" : "激活下一级");
        m_text_CastText.Text = $"{LocalizationMgr.Instance.GetText("技能点：", TextSheet.UI)} {HeroModule.GetFreeSkillPoints(hero)}/1";
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Equip.Clicked.Add(OnEquipBtnClick);
        m_btn_UnLockBtn.Clicked.Add(OnUnlockBtnClick);
    }

    /// <summary>
    /// Levels count from 1 and the array from 0. Clamping lets level 0 show the first cooldown and
    /// a level past the end the last: with 3 entries, level 5 reads index 2. InSkills must not be
    /// empty, as Clamp throws when its upper bound is 0. A cooldown of 0 gives an empty string.
    /// </summary>
    private static string Cooldown(HeroActiveSkillCfg skill, int level) =>
        Rows.InSkill[skill.InSkills[Math.Clamp(level, 1, skill.InSkills.Length) - 1]].CD is > 0 and var seconds
            ? LocalizationMgr.Instance.GetTextFormat("冷却{0}秒", TextSheet.Common, seconds)
            : "";

    /// <summary>What works by itself has no button.</summary>
    private static string KindOf(HeroActiveSkillCfg skill) =>
        skill.InSkills.Length == 0 ? "辅助技能" : Rows.InSkill[skill.InSkills[0]].Type == SkillType.PASSIVE ? "被动技能" : "主动技能";

    private static string Needs(WeaponType[] weapons) =>
        weapons.Length > 0 ? LocalizationMgr.Instance.GetTextFormat("需要：{0}", TextSheet.Common, string.Join('/', weapons.Select(UIComonFun.GetWeaponTypeByEnum))) : "";

    /// <summary>What kind of skill it is, how often it comes, its element, and the weapons that it works with.</summary>
    private void ShowFacts(int level)
    {
        var isCast = cfg.InSkills.Length > 0;
        // Cooldown is called only when InSkills has entries. Facts that don't apply become empty
        // strings, which the join below drops so that no blank lines appear.
        string[] facts = [LocalizationMgr.Instance.GetText(KindOf(cfg)), isCast ? Cooldown(cfg, level) : "", UIComonFun.GetEleStr(cfg.DamageType, true), Needs(cfg.NeedWeaponType)];
        m_text_SkillType.Text = string.Join('\n', facts.Where(static fact => fact.Length > 0));
        // The values of all effects form one flat list for the placeholders in Desc: effects with
        // [10] and [5, 3] fill {0}, {1} and {2}. So the order of effects matters to the text.
        var values = HeroModule.EffectsOf(cfg, level).SelectMany(static entry => Rows.InSkillExt[entry].DescValue).Cast<object>();
        m_text_skill_desc.SetLocalTextFormat(cfg.Desc, TextSheet.Common, [.. values]);
    }

    private void ShowLevels(int level)
    {
        // An unlearned skill is described as if at level 1, so level 0 compares 1 with 2, while
        // level 2 compares 2 with 3.
        var first = Math.Max(level, 1);
        if (level == 0)
            m_text_currLvTitle.SetLocalText("初始等级：1");
        else
            m_text_currLvTitle.SetLocalTextFormat("当前等级：{0}", TextSheet.Common, level);
        m_text_leftSkillInfo1.Text = Describe(first);
        m_go_RightAttr.Active = first < HeroModule.MaxSkillLevel;
        m_text_NextLvTitle.SetLocalTextFormat("下一等级：{0}", TextSheet.Common, first + 1);
        // At the highest level the right side is hidden but still filled in, and Min keeps the
        // lookup within range.
        m_text_rightSkillInfo1.Text = Describe(Math.Min(first + 1, HeroModule.MaxSkillLevel));
    }

    private string Describe(int level)
    {
        var lines = HeroModule.EffectsOf(cfg, level).Select(Rows.InSkillExt.Get)
            .Select(static entry => LocalizationMgr.Instance.GetTextFormatFloatArgs(entry.Desc, entry.DescValue));
        return string.Join('\n', cfg.InSkills.Length > 0 ? lines.Append(Cooldown(cfg, level)) : lines);
    }

    private void OnEquipBtnClick()
    {
        // The first argument is the opposite of the present state, so one button both equips and
        // takes off. The window closes only if the module accepts.
        if (Heroes.GetHeroInfo(heroId) is { } hero && Heroes.ActiveSkillEquip(!hero.equipActiveSkills.ContainsValue(cfg.ID), heroId, cfg.ID, -1))
            OwnerWindow!.Close();
    }

    private void OnUnlockBtnClick()
    {
        if (!Heroes.ActiveSkillUpLv(heroId, cfg.ID))
            return;
        // Painted again at once, because level, button texts and free points have changed.
        Show(cfg.ID, heroId);
        PlaySound("Lobby/ad_skill_levelup");
        // Switched off first so that a node left active by an earlier upgrade is activated afresh.
        m_go_LvUpVfx.Active = false;
        m_go_LvUpVfx.Active = true;
    }
}
